import { relativeAssetPath } from '@/core/navigation/addresses'
import { settings } from '@/platform/settings'
import type { MentorAvatarRig, RigMotion } from './rig'

type AssetId = keyof typeof settings.MENTOR_AVATAR_IDS

/** A mentor that comes with the app. */
interface MentorAvatarPreset {
  /** The service's id of the picture. */
  id: string
  /** Names the mentor's files. */
  assetId: AssetId
  name: string
  /** A still picture. */
  avatar: string
}

const pictureOf = (file: string) => relativeAssetPath(`/static/images/ai-mentor-avatar/${file}`)

const preset = (assetId: AssetId, name: string): MentorAvatarPreset => ({
  id: settings.MENTOR_AVATAR_IDS[assetId],
  assetId,
  name,
  avatar: pictureOf(`${assetId}.png`),
})

/** In the order in which they are offered. */
export const MENTOR_AVATAR_PRESETS: readonly MentorAvatarPreset[] = [
  preset('00', '银发商务导师'),
  preset('02', '干练知性'),
  preset('05', '人文智者'),
  preset('04', '从容亲和'),
  preset('03', '儒雅睿智'),
  preset('06', '优雅坚定'),
  preset('01', 'B · 憨厚教授'),
  preset('07', '方案3 · 沉稳教授'),
]

/** The preset of an avatar, by the service's id or by the name of its files. */
export function findMentorAvatarPreset(avatarId: string | number): MentorAvatarPreset | undefined {
  return MENTOR_AVATAR_PRESETS.find(({ id, assetId }) => [id, assetId].includes(String(avatarId)))
}

export const hasMentorAvatarPreset = (avatarId: string | number) =>
  findMentorAvatarPreset(avatarId) !== undefined

const rigs = import.meta.glob<RigMotion>('./rigs/*.ts', { import: 'default' })

/** The rig of an avatar that has a preset, fetched when it is first shown. */
export async function loadMentorAvatarRig(avatarId: string | number): Promise<MentorAvatarRig> {
  const assetId = findMentorAvatarPreset(avatarId)?.assetId
  const load = rigs[`./rigs/${assetId}.ts`]
  if (!load) throw new Error(`No mentor has the avatar "${avatarId}"`)
  return {
    ...(await load()),
    skin: pictureOf(`${assetId}-skin.webp`),
    lids: pictureOf(`${assetId}-lids.webp`),
  }
}
