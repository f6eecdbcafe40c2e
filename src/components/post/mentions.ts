// What a tap inside the text of a post means.
import { useRouter } from 'vue-router'
import { PersonalCenter, Theme } from '@/core/paths'
import { toast } from '@/core/feedback'
import { changeMarkup } from '@/core/html'
import { t } from '@/i18n'
import { munityThemeAccess } from './api'
import type { UgcRecord } from './types'

/** Texts open their post when they are tapped; the links in them go their own way. */
export const isLinkTap = (event: MouseEvent) => !!(event.target as Element).closest('a')

const CLOSED = 'close_qvx_mention_theme'

export const hasThemeMark = ({ shareContent }: UgcRecord) => !!shareContent?.includes('qvx_mention_theme')

/** Draws the marks of themes that the viewer can't open as plain text. */
export function closeThemeMarks(html: string, openThemes: Set<string>): string {
  return changeMarkup(html, (body) => {
    for (const mark of body.querySelectorAll('.qvx_mention_theme')) {
      mark.classList.toggle(CLOSED, !openThemes.has(mark.getAttribute('themeid') ?? ''))
    }
  })
}

/** One handler for the marks of a whole feed; listens on its root before the cards do. */
export function useMentionTaps() {
  const router = useRouter()

  async function openTheme(themeId: string) {
    try {
      if ((await munityThemeAccess(themeId)) === 1) await router.push({ path: Theme, query: { themeId } })
      else toast(t('app.jointhecommunitytoviewthistopic'))
    } catch {
      // The client has said what there is to say.
    }
  }

  return function openMention(event: MouseEvent) {
    const mark = (event.target as Element).closest(`.qvx_mention_user, .qvx_mention_theme:not(.${CLOSED})`)
    const enterpriseUserId = mark?.getAttribute('euid')
    const themeId = mark?.getAttribute('themeid')
    if (!enterpriseUserId && !themeId) return
    event.stopPropagation()
    if (enterpriseUserId) void router.push({ path: PersonalCenter, query: { enterpriseUserId } })
    else void openTheme(themeId!)
  }
}
