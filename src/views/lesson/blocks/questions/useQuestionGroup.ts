import { saveGroupAnswer, type GroupAnswer } from '@/components/lesson/questions'
import { toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { useLesson } from '../../lessonRecord'
import type { QuestionGroupItem } from './types'
import { useAnswers } from './useAnswers'

interface GroupRule<Item extends QuestionGroupItem> {
  /** The question is done, as far as the learner is concerned. */
  counts: (question: Item['questionList'][number]) => boolean
  /** Opinions earn no praise. */
  isPraised?: () => boolean
}

/** The answers to a group of questions. It is complete when every question counts and the service has all answers. */
export function useQuestionGroup<Item extends QuestionGroupItem>(
  getItem: () => Item,
  { counts, isPraised = () => true }: GroupRule<Item>,
) {
  const lesson = useLesson()
  const { save, retry, unsaved } = useAnswers(whenAllSaved)
  let isSubmitted = false

  const isDone = () => getItem().questionList.every(counts)

  function whenAllSaved() {
    if (isSubmitted) toast(t('app.alldoneGreatjob'), 'success')
    isSubmitted = false
    const item = getItem()
    if (item.isUnitFinish === 1 || !isDone()) return
    if (isPraised()) toast(t('app.welldoneKeepitup'), 'success')
    lesson.completeItem(item)
  }

  const saveAnswer = (answer: GroupAnswer, onSaved?: () => void) =>
    save(answer.oneQuestionId, async () => {
      await saveGroupAnswer('v1', getItem().qgId, answer)
      onSaved?.()
    })
  /** The last answer takes those along that couldn't be saved before. */
  function submitAnswer(answer: GroupAnswer, onSaved?: () => void) {
    isSubmitted = true
    return Promise.all([saveAnswer(answer, onSaved), retry()])
  }

  return { save, saveAnswer, submitAnswer, retry, unsaved, isDone }
}
