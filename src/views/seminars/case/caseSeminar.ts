// What a viewer sees of a group's case seminar and may do in it.
import { YES } from '../types'
import type { CaseSeminarMember, CaseSeminarRecord, GroupMinutes } from './api'

export const hasMinutes = ({ seminarSummary, seminarSummaryFile }: GroupMinutes) =>
  !!seminarSummary || !!seminarSummaryFile?.length

const isLeader = (member: CaseSeminarMember) => member.isLeader === YES

export const leadersFirst = (members: CaseSeminarMember[]) => [
  ...members.filter(isLeader),
  ...members.filter((member) => !isLeader(member)),
]

export const noteOn = (member: CaseSeminarMember) =>
  [isLeader(member) && '组长', member.isLeave === YES && '请假'].filter(Boolean).join(' · ')

/** How the viewer stands to a leave: may take one, or has taken it; nothing where there is none to take. */
export function leaveOf(
  { hasleave, seminarGroup }: CaseSeminarRecord,
  userId: string | undefined,
): 'offered' | 'taken' | undefined {
  const own = seminarGroup?.find((member) => member.userId === userId)
  if (!own || hasleave !== YES) return undefined
  if (own.isLeave === YES) return 'taken'
  return own.isFinish === YES ? undefined : 'offered'
}
