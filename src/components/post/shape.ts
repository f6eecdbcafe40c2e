import dayjs from 'dayjs'
import { shallowReactive } from 'vue'
import { t } from '@/i18n'
import { formatFriendlyTime } from '@/core/dates'
import { makeRandomId } from '@/core/utils'
import { isQuestion } from './postKinds'
import type { UgcRecord } from './types'

export interface PostShape {
  /** A date format, or "friendly" for "今天 09:30". */
  time?: string
  /** Marks questions by a tag before their text. */
  questionTag?: boolean
}

/** A time of the service in the given format, or nothing. */
export function displayTime(time: UgcRecord['addTime'], format: string): string {
  if (format === 'friendly') return formatFriendlyTime(time)
  const moment = dayjs(typeof time === 'string' && /^\d+$/.test(time) ? Number(time) : time)
  return time && moment.isValid() ? moment.format(format) : ''
}

/**
 * Makes of a post as it came what a feed's card shows. Cards hear of new values of its own fields only:
 * watching all that a long feed's posts hold would take much memory.
 */
export function shapePost(
  record: UgcRecord,
  { time = 'MM/DD HH:mm', questionTag }: PostShape = {},
): UgcRecord {
  const tag = questionTag && isQuestion(record.type)
  return shallowReactive({
    ...record,
    key: record.key ?? makeRandomId(26),
    addTime: displayTime(record.addTime, time),
    shareContent: tag
      ? `<span class="item_detail_comment_ask">${t('app.q')}</span>${record.shareContent ?? ''}`
      : record.shareContent,
  })
}

/** Puts a new post into a feed, below the pinned ones at its top. */
export function insertAfterPinned(list: UgcRecord[], record: UgcRecord): void {
  const index = list.findIndex((post) => post.isTop !== 1)
  list.splice(index < 0 ? list.length : index, 0, record)
}

/** Puts a post that has just gone out into the feed in which it was written. */
export function insertCreated(list: UgcRecord[], created: UgcRecord | undefined): void {
  if (created) insertAfterPinned(list, shapePost(created, { questionTag: true }))
}
