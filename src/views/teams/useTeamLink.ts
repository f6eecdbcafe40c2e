import { useRoute } from 'vue-router'
import { shareTopic } from '@/components/community/shareTheme'
import type { MunityThemeRecord } from '@/components/community/types'
import type { SharePayload } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType } from '@/core/service/kinds'
import { getXapiActor, pageObject, TYPES, VERBS } from '@/core/service/xapi'
import { settings } from '@/platform/settings'

/** What goes out when the owner shares the team. */
export function useTeamLink(getTheme: () => MunityThemeRecord) {
  const { themeId = '', activityId, planPathId } = useRoute().query as Partial<Record<string, string>>
  const feishuCard = { type: FeishuCardType.CommunityTheme, themeId }

  function shareLink() {
    const { themename: name, describes: intro, enterpriseId } = getTheme()
    const link = pageObject(paths.ThemeTeam, { themeId, activityId, planPathId, enterpriseId })
    shareTopic({ name, intro, link, copiedLink: link, picture: settings.THEME_SHARE_IMAGE_URL, feishuCard })
  }

  const pictureShare = (imgUrl: string): SharePayload => ({
    title: '',
    desc: '',
    link: '',
    imgUrl,
    xapi: {
      ...getXapiActor(),
      verb: VERBS.forwarded,
      object: '',
      objectType: TYPES.page,
      objectNameCN: '战队',
      objectDescriptionsCN: '',
    },
  })
  return { feishuCard, shareLink, pictureShare }
}
