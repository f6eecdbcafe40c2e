import type { MunityDetail } from '../src/components/community/types'
import type { Call } from './call'
import type { StoredGroup } from './data/communities'

const MEMBER = 1
const LEADER = 4

/** A class or a group as its viewer gets it. */
export function describeGroup(group: StoredGroup, call: Call): MunityDetail {
  const { members, leader, ...record } = group
  return {
    ...record,
    memberAvatar: members.map(({ avatar }) => ({ avatar })),
    memberNum: members.length,
    selfRoleType: leader.userId === call.visitor?.userId ? LEADER : MEMBER,
  }
}
