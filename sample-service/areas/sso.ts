// Users who arrive from outside: whatever a host hands over stands for the default learner, except what
// is named below. The open API's exchanges, Feishu, the WeChat service account, and shared lessons.
import { deflateRawSync } from 'node:zlib'
import type { LoginUserInfo } from '../../src/platform/userRecord'
import { enter, holderOf, ownerOf, register, worksSomewhere } from '../accounts'
import {
  type Call,
  checkCode,
  defineArea,
  fail,
  inLang,
  lin,
  newId,
  ResultCode,
  type Route,
  takeCode,
  toJson,
} from '../area'

/** The code of somebody whom Feishu knows and the service doesn't. */
const NEW_FEISHU_USER = 'new-user'
/** Lets a learner bind their record without a phone. */
const INVITATION = '246810'

const SHARED_RESOURCE_CODE = 6
const FEISHU_TENANT = 'feishu-east'

/** Sends the browser into the app with a session, which cookies carry. */
function openApp(call: Call, address: string, user: LoginUserInfo): Response {
  // An empty address falls back to the app's first screen.
  const headers = new Headers({ Location: address || '/today' })
  // Each cookie needs a `Set-Cookie` header of its own, hence `append`; `set` would replace the
  // first with the second.
  headers.append('Set-Cookie', `token=${user.token}; Path=/`)
  // The record is percent-encoded because JSON contains commas and quotes, and names may be
  // non-ASCII, which a cookie value can't hold as they are.
  headers.append('Set-Cookie', `userInfo=${encodeURIComponent(toJson(call.lang, user))}; Path=/`)
  return new Response(null, { status: 302, headers })
}

export default defineArea((service) => {
  const { people, tenants, weChatBindings } = service.data
  // Looked up once, when the area is set up, and shared by the routes below. The sample people
  // must include `lin`, since nothing checks the result again.
  const learner = people.find(({ userId }) => userId === lin.userId)!
  const refused = () =>
    fail(ResultCode.INPUT_MISSING, inLang({ zh: '授权已失效', en: 'The authorization has expired' }))
  // Shared by the routes that receive some proof from a host. Its content is compared with
  // nothing: an empty proof is refused, and any other signs in the default learner.
  const signInWith = (proof: string) => {
    if (!proof) throw refused()
    return service.signIn(learner)
  }

  // The open API
  const { openapi } = service
  openapi.get('/getEnterpriseAppId', (call) => ({ appId: `feishu-${call.text('enterpriseId')}` }))
  openapi.post('/thirdMergerSso', (call) => signInWith(call.text('userCode')))
  openapi.post('/dingTalkInSso', (call) => signInWith(call.text('userCode')))
  openapi.post('/workWechatSso', (call) => ({
    user: signInWith(call.text('userCode')),
    refreshUrl: 'https://app.example.com/campus',
  }))
  openapi.post('/login', (call) => ({ user: signInWith(call.text('token')) }))
  openapi.post('/vornLogin', (call) => ({ user: signInWith(call.text('userId')) }))
  openapi.post('/mingqiaoMusicToken', (call) => ({ user: signInWith(call.text('token')) }))
  // Compresses without a zlib header, then encodes as base64, then percent-encodes, since the `+`,
  // `/` and `=` of base64 would be misread in a query string. The receiver has to undo the steps
  // in reverse order.
  openapi.post('/deflateAndBase64Encode', (call) =>
    encodeURIComponent(deflateRawSync(call.text('message')).toString('base64')),
  )
  openapi.get('/user_sso_saml', (call) => openApp(call, call.text('refresh_url'), service.signIn(learner)))
  openapi.get('/user_sso_logout_v2', (call) => {
    const headers = new Headers({ Location: call.text('refreshUrl') || '/' })
    // `Max-Age=0` makes the browser drop the cookie at once. Name and path must equal those set in
    // `openApp`, or the browser would treat it as a different cookie and keep the old one.
    headers.append('Set-Cookie', 'token=; Path=/; Max-Age=0')
    headers.append('Set-Cookie', 'userInfo=; Path=/; Max-Age=0')
    return new Response(null, { status: 302, headers })
  })

  // An agent's system
  const isPublic = true
  // Both the agent and the token must be present. The answer is just the learner's id; the session
  // starts later, when the browser opens `mergerSso`.
  const findUser: Route = (call) => {
    if (!call.text('agentId') || !call.text('thirdUserToken')) throw refused()
    return learner.userId
  }
  service.post('/v1/operation/agent/getUserId', findUser, { isPublic })
  const open: Route = (call) => openApp(call, '/today', service.signIn(learner))
  service.get('/v1/operation/agent/mergerSso', open, { isPublic })

  // WeChat and Feishu
  service.post('/v2/weChatEnterpriseLogin', (call) => signInWith(call.text('openId')))

  // The nonce and timestamp are new on each call. The signature is a fresh id rather than
  // something computed from the url, and it stays empty when no url was sent.
  const feishuSignature = (call: Call) => ({
    tenantKey: FEISHU_TENANT,
    appId: 'feishu-app',
    timestamp: String(Date.now()),
    noncestr: newId(),
    signature: call.text('url') ? newId() : '',
  })
  service.get('/v2/feishuAuth', (call) => {
    // Target 2 asks for the signature alone, so it is answered before `code` is looked at and
    // signs nobody in.
    if (call.number('target') === 2) return feishuSignature(call)
    // This one code plays the first visit: the call fails on purpose and hands the client an
    // `openId` and a name with the error. Other non-empty codes sign in the default learner.
    if (call.text('code') === NEW_FEISHU_USER)
      throw fail(ResultCode.FEISHU_FIRST_SIGN_IN, '', { openId: newId(), name: '许嘉' })
    return { tenantKey: FEISHU_TENANT, user: signInWith(call.text('code')) }
  })
  service.post('/v2/feishuAuth2', (call) => {
    const [phone, email] = [call.text('phone'), call.text('email')]
    // With neither phone nor email, a new person is registered with an empty contact and signed in
    // at once, without a code.
    if (!phone && !email) return { ...feishuSignature(call), user: service.signIn(register(service, '')) }
    // The code is dealt with before the owner is looked up. The phone wins over the email when
    // both are sent, here and in the lookup.
    takeCode(service, phone || email, 0, call.text('verifyCode'))
    const owner = ownerOf(service, phone || email)
    if (!owner) throw fail(ResultCode.UNKNOWN_USER, inLang({ zh: '用户不存在', en: 'No such user' }))
    return { ...feishuSignature(call), user: service.signIn(owner) }
  })

  // Learners who follow the service account
  function findStudent(call: Call) {
    const phone = call.text('phone')
    // There are two ways to prove who one is: a phone with its code, or the invitation code with a
    // `studentId`. `checkCode` is used and nothing here marks the code as used, since the same one
    // serves first for `getStudentInfo` and then for the binding.
    if (phone) checkCode(service, phone, 0, call.text('code'))
    else if (call.text('userCode') !== INVITATION)
      throw fail(ResultCode.INPUT_MISSING, inLang({ zh: '邀请码错误', en: 'Wrong invitation code' }))
    const student = phone
      ? ownerOf(service, phone)
      : people.find(({ studentId }) => studentId === call.text('studentId'))
    if (!student) throw fail(ResultCode.UNKNOWN_USER, inLang({ zh: '未找到学籍', en: 'No such learner' }))
    return student
  }
  service.get('/v2/user/accountFeature/studentBindCheck', (call) => {
    // `weChatBindings` maps a `userId` to a WeChat code, so the code has to be searched among the
    // values. An unbound one passes with an empty answer.
    if (Object.values(weChatBindings).includes(call.text('weChatCode')))
      throw fail(ResultCode.INPUT_MISSING, inLang({ zh: '该微信已绑定', en: 'Already bound' }))
  })
  service.get('/v2/user/accountFeature/getStudentInfo', (call) => {
    const { userId, avatar, displayName: name, studentId, enterpriseName } = findStudent(call)
    // Status 1 means already bound, 2 not yet. `in` asks whether the key exists, whatever value it
    // holds.
    return { status: userId in weChatBindings ? 1 : 2, avatar, name, studentId, enterpriseName }
  })
  // Both routes share a handler because `findStudent` tells the two kinds of proof apart by
  // whether a phone was sent.
  for (const name of ['studentBindByPhone', 'studentBind']) {
    service.post(`/v2/user/accountFeature/${name}`, (call) => {
      weChatBindings[findStudent(call).userId] = call.text('weChatCode')
    })
  }
  service.get('/v2/user/accountFeature/studentBindStatus', (call) => call.user.userId in weChatBindings)
  service.post('/v2/user/accountFeature/studentUnbind', (call) => {
    delete weChatBindings[call.user.userId]
  })

  // Lessons shared with colleagues
  service.get('/v2/user/learning/resourcesShareCheck', (call) => {
    const owner = tenants.find(({ enterpriseId }) => enterpriseId === call.text('enterpriseId'))
    // An unknown tenant and one the caller doesn't belong to end alike, with `iaAllow` 2.
    // `anotherB` then says whether the caller works at some company (1) or at none (2).
    if (owner?.userIds.includes(call.user.userId))
      return { iaAllow: 1, user: enter(service, call.user, owner.enterpriseId) }
    return { iaAllow: 2, anotherB: worksSomewhere(service, call.user) ? 1 : 2 }
  })
  service.get('/v2/grantResourcesByEmail', (call) => {
    const address = call.text('enterpriseEmail')
    takeCode(service, address, SHARED_RESOURCE_CODE, call.text('code'))
    // `enter` is given the holder of the address, who may differ from the caller, so the client
    // must go on with the user returned here.
    return { user: enter(service, holderOf(service, address, call.user), call.text('enterpriseId')) }
  })
})
