// Calls about videos.
import type { VideoQuery } from '@/core/links/open'
import { httpGet } from '@/core/service/http'
import { dropNulls } from '@/core/service/nulls'
import { DEFINITION } from './option'
import type { PlayAddress, VideoDetailRecord, VideoKind } from './types'

/** `type` is the kind of screen that shows the video. Nothing comes where there is no film. */
export async function getPlayUrl(videoBaseId: string, type = '1401'): Promise<PlayAddress | undefined> {
  const query = { videoBaseId, definition: DEFINITION, type }
  const reply = await httpGet<Partial<PlayAddress>>('/v2/user/learning/getPlayUrl', query)
  const { playUrl, ...more } = dropNulls(reply) ?? {}
  return playUrl ? { playUrl, ...more } : undefined
}

const DETAIL_PATHS: Record<VideoKind, string> = {
  theme: 'getVideoUthemeDetail',
  lesson: 'getVideoDetail',
  topic: 'getOneVideoDetail',
  camp: 'getOneVideoDetail',
}

/**
 * The record of the video that an address means. One with a `playUrl` holds its own `PlayAddress`; for any other,
 * and for the native players, `getPlayUrl` has it.
 */
export async function loadVideo(kind: VideoKind, query: VideoQuery): Promise<VideoDetailRecord | null> {
  const { videoExtId, code: lessonCode, versionId, utvId, topicExtId, videoBaseId } = query
  const keys: Record<VideoKind, object> = {
    theme: { lessonCode, versionId, utvId },
    lesson: { lessonCode, versionId },
    topic: { topicExtId },
    camp: {},
  }
  const path = `/v2/user/learning/${DETAIL_PATHS[kind]}`
  const detail = dropNulls(await httpGet<VideoDetailRecord>(path, { videoExtId, ...keys[kind] }))
  // One of several videos that share the record: its address is still to be asked for.
  const isOther = !!videoBaseId && videoBaseId !== detail?.videoBaseId
  return detail && isOther ? { ...detail, videoBaseId, playUrl: undefined } : detail
}
