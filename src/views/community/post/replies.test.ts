/*
 * Checks how a reply becomes a request and how mentions become markup. The type of the root picks
 * the endpoint and the names of the body's fields, while the ids come from the answered post or
 * from the root. The mention tests then follow the text through markMentions, directly or by way
 * of replyRequest.
 */
import { expect, test } from 'vitest'
import type { UgcRecord } from '@/components/post/types'
import { markMentions, replyRequest } from './replies'

/**
 * Its oneId differs from the root's, so the rows show which is sent: type 19 sends 'own', type 22
 * sends 'root'.
 */
const answered: UgcRecord = { ugcId: 'a', type: 1, oneId: 'own' }
const root = (type: number, more: Partial<UgcRecord> = {}): UgcRecord => ({
  ugcId: 'r',
  type,
  oneId: 'root',
  ...more,
})
const lin = { userId: '1', realname: 'Lin', enterpriseUserId: 'eu-1' }
const linYi = { userId: '2', realname: 'Lin Yi', enterpriseUserId: 'eu-2' }

test.each<[UgcRecord, string, Record<string, unknown>]>([
  [root(1), 'replayDynamic', { content: 'Hi', toDynamicId: 'a' }],
  [root(20), 'ugcCommentSave', { content: 'Hi', toDynamicId: 'a', toUgcId: 'a' }],
  [root(31), 'ugcCommentSave', { content: 'Hi', toUgcId: 'a' }],
  [root(3), 'leafComments', { comment: 'Hi', commentId: 'a' }],
  [root(19), 'themeCommentSave', { comment: 'Hi', themeId: 'own', toThemeCommentId: 'a' }],
  [root(22), 'seminarReplySave', { comment: 'Hi', oneId: 'root', toUgcId: 'a' }],
  [root(21), 'topicVideoCommentSave', { comment: 'Hi', toUnitCommentId: 'a' }],
  [root(21, { finalResourcesInfo: { resourceType: '1601' } }), 'unitCommentSave', { resourceType: '1601' }],
  [
    root(21, { finalResourcesInfo: { lesson: { lessonExtId: 'l' } } }),
    'unitCommentSave',
    { lessonExtId: 'l' },
  ],
])('a reply goes where its root says', (post, endpoint, body) => {
  const request = replyRequest({ root: post, answered, text: 'Hi' })
  expect(request?.api.split('/').at(-1)).toBe(endpoint)
  // A partial match: further keys, such as toUserList or ids that are undefined, don't fail a row.
  expect(request?.params).toMatchObject(body)
})

test('some kinds take no reply, and only comments on lessons and articles carry marks', () => {
  // Type 32 has no entry in the table of endpoints, hence no request.
  expect(replyRequest({ root: root(32), answered, text: 'Hi' })).toBeUndefined()
  const text = '@Lin hello'
  // The colleague picked twice is sent once, and the text stays plain because type 1 has no
  // mentions.
  expect(replyRequest({ root: root(1), answered, text }, [lin, lin])?.params).toMatchObject({
    content: text,
    toUserList: [lin],
  })
  // The space after the name is part of the match and becomes the &nbsp;, so "hello" follows the
  // mark directly.
  expect(replyRequest({ root: root(2), answered, text }, [lin])?.params).toMatchObject({
    comment: '<span class="qvx_mention_user" euId="eu-1">@Lin&nbsp;</span>hello',
  })
})

test('names in marks are escaped, and a name that begins another keeps its own mark', () => {
  const mark = (id: string, name: string) =>
    `<span class="qvx_mention_user" euId="${id}">@${name}&nbsp;</span>`
  expect(markMentions('@Lin Yi and @Lin too', [lin, linYi])).toBe(
    `${mark('eu-2', 'Lin Yi')}and ${mark('eu-1', 'Lin')}too`,
  )
  // The brackets in this name also test the pattern: unescaped, "(1)" would be a group and the
  // name would not match itself.
  const evil = { userId: '3', realname: '<img src=x onerror=alert(1)>', enterpriseUserId: '"><b>' }
  expect(markMentions(`@${evil.realname} $&`, [evil])).toBe(
    `${mark('&quot;&gt;&lt;b&gt;', '&lt;img src=x onerror=alert(1)&gt;')}$&`,
  )
})

test('namesakes are marked in the order picked, also at the end of the text', () => {
  // An empty realname falls back to userName, which makes this a second "Lin".
  const other = { userId: '4', realname: '', userName: 'Lin', enterpriseUserId: 'eu-4' }
  const ids = (text: string) =>
    [...markMentions(text, [lin, other]).matchAll(/euId="([^"]+)"/g)].map(([, id]) => id)
  // The first mention takes eu-1 out of the unused, so the second gets eu-4. That one ends the
  // text and has no space after it.
  expect(ids('@Lin and @Lin')).toEqual(['eu-1', 'eu-4'])
})
