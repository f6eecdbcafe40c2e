/*
 * Turns stored groups into what a viewer gets: a card with faces, size and the viewer's own role,
 * or the members of the group behind a case discussion with their state. Both go by the stored
 * userIds, whose order carries meaning, as the first one is the leader.
 */
import type { MunityDetail } from '../src/components/community/types'
import type { CaseSeminarMember } from '../src/views/seminars/case/api'
import type { Call } from './call'
import type { StoredGroup } from './data/camps'
import type { StoredCaseSeminar } from './data/caseSeminars'
import { hasDone } from './done'
import { personOf } from './everyone'
import type { SampleService } from './service'

const MEMBER = 1
const LEADER = 4

/** A class or a group as its viewer gets it. */
export function describeGroup(service: SampleService, call: Call, group: StoredGroup): MunityDetail {
  // The ids stay out of the record; the viewer gets avatars and a number instead.
  const { userIds, ...record } = group
  return {
    ...record,
    avatarUrl: group.avatar,
    memberAvatar: userIds.map((id) => ({ avatar: personOf(service, id).avatar })),
    memberNum: userIds.length,
    selfRoleType: userIds[0] === call.visitor?.userId ? LEADER : MEMBER,
  }
}

const yesNo = (is: boolean) => (is ? 1 : 2)

/** The group that discusses a case: who leads it, who was there, and who is excused. */
export function caseGroupOf(
  service: SampleService,
  { groupId, seminarId }: StoredCaseSeminar,
): CaseSeminarMember[] {
  const { campGroups, caseLeaves } = service.data
  // A groupId that no camp group has gives an empty list, not an error.
  const { userIds = [] } = campGroups.find((one) => one.groupId === groupId) ?? {}
  return userIds.map((userId, i) => {
    const { displayName: userName, avatar } = personOf(service, userId)
    return {
      ...{ userId, userName, avatar },
      isLeader: yesNo(i === 0),
      isFinish: yesNo(hasDone(service, userId, seminarId)),
      isLeave: yesNo(caseLeaves.some((one) => one.userId === userId && one.seminarId === seminarId)),
    }
  })
}
