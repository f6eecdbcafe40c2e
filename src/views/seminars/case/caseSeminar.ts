// What a viewer sees of a group's case seminar and may do in it.
import type { TaskAnswerFile } from '@/components/task/types'
import { isSame } from '@/core/session/changes'
import { YES } from '../types'
import type { CaseSeminarMember, CaseSeminarRecord, GroupMinutes } from './api'

export const hasMinutes = ({ seminarSummary, seminarSummaryFile }: GroupMinutes) =>
  !!seminarSummary || !!seminarSummaryFile?.length

/** A group's minutes while somebody writes them */
export interface MinutesDraft {
  summary: string
  files: TaskAnswerFile[]
}

/** One's own minutes after those of a colleague, as far as these aren't among them already. */
export const withTheirs = (own: MinutesDraft, theirs: MinutesDraft): MinutesDraft => ({
  summary: own.summary.includes(theirs.summary) ? own.summary : theirs.summary + own.summary,
  files: [...theirs.files.filter((file) => !own.files.some((one) => isSame(one, file))), ...own.files],
})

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
