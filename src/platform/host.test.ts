/*
 * Tests how a real shell is told from a page element under the same name, and when a script is
 * asked for again.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { getPlatform, loadScript, shellHost } from './host'

afterEach(() => vi.unstubAllGlobals())

// Browsers hand out elements of the page under their ids.
const element = document.createElement('form')

// The last row still expects 'pc': getPlatform knows iOS by the user agent, not by the bridge.
test.each([
  ['qvx2cNative', element, undefined],
  ['qvx2cHarmony', element, undefined],
  ['webkit', { messageHandlers: { qvx2cNative: element } }, undefined],
  ['qvx2cNative', { getLang: () => 1 }, 'android'],
  ['webkit', { messageHandlers: { qvx2cNative: { postMessage() {} } } }, 'ios'],
])('%s in the window: %o', (name, value, shell) => {
  vi.stubGlobal(name, value)
  expect(shellHost()).toBe(shell)
  expect(getPlatform()).toBe(shell === 'android' ? 'android' : 'pc')
})

test('a host’s script that didn’t come is asked for again, and one that came isn’t', async () => {
  const asked: HTMLScriptElement[] = []
  // Nothing is really loaded: the elements are collected, and the test fires their events itself.
  vi.spyOn(document.head, 'append').mockImplementation(
    (script) => void asked.push(script as HTMLScriptElement),
  )
  for (const outcome of ['error', 'load', 'load']) {
    const loading = loadScript('https://host.example/sdk.js')
    asked[asked.length - 1]!.dispatchEvent(new Event(outcome))
    await loading
  }
  // The error forgets the address, so the second call appends a new element; the third gets the
  // second's kept promise.
  expect(asked).toHaveLength(2)
})
