import type { MentorAvatarPose } from './pose'
import { FRAME_HEIGHT, FRAME_WIDTH, type MentorAvatarRig, type RigMotion } from './rig'

/** A rig with its pictures decoded; every portrait of the mentor shares it. */
export interface PreparedRig extends RigMotion {
  skin: HTMLImageElement
  lids: HTMLImageElement
}

/** Draws poses of one rig at a time, or one still picture, on one canvas. */
export interface Painter {
  readonly renderMode: string
  setRig(rig: PreparedRig): void
  paint(pose: MentorAvatarPose): void
  paintImage(picture: HTMLImageElement): void
  /** Why what was painted just now can't be shown, if it can't. */
  problem(): string | undefined
  dispose(): void
}

export async function decode(address: string): Promise<HTMLImageElement> {
  const picture = new Image()
  picture.src = address
  try {
    await picture.decode()
  } catch {
    throw new Error('Portrait texture unavailable')
  }
  return picture
}

/** Where a picture stands that is shown whole in the middle of the frame. */
export function fitIntoFrame({ naturalWidth, naturalHeight }: HTMLImageElement) {
  const scale = Math.min(FRAME_WIDTH / naturalWidth, FRAME_HEIGHT / naturalHeight)
  const width = naturalWidth * scale
  const height = naturalHeight * scale
  return { left: (FRAME_WIDTH - width) / 2, top: (FRAME_HEIGHT - height) / 2, width, height }
}

export async function decodeRig(rig: MentorAvatarRig): Promise<PreparedRig> {
  const [skin, lids] = await Promise.all([decode(rig.skin), decode(rig.lids)])
  return { ...rig, skin, lids }
}
