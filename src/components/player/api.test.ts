/*
 * Checks which path and keys `loadVideo` sends for each kind of video, and whose address the
 * result carries. The HTTP call is mocked, so no request leaves.
 */
import { expect, test, vi } from 'vitest'
import { httpGet } from '@/core/service/http'
import { loadVideo } from './api'

vi.mock('@/core/service/http', () => ({ httpGet: vi.fn() }))

/**
 * Holds the keys of every kind at once, so the exact match below proves that surplus ones are left
 * out.
 */
const query = { videoExtId: 'v', code: 'c', versionId: '1', utvId: 'u', topicExtId: 't', activityId: 'a' }
const ofLesson = { videoExtId: 'v', lessonCode: 'c', versionId: '1' }

test.each([
  ['theme', 'getVideoUthemeDetail', { ...ofLesson, utvId: 'u' }],
  ['lesson', 'getVideoDetail', ofLesson],
  ['topic', 'getOneVideoDetail', { videoExtId: 'v', topicExtId: 't' }],
  ['camp', 'getOneVideoDetail', { videoExtId: 'v' }],
] as const)('the record of a %s video', async (kind, path, keys) => {
  vi.mocked(httpGet).mockResolvedValue({ videoBaseId: 'first', playUrl: 'first.m3u8' })
  expect(await loadVideo(kind, query)).toMatchObject({ playUrl: 'first.m3u8' })
  expect(httpGet).toHaveBeenLastCalledWith(`/v2/user/learning/${path}`, keys)
})

test('of several videos with one record, the one that was tapped plays', async () => {
  vi.mocked(httpGet).mockResolvedValue({ videoBaseId: 'first', playUrl: 'first.m3u8' })
  // "second" differs from the record's "first", so the id is swapped and the address dropped.
  expect(await loadVideo('lesson', { ...query, videoBaseId: 'second' })).toEqual({
    videoBaseId: 'second',
    playUrl: undefined,
  })
})
