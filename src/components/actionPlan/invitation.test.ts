/*
 * Checks the copied text and the share payload of an invitation for three relations, each asked
 * for from a lesson and from the page. The user record stored before each test supplies the
 * sender's name.
 */
import { beforeEach, expect, test } from 'vitest'
import { settings } from '@/platform/settings'
import { storage } from '@/platform/storage'
import { invitationOf } from './invitation'

const link = `${settings.H5_BASE_URL}/feedback?uaaId=7`
const ask = (relation: number, place: 'lesson' | 'page') =>
  invitationOf({ relation, toName: '王老师', toPosition: '教练' }, '7', place)

beforeEach(() => storage.set('userInfo', { userName: 'linyi', realname: '林一' }))

// The page speaks Chinese to the invited person, also for a learner who reads English.
test.each([
  [1, 'direct report', '下属'],
  [2, 'Colleague', 'Colleague'],
  [3, 'learner', '学员'],
])('to relation %i the learner is a %s', (relation, inEnglish, onPage) => {
  const fromLesson = ask(relation, 'lesson')
  expect(fromLesson.text).toBe(
    `Hi 王老师! Your ${inEnglish} 林一 invites your feedback on their action plan: ${link}`,
  )
  expect(fromLesson.payload).toMatchObject({ link, sharetype: 3, xapi: { object: link } })

  // A colleague has no separate word for the learner, so the label goes through `t` here too and
  // stays English.
  const fromPage = ask(relation, 'page')
  const asks = '诚挚邀请你对他/她的行动计划进行反馈'
  expect(fromPage.text.split(/\n {12}/)).toEqual([
    '王老师，',
    '你好！你的',
    onPage,
    '林一',
    `${asks}，请点此链接进入：`,
    link,
  ])
  expect(fromPage.payload.title).toBe(`王老师，你好！林一${asks}`)
})
