/*
 * Checks what a notice says and where it leads, by its kind number. Table rows build a record, and
 * the test flattens the result into one string, so that a row reads as a single expected line. The
 * session is mocked and the language is put into storage before the module under test loads.
 */
import { expect, test, vi } from 'vitest'
import { noticeTarget, noticeText, noticeTextTarget, type MsgRecord, type NoticePlace } from './notices'

// Imports are evaluated before ordinary statements; `vi.hoisted` moves this write ahead of them,
// so code that reads the language while loading finds it.
vi.hoisted(() => localStorage.setItem('lang', '2'))
// The greeting of kind 153 takes “lin” from here.
vi.mock('./session', () => ({ readUserInfo: () => ({ userName: 'lin' }) }))

const notice = (type: number, more: Partial<MsgRecord> = {}): MsgRecord => ({ cmumId: 'm1', type, ...more })
/**
 * Shared by the rows of kinds 113 and 114. The minutes don't show: 18:30 is expected as “18时”.
 */
const request = { title: 'T', name: 'N', fromUser: { displayName: '陈也' }, endTime: '2026-01-02 18:30:00' }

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
])('text of %s', (_, record, place, text) => {
  const { label, title, lines = [] } = noticeText(record, place)
  // Empty parts drop out before joining, so a missing label leaves no leading bar: the survey's
  // text starts with “T”.
  expect([label, title, ...lines].filter(Boolean).join('|')).toBe(text)
})

test.each<[string, MsgRecord, string]>([
  [
    'a request in a camp',
    notice(116, { activityId: 'a', planPathId: 'p', planWorkshopId: 'w', oneId: 'o' }),
    '/activity?activityId=a&planPathId=p&pWsId=w&themeId=o stores themeIdRazuvida=1&planPathId=p',
  ],
  [
    'a request in a debate',
    notice(116, { activityId: 'a', themeId: 't', oneId: 'o' }),
    '/campusCoursetopics?themeId=t&oneId=o',
  ],
  ['a lesson', notice(158, { lessonCode: 'c', lesson: { versionId: 'v' } }), '/lesson?code=c&versionId=v'],
  ['a lesson that is missing', notice(158, { lessonCode: 'c' }), 'nothing'],
  ['an invitation to a hashtag topic', notice(271, { theme: { themeId: 't', type: 5 } }), '/theme?themeId=t'],
  [
    'an invitation to a debate',
    notice(271, { theme: { themeId: 't', oneId: 'o', type: 2 } }),
    '/campusCoursetopics?themeId=t&oneId=o',
  ],
  ['a lost seat', notice(242, { topic: {}, planExt: {} }), 'nothing'],
  ['a badge', notice(154, { oneId: 'o' }), 'nothing'],
  ['an unknown kind', notice(999), 'nothing'],
])('%s opens its screen', (_, record, expected) => {
  // Keys without a value are left out, so a row can't tell `undefined` from an absent key; the
  // order of the keys does count.
  const pairs = (values: object = {}) =>
    Object.entries(values)
      .flatMap(([key, value]) => (value === undefined ? [] : `${key}=${value}`))
      .join('&')
  const target = noticeTarget(record, 'popup')
  const stored = target?.stored ? ` stores ${pairs(target.stored)}` : ''
  expect(target ? `${target.path}?${pairs(target.query)}${stored}` : 'nothing').toBe(expected)
})

test('the text of a badge opens the badge', () => {
  // The table above expects nothing from `noticeTarget` for this same record; here the text has a
  // target of its own.
  expect(noticeTextTarget(notice(154, { oneId: 'o' }))).toEqual({
    path: '/medalDetail',
    query: { ubadgeId: 'o' },
  })
})
