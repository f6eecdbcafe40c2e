import { computed, ref, toRef } from 'vue'
import { useMiniProgram } from '@/composables/useMiniProgram'
import { useSection } from '@/composables/useSection'
import { recordShare, share } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { onThisScreen } from '@/core/navigation/presence'
import { askConfirm } from '@/core/page/feedback'
import { showFailure } from '@/core/service/results'
import { forwarded, pageObject, sendStatement, TYPES } from '@/core/service/xapi'
import { timestampId } from '@/core/texts/ids'
import { currentLang, ENGLISH, t } from '@/i18n'
import { sharesInFeishu, shellHost } from '@/platform/host'
import { checkUserShared, resourcesShare, type CoLearningState } from './api'
import type { LessonRecord } from './lessonRecord'
import { countedLesson, invitation, regularShare, type SharedLesson } from './sharing'

const YES = 1
/** Points that an invitation costs. */
const PRICE = 1

/** Shares the lesson: as a card in Feishu, else as a link or, for a point, as an invitation to colleagues. */
export function useSharing(getLesson: () => LessonRecord) {
  const clickId = timestampId()
  const isChoosing = ref(false)
  /** The mini program has a share button of its own. */
  const isInside = useMiniProgram()
  const isOffered = computed(() => !isInside.value)

  const { isPreview, query } = getLesson()
  const version = { lessonCode: query.code, versionId: query.versionId }
  const section = useSection(
    () => checkUserShared(version),
    (reply): CoLearningState => reply,
    {},
    // Nobody shares a page without a lesson, or one that isn't published yet.
    { loadsWhenAsked: isPreview || !query.code },
  )
  const state = toRef(section, 'content')
  const shared = (): SharedLesson => {
    const { lessonDetail } = getLesson()
    return { lesson: lessonDetail!, query, clickId }
  }

  /** The learner taps on "share". */
  function changeShowSharingLink() {
    const { isShared, sharePoint = 0 } = state.value
    if (!sharesInFeishu() && (isShared === YES || sharePoint > 0)) isChoosing.value = true
    else void shareLink()
  }

  /** The shells report by themselves. */
  function reportCopy() {
    const { code, versionId } = query
    sendStatement(forwarded(pageObject(paths.Lesson, { code, versionId }), TYPES.lesson))
  }

  async function shareLink() {
    isChoosing.value = false
    const way = await share(regularShare(shared()))
    void section.reload()
    if (way === 'copy') reportCopy()
  }

  async function shareInvitation() {
    isChoosing.value = false
    const { isShared, sharePoint } = state.value
    const isPaid = isShared === YES || (await askToPay(sharePoint))
    if (!isPaid) return
    const payment = isShared === YES ? Promise.resolve() : pay()
    const isHere = onThisScreen()
    try {
      if (shellHost()) await payment
      // Browsers copy only right after the tap: the text goes in once the point is spent. A shell's sheet
      // would come up over another screen by now; the next invitation costs nothing.
      const way = isHere() && (await share(invitation(shared(), state.value, payment)))
      if (way) recordShare(countedLesson(shared()))
      if (way === 'copy') reportCopy()
    } catch (error) {
      showFailure(error, t('app.failed_6'))
    }
    // The point may be spent, also when the invitation couldn't be copied.
    void section.reload()
  }

  async function pay() {
    await resourcesShare(version)
    state.value.isShared = YES
  }

  const askToPay = (sharePoint = 0) =>
    askConfirm({
      title: t('app.confirm_share'),
      // The English text names the price, the Chinese one what the learner has.
      message: t('app.this_sharing_costs_point', { name: currentLang === ENGLISH ? PRICE : sharePoint }),
      confirmText: t('app.confirm_2'),
      cancelText: t('app.cancel'),
    })

  return {
    state,
    isChoosing,
    isOffered,
    loadState: section.reload,
    changeShowSharingLink,
    shareLink,
    shareInvitation,
  }
}
