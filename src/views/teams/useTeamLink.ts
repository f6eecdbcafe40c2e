import { useRoute } from 'vue-router'
import { shareTopic } from '@/components/community/shareTopic'
import type { MunityThemeRecord } from '@/components/community/types'
import { FeishuCardType } from '@/core/kinds'
import { ThemeTeam } from '@/core/paths'
import { settings } from '@/core/settings'
import type { SharePayload } from '@/core/share'
import { getXapiActor, pageObject, TYPES, VERBS } from '@/core/xapi'

/** What goes out when the owner shares the team. */
export function useTeamLink(getTheme: () => MunityThemeRecord) {
  const { themeId = '', activityId, planPathId } = useRoute().query as Partial<Record<string, string>>
  const feishuCard = { type: FeishuCardType.CommunityTheme, themeId }

  function shareLink() {
    const { themename: name, describes: intro, enterpriseId } = getTheme()
    const link = pageObject(ThemeTeam, { themeId, activityId, planPathId, enterpriseId })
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
