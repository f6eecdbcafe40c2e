/*
 * Sends the requests behind the message pages: notices, community messages, join requests,
 * announcements, and the visits and previews of shared links. What is to be displayed is fetched
 * through `getShown`, while changes go through `httpPost`. The functions keep no state; they put
 * together a path and a body and hand back what the helper returns.
 */
import type { MsgRecord } from '@/core/links/notices'
import { httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import { getShown } from '@/core/service/shown'
import type { SharedLink } from './shareKinds'
import type {
  AnnouncementForm,
  AnnouncementRecord,
  Decision,
  JoinApplyRecord,
  MessagePage,
  MessageTab,
  NoticeContext,
  NoticeDetail,
  PreviewRecord,
} from './types'

const FUTURE = '/v2/operation/communityFuture'
const ANNOUNCE = '/v2/operation/communityAnnounce'
const COMMUNITY = '/v2/operation/community'
const FOOTHOLD = '/v2/shareFoothold'

export const noticeMsg = (query: PageQuery) => getShown<MessagePage<MsgRecord>>(`${FUTURE}/noticeMsg`, query)
export const munityMsgPro = (query: PageQuery) =>
  getShown<MessagePage<MsgRecord>>(`${FUTURE}/munityMsgPro`, query)
export const checkListMsg = (query: PageQuery) =>
  getShown<MessagePage<JoinApplyRecord>>('/v2/operation/campus/checkListMsg', query)

/**
 * The body carries a list even for a single id. Notices and messages have separate paths, so an id
 * must go to the function of its own kind.
 */
export const markNoticeRead = (cmumId: string) => httpPost(`${FUTURE}/allReadMsg`, { datas: [cmumId] })
export const markMessageRead = (cmumId: string) => httpPost(`${FUTURE}/allReadMsgPro`, { datas: [cmumId] })
/**
 * The same path as for a single message: the body decides, `datas` naming messages and `type` a
 * whole tab.
 */
export const markTabRead = (type: MessageTab) => httpPost(`${FUTURE}/allReadMsgPro`, { type })

export const checkJoinApply = (cumId: string, status: Decision) =>
  httpPost(`${COMMUNITY}/checkJoinApply`, { cumId, status })

export const noticDetail = (cmumId: string) => getShown<NoticeDetail>(`${FUTURE}/noticDetail`, { cmumId })
export const noticeContext = (cmumId: string, addTime: string | undefined) =>
  getShown<NoticeContext>(`${FUTURE}/noticeContext`, { cmumId, addTime })
export const msgReceipt = (cmumId: string) => httpPost(`${FUTURE}/msgReceipt`, { cmumId, receiptStatus: 1 })

export const announceList = (query: PageQuery & { oneMagId?: string; communityType?: string }) =>
  getShown<PageResult<AnnouncementRecord>>(`${ANNOUNCE}/announceList`, query)
export const announceDetail = (announceId: string) =>
  getShown<AnnouncementRecord>(`${ANNOUNCE}/announceDetail`, { announceId })
export const announceSave = (form: AnnouncementForm) => httpPost(`${ANNOUNCE}/announceSave`, form)
/**
 * Takes the whole record, but sends just the two ids.
 */
export const announceDel = ({ announceId, enterpriseUserId }: AnnouncementRecord) =>
  httpPost(`${ANNOUNCE}/announceDel`, { announceId, enterpriseUserId })
export const joinCommunity = (communityOneId: string | undefined) =>
  httpPost(`${COMMUNITY}/joinCommunity`, { communityOneId, type: 1 })

/** Records that a shared link was opened; the reply is the id of the visit. */
export const visitRecord = (
  { toolbarCode, idKey, query }: SharedLink,
  from: { shareUser?: string; shareClickId?: string },
) =>
  httpPost<string>(`${FOOTHOLD}/visitRecord`, {
    ...from,
    toolbarCode,
    code: query.code,
    versionId: query.versionId,
    oneExtId: idKey && query[idKey],
  })

/** What a guest may see of a shared item. The service calls a lesson's code and a topic's id otherwise here. */
export function getPreview({ preview, query }: SharedLink, shareUser: string | undefined) {
  // The default applies only while `topicExtId` is undefined: a query with `id` '7' alone sends
  // '7' as the topic's id, one that also has `topicExtId` '9' sends '9'. This holds for any kind
  // of link that carries an `id`.
  const { code: lessonCode, versionId, id, topicExtId = id, toolExtId, seminarId, activityId } = query
  const { videoExtId, videoGroupExtId, videoBaseId } = query
  // The link's `preview` is the last part of the path, so the kind of link picks the endpoint. One
  // body serves them all; the ids that a link doesn't have stay undefined in it.
  return getShown<PreviewRecord>(`${FOOTHOLD}/${preview}`, {
    ...{ lessonCode, versionId, videoExtId, videoGroupExtId, videoBaseId },
    ...{ toolExtId, seminarId, activityId, topicExtId, shareUser },
  })
}
