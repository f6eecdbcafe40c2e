// Ways into a session and out of it. Each way in ends with `service.signIn(person)`.
import { settings } from '../../src/platform/settings'
import { defineArea, fail, inLang, newId, type Person, ResultCode, takeCode } from '../area'
import { register } from '../everyone'

const SIGN_IN_CODE = 2

export default defineArea((service) => {
  const { people, passwords, shareVisits } = service.data
  /** Proven phone numbers of nobody yet, by the key of the offer to bind or register them. */
  const offers = new Map<string, string>()

  function byPassword(account: string, password: string): Person {
    const person = people.find(
      ({ phone, email, studentId, userName }) =>
        account && [phone, email, studentId, userName].includes(account),
    )
    if (!person) throw fail(ResultCode.UNKNOWN_USER, inLang({ zh: '用户不存在', en: 'No such user' }))
    if (!password || passwords[person.userId] !== password)
      throw fail(10011, inLang({ zh: '账号或密码错误', en: 'Wrong account or password' }))
    return person
  }

  function offeredPhone(secretKey: string): string {
    const phone = offers.get(secretKey)
    if (!phone)
      throw fail(ResultCode.CODE_EXPIRED, inLang({ zh: '请重新验证手机号', en: 'Verify the number again' }))
    return phone
  }

  service.post('/v1/login', (call) =>
    service.signIn(byPassword(call.text('username'), call.text('password'))),
  )

  service.get('/v2/captchaLoginWithCheck', (call) => {
    const [phone, email] = [call.text('phone'), call.text('email')]
    takeCode(service, phone || email, SIGN_IN_CODE, call.text('code'))
    const person = people.find((one) => (phone ? one.phone === phone : one.email === email))
    if (person) return service.signIn(person)
    if (email) return service.signIn(register(service, { email }))
    const secretKey = newId()
    offers.set(secretKey, phone)
    throw fail(ResultCode.UNKNOWN_USER, inLang({ zh: '用户不存在', en: 'No such user' }), {
      phone,
      secretKey,
    })
  })

  service.post('/v2/loginBandPhone', (call) => {
    const phone = offeredPhone(call.text('secretKey'))
    const person = byPassword(call.text('username'), call.text('password'))
    if (person.enterpriseId === settings.PERSONAL_TENANT_ID) throw fail(ResultCode.NO_COMPANY_ACCOUNT)
    if (person.phone) throw fail(ResultCode.HAS_PHONE)
    offers.delete(call.text('secretKey'))
    person.phone = phone
    return service.signIn(person)
  })

  service.get('/v2/secretKeyRegister', (call) => {
    const phone = offeredPhone(call.text('secretKey'))
    offers.delete(call.text('secretKey'))
    return service.signIn(register(service, { phone }))
  })

  service.post('/v1/logout', (call) => service.signOut(call.token))

  // The session stays; the shell asks for its user's record again.
  service.post('/v2/exchangeRole', (call) => ({ ...call.user, token: call.token }))

  service.post('/v2/shareFoothold/visitRecord/merge', (call) => {
    shareVisits.push({ shareVisitId: call.text('shareVisitId'), userId: call.user.userId })
  })
})
