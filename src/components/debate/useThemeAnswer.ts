import type { CreatedPost, PosterContext } from '@/components/post/api'
import { isRefusedAsThin, MAX_POST_LENGTH, mayPost, postAnyway, usePosting } from '@/components/post/posting'
import { tellChange } from '@/composables/useChange'
import { toast } from '@/core/page/feedback'
import { resultCode, ResultCode, showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import { themeCommentDraftSave, themeCommentSave } from './api'
import type { ThemeAnswer } from './types'

/** What is written together with a side: a text, and one picture or video. */
export const emptyAnswer = (): ThemeAnswer => ({
  comment: '',
  picture: '',
  pictureUrl: '',
  video: '',
  ossVideo: '',
  videoPhoto: '',
  uploaderType: 0,
})

interface ThemeAnswerOptions {
  themeId: string
  /** Tells several fields for answers to it apart. */
  place?: string
  /** Where the answer is given. */
  sourceType?: string | number
  /** What else goes with an answer from here, as it is when the answer goes out. */
  extra?: () => object
  /** Lets learners post what the service finds too thin, and says whence. Else that is a refusal like others. */
  thin?: PosterContext
  /** Answers for a theme that is gone by now, such as with another page; else the learner hears the refusal. */
  whenDeleted?: () => void
  /** What the learner reads when the answer is out. */
  doneText?: string
  /** What comes after an answer, one by one; `wasHeld` when it went out only after a question. */
  followUp: ((created: CreatedPost | undefined, comment: string, wasHeld: boolean) => unknown)[]
}

/**
 * Answers to a question, reflection or debate, from wherever they are given.
 *
 *   const { post, saveDraft, isBusy } = useThemeAnswer({ themeId, sourceType: '1401', followUp: [reload] })
 *   if (await post({ comment: text.value })) text.value = ''
 *
 * Both are true when the service has the answer. The learner hears why one isn't, and the form is the host's to keep.
 */
export function useThemeAnswer({
  themeId,
  place = '',
  sourceType,
  extra,
  thin,
  whenDeleted,
  doneText = t('app.postedsuccessfully'),
  followUp,
}: ThemeAnswerOptions) {
  const { isBusy, run } = usePosting(() => `${themeId} ${place}`)

  async function send(answer: ThemeAnswer): Promise<boolean> {
    if (!mayPost()) return false
    if (answer.comment.length > MAX_POST_LENGTH) {
      toast(t('app.max5000characters'))
      return false
    }
    let created: CreatedPost | null | undefined
    let wasHeld = false
    try {
      created = await themeCommentSave({ ...answer, ...extra?.(), themeId, sourceType })
      toast(doneText, 'success')
    } catch (error) {
      if (whenDeleted && resultCode(error) === ResultCode.TOPIC_DELETED) {
        whenDeleted()
        return false
      }
      if (!thin || !isRefusedAsThin(error)) {
        showFailure(error)
        return false
      }
      created = await postAnyway(error, thin)
      if (!created) return false
      wasHeld = true
      toast(t('app.postedsuccessfully'), 'success')
    }
    tellChange('answer', { themeIds: [themeId], sideType: answer.sideType })
    followUp.forEach((step) => step(created ?? undefined, answer.comment, wasHeld))
    return true
  }

  async function keep(answer: ThemeAnswer): Promise<boolean> {
    try {
      await themeCommentDraftSave({ ...answer, themeId })
    } catch (error) {
      showFailure(error)
      return false
    }
    toast(t('app.successfullySaveDraft'), 'success')
    return true
  }

  return {
    isBusy,
    post: (answer: ThemeAnswer) => run(() => send({ ...answer, comment: answer.comment.trim() })),
    saveDraft: (answer: ThemeAnswer) => run(() => keep({ ...answer, comment: answer.comment.trim() })),
  }
}
