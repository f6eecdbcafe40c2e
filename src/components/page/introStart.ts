import { cutText } from '@/core/texts/cut'

/** How much of an introduction shows at first, by the app's language: Chinese says more with less. */
const SHOWN_LENGTH = { 1: 120, 2: 80 }

/** The beginning of a long introduction; nothing when it is short enough to stand whole. */
export function introStart(introduction: string, lang: 1 | 2): string | undefined {
  const length = SHOWN_LENGTH[lang]
  if (introduction.length <= length) return undefined
  return `${cutText(introduction, length)}...`
}
