// Going over to another company: an identity that is there, or one that a work e-mail address proves.
import { enter, holderOf, join } from '../accounts'
import { type Call, checkCode, defineArea, fail, found, inLang, ResultCode } from '../area'
import { personalTenant } from '../data/people'

/**
 * Tells how a person stands towards a company and moves them there. The first request sorts the
 * company into inside, has an identity or may join; someone with an identity can then change over
 * directly, while others join with a code sent to a work address.
 */
const TENANT_CODE = 10
const HAS_IDENTITY = 1
const MAY_JOIN = 2
const IS_INSIDE = 3

export default defineArea((service) => {
  const { tenants, campuses } = service.data
  const tenantOf = (call: Call) =>
    found(tenants.find(({ enterpriseId }) => enterpriseId === call.text('enterpriseId')))
  // Names both ends of the move: the company asked for, and the campus or else the company the
  // caller is in now.
  const namesOf = (call: Call) => ({
    enterpriseName: tenantOf(call).enterpriseName,
    // Where they would come back to: people without a company have no campus.
    munityName:
      campuses.find(({ enterpriseId }) => enterpriseId === call.company.enterpriseId)?.showName ??
      call.company.enterpriseName,
  })

  service.get('/v2/user/account/jgEnterprise', (call) => {
    const asked = call.text('enterpriseId')
    // An empty id, the current company and the home company are answered before the lookup, which
    // would fail on an empty id.
    if (!asked || [call.company.enterpriseId, call.home].includes(asked)) return { isType: IS_INSIDE }
    const isMember = tenantOf(call).userIds.includes(call.user.userId)
    return { ...namesOf(call), isType: isMember ? HAS_IDENTITY : MAY_JOIN }
  })
  for (const version of ['v1', 'v2'])
    service.get(`/${version}/operation/community/getEmailSuffixs`, (call) => tenantOf(call).emailSuffixes)
  service.post('/v2/user/account/joinToBEnterprise', (call) => {
    const sent = checkCode(service, call.text('number'), TENANT_CODE, call.text('code'))
    if (holderOf(service, sent.contact, call.user) !== call.user)
      throw fail(ResultCode.ADDRESS_TAKEN, inLang({ zh: '已被使用', en: 'Already in use' }))
    // Marked only after the address check, so a code refused because somebody else holds the
    // address is not used up.
    sent.isUsed = true
    join(service, call.user, call.text('enterpriseId'))
    return namesOf(call)
  })
  service.post('/v2/user/account/changeEnterprise', (call) => {
    const { enterpriseId, userIds } = tenantOf(call)
    // The personal tenant is open to everybody; other companies need the caller in their list of
    // users.
    const isOwn = enterpriseId === personalTenant.enterpriseId || userIds.includes(call.user.userId)
    if (!isOwn) throw fail(ResultCode.NO_ACCESS)
    return enter(service, call.user, enterpriseId)
  })
})
