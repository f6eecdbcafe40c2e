// Minutes that are being written: a reload, or a sign-in that has expired, doesn't take them away.
import type { AttachedFile } from '@/components/post/types'
import { readUserInfo } from '@/core/session'
import { storage } from '@/core/storage'

const KEY = 'minutesDraft'

export interface MinutesDraft {
  comment: string
  fileList: AttachedFile[]
}

const owner = (usId: string | undefined) => `${readUserInfo().userId} ${usId}`

export function readDraft(usId: string | undefined): MinutesDraft | undefined {
  const draft = storage.get<MinutesDraft & { owner: string }>(KEY)
  return draft?.owner === owner(usId) ? draft : undefined
}
export const keepDraft = (usId: string | undefined, draft: MinutesDraft) =>
  storage.set(KEY, { ...draft, owner: owner(usId) })
export const dropDraft = () => storage.remove(KEY)
