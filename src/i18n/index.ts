// The two message catalogs and the language choice. A running page keeps its language: a change is
// stored and followed by a reload.
import { Locale } from 'vant/es/locale'
import enUS from 'vant/es/locale/lang/en-US'
import zhCN from 'vant/es/locale/lang/zh-CN'
import type { App } from 'vue'
import { catalogs, keys } from 'virtual:catalogs'
import { callShell, getPlatform, shellLanguage } from '@/platform/host'
import { reloadApp } from '@/platform/reload'
import { storage } from '@/platform/storage'
import type zh from './zh.json'

export type CatalogKey = `app.${Extract<keyof typeof zh, string>}`
export const ENGLISH = 1
export const CHINESE = 2
export type Lang = typeof ENGLISH | typeof CHINESE
export type LangCode = 'en' | 'zh'

export const LANGUAGE_NAMES: Record<Lang, string> = { [ENGLISH]: 'English', [CHINESE]: '简体中文' }

const LANG_CODES: Record<number, LangCode | undefined> = { 1: 'en', 2: 'zh' }

const texts: Partial<Record<LangCode, string[]>> = {}
const places = new Map<string, number>()

/** A page shows one language; the other is read when somebody asks for it. */
function textIn(language: LangCode, key: string): string | undefined {
  const list = (texts[language] ??= JSON.parse(catalogs[language]) as string[])
  let place = places.get(key)
  // Keys are flat and may hold any sign.
  if (place === undefined) places.set(key, (place = keys.indexOf(key.slice('app.'.length))))
  return list[place]
}

function browserLanguage(): Lang {
  const language = navigator.language
  return !language || ['zh-cn', 'zh'].includes(language.toLowerCase()) ? 2 : 1
}

/** Chooses the language number at the start of the page and stores it. */
function chooseLanguage(): number {
  const platform = getPlatform()
  if (platform === 'android') {
    const language = shellLanguage()
    storage.set('lang', language)
    return language
  }
  const stored = storage.get('lang')
  // The iOS shell writes the language as a text too.
  if (platform === 'ios' ? stored : typeof stored === 'number') return Number(stored)
  const language = browserLanguage()
  storage.set('lang', language)
  return language
}

const code = LANG_CODES[chooseLanguage()] ?? 'zh'

/** The language that the page shows: 1 English, 2 Chinese. */
export const currentLang: Lang = code === 'en' ? 1 : 2
export const currentCode: LangCode = code
document.documentElement.lang = code === 'en' ? 'en' : 'zh-CN'

/** Switches the UI kit's own texts. */
function setKitLanguage(lang: number): void {
  if (lang === ENGLISH) Locale.use('en-US', enUS)
  else Locale.use('zh-CN', zhCN)
}
// The kit begins in Chinese.
if (currentLang !== CHINESE) setKitLanguage(currentLang)

/** Takes over the language that the user chose, and starts the page again in it, where `leave` has led to. */
export async function changeLanguage(lang: Lang, leave?: () => Promise<unknown>): Promise<void> {
  storage.set('lang', lang)
  setKitLanguage(lang)
  callShell('setLang', { lang })
  await leave?.()
  reloadApp('user')
}

type Values = Record<string, unknown>

/** A catalog text with its placeholders filled. */
export function t(key: CatalogKey, values: Values = {}): string {
  const text = textIn(code, key) ?? key
  if (!text.includes('{')) return text
  return text.replace(/\{(\w+)\}/g, (_, name: string) => String(values[name] ?? ''))
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $t: typeof t
  }
}

/** Gives every view the texts as `$t`. */
export const i18n = {
  install(app: App): void {
    app.config.globalProperties.$t = t
  },
}

/** A text in a given language, whatever the page shows. */
export function tIn(language: LangCode, key: CatalogKey): string {
  return textIn(language, key) ?? ''
}
