// The user's own profile and address.
import { type Call, defineArea, fail, ResultCode } from '../area'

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
  const { profiles, addresses } = service.data

  service.get('/v2/c/myInfo/getMyInfo', ({ user }) => {
    const { userName: username, realname, department, position, avatar } = user
    return { ...profiles[user.userId], username, realname, department, position, avatar }
  })
  service.post('/v2/c/myInfo/updateMyInfo', (call) => {
    if (!call.text('username')) throw fail(ResultCode.INPUT_MISSING)
    const { user } = call
    user.userName = call.text('username')
    Object.assign(user, textsOf(call, ['realname', 'department', 'position']))
    // The picture is sent only when there is a new one.
    const picture = call.text('avatar')
    if (picture) user.avatar = `${call.origin}/storage/${picture}`
    profiles[user.userId] = {
      ...textsOf(call, ['birthday', 'industry', 'signature', 'introduce']),
      education: call.number('education') || null,
      sex: call.number('sex') || null,
      enterpriseCompany: { companyId: call.text('companyId'), name: call.text('company') },
    }
  })

  service.get('/v2/c/homepage/getUserAddress', ({ user }) => [addresses[user.userId]].filter(Boolean))
  service.post('/v2/c/homepage/saveUserAddress', (call) => {
    addresses[call.user.userId] = textsOf(call, ADDRESS)
  })
})
