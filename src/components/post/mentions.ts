// What a tap inside the text of a post means.
import { openPerson } from '@/core/links/open'
import * as paths from '@/core/navigation/paths'
import { onThisScreen } from '@/core/navigation/presence'
import { appRouter } from '@/core/navigation/router'
import { toast } from '@/core/page/feedback'
import { showFailure } from '@/core/service/results'
import { changeMarkup } from '@/core/texts/html'
import { t } from '@/i18n'
import { munityThemeAccess } from './api'
import type { UgcRecord } from './types'

/** Texts open their post when they are tapped; the links in them go their own way. */
export const isLinkTap = (event: MouseEvent) => !!(event.target as Element).closest('a')

const CLOSED = 'close_qvx_mention_theme'

/** The marks that lead somewhere */
export const MENTION = `.qvx_mention_user[euid], .qvx_mention_theme[themeid]:not(.${CLOSED})`

export const hasThemeMark = (post: UgcRecord | null) => !!post?.shareContent?.includes('qvx_mention_theme')

/** Draws the marks of themes that the viewer can't open as plain text. */
export function closeThemeMarks(html: string, openThemes: Set<string>): string {
  return changeMarkup(html, (body) => {
    for (const mark of body.querySelectorAll('.qvx_mention_theme')) {
      mark.classList.toggle(CLOSED, !openThemes.has(mark.getAttribute('themeid') ?? ''))
    }
  })
}

async function openTheme(themeId: string, closedText: string) {
  const isHere = onThisScreen()
  try {
    const isOpen = (await munityThemeAccess(themeId)) === 1
    if (!isOpen) toast(closedText)
    else if (isHere()) await appRouter().push({ path: paths.Theme, query: { themeId } })
  } catch (error) {
    showFailure(error)
  }
}

/**
 * Opens the person or the theme whose mark was tapped; taps on anything else go on. `closedText` tells that a theme
 * isn't for the viewer.
 */
export function openMention(event: Event, closedText = t('app.jointhecommunitytoviewthistopic')): void {
  const mark = (event.target as Element).closest(MENTION)
  const enterpriseUserId = mark?.getAttribute('euid')
  const themeId = mark?.getAttribute('themeid')
  if (!enterpriseUserId && !themeId) return
  event.stopPropagation()
  if (enterpriseUserId) openPerson(enterpriseUserId)
  else void openTheme(themeId!, closedText)
}
