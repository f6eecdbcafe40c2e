// The user's own profile and address.
import { type Call, defineArea, fail, ResultCode } from '../area'
import { checkContact } from '../oneTimeCodes'

/** A field that the app leaves out has been emptied. */
const textsOf = <Field extends string>(call: Call, fields: readonly Field[]) =>
  Object.fromEntries(fields.map((field) => [field, call.text(field)])) as Record<Field, string>

const ADDRESS = [
  'name',
  'phone',
  'provinceCode',
  'cityCode',
  'areaCode',
  'cityDetail',
  'addressDetail',
] as const

export default defineArea((service) => {
  const { profiles, addresses, companies } = service.data

  service.get('/v2/c/myInfo/getMyInfo', ({ user }) => {
    const { userName: username, realname, department, position, avatar, enterpriseName } = user
    return { ...profiles[user.userId], username, realname, department, position, avatar, enterpriseName }
  })
  service.post('/v2/c/myInfo/updateMyInfo', (call) => {
    const { user } = call
    // Camps send only who the learner is to the others.
    const isCamp = !('username' in call.params) && 'avatarUrl' in call.params
    if (!isCamp && !call.text('username')) throw fail(ResultCode.INPUT_MISSING)
    Object.assign(user, textsOf(call, ['realname', 'department', 'position']))
    user.displayName = user.realname || user.displayName
    // The picture is sent only when there is a new one.
    const picture = call.text('avatar')
    if (picture) user.avatar = `${call.origin}/storage/${picture}`
    if (isCamp) {
      const enterpriseCompany = companies.find(({ companyId }) => companyId === call.text('companyId'))
      const company = call.text('company')
      profiles[user.userId] = { ...profiles[user.userId], company, enterpriseCompany }
      return
    }
    user.userName = call.text('username')
    profiles[user.userId] = {
      ...textsOf(call, ['birthday', 'industry', 'signature', 'introduce']),
      education: call.number('education') || null,
      sex: call.number('sex') || null,
      enterpriseCompany: { companyId: call.text('companyId'), name: call.text('company') },
    }
  })

  service.get('/v2/c/homepage/getUserAddress', ({ user }) => [addresses[user.userId]].filter(Boolean))
  service.post('/v2/c/homepage/saveUserAddress', (call) => {
    checkContact(call)
    addresses[call.user.userId] = textsOf(call, ADDRESS)
  })
})
