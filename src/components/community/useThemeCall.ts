import { toValue, type MaybeRefOrGetter } from 'vue'
import { useSection } from '@/composables/useSection'
import { themeColacallInfo } from './api'
import type { ThemeRazuVidaInfo } from './types'

/** How the viewer stands to the calls of a theme. Hosts ask only for themes whose `hasCd` is 1. */
export const useThemeCall = (themeId: MaybeRefOrGetter<string>, options?: { loadsWhenAsked: boolean }) =>
  useSection(
    () => themeColacallInfo(toValue(themeId)),
    (info): ThemeRazuVidaInfo => info ?? {},
    {},
    options,
  )
