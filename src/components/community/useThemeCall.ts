import { toValue, type MaybeRefOrGetter } from 'vue'
import { useChange } from '@/composables/useChange'
import { useSection } from '@/composables/useSection'
import { dropNulls } from '@/core/service/nulls'
import { toServiceTime } from '@/core/texts/dates'
import { themeColacallInfo } from './api'
import type { ThemeRazuVidaInfo } from './types'

/**
 * How the viewer stands to the calls of a theme, and how they do once they have answered, wherever that was. Hosts ask
 * only for themes whose `hasCd` is 1.
 */
export function useThemeCall(themeId: MaybeRefOrGetter<string>, options?: { loadsWhenAsked: boolean }) {
  const call = useSection(
    () => themeColacallInfo(toValue(themeId)),
    (info): ThemeRazuVidaInfo => dropNulls(info),
    {},
    options,
  )
  useChange('answer', ({ themeIds }) => {
    if (!(call.isLoading || call.isLoaded) || !themeIds.includes(toValue(themeId))) return
    // Nobody is asked again until the service has told of the answer.
    const isFirst = call.content.isReply === 2
    void call.accept(isFirst ? { isReply: 1, replyTime: toServiceTime(new Date()) } : {})
  })
  return call
}
