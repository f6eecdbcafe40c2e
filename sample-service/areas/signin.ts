// Ways into a session and out of it. Each way in ends with `service.signIn(person)`.
import { ownerOf, register, worksSomewhere } from '../accounts'
import { checkCode, defineArea, fail, inLang, newId, type Person, ResultCode } from '../area'
import type { SentCode } from '../service'

const SIGN_IN_CODE = 2

export default defineArea((service) => {
  const { accountNames, people, passwords, shareVisits } = service.data
  /** The codes by which phone numbers of nobody were proven, by the key of the offer to bind or register them. */
  const offers = new Map<string, SentCode>()

  function byPassword(account: string, password: string): Person {
    const person =
      people.find(
        ({ studentId, userId }) => account && [studentId, accountNames[userId]].includes(account),
      ) ?? ownerOf(service, account)
    if (!person) throw fail(ResultCode.UNKNOWN_USER, inLang({ zh: '用户不存在', en: 'No such user' }))
    if (!password || passwords[person.userId] !== password)
      throw fail(10011, inLang({ zh: '账号或密码错误', en: 'Wrong account or password' }))
    return person
  }

  function findOffer(secretKey: string): SentCode {
    const sent = offers.get(secretKey)
    if (!sent || ownerOf(service, sent.contact))
      throw fail(ResultCode.CODE_EXPIRED, inLang({ zh: '请重新验证手机号', en: 'Verify the number again' }))
    return sent
  }

  service.post('/v1/login', (call) =>
    service.signIn(byPassword(call.text('username'), call.text('password'))),
  )

  service.get('/v2/captchaLoginWithCheck', (call) => {
    const [phone, email] = [call.text('phone'), call.text('email')]
    const sent = checkCode(service, phone || email, SIGN_IN_CODE, call.text('code'))
    const person = ownerOf(service, sent.contact)
    if (person || email) {
      sent.isUsed = true
      return service.signIn(person ?? register(service, email))
    }
    // The code is good until something comes of the offer: who turns it down may try again.
    const secretKey = newId()
    offers.set(secretKey, sent)
    throw fail(ResultCode.UNKNOWN_USER, inLang({ zh: '用户不存在', en: 'No such user' }), {
      phone,
      secretKey,
    })
  })

  service.post('/v2/loginBandPhone', (call) => {
    const sent = findOffer(call.text('secretKey'))
    const person = byPassword(call.text('username'), call.text('password'))
    if (!worksSomewhere(service, person)) throw fail(ResultCode.NO_COMPANY_ACCOUNT)
    if (person.phone) throw fail(ResultCode.HAS_PHONE)
    sent.isUsed = true
    person.phone = sent.contact
    return service.signIn(person)
  })

  service.get('/v2/secretKeyRegister', (call) => {
    const sent = findOffer(call.text('secretKey'))
    sent.isUsed = true
    return service.signIn(register(service, sent.contact))
  })

  service.post('/v1/logout', (call) => service.signOut(call.token))

  // The session stays; the shell asks for its user's record again.
  service.post('/v2/exchangeRole', (call) => call.account)

  service.post('/v2/shareFoothold/visitRecord/merge', (call) => {
    shareVisits.push({ shareVisitId: call.text('shareVisitId'), userId: call.user.userId })
  })
})
