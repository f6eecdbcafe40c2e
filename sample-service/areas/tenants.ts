// Going over to another company: an identity that is there, or one that a work e-mail address proves.
import { type Call, defineArea, found, inLang, takeCode } from '../area'

const TENANT_CODE = 10
const HAS_IDENTITY = 1
const MAY_JOIN = 2
const IS_INSIDE = 3

export default defineArea((service) => {
  const { tenants, campuses } = service.data
  const tenantOf = (call: Call) =>
    found(tenants.find(({ enterpriseId }) => enterpriseId === call.text('enterpriseId')))
  const namesOf = (call: Call) => ({
    enterpriseName: tenantOf(call).enterpriseName,
    munityName: campuses[0]?.showName ?? inLang({ zh: '校园', en: 'Campus' }),
  })

  service.get('/v2/user/account/jgEnterprise', (call) => {
    const { enterpriseId, userId } = call.user
    const asked = call.text('enterpriseId')
    if (!asked || asked === enterpriseId) return { isType: IS_INSIDE }
    return { ...namesOf(call), isType: tenantOf(call).userIds.includes(userId) ? HAS_IDENTITY : MAY_JOIN }
  })
  service.get('/v2/operation/community/getEmailSuffixs', (call) => tenantOf(call).emailSuffixes)
  service.post('/v2/user/account/joinToBEnterprise', (call) => {
    takeCode(service, call.text('number'), TENANT_CODE, call.text('code'))
    tenantOf(call).userIds.push(call.user.userId)
    return namesOf(call)
  })
  service.post('/v2/user/account/changeEnterprise', (call) => {
    const { enterpriseId, enterpriseName } = tenantOf(call)
    return service.signIn(Object.assign(call.user, { enterpriseId, enterpriseName }))
  })
})
