// Replies go to an endpoint of the kind of post at the root of their thread.
import type { MentionedUser, UgcRecord } from '@/components/post/types'
import { ToolbarCode } from '@/core/service/kinds'
import { displayNameOf } from '@/core/session/session'
import { toServiceTime } from '@/core/texts/dates'
import { escapeHtml } from '@/core/texts/escape'
import { makeRandomId } from '@/core/texts/ids'
import { t } from '@/i18n'
import type { UserRecord } from '@/platform/userRecord'

interface Thread {
  root: UgcRecord
  /** The post or reply that is answered. */
  answered: UgcRecord
  text: string
}

interface ReplyRoute {
  api: string
  body: (thread: Thread) => Record<string, unknown>
  hasMentions?: boolean
}

const base = '/v2/operation/communityFuture'

const dynamic: ReplyRoute = {
  api: `${base}/replayDynamic`,
  body: ({ answered, text }) => ({ content: text, toDynamicId: answered.ugcId }),
}
const commentOnDynamic: ReplyRoute = {
  api: `${base}/ugcCommentSave`,
  body: ({ answered, text }) => ({ content: text, toDynamicId: answered.ugcId, toUgcId: answered.ugcId }),
}
const comment: ReplyRoute = {
  api: `${base}/ugcCommentSave`,
  body: ({ answered, text }) => ({ content: text, toUgcId: answered.ugcId }),
}
const lessonQuestion: ReplyRoute = {
  api: `${base}/leafComments`,
  body: ({ answered, text }) => ({ comment: text, commentId: answered.ugcId }),
}
const lessonComment: ReplyRoute = { ...lessonQuestion, hasMentions: true }
const theme: ReplyRoute = {
  api: `${base}/themeCommentSave`,
  body: ({ answered, text }) => ({
    comment: text,
    themeId: answered.oneId,
    toThemeCommentId: answered.ugcId,
  }),
}
const inRoom = (api: string): ReplyRoute => ({
  api,
  body: ({ root, answered, text }) => ({ comment: text, oneId: root.oneId, toUgcId: answered.ugcId }),
})
const topicVideo: ReplyRoute = {
  api: `${base}/topicVideoCommentSave`,
  body({ root, answered, text }) {
    const { lesson, topic, video, resourceType } = root.finalResourcesInfo ?? {}
    return {
      comment: text,
      toUnitCommentId: answered.ugcId,
      lessonExtId: lesson?.lessonExtId,
      topicExtId: topic?.topicExtId,
      videoBaseId: video?.videoBaseId,
      videoGroupExtId: video?.videoGroupExtId,
      videoExtId: video?.videoExtId,
      activityId: root.activityId,
      resourceType,
    }
  },
}
const unitVideo: ReplyRoute = { ...topicVideo, api: `${base}/unitCommentSave` }

const UGC_REPLY_ENDPOINTS: Partial<Record<number, ReplyRoute>> = {
  1: dynamic,
  2: lessonComment,
  3: lessonQuestion,
  4: lessonComment,
  5: lessonQuestion,
  14: commentOnDynamic,
  15: commentOnDynamic,
  16: comment,
  17: theme,
  18: commentOnDynamic,
  19: theme,
  20: commentOnDynamic,
  21: topicVideo,
  22: inRoom('/v2/operation/seminar/seminarReplySave'),
  23: inRoom('/v2/operation/seminar/userSeminarReplySave'),
  25: inRoom(`${base}/toolReplySave`),
  27: comment,
  28: comment,
  29: dynamic,
  30: dynamic,
  31: comment,
}

function replyRoute(root: UgcRecord): ReplyRoute | undefined {
  const { lesson, resourceType } = root.finalResourcesInfo ?? {}
  const isUnitVideo = root.type === 21 && (lesson || Number(resourceType) === ToolbarCode.Camp)
  return isUnitVideo ? unitVideo : UGC_REPLY_ENDPOINTS[root.type]
}

/** Posts of some kinds take no replies. */
export const takesReplies = (root: UgcRecord) => replyRoute(root) !== undefined

/** Replies to these posts may mention colleagues. */
export const takesMentions = (root: UgcRecord) => replyRoute(root)?.hasMentions === true

/** The request that sends a reply, or nothing when the post takes none. */
export function replyRequest(thread: Thread, mentioned: MentionedUser[] = []) {
  const route = replyRoute(thread.root)
  if (!route) return undefined
  const toUserList = mentioned.filter(
    ({ userId }, i) => mentioned.findIndex((user) => user.userId === userId) === i,
  )
  const text = route.hasMentions ? markMentions(thread.text, toUserList) : thread.text
  return { api: route.api, params: { ...route.body({ ...thread, text }), toUserList } }
}

/** Below an anonymous post the service names nobody. */
const writerIn = (root: UgcRecord, viewer: UserRecord): Partial<UgcRecord> =>
  root.isAnonymous === 1
    ? { isAnonymous: 1, displayName: t('app.anonym') }
    : {
        displayName: displayNameOf(viewer),
        enterpriseUserId: viewer.enterpriseUserId,
        userAvatarUrl: viewer.avatar,
      }

/** A reply as it stands in its thread until that comes anew: it has no id yet, and so no tools. */
export const sentReply = ({ root, answered, text }: Thread, viewer: UserRecord): UgcRecord => ({
  ugcId: '',
  key: makeRandomId(),
  type: answered.type,
  level: (answered.level ?? 1) + 1,
  parentUgcId: answered.ugcId,
  rootUgcId: answered.rootUgcId || answered.ugcId,
  toUserData: { displayName: answered.displayName },
  ...writerIn(root, viewer),
  shareContent: escapeHtml(text),
  addTime: toServiceTime(new Date()),
})

const escapePattern = (text: string) => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')

/** The name that texts mention a colleague by. */
export const mentionName = ({ realname, userName }: MentionedUser) => realname || userName || ''

/**
 * Turns "@name " into the mark that opens the colleague's page when it is tapped. Colleagues of one name are
 * mentioned in the order in which they were picked.
 */
export function markMentions(text: string, users: MentionedUser[]): string {
  if (!users.length) return text
  const unused = [...users]
  // The longest first, and all in one pass: a name may begin another.
  const names = users.map(mentionName).sort((a, b) => b.length - a.length)
  const mentions = new RegExp(`@(${names.map(escapePattern).join('|')})(?: |$)`, 'g')
  return text.replace(mentions, (_, name: string) => {
    const namesakes = unused.filter((user) => mentionName(user) === name)
    if (namesakes.length > 1) unused.splice(unused.indexOf(namesakes[0]!), 1)
    const id = escapeHtml(namesakes[0]!.enterpriseUserId)
    return `<span class="qvx_mention_user" euId="${id}">@${escapeHtml(name)}&nbsp;</span>`
  })
}
