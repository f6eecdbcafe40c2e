import type { MunityDetail } from '../src/components/community/types'
import type { Call } from './call'
import type { StoredGroup } from './data/camps'
import { personOf } from './everyone'
import type { SampleService } from './service'

const MEMBER = 1
const LEADER = 4

/** A class or a group as its viewer gets it. */
export function describeGroup(service: SampleService, call: Call, group: StoredGroup): MunityDetail {
  const { userIds, ...record } = group
  return {
    ...record,
    avatarUrl: group.avatar,
    memberAvatar: userIds.map((id) => ({ avatar: personOf(service, id).avatar })),
    memberNum: userIds.length,
    selfRoleType: userIds[0] === call.visitor?.userId ? LEADER : MEMBER,
  }
}
