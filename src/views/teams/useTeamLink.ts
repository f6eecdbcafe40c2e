/*
 * Puts together what goes out for a team: the ids come from the page's address, the texts from the
 * theme that the caller supplies.
 */
import { useRoute } from 'vue-router'
import { themeCard } from '@/components/community/shareTheme'
import type { MunityThemeRecord } from '@/components/community/types'
import { share } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType } from '@/core/service/kinds'
import { settings } from '@/platform/settings'

/** What goes out when the owner shares the team. */
export function useTeamLink(getTheme: () => MunityThemeRecord) {
  // Read once, so call this during a component's setup; later changes of the address aren't
  // followed.
  const { themeId = '', activityId, planPathId } = useRoute().query as Partial<Record<string, string>>
  const feishuCard = { type: FeishuCardType.CommunityTheme, themeId }

  function shareLink() {
    // Asked for at the moment of sharing, so an edited title goes out as it is then.
    const { themename, describes, enterpriseId } = getTheme()
    void share({
      path: paths.ThemeTeam,
      query: { themeId, activityId, planPathId, enterpriseId },
      card: themeCard(themename, describes, settings.THEME_SHARE_IMAGE_URL),
      feishuCard,
    })
  }
  return { feishuCard, shareLink }
}
