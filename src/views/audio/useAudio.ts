/*
 * Wraps one audio element in refs and commands for a player's controls. Commands act on the
 * element, and `isPlaying` changes only when the element reports back through its events, so it
 * also follows pauses that come from elsewhere. Position, volume, muting and speed are written to
 * the ref and the element together. It has to be called during a component's setup, because the
 * cleanup hangs on that component's unmounting.
 */
import { onBeforeUnmount, ref } from 'vue'
import { toast } from '@/core/page/feedback'
import { createPlayer } from '@/core/page/sound'

/** Plays a sound as long as the page exists, also while another one is on show. */
export function useAudio(audioUrl: string) {
  const isPlaying = ref(false)
  const isMuted = ref(false)
  const currentTime = ref(0)
  const audioDuration = ref(0)
  const volume = ref(1)
  const playbackRate = ref(1)
  /** The learner moves the position; the sound follows when they let go. */
  let isDragging = false
  let wasPlaying = false

  const audio = createPlayer()
  audio.preload = 'metadata'
  audio.src = audioUrl
  // Kept in a table because removing a listener needs the very same function that was added.
  const reactions: Record<string, () => void> = {
    loadedmetadata: () => (audioDuration.value = audio.duration),
    play: () => (isPlaying.value = true),
    pause: () => (isPlaying.value = false),
    timeupdate() {
      if (!isDragging) currentTime.value = audio.currentTime
    },
    ended() {
      isPlaying.value = false
      currentTime.value = 0
    },
    error: () => toast('音频加载失败，请检查网络连接'),
  }
  for (const [name, react] of Object.entries(reactions)) audio.addEventListener(name, react)

  // The listeners go first, so that nothing the teardown sets off reaches the refs or shows the
  // error message.
  onBeforeUnmount(() => {
    for (const [name, react] of Object.entries(reactions)) audio.removeEventListener(name, react)
    audio.pause()
    audio.removeAttribute('src')
    // Lets go of the connection.
    audio.load()
  })

  async function playAudio(): Promise<void> {
    // After a failure, this is another try.
    if (audio.error) audio.load()
    try {
      await audio.play()
    } catch (error) {
      // Other rejections stay silent: a pause during loading also rejects `play()`, and a failed
      // load is reported by the `error` listener.
      if ((error as DOMException).name === 'NotAllowedError') toast('请点击播放按钮开始播放')
    }
  }
  const togglePlay = () => (isPlaying.value ? audio.pause() : void playAudio())

  // The ref is set at once, so the bar doesn't wait for the next `timeupdate`.
  function setPosition(seconds: number): void {
    currentTime.value = seconds
    audio.currentTime = seconds
  }
  function seekToTime(seconds: number): void {
    setPosition(seconds)
    void playAudio()
  }

  /** A tap on the bar */
  function seekAudio(seconds: number): void {
    setPosition(seconds)
    if (!isPlaying.value) void playAudio()
  }

  // Remembers whether the sound was playing, since the `pause` event will turn `isPlaying` off.
  // Until `stopDrag`, `timeupdate` leaves `currentTime` alone and can't pull the handle back.
  function startDrag(): void {
    isDragging = true
    wasPlaying = isPlaying.value
    audio.pause()
  }
  // Moves the sound to wherever `currentTime` stands now, and resumes only what was playing before
  // the drag.
  function stopDrag(): void {
    isDragging = false
    setPosition(currentTime.value)
    if (wasPlaying) void playAudio()
  }

  function setMuted(value: boolean): void {
    isMuted.value = audio.muted = value
  }
  const toggleMute = () => setMuted(!isMuted.value)
  // Volume 0 also mutes, and any other value unmutes, even after `toggleMute`.
  function setVolume(value: number): void {
    volume.value = audio.volume = value
    setMuted(value === 0)
  }
  function setPlaybackRate(rate: number): void {
    playbackRate.value = audio.playbackRate = rate
  }

  return {
    isPlaying,
    isMuted,
    currentTime,
    audioDuration,
    volume,
    playbackRate,
    togglePlay,
    setPosition,
    seekToTime,
    seekAudio,
    startDrag,
    stopDrag,
    toggleMute,
    setVolume,
    setPlaybackRate,
  }
}
