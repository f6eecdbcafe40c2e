// How a mentor holds body, head and face at any moment: a function of the rig and the time alone.
import { clamp, ease, envelope, fold } from './curves'
import { LOOP_SECONDS, type BehaviorType, type RigMotion } from './rig'

/** What one behaviour adds at a moment; angles in degrees. */
interface Movement {
  /** Positive tips the face down. */
  pitch: number
  /** Positive moves the head down. */
  neck: number
  /** Positive raises the shoulders. */
  body: number
  smile: number
  brow: number
  gazeX: number
  gazeY: number
  /** How far the eyes are closed, from 0 to 1. */
  closure: number
}

interface MentorGesture extends Movement {
  /** How fully the behaviour is under way, from 0 to 1. */
  weight: number
  type: BehaviorType
}

/** The same measures for the whole mentor; here `pitch` is in radians. */
export interface MentorAvatarPose extends Movement {
  /** Seconds into the loop. */
  phase: number
  /** The behaviour that shows most. */
  action: BehaviorType | 'breathing'
}

const STILL: Movement = { pitch: 0, neck: 0, body: 0, smile: 0, brow: 0, gazeX: 0, gazeY: 0, closure: 0 }

const durations: Record<BehaviorType, number> = {
  listen: 4.6,
  confirm: 3.6,
  smile: 3.8,
  think: 4.8,
  slow: 4.7,
  ack: 3.2,
}
const OTHER_DURATION = 3.8

/** One quick closing of the lids. */
function flick(time: number): number {
  if (time < 0 || time > 0.32) return 0
  if (time < 0.09) return ease(time / 0.09)
  return time < 0.13 ? 1 : 1 - ease((time - 0.13) / 0.19)
}

const movements: Record<BehaviorType, (time: number, rig: RigMotion) => Partial<Movement>> = {
  /** Raises the head, then gives one small nod. */
  listen(time) {
    const raise = envelope(time, 0, 0.85, 1.75, 1.5)
    const nod = envelope(time, 2.6, 0.43, 0.06, 0.95)
    return {
      pitch: -2.5 * raise + 5 * nod,
      neck: -1.8 * raise + 0.5 * nod,
      body: 0.85 * raise,
      smile: 0.65 * raise,
      brow: 0.65 * raise,
    }
  },
  /** Nods twice, the second time less. */
  confirm(time) {
    const lift = envelope(time, 0, 0.22, 0, 0.34)
    const first = envelope(time, 0.4, 0.4, 0.08, 0.72)
    const second = envelope(time, 1.65, 0.36, 0.04, 0.85)
    const smile = 0.95 * envelope(time, 0.12, 0.65, 1.2, 1.2)
    return {
      pitch: -1.3 * lift + 6.6 * first + 4.2 * second,
      neck: 0.85 * first + 0.55 * second,
      body: 0.45 * (first + second),
      smile,
      brow: 0.35 * smile,
    }
  },
  smile(time) {
    const smile = envelope(time, 0, 0.75, 1.45, 1.4)
    const nod = envelope(time, 1.8, 0.48, 0.04, 1)
    return {
      pitch: -1.6 * smile + 4.4 * nod,
      neck: -0.65 * smile + 0.35 * nod,
      body: 0.5 * smile,
      smile,
      brow: 0.75 * smile,
    }
  },
  /** Looks up and aside, then nods. Neighbours in the dialog look to different sides. */
  think(time, rig) {
    const look = envelope(time, 0, 0.45, 1.35, 0.7)
    const lift = envelope(time, 0.22, 0.65, 1, 1)
    const nod = envelope(time, 2.95, 0.5, 0.05, 1.1)
    const side = Number(rig.id) % 2 === 0 ? -1 : 1
    return {
      pitch: -3 * lift + 5 * nod,
      neck: -0.7 * lift + 0.5 * nod,
      body: 0.4 * lift,
      gazeX: 2 * side * look,
      gazeY: -1.15 * look,
      brow: look,
      smile: 0.28 * lift + 0.8 * envelope(time, 2.4, 0.65, 0.45, 1.3),
    }
  },
  /** One deep nod with two quick blinks. */
  slow(time) {
    const nod = envelope(time, 0.45, 1, 0.18, 1.55)
    const smile = 0.75 * envelope(time, 1.5, 0.85, 0.6, 1.35)
    return {
      pitch: 7.1 * nod,
      neck: 0.65 * nod,
      body: 0.65 * nod,
      smile,
      brow: 0.35 * smile,
      closure: Math.max(flick(time - 0.18), flick(time - 0.65)),
    }
  },
  ack(time) {
    const nod = envelope(time, 0.4, 0.52, 0.1, 1.1)
    const smile = 0.85 * envelope(time, 0.12, 0.65, 0.95, 1.1)
    return {
      pitch: 6.8 * nod - 1.2 * envelope(time, 0, 0.25, 0, 0.4),
      neck: 0.8 * nod,
      body: 0.45 * nod,
      smile,
      brow: 0.55 * smile,
    }
  },
}

/** What a behaviour does `time` seconds after its start. A type that is not in the table moves like "ack". */
export function gestureAt(rig: RigMotion, type: BehaviorType, time: number): MentorGesture {
  const duration = durations[type] ?? OTHER_DURATION
  if (time < 0 || time > duration) return { ...STILL, weight: 0, type }
  const weight = envelope(time, 0, 0.25, duration - 0.65, 0.4)
  const move = movements[type] ?? movements.ack
  return { ...STILL, ...move(time, rig), weight, type }
}

/** How full the lungs are, from 0 to 1. */
function breathAt(rig: RigMotion, time: number): number {
  let rest = fold(time, LOOP_SECONDS)
  for (const duration of rig.breaths) {
    if (rest < duration) {
      const part = rest / duration
      if (part < 0.04 || part > 0.97) return 0
      if (part < 0.44) return ease((part - 0.04) / 0.4)
      return part < 0.49 ? 1 : 1 - ease((part - 0.49) / 0.48)
    }
    rest -= duration
  }
  return 0
}

function blinkAt(time: number, [close, hold, open]: [number, number, number]): number {
  if (time < 0 || time >= close + hold + open) return 0
  if (time < close) return ease(time / close)
  return time < close + hold ? 1 : 1 - ease((time - close - hold) / open)
}

const SLOW_BLINK: [number, number, number] = [0.12, 0.08, 0.24]

function closureAt(rig: RigMotion, phase: number, closedByGestures: number): number {
  const closures = [
    ...rig.slowBlinks.map((start) => blinkAt(phase - start, SLOW_BLINK)),
    ...rig.blinks.map((start) => blinkAt(phase - start, rig.blinkTiming)),
    clamp(closedByGestures, 0, 1),
  ]
  return clamp(1 - closures.reduce((open, closure) => open * (1 - closure), 1), 0, 1)
}

const HEAD_LAG_SECONDS = 0.18

export function poseAt(rig: RigMotion, time: number): MentorAvatarPose {
  const phase = fold(time, LOOP_SECONDS)
  const gestures = rig.behaviors.map(({ at, type }) => gestureAt(rig, type, phase - at))
  const sum = (measure: keyof Movement) => gestures.reduce((total, gesture) => total + gesture[measure], 0)
  const main = gestures.reduce<MentorGesture | undefined>(
    (most, gesture) => (gesture.weight > (most?.weight ?? 0) ? gesture : most),
    undefined,
  )

  const breath = breathAt(rig, phase)
  const closure = closureAt(rig, phase, sum('closure'))
  // Closing eyes look ahead.
  const gaze = 1 - ease(closure / 0.4)
  return {
    phase,
    pitch: (clamp(sum('pitch') - 0.32 * breath, -5, 8) * Math.PI) / 180,
    body: rig.bodyLift * breath + sum('body'),
    neck: -rig.neckLift * breathAt(rig, phase - HEAD_LAG_SECONDS) + sum('neck'),
    smile: clamp(sum('smile'), 0, 1),
    brow: clamp(sum('brow'), 0, 1),
    gazeX: clamp(sum('gazeX'), -2.4, 2.4) * gaze,
    gazeY: clamp(sum('gazeY'), -1.5, 1.5) * gaze,
    closure,
    action: main?.type ?? 'breathing',
  }
}

/** Where in the loop a chosen mentor begins: just before the behaviour that is most its own. */
export function defaultEntry(rig: RigMotion): { type: MentorAvatarPose['action']; start: number } {
  const entry = rig.behaviors.find(({ type }) => type === rig.primary) ?? rig.behaviors[0]
  return entry ? { type: entry.type, start: Math.max(0, entry.at - 0.12) } : { type: 'breathing', start: 0 }
}

export const SELECTION_BLEND_SECONDS = 0.36

/** Leads from the pose `from` into the loop, which is entered at `start`. */
export function selectionPoseAt(
  rig: RigMotion,
  time: number,
  start: number,
  from: Movement = poseAt(rig, 0),
): MentorAvatarPose {
  const pose = poseAt(rig, time)
  const part = ease((time - start) / SELECTION_BLEND_SECONDS)
  if (part >= 1) return pose
  for (const measure of Object.keys(STILL) as (keyof Movement)[]) {
    pose[measure] = from[measure] + (pose[measure] - from[measure]) * part
  }
  return pose
}

/** How far the head stands out towards the viewer at a place: a dome with a nose. */
export function surfaceDepth(rig: RigMotion, x: number, y: number): number {
  const [faceX, faceY] = rig.face
  const bell = (centreX: number, centreY: number, width: number, height: number) =>
    ((x - centreX) / width) ** 2 + ((y - centreY) / height) ** 2
  const dome = 24 * Math.max(0, 1 - bell(faceX, faceY - 1, 84 * rig.headScale, 112 * rig.headScale))
  const nose = 10 * Math.exp(-bell(faceX + 1, faceY + 27, 11, 18))
  return (dome + nose) * (1 - ease((y - (rig.split - 25)) / 40))
}
