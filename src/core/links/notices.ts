// Messages by kind: what a row says and which screen it opens. Learning notices come up in the popup of the day
// and stand in the message centre, beside what other people did. Most texts are the same in both languages.
import type { LocationQueryRaw } from 'vue-router'
import * as paths from '@/core/navigation/paths'
import { appRouter } from '@/core/navigation/router'
import { readUserInfo } from '@/core/session/session'
import { showTime } from '@/core/texts/dates'
import { ENGLISH, currentLang, t } from '@/i18n'
import { storage } from '@/platform/storage'
import type { Stored } from '@/platform/stored'

/** A message as the service sends it; each kind has its own members. */
export interface MsgRecord {
  /** The key of its read mark. */
  cmumId: string
  /**
   * Selects the entry in `KINDS` or `COMMUNITY_KINDS`. A number found in neither is no error:
   * `noticeText` falls back and the row opens nothing.
   */
  type: number
  /** 2: unread */
  status?: number
  addTime?: string
  title?: string
  name?: string
  intro?: string
  displayName?: string
  /** Who wrote, asked or followed. */
  fromUser?: {
    displayName?: string
    avatar?: string
    enterpriseUserId?: string
    addTime?: string
    /** Without it, the sender's home can't be opened from here. */
    fromComment?: { isAnonymous?: number }
  }
  createUserData?: { displayName?: string }
  activityName?: string
  lessonName?: string
  planPathName?: string
  /**
   * Read differently by two kinds: 154 looks up one of three badges with it, 155 only asks whether
   * it is 1.
   */
  zsStatus?: number
  startTime?: string
  endTime?: string
  address?: string
  userSeminarName?: string
  argumentTitle?: string
  /** 1 approved, 2 not approved */
  themeStatus?: number
  shareAskCommentModel?: { comment?: string }

  lessonCode?: string
  versionId?: string
  lessonFrameId?: string
  lessonWorkshopId?: string
  /** What the notice is about. */
  oneId?: string
  /**
   * For kind 116 its presence decides the screen: with it the debate opens by itself, without it
   * the camp, if there is an `activityId`.
   */
  themeId?: string
  activityId?: string
  planPathId?: string
  planWorkshopId?: string
  planExtId?: string
  onecaseId?: string
  topicExId?: string
  topic?: { topicExtId?: string }
  /**
   * `type` 3 makes kind 272 speak of a team. For kind 271, types 1 and 5 open a theme and all
   * others, an absent one too, a debate.
   */
  theme?: { themeId?: string; oneId?: string; enterpriseId?: string; type?: number; themename?: string }
  planExt?: { name?: string; planExtId?: string; activityId?: string }
  unitPlan?: { planId?: string; lessonExtId?: string }
  /**
   * Kinds 158 and 160 take the version from here and not from `versionId` above; without this
   * member they open nothing.
   */
  lesson?: { versionId?: string }
  learningPlan?: { planPathId?: string }
  pushDetail?: { cmumId?: string }
  /** The learner's own post. */
  ugcset?: { ugcId?: string; enterpriseId?: string; shareContent?: string }
  iwill?: { title?: string }
}

/** The popup, the learning notices of the message centre, and the messages of other people there. */
export type NoticePlace = 'popup' | 'centre' | 'community'

/**
 * All members are optional, and an empty object is a valid text: unknown community kinds and a
 * team without a verdict yield one.
 */
export interface NoticeText {
  /** Stands before the title. */
  label?: string
  title?: string
  /**
   * May have gaps: `project` gives undefined outside the popup, and optional members such as
   * `intro` are passed on as they come.
   */
  lines?: (string | undefined)[]
  /** Markup after the lines. */
  html?: string
  /** The lines speak for themselves; others stand on a panel. */
  isPlain?: boolean
  /** What an answer is asked to. */
  subject?: { kind: string; icon?: string; name?: string }
}

export interface NoticeTarget {
  path: string
  query?: LocationQueryRaw
  /** What the screen finds in storage. */
  stored?: Partial<Stored>
}

interface NoticeKind {
  text: (notice: MsgRecord, place: NoticePlace) => NoticeText
  /** Where a tap on the row leads; nowhere when the record lacks what the screen is about. */
  target?: (notice: MsgRecord, place: NoticePlace) => NoticeTarget | undefined
  /** Where a tap on the row's text leads. */
  textTarget?: (notice: MsgRecord) => NoticeTarget
}

/** A text in which absent values are empty. */
const say = (parts: TemplateStringsArray, ...values: unknown[]) =>
  String.raw({ raw: parts }, ...values.map((value) => value ?? ''))

const PENDING = '待定'

/**
 * Cut to the hour: 2026-01-02 18:30:00 becomes "2026/01/02 18". `requestSentence` adds the 时
 * itself.
 */
const deadline = ({ endTime }: MsgRecord) => showTime(endTime, 'YYYY/MM/DD HH')
/**
 * Without a start time the result is falsy, on which `subDiscussionNotice` relies to show
 * `PENDING`.
 */
const start = ({ startTime }: MsgRecord) => showTime(startTime, 'YYYY/MM/DD HH:mm')
/**
 * May be undefined: `say` then leaves a gap in the sentence, while `deed` drops the whole title.
 */
const sender = ({ fromUser }: MsgRecord) => fromUser?.displayName

/** Where a request to answer comes from; the message centre shows that in a box of its own. */
const project = ({ activityName, lessonName }: MsgRecord, place: NoticePlace) =>
  place === 'popup' ? say`所在项目：${activityName || lessonName}` : undefined

/**
 * Returns an array because the number of lines depends on the language: English puts the name on a
 * second line and uses neither `kind` nor `place`, otherwise one sentence holds everything.
 */
function requestSentence(notice: MsgRecord, place: NoticePlace, kind: string): string[] {
  const [from, until] = [sender(notice), deadline(notice)]
  const { name } = notice
  if (currentLang === ENGLISH) {
    return [say`${from} RazuVida You, Please Reply It Before${until}`, say`Current:${name}`]
  }
  return place === 'popup'
    ? [say`${from}在${kind}“${name}”中${t('app.razuVida')}了你, 请你于${until}时前进行回应`]
    : [say`${from}在“${name}”中RazuVida了你,请你于${until}时前进行回应`]
}

const REFLECTION = 'icona-Group1000004789'
const DEBATE = 'iconguandianbianlun'
/**
 * The words for the subject box outside the popup. The popup's sentence gets its word from the
 * argument of `lessonRequest`, and the two may differ: 115 is 辩论 here and 观点辩论 there.
 */
const SUBJECTS: Record<number, { kind: string; icon?: string } | undefined> = {
  111: { kind: '话题' },
  112: { kind: '问答' },
  113: { kind: '思考题', icon: REFLECTION },
  114: { kind: '调查' },
  115: { kind: '辩论', icon: DEBATE },
  116: { kind: '辩论', icon: DEBATE },
  117: { kind: '话题' },
}

/**
 * The empty `kind` comes first so that a type missing from `SUBJECTS` still has one, since
 * spreading undefined adds nothing. The popup has no subject because its text already carries the
 * name.
 */
const subject = ({ type, name }: MsgRecord, place: NoticePlace) =>
  place === 'popup' ? undefined : { kind: '', ...SUBJECTS[type], name }

/** Somebody asks for an answer in a lesson. */
const lessonRequest = (kind = ''): NoticeKind => ({
  // An empty `kind`, as for 114, makes the label empty too, instead of leaving a label without its
  // kind.
  text: (notice, place) => ({
    label: kind && `${t('app.razuVida')}通知`,
    title: notice.title,
    lines: [...requestSentence(notice, place, kind), project(notice, place)],
    isPlain: true,
    subject: subject(notice, place),
  }),
  // Returns a target even when ids are missing. `oneId` travels as `themeId`, and the mark in
  // `stored` reaches the lesson through storage, not through the address.
  target: ({ lessonCode, versionId, lessonFrameId, lessonWorkshopId, oneId }) => ({
    path: paths.Lesson,
    query: { code: lessonCode, versionId, lFId: lessonFrameId, lWsId: lessonWorkshopId, themeId: oneId },
    stored: { themeIdRazuvida: 1 },
  }),
})

/** Somebody asks for an answer in a debate or a community theme. */
function themeRequestText(notice: MsgRecord, place: NoticePlace): NoticeText {
  const word = t('app.razuVida')
  // The title appears only in the popup; elsewhere `subject` carries the name of what is asked.
  return {
    label: say`你被${sender(notice)}${word}了`,
    title: place === 'popup' ? notice.title : undefined,
    lines: [
      say`"${notice.name}"请于${deadline(notice)}前回应。${word} 是一种重要学习方式，学习通知会一直为你保留，直到你完成回应。`,
      project(notice, place),
    ],
    isPlain: true,
    subject: subject(notice, place),
  }
}

const plainText = ({ title, intro }: MsgRecord): NoticeText => ({ title, lines: [intro] })

/**
 * Both places accept either id but prefer different ones. With `cmumId` m1 and `pushDetail.cmumId`
 * p, the popup opens m1 and the other places open p. An empty id counts as absent.
 */
function toMessage({ pushDetail, cmumId }: MsgRecord, place: NoticePlace): NoticeTarget {
  const [popupId, centreId] = [cmumId || pushDetail?.cmumId, pushDetail?.cmumId || cmumId]
  return { path: paths.MessageDetail, query: { cmumId: place === 'popup' ? popupId : centreId } }
}

const officialNotice: NoticeKind = {
  text: ({ name, title, intro }, place) => ({ title: place === 'popup' ? name : title, lines: [intro] }),
  target: toMessage,
}

const lessonNotice: NoticeKind = {
  text: plainText,
  // The code comes from the notice, the version from `lesson`. Without `lesson` the result is
  // undefined, so the row leads nowhere.
  target: ({ lessonCode, lesson }) =>
    lesson && { path: paths.Lesson, query: { code: lessonCode, versionId: lesson.versionId } },
}

const toTopic = ({ topic }: MsgRecord): NoticeTarget | undefined =>
  topic && { path: paths.Topic, query: { id: topic.topicExtId } }

/**
 * `before` and `after` enclose the organiser's name. When that name is absent they simply meet, so
 * each pair must also read well without it.
 */
const seminarNotice = (before: string, after: string): NoticeKind => ({
  text: (notice) => ({
    title: say`${before}${notice.createUserData?.displayName}${after}`,
    lines: [
      say`研讨名称：${notice.title}`,
      say`研讨主题：${notice.topic && notice.argumentTitle}`,
      say`研讨时间：${start(notice)}`,
    ],
  }),
  target: toTopic,
})

/**
 * `path` is left out for kind 242, which therefore opens nothing. For time and place, `||`
 * replaces empty texts as well as absent ones by `PENDING`, which `say` wouldn't do.
 */
const subDiscussionNotice = (before: string, after: string, path?: string): NoticeKind => ({
  text: (notice) => ({
    title: say`${before}${notice.createUserData?.displayName}${after}`,
    lines: [
      say`研讨名称：${notice.userSeminarName}`,
      say`研讨简介：${notice.intro}`,
      `研讨时间：${start(notice) || PENDING}`,
      `研讨地点：${notice.address || PENDING}`,
    ],
  }),
  // Needs both `topic` and `planExt`. The `activityId` is the one in `planExt`, not the notice's
  // own, and `oneId` becomes `usId`.
  target({ topic, planExt, oneId }) {
    if (!path || !topic || !planExt) return undefined
    const { activityId, planExtId } = planExt
    return { path, query: { topicExtId: topic.topicExtId, activityId, usId: oneId, planExtId } }
  },
})

const toTeam = ({ theme, activityId }: MsgRecord): NoticeTarget | undefined =>
  theme && { path: paths.ThemeTeam, query: { themeId: theme.themeId, activityId } }

/**
 * Other numbers, among them the default 0 of kind 154, find nothing, and the sentence then names
 * no badge.
 */
const BADGES: Record<number, string | undefined> = { 1: '结业徽章', 2: '优秀结业徽章', 3: '认证徽章' }

/**
 * Serves the popup and the centre, and `noticeTextTarget` for any place. `COMMUNITY_KINDS` borrows
 * the targets of 271 and 291 while it is being built, so this table must come first and those two
 * entries must remain.
 */
const KINDS: Record<number, NoticeKind | undefined> = {
  111: lessonRequest('话题'),
  112: lessonRequest('问答'),
  113: lessonRequest('思考题'),
  114: lessonRequest(),
  115: lessonRequest('观点辩论'),
  116: {
    text: themeRequestText,
    // With `activityId` a, `oneId` o and no `themeId`, the camp opens with o as its `themeId`, and
    // `planPathId` goes into storage as well. Once a `themeId` is present the debate opens,
    // whether or not there is an `activityId`.
    target: ({ activityId, planPathId, planWorkshopId, themeId, oneId }) =>
      activityId && !themeId
        ? {
            path: paths.Activity,
            query: { activityId, planPathId, pWsId: planWorkshopId, themeId: oneId },
            stored: { themeIdRazuvida: 1, planPathId },
          }
        : { path: paths.CampusCoursetopics, query: { themeId, oneId } },
  },
  117: {
    text: themeRequestText,
    target: ({ themeId, oneId }) => ({ path: paths.Theme, query: { themeId, oneId } }),
  },

  151: officialNotice,
  152: officialNotice,
  153: {
    text({ name, title, intro }) {
      // Read whenever the text is built, so a change of user shows without reloading the module.
      // `userName` steps in when `realname` is absent or empty.
      const { realname, userName } = readUserInfo()
      return { title: name, lines: [say`亲爱的 ${realname || userName}，${title}${intro}`] }
    },
    target: toMessage,
  },
  154: {
    text({ name, displayName, activityName, planPathName, zsStatus = 0 }) {
      // The whole phrase depends on the name: without a `planPathName` the 的 and 模块 around it
      // vanish too, because `say` prints undefined as nothing.
      const module = planPathName && `的【${planPathName}】模块`
      const badge = BADGES[zsStatus]
      const sentence = say`亲爱的${displayName}，恭喜你完成了【${activityName}】${module}，获得了一枚${badge}。快去查收吧！`
      return { title: name, lines: [sentence] }
    },
    // Only the text leads somewhere; there is no `target`, so `noticeTarget` gives undefined for
    // this kind.
    textTarget: ({ oneId }) => ({ path: paths.MedalDetail, query: { ubadgeId: oneId } }),
  },
  155: {
    text({ name, displayName, activityName, zsStatus }) {
      // Any status but 1 means the second certificate, an absent one included.
      const certificate = zsStatus === 1 ? '结业证书' : '优秀结业证书'
      const sentence = say`亲爱的${displayName}，恭喜你完成了【${activityName}】，获得了一张${certificate}。快去查收吧！`
      return { title: name, lines: [sentence] }
    },
    textTarget: ({ oneId }) => ({ path: paths.CertificateDetail, query: { uafId: oneId } }),
  },
  156: { text: plainText },
  157: {
    text: plainText,
    target: ({ oneId, planPathId, planExtId }) => ({
      path: paths.DiyTaskDetail,
      query: { dtId: oneId, planPathId, planExtId },
    }),
  },
  158: lessonNotice,
  159: {
    text: plainText,
    target: ({ oneId, activityId, planExtId }) => ({
      path: paths.ToolTaskDetail,
      query: { ttId: oneId, activityId, planExtId },
    }),
  },
  160: lessonNotice,
  161: { text: plainText, target: toTopic },

  171: seminarNotice('', '邀请您参与研讨会'),
  172: seminarNotice('', '已将您移出研讨会'),
  241: subDiscussionNotice('你已接受', '的研讨邀请', paths.TeamActionSubDiscussDetail),
  242: subDiscussionNotice('你已被', '移出研讨'),
  243: subDiscussionNotice('', '邀请你参与研讨', paths.TeamActionDiscussInvitation),

  261: {
    text: ({ title, shareAskCommentModel }) => ({ title, lines: [shareAskCommentModel?.comment] }),
    target: ({ unitPlan }) =>
      unitPlan && {
        path: paths.ActionPlanDetail,
        query: { planId: unitPlan.planId, lessonExtId: unitPlan.lessonExtId },
      },
  },
  271: {
    // Without a sender the sentence stays and merely lacks the name; the community entry for the
    // same kind drops its title instead.
    text: (notice) => ({
      title: say`${sender(notice)}邀请我加入了话题讨论`,
      lines: [notice.theme?.themename],
    }),
    target({ theme, activityId, learningPlan, topicExId }) {
      if (!theme) return undefined
      const { themeId, oneId, enterpriseId, type } = theme
      // Shared by both screens. `planPathId` is taken from `learningPlan`, not from the notice's
      // own member; the debate adds `oneId`.
      const query = { themeId, activityId, planPathId: learningPlan?.planPathId, topicExId, enterpriseId }
      // Written as an exclusion, so a theme without a type opens as a debate.
      const isDebate = type !== 1 && type !== 5
      return isDebate
        ? { path: paths.CampusCoursetopics, query: { ...query, oneId } }
        : { path: paths.Theme, query }
    },
  },
  272: {
    text({ themeStatus, theme, intro }) {
      const isTeam = theme?.type === 3
      const subject = isTeam ? '社群' : '话题'
      if (themeStatus === 1) {
        return {
          title: `你发起的${subject}已通过审核`,
          lines: [isTeam ? '快来招募你的队员吧!' : '快邀请同学参与吧!'],
        }
      }
      // Any other status gives an empty text. `noticeText` doesn't replace it by the notice's
      // title, since `{}` isn't nullish.
      return themeStatus === 2 ? { title: `你发起的${subject}未通过审核`, lines: [intro] } : {}
    },
    target: toTeam,
  },
  273: {
    text: (notice, place) =>
      place === 'popup'
        ? { title: say`${sender(notice)}邀请我加入社群`, lines: [notice.theme?.themename] }
        : { title: notice.title },
    target: toTeam,
  },
  291: {
    text: (notice) => ({
      title: say`${sender(notice)}邀请你加入学习计划`,
      html: say`学习计划名称：${notice.planExt?.name}`,
    }),
    target: ({ planExt }) =>
      planExt && { path: paths.MyLearningPlan, query: { planExtId: planExt.planExtId } },
  },

  1591: {
    text: (notice) => ({ ...plainText(notice), isPlain: true }),
    target: ({ onecaseId, themeId, activityId }) => ({
      path: paths.TeamCaseTaskDetail,
      query: { onecaseId, themeId, activityId },
    }),
  },
  1592: {
    // Same words as `plainText`, but marked to stand without a panel.
    text: (notice) => ({ ...plainText(notice), isPlain: true }),
    target: () => ({ path: paths.AiMentor }),
  },
}

/** What somebody did; without the one who did it there is nothing to say. */
const deed = (notice: MsgRecord, words: string) => sender(notice) && `${sender(notice)} ${words.trimStart()}`

/**
 * Takes a function, not a text, because the table is built once at load: `t` must run when the row
 * is made. `deed` trims leading blanks from the words and puts one space after the name.
 */
const postMessage = (getWords: () => string): NoticeKind => ({
  text: (notice) => ({
    title: deed(notice, getWords()),
    html: notice.ugcset && say`${t('app.my_moment')}：${notice.ugcset.shareContent}`,
  }),
  // The ids are those of the learner's post in `ugcset`; without it the row also loses its markup
  // and opens nothing.
  target: ({ ugcset }) =>
    ugcset && {
      path: paths.CommentDetail,
      query: { ugcId: ugcset.ugcId, enterpriseId: ugcset.enterpriseId },
    },
})

/**
 * Among community messages a request gives only its subject, without title, lines or target, so
 * these rows open nothing through `noticeTarget`.
 */
const requestMessage: NoticeKind = { text: (notice, place) => ({ subject: subject(notice, place) }) }

/**
 * A kind can stand in both tables with different texts: 273 shows only the notice's title in the
 * centre but the sender and the team's name here. A kind that belongs in both places needs an
 * entry in each.
 */
const COMMUNITY_KINDS: Record<number, NoticeKind | undefined> = {
  21: {
    text: ({ name }) => ({
      title: t('app.apply_successfully'),
      lines: [say`${t('app.apply_5')}【${name}】${t('app.successfully_please_pay_attention_to')}`],
      isPlain: true,
    }),
  },
  22: {
    text: ({ name }) => ({
      title: t('app.apply_activity_failed'),
      lines: [say`【${name}】报名失败`],
      isPlain: true,
    }),
  },
  61: { text: (notice) => ({ title: deed(notice, t('app.followed_you')) }) },
  93: { text: (notice) => ({ title: deed(notice, '反馈了我的 I Will'), lines: [notice.iwill?.title] }) },
  ...Object.fromEntries([111, 112, 113, 114, 115, 116].map((type) => [type, requestMessage])),
  141: postMessage(() => '把我的发言设为精选'),
  142: postMessage(() => t('app.posted_comments_to_you')),
  143: postMessage(() => t('app.posted_an_aha_to_your_comment')),
  144: postMessage(() => t('app.likedmyreply')),
  145: postMessage(() => '@了我'),
  271: {
    text: (notice) => ({ title: deed(notice, '邀请我加入了话题讨论'), lines: [notice.theme?.themename] }),
    target: KINDS[271]!.target,
  },
  273: {
    text: (notice) => ({ title: deed(notice, '邀请我加入社群'), lines: [notice.theme?.themename] }),
    target: toTeam,
  },
  291: {
    // Unlike the entry in `KINDS`, this one leaves the markup out when `planExt` is missing,
    // instead of showing the words with no name behind them.
    text: (notice) => ({
      title: deed(notice, '邀请你加入学习计划'),
      html: notice.planExt && say`学习计划名称：${notice.planExt.name}`,
    }),
    target: KINDS[291]!.target,
  },
}

/**
 * Popup and centre share a table, so a difference between them has to be made inside an entry by
 * looking at `place`.
 */
const kindOf = ({ type }: MsgRecord, place: NoticePlace) =>
  (place === 'community' ? COMMUNITY_KINDS : KINDS)[type]

/** What the row of a notice says. */
export function noticeText(notice: MsgRecord, place: NoticePlace): NoticeText {
  // Used only when the table has no entry for the kind. A learning notice then still shows its
  // title, a community message shows nothing.
  const unknown = place === 'community' ? {} : { title: notice.title }
  return kindOf(notice, place)?.text(notice, place) ?? unknown
}

/** The screen that a tap on the notice opens, if any. */
export const noticeTarget = (notice: MsgRecord, place: NoticePlace) =>
  kindOf(notice, place)?.target?.(notice, place)

/** The screen that a tap on the text of the notice opens before that, if any. */
export const noticeTextTarget = (notice: MsgRecord) => KINDS[notice.type]?.textTarget?.(notice)

/** Opens the screen of a notice. */
export function openNotice({ path, query, stored = {} }: NoticeTarget): void {
  // Storage is filled before the navigation starts, so the new screen finds the values when it is
  // set up. A key that is present with an undefined value, such as `planPathId` in kind 116, is
  // handed on too.
  for (const key of Object.keys(stored) as (keyof Stored)[]) storage.set(key, stored[key])
  // The push isn't awaited, so the caller can't tell from this function when the screen has
  // changed.
  void appRouter().push({ path, query })
}
