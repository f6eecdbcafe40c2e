// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { UgcPostType } from '../src/components/post/postKinds'
import { chen, lin, newcomer, PASSWORD, wang, zhou } from './data/people'
import * as data from './data/index'
import { defineArea, SampleService } from './service'
import { as, ask, service } from './testing'
import { textIn } from './values'

/**
 * Signs Lin in anew for every call and resolves with the whole reply, code included.
 */
const get = (path: string) => ask(path, service.signIn(lin).token)
const codeOf = async (path: string) => (await get(path)).code

test('signs in by any of the account names, in the language of the caller', async () => {
  const signIn = async (username: string, password: string, lang: string) => {
    // A body of `URLSearchParams` makes `fetch` send a form, not JSON.
    const body = new URLSearchParams({ username, password })
    return (
      await fetch(`${service.address}/api/v1/login`, { method: 'POST', body, headers: { lang } })
    ).json()
  }
  // Phone number, e-mail address and student id all lead to the same account. With `lang` 1 the
  // name comes back in English; with 2, the message below is Chinese.
  for (const name of [lin.phone!, lin.email!, lin.studentId])
    expect(await signIn(name, PASSWORD, '1')).toMatchObject({ code: 10001, data: { realname: 'Lin Yi' } })
  expect(await signIn(lin.phone!, 'wrong', '2')).toMatchObject({ code: 10011, message: '账号或密码错误' })
})

test('one-time codes are good once, for five minutes, and not too many are sent', async () => {
  const send = () => codeOf(`/v2/user/account/sendCode?type=1&phone=${lin.phone}`)
  const check = (code: string) => codeOf(`/v2/user/account/checkCode?type=1&phone=${lin.phone}&code=${code}`)
  const latest = () => service.outbox.at(-1)!

  await send()
  // A wrong guess doesn't use up the code: the right one still works on the next line.
  expect(await check('000000')).toBe(10013)
  expect(await check(latest().code)).toBe(10001)
  // A used code gets the same answer as a wrong one.
  expect(await check(latest().code)).toBe(10013)

  await send()
  // The entry in the outbox is changed in place, so the service itself sees a code that is six
  // minutes old, one more than its lifetime.
  latest().sentAt -= 6 * 60_000
  // The code is right and unused, so it gets past the check for wrong codes and fails by its age
  // alone.
  expect(await check(latest().code)).toBe(10014)

  // The calls in the list are awaited one by one. With the two codes above they are the third to
  // the seventh, and the seventh is refused.
  const answers = [await send(), await send(), await send(), await send(), await send()]
  expect(answers).toEqual([10001, 10001, 10001, 10001, 10010])
})

test('the storage host takes a signed form and gives the file back; it refuses every other', async () => {
  const { data: policy } = await get('/v2/user/helpFeedback/postFile')
  // Pairs in a list and not an object, because the order of the fields counts: the file has to
  // come last. The space in the key also tests that the address of the stored file is encoded
  // properly.
  const fields: [string, string | Blob][] = [
    ['name', 'note'],
    ['key', `${policy.dir}note 1.txt`],
    ['policy', policy.policy],
    ['OSSAccessKeyId', policy.accessid],
    ['callback', policy.callback],
    ['success_action_status', '200'],
    ['signature', policy.signature],
    ['file', new File(['hello'], 'note.txt', { type: 'text/plain' })],
  ]
  const upload = (pairs: [string, string | Blob][]) => {
    const body = new FormData()
    pairs.forEach(([name, value]) => body.append(name, value))
    return fetch(policy.host, { method: 'POST', body })
  }
  // Replaces one field and leaves it in its place, so a refusal comes from the value and not from
  // the order.
  const withField = (name: string, value: string) =>
    fields.map((field): [string, string | Blob] => (field[0] === name ? [name, value] : field))

  const { code, data } = await (await upload(fields)).json()
  expect(code).toBe(10001)
  expect(data.fileName).toBe(`${policy.dir}note 1.txt`)
  // Ranges count from 0 and include both ends, so bytes 1 to 2 of "hello" are "el".
  expect(await (await fetch(data.uploadUrl, { headers: { range: 'bytes=1-2' } })).text()).toBe('el')

  // Reversed, the form begins with the file. That is a malformed form, 400, while the forms below
  // are well formed but not allowed, 403.
  expect((await upload(fields.toReversed())).status).toBe(400)
  // The signature is genuine here, but the key lies outside the folder that the policy names.
  expect((await upload(withField('key', 'other/note.txt'))).status).toBe(403)
  expect((await upload(withField('signature', 'forged'))).status).toBe(403)
  // Only `Date` is replaced; real timers go on, so the request can finish. This comes last because
  // the clock stays an hour ahead, when the form that was accepted above has run out.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60 * 60_000 })
  expect((await upload(fields)).status).toBe(403)
})

const FUTURE = '/v2/operation/communityFuture'

test('what somebody writes, others find: on the campus, in debates, in teams and among their messages', async () => {
  const [xu, linyi, zhouxiao] = [as(newcomer), as(lin), as(zhou)]
  const [campus] = await xu(`${FUTURE}/campMunityByEnUser`)
  const hello = await xu(`${FUTURE}/addDynamic`, { oneMagId: campus.munityId, content: '我是许嘉' })
  // The team is one of a camp.
  await as(chen)(`${FUTURE}/themeUgcSave`, { themeId: 'theme-camp-morning' })
  const feed = await linyi(`${FUTURE}/ugcCampPartList?oneMagId=munity-east`)
  const invitation = expect.objectContaining({ type: UgcPostType.TeamInvitation })
  // `arrayContaining` ignores order and further posts, so the sample data of the campus may grow.
  expect(feed.items).toEqual(expect.arrayContaining([invitation, expect.objectContaining(hello)]))

  // A second Aha, such as from another window, changes nothing.
  for (let i = 0; i < 2; i++) {
    // Each round fetches a secret of its own, so the second Aha can't fail merely for an old
    // secret.
    const { secret } = await linyi(`${FUTURE}/ahaPreCheck`)
    await linyi(`${FUTURE}/saveAhaPro`, { ugcsetId: hello.ugcId, secret })
  }
  expect((await xu(`${FUTURE}/communityUgcDetail?ugcId=${hello.ugcId}`)).rootUgc.ahaNum).toBe(1)

  const debate = { title: '站着开会？', describes: '腿酸但是快。', redSide: '站着', blueSide: '坐着' }
  // A debate has two ids. The comment goes by `themeId`, while the vote and the detail page go by
  // `oneId`, even where the parameter is called `themeId`.
  const { themeId, oneId } = await linyi(`${FUTURE}/createDebateTheme`, {
    ...debate,
    munityId: 'munity-east',
  })
  await linyi('/v2/operation/community/debateVote', { debateId: oneId, sideType: 2 })
  const answer = await linyi(`${FUTURE}/themeCommentSave`, { themeId, comment: '坐着想得清楚。' })
  // The comment was sent without a side; 2, the blue one, comes from the vote before it. The vote
  // therefore has to come first.
  expect(answer.sideType).toBe(2)
  // Zhou hasn't voted, so `mySide` is 0 although one vote for blue is counted.
  expect(await zhouxiao(`/v2/operation/campus/getThemeDetail?themeId=${oneId}`)).toMatchObject({
    ...{ content: debate.describes, blueSideNum: 1, mySide: 0 },
  })

  const underLesson = { themename: '要不要写提纲', lessonExtId: 'lesson-one-on-one' }
  await linyi(`${FUTURE}/creatTheme`, underLesson)
  const ofLesson = `munityId=munity-east&lessonExtId=${underLesson.lessonExtId}`
  // An expected list must match in length too, so this is the only topic below the lesson.
  expect((await zhouxiao(`${FUTURE}/campThemes?${ofLesson}`)).items).toMatchObject([
    { theme: { themename: underLesson.themename } },
  ])

  const team = { themeId: 'team-one-on-ones', intro: '散步谈', endTime: '' }
  await linyi(`${FUTURE}/publishTeamAction`, team)
  // The id of the action is read from the team's story, so the test follows the sample data if it
  // changes.
  const handedIn = { ...team, ctaId: service.data.teamStories[team.themeId]!.action!.ctaId, name: '周晓' }
  // Saves three times, with the value of `isTemp` as the text: "1", "2", "2". One entry with "2"
  // must be left, so a later save replaces the earlier one instead of adding to it.
  for (const isTemp of [1, 2, 2])
    await zhouxiao('/v2/operation/seminar/themeActionSave', { ...handedIn, contentHow: `${isTemp}`, isTemp })
  const tab = await linyi(`${FUTURE}/ugcThemeWallList?themeId=${team.themeId}&selectType=9`)
  expect(tab.items).toMatchObject([{ finalResourcesInfo: { userThemeAction: { contentHow: '2' } } }])

  // The two ids belong to one topic. The notice names the topic as "theme-" plus `themeId`, which
  // gives "theme-theme-feedback".
  const themeIds = { themeId: 'theme-feedback', oneId: 'one-theme-feedback' }
  const call = { ...themeIds, toUserId: [newcomer.userId], endTime: '2030-01-01 18:00:00' }
  await as(chen)('/v2/user/learning/functionRazuvidaSave', call)
  expect((await xu(`${FUTURE}/noticeMsg`)).items[0]).toMatchObject({
    ...{ type: 113, lessonCode: 'lesson-feedback', lessonWorkshopId: 'theme-theme-feedback' },
  })
})

test('who asks to join is let in by those who decide; a graded report counts for all who signed it', async () => {
  const [xu, linyi, wangjin] = [as(newcomer), as(lin), as(wang)]
  const camps = async () => (await xu('/v2/operation/campus/joinActivity?statement=1')).activityList
  // Takes the request by the newcomer's name. If none is waiting, reading `cumId` from undefined
  // throws, so a missing request fails the test here.
  const decide = async (by: typeof xu, status: number) => {
    const { items } = await by('/v2/operation/campus/checkListMsg')
    const { cumId } = items.find(({ userName }: { userName: string }) => userName === '许嘉')
    await by('/v2/operation/community/checkJoinApply', { cumId, status })
  }
  // Nothing above asks to join: this request is already in the sample data.
  await decide(linyi, 1)
  expect(await camps()).toMatchObject([{ activityId: 'camp-managers' }])
  // Who is let in late has a group, too: without one, its seminars would keep the certificate away.
  const seminar = await xu('/v2/operation/seminar/oneCaseSeminarDetail?seminarId=seminar-case')
  // Being last in the group shows that the newcomer was added on admission.
  expect(seminar.seminarGroup.at(-1)).toMatchObject({ userId: newcomer.userId })
  await xu('/v2/operation/community/joinCommunity', { type: 2, communityOneId: 'camp-speaking' })
  // The camp is listed as soon as the request is made, before anybody has decided; status 3 below
  // takes it off the list again.
  expect(await camps()).toHaveLength(2)
  expect(await wangjin('/v2/user/account/getSystemPrompts')).toMatchObject({ applyNum: 2 })
  await decide(wangjin, 3)
  expect(await camps()).toHaveLength(1)

  // The report is graded by a timer. It has to be faked before the report is saved, since a timer
  // already started would not be run by `runAllTimers`.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const report = { onecaseId: 'case-handover', themeId: 'team-one-on-ones', taskContent: '…', isTemp: 2 }
  // Lin hands the report in and names Zhou as a member; the checks below look at Zhou, who did
  // nothing.
  await linyi('/v2/operation/seminar/caseTaskSave', { ...report, userMembers: [{ userId: zhou.userId }] })
  vi.runAllTimers()
  expect((await as(zhou)(`${FUTURE}/noticeMsg`)).items[0]).toMatchObject({
    type: 1591,
    themeId: report.themeId,
  })
  // The report also counts as done for Zhou, under the id of the case and not of the topic.
  expect(service.data.done).toContainEqual(
    expect.objectContaining({ userId: zhou.userId, id: report.onecaseId }),
  )
})

test('plans know who made them: a newcomer finds the own one, and who has left is there without a name', async () => {
  const planExtId = await as(newcomer)('/v2/selfBuild/editSelfPlan', { name: '第一个月', selfType: 1 })
  const { items } = await as(newcomer)('/v2/selfBuild/getRecommendSelfPlanHasMine')
  // Exactly one plan may be found, the newcomer's own.
  expect(items).toMatchObject([{ planExtId }])
  await as(chen)('/v2/user/account/unRegister', {})
  // Lin still finds the plan after its maker has closed the account; only the name is replaced.
  const mine = await as(lin)('/v1/selfBuild/getMineSelfPlan')
  expect(mine.items).toContainEqual(expect.objectContaining({ displayName: '某同学' }))
})

test('search finds lessons and topics by their titles', async () => {
  const { lessons, passportTopics, voxenTopics } = service.data
  // Closed lessons are left out, so nothing is claimed about finding them.
  const titles = [...lessons.filter(({ closed }) => !closed), ...passportTopics, ...voxenTopics]
  for (const { name = '' } of titles) {
    // Titles may hold characters with a meaning in an address, so the key is encoded.
    const key = encodeURIComponent(textIn(2, name))
    // The full title must bring up its own entry first, ahead of others that merely contain the
    // words.
    expect((await as(lin)(`/v2/c/squares/search?key=${key}`)).items[0].name).toBe(textIn(2, name))
  }
})

test('an action plan keeps its skill, or its topic', async () => {
  const action = { topicExtId: 'topic-delegation', content: '交出去一件事' }
  // The action is saved twice, with a lesson only the second time.
  for (const lessonExtId of ['', 'lesson-first-team'])
    await as(chen)('/v2/user/learning/abilityActionSave', { ...action, lessonExtId })
  const { items } = await as(chen)('/v2/user/learning/abilityActionList')
  // The newest comes first: the action with a lesson is listed by the lesson's name, the other by
  // its topic's.
  expect(items).toMatchObject([{ lessonName: '带好第一支团队' }, { topicName: '授权与跟进' }])
})

test('what learners have finished is in their history', async () => {
  const finished = await as(lin)('/v2/user/account/userFinishLessonList')
  const path = `/xapi/v1/front/learnHistory?userId=${lin.userId}`
  const { data } = await (await fetch(service.address + path)).json()
  const codes = finished.items[0].items.map(({ lessonCode }: { lessonCode: string }) => lessonCode)
  // The routes name the field differently, `lessonCode` and `code`, but must give the same lessons
  // in the same order. Only the first group of each is compared.
  expect(data.items[0].items.map(({ code }: { code: string }) => code)).toEqual(codes)
})

test('a finished lesson and the mentor’s report show in the skill passport', async () => {
  const learner = as(newcomer)
  const passport = () => learner('/v2/c/homepage/topicAssessLightList?typeId=-1')
  // While no topic has a level, the passport is an empty list and not a list of zeros.
  expect(await passport()).toEqual([])
  // Who closes the popup at its end hasn't gone through the lesson by that.
  await learner('/v2/user/learning/userFinishLessonRead?lessonExtId=lesson-first-team')
  expect(await passport()).toEqual([])
  const lesson = 'lessonCode=lesson-first-team&versionId=1'
  // Takes the second frame of the lesson, the one whose content has the button.
  const [, { lessonFrameId }] = await learner(`/v2/c/study/lessonFrameList?${lesson}`)
  const practice = await learner(`/v2/user/learning/getLessonMain?${lesson}&lessonFrameId=${lessonFrameId}`)
  // The button may sit at any depth, so its id is cut out of the reply's text. Without a match the
  // line throws, and the test stops here.
  const [buttonId] = /(?<="buttonId":")[^"]+/.exec(JSON.stringify(practice))!
  await learner('/v2/user/learning/buttonViewFinish', { buttonId })
  // The level of a topic without earlier certificates is the number of its skills shown so far:
  // one finished lesson gives 1.
  expect((await passport()).at(-1)).toMatchObject({ topicExtId: 'topic-team', aiMentorLevel: 1 })
  const team = await learner('/v2/c/homepage/topicAssessDetail?topicExtId=topic-team')
  // A finished lesson gives its skill level 3, the other skill stays at 0. Thus 1 is the level of
  // the topic and 3 that of the skill.
  expect(team.items).toMatchObject([{ lessonCode: 'lesson-first-team', level: 3 }, { level: 0 }])

  const reviewed = service.data.mentorConversations.find(({ turns }) => turns.some((turn) => turn.artifact))!
  // A copy under the newcomer's id joins the list; the original conversation keeps its owner.
  service.data.mentorConversations.push({ ...reviewed, userId: newcomer.userId })
  const topic = await learner('/v2/c/homepage/topicAssessDetail?topicExtId=topic-feedback')
  // The report lifts one skill to 3 and so the topic to 1. The empty objects match anything and
  // only fix the number of skills at four.
  expect(topic).toMatchObject({
    aiMentorLevel: 1,
    items: [{ lessonCode: 'lesson-feedback', level: 3 }, {}, {}, {}],
  })
})

test('codes go only to what can be a phone number or an e-mail address', async () => {
  const send = (contact: string) => codeOf(`/v2/user/account/sendCode?type=4&${contact}`)
  // In turn: too short, not beginning with 1 and a digit from 3 to 9, an e-mail address sent as a
  // phone number, no domain, and a domain without a dot.
  const wrong = ['phone=123', 'phone=23900000009', 'phone=xu@example.com', 'email=xu@', 'email=xu@example']
  // A number sent as `email` is judged as an e-mail address, though it would pass as a phone
  // number.
  for (const contact of [...wrong, 'email=13900000009']) expect(await send(contact)).toBe(10002)
  // The plus sign is written as %2B, since a bare one in a query is read as a space.
  for (const contact of ['phone=13900000009', 'phone=%2B4915112345678', 'email=xu@example.com'])
    expect(await send(contact)).toBe(10001)
})

test('a test steers what a path answers', async () => {
  const path = '/v2/c/system/getMenuList'
  // The answers queue up for the path, and each request uses up one. After the third, the service
  // answers by itself again.
  service.reply(path, { code: 10052 })
  service.reply(path, { status: 503, body: '<html>' })
  service.reply(path, { closed: true })
  expect(await codeOf(path)).toBe(10052)
  // Asked with plain `fetch`, because the status is what counts and the body isn't JSON.
  expect((await fetch(`${service.address}/api${path}`)).status).toBe(503)
  // A closed connection gives no reply at all, so the call rejects instead of resolving with a
  // code.
  await expect(get(path)).rejects.toThrow()
  expect(await codeOf(path)).toBe(10001)

  // The request is recorded when it arrives, but its answer waits until `release` is called.
  const release = service.hold(path)
  const held = codeOf(path)
  // Four requests were made above, so the held one is the fifth. Waiting for it ensures that it
  // has arrived before the hold is lifted.
  await vi.waitFor(() => expect(service.requestsTo(path)).toHaveLength(5))
  release()
  expect(await held).toBe(10001)
})

test('two areas with one path or one name of records are told apart at the start', () => {
  const notes = defineArea(({ get }) => get('/v2/notes/:id', () => undefined))
  // The paths differ only in the name of the parameter, which can't tell two requests apart; the
  // message therefore shows both as "/:".
  const books = defineArea(({ get }) => get('/v2/notes/:name', () => undefined))
  expect(() => new SampleService(data, { notes, books })).toThrow(
    '"notes" and "books" both answer GET /api/v2/notes/:',
  )
  // The exports are copied into a new object, since those of a module can't be added to. It then
  // has `posts` twice, in `diaryData` and in `postsData`.
  const doubled = Object.assign({ diaryData: { posts: [] } }, data)
  expect(() => new SampleService(doubled, {})).toThrow('"diaryData" and "postsData" both hold "posts"')
})
