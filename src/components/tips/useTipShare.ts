import { onMounted, ref } from 'vue'
import { useLatest } from '@/composables/useLatest'
import { feishuJsAuth, shareCardToFeishu } from '@/core/links/share'
import { FeishuCardType } from '@/core/service/kinds'
import { EmptyReplyError, showFailure } from '@/core/service/results'
import { forwarded, getXapiActor, sendStatement, TYPES } from '@/core/service/xapi'
import { t } from '@/i18n'
import { callShell, sharesInFeishu } from '@/platform/host'
import { getEveryTipsShare, type DailyTip } from './tips'

/** Shows a tip as pictures to save; they are for `qvx_shareTipsDialog`. `report` hears that there is one. */
export function useTipPictures() {
  const isOpen = ref(false)
  const pictures = ref<{ id: number; title?: string; url: string }[]>([])
  const begin = useLatest()

  async function showPictures(tip: DailyTip, report?: () => void) {
    if (isOpen.value) return
    const isNewest = begin()
    const add = (url: string | undefined) => {
      if (!url) throw new EmptyReplyError('No picture')
      if (isNewest()) pictures.value.push({ id: pictures.value.length + 1, title: tip.name, url })
    }
    pictures.value = []
    isOpen.value = true
    if (tip.ossImageShare) {
      add(tip.ossImageShare)
      return report?.()
    }
    try {
      add((await getEveryTipsShare(tip.tipsId))?.imgUrl)
      report?.()
      add((await getEveryTipsShare(tip.tipsId, 2))?.imgUrl)
    } catch (error) {
      // One picture does as well; without any there is nothing to look at.
      if (!isNewest() || pictures.value.length) return
      isOpen.value = false
      showFailure(error, t('app.failed_6'))
    }
  }

  return { isOpen, pictures, showPictures }
}

/**
 * Shares a tip as a card in Feishu, through the native shell, or else as pictures to save. The shells take a past
 * tip with the bare file name of its icon, and its cards in Feishu are not reported.
 */
export function useTipShare({ isPast = false } = {}) {
  const { isOpen, pictures, showPictures } = useTipPictures()
  onMounted(feishuJsAuth)

  async function share(tip: DailyTip) {
    const statement = forwarded(`${TYPES.tips}?id=${tip.tipsId}`, TYPES.tips, '', '')
    const report = () => sendStatement(statement)
    if (sharesInFeishu()) {
      void shareCardToFeishu({ type: FeishuCardType.DailyTip, tipsId: tip.tipsId })
      if (!isPast) report()
      return
    }
    // The shell reports by itself.
    const isShared = callShell('shareTips', {
      ...tip,
      title: isPast ? '今日贴士' : t('app.dailyTip2'),
      ...(isPast && { originIcon: tip.originIcon?.split('/').pop() ?? '' }),
      link: tip.tipsId ?? '',
      desc: '',
      imgUrl: '',
      xapi: { ...getXapiActor(), ...statement },
    })
    if (!isShared) await showPictures(tip, report)
  }

  return { isOpen, pictures, share }
}
