/*
 * Switches whether a lesson is among the learner's saved ones. The service's reply decides the new
 * state, which is written into the shared lesson record that `isSaved` reads, and then picks the
 * toast and the statement.
 */
import { lessonStatement } from '@/components/lesson/lessonStatement'
import { useBusy } from '@/composables/useBusy'
import { toast } from '@/core/page/feedback'
import { sendStatement } from '@/core/service/xapi'
import { readUserInfo } from '@/core/session/session'
import { t } from '@/i18n'
import { collect } from './api'
import type { LessonRecord } from './lessonRecord'

const SAVED = 1
const NOT_SAVED = 2

export const isSaved = ({ lessonDetail }: LessonRecord) => lessonDetail?.collected?.status === SAVED

/** Puts the lesson among the learner's saved ones, or takes it off them. */
export function useSaving(record: LessonRecord) {
  const { run } = useBusy()
  return () =>
    run(async () => {
      // Held across the request, so the reply marks the lesson that was tapped.
      const lesson = record.lessonDetail!
      const { lessonExtId: oneId, lessonType } = lesson
      // A failed call gives undefined and ends the run: mark, toast and statement are left out.
      const reply = await collect({ oneId, lessonType }).catch(() => undefined)
      if (!reply) return
      const isNowSaved = reply.status === SAVED
      lesson.collected = { status: isNowSaved ? SAVED : NOT_SAVED }
      toast(isNowSaved ? t('app.savedCheckitinMyBackpackSave') : t('app.removefromsaved'), 'success')
      sendStatement(
        lessonStatement(isNowSaved ? 'favorite' : 'unfavorite', lesson, record.query, readUserInfo()),
      )
    })
}
