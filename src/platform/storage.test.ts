/*
 * Follows one value from a full localStorage into the tab's sessionStorage, and then to the newer
 * text that replaces it.
 */
import { expect, test, vi } from 'vitest'
import { storage } from './storage'

test('what finds no room stays in its tab, until another tab has stored something newer', () => {
  const isFull = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (
    this: Storage,
    key,
    text,
  ) {
    if (this === localStorage) throw new DOMException('', 'QuotaExceededError')
    // Assigning the property stores the text without calling the mocked setItem again.
    this[key] = text
  })
  storage.set('token', 'mine')
  isFull.mockRestore()
  expect(storage.get('token')).toBe('mine')

  localStorage.setItem('token', '"newer"')
  // Browsers send this event only to other tabs, so the test dispatches it itself.
  window.dispatchEvent(new StorageEvent('storage', { key: 'token' }))
  expect(storage.get('token')).toBe('newer')
})
