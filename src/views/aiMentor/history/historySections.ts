/*
 * Groups conversations for the history list by the local day of their last change. Each gets its
 * time first, then all are sorted, and the sections are filtered from that sorted list, so they
 * keep its order. Sections without conversations are left out.
 */
import dayjs, { type Dayjs } from 'dayjs'
import utc from 'dayjs/plugin/utc'
import type { MentorConversation } from '../types'

dayjs.extend(utc)

/** A time without an offset is meant in UTC. */
const timeOf = (text: string | undefined) => (text ? dayjs.utc(text).local() : undefined)

function lastChange({ updatedAt, createdAt }: MentorConversation): Dayjs | undefined {
  return [timeOf(updatedAt), timeOf(createdAt)].find((time) => time?.isValid())
}

/** The conversations, the newest first, under today, yesterday and earlier. */
export function conversationHistorySections(list: MentorConversation[]) {
  const today = dayjs()
  const yesterday = today.subtract(1, 'day')
  // `map` makes a new array, so sorting leaves the caller's list alone. Without a valid time a
  // conversation counts as 0 and sinks to the end.
  const dated = list
    .map((conversation) => ({ conversation, time: lastChange(conversation) }))
    .sort((one, other) => (other.time?.valueOf() ?? 0) - (one.time?.valueOf() ?? 0))
  const titleOf = (time: Dayjs | undefined) => {
    if (time?.isSame(today, 'day')) return '今天'
    return time?.isSame(yesterday, 'day') ? '昨天' : '更早'
  }
  return ['今天', '昨天', '更早']
    .map((title) => ({
      title,
      items: dated.filter(({ time }) => titleOf(time) === title).map(({ conversation }) => conversation),
    }))
    .filter(({ items }) => items.length)
}
