// Counts the seconds that a learner spends on a lesson and hands them over in stretches.

const TICK_MS = 1000
const SHORTEST_REPORT = 10

declare global {
  interface Window {
    /** The tracker of the lesson that was opened last. */
    PageStayTime?: PageStayTime
    /** A video plays somewhere in the page. */
    videoIsPlaying?: boolean
  }
}

interface PageStayOptions {
  /** Takes a stretch of learning time, in whole seconds. */
  callBack: (stretch: { duration: number }) => void
}

/** The activity of the page reaches the newest tracker only. */
let listening: AbortController | undefined

export class PageStayTime {
  /** Counting; after `pageExpiresTime` it waits for the learner to do something. */
  isActive = true
  /** Seconds since the last report. */
  learnTime = 0
  /** Seconds after which a count ends, unless a video plays. */
  readonly pageExpiresTime = 300
  readonly callBack: PageStayOptions['callBack']
  timer?: ReturnType<typeof setInterval>
  #listening?: AbortController

  constructor({ callBack }: PageStayOptions) {
    this.callBack = callBack
    this.init()
    this.activateApp()
  }

  init(): void {
    this.timer = setInterval(() => this.#tick(), TICK_MS)
  }

  #tick(): void {
    this.learnTime += 1
    if (this.learnTime < this.pageExpiresTime || window.videoIsPlaying) return
    this.isActive = false
    this.callBack({ duration: this.learnTime })
    this.clear()
  }

  clear(): void {
    this.learnTime = 0
    clearInterval(this.timer)
  }

  activateApp(): void {
    listening?.abort()
    this.#listening = listening = new AbortController()
    const { signal } = listening
    // Older browsers know no signal for listeners.
    const wake = () => signal.aborted || this.resetActive()
    document.addEventListener('keyup', wake, { signal })
    document.addEventListener('touchmove', wake, { signal, passive: true })
    document.body.addEventListener('mousemove', wake, { signal })
    document.getElementById('app')?.addEventListener('click', wake, { signal })
  }

  resetActive(): void {
    if (this.isActive) return
    this.clear()
    this.init()
    this.isActive = true
  }

  /** Reports the time counted so far and goes on from 0; a few seconds wait for the next report. */
  sendPageStayTime(): void {
    if (this.learnTime <= SHORTEST_REPORT) return
    this.callBack({ duration: this.learnTime })
    this.learnTime = 0
  }

  /** Ends the count; what hasn't been reported is dropped. */
  destroyed(): void {
    this.#listening?.abort()
    this.clear()
    this.timer = undefined
  }
}

/** Reports the time of the lesson that is being left and ends its count. */
export function endPageStay(): void {
  window.PageStayTime?.sendPageStayTime()
  window.PageStayTime?.destroyed()
}
