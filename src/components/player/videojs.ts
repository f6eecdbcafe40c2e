import type videojs from 'video.js'

export type Player = ReturnType<typeof videojs>

/**
 * The player's library. Apple's browsers play streams by themselves; for all others it comes with what
 * that takes.
 */
export async function loadVideoJs(): Promise<typeof videojs> {
  const playsStreams = 'WebKitPlaybackTargetAvailabilityEvent' in window
  const library = await (playsStreams ? import('video.js/core.es.js') : import('video.js'))
  return library.default
}
