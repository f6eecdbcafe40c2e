import { toast } from '@/core/feedback'
import { t } from '@/i18n'
import { useLesson } from '../../lessonRecord'
import type { QuestionGroupItem } from './types'
import { useAnswers } from './useAnswers'

/** The answers to a group of questions, and its completion. */
export function useQuestionGroup<Item extends QuestionGroupItem>(getItem: () => Item) {
  const lesson = useLesson()

  /** Completes the group if all its questions count; opinions earn no praise. */
  function checkFinish(counts: (question: Item['questionList'][number]) => boolean, isPraised = true): void {
    const item = getItem()
    if (item.isUnitFinish === 1 || !item.questionList.every(counts)) return
    if (isPraised) toast(t('app.welldoneKeepitup'))
    lesson.completeItem(item)
  }

  return { ...useAnswers(), checkFinish }
}
