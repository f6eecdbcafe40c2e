import { ENGLISH, type LangCode } from '@/i18n'

/** The language of a lesson's content, by its `lang`; the app around it may show another. */
export const languageOf = (lesson: { lang?: number } | undefined): LangCode =>
  lesson?.lang === ENGLISH ? 'en' : 'zh'
