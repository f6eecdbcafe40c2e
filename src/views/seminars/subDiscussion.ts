// What a viewer sees of a sub-discussion and may do in it.
import { toServiceTime, showTime } from '@/core/texts/dates'
import { currentLang, ENGLISH, t, type CatalogKey } from '@/i18n'
import type { Variant } from './api'
import { NO, YES, type UserSeminarMember, type UserSeminarRecord } from './types'

const PASSED = 2
const isYes = (flag: number | undefined) => flag === YES

/** The seminar's deadline hasn't passed. */
const isOpen = ({ seminarEndTimeStatus }: UserSeminarRecord) => seminarEndTimeStatus !== PASSED
const hasMinutes = ({ summaryStatus }: UserSeminarRecord) => isYes(summaryStatus)

export function rightsIn(record: UserSeminarRecord, userId: string | undefined, variant: Variant) {
  const { userSeminarMembers: members = [], user, maxUserCount = Infinity } = record
  const own = members.find((member) => member.userId === userId)
  const isInitiator = isYes(own?.isCreater)
  /** The plain one is filled by invitation; groups come as they are. */
  const isGathering = variant === 'plain' && isOpen(record) && !hasMinutes(record)

  const isStillDue = own?.isCreater === NO && own.isAttend === NO && own.isLeave === NO
  const mayTakeLeave = isStillDue && !hasMinutes(record) && record.isFinish === NO

  return {
    isInitiator,
    canInvite: isGathering && isInitiator && members.length > 0 && members.length < maxUserCount,
    canRemoveMembers: isGathering && isYes(user?.isCreater),
    canWriteMinutes: isInitiator && isOpen(record),
    leave: !isYes(record.hasleave)
      ? undefined
      : mayTakeLeave
        ? ('offered' as const)
        : isYes(own?.isLeave)
          ? ('taken' as const)
          : undefined,
    canGiveFeedback: isYes(own?.isAttend) && !isYes(own?.isfaback) && isOpen(record),
  }
}
export type SubDiscussionRights = ReturnType<typeof rightsIn>

/** What changes in the record with one of its members; the viewer's own part stands there twice. */
export const withMember = (
  { userSeminarMembers = [], user }: UserSeminarRecord,
  userId: string | undefined,
  viewerId: string | undefined,
  change: Partial<UserSeminarMember>,
): UserSeminarRecord => ({
  userSeminarMembers: userSeminarMembers.map((member) =>
    member.userId === userId ? { ...member, ...change } : member,
  ),
  user: user && userId === viewerId ? { ...user, ...change } : user,
})

/** Those who started it, were there or are excused stay on the list. */
export const isRemovable = ({ isCreater, isLeave, isAttend }: UserSeminarMember) =>
  ![isCreater, isLeave, isAttend].some(isYes)

export const lacksMembers = ({ userSeminarMembers = [], minUserCount = 0 }: UserSeminarRecord) =>
  userSeminarMembers.length < minUserCount

/** Can this member's presence not be marked, or no more? */
export const isCheckLocked = (record: UserSeminarRecord, { isLeave, isAttend }: UserSeminarMember) =>
  isYes(isLeave) ||
  isYes(isAttend) ||
  !isYes(record.user?.isCreater) ||
  lacksMembers(record) ||
  !isOpen(record) ||
  !hasMinutes(record)

/** A sentence that addresses somebody by name. */
export const tell = (name: string | undefined, sentence: string) =>
  [name, sentence].filter(Boolean).join(currentLang === ENGLISH ? ', ' : '，')

/** How the viewer's feedback stands, behind the viewer's name. */
export function feedbackNote({ user }: UserSeminarRecord): string {
  const notes: Record<string, CatalogKey | undefined> = {
    [`${NO} ${NO}`]:
      'app.you_re_not_marked_attendance_to_provide_reviews_Please_contact_your_org_admin_for_assistance',
    [`${YES} ${NO}`]: 'app.leave_your_suggestions_and_help_improve_future_panels',
    [`${NO} ${YES}`]: 'app.you_took_a_leave_from_this_panel_Comeback_next_time',
  }
  const note = notes[`${user?.isAttend} ${user?.isLeave}`]
  return note ? t(note) : ''
}

/** The deadline, while it is still ahead. */
export const deadlineAhead = (record: UserSeminarRecord) =>
  isOpen(record) ? showTime(record.seminarEndTime, 'YYYY/MM/DD HH:mm') : ''

export type TimeField = 'startTime' | 'endTime'

/** Why a time that was picked can't be; the service alone compares the end with the deadline. */
export function timeObstacle(
  field: TimeField,
  picked: string,
  record: UserSeminarRecord,
): string | undefined {
  const [time, start, end, deadline] = [picked, record.startTime, record.endTime, record.seminarEndTime].map(
    toServiceTime,
  ) as [string, string, string, string]
  if (field === 'startTime') {
    if (deadline && time > deadline)
      return t('app.discussion_shall_start_before', { time: showTime(deadline, 'YYYY-MM-DD HH:mm') })
    return end && time > end ? '开始时间不可以大于结束时间' : undefined
  }
  return start && start > time ? '开始时间不可以大于结束时间' : undefined
}
