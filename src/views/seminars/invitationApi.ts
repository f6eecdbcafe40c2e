// What the invitations ask of the service. Most of it goes out without a session.
import { httpGet, httpPost } from '@/core/service/http'
import type { UserRecord } from '@/platform/userRecord'
import type { SeminarQuery } from './source'
import type { TopicDiscussionRecord } from './types'

const USER_SEMINAR = '/v2/operation/userSeminar'
const TOPIC = '/v2/c/topic'

/** Proving an address of a company, or any contact, opens a session in the tenant that invites. */
const checkPath = (isPersonal: boolean) => (isPersonal ? 'personalInviteeCheck' : 'companyInviteeCheck')

interface InviteeProof {
  /** The address */
  number: string
  code: string
}
export const checkInvitee = (isPersonal: boolean, proof: InviteeProof & { usId?: string }) =>
  httpPost<UserRecord>(`${USER_SEMINAR}/${checkPath(isPersonal)}`, proof)
export const acceptInvite = ({ usId, activityId, planExtId }: SeminarQuery) =>
  httpPost<UserRecord>(`${USER_SEMINAR}/acceptInvite`, { usId, activityId, planExtId })

export const arguDiscussDetail = (discussionsId?: string) =>
  httpGet<TopicDiscussionRecord>(`${TOPIC}/arguDiscussDetail`, { discussionsId })
export const checkTopicInvitee = (
  isPersonal: boolean,
  proof: InviteeProof & { enterpriseEmail: string; emailSuffix: string; discussionsId?: string },
) => httpPost<UserRecord>(`${TOPIC}/${checkPath(isPersonal)}`, proof)
/** Registers somebody for a topic's discussion. */
export const inviteUserSave = (invited: {
  topicExtId?: string
  discussionsId?: string
  userId?: string
  enterpriseUserId?: string
  init: unknown
}) => httpPost(`${TOPIC}/inviteUserSave`, invited)
/** Tells of a session that still counts. */
export const checkUser = () => httpGet<object | null>('/v2/checkUser')
