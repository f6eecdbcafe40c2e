import { computed, onMounted, watch } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { useMiniProgram } from '@/composables/useMiniProgram'
import {
  buildShareLink,
  copyLink,
  feishuJsAuth,
  recordShare,
  shareByHost,
  shareCardToFeishu,
  type SharePayload,
} from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { getXapiActor, pageObject, sendStatement, TYPES, VERBS } from '@/core/service/xapi'
import { timestampId } from '@/core/texts/ids'
import { buildQueryString } from '@/core/texts/query'
import { isFeishu, postToMiniProgram } from '@/platform/host'

interface SharedTopic {
  name?: string
  introduction?: string
  ossImageSh?: string
  miniImageUrl?: string
}

/**
 * Shares a topic: by the shell's sheet, as a card in Feishu, or by a copied link. `path` is its screen: the two
 * kinds of topics differ in Feishu. The mini program shares by itself and gets the card for it.
 */
export function useTopicShare(path: string, id: string, getTopic: () => SharedTopic | undefined) {
  /** All links of one visit carry it. */
  const clickId = timestampId()
  const link = (origin?: 'share') => buildShareLink(path + buildQueryString({ id, origin }), clickId)

  const isInside = useMiniProgram()
  const isOffered = computed(() => !isInside.value)
  onMounted(feishuJsAuth)

  const { isShown } = useKeptView()
  watch([isShown, getTopic], () => {
    const { name, miniImageUrl } = getTopic() ?? {}
    if (isShown.value && name) postToMiniProgram({ title: name, imageUrl: miniImageUrl })
  })

  function payload(): SharePayload {
    const { name = '', introduction = '', ossImageSh = '', miniImageUrl } = getTopic() ?? {}
    const statement = {
      verb: VERBS.forwarded,
      object: link(),
      objectType: TYPES.category,
      objectNameCN: name,
      objectDescriptionsCN: introduction,
    }
    return {
      title: name,
      desc: introduction,
      link: link(),
      imgUrl: ossImageSh,
      miniImageUrl,
      xapi: { ...getXapiActor(), ...statement },
    }
  }

  function share() {
    recordShare(ToolbarCode.Topic, id, clickId)
    if (path !== paths.Topic && isFeishu()) {
      void shareCardToFeishu({ type: FeishuCardType.Topic, id })
      void copyLink(link('share'))
      return
    }
    sendStatement({
      verb: VERBS.forwarded,
      object: pageObject(path, { id }),
      objectType: TYPES.category,
      objectNameCN: '',
      objectDescriptionsCN: '',
    })
    void shareByHost({
      feishuCard: { type: FeishuCardType.Topic, topicExtId: id },
      payload: payload(),
      isShellFirst: true,
      link: link('share'),
    })
  }

  return { isOffered, share }
}
