// What a mentor's portrait is made of. Positions are in units of the portrait frame, which is 320 wide and
// 360 high with the origin at the top left; times are seconds of a loop of 32 seconds.

export const FRAME_WIDTH = 320
export const FRAME_HEIGHT = 360
export const LOOP_SECONDS = 32

export const LID_FRAMES = 21
export const LID_COLUMNS = 7
export const LID_ROWS = 3

export type BehaviorType = 'listen' | 'confirm' | 'smile' | 'think' | 'slow' | 'ack'

export interface MentorAvatarRig {
  id: string
  name: string
  /** Two short phrases on how the mentor moves. */
  detail: string
  /** The head turns about this point. */
  neck: [x: number, y: number]
  /** Centre of the face. */
  face: [x: number, y: number]
  headScale: number
  /** Region that the eyelids cover; also the size of a frame of `lids`, a pixel for each unit. */
  eyeRect: [x: number, y: number, width: number, height: number]
  /** Centres of the eyes, as seen in the picture. */
  eyes: [leftX: number, leftY: number, rightX: number, rightY: number]
  mouth: [x: number, y: number, halfWidth: number]
  /** Height of the seam between head and body. */
  split: number
  /** Lengths of the six breaths, 32 seconds together. */
  breaths: number[]
  /** How far shoulders and head rise with a breath. */
  bodyLift: number
  neckLift: number
  blinks: number[]
  /** Seconds of closing, staying closed and opening. */
  blinkTiming: [close: number, hold: number, open: number]
  slowBlinks: number[]
  behaviors: { at: number; type: BehaviorType }[]
  /** The behaviour that a chosen mentor begins with. */
  primary: BehaviorType
  /** Address of the mentor's picture, with open eyes and twice the frame's resolution. */
  skin: string
  /** Address of the 21 stages of the eyelids, seven to a row, from open to closed. */
  lids: string
}

/** All that the movement needs; the pictures are for the painters. */
export type RigMotion = Omit<MentorAvatarRig, 'skin' | 'lids'>
