// @vitest-environment node
// What people write: who is named, where it stands, and what an account leaves when it is closed.
import { expect, test } from 'vitest'
import { ResultCode } from '../src/core/service/resultCodes'
import { settings } from '../src/platform/settings'
import { chen, lin, newcomer, wang, zhou, type Person } from './data/people'
import { as, ask, service } from './testing'

const FUTURE = '/v2/operation/communityFuture'
const CAMPUS = 'munity-east'

/** Calls with one session; resolves with the whole reply. */
const phoneOf = (person: Person) => {
  // The token is taken once and kept by the returned function, so calling `phoneOf` twice for one
  // person gives two sessions side by side. The test of closed accounts needs that.
  const { token } = service.signIn(person)
  return (path: string, body?: object) => ask(path, token, body)
}

/**
 * Just the fields of a listed post that the tests here read.
 */
interface Post {
  ugcId: string
  displayName: string
  isTop: number
}
const idsOf = ({ items }: { items: Post[] }) => items.map(({ ugcId }) => ugcId)

test('below an anonymous post nobody is named, and no list tells who wrote it', async () => {
  const { ugcId } = service.data.posts.find(({ isAnonymous }) => isAnonymous === 1)!
  const thread = (viewer: Person) => as(viewer)(`${FUTURE}/communityUgcDetail?ugcId=${ugcId}`)
  await as(chen)(`${FUTURE}/replayDynamic`, { toDynamicId: ugcId, content: '我也想过' })

  // The whole reply is searched as text, so an id is found at any depth and under any field name.
  const seen = JSON.stringify(await thread(lin))
  for (const { userId, studentId, enterpriseUserId } of [zhou, wang, chen])
    for (const trace of [userId, studentId, enterpriseUserId]) expect(seen).not.toContain(trace)
  // `toEqual` allows no further field with a value, so an id beside the masked name would fail
  // here.
  const [notice] = (await as(zhou)(`${FUTURE}/munityMsgPro`)).items
  expect(notice.fromUser).toEqual({ displayName: '某同学', fromComment: { isAnonymous: 1 } })
  // One's own is still one's own.
  const own = { displayName: '某同学', studentId: chen.studentId }
  // Chen's comment was the last one added, hence `at(-1)`. The name stays masked even for its
  // writer; the student id is what marks it as one's own.
  expect((await thread(chen)).childUgc.at(-1)).toMatchObject(own)

  // Reads a list on somebody's home page through another person's eyes. The limit of 99 keeps the
  // post from being missed just because it is on a later page.
  const listed = async (viewer: Person, name: string, { enterpriseUserId }: Person) =>
    idsOf(await as(viewer)(`/v2/c/homepageFuture/${name}?limit=99&enterpriseUserId=${enterpriseUserId}`))
  expect(await listed(lin, 'getMyDynamic', zhou)).not.toContain(ugcId)
  expect(await listed(zhou, 'getMyAhaMoment', wang)).not.toContain(ugcId)
  // The counterpart of the two checks above: the post is in this list for its writer, so its
  // absence for Lin isn't due to an empty list.
  expect(await listed(zhou, 'getMyDynamic', zhou)).toContain(ugcId)
  const started = `/v2/c/homepage/getThemeList?type=1&enterpriseUserId=${zhou.enterpriseUserId}`
  const titles = [lin, zhou].map(async (viewer) => JSON.stringify(await as(viewer)(started)))
  // `Promise.all` keeps the order of the viewers: Lin, who must not find the title, then Zhou, who
  // started the topic.
  expect((await Promise.all(titles)).map((text) => text.includes('不想再做经理了'))).toEqual([false, true])
})

test('what is said in a class or a private plan is read by those only who are in it', async () => {
  const planExtId = await as(lin)('/v2/selfBuild/editSelfPlan', { name: '两个人的计划', selfType: 1 })
  await as(chen)('/v2/selfBuild/joinSelfPlan', { planExtId })
  // A plan's place has the plan's id behind "munity-"; the class is already in the sample data.
  // Both must keep the same rule.
  for (const oneMagId of [`munity-${planExtId}`, 'munity-class-1']) {
    const { ugcId } = await as(lin)(`${FUTURE}/addDynamic`, { oneMagId, content: '只说给你们听' })
    // Tries three ways to the post, in this order: the writer's home page, the feed of the place,
    // and a direct link. The link goes through `phoneOf`, whose whole reply has the code to
    // compare.
    const reads = async (viewer: Person) => {
      const home = `/v2/c/homepageFuture/getMyDynamic?enterpriseUserId=${lin.enterpriseUserId}`
      const lists = [home, `${FUTURE}/ugcList?oneMagId=${oneMagId}`].map((path) => as(viewer)(path))
      const link = await phoneOf(viewer)(`${FUTURE}/communityUgcDetail?ugcId=${ugcId}`)
      return [...(await Promise.all(lists)).map((list) => idsOf(list).includes(ugcId)), link.code === 10001]
    }
    expect(await reads(chen)).toEqual([true, true, true])
    // All three ways must be shut: a post missing from the lists but open by its link would give
    // true in the last place.
    expect(await reads(newcomer)).toEqual([false, false, false])
  }
})

test('who is blocked can’t comment; a comment on homework says on what', async () => {
  const dtId = 'task-hand-over'
  const homework = { dtId, dtqId: 'hand-over-task', answer: '周报交给了小许', isTemp: 2 }
  await as(zhou)('/v2/user/learning/userDiytaskSave', homework)
  // The post made from the homework is found by its writer and by the task's id, which it carries
  // as `oneId`.
  const { ugcId } = service.data.posts.find((post) => post.userId === zhou.userId && post.oneId === dtId)!
  const comment = async () =>
    (await phoneOf(chen)(`${FUTURE}/replayDynamic`, { toDynamicId: ugcId, content: '他怎么说？' })).code
  // Chen can comment before being blocked, so the refusal at the end comes from the block and
  // nothing else.
  expect(await comment()).toBe(10001)
  const [notice] = (await as(zhou)(`${FUTURE}/munityMsgPro`)).items
  // The notice quotes the homework's answer, so Zhou sees what the comment is about.
  expect(notice.ugcset).toEqual({ ugcId, shareContent: homework.answer })
  await as(zhou)('/v2/c/homepage/blockUser', { blockedUserId: chen.userId })
  expect(await comment()).toBe(ResultCode.NO_ACCESS)
})

test('who has a new name has it on all that was written, also in messages', async () => {
  const { ugcId } = await as(chen)(`${FUTURE}/addDynamic`, { oneMagId: CAMPUS, content: '今天学到了很多' })
  await as(zhou)(`${FUTURE}/replayDynamic`, { toDynamicId: ugcId, content: '说说看' })
  // The name changes after the comment was written. A name stored with the comment or the message
  // would still be the old one below.
  await as(zhou)('/v2/c/myInfo/updateMyInfo', { username: 'zhouxiao', realname: '周小晓' })
  const { childUgc } = await as(lin)(`${FUTURE}/communityUgcDetail?ugcId=${ugcId}`)
  expect(childUgc[0].displayName).toBe('周小晓')
  const [notice] = (await as(chen)(`${FUTURE}/munityMsgPro`)).items
  expect(notice.fromUser.displayName).toBe('周小晓')
})

test('a closed account ends on every phone; what is left of it has no name, and the others keep theirs', async () => {
  // Both sessions are opened before the account is closed; a later sign-in would prove nothing
  // about the second phone.
  const [phone, other] = [phoneOf(newcomer), phoneOf(newcomer)]
  const post = { oneMagId: CAMPUS, content: '第一天' }
  const { ugcId } = (await phone(`${FUTURE}/addDynamic`, post)).data
  await as(chen)(`${FUTURE}/replayDynamic`, { toDynamicId: ugcId, content: '一起加油' })
  // The next calls leave traces in other people's views: a follower for Lin, a request to join a
  // camp, and a piece of homework signed with a name.
  await phone('/v2/c/homepage/attention', { toUserId: lin.userId })
  await phone('/v2/operation/community/joinCommunity', { type: 2, communityOneId: 'camp-speaking' })
  const task = { themeId: 'team-one-on-ones', ctaId: 'action', name: '许嘉', job: '经理', isTemp: 2 }
  await phone('/v2/operation/seminar/themeActionSave', { ...task, contentHow: '先问，再说' })
  // The number of followers is read from two routes, which have to agree after the account is
  // closed.
  const fans = async () => [
    (await as(lin)('/v2/c/homepage/getAchieveData')).funsCount,
    (await as(lin)('/v2/c/homepage/getFunsList')).count,
  ]
  const [before] = await fans()
  await phone('/v2/user/account/unRegister', {})

  // The second phone never asked to close the account, yet its token must be refused as well.
  expect((await other(`${FUTURE}/addDynamic`, post)).code).toBe(401)
  const { rootUgc, childUgc } = await as(lin)(`${FUTURE}/communityUgcDetail?ugcId=${ugcId}`)
  expect(rootUgc).toMatchObject({ displayName: '某同学', userAvatarUrl: '', enterpriseUserId: '' })
  // The account name could hide in a field not listed above, such as an address, so the whole post
  // is searched for it.
  expect(JSON.stringify(rootUgc)).not.toContain('xujia')
  expect(childUgc[0].displayName).toBe('陈也')
  const wall = await as(lin)(`${FUTURE}/ugcThemeWallList?themeId=${task.themeId}`)
  // What was written stays and the name typed into the form is emptied: the text survives, its
  // signature doesn't.
  expect(wall.items[0].finalResourcesInfo.userThemeAction).toMatchObject({
    name: '',
    contentHow: '先问，再说',
  })
  // Both counts are measured against the one number taken before, so each must have dropped by
  // exactly one.
  expect(await fans()).toEqual([before - 1, before - 1])
  const { items } = await as(wang)('/v2/operation/campus/checkListMsg')
  // No request to join may wait under the name that closed accounts get.
  expect(items.filter(({ userName }: { userName: string }) => userName === '某同学')).toEqual([])
})

test('who leads a team hands it over before the account can be closed', async () => {
  // The check answers 2 when the account can be closed and 1 when a team has to be handed over
  // first.
  const mustHandOver = () => as(newcomer)('/v2/user/account/unRegisterCheck')
  expect(await mustHandOver()).toBe(2)
  await as(newcomer)(`${FUTURE}/createTeam`, { themename: '新人互助', munityId: CAMPUS })
  expect(await mustHandOver()).toBe(1)
})

test('the campus lists its own topics, by their present names; below a deleted one nobody can post', async () => {
  const topics = async (): Promise<{ theme: { themeId: string; themename: string } }[]> =>
    (await as(newcomer)('/v2/operation/campus/activityList?limit=99')).items
  const ofCamps = service.data.boardThemes.map(({ theme }) => theme.themeId)
  // Comparing the filtered list with an empty one makes a failure show the camp topics that
  // slipped in.
  expect((await topics()).filter(({ theme }) => ofCamps.includes(theme.themeId))).toEqual([])

  const debate = { title: '站着开会？', redSide: '站着', blueSide: '坐着' }
  const { themeId } = await as(lin)(`${FUTURE}/createDebateTheme`, { ...debate, munityId: CAMPUS })
  // The edit sends the same `themeId`, so the topic must be renamed in the list and not added a
  // second time.
  await as(lin)(`${FUTURE}/editDebateTheme`, { ...debate, themeId, title: '站着开会，还是坐着？' })
  // Index 0 also requires the newest topic to come first.
  expect((await topics())[0]!.theme.themename).toBe('站着开会，还是坐着？')

  await as(lin)(`${FUTURE}/delTheme`, { themeId })
  // The whole reply is needed here, because the code tells a deleted topic from other refusals.
  const answer = await phoneOf(chen)(`${FUTURE}/themeCommentSave`, { themeId, comment: '坐着想得清楚。' })
  expect(answer.code).toBe(ResultCode.TOPIC_DELETED)
})

test('who manages the campus may pin and recommend posts there and in camps', async () => {
  const places = [
    `${FUTURE}/munityDetail?munityId=${CAMPUS}`,
    '/v2/operation/community/activityDetail?activityId=camp-managers',
    `${FUTURE}/getMunityByResources?resourcesExtId=lesson-feedback`,
  ]
  const [mayPin, mayFeature] = [settings.UGC_PIN_POSITION_IDS, settings.UGC_FEATURE_POSITION_IDS]
  for (const place of places) {
    const [{ myPositions: own }, { myPositions: others }] = [await as(wang)(place), await as(lin)(place)]
    // Each setting lists several position ids; holding one of them is enough for that right.
    for (const ids of [mayPin, mayFeature]) expect(own.some((id: string) => ids.includes(id))).toBe(true)
    expect(others).toEqual([])
  }
})

test('a pin holds where it was set: in a topic or on the campus', async () => {
  const topic = 'theme-meetings'
  // One post stands in two places, on the campus by `oneMagId` and in the topic by `themeIds`, so
  // a pin could wrongly show in both.
  const post = { oneMagId: CAMPUS, content: '站着开', themeIds: [{ themeId: topic }] }
  const { ugcId } = await as(lin)(`${FUTURE}/addDynamic`, post)
  const campus = `${FUTURE}/ugcCampPartList?limit=99&oneMagId=${CAMPUS}`
  const wall = `${FUTURE}/ugcThemeWallList?limit=99&oneMagId=${CAMPUS}&themeId=${topic}`
  const pinnedIn = async (feed: string) =>
    (await as(lin)(feed)).items.some((shown: Post) => shown.ugcId === ugcId && shown.isTop === 1)
  // The body is the same for both places. Only the screen in the `location` tells whether the pin
  // is meant for the topic or the campus; `isTop` 1 sets it and 2 takes it off.
  const pin = (isTop: number, screen: string) =>
    as(chen, { location: `/#${screen}` })(`${FUTURE}/ugcTop`, { ugcId, oneMagId: CAMPUS, isTop })

  await pin(1, `/theme?themeId=${topic}`)
  expect([await pinnedIn(campus), await pinnedIn(wall)]).toEqual([false, true])
  // The topic's pin is removed first, so that the last check sees the campus pin alone.
  await pin(2, `/theme?themeId=${topic}`)
  await pin(1, '/campus')
  expect([await pinnedIn(campus), await pinnedIn(wall)]).toEqual([true, false])
})
