import { saveGroupAnswer, type GroupAnswer } from '@/components/lesson/questions'
import { toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { useLesson } from '../../lessonRecord'
import type { QuestionGroupItem } from './types'
import { useAnswers } from './useAnswers'

/** The answers to a group of questions, and its completion. */
export function useQuestionGroup<Item extends QuestionGroupItem>(getItem: () => Item) {
  const lesson = useLesson()
  const { save, saveWithOthers, retry, unsaved } = useAnswers()

  const send = (answer: GroupAnswer, onSaved?: () => void) => async () => {
    await saveGroupAnswer('v1', getItem().qgId, answer)
    onSaved?.()
  }
  /** Resolves with whether the service has the answer. */
  const saveAnswer = (answer: GroupAnswer, onSaved?: () => void) =>
    save(answer.oneQuestionId, send(answer, onSaved))
  /** The last answer takes those along that couldn't be saved before. */
  const submitAnswer = (answer: GroupAnswer) => saveWithOthers(answer.oneQuestionId, send(answer))

  /** Completes the group if all its questions count; opinions earn no praise. */
  function checkFinish(counts: (question: Item['questionList'][number]) => boolean, isPraised = true): void {
    const item = getItem()
    if (item.isUnitFinish === 1 || !item.questionList.every(counts)) return
    if (isPraised) toast(t('app.welldoneKeepitup'), 'success')
    lesson.completeItem(item)
  }

  return { save, saveAnswer, submitAnswer, retry, unsaved, checkFinish }
}
