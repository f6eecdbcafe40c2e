/*
 * Checks what a notice says and which screen it opens. Text rows flatten a `NoticeText` into one
 * string joined by "|", target rows flatten path, query and stored values into something like an
 * address. The records are either built by hand with `notice` or taken from the messages of the
 * sample service, whose kinds must match the expected tables exactly. Each path is also looked up
 * among the application's routes.
 */
import { expect, test, vi } from 'vitest'
import { screenAt } from '@/app/routes'
import { messagesData } from '../../../sample-service/data/messages'
import { lin } from '../../../sample-service/data/people'
import { noticeTarget, noticeText, noticeTextTarget, type MsgRecord, type NoticePlace } from './notices'

// Hoisted code runs before the imports, so language and user are in storage whenever an imported
// module first reads them. The user has no `realname`, on which the row for kind 153 relies.
vi.hoisted(() => {
  localStorage.setItem('lang', '2')
  localStorage.setItem('userInfo', '{"userName":"lin"}')
})

const notice = (type: number, more: Partial<MsgRecord> = {}): MsgRecord => ({ cmumId: 'm1', type, ...more })
/**
 * Serves several kinds. The end time has minutes, while the expected sentences stop at the hour:
 * 18:30:00 reads as 18时.
 */
const request = { title: 'T', name: 'N', fromUser: { displayName: '陈也' }, endTime: '2026-01-02 18:30:00' }

// Several rows leave something out on purpose. Status 4 has no badge, so the sentence ends in 一枚
// with no name after it; the organiser's seminar has an `argumentTitle` but no `topic`, so its
// theme line stays empty; a `fromUser` without a name leaves a community row without a title.
test.each<[string, MsgRecord, NoticePlace, string]>([
  [
    'a question in a lesson',
    notice(113, { ...request, activityName: '', lessonName: 'L' }),
    'popup',
    'RazuVida通知|T|陈也在思考题“N”中RazuVida了你, 请你于2026/01/02 18时前进行回应|所在项目：L',
  ],
  [
    'the same in the message centre',
    notice(113, request),
    'centre',
    'RazuVida通知|T|陈也在“N”中RazuVida了你,请你于2026/01/02 18时前进行回应',
  ],
  [
    'a survey has no label and no kind',
    notice(114, request),
    'popup',
    'T|陈也在“N”中RazuVida了你, 请你于2026/01/02 18时前进行回应|所在项目：',
  ],
  [
    'a user without a full name',
    notice(153, { name: 'N', title: 'T', intro: 'I' }),
    'popup',
    'N|亲爱的 lin，TI',
  ],
  [
    'a badge for a whole camp',
    notice(154, { name: 'N', displayName: '林一', activityName: 'A', zsStatus: 4 }),
    'popup',
    'N|亲爱的林一，恭喜你完成了【A】，获得了一枚。快去查收吧！',
  ],
  [
    'an organiser who left',
    notice(171, { title: 'T', argumentTitle: 'X' }),
    'popup',
    '邀请您参与研讨会|研讨名称：T|研讨主题：|研讨时间：',
  ],
  [
    'a meeting without a date',
    notice(242),
    'popup',
    '你已被移出研讨|研讨名称：|研讨简介：|研讨时间：待定|研讨地点：待定',
  ],
  [
    'a refused team',
    notice(272, { themeStatus: 2, theme: { type: 3 }, intro: 'I' }),
    'popup',
    '你发起的社群未通过审核|I',
  ],
  ['an unknown kind', notice(999, { title: 'T', intro: 'I' }), 'popup', 'T'],
  ['a team among learning notices', notice(273, request), 'centre', 'T'],
  [
    'the same among the messages of others',
    notice(273, { ...request, theme: { themename: 'X' } }),
    'community',
    '陈也 邀请我加入社群|X',
  ],
  [
    'a reply to a post',
    notice(142, { fromUser: request.fromUser, ugcset: { shareContent: '<b>P</b>' } }),
    'community',
    '陈也 评论了我的发言|我的发言：<b>P</b>',
  ],
  ['a deed of nobody', notice(142, { fromUser: {} }), 'community', ''],
  ['a camp that is full', notice(22, { name: 'C' }), 'community', '特训营报名失败|【C】报名失败'],
])('text of %s', (_, record, place, text) => {
  const { label, title, lines = [], html } = noticeText(record, place)
  // Absent and empty parts are dropped before joining, so a row can't tell a missing label from an
  // empty one.
  expect([label, title, ...lines, html].filter(Boolean).join('|')).toBe(text)
})

// The popup names the subject within its sentence instead. Kind 117 has no entry among the
// community messages, so there its text is empty.
test.each<[NoticePlace, number, string | undefined]>([
  ['popup', 115, undefined],
  ['centre', 115, '辩论 N'],
  ['centre', 117, '话题 N'],
  ['community', 111, '话题 N'],
  ['community', 117, undefined],
])('in the %s a request %i names its subject', (place, type, expected) => {
  const { subject } = noticeText(notice(type, request), place)
  expect(subject && `${subject.kind} ${subject.name}`).toBe(expected)
})

/**
 * Members that are undefined are left out, as the router does when it writes a query. A target
 * without a query still gets its "?", hence `/aiMentor?` below.
 */
function addressOf(record: MsgRecord, place: NoticePlace): string {
  const pairs = (values: object = {}) =>
    Object.entries(values)
      .flatMap(([key, value]) => (value === undefined ? [] : `${key}=${value}`))
      .join('&')
  const target = noticeTarget(record, place)
  if (!target) return 'nothing'
  // A path that no route knows fails here, even where the expected string has the same mistake.
  expect(screenAt(target.path)).toBeDefined()
  const stored = target.stored ? ` stores ${pairs(target.stored)}` : ''
  return `${target.path}?${pairs(target.query)}${stored}`
}

const inWorkbook = 'code=lesson-blocks&versionId=1&lFId=items-themes'
const inPlan = 'activityId=camp-managers&planExtId=plan-managers'

// Popup and centre share one table although `toMessage` prefers different ids in each. That works
// only while no sample notice has an id of its own and a differing one in `pushDetail`.
test.each<[NoticePlace[], Record<number, string>]>([
  [
    ['popup', 'centre'],
    {
      111: '/lesson?code=lesson-feedback&versionId=1&lFId=frame-1&lWsId=theme-theme-feedback&themeId=theme-feedback stores themeIdRazuvida=1',
      112: `/lesson?${inWorkbook}&lWsId=theme-group&themeId=unit-opening stores themeIdRazuvida=1`,
      113: `/lesson?${inWorkbook}&lWsId=theme-unit-last-feedback&themeId=unit-last-feedback stores themeIdRazuvida=1`,
      114: `/lesson?${inWorkbook}&lWsId=theme-group&themeId=unit-place stores themeIdRazuvida=1`,
      115: `/lesson?${inWorkbook}&lWsId=theme-unit-score-first&themeId=unit-score-first stores themeIdRazuvida=1`,
      116: '/campusCoursetopics?themeId=debate-review&oneId=debate-review-1',
      117: '/theme?themeId=theme-meetings',
      151: '/messageDetail?cmumId=message-1-3',
      152: '/messageDetail?cmumId=message-1-14',
      153: '/messageDetail?cmumId=message-1-13',
      154: 'nothing',
      155: 'nothing',
      156: 'nothing',
      157: '/diyTaskDetail?dtId=task-hand-over&planPathId=path-week-1&planExtId=plan-managers',
      158: '/lesson?code=lesson-review&versionId=1',
      159: `/toolTaskDetail?ttId=tool-task-one-on-ones&${inPlan}`,
      160: '/lesson?code=lesson-one-on-one&versionId=1',
      161: '/topic?id=topic-feedback',
      171: '/topic?id=topic-feedback',
      172: '/topic?id=topic-team',
      241: '/teamActionSubDiscussDetail?topicExtId=topic-feedback&usId=sub-newcomers-1',
      242: 'nothing',
      243: '/teamActionDiscussInvitation?topicExtId=topic-feedback&usId=sub-newcomers-5',
      261: '/actionPlanDetail?planId=action-one-on-one&lessonExtId=lesson-blocks',
      272: '/themeTeam?themeId=team-one-on-ones',
      273: '/themeTeam?themeId=team-early-birds',
      291: '/myLearningPlan?planExtId=plan-one-on-one',
      1591: '/teamCaseTaskDetail?onecaseId=case-handover&themeId=team-one-on-ones&activityId=camp-managers',
      1592: '/aiMentor?',
    },
  ],
  [
    ['community'],
    {
      21: 'nothing',
      22: 'nothing',
      61: 'nothing',
      93: 'nothing',
      141: `/commentDetail?ugcId=post-3&enterpriseId=${lin.enterpriseId}`,
      142: `/commentDetail?ugcId=post-3&enterpriseId=${lin.enterpriseId}`,
      143: `/commentDetail?ugcId=post-3&enterpriseId=${lin.enterpriseId}`,
      144: `/commentDetail?ugcId=post-3&enterpriseId=${lin.enterpriseId}`,
      145: `/commentDetail?ugcId=post-3&enterpriseId=${lin.enterpriseId}`,
      271: '/campusCoursetopics?themeId=debate-review&oneId=debate-review-1',
      273: '/themeTeam?themeId=team-early-birds',
      291: '/myLearningPlan?planExtId=plan-one-on-one',
    },
  ],
])('every kind in the %s opens its screen', (places, expected) => {
  const tab = places.includes('community') ? 2 : 1
  // The sample service keeps learning notices under tab 1 and the messages of other people under
  // tab 2.
  const messages = messagesData.messages.filter((message) => message.tab === tab)
  for (const place of places) {
    // The result is keyed by kind, so of two messages of one kind only the later is compared. A
    // kind that stands on one side alone fails the test.
    expect(Object.fromEntries(messages.map((message) => [message.type, addressOf(message, place)]))).toEqual(
      expected,
    )
  }
})

// Records made for branches that the sample messages leave out: kind 116 with an `activityId` but
// no `themeId` opens the camp, theme type 5 opens a theme instead of a debate, and a lesson notice
// without `lesson` opens nothing.
test.each<[string, MsgRecord, string]>([
  [
    'a request in a camp',
    notice(116, { activityId: 'a', planPathId: 'p', planWorkshopId: 'w', oneId: 'o' }),
    '/activity?activityId=a&planPathId=p&pWsId=w&themeId=o stores themeIdRazuvida=1&planPathId=p',
  ],
  ['a lesson that is missing', notice(158, { lessonCode: 'c' }), 'nothing'],
  ['an invitation to a hashtag topic', notice(271, { theme: { themeId: 't', type: 5 } }), '/theme?themeId=t'],
  ['an official notice of its own', notice(151, { pushDetail: { cmumId: 'p' } }), '/messageDetail?cmumId=p'],
  ['an unknown kind', notice(999), 'nothing'],
])('%s opens its screen', (_, record, expected) => {
  expect(addressOf(record, 'centre')).toBe(expected)
})

// Kind 154 has a target for its text only, which is why the table above expects `nothing` for the
// row.
test('the text of a badge opens the badge', () => {
  expect(noticeTextTarget(notice(154, { oneId: 'o' }))).toEqual({
    path: '/medalDetail',
    query: { ubadgeId: 'o' },
  })
})
