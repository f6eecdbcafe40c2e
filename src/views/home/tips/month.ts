import { currentCode, type LangCode } from '@/i18n'

/** The short name of the month of a day written "MM/DD/YYYY". */
export function monthName(day: string | undefined, language: LangCode = currentCode): string {
  const month = parseInt(day ?? '', 10)
  if (!(month >= 1 && month <= 12)) return ''
  if (language === 'zh') return `${month}月`
  return new Date(2000, month - 1).toLocaleString('en-US', { month: 'short' })
}
