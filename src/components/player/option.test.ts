import { expect, test } from 'vitest'
import { settings } from '@/core/settings'
import { buildOption, isDefaultCaption } from './option'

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
  expect(
    buildOption(
      { name: 'Name', poster: 'poster', author: [{ intro: 'Intro' }, { intro: 'Other' }] },
      address,
    ),
  ).toMatchObject({ title: 'Name', poster: 'poster', authorIntro: 'Intro', intro: '', transcript: '' })
})

test('keeps a session in the page address to itself', () => {
  history.replaceState(null, '', '/lesson?code=a&token=secret&userInfo=someone')
  expect(buildOption({}, address).pageLocation).toBe(`${settings.H5_BASE_URL}/lesson?code=a`)
})

test('shows the captions that the video asks for, else those in the language of the page', () => {
  const shown = (defaultSubtitle?: 'zh' | 'en') =>
    (['en', 'zh'] as const).filter((language) => isDefaultCaption(language, { defaultSubtitle }))
  expect([shown('en'), shown('zh'), shown()]).toEqual([['en'], ['zh'], ['en']])
})
