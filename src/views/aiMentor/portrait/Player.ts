import { useLatest } from '@/composables/useLatest'
import { decodeRig, type Painter, type PreparedRig } from './painter'
import { defaultEntry, poseAt, selectionPoseAt, SELECTION_BLEND_SECONDS, type MentorAvatarPose } from './pose'
import { loadMentorAvatarRig } from './presets'
import { FRAME_HEIGHT, FRAME_WIDTH, LOOP_SECONDS } from './rig'
import { SoftwarePainter } from './softwarePainter'
import { enter, isMotionReduced, leave, meanFrameMs, schedule, softwareWidthLimit, type Actor } from './stage'
import { createWebglPainter } from './webglPainter'

const preparedRigs = new Map<string, Promise<PreparedRig>>()

/** The rig with its pictures, once for all portraits of the mentor; a failed one is tried again next time. */
function prepare(id: string): Promise<PreparedRig> {
  const known = preparedRigs.get(id)
  if (known) return known
  const rig = loadMentorAvatarRig(id).then(decodeRig)
  preparedRigs.set(id, rig)
  rig.catch(() => preparedRigs.delete(id))
  return rig
}

const REPORT_EVERY = 30

/** Shows a moving mentor on one canvas. */
export class Player implements Actor {
  /** Settles when the mentor chosen last can be seen. */
  ready!: Promise<void>
  rig?: PreparedRig
  playing = false

  #painter: Painter
  #isLost = false
  /** Seconds of the mentor's own clock when it last stood, and the page's time since when it runs. */
  #held = 0
  #epoch = performance.now()
  #lastPose?: MentorAvatarPose
  /** The blend into the default action. */
  #selectionIntro?: { start: number; from: MentorAvatarPose }
  #selectionCount = 0
  #draws = 0
  readonly #begin = useLatest()
  readonly #listening = new AbortController()

  constructor(
    readonly canvas: HTMLCanvasElement,
    public id = '00',
  ) {
    canvas.width = FRAME_WIDTH
    canvas.height = FRAME_HEIGHT
    this.#painter = this.#createPainter()
    const { signal } = this.#listening
    canvas.addEventListener('webglcontextlost', (event) => this.#lose(event), { signal })
    canvas.addEventListener('webglcontextrestored', () => this.#restore(), { signal })
    enter(this)
    void this.select(id)
  }

  get isLost(): boolean {
    return this.#isLost
  }

  get isMoving(): boolean {
    return this.playing && this.rig !== undefined
  }

  get currentTime(): number {
    return this.#timeAt(performance.now())
  }

  /** Goes to a moment of the loop and draws it. */
  set currentTime(seconds: number) {
    this.#selectionIntro = undefined
    this.#held = seconds
    this.#epoch = performance.now()
    this.draw(this.#epoch)
  }

  /** Shows this mentor; what was on its way is dropped. */
  select(id: string): Promise<void> {
    this.id = id
    this.rig = undefined
    this.#selectionIntro = undefined
    this.#lastPose = undefined
    this.ready = this.#load(id)
    // Those who want to know of a failure ask `ready`.
    this.ready.catch(() => undefined)
    return this.ready
  }

  play(): Promise<void> {
    if (!this.playing) {
      this.#epoch = performance.now()
      this.playing = true
    }
    schedule()
    return this.ready
  }

  /** Starts where the mentor does what is most its own, led over from how it stands now. */
  playDefaultAction(): Promise<void> {
    if (!this.rig) return this.play()
    const { type, start } = defaultEntry(this.rig)
    const from = this.#lastPose ?? poseAt(this.rig, 0)
    this.pause()
    this.#selectionCount++
    this.#report({
      defaultAction: type,
      defaultActionStart: start,
      selectionCount: this.#selectionCount,
    })
    if (isMotionReduced()) {
      this.currentTime = 0
      return this.play()
    }
    this.#held = start
    this.#epoch = performance.now()
    this.#selectionIntro = { start, from }
    this.draw(this.#epoch)
    return this.play()
  }

  pause(): void {
    if (!this.playing) return
    this.#held = this.currentTime
    this.playing = false
  }

  draw(now: number): void {
    const { rig } = this
    if (!rig || this.#isLost) return
    const time = isMotionReduced() ? 0 : this.#timeAt(now)
    const intro = this.#selectionIntro
    const pose = intro ? selectionPoseAt(rig, time, intro.start, intro.from) : poseAt(rig, time)
    if (intro && time >= intro.start + SELECTION_BLEND_SECONDS) this.#selectionIntro = undefined
    this.#lastPose = pose
    this.#painter.paint(pose)
    this.#draws++
    if (!this.playing || this.#draws % REPORT_EVERY === 0) this.#reportPose(pose, time)
  }

  skip(hiddenSince: number, now: number): void {
    // Its clock may have been started on the hidden page.
    if (this.playing) this.#epoch += now - Math.max(hiddenSince, this.#epoch)
  }

  /** Draws the resting mentor; fails when the canvas can't show it. */
  verify(): void {
    this.currentTime = 0
    const problem = this.#painter.problem()
    if (problem) throw new Error(problem)
  }

  dispose(): void {
    this.pause()
    this.#begin()
    this.#listening.abort()
    this.#painter.dispose()
    leave(this)
  }

  #timeAt(now: number): number {
    return this.#held + (this.playing ? (now - this.#epoch) / 1000 : 0)
  }

  #createPainter(): Painter {
    const widthLimit = () => (this.playing ? softwareWidthLimit() : FRAME_WIDTH)
    return createWebglPainter(this.canvas) ?? new SoftwarePainter(this.canvas, widthLimit)
  }

  async #load(id: string): Promise<void> {
    const isCurrent = this.#begin()
    this.#report({ loading: true })
    const rig = await prepare(id)
    if (!isCurrent()) return
    this.#painter.setRig(rig)
    this.rig = rig
    this.#held = 0
    this.#epoch = performance.now()
    this.#report({
      loading: false,
      mentorId: rig.id,
      renderMode: this.#painter.renderMode,
      uniformScale: 1,
      rollDegrees: 0,
    })
    this.canvas.setAttribute('aria-label', `${rig.name}：${rig.detail}`)
    this.draw(this.#epoch)
    schedule()
  }

  #lose(event: Event) {
    // Without this the browser never gives the context back.
    event.preventDefault()
    this.#isLost = true
  }

  #restore() {
    this.#isLost = false
    this.#painter = this.#createPainter()
    void this.select(this.id)
  }

  #reportPose(pose: MentorAvatarPose, time: number) {
    this.#report({
      renderCount: this.#draws,
      loop: Math.floor(time / LOOP_SECONDS),
      phase: pose.phase.toFixed(4),
      pitchDegrees: ((pose.pitch * 180) / Math.PI).toFixed(4),
      bodyLift: pose.body.toFixed(4),
      neckLift: pose.neck.toFixed(4),
      action: pose.action,
      smileAmount: pose.smile.toFixed(3),
      gazeX: pose.gazeX.toFixed(3),
      gazeY: pose.gazeY.toFixed(3),
      meanFrameMs: meanFrameMs().toFixed(2),
    })
  }

  /** For looking into a running portrait: data attributes of the canvas. */
  #report(state: Record<string, string | number | boolean>) {
    for (const [name, value] of Object.entries(state)) this.canvas.dataset[name] = String(value)
  }
}
