/*
 * Checks how `buildOption` turns a video's record and play address into the player's option, with
 * and without a page of its own. Without a page, the texts fall back from one member to another.
 * With one, the kind of video and the native flag decide which ids, caption language and author
 * text are told.
 */
import { expect, test } from 'vitest'
import { settings } from '@/platform/settings'
import { buildOption, isDefaultCaption } from './option'
import type { VideoDetailRecord } from './types'

/**
 * The empty English address yields no caption track, so only the Chinese one is expected.
 */
const address = { playUrl: 'talk.m3u8', enSubtitle: '', zhSubtitle: 'zh.vtt' }

test('takes each text from where the record has it', () => {
  expect(
    buildOption(
      {
        videoBaseId: 'v',
        title: 'Title',
        name: 'Name',
        coverImg: 'cover',
        poster: 'poster',
        resume: 'Resume',
      },
      address,
    ),
  ).toMatchObject({
    title: 'Title',
    poster: 'cover',
    authorIntro: 'Resume',
    subtitles: [{ language: 'zh', url: 'zh.vtt', label: '中文' }],
  })
  // With no `title`, `coverImg` or `resume`, the second choices are used. An `intro` that isn't a
  // string becomes empty text, and only the first author's is taken.
  expect(
    buildOption(
      { name: 'Name', poster: 'poster', intro: {}, author: [{ intro: 'Intro' }, { intro: 'Other' }] },
      address,
    ),
  ).toMatchObject({ title: 'Name', poster: 'poster', authorIntro: 'Intro', intro: '', transcript: '' })
})

const detail: VideoDetailRecord = {
  videoBaseId: 'base',
  videoExtId: 'ext',
  videoGroupExtId: 'group',
  authorIntro: [{ intro: 'First' }, { intro: 'Second' }],
  sourceData: { lessonExtId: 'lesson', lang: 2 },
}
/**
 * `lang` 2 in the record makes the default captions Chinese.
 */
const ofLesson = { videoExtId: 'ext', lessonExtId: 'lesson', videoGroupExtId: 'group', defaultSubtitle: 'zh' }

// The page is in English here: a camp's captions follow it, others the content.
test.each([
  ['lesson', true, { ...ofLesson, authorIntro: 'First' }],
  ['lesson', false, { ...ofLesson, authorIntro: detail.authorIntro }],
  ['theme', true, { ...ofLesson, authorIntro: 'First' }],
  ['topic', true, { videoExtId: 'ext', defaultSubtitle: 'zh', authorIntro: 'First' }],
  [
    'topic',
    false,
    { videoExtId: 'ext', topicExtId: 'topic', defaultSubtitle: 'zh', authorIntro: detail.authorIntro },
  ],
  ['camp', true, { videoExtId: 'ext', defaultSubtitle: 'en', authorIntro: 'First' }],
] as const)(
  'the page of a %s video tells the player what it belongs to (native: %s)',
  (kind, isNative, told) => {
    // Both addresses are filled, so that the order of the tracks can be seen: a page of its own
    // turns it round, Chinese first.
    const both = { ...address, enSubtitle: 'en.vtt' }
    const option = buildOption(detail, both, { kind, isNative, topicExtId: 'topic' })
    const { videoExtId, lessonExtId, videoGroupExtId, topicExtId, defaultSubtitle, authorIntro } = option
    // `toEqual` ignores undefined members, so an id that `told` leaves out must be undefined here.
    expect({ videoExtId, lessonExtId, videoGroupExtId, topicExtId, defaultSubtitle, authorIntro }).toEqual(
      told,
    )
    expect(option.subtitles.map(({ language }) => language)).toEqual(['zh', 'en'])
  },
)

test('keeps a session in the page address to itself', () => {
  history.replaceState(null, '', '/lesson?code=a&token=secret&userInfo=someone')
  expect(buildOption({}, address).pageLocation).toBe(`${settings.H5_BASE_URL}/lesson?code=a`)
})

test('shows the captions that the video asks for, else those in the language of the page', () => {
  const shown = (defaultSubtitle?: 'zh' | 'en') =>
    (['en', 'zh'] as const).filter((language) => isDefaultCaption(language, { defaultSubtitle }))
  // Without a wish of the video, the page's language decides, which is English here.
  expect([shown('en'), shown('zh'), shown()]).toEqual([['en'], ['zh'], ['en']])
})
