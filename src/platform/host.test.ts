import { afterEach, expect, test, vi } from 'vitest'
import { getPlatform, shellHost } from './host'

afterEach(() => vi.unstubAllGlobals())

// Browsers hand out elements of the page under their ids.
const element = document.createElement('form')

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
