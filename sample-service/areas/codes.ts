// One-time codes by phone or e-mail, and what a proven contact allows: a new password, a new contact.
import { ownerOf } from '../accounts'
import { type Call, defineArea, fail, inLang, ResultCode, takeCode } from '../area'
import { checkContact, isExpired } from '../oneTimeCodes'

/** So many codes to one contact within a lifetime. */
const MOST_CODES = 5

const RESET = 1
const CURRENT_CONTACT = 3
const NEW_CONTACT = 4

/**
 * The phone wins if both are given. Sending, checking and changing the password must all name the
 * same contact, as codes and permissions are kept under it.
 */
const contactOf = (call: Call) => call.text('phone') || call.text('email')
export default defineArea((service) => {
  const { passwords } = service.data
  // Contacts that have proven themselves for a new password: checkCode adds them and
  // changePassword takes them out.
  const mayReset = new Set<string>()

  function send(contact: string, type: number): void {
    // Counts the codes of all types, used or not, until they expire. The fifth is still sent and
    // the sixth refused.
    const recent = service.outbox.filter((entry) => entry.contact === contact && !isExpired(entry))
    if (recent.length >= MOST_CODES)
      throw fail(ResultCode.TOO_MANY_CODES, inLang({ zh: '操作频繁，稍后重试', en: 'Too many codes' }))
    // The random part runs from 0 to 899999, so the sum lies between 100000 and 999999 and has six
    // digits without padding.
    const code = String(Math.floor(Math.random() * 900_000) + 100_000)
    const sent = { contact, type, code, sentAt: Date.now(), isUsed: false }
    service.outbox.push(sent)
    service.onCode?.(sent)
  }

  service.get('/v2/user/account/sendCode', (call) => {
    checkContact(call)
    const [contact, type] = [contactOf(call), call.number('type')]
    const owner = ownerOf(service, contact)
    // Resetting a password or proving a current contact needs an existing owner, while a new
    // contact must have none. Both are checked before sending, so a refused request doesn't use up
    // one of the five codes.
    if (!owner && [RESET, CURRENT_CONTACT].includes(type))
      throw fail(ResultCode.UNKNOWN_USER, inLang({ zh: '用户不存在', en: 'No such user' }))
    if (owner && type === NEW_CONTACT)
      throw fail(ResultCode.ADDRESS_TAKEN, inLang({ zh: '已被使用', en: 'Already in use' }))
    send(contact, type)
  })

  service.get('/v2/user/account/checkCode', (call) => {
    const [contact, type] = [contactOf(call), call.number('type')]
    // Comes before both effects below, which depend on the code having been accepted.
    takeCode(service, contact, type, call.text('code'))
    if (type === RESET) mayReset.add(contact)
    if (type === NEW_CONTACT)
      Object.assign(call.user, contact.includes('@') ? { email: contact } : { phone: contact })
  })

  service.post('/v2/user/account/changePassword', (call) => {
    const owner = ownerOf(service, contactOf(call))
    // delete is true only if the contact was in the set, so the permission is tested and used up
    // in one step: a second change needs a new code. The owner is tested first, which leaves the
    // permission in place if there is none.
    if (!owner || !mayReset.delete(contactOf(call)))
      throw fail(ResultCode.WRONG_CODE, inLang({ zh: '请先验证', en: 'Verify first' }))
    passwords[owner.userId] = call.text('passWord')
    owner.passWord = 1
  })

  // Forms that bind a contact or sign up for something use codes without a type.
  service.get('/v2/user/accountFeature/sendCodePro', (call) => {
    checkContact(call)
    // Type 0 skips the owner checks of sendCode, but these codes count towards the same limit.
    send(contactOf(call), 0)
  })
})
