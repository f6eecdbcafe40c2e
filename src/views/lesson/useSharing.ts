import { computed, ref, toRef } from 'vue'
import { useMiniProgram } from '@/composables/useMiniProgram'
import { useSection } from '@/composables/useSection'
import { recordShare, shareByHost, shareCardToFeishu } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { askConfirm } from '@/core/page/feedback'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { showFailure } from '@/core/service/results'
import { pageObject, sendStatement, TYPES, VERBS } from '@/core/service/xapi'
import { timestampId } from '@/core/texts/ids'
import { currentLang, ENGLISH, t } from '@/i18n'
import { isFeishu, shellHost } from '@/platform/host'
import { checkUserShared, resourcesShare, type CoLearningState } from './api'
import type { LessonRecord } from './lessonRecord'
import { invitationText, regularLink, sharePayload, type SharedLesson } from './sharing'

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

  const version = () => ({ lessonCode: getLesson().query.code, versionId: getLesson().query.versionId })
  const { isPreview, query } = getLesson()
  const section = useSection(
    () => checkUserShared(version()),
    (reply): CoLearningState => reply,
    {},
    // Nobody shares a page without a lesson, or one that isn't published yet.
    { loadsWhenAsked: isPreview || !query.code },
  )
  const state = toRef(section, 'content')
  const shared = (): SharedLesson => {
    const { lessonDetail, query } = getLesson()
    return { lesson: lessonDetail!, query, clickId }
  }
  const record = () => recordShare(ToolbarCode.Lesson, shared().lesson.lessonExtId, clickId)

  function handleOnLessonShareFeishu() {
    const { code, versionId } = getLesson().query
    void shareCardToFeishu({ type: FeishuCardType.Lesson, code, versionId })
    record()
  }

  /** The learner taps on "share". */
  function changeShowSharingLink() {
    if (isFeishu()) return handleOnLessonShareFeishu()
    const { isShared, sharePoint = 0 } = state.value
    if (isShared === YES || sharePoint > 0) isChoosing.value = true
    else void shareLink()
  }

  function finish(way: string | undefined) {
    // The point is spent, also when the invitation couldn't be copied.
    void section.reload()
    if (!way) return
    record()
    if (way !== 'copy') return
    const { code, versionId } = getLesson().query
    sendStatement({
      verb: VERBS.forwarded,
      object: pageObject(paths.Lesson, { code, versionId }),
      objectType: TYPES.lesson,
      objectNameCN: '',
      objectDescriptionsCN: '',
    })
  }

  async function shareLink() {
    isChoosing.value = false
    finish(await shareByHost({ link: regularLink(shared(), 'share'), payload: sharePayload(shared()) }))
  }

  async function shareInvitation() {
    isChoosing.value = false
    const { isShared, sharePoint } = state.value
    const isPaid = isShared === YES || (await askToPay(sharePoint))
    if (!isPaid) return
    const payment = isShared === YES ? Promise.resolve() : resourcesShare(version())
    try {
      if (shellHost()) await payment
      // Browsers copy only right after the tap: the text goes in once the point is spent.
      const text = payment.then(() => invitationText(shared(), state.value))
      finish(await shareByHost({ link: '', text, payload: sharePayload(shared(), state.value) }))
    } catch (error) {
      showFailure(error, t('app.failed_6'))
    }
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
    handleOnLessonShareFeishu,
  }
}
