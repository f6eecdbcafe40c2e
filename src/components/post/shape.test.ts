/*
 * Checks how posts are prepared for a feed: times, question tags, dropped nulls, the place of a
 * new post, and the split of attachments into files and pictures.
 */
import { expect, test } from 'vitest'
import { postFiles, postPictures } from './files'
import { insertAfterPinned, shapePost } from './shape'
import type { UgcRecord } from './types'

// The timestamp is built from local time, so its row holds in every time zone.
test.each<[UgcRecord['addTime'], string | undefined, string | undefined]>([
  ['2026-03-05 09:07:00', undefined, '03/05 09:07'],
  ['2026-03-05 09:07:00', 'YYYY/MM/DD HH:mm', '2026/03/05 09:07'],
  [String(new Date(2026, 2, 5, 9, 7).getTime()), undefined, '03/05 09:07'],
  [undefined, undefined, ''],
])('the time %s', (addTime, time, expected) => {
  expect(shapePost({ ugcId: '1', type: 1, addTime }, { time }).addTime).toBe(expected)
})

test('only questions get the tag, where the feed has it', () => {
  const text = (type: number, questionTag: boolean) =>
    shapePost({ ugcId: '1', type, shareContent: 'Why?' }, { questionTag }).shareContent
  // The tag's own words come from the catalog, so the pattern leaves them open.
  expect(text(3, true)).toMatch(/^<span class="item_detail_comment_ask">.+<\/span>Why\?$/)
  expect([text(3, false), text(2, true)]).toEqual(['Why?', 'Why?'])
})

test('what the service leaves out is absent, in lists and records alike', () => {
  const file = { fileName: 'a.txt', fileUrl: 'https://files.example.com/a' }
  // Typed as unknown because the record type allows no nulls.
  const sent: unknown = {
    ugcId: '1',
    type: 20,
    ahaUsers: null,
    finalShareFiles: [null, file],
    finalResourcesInfo: { diytask: null, questions: [null] },
  }
  const post = shapePost(sent as UgcRecord)
  expect(post).not.toHaveProperty('ahaUsers')
  expect(post.finalResourcesInfo).toEqual({ questions: [] })
  // `postFiles` destructures each entry and would throw on a null that was left in the list.
  expect(postFiles(post)).toHaveLength(1)
})

test('a new post stands below the pinned ones at the top', () => {
  const post = (ugcId: string, isTop = 2): UgcRecord => ({ ugcId, type: 1, isTop })
  // The first post that isn't pinned is `c` at index 2, so the new one goes there; `d` is pinned
  // too but lies further down and doesn't count.
  const feed = [post('a', 1), post('b', 1), post('c'), post('d', 1)]
  insertAfterPinned(feed, post('new'))
  expect(feed.map(({ ugcId }) => ugcId).join('')).toBe('abnewcd')
  const empty: UgcRecord[] = []
  // With no unpinned post to find, the index is -1 and the post is appended.
  insertAfterPinned(empty, post('new'))
  expect(empty).toHaveLength(1)
})

test('addresses of homework become named files, and the pictures of a team case are files', () => {
  const address = 'https://files.example.com/diytaskAnswer/%E7%AC%94%E8%AE%B0.pdf?x=1'
  const picture = { fileUrl: 'https://files.example.com/a.png' }
  const homework: UgcRecord = {
    ugcId: '1',
    type: 20,
    finalShareFiles: [{ fileName: 'notes.txt', fileUrl: 'https://files.example.com/n' }],
    finalSharePictures: [picture],
    finalResourcesInfo: { diytask: { imagesUrl: ['https://files.example.com/other'], filesUrl: [address] } },
  }
  // Attached files come first, then pictures, videos and files. An address without the
  // `diytaskAnswer` part keeps its row with an empty name, since only entries without an address
  // are dropped.
  expect(postFiles(homework).map(({ name }) => name)).toEqual(['notes.txt', '', '笔记.pdf'])
  expect(postPictures(homework)).toEqual([picture.fileUrl])
  const teamCase: UgcRecord = { ugcId: '2', type: 31, finalSharePictures: [address] }
  expect([postFiles(teamCase).length, postPictures(teamCase).length]).toEqual([1, 0])
})
