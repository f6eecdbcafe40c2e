// One animation loop for all mentor portraits. It runs only while one of them moves where the user can see it.

export interface Actor {
  readonly canvas: HTMLCanvasElement
  /** Has a mentor to show, and its clock runs. */
  readonly isMoving: boolean
  draw(now: number): void
  /** Takes out of its clock the time in which the page was hidden. */
  skip(hiddenSince: number, now: number): void
}

const LONGEST_INTERVAL_MS = 250
const MOST_INTERVALS = 180

const actors = new Map<Element, Actor>()
const inView = new Set<Element>()
const intervals: number[] = []
let handle = 0
let previousFrame = 0
let hiddenSince = 0
let reducedMotion: MediaQueryList | undefined
let observer: IntersectionObserver | undefined
let moving = 0

export const isMotionReduced = () => reducedMotion?.matches ?? false

/** How wide the software painter may paint. */
export const softwareWidthLimit = () => (moving > 2 ? 216 : 320)

/** Mean time between frames, in milliseconds; 0 when there were none. */
export const meanFrameMs = () =>
  intervals.length ? intervals.reduce((sum, interval) => sum + interval, 0) / intervals.length : 0

const visibleActors = () =>
  [...inView].flatMap((canvas) => actors.get(canvas) ?? []).filter((actor) => actor.isMoving)

/** Asks for the next frame, if anything moves. */
export function schedule(): void {
  if (handle || document.hidden || isMotionReduced() || !visibleActors().length) return
  handle = requestAnimationFrame(drawFrame)
}

function drawFrame(now: number) {
  handle = 0
  const interval = now - previousFrame
  if (previousFrame && interval < LONGEST_INTERVAL_MS) intervals.push(interval)
  if (intervals.length > MOST_INTERVALS) intervals.shift()
  previousFrame = now

  const visible = visibleActors()
  moving = visible.length
  visible.forEach((actor) => actor.draw(now))
  schedule()
}

function followVisibility() {
  previousFrame = 0
  const now = performance.now()
  if (document.hidden) {
    hiddenSince = now
    cancelAnimationFrame(handle)
    handle = 0
    return
  }
  if (hiddenSince) actors.forEach((actor) => actor.skip(hiddenSince, now))
  hiddenSince = 0
  schedule()
}

function followMotion() {
  actors.forEach((actor) => actor.draw(performance.now()))
  schedule()
}

function followView(entries: IntersectionObserverEntry[]) {
  for (const { target, isIntersecting } of entries) {
    if (isIntersecting) inView.add(target)
    else inView.delete(target)
    // A resting portrait may have been drawn before it had its place and size.
    if (isIntersecting) actors.get(target)?.draw(performance.now())
  }
  schedule()
}

function open() {
  observer = new IntersectionObserver(followView)
  reducedMotion = matchMedia('(prefers-reduced-motion: reduce)')
  reducedMotion.addEventListener('change', followMotion)
  document.addEventListener('visibilitychange', followVisibility)
}

export function enter(actor: Actor): void {
  if (!observer) open()
  actors.set(actor.canvas, actor)
  observer?.observe(actor.canvas)
}

export function leave(actor: Actor): void {
  actors.delete(actor.canvas)
  inView.delete(actor.canvas)
  observer?.unobserve(actor.canvas)
}
