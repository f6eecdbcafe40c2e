import type { Person } from '../data/people'
import type { SampleService } from '../service'

/** Who has only applied isn't one yet. */
export const membersOf = ({ data }: SampleService, activityId: string) =>
  data.memberships.filter((one) => one.activityId === activityId && !one.isUnderReview)

/** Makes somebody a member of a camp, and of its first group. */
export function letIn(service: SampleService, { userId }: Person, activityId: string): void {
  if (membersOf(service, activityId).some((one) => one.userId === userId)) return
  const { campGroups, memberships } = service.data
  memberships.push({ userId, activityId })
  campGroups.find((one) => one.activityId === activityId)?.userIds.push(userId)
}
