import { useChange } from '@/composables/useChange'
import type { ThemeListItem } from './types'

/** Takes out of a list, which the view cache may keep, what is deleted on its own page. */
export function useThemeDeletions(getThemes: () => ThemeListItem[]): void {
  useChange('themeDeletion', ({ themeId }) => {
    const themes = getThemes()
    const place = themes.findIndex(({ theme }) => theme?.themeId === themeId)
    if (place >= 0) themes.splice(place, 1)
  })
}
