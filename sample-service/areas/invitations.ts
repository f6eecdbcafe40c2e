// Invitations to seminars' discussions: reading them, proving who one is, and joining.
import type { TopicDiscussionRecord } from '../../src/views/seminars/types'
import { enter, holderOf } from '../accounts'
import { type Call, defineArea, fail, found, notify, personOf, ResultCode, Tab, takeCode } from '../area'
import { personalTenant, tenant } from '../data/people'
import { discussionMessage, newMember } from '../data/seminars'

const USER_SEMINAR = '/v2/operation/userSeminar'
const TOPIC = '/v2/c/topic'
const TENANT_CODE = 10
const TOPIC_CODE = 9
const MOST_GUESTS = 10

export default defineArea((service) => {
  const { people, seminars, subDiscussions, topicDiscussions } = service.data

  /** Opens a session in the tenant that invites for whoever holds the address. */
  function admit(call: Call, codeType: number, isPersonal: boolean) {
    // The code is taken before holderOf and enter run, so when takeCode throws, nobody is looked
    // up and no session is opened.
    const number = call.text('number')
    takeCode(service, number, codeType, call.text('code'))
    const { enterpriseId } = isPersonal ? personalTenant : tenant
    return enter(service, holderOf(service, number, call.visitor), enterpriseId)
  }
  // Binds each path to its own code type, which makes four routes: a company check and a personal
  // check for seminars, and the same pair for topics.
  for (const [path, codeType] of [
    [USER_SEMINAR, TENANT_CODE],
    [TOPIC, TOPIC_CODE],
  ] as const) {
    service.post(`${path}/companyInviteeCheck`, (call) => admit(call, codeType, false))
    service.post(`${path}/personalInviteeCheck`, (call) => admit(call, codeType, true))
  }

  service.post(`${USER_SEMINAR}/acceptInvite`, (call) => {
    const one = found(subDiscussions.find(({ usId }) => usId === call.text('usId')))
    const seminar = seminars.find(({ seminarId }) => seminarId === one.seminarId)!
    // A missing endTime becomes an invalid date, and comparing that with now gives false, so such
    // a seminar ends only through a summary.
    if (one.summary || new Date(seminar.endTime ?? '') < new Date()) throw fail(ResultCode.SEMINAR_OVER)
    // Members skip this whole block, so accepting twice neither adds a second entry nor fails on a
    // full discussion; they go straight on to signIn.
    if (!one.members.some(({ userId }) => userId === call.user.userId)) {
      if (one.members.length >= one.maxUserCount) throw fail(ResultCode.SEMINAR_FULL)
      // Must be read before the push below: in a discussion without members, the newcomer would
      // otherwise be first and be taken for the starter.
      const starter = people.find(({ userId }) => userId === one.members[0]?.userId)
      one.members.push(newMember(call.user))
      if (starter) notify(service, call.user.userId, Tab.Learning, starter, discussionMessage(241, one))
    }
    return service.signIn(call.user, call.company)
  })

  service.get('/v2/checkUser', ({ user: { userId } }) => ({ userId }))
  const findDiscussion = (call: Call) =>
    found(topicDiscussions.find(({ discussionsId }) => discussionsId === call.text('discussionsId')))
  service.get(`${TOPIC}/arguDiscussDetail`, (call): TopicDiscussionRecord => {
    // Takes guests and the bare userId out of the record, so that the spread below sends neither;
    // the guests leave only as a number.
    const { guests, userId, ...discussion } = findDiscussion(call)
    const { enterpriseUserId, displayName, avatar: avatarUrl } = personOf(service, userId)
    const createUserData = { userId, enterpriseUserId, displayName, avatarUrl }
    return { ...discussion, createUserData, inviteNum: guests.length }
  })
  // The app also names who invites; the guest is whoever asks.
  service.post(`${TOPIC}/inviteUserSave`, (call) => {
    const { guests } = findDiscussion(call)
    const { userId } = call.user
    // A full list or a repeated visit is passed over silently. With ten guests stored, an eleventh
    // gets the same reply as one who was added.
    if (guests.length < MOST_GUESTS && !guests.includes(userId)) guests.push(userId)
  })
})
