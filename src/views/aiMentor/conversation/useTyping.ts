import { onBeforeUnmount } from 'vue'

const typingSpeed = 20

/** Types what arrives, one character every 20 ms, however fast it comes. */
export function useTyping(write: (sign: string) => void) {
  /** Whole characters, also those of two units. */
  let typingQueue: string[] = []
  let typingTimer: ReturnType<typeof setInterval> | undefined
  let tellEnd: (() => void) | undefined

  function tick(): void {
    const sign = typingQueue.shift()
    if (sign) write(sign)
    if (typingQueue.length || !tellEnd) return
    tellEnd()
    stopAiMentorTyping()
  }

  function pushAiMentorTypingText(text: string): void {
    typingQueue.push(...text)
    typingTimer ??= setInterval(tick, typingSpeed)
  }

  /** Nothing more will arrive: resolves when the last character is typed, and never once typing is stopped. */
  function finishAiMentorTyping(): Promise<void> {
    return new Promise((resolve) => {
      tellEnd = resolve
      if (!typingQueue.length) tick()
    })
  }

  /** Forgets what hasn't been typed yet. */
  function stopAiMentorTyping(): void {
    clearInterval(typingTimer)
    typingTimer = tellEnd = undefined
    typingQueue = []
  }

  onBeforeUnmount(stopAiMentorTyping)

  return { pushAiMentorTypingText, finishAiMentorTyping, stopAiMentorTyping }
}
