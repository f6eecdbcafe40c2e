import type { MentorAvatarPose } from './pose'
import type { MentorAvatarRig, RigMotion } from './rig'

/** A rig with its pictures decoded; every portrait of the mentor shares it. */
export interface PreparedRig extends RigMotion {
  skin: HTMLImageElement
  lids: HTMLImageElement
}

/** Draws poses of one rig at a time on one canvas. */
export interface Painter {
  readonly renderMode: string
  setRig(rig: PreparedRig): void
  paint(pose: MentorAvatarPose): void
  /** Why what was painted just now can't be shown, if it can't. */
  problem(): string | undefined
  dispose(): void
}

async function decode(address: string): Promise<HTMLImageElement> {
  const picture = new Image()
  picture.src = address
  try {
    await picture.decode()
  } catch {
    throw new Error('Portrait texture unavailable')
  }
  return picture
}

export async function decodeRig(rig: MentorAvatarRig): Promise<PreparedRig> {
  const [skin, lids] = await Promise.all([decode(rig.skin), decode(rig.lids)])
  return { ...rig, skin, lids }
}
