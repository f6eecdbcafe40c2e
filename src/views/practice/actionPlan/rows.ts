import { showTime } from '@/core/texts/dates'
import { t } from '@/i18n'
import type { AbilityActionRecord } from './api'

export interface ActionRow extends AbilityActionRecord {
  /** The lesson to which the action is tied, if any. */
  list: { lessonExtId: string; name: string }[]
  /** When it was written, and until when it is to be done. */
  timeText: string
}

export function shapeAction(record: AbilityActionRecord): ActionRow {
  const { lessonExtId, lessonName, addTime, endTime } = record
  const showDate = (time: string | undefined) => showTime(time, t('app.dateFormatMonthDay'))
  const timeText = [
    t('app.actionPlanCreatedOn', { a: showDate(addTime) }),
    ...(endTime ? [t('app.actionPlanFinishBefore', { a: showDate(endTime) })] : []),
  ].join(' · ')
  return { ...record, list: lessonExtId && lessonName ? [{ lessonExtId, name: lessonName }] : [], timeText }
}
