/*
 * Shares a video and records that it was forwarded. The link gets the video's ids from the loaded
 * detail and the place it belongs to from the address. The statement and the Feishu card are built
 * from the address alone.
 */
import type { VideoDetailRecord, VideoKind } from '@/components/player/types'
import { share, throughPortal } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { forwarded, pageObject, sendStatement, TYPES } from '@/core/service/xapi'
import { sharesInFeishu } from '@/platform/host'
import type { VideoPageQuery } from './videoKind'

interface SharedVideo {
  detail: VideoDetailRecord
  kind: VideoKind
  query: VideoPageQuery
  /** Tells the service whose link was opened. */
  clickId: string
}

/** How a link names the video, and what it belongs to. */
export function linkQuery({ detail, kind, query }: Omit<SharedVideo, 'clickId'>) {
  const { videoExtId, videoGroupExtId, videoBaseId } = detail
  const { code, versionId, lessonExtId, utvId, topicExtId } = query
  const origin = 'share'
  // The kind decides which ids go along, even if the address has more; a lesson's link leaves out
  // utvId, for instance. Camps add nothing, not even the origin.
  const place = {
    theme: { code, versionId, lessonExtId, utvId, origin },
    lesson: { code, versionId, origin },
    topic: { topicExtId, origin },
    camp: {},
  }
  return { videoExtId, videoGroupExtId, videoBaseId, ...place[kind] }
}

/**
 * Kept apart from the sending, so that it can be checked without a request. A utvId alone makes it
 * a theme video, whatever kind the page has.
 */
export function forwardedStatement(query: VideoPageQuery) {
  const { videoExtId: id, code, versionId, topicExtId, activityId, planExtId, utvId } = query
  const page = pageObject(paths.VideoDetail, {
    ...{ id, code, versionId, topicExtId, activityId, planExtId, utvId },
  })
  return forwarded(page, utvId ? TYPES.themeVideo : TYPES.video)
}

/** As a card in Feishu, else as a copied link. */
export function shareVideo({ detail, kind, query, clickId }: SharedVideo): void {
  const { videoExtId = '', code: lessonCode, versionId, topicExtId, activityId, planExtId } = query
  // Sent before sharing starts and without regard to how that ends; inside Feishu no statement is
  // sent from here.
  if (!sharesInFeishu()) sendStatement(forwardedStatement(query))
  void share({
    path: paths.VideoDetail,
    query: linkQuery({ detail, kind, query }),
    // The service builds no links for the videos of camps.
    toCopy: kind === 'camp' ? throughPortal : undefined,
    counted: { toolbarCode: ToolbarCode.Video, id: videoExtId, clickId },
    feishuCard: {
      type: FeishuCardType.Video,
      ...{ videoExtId, lessonCode, versionId, topicExtId, activityId, planExtId },
    },
  })
}
