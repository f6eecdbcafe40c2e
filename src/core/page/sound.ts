// One sound at a time in the whole app: whatever starts to play ends what has played before.
let playing: HTMLMediaElement | undefined

function follow({ target }: Event): void {
  if (!(target instanceof HTMLMediaElement) || target.muted || target === playing) return
  playing?.pause()
  playing = target
}

/** Hears the players that stand in pages; their events don't travel up. */
export const hearPlayers = () => window.addEventListener('play', follow, true)

/** A player that stands in no page. */
export function createPlayer(): HTMLAudioElement {
  const audio = new Audio()
  audio.onplay = follow
  return audio
}
