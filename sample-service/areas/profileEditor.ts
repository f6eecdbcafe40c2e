// The user's own profile and address.
import { type Call, defineArea, fail, ResultCode } from '../area'
import { checkContact } from '../oneTimeCodes'

/** A field that the app leaves out has been emptied. */
const textsOf = <Field extends string>(
  call: Call,
  fields: readonly Field[],
  known: Partial<Record<Field, string | null>> = {},
) =>
  Object.fromEntries(fields.map((field) => [field, call.edited(field, known[field] ?? '')])) as Record<
    Field,
    string
  >

/**
 * The const assertion keeps the literal names, from which textsOf derives the type of its result.
 */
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

  service.get('/v2/c/myInfo/getMyInfo', ({ user, company: { enterpriseName } }) => {
    const { userName: username, realname, department, position, avatar } = user
    // The stored profile comes first, so the fields of the user and the company win. Without a
    // profile, only those are returned.
    return { ...profiles[user.userId], username, realname, department, position, avatar, enterpriseName }
  })
  service.post('/v2/c/myInfo/updateMyInfo', (call) => {
    const { user } = call
    // Camps send only who the learner is to the others.
    const isCamp = !('username' in call.params) && 'avatarUrl' in call.params
    // Outside camps a name is required, and this is checked before anything is changed.
    if (!isCamp && !call.text('username')) throw fail(ResultCode.INPUT_MISSING)
    Object.assign(user, textsOf(call, ['realname', 'department', 'position'], user))
    if (!isCamp) user.userName = call.text('username')
    // Runs after the names are set, since it is built from the new ones: the real name first, then
    // the user name, and the old display name if both are empty.
    user.displayName = user.realname || user.userName || user.displayName
    // The picture is sent only when there is a new one.
    const picture = call.text('avatar')
    if (picture) user.avatar = `${call.origin}/storage/${picture}`
    const enterpriseCompany = companies.find(({ companyId }) => companyId === call.text('companyId'))
    const profile = profiles[user.userId]
    if (isCamp) {
      const company = call.text('company')
      // A camp's data is merged into the profile, so birthday, signature and the like survive.
      profiles[user.userId] = { ...profile, company, enterpriseCompany }
      return
    }
    // The full form builds the profile anew from the fields listed here. An education or sex of 0
    // is stored as null.
    profiles[user.userId] = {
      ...textsOf(call, ['birthday', 'industry', 'signature', 'introduce'], profile),
      education: call.number('education') || null,
      sex: call.number('sex') || null,
      enterpriseCompany,
    }
  })

  // Without a stored address the list is empty instead of holding undefined.
  service.get('/v2/c/homepage/getUserAddress', ({ user }) => [addresses[user.userId]].filter(Boolean))
  service.post('/v2/c/homepage/saveUserAddress', (call) => {
    // Comes before the write, so an error thrown here leaves the old address in place.
    checkContact(call)
    const { userId } = call.user
    addresses[userId] = textsOf(call, ADDRESS, addresses[userId])
  })
})
