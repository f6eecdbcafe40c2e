// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { finish } from '../finish'
import { itemsOf } from './paths'
import { HONOURS } from '../data/awards'
import { chen, lin, newcomer, zhou, type Person } from '../data/people'
import { finishedDays } from '../learning'
import { as, ask, service } from '../testing'

const FUTURE = '/v2/operation/communityFuture'
const COMMUNITY = '/v2/operation/community'
const LEARNING = '/v2/user/learning'

// Runs in two halves around one membership: under review, neither opening the path nor finishing
// its items has an effect that shows; once accepted, the same path opens.
test('whoever has only applied to a camp finds its path closed, and gets no badge for it', async () => {
  const modules = async () =>
    (await as(newcomer)(`${LEARNING}/getPlanMain?planPathId=path-reading`)).pathInfo.content
  await as(newcomer)(`${COMMUNITY}/joinCommunity`, { type: 2, communityOneId: 'camp-reading' })
  const [applied] = await modules()
  // The first module and its items are put in one list, so an `isPass` on either level fails the
  // test.
  expect([applied, ...applied.content].filter(({ isPass }) => isPass)).toEqual([])
  const ids = itemsOf(service.data.campPaths.filter(({ activityId }) => activityId === 'camp-reading'))
  // Finishes every item on the camp's path while the application is still under review, which is
  // what could earn a badge.
  finish(service, newcomer.userId, ...ids.map(({ itemId }) => itemId))
  expect(service.data.medals.filter(({ userId }) => userId === newcomer.userId)).toEqual([])

  service.data.memberships.find(({ userId }) => userId === newcomer.userId)!.isUnderReview = false
  // The path is asked for again, since `applied` holds the earlier answer. `toMatchObject` also
  // compares the length of arrays, so the module must have exactly two items.
  expect((await modules())[0]).toMatchObject({ isPass: 1, content: [{ isPass: 1 }, { isPass: 1 }] })
})

test('the figures of a camp agree on all of its screens', async () => {
  const learner = as(lin)
  // A post is added before anything is counted, so the figures have to take in what is written
  // while the service runs and not just the sample data.
  await as(zhou)(`${FUTURE}/addDynamic`, { oneMagId: 'munity-camp-feedback', content: '今天开始。' })
  for (const { activityId, munityId } of service.data.camps) {
    const counts = await learner(`${FUTURE}/getMunityCount?munityId=${munityId}`)
    const feed = await learner(`${FUTURE}/ugcPartList?oneMagId=${munityId}&selectType=1`)
    // The high limit brings the whole ranking in one page; with a shorter one, the sum below could
    // miss writers.
    const ranking = await learner(`${FUTURE}/munityUserDayTopPro?munityId=${munityId}&sortType=2&limit=99`)
    const written = ranking.items.reduce((sum: number, row: { speckNum: number }) => sum + row.speckNum, 0)
    // The camp's own count and the sum over its writers are both held against the feed, so a post
    // that one screen leaves out shows up here.
    expect([counts.speakNum, written]).toEqual([feed.count, feed.count])
    const classmates = await learner(`/v2/operation/communityAnnounce/userListPro?oneMagId=${munityId}`)
    expect(counts.userCount).toBe(classmates.count)

    for (const { planPathId } of service.data.campPaths.filter((path) => path.activityId === activityId)) {
      const { pathInfo } = await learner(`${LEARNING}/getPlanMain?planPathId=${planPathId}`)
      const items = pathInfo.content.flatMap(({ content }: { content: object[] }) => content)
      // `showPathItem` counts finishers among the members of the camp, so no item can have more of
      // them than the camp has users.
      for (const { ultraFinishCount } of items) expect(ultraFinishCount).toBeLessThanOrEqual(counts.userCount)
    }
  }
})

test('tasks are due when their path is', async () => {
  const { path } = await as(lin)(`${LEARNING}/getPlanBase?planCode=plan-managers`)
  for (const { planPathId, endTime } of path) {
    const { pathInfo } = await as(lin)(`${LEARNING}/getPlanMain?planPathId=${planPathId}`)
    const items = pathInfo.content.flatMap(({ content }: { content: object[] }) => content)
    for (const { dtId, teaching } of items) {
      // `showPathItem` gives a `showTime` to required items only; the others are passed over here.
      if (teaching?.showTime) expect(teaching.showTime).toBe(endTime)
      // The task's own page is asked as well, because its deadline comes from another route than
      // the path's items.
      if (dtId) expect((await as(lin)(`${LEARNING}/getDiytaskDetail?dtId=${dtId}`)).deadline).toBe(endTime)
    }
  }
})

test('others read what was handed in, as it is now', async () => {
  const feeds = {
    assignment: `${FUTURE}/ugcPartList?oneMagId=munity-camp-managers&selectType=1`,
    tool: `${FUTURE}/unitUgcList?oneId=tool-task-listening`,
  }
  // Reads both feeds as somebody else and keeps the answers of one author. An assignment holds its
  // answer in `diytask`, a tool task in its first question; entries without `finalResourcesInfo`
  // are dropped.
  const read = async () => {
    const [assignments, answers] = [await as(lin)(feeds.assignment), await as(lin)(feeds.tool)]
    return [...assignments.items, ...answers.items].flatMap(({ userId, finalResourcesInfo: on }) =>
      userId === zhou.userId && on ? [on.diytask?.answer ?? on.questions[0].answer] : [],
    )
  }
  // Saves the same answer in both places, so each expectation below covers the two routes at once.
  const save = async (answer: string, isTemp: number) => {
    const assignment = { dtId: 'task-hand-over', dtqId: 'hand-over-task', answer, isTemp }
    await as(zhou)(`${LEARNING}/userDiytaskSave`, assignment)
    const tool = { ttId: 'tool-task-listening', questions: [{ answer }], isTemp }
    await as(zhou)(`${LEARNING}/userToolTaskSave`, tool)
  }
  // With `isTemp` 1 the answer is a draft, and neither feed may show it.
  await save('草稿', 1)
  expect(await read()).toEqual([])
  await save('周报交给了小许', 2)
  await save('周报和例会都交给了小许', 2)
  // Handing in twice must leave one entry in each feed, with the second answer: two texts in all,
  // not four.
  expect(await read()).toEqual(['周报和例会都交给了小许', '周报和例会都交给了小许'])
})

test('what a team is still writing is read by its members only', async () => {
  const ids = { onecaseId: 'case-handover', themeId: 'team-one-on-ones' }
  const report = { ...ids, taskContent: '还没写完', isTemp: 1, userMembers: [] }
  await as(lin)('/v2/operation/seminar/caseTaskSave', report)
  // Reads the report in two places, on the team's page and as the last entry of the case's list,
  // since either could give the draft away.
  const read = async (person: Person) => {
    const own = await as(person)(`/v2/operation/seminar/oneCaseUserDetail?${new URLSearchParams(ids)}`)
    const all = await as(person)(`/v2/operation/seminar/oneCaseList?onecaseId=${ids.onecaseId}`)
    return [own.taskContent, all.at(-1).taskContent]
  }
  expect(await read(lin)).toEqual(['还没写完', '还没写完'])
  // Somebody outside the team gets an empty text in both places, and the calls themselves are not
  // refused.
  expect(await read(newcomer)).toEqual(['', ''])
})

test('an assessment is judged by itself, and its page knows of earlier ones', async () => {
  const stateOf = async (person: Person) => {
    const path = `${LEARNING}/getShortAnswerLatestDetail?shortAnswerId=assessment-feedback`
    return (await as(person)(path)).shortAnswerStatus
  }
  expect([await stateOf(lin), await stateOf(chen)]).toEqual([2, 0])
  // Must come before the answer is sent, so that the timer which judges it is a fake one and
  // waits. Only `setTimeout` and `Date` are replaced.
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] })
  const answer = '周报晚了一天，客户问的两个数字我没答上来。你那边卡在哪里？'
  const us = [{ oneQuestionId: 'assessment-first-words', answer }]
  await as(chen)(`${LEARNING}/questionSaveAll`, { qgId: 'assessment-feedback', us })
  // The state goes from 0 to 1 when the answer is in and to 2 once the timers have run; `done`
  // gets its entry as well.
  expect(await stateOf(chen)).toBe(1)
  vi.runAllTimers()
  const passed = { userId: chen.userId, id: 'assessment-feedback' }
  expect(service.data.done).toContainEqual(expect.objectContaining(passed))
  expect(await stateOf(chen)).toBe(2)
})

test('a camp is offered to those only who haven’t signed up, and reminds only whom it concerns', async () => {
  // Uses `ask`, whose result still has the envelope's `data`, so that an answer without data gives
  // undefined.
  const limit = async (person: Person, camp: string) =>
    (await ask(`${COMMUNITY}/joinCommunityLimit?activityId=${camp}`, service.signIn(person).token)).data?.type
  const status = async (person: Person) =>
    (await as(person)(`${COMMUNITY}/activityDetail?activityId=camp-dialogue`)).registrationStatus
  expect([await status(newcomer), await status(lin)]).toEqual([1, undefined])
  // The same camp gives the two people different types, 1 and 2, while the other camp gives `lin`
  // none at all.
  expect([await limit(newcomer, 'camp-coaching'), await limit(lin, 'camp-coaching')]).toEqual([1, 2])
  expect(await limit(lin, 'camp-dialogue')).toBeUndefined()
})

test('a sign-up that has ended is over, and who hasn’t applied isn’t being looked at', async () => {
  const status = async (person: Person, camp: string) =>
    (await as(person)(`${COMMUNITY}/activityDetail?activityId=camp-${camp}`)).registrationStatus
  expect([await status(newcomer, 'writing'), await status(lin, 'writing')]).toEqual([3, 6])
  // The membership of `lin` in the reading camp is under review, which shows as 4; `newcomer` has
  // not applied and gets 3, as for the writing camp.
  expect([await status(newcomer, 'reading'), await status(lin, 'reading')]).toEqual([3, 4])
})

test('weeks and debates open when their time comes, and a missed week keeps its last day', async () => {
  const look = async () => {
    const { path } = await as(lin)(`${LEARNING}/getPlanBase?planCode=plan-managers`)
    const { pathInfo } = await as(lin)(`${LEARNING}/getPlanMain?planPathId=path-week-1`)
    const debate = pathInfo.content[1].content.at(-1)
    // Takes the first week's end, the lock of the fourth week and the state of the debate that
    // closes the second module of week one.
    return { lastDay: path[0].endTime, isLocked: path[3].isLock === 1, isWaiting: debate.themeStatus === 2 }
  }
  const before = await look()
  expect(before).toMatchObject({ isLocked: true, isWaiting: true })
  // Moves the clock twelve days on. Only `Date` is replaced, so timers that the calls may rely on
  // go on as usual.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 12 * 24 * 60 * 60_000 })
  // The lock and the waiting must be gone, yet the first week's end has to equal the one read
  // before the clock moved.
  expect(await look()).toEqual({ lastDay: before.lastDay, isLocked: false, isWaiting: false })
})

test('only members read what a camp announces', async () => {
  const read = async (person: Person) =>
    (await as(person)('/v2/operation/communityAnnounce/announceList?oneMagId=munity-camp-reading')).count
  expect(await read(lin)).toBe(0)
  // Accepts the application in the data itself; the same question then has to give announcements
  // where it gave 0.
  service.data.memberships.find(({ activityId }) => activityId === 'camp-reading')!.isUnderReview = false
  expect(await read(lin)).toBeGreaterThan(0)
})

test('badges, certificates and points fit what was done', async () => {
  const { certificates, medals, people } = service.data
  for (const { userId } of people) {
    const first = medals.find((medal) => medal.userId === userId && medal.ubadgeId!.includes('first-steps'))
    // Takes the last entry of `finishedDays`, whose date the first badge must bear. Somebody who
    // has finished nothing has neither day nor badge, and undefined equals undefined below.
    const [day] = finishedDays(service, userId).slice(-1)
    expect(first?.addTime?.slice(0, 10)).toBe(day?.dateString.slice(0, 10))
  }
  for (const { userId, activityId, zsStatus } of certificates) {
    const owner = people.find((one) => one.userId === userId)!
    const { items } = await as(owner)(`${COMMUNITY}/getActivityFinishDetail?activityId=${activityId}`)
    // A certificate with honours is checked against the second row of the finish page, any other
    // against the first; that row must stand at 100.
    expect(items[zsStatus === HONOURS ? 1 : 0].finishRate).toBe(100)
  }
  // Collects the names of items on paths that have an `unlockTime`. The list of points must not
  // name them, as nobody can have earned points there yet.
  const locked = itemsOf(service.data.campPaths.filter(({ unlockTime }) => unlockTime)).map(
    ({ name }) => name,
  )
  const { items } = await as(lin)('/v2/user/account/scoreList?planExtId=plan-managers&limit=99')
  for (const { userResourceInfo } of items) expect(locked).not.toContain(userResourceInfo)
})
