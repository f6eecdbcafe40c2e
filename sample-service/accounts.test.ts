// @vitest-environment node
import { expect, test } from 'vitest'
import { chen, lin, newcomer, PASSWORD, tenant, wang, zhou } from './data/people'
import { HOME_COMMUNITY } from './data/posts'
import { as, ask, service } from './testing'

/**
 * Plays whole stories of people, contacts and companies against the sample service, sending
 * requests by `ask` with a session's token or by `as` for a person. One-time codes come out of the
 * service's outbox, so a story can prove a phone number or an address without a real message.
 * Tokens returned by one step are carried into the next, and older ones are kept to show that a
 * change of company stays within one session. Two of the tests need `PHONE` to have no owner when
 * they start.
 */
const ACCOUNT = '/v2/user/account'
const FUTURE = '/v2/operation/communityFuture'
const PHONE = '13900000009'
const WORK_EMAIL = 'songyu@example.com'

/** Has a code sent. */
async function codeFor(contact: string, type: number): Promise<string> {
  const field = contact.includes('@') ? 'email' : 'phone'
  await ask(`${ACCOUNT}/sendCode?type=${type}&${field}=${contact}`)
  // The code is read from the last message sent, so calls must be awaited one after another; two
  // at once could both read the later code.
  return service.outbox.at(-1)!.code
}
async function signInByCode(contact: string) {
  const field = contact.includes('@') ? 'email' : 'phone'
  // The code is sent and read while this address is being built, so it exists before the sign-in
  // request leaves. Type 2 is the kind of code that this sign-in takes, where joining a company
  // takes type 10.
  return ask(`/v2/captchaLoginWithCheck?${field}=${contact}&code=${await codeFor(contact, 2)}`)
}

test('a work e-mail address leads a private person into the company with the same account, and back', async () => {
  // Nobody owns the number yet, so the reply holds a `secretKey` to register with instead of an
  // account.
  const { data: offer } = await signInByCode(PHONE)
  const { data: person } = await ask(`/v2/secretKeyRegister?secretKey=${offer.secretKey}`)
  const proof = { number: WORK_EMAIL, code: await codeFor(WORK_EMAIL, 10) }
  const invited = await ask('/v2/operation/userSeminar/companyInviteeCheck', person.token, proof)
  const { enterpriseId } = tenant
  // The account stays the same, with its `userId` and phone; only the company of the session
  // differs.
  expect(invited.data).toMatchObject({ userId: person.userId, phone: PHONE, enterpriseId })
  const { data: companies } = await ask(`${ACCOUNT}/enterpriseList`, invited.data.token)
  // `toEqual` checks the order, too: the company just joined stands before the private one.
  expect(companies.map((one: typeof person) => one.enterpriseId)).toEqual([enterpriseId, person.enterpriseId])
  await ask(`${ACCOUNT}/changeEnterprise`, invited.data.token, { enterpriseId: person.enterpriseId })

  // Later the address needs no other proof, is nobody else's, and opens the same account.
  const shared = await ask(`/v2/user/learning/resourcesShareCheck?enterpriseId=${enterpriseId}`, person.token)
  // This asks with the token from before the company was joined. Belonging goes by the person, not
  // by the session, so no further code is needed.
  expect(shared.data).toMatchObject({ iaAllow: 1, user: { enterpriseId } })
  expect((await signInByCode(WORK_EMAIL)).data.userId).toBe(person.userId)
  const join = { number: WORK_EMAIL, code: await codeFor(WORK_EMAIL, 10), enterpriseId: 'enterprise-north' }
  // The code itself is right, but the address already belongs to the first person, so zhou is
  // refused.
  expect(await ask(`${ACCOUNT}/joinToBEnterprise`, service.signIn(zhou).token, join)).toMatchObject({
    code: 10003,
  })
})

test('the case of an e-mail address makes no difference', async () => {
  expect((await signInByCode('Linyi@example.com')).data.userId).toBe(lin.userId)
})

test('a second address proves a company, too; a company opens to its own people only', async () => {
  // Chen already has an e-mail address. The proven one is therefore kept as a further contact, and
  // `email` in the reply stays what it was.
  const { token, email } = service.signIn(chen)
  const address = 'chenye@partners.example.com'
  const grant = `enterpriseEmail=${address}&enterpriseId=enterprise-partners&code=${await codeFor(address, 6)}`
  const { data } = await ask(`/v2/grantResourcesByEmail?${grant}`, token)
  expect(data.user).toMatchObject({ userId: chen.userId, email, enterpriseId: 'enterprise-partners' })
  expect((await signInByCode(address)).data.userId).toBe(chen.userId)

  const north = { enterpriseId: 'enterprise-north' }
  // Chen does not belong to this company: entering it is refused, while the check below answers
  // normally and says no in its data, without a `user`.
  expect((await ask(`${ACCOUNT}/changeEnterprise`, token, north)).code).toBe(10016)
  const check = `/v2/user/learning/resourcesShareCheck?enterpriseId=${north.enterpriseId}`
  expect((await ask(check, token)).data).toEqual({ iaAllow: 2, anotherB: 1 })
})

test('another company is entered on one phone; there, lists hold what opens', async () => {
  // Two sessions of one person: the first moves to another company, the second stays and serves as
  // the comparison.
  const [phone, other] = [service.signIn(wang).token, service.signIn(wang).token]
  const campus = { oneMagId: HOME_COMMUNITY, content: '欢迎各位' }
  // Written before the move, so that the thread read below can show that a post keeps the company
  // in which it was written.
  const { ugcId } = (await ask(`${FUTURE}/addDynamic`, phone, campus)).data
  const north = { enterpriseId: 'enterprise-north' }
  const { token } = (await ask(`${ACCOUNT}/changeEnterprise`, phone, north)).data

  const theme = `${FUTURE}/munityThemeDetail?themeId=theme-meetings`
  // The same topic gets different codes from the two sessions: the one that stayed comes first,
  // the one that moved second.
  expect([(await ask(theme, other)).code, (await ask(theme, token)).code]).toEqual([10001, 10016])
  expect((await ask('/v2/exchangeRole', other, {})).data).toMatchObject({ enterpriseId: tenant.enterpriseId })
  const { data: thread } = await ask(`${FUTURE}/communityUgcDetail?ugcId=${ugcId}`, other)
  expect(thread.rootUgc.enterpriseName).toBe('华东区')

  const { data: topics } = await ask('/v2/operation/campus/activityList?limit=99', token)
  expect(topics.items.filter(({ theme: { type } }: { theme: { type: number } }) => type === 1)).toEqual([])
  const entry = `${ACCOUNT}/jgEnterprise?enterpriseId=${tenant.enterpriseId}`
  expect((await ask(entry, token)).data).toMatchObject({ isType: 1, munityName: '华北区' })

  // What is begun there stands on that company's own campus.
  const [{ munityId }] = (await ask(`${FUTURE}/campMunityByEnUser`, token)).data
  await ask(`${FUTURE}/creatTheme`, token, { munityId, themename: '冬天怎么开晨会' })
  // Searching the whole reply as text finds the new topic wherever it stands in a record. The high
  // limit keeps it from falling off the page.
  const sees = async (session: string) =>
    JSON.stringify(await ask('/v2/operation/campus/activityList?limit=99', session)).includes('冬天')
  expect([await sees(token), await sees(other)]).toEqual([true, false])
  const post = { oneMagId: munityId, content: '下雪了' }
  expect((await ask(`${FUTURE}/addDynamic`, token, post)).data).toMatchObject(north)
  const written = await as(wang)('/v2/c/homepageFuture/getMyDynamic?limit=99')
  const companies = [north, { enterpriseId: tenant.enterpriseId }]
  // The newest post comes first, so the one from the north stands before the earlier one. The
  // slice is needed because `toMatchObject` also compares the lengths of arrays.
  expect(written.items.slice(0, 2)).toMatchObject(companies)
})

test('a new name is shown everywhere, opens nobody’s account, and is written in the other language only if it changes', async () => {
  const update = '/v2/c/myInfo/updateMyInfo'
  const english = as(lin, { lang: '1' })
  const shown = await english('/v2/c/myInfo/getMyInfo')
  // Sends the profile back as it was shown in English, with two fields changed. Had the unchanged
  // ones been written too, the Chinese profile would now show English texts for the name and
  // position.
  await english(update, { ...shown, username: 'chenye', introduce: 'New here' })
  const profile = await as(lin, { lang: '2' })('/v2/c/myInfo/getMyInfo')
  expect(profile).toMatchObject({ realname: '林一', position: '经理', introduce: 'New here' })
  // Login goes by `userName`, which a new display name must not touch: after lin has taken the
  // name 'chenye', both still reach their own accounts.
  for (const { userName, userId } of [lin, chen]) {
    const { data } = await ask('/v1/login', '', { username: userName, password: PASSWORD })
    expect(data.userId).toBe(userId)
  }

  await as(lin)(update, { username: '小林', companyId: 'company-hangzhou' })
  const content = { oneMagId: HOME_COMMUNITY, content: '换了个名字' }
  expect((await as(lin)(`${FUTURE}/addDynamic`, content)).displayName).toBe('小林')
  // This page is for people outside, and it reads the learner's name at each request.
  expect(await as(wang)('/v2/user/learning/taskDetailToOther?usaId=1')).toMatchObject({ userName: '小林' })
  const feed = `${FUTURE}/ugcCampPartList?oneMagId=${HOME_COMMUNITY}&companyId=`
  const isIn = async (company: string) =>
    (await as(wang)(feed + company)).items.some(({ studentId }: typeof lin) => studentId === lin.studentId)
  // Lin's post is found under the company chosen along with the new name and no longer under the
  // other.
  expect([await isIn('company-hangzhou'), await isIn('company-shanghai')]).toEqual([true, false])
})

test('the preview of a shared topic lists the lessons that it holds', async () => {
  const id = 'topicExtId=voxen-remote'
  const { data: preview } = await ask(`/v2/shareFoothold/voxenFoothold?${id}`)
  const names = ({ lessonList }: { lessonList: { name: string }[] }) => lessonList.map(({ name }) => name)
  // The preview is asked for without a token, the full topic as lin. Comparing the names as lists
  // covers their order as well.
  expect(names(preview.topic)).toEqual(names(await as(lin)(`/v2/c/topic/voxenTopicDetail?${id}`)))
})

test('who turns down the offer to bind a phone may ask again with the same code, until it is somebody’s', async () => {
  // One code serves all three requests to this path; asking does not use it up while the number
  // has no owner.
  const path = `/v2/captchaLoginWithCheck?phone=${PHONE}&code=${await codeFor(PHONE, 2)}`
  const [first, second] = [await ask(path), await ask(path)]
  expect([first.code, second.code]).toEqual([10012, 10012])
  const register = ({ data }: typeof first) => ask(`/v2/secretKeyRegister?secretKey=${data.secretKey}`)
  expect((await register(second)).data).toMatchObject({ phone: PHONE })
  // The second offer has been taken, so the number is somebody's. The first offer's key is
  // refused, and so is the old code, each with its own result code.
  expect([(await register(first)).code, (await ask(path)).code]).toEqual([10014, 10013])
})

test('a topic’s discussion counts each guest once, and no more than it has places for', async () => {
  const places = async (discussionsId: string) => {
    // Lin comes twice, so three requests stand for two guests.
    for (const person of [lin, lin, newcomer])
      await ask('/v2/c/topic/inviteUserSave', service.signIn(person).token, { discussionsId })
    return (await ask(`/v2/c/topic/arguDiscussDetail?discussionsId=${discussionsId}`)).data.inviteNum
  }
  expect(await places('discussion-feedback-1')).toBe(8)
  expect(await places('discussion-feedback-2')).toBe(10)
})
