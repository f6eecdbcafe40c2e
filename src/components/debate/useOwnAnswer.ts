import { useChange } from '@/composables/useChange'
import { useKeptView } from '@/composables/useKeptView'
import type { CourseTheme } from './types'

type ThemeIds = Partial<Pick<CourseTheme, 'themeId' | 'oneId'>>

/**
 * Shows on a theme that the viewer has answered it or taken a side in it, wherever that was. A screen that the view
 * cache keeps meanwhile calls `renew` for figures and answers when it is on show again. Who is writing there, with a side
 * of their own, goes on with it.
 */
export function useOwnAnswer(
  getTheme: () => ThemeIds,
  renew: () => unknown,
  { getIds = getTheme, isWriting = () => false }: { getIds?: () => ThemeIds; isWriting?: () => boolean } = {},
): void {
  let isDue = false
  const { isShown } = useKeptView({
    onShow() {
      if (isDue) void renew()
      isDue = false
    },
  })
  function show(themeIds: (string | undefined)[], changes: Partial<CourseTheme>) {
    const { themeId, oneId } = getIds()
    if (isWriting() || ![themeId, oneId].some((id) => id && themeIds.includes(id))) return
    Object.assign(getTheme(), changes)
    isDue ||= !isShown.value
  }
  const taken = (sideType: number) => ({ sideType, mySide: sideType, isVote: 1 })
  useChange('answer', ({ themeIds, sideType }) =>
    // No call waits any more.
    show(themeIds, { isComment: 1, isReply: 1, ...(sideType && taken(sideType)) }),
  )
  useChange('vote', ({ debateId, sideType }) => show([debateId], taken(sideType)))
}
