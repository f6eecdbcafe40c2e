// @vitest-environment node
import { expect, test } from 'vitest'
import { chen, lin, newcomer, wang, zhou, type Person } from './data/people'
import { as, ask, service } from './testing'

const FUTURE = '/v2/operation/communityFuture'
const LEARNING = '/v2/user/learning'
const SEMINAR = '/v2/operation/seminar'
const MEMBERS = '/v2/operation/communityAnnounce/userListPro'

// Lin creates the team and zhou joins it, so activeNum must be 2 without anybody having approved
// anything.
test('a new team is open at once, and who joins it finds it among their own', async () => {
  const team = { themename: '午休散步', munityId: 'munity-east' }
  const { themeId } = await as(lin)(`${FUTURE}/createTeam`, team)
  await as(zhou)(`${FUTURE}/joinTeam?themeId=${themeId}`)
  const row = { theme: { themeId }, activeNum: 2 }
  for (const path of [`${FUTURE}/campThemes?type=3`, '/v2/c/homepage/getThemeList?type=2']) {
    // Only the first row is taken, so the new team has to be at the head of both lists, the one of
    // the community and the one of zhou's own.
    const [found] = (await as(zhou)(path)).items
    expect(found).toMatchObject(row)
    expect(found.theme.checkStatus).toBeUndefined()
  }
  // Seen as a team that waits for its review
  const { items } = await as(lin)(`${FUTURE}/campThemes?munityId=munity-camp-managers&themeType=4`)
  // The counterpart to the undefined checkStatus above: a team that still waits carries
  // checkStatus 1, and its row shows that to lin.
  expect(items.map(({ theme }: { theme: object }) => theme)).toContainEqual(
    expect.objectContaining({ themeId: 'theme-camp-writing', checkStatus: 1 }),
  )
})

test('a group is the same on its card, on its page and in the list of its members', async () => {
  const [card] = await as(lin)(`${FUTURE}/getMyGroup?munityId=munity-camp-managers`)
  const page = await as(lin)(`/v2/operation/community/groupDetail?groupId=${card.groupId}`)
  const { count } = await as(lin)(`${MEMBERS}?oneMagId=${card.groupId}`)
  // Three routes count the same members, and the card's number is the measure for the other two.
  expect([page.memberNum, count]).toEqual([card.memberNum, card.memberNum])

  // Its leader changes the introduction only.
  const group = await as(wang)(`${FUTURE}/munityDetail?munityId=munity-class-1`)
  const { groupId, name, avatar } = group
  // Name and avatar go back just as they were read, as the form would send them. The avatarUrl
  // compared below is derived from the stored avatar, so it would change if saving lost or altered
  // that.
  await as(wang)(`${FUTURE}/groupSave`, { groupId, name, avatar, intro: '每周三见。' })
  const saved = await as(wang)(`${FUTURE}/munityDetail?munityId=munity-class-1`)
  expect(saved).toMatchObject({ intro: '每周三见。', avatarUrl: group.avatarUrl })
})

test('members show as followed by those only who follow them', async () => {
  // Empties the list in place and leaves one entry, chen following lin. The array itself must
  // stay, because it is the state that the service reads.
  service.data.follows.splice(0, Infinity, { from: chen.userId, to: lin.userId, addTime: '' })
  const attention = async (person: Person, other: Person) => {
    const { items } = await as(person)(`${MEMBERS}?oneMagId=class-1`)
    return items.find(({ userId }: Person) => userId === other.userId).attention
  }
  // Lin looks at chen and gets 1, since lin follows nobody; chen looks at lin and gets 2. Were the
  // direction mixed up, the two numbers would be swapped.
  expect([await attention(lin, chen), await attention(chen, lin)]).toEqual([1, 2])
})

// A row holds the theme that gets the answer, the id under which people are called to it, and the
// message they should find. In the second and third rows the two ids differ, and the message must
// name the theme, not the id of the call.
test.each([
  ['theme-role', 'theme-role', { type: 113, lessonCode: 'lesson-first-team' }],
  ['debate-review', 'debate-review-1', { type: 116, themeId: 'debate-review', activityName: '华东校园' }],
  [
    'theme-meetings',
    'one-theme-meetings',
    { type: 117, themeId: 'theme-meetings', activityName: '华东校园' },
  ],
])('a call to answer %s leads to it until it is answered', async (themeId, oneId, message) => {
  const unread = async () => (await as(newcomer)(`${FUTURE}/notifyMsg`)).items
  // The sample data may hold calls for this id already, so the count is taken first and only the
  // difference is tested.
  const before = service.data.calls.filter(({ id }) => id === oneId).length
  const request = { themeId, oneId, toUserId: [newcomer.userId], endTime: '2099-01-01 18:00:00' }
  // On two phones
  for (const by of [chen, zhou]) await as(by)(`${LEARNING}/functionRazuvidaSave`, request)
  // An array given to toMatchObject must match in length too, so the calls by chen and zhou have
  // to end in a single unread message.
  expect(await unread()).toMatchObject([message])

  const { razuvidaNum } = await as(newcomer)(`${LEARNING}/themeColacallInfo?themeId=${oneId}`)
  const list = `/v2/operation/community/functionCalledUserList?themeId=${oneId}&isMentor=1`
  // Two callers, but one person called: both the number on the call and the list of those called
  // grow by one, not by two.
  expect([razuvidaNum, (await as(newcomer)(list)).count]).toEqual([before + 1, before + 1])

  // The answer names the theme only, so the service has to find the call by it even where that was
  // made under another id.
  await as(newcomer)(`${FUTURE}/themeCommentSave`, { themeId, comment: '我先听完。' })
  // Nothing at all may be left unread, which is also what the next row needs to find exactly one
  // message.
  expect(await unread()).toEqual([])
})

test('who was taken out of a discussion can be invited again', async () => {
  const usId = 'sub-newcomers-3'
  // The high limit keeps zhou on the first page; were he missing from the list, reading isInvite
  // would throw instead of giving a number.
  const isInvited = async () => {
    const { items } = await as(lin)(`${SEMINAR}/getInviteUserListBySeminar?usId=${usId}&limit=99`)
    return items.find(({ userId }: Person) => userId === zhou.userId).isInvite
  }
  await as(lin)(`${SEMINAR}/sendSeminarInvite`, { usId, userList: [zhou] })
  await as(zhou)('/v2/operation/userSeminar/acceptInvite', { usId })
  expect(await isInvited()).toBe(1)
  await as(lin)('/v2/operation/userSeminar/memberDel', { usId, userId: zhou.userId })
  // Going back from 1 to 2 is the point: an accepted invitation must not outlive the membership
  // that came of it.
  expect(await isInvited()).toBe(2)
})

// Each path ends with its search parameter left open, and the encoded key is appended to it. The
// parameter therefore has to stay last.
test.each([
  ['/v2/operation/enterpriseUser/enterpriseUserList?name='],
  ['/v2/operation/communityAnnounce/inviteUserListPro?key='],
  [`${LEARNING}/functionRazuvidaUserList?name=`],
  [`${SEMINAR}/getInviteUserListBySeminar?usId=sub-newcomers-3&key=`],
  [`${MEMBERS}?oneMagId=class-1&name=`],
])('colleagues are found by name, department and position: %s', async (path) => {
  // The language goes with the key: Chinese words are sought with '2', the Latin ones below with
  // '1', because the texts that are searched depend on it.
  const find = async (key: string, lang = '2') => {
    const { items } = await as(lin, { lang })(path + encodeURIComponent(key))
    return items.map(({ userId }: Person) => userId)
  }
  // The whole result is compared, so each key must match wang and nobody else in every one of
  // these lists.
  for (const key of ['王瑾', '人才发展', '讲师']) expect(await find(key)).toEqual([wang.userId])
  for (const key of ['wang jin', 'talent', 'lecturer']) expect(await find(key, '1')).toEqual([wang.userId])
})

test('an application is decided once, and not at all after it was taken back', async () => {
  // Uses ask instead of as, because the code of the reply is what counts here, also when the
  // request is refused.
  const decide = (cumId: string, status: number) =>
    ask('/v2/operation/community/checkJoinApply', service.signIn(lin).token, { cumId, status })
  const { members } = service.data.teamStories['team-one-on-ones']!
  // A number, not a copy of the list: members is the live array, and the length checked below is
  // that of the same array after the decisions.
  const before = members.length
  // On two phones
  for (const code of [10001, 10001]) expect(await decide('application-1', 1)).toMatchObject({ code })
  // The same approval sent twice succeeds both times but adds one member. A different decision
  // afterwards, status 3, is refused with 10002.
  expect(members).toHaveLength(before + 1)
  expect((await decide('application-1', 3)).code).toBe(10002)
  // Camp application that was cancelled
  expect((await decide('application-4', 1)).code).toBe(10002)
})

test('a discussion takes no end before its start, loses nobody who was there, and invites nobody once it is over', async () => {
  const codeOf = async (person: Person, path: string, body: object) =>
    (await ask(path, service.signIn(person).token, body)).code
  const USER_SEMINAR = '/v2/operation/userSeminar'
  const next = service.data.subDiscussions.find(({ usId }) => usId === 'sub-newcomers-2')!
  // Relies on this discussion starting at 19:00, which makes the end an hour too early. Any other
  // start would pass through replace unchanged.
  const tooEarly = next.startTime.replace('19:00', '18:00')
  const save = { usId: next.usId, endTime: tooEarly }
  expect(await codeOf(lin, `${USER_SEMINAR}/userSeminarSave`, save)).toBe(10002)

  // This discussion is over: taking out zhou, who was there, is refused with 10002, and inviting
  // wang with a code of its own, 10066.
  const usId = 'sub-newcomers-1'
  expect(await codeOf(chen, `${USER_SEMINAR}/memberDel`, { usId, userId: zhou.userId })).toBe(10002)
  expect(await codeOf(chen, `${SEMINAR}/sendSeminarInvite`, { usId, userList: [wang] })).toBe(10066)

  const own = await as(wang)(`${SEMINAR}/getMySeminar?seminarId=seminar-newcomers`)
  expect(own.map((row: { usId: string }) => row.usId)).not.toContain('sub-newcomers-7')
})

test('a group has one leader and the same members wherever it discusses', async () => {
  const { userIds } = service.data.campGroups[0]!
  const { seminarGroup } = await as(lin)(`${SEMINAR}/oneCaseSeminarDetail?seminarId=seminar-case`)
  // Order counts in this comparison, and it matters, since caseGroupOf takes the first id for the
  // leader.
  expect(seminarGroup.map(({ userId }: Person) => userId)).toEqual(userIds)
  expect(seminarGroup.filter(({ isLeader }: { isLeader: number }) => isLeader === 1)).toHaveLength(1)
})

test('the most popular posts of a group begin with the most Aha', async () => {
  const { items } = await as(lin)(`${FUTURE}/ugcList?oneMagId=munity-class-1&selectType=1&sort=2`)
  // The exact list also fixes how many posts the group shows. Here sort=2 is what showFeed
  // compares with BY_AHA.
  expect(items.map(({ ahaNum }: { ahaNum: number }) => ahaNum)).toEqual([2, 0])
})

test('who has changed their name is called so in what they did before', async () => {
  // Changes the person whom the service holds, found by id, rather than the imported constant,
  // which may be another object.
  const rename = (person: Person, displayName: string) =>
    Object.assign(
      service.data.people.find(({ userId }) => userId === person.userId)!,
      { displayName },
    )
  rename(newcomer, '许嘉嘉')
  rename(chen, '陈也也')
  const applications = await as(lin)('/v2/operation/campus/checkListMsg')
  // The application and the message were there before the renaming, so they show the new names
  // only if these are looked up when the lists are asked for.
  expect(applications.items).toContainEqual(expect.objectContaining({ userName: '许嘉嘉' }))
  const { items } = await as(lin)(`${FUTURE}/notifyMsg?limit=99`)
  const createUserData = { displayName: '陈也也' }
  expect(items).toContainEqual(expect.objectContaining({ type: 243, createUserData }))
})
