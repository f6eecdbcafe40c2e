import type { VideoDetailRecord, VideoKind } from '@/components/player/types'
import { buildShareLink, recordShare, shareByHost, throughPortal } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { pageObject, sendStatement, TYPES, VERBS, type XapiStatement } from '@/core/service/xapi'
import { buildQueryString } from '@/core/texts/query'
import type { VideoPageQuery } from './videoKind'

interface SharedVideo {
  detail: VideoDetailRecord
  kind: VideoKind
  query: VideoPageQuery
  /** Tells the service whose link was opened. */
  clickId: string
}

export function shareLink({ detail, kind, query, clickId }: SharedVideo): string {
  const { videoExtId, videoGroupExtId, videoBaseId } = detail
  const { code, versionId, lessonExtId, utvId, topicExtId } = query
  const origin = 'share'
  const place = {
    theme: { code, versionId, lessonExtId, utvId, origin },
    lesson: { code, versionId, origin },
    topic: { topicExtId, origin },
    camp: {},
  }
  const inner = buildQueryString({ videoExtId, videoGroupExtId, videoBaseId, ...place[kind] })
  return buildShareLink(paths.VideoDetail + inner, clickId)
}

export function forwardedStatement(query: VideoPageQuery): XapiStatement {
  const { videoExtId: id, code, versionId, topicExtId, activityId, planExtId, utvId } = query
  return {
    verb: VERBS.forwarded,
    object: pageObject(paths.VideoDetail, { id, code, versionId, topicExtId, activityId, planExtId, utvId }),
    objectType: utvId ? TYPES.themeVideo : TYPES.video,
    objectNameCN: '',
    objectDescriptionsCN: '',
  }
}

/** As a card in Feishu, else as a copied link. */
export async function shareVideo(shared: SharedVideo): Promise<void> {
  const { kind, query, clickId } = shared
  const { videoExtId = '', code: lessonCode, versionId, topicExtId, activityId, planExtId } = query
  const link = shareLink(shared)
  const way = await shareByHost({
    link,
    // The service builds no links for the videos of camps.
    text: kind === 'camp' ? throughPortal(link) : undefined,
    feishuCard: {
      type: FeishuCardType.Video,
      videoExtId,
      lessonCode,
      versionId,
      topicExtId,
      activityId,
      planExtId,
    },
  })
  if (way !== 'feishu') sendStatement(forwardedStatement(query))
  recordShare(ToolbarCode.Video, videoExtId, clickId)
}
