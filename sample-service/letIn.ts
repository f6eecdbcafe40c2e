import { seminarMember } from './data/caseSeminars'
import type { Person } from './data/people'
import type { SampleService } from './service'

/** Who has only applied isn't one yet. */
export const membersOf = ({ data }: SampleService, activityId: string) =>
  data.memberships.filter((one) => one.activityId === activityId && !one.isUnderReview)

/** Makes somebody a member of a camp, and of its first group with the seminars of that. */
export function letIn({ data }: SampleService, person: Person, activityId: string): void {
  const { userId } = person
  data.memberships.push({ userId, activityId })
  const group = data.campGroups.find((one) => one.activityId === activityId)
  if (!group) return
  group.userIds.push(userId)
  for (const { groupId, seminarGroup } of data.caseSeminars)
    if (groupId === group.groupId && seminarGroup.length) seminarGroup.push(seminarMember(person))
}
