import { useRoute } from 'vue-router'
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

  function linkShare() {
    const { themename, describes: desc = '', enterpriseId } = getTheme()
    const title = `发现了一个有意思的话题：${themename}`
    const link = pageObject(ThemeTeam, { themeId, activityId, planPathId, enterpriseId })
    const payload: SharePayload = {
      title,
      desc,
      sharetype: 2,
      link,
      imgUrl: settings.THEME_SHARE_IMAGE_URL,
      xapi: {
        ...getXapiActor(),
        verb: VERBS.forwarded,
        object: link,
        objectType: TYPES.category,
        objectNameCN: title,
        objectDescriptionsCN: desc,
      },
    }
    return { feishuCard, payload, link }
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
  return { feishuCard, linkShare, pictureShare }
}
