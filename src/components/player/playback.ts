// What concerns all videos of the page: only one plays at a time, and each goes on where it was left.
import { storageById } from '@/platform/storage'
import type { Player } from './videojs'

declare global {
  interface Window {
    /** The player that started last. */
    videoisonplay?: Player
  }
}

export function startedPlaying(player: Player): void {
  const previous = window.videoisonplay
  window.videoisonplay = player
  window.videoIsPlaying = true
  if (previous === player) return
  try {
    previous?.pause()
  } catch {
    // It is gone already.
  }
}

/** A player that another one has stopped says nothing about the one that plays now. */
export function stoppedPlaying(player: Player): void {
  if (window.videoisonplay === player) window.videoIsPlaying = false
}

export function forgetPlayer(player: Player): void {
  stoppedPlaying(player)
  if (window.videoisonplay === player) window.videoisonplay = undefined
}

const UPDATES_BETWEEN_NOTES = 60

/** Notes the position now and then under the video's id, and starts there the next time. */
export function keepPosition(player: Player, videoBaseId: string): void {
  let updates = 0

  player.on('loadedmetadata', () => {
    const position = storageById.get(videoBaseId)
    if (position) player.currentTime(position)
  })
  player.on('timeupdate', () => {
    const position = player.currentTime() ?? 0
    if (++updates > UPDATES_BETWEEN_NOTES) {
      updates = 0
      storageById.set(videoBaseId, position)
    }
    if ((player.duration() ?? NaN) <= position) storageById.remove(videoBaseId)
  })
  // The last update may come a moment before the end.
  player.on('ended', () => storageById.remove(videoBaseId))
}
