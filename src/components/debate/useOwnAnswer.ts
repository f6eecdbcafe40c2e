import { useChange } from '@/composables/useChange'
import type { CourseTheme } from './types'

/** Shows on a theme that the viewer has answered it, and the side taken with the answer, wherever that was. */
export function useOwnAnswer(getTheme: () => Pick<Partial<CourseTheme>, 'themeId' | 'oneId'>): void {
  useChange('answer', ({ themeIds, sideType }) => {
    const theme = getTheme()
    if (![theme.themeId, theme.oneId].some((id) => id && themeIds.includes(id))) return
    // No call waits any more.
    Object.assign(theme, { isComment: 1, isReply: 1 }, sideType && { sideType, isVote: 1 })
  })
}
