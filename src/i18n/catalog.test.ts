/*
 * Checks the catalogs against the code and against each other: the sources are read as raw text
 * and searched for quoted keys, then both languages are compared.
 */
import { expect, test } from 'vitest'
import en from './en.json'
import zh from './zh.json'

const sources = import.meta.glob<string>('/src/**/*.{ts,vue}', {
  query: '?raw',
  import: 'default',
  eager: true,
})

// Only the Chinese text tells when the ranking was updated.
const ONE_SIDED =
  'rankingrulesTheleaderboardisupdatedevery10minutesClassandgrouprankingsarebasedontheaveragenumberofpostsaverageAhaandaveragepointspermember'

/**
 * Placeholders are made unique and sorted, so a translation may repeat or reorder them; a text
 * without any gives an empty list.
 */
const placeholders = (catalog: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(catalog)
      .filter(([key]) => key !== ONE_SIDED)
      .map(([key, text]) => [key, [...new Set(text.match(/\{\w+\}/g))].sort()]),
  )

test('every text that the code names is in the catalogs', () => {
  const missing = Object.entries(sources).flatMap(([file, code]) =>
    [...code.matchAll(/(['"`])app\.([\w%]+)\1/g)]
      .map(([, , key]) => key!)
      .filter((key) => !(key in en && key in zh))
      .map((key) => `${file}: ${key}`),
  )
  expect(missing).toEqual([])
})

test('both catalogs hold the same keys with the same placeholders', () => {
  // Compared as arrays, so the order must agree as well.
  expect(Object.keys(en)).toEqual(Object.keys(zh))
  expect(placeholders(en)).toEqual(placeholders(zh))
})
