import { shallowReactive } from 'vue'
import { dropNulls } from '@/core/service/nulls'
import { formatFriendlyTime, showTime } from '@/core/texts/dates'
import { makeRandomId } from '@/core/texts/ids'
import { t } from '@/i18n'
import { isQuestion } from './postKinds'
import type { UgcRecord } from './types'

interface PostShape {
  /** A date format, or "friendly" for "今天 09:30". */
  time?: string
  /** Marks questions by a tag before their text. */
  questionTag?: boolean
}

/**
 * Makes of a post as it came what a feed's card shows. Cards hear of new values of its own fields only:
 * watching all that a long feed's posts hold would take much memory.
 */
export function shapePost(sent: UgcRecord, { time = 'MM/DD HH:mm', questionTag }: PostShape = {}): UgcRecord {
  const record = dropNulls(sent)
  const tag = questionTag && isQuestion(record.type)
  return shallowReactive({
    ...record,
    key: record.key ?? makeRandomId(26),
    addTime: time === 'friendly' ? formatFriendlyTime(record.addTime) : showTime(record.addTime, time),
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
export function insertCreated(list: UgcRecord[], created: UgcRecord | null): void {
  if (created) insertAfterPinned(list, shapePost(created, { questionTag: true }))
}
