/*
 * Checks where records lead by putting two spies in the router's place and reading the path and
 * query they get. Catalogue rows go through `openResource`, which looks at the kind first and then
 * at what holds the row. The video screen is chosen by the bridge found on `window`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { openInstead, openResource, videoScreen } from './open'

const push = vi.fn()
const replace = vi.fn()

beforeEach(() => {
  vi.clearAllMocks()
  window.vm = { $router: { push, replace } as never }
  // A bridge left by an earlier test would make the iPhone's browser look like a shell.
  delete window.qvx2cNative
  delete window.qvx2cHarmony
})

/**
 * One code is a text and the other a number, as `openResource` converts both before it compares.
 */
const inLesson = { resourcesType: '1401', resourcesExtId: 'l', resourcesCode: 'c', versionId: 'v' }
const inTopic = { resourcesType: 1501, resourcesExtId: 't' }

test.each([
  [
    'a tool',
    { ...inLesson, toolbarCode: 1104, materialExtId: 'm' },
    '/toolDetail',
    { toolExtId: 'm', lessonExtId: 'l' },
  ],
  [
    'a video',
    { ...inLesson, toolbarCode: '1102', materialExtId: 'm' },
    '/videoDetail',
    { videoExtId: 'm', code: 'c', lessonExtId: 'l' },
  ],
  [
    "a topic's video",
    { ...inTopic, toolbarCode: 1715, materialExtId: 'm' },
    '/videoDetail',
    { videoExtId: 'm', topicExtId: 't' },
  ],
  ['an article', { ...inLesson, toolbarCode: 1402 }, '/lesson', { code: 'c', versionId: 'v' }],
  ['a topic', { ...inTopic, topicType: 1 }, '/topic', { id: 't' }],
  ['a branded topic', { ...inTopic, topicType: 2 }, '/topicVx', { id: 't' }],
])('a row with %s', (_, row, path, query) => {
  openResource(row)
  // `objectContaining` lets keys pass that the table leaves out, such as the empty `videoBaseId`
  // of videos.
  expect(push).toHaveBeenCalledExactlyOnceWith({ path, query: expect.objectContaining(query) })
})

test('an unknown row opens nothing', () => {
  // 1102 is a video, but 1601 is neither lesson nor topic, so the video branch returns without a
  // push.
  openResource({ toolbarCode: 1102, resourcesType: 1601 })
  expect(push).not.toHaveBeenCalled()
})

// Harmony's shell has a player too, but only the page for browsers starts it.
test.each([
  ['qvx2cNative', '/nativeVideoInfo'],
  ['qvx2cHarmony', '/videoDetail'],
] as const)('videos in the shell of %s', (bridge, path) => {
  window[bridge] = { setUserInfo: vi.fn() }
  expect(videoScreen()).toBe(path)
})

test('an iPhone’s browser has no player of its own', () => {
  vi.stubGlobal('navigator', { userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X)' })
  expect(videoScreen()).toBe('/videoDetail')
  vi.unstubAllGlobals()
})

test('the next lesson takes the place of the one on show', () => {
  openInstead('/lesson', { code: 'c' })
  expect(replace).toHaveBeenCalledWith({ path: '/middle', query: { url: '/lesson', data: '{"code":"c"}' } })
})
