// The daily debate: its record, and when a tap on a side counts.
import { isThere } from '@/core/service/nulls'
import { toNumber } from '@/core/texts/figures'
import type { DebateRecord } from './types'

export type EverydayDebate = ReturnType<typeof toDebate>

function toDebate(record: DebateRecord) {
  const { avatarList } = record
  const sideType = toNumber(record.sideType)
  return {
    ...record,
    sideType,
    get showVoteResult(): boolean {
      return this.sideType === 1 || this.sideType === 2
    },
    redSideNum: toNumber(record.redSideNum),
    blueSideNum: toNumber(record.blueSideNum),
    userNum: toNumber(record.userNum),
    avatarList: (Array.isArray(avatarList) ? avatarList : [])
      .filter(isThere)
      .filter(({ avatarUrl }) => avatarUrl)
      .slice(0, 3),
    needsReason: Number(record.debateSpeck) === 1,
  }
}

/** An empty record means that there is no debate today. */
export const readDebate = (reply: DebateRecord) => (reply.title ? toDebate(reply) : undefined)

/** Has the viewer no vote left? */
export function isVoteSpent({ debateRevote, times, isVote }: DebateRecord): boolean {
  return (debateRevote === 1 && times === 0) || (debateRevote === 2 && isVote === 1)
}
