import { computed, onMounted } from 'vue'
import { useMiniProgram } from '@/composables/useMiniProgram'
import { useMiniProgramCard } from '@/composables/useMiniProgramCard'
import { feishuJsAuth, share } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { forwarded, pageObject, sendStatement, TYPES } from '@/core/service/xapi'
import { timestampId } from '@/core/texts/ids'
import { sharesInFeishu, shellHost } from '@/platform/host'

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

  const isInside = useMiniProgram()
  const isOffered = computed(() => !isInside.value)
  onMounted(feishuJsAuth)

  useMiniProgramCard(() => ({ title: getTopic()?.name, miniImageUrl: getTopic()?.miniImageUrl }))

  function shareTopic() {
    const { name, introduction, ossImageSh, miniImageUrl } = getTopic() ?? {}
    const isPlain = path === paths.Topic
    if (isPlain || !sharesInFeishu()) sendStatement(forwarded(pageObject(path, { id }), TYPES.category))
    const type = FeishuCardType.Topic
    void share({
      path,
      query: { id },
      copiedQuery: { id, origin: 'share' },
      counted: { toolbarCode: ToolbarCode.Topic, id, clickId },
      card: { title: name, desc: introduction, imgUrl: ossImageSh, miniImageUrl },
      ...(isPlain
        ? // A shell comes before Feishu here.
          { feishuCard: shellHost() ? undefined : { type, topicExtId: id } }
        : { feishuCard: { type, id }, alsoCopiedIn: 'feishu' }),
    })
  }

  return { isOffered, share: shareTopic }
}
