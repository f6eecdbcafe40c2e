/*
 * Drives `keepPosition` through a fake player and checks what is stored under the video's id.
 * Storage is cleared before each test, as the same id is used throughout.
 */
import { beforeEach, expect, test } from 'vitest'
import { storageById } from '@/platform/storage'
import { keepPosition } from './playback'
import type { Player } from './videojs'

beforeEach(() => storageById.clear())

/** As much of a player as keeping its position takes. */
function fakePlayer(duration: number) {
  const listeners: Record<string, () => void> = {}
  const state = { position: 0 }
  const player = {
    on: (name: string, listener: () => void) => (listeners[name] = listener),
    duration: () => duration,
    // Reads without an argument and writes with one, as the real method does.
    currentTime: (position = state.position) => (state.position = position),
  }
  keepPosition(player as unknown as Player, 'video-1')
  return {
    state,
    tell: (name: string) => listeners[name]!(),
    play: (position: number, updates = 1) => {
      state.position = position
      for (let i = 0; i < updates; i++) listeners.timeupdate!()
    },
  }
}

test('notes the position with every 61st update, and forgets it at the end', () => {
  const { play } = fakePlayer(90)
  // The note is due when the count exceeds 60, so 60 updates store nothing.
  play(15.2, 60)
  expect(storageById.get('video-1')).toBeUndefined()
  play(15.5)
  expect(storageById.get('video-1')).toBe(15.5)
  play(30, 60)
  expect(storageById.get('video-1')).toBe(15.5)
  // This 61st update notes 90 and at once removes it, since the duration is reached.
  play(90)
  expect(storageById.get('video-1')).toBeUndefined()
})

test('starts at the noted position, which an unknown duration leaves alone', () => {
  storageById.set('video-1', 15.5)
  // No comparison with NaN holds, so position 0 doesn't count as the end.
  const { state, tell, play } = fakePlayer(NaN)
  play(0)
  tell('loadedmetadata')
  expect(state.position).toBe(15.5)
})
