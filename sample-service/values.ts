// What sample data is made of: texts in both languages, times near today, ids and drawn pictures.
import { randomUUID } from 'node:crypto'
import dayjs from 'dayjs'

/** The header `lang`: 1 English, 2 Chinese. */
export type Lang = 1 | 2

const BILINGUAL = /\uE000(.*?)\uE001(.*?)\uE002/gs

/** The text as a reply in this language shows it. */
export const textIn = (lang: Lang, text: string) => text.replace(BILINGUAL, lang === 1 ? '$2' : '$1')

/**
 * A text in both languages, kept in one string so that records keep the app's own types. Every reply
 * shows the caller's language. It may hold other such texts and may be part of a longer one.
 */
export const inLang = ({ zh, en }: { zh: string; en: string }) =>
  `\uE000${textIn(2, zh)}\uE001${textIn(1, en)}\uE002`

/** JSON with every text in one language. */
export const toJson = (lang: Lang, value: unknown) =>
  JSON.stringify(value, (_, part: unknown) => (typeof part === 'string' ? textIn(lang, part) : part))

const TIME_FORMAT = 'YYYY-MM-DD HH:mm:ss'

/** A time as the service writes it, so many days from today or another day: `day(-1, '09:30')` is yesterday morning. */
export function day(offset: number, time = '09:00', from?: string): string {
  return `${dayjs(from).add(offset, 'day').format('YYYY-MM-DD')} ${time}:00`
}

export const now = () => dayjs().format(TIME_FORMAT)

/** When something happened: what is of today is never ahead of the clock. */
export const past = (daysAgo: number, time: string) => [day(-daysAgo, time), now()].sort()[0]!

export const newId = () => randomUUID().replaceAll('-', '')

/** A drawn cover picture; each name has its own colours. */
export const cover = (name: string) => `/storage/drawn/cover/${encodeURIComponent(name)}.jpg`
/** A drawn tall card with a title and some lines. */
export const card = (...lines: string[]) => `/storage/drawn/card/${encodeURIComponent(lines.join('|'))}.jpg`
/** The same with the picture of a badge, by its address. */
export const medalCard = (picture: string, ...lines: string[]) =>
  `/storage/drawn/medal/${picture.split('/').at(-1)}${encodeURIComponent(`|${lines.join('|')}`)}.jpg`
/** A drawn portrait. */
export const avatar = (name: string) => `/storage/drawn/avatar/${encodeURIComponent(name)}.jpg`
/** A drawn badge. */
export const badge = (name: string) => `/storage/drawn/badge/${encodeURIComponent(name)}.svg`
/** A drawn icon of a topic. */
export const icon = (name: string) => `/storage/drawn/icon/${encodeURIComponent(name)}.svg`
