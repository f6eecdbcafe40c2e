// Invitations to seminars' discussions: reading them, proving who one is, and joining.
import { type Call, defineArea, fail, found, notify, ResultCode, Tab, takeCode } from '../area'
import { personalTenant, tenant } from '../data/people'
import { discussionMessage, newMember } from '../data/seminars'
import { register } from '../everyone'

const USER_SEMINAR = '/v2/operation/userSeminar'
const TOPIC = '/v2/c/topic'
const TENANT_CODE = 10
const TOPIC_CODE = 9

export default defineArea((service) => {
  const { people, seminars, subDiscussions, topicDiscussions, topicGuests } = service.data

  /** Opens a session in the tenant that invites for whoever holds the address. */
  function enter(call: Call, codeType: number, isPersonal: boolean) {
    const number = call.text('number')
    takeCode(service, number, codeType, call.text('code'))
    const home = isPersonal ? personalTenant : tenant
    const contact = number.includes('@') ? { email: number } : { phone: number }
    const person = people.find(({ email, phone }) => [email, phone].includes(number))
    return service.signIn(Object.assign(person ?? register(service, contact), home))
  }
  for (const [path, codeType] of [
    [USER_SEMINAR, TENANT_CODE],
    [TOPIC, TOPIC_CODE],
  ] as const) {
    service.post(`${path}/companyInviteeCheck`, (call) => enter(call, codeType, false))
    service.post(`${path}/personalInviteeCheck`, (call) => enter(call, codeType, true))
  }

  service.post(`${USER_SEMINAR}/acceptInvite`, (call) => {
    const one = found(subDiscussions.find(({ usId }) => usId === call.text('usId')))
    const seminar = seminars.find(({ seminarId }) => seminarId === one.seminarId)!
    if (one.summary || new Date(seminar.endTime ?? '') < new Date()) throw fail(ResultCode.SEMINAR_OVER)
    if (one.members.length >= one.maxUserCount) throw fail(ResultCode.SEMINAR_FULL)
    if (!one.members.some(({ userId }) => userId === call.user.userId)) {
      const starter = people.find(({ userId }) => userId === one.members[0]?.userId)
      one.members.push(newMember(call.user))
      if (starter)
        notify(service, call.user.userId, Tab.Learning, starter, discussionMessage(241, one, starter))
    }
    return service.signIn(call.user)
  })

  service.get('/v2/checkUser', ({ user: { userId } }) => ({ userId }))
  service.get(`${TOPIC}/arguDiscussDetail`, (call) =>
    found(topicDiscussions.find(({ discussionsId }) => discussionsId === call.text('discussionsId'))),
  )
  service.post(`${TOPIC}/inviteUserSave`, (call) => {
    topicGuests.push({ discussionsId: call.text('discussionsId'), userId: call.text('userId') })
  })
})
