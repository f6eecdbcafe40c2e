/*
 * Checks the caption parser against one file that mixes odd but readable forms with blocks to be
 * skipped, and the clock text against its edge cases.
 */
import { expect, test } from 'vitest'
import { formatTime, parseVtt } from './subtitles'

test('captions are read in every form that occurs', () => {
  const file = `WEBVTT
Kind: captions

NOTE no caption

1
00:00:01.500 --> 00:01:02,250 align:middle
 first line
second line

05.5 --> 1:10
bare seconds

xx --> 00:20.000
no time

00:30.000 --> 00:31.000

01:00:00.000 --> 01:00:01.000
late`.replaceAll('\n', '\r\n')
  // The last part of an id counts the cues kept so far, so the blocks without a time or without
  // words leave no gap.
  expect(parseVtt(file)).toEqual([
    { id: '1.5-62.25-0', min: 1.5, max: 62.25, text: 'first line second line' },
    { id: '5.5-70-1', min: 5.5, max: 70, text: 'bare seconds' },
    { id: '3600-3601-2', min: 3600, max: 3601, text: 'late' },
  ])
  expect(parseVtt('<Error>expired</Error>')).toEqual([])
})

test.each([
  [0, '00:00'],
  [NaN, '00:00'],
  [61.9, '01:01'],
  [6000, '100:00'],
])('%d seconds read %s', (seconds, text) => {
  expect(formatTime(seconds)).toBe(text)
})
