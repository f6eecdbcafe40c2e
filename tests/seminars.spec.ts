/*
 * Drives the seminar screens in a browser against the sample service, from starting a discussion
 * through inviting, joining and planning to minutes, presence, leave and feedback. A test opens a
 * route as one of the sample people, acts through visible roles and texts, and then compares the
 * screen with the requests and data that the service holds. That data is live: tests change it
 * behind an open page to make the page out of date, and read it again to see what was saved.
 * Prepared replies and held answers must be set before the action that triggers the request, since
 * they apply to requests still to come. A later opening without a person goes on with the session
 * of the earlier one.
 */
import { Buffer } from 'node:buffer'
import { newMember } from '../sample-service/data/seminars'
import { chen, expect, lin, test, wang, zhou } from './support/fixtures'

const SEMINAR = '/v2/operation/seminar'
const USER_SEMINAR = '/v2/operation/userSeminar'
/**
 * The query says where a seminar was opened from, a topic or a camp. Pages hand it on: the topic's
 * id comes back as sourceExtId in posts and minutes, and in the invitation links.
 */
const IN_TOPIC = 'topicExtId=topic-feedback'
const IN_CAMP = 'activityId=camp-managers&planExtId=plan-managers'
const NEWCOMERS = `/teamActionDiscussDetail?seminarId=seminar-newcomers&${IN_TOPIC}`
const PLANNED = `/teamActionSubDiscussDetail?usId=sub-newcomers-2&${IN_TOPIC}`

/**
 * The picture is built in memory, so the upload needs no file on disk.
 */
const PICTURE = {
  name: 'board.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

test('a learner starts a discussion of a seminar, finds it on the list and takes it back', async ({
  app,
  page,
  service,
}) => {
  await app.open(NEWCOMERS, { signedInAs: lin })
  await expect(page.getByRole('heading', { name: '带新人的难处', level: 1 })).toBeVisible()
  // Other list items may be on the page, so discussions are recognised by their line about how
  // many have joined.
  const rows = page.getByRole('listitem').filter({ hasText: '人已加入' })
  await expect(rows).toHaveCount(3)
  await expect(page.getByText('带新人最怕什么都想教')).toBeVisible()

  const start = page.getByRole('button', { name: '发起研讨' })
  // The refusal brings a message of its own, but the page is expected to show its fixed words
  // about the deadline for this call. The reply serves one request, so the next start goes
  // through.
  service.reply(`${USER_SEMINAR}/userSeminarSave`, { code: 10002, message: '别的原因' })
  await start.click()
  await expect(page.getByText('研讨时间已截止')).toBeVisible()
  // The next screen takes its time.
  let sendScreen = () => {}
  // A promise's executor runs at once, so sendScreen already holds the real resolve function
  // before the route below can wait for it.
  const isDue = new Promise<void>((resolve) => (sendScreen = resolve))
  // Holding back the script of the next screen keeps the old one in place after the save, which is
  // the moment when further clicks could start a second discussion.
  await page.route(/SubDiscussDetail-.*\.js/, async (route) => {
    await isDue
    await route.continue()
  })
  await start.dblclick()
  // Two requests are the refused one and a single one for the double click.
  await expect.poll(() => service.requestsTo(`${USER_SEMINAR}/userSeminarSave`)).toHaveLength(2)
  // The save is done, but the next screen is still held back. The button must stay busy, and a
  // click on it must not save again; the list of bodies below would show a third request.
  await page.locator('main .van-button--loading').click()
  sendScreen()
  await expect(page).toHaveURL(
    /teamActionSubDiscussDetail\?topicExtId=topic-feedback&seminarId=seminar-newcomers/,
  )
  await expect(page.getByText('已加入成员(1/8）')).toBeVisible()
  expect(service.requestsTo(`${USER_SEMINAR}/userSeminarSave`).map(({ body }) => body)).toEqual([
    { seminarId: 'seminar-newcomers' },
    { seminarId: 'seminar-newcomers' },
  ])

  await page.goBack()
  // The three discussions from the start and the new one make four. The tabs then split them into
  // one joined and three created, so a discussion of one's own is not listed under those joined.
  await expect(rows).toHaveCount(4)
  await page.getByRole('tab', { name: '我参与的' }).click()
  await expect(rows).toHaveCount(1)
  await page.getByRole('tab', { name: '我创建的' }).click()
  await expect(rows).toHaveCount(3)
  await rows
    .first()
    .getByRole('button', { name: /^删除研讨/ })
    .click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(rows).toHaveCount(2)
})

test('one discussion for each group, started by its leader', async ({ app, page, service }) => {
  const route = `/groupTeamActionDiscussDetail?seminarId=seminar-one-on-one&${IN_CAMP}`
  const start = page.getByRole('button', { name: '发起研讨' })
  // This learner belongs to the group without leading it, so the page explains the rule and
  // disables the button instead of waiting for a refusal.
  await app.open(route, { signedInAs: chen })
  await expect(page.getByText('仅组长可发起研讨')).toBeVisible()
  await expect(start).toBeDisabled()

  await app.open(route, { signedInAs: lin })
  await start.click()
  await expect(page.getByText('研讨成员')).toBeVisible()
  await expect(page.getByText('组长', { exact: true })).toBeVisible()
  // The address names the camp and its plan but no group. The page has to add the learner's group
  // itself, which the body for a topic's seminar does not have.
  expect(service.requestsTo(`${USER_SEMINAR}/userSeminarGroupSave`)[0]!.body).toEqual({
    seminarId: 'seminar-one-on-one',
    groupId: 'group-lighthouse',
  })
  // Going back must show the list as it is after the start: the group has its one discussion, so
  // even the leader finds the button disabled.
  await page.goBack()
  await expect(page.getByText('你已发起研讨')).toBeVisible()
  await expect(start).toBeDisabled()
})

test('what was refused because the page is old shows as it is now', async ({ app, page, service }) => {
  const { subDiscussions } = service.data
  const row = (text: string) => page.getByRole('listitem').filter({ hasText: text })
  await app.open(NEWCOMERS, { signedInAs: lin })
  const deletion = page.getByRole('button', { name: /^删除研讨/ })
  // Of the three discussions this learner may delete just one at first.
  await expect(deletion).toHaveCount(1)
  // Someone joins in the service's data without the page being told. The page still offers the
  // deletion, the service refuses it, and the page must then load the row again: two members, and
  // no deletion any more.
  subDiscussions.find(({ usId }) => usId === 'sub-newcomers-3')!.members.push(newMember(chen))
  await deletion.click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(row('2人已加入')).toBeVisible()
  await expect(deletion).toHaveCount(0)

  // The page is loaded while the group has no discussion yet; the one pushed below makes it out of
  // date.
  await app.open(`/groupTeamActionDiscussDetail?seminarId=seminar-one-on-one&${IN_CAMP}`)
  await expect(page.getByText('暂无研讨')).toBeVisible()
  const started = { seminarId: 'seminar-one-on-one', members: [{ ...newMember(lin), isCreater: 1 }] }
  // An existing discussion lends the remaining fields. The spread of started comes later and so
  // replaces seminar and members, and the id is set last to keep the copy apart from its model.
  subDiscussions.push({ ...subDiscussions[0]!, ...started, usId: 'started' })
  // The group already has its discussion by now, so this start cannot add one. The page has to
  // show the existing row and the note instead.
  await page.getByRole('button', { name: '发起研讨' }).click()
  await expect(row('1人已加入')).toBeVisible()
  await expect(page.getByText('你已发起研讨')).toBeVisible()
})

test('a seminar is written about and shared', async ({ app, page, service, context }) => {
  // Reading the clipboard from a script needs the browser's permission, so it is granted before
  // the page opens.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText())
  await app.open(NEWCOMERS, { signedInAs: lin })
  await page.getByRole('button', { name: '快来分享你的想法' }).click()
  await page.getByRole('textbox').fill('先问，再教。')
  await page.getByRole('button', { name: '发布' }).last().click()
  await expect(page.locator('article.post').first()).toContainText('先问，再教。')
  // The two spreads merely group the fields; they merge into one flat object. The source type goes
  // out as text here, while the minutes send it as a number.
  expect(service.requestsTo(`${SEMINAR}/seminarRootSave`)[0]!.body).toMatchObject({
    ...{ comment: '先问，再教。', oneId: 'seminar-newcomers', targetType: 3, isAsk: 2 },
    ...{ sourceType: '1501', sourceExtId: 'topic-feedback' },
  })
  await page.getByRole('tab', { name: '导师Aha' }).click()
  await expect(page.getByText('暂无内容')).toBeVisible()
  // The last list request belongs to the chosen tab. Values from a query are text, so the numbers
  // are compared as strings, and toEqual also rules out further parameters.
  expect(service.requestsTo(`${SEMINAR}/seminarUgcList`).at(-1)!.query).toEqual({
    ...{ page: '1', limit: '20', sort: '1', onlyCurrent: '2' },
    ...{ oneId: 'seminar-newcomers', selectType: '7' },
  })

  await page.getByRole('button', { name: '分享', exact: true }).click()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  // The shared text is one line, a sentence, a space and the link. The pattern cuts it at the
  // space before the link so that both can be checked apart.
  const [, sentence, link] = /^(.*) (http.*)$/.exec(await clipboard())!
  expect(sentence).toBe('同学你好，林一给你发来一封邀请函，邀请你进入澜屿知行参与研讨')
  const { searchParams } = new URL(link!)
  // The link leads through another address and carries the seminar's route in its redirect
  // parameter. Reading it through searchParams undoes the encoding, so the route's own question
  // mark and ampersands must have survived.
  expect(searchParams.get('redirect')).toBe(`${NEWCOMERS}&origin=share`)
  const [shared] = service.data.shares
  expect(shared).toMatchObject({ toolbarCode: 1227, oneExtId: 'seminar-newcomers' })
  // The id in the link must be the one recorded with the service, otherwise a visit could not be
  // matched to this share.
  expect(searchParams.get('shareClickId')).toBe(shared!.shareClickId)
})

test('the initiator plans a discussion and brings people in', async ({ app, page, service, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(PLANNED, { signedInAs: lin })
  // This is the service's own object and not a copy, so reading it later shows what the page has
  // saved.
  const planned = service.data.subDiscussions.find(({ usId }) => usId === 'sub-newcomers-2')!
  // The start is copied before the edit, because the object itself changes with a save.
  const { startTime } = planned

  await page.getByRole('button', { name: '编辑 研讨时间' }).click()
  await page.getByRole('button', { name: /^请选择开始时间/ }).click()
  // Confirming the picker without touching it must keep the planned time exactly. The hidden
  // picker is awaited first, because the comparison after it reads the value once and does not
  // retry.
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('button', { name: /^请选择开始时间/ })).toBeHidden()
  expect(planned.startTime).toBe(startTime)
  await page.getByRole('button', { name: '编辑 研讨地点' }).click()
  await page.getByRole('textbox').fill('线上会议 100 200')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('线上会议 100 200')).toBeVisible()

  // The exact name is needed: the buttons for time and place begin with the same word.
  await page.getByRole('button', { name: '编辑', exact: true }).click()
  await page.getByRole('button', { name: '删除 沈一鸣' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  // Five members were there, as another test sees on the same discussion, and one removal leaves
  // four of eight. The initiator gets no button to remove themselves.
  await expect(page.getByText('已加入成员(4/8）')).toBeVisible()
  await expect(page.getByRole('button', { name: '删除 林一' })).toBeHidden()
  await page.getByRole('button', { name: '保存' }).click()

  const invite = page.getByRole('button', { name: '邀请成员' })
  await invite.click()
  await page.getByRole('button', { name: '复制链接' }).click()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  // The copied link opens the invitation page directly, keeps the topic and adds the mark of a
  // share. The picture made in the shell carries the same route without that mark.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    `${service.address}/teamActionDiscussInvitation?usId=sub-newcomers-2&${IN_TOPIC}&origin=share`,
  )
  await invite.click()
  await page.getByRole('button', { name: '邀请同学' }).click()
  // Who has been invited before stays on the list but cannot be ticked again, so the request below
  // names just the newly ticked person.
  await expect(page.getByRole('checkbox', { name: /周晓.*已被邀请/ })).toBeDisabled()
  await page.getByRole('checkbox', { name: /王瑾/ }).check()
  // Inviting a whole group belongs to camps; the next test finds this button there.
  await expect(page.getByRole('button', { name: '邀请小组' })).toBeHidden()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('已成功向被邀请同学发送邀请通知')).toBeVisible()
  expect(service.requestsTo(`${SEMINAR}/sendSeminarInvite`)[0]!.body).toEqual({
    userList: [{ enterpriseUserId: wang.enterpriseUserId, userId: wang.userId }],
    usId: 'sub-newcomers-2',
  })
})

test('in a camp, a whole group is invited', async ({ app, page, service }) => {
  await app.open(`/teamActionDiscussDetail?seminarId=seminar-one-on-one&${IN_CAMP}`, { signedInAs: lin })
  await page.getByRole('button', { name: '发起研讨' }).click()
  await page.getByRole('button', { name: '邀请成员' }).click()
  await page.getByRole('button', { name: '邀请同学' }).click()
  await page.getByRole('button', { name: '邀请小组' }).click()
  await expect(page.getByText('你的小组: 灯塔小组')).toBeVisible()
  // The member list behind the group's sheet has a button of the same name, so the last one is
  // taken.
  await page.getByRole('button', { name: '确定' }).last().click()
  await expect(page.getByText('已成功向被邀请同学发送邀请通知')).toBeVisible()
  // The discussion was started a moment ago and the service puts it first, so its id is read from
  // there.
  const { usId } = service.data.subDiscussions[0]!
  const [invitation] = service.requestsTo(`${SEMINAR}/sendSeminarInvite`)
  // A group's invitation has the group's id in place of a list of users.
  expect(invitation!.body).toEqual({ usId, groupId: 'group-lighthouse' })
})

test('minutes survive a reload and a refusal; then presence is marked', async ({ app, page, service }) => {
  const ended = service.data.subDiscussions.find(({ usId }) => usId === 'sub-newcomers-2')!
  await app.open(PLANNED, { signedInAs: lin })
  const upload = page.getByRole('button', { name: '上传研讨记录' })
  await upload.click()
  const text = page.getByRole('textbox', { name: /^请将研讨中每位成员/ })
  // The sentence has 14 characters, so 350 repeats make 4900: minutes of a length that must come
  // through the draft, the reload and the save uncut.
  const long = '每个人都带来了一个真实例子。'.repeat(350)
  await text.fill(long)
  await page.getByLabel('图片').setInputFiles(PICTURE)
  await expect(page.getByRole('button', { name: '删除' })).toBeVisible()

  // The phone's back gesture only hides the sheet.
  await page.goBack()
  await expect(text).toBeHidden()
  await upload.click()
  await expect(text).toHaveValue(long)
  // A reload drops what the page holds in memory, so text and picture can come back only from a
  // draft kept in the browser.
  await page.reload()
  await upload.click()
  await expect(text).toHaveValue(long)
  await expect(page.getByRole('button', { name: '删除' })).toBeVisible()
  // After the refusal the sheet must still hold everything, as the next submit sends it without
  // any new input.
  service.reply(`${SEMINAR}/seminarSummarySave`, { code: 10002, message: '请稍后再试' })
  const submit = page.getByRole('button', { name: '提交' })
  await submit.click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await submit.dblclick()
  await expect(text).toBeHidden()
  const saves = service.requestsTo(`${SEMINAR}/seminarSummarySave`)
  // One request was refused and one accepted; the double click must not add a third.
  expect(saves).toHaveLength(2)
  expect(saves[1]!.body).toMatchObject({
    ...{ comment: long, oneId: 'sub-newcomers-2', seminarType: 1, onlyCurrent: 2, targetType: 1 },
    ...{ sourceType: 1501, sourceExtId: 'topic-feedback', isAsk: false },
  })
  // The picture was chosen once, then restored from the draft and submitted twice, yet it may be
  // stored just once.
  expect(ended.pictures).toHaveLength(1)

  // With the minutes in, nobody can be invited any more, and the members can be marked as present.
  await expect(page.getByRole('button', { name: '邀请成员' })).toBeHidden()
  const zhouWasThere = page.getByRole('checkbox', { name: '周晓' })
  service.reply(`${USER_SEMINAR}/attendSave`, { code: 10002, message: '现在不行' })
  await zhouWasThere.click()
  await expect(page.getByText('现在不行')).toBeVisible()
  // The mark must be taken back when the service refuses it, or the page would show a presence
  // that was not saved.
  await expect(zhouWasThere).not.toBeChecked()
  await zhouWasThere.click()
  await expect.poll(() => ended.members.find(({ userId }) => userId === zhou.userId)?.isAttend).toBe(1)
  await expect(zhouWasThere).toBeChecked()
  // A saved presence is final, so the box is ticked and locked.
  await expect(zhouWasThere).toBeDisabled()
})

test('minutes can be uploaded as soon as enough have joined, also from a page that was open before', async ({
  app,
  page,
  service,
}) => {
  // The 502 is part of the test, so its error in the browser is announced beforehand.
  app.expectError(/502/)
  const detail = `${USER_SEMINAR}/userSeminarDetail`
  const one = service.data.subDiscussions.find(({ usId }) => usId === 'sub-newcomers-3')!
  await app.open(`/teamActionSubDiscussDetail?usId=${one.usId}&${IN_TOPIC}`, { signedInAs: lin })
  const upload = page.getByRole('button', { name: '上传研讨记录' })
  const text = page.getByRole('textbox', { name: /^请将研讨中每位成员/ })
  await upload.click()
  await expect(page.getByText('本次研讨要求至少4人')).toBeVisible()

  // One member and three more reach the required four. Only the service knows it, so the open page
  // has to ask again when the button is pressed.
  one.members.push(...[chen, zhou, wang].map((person) => newMember(person)))
  service.reply(detail, { status: 502 })
  await upload.click()
  await expect(page.getByText('无法连接')).toBeVisible()
  const asked = service.requestsTo(detail).length
  // While the answer is held, the sheet must stay closed and the second click must not ask again:
  // one request more than before, not two.
  const release = service.hold(detail)
  await upload.dblclick()
  await expect(text).toBeHidden()
  release()
  await expect(text).toBeVisible()
  expect(service.requestsTo(detail)).toHaveLength(asked + 1)

  // The minutes that were written elsewhere meanwhile are there to be changed.
  await page.getByRole('button', { name: '取消' }).click()
  one.summary = '在电脑上写的记录。'
  await upload.click()
  await expect(text).toHaveValue(one.summary)
})

test('members take leave, or give feedback once', async ({ app, page, service }) => {
  await app.open(`/groupTeamActionSubDiscussDetail?usId=sub-delegation-1&${IN_CAMP}`, { signedInAs: lin })
  const leave = page.getByRole('button', { name: '请假', exact: true })
  await leave.click()
  await expect(page.getByText('你还有2次请假机会')).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  // Cancelling the question must not use up a leave.
  expect(service.requestsTo(`${USER_SEMINAR}/leaveSave`)).toHaveLength(0)
  // The page still believes that two leaves remain, so it asks as before and the service is the
  // one to refuse. With one leave left the same steps succeed.
  service.data.leaveTimes[lin.userId] = 0
  await leave.click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('请假次数不足')).toBeVisible()
  service.data.leaveTimes[lin.userId] = 1
  await leave.click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('button', { name: '已请假' })).toBeDisabled()
  await expect(page.getByText('本次研讨你已请假，无需进行反馈')).toBeVisible()

  await app.open(`/teamActionSubDiscussDetail?usId=sub-newcomers-1&${IN_TOPIC}`)
  await page.getByRole('button', { name: '立即反馈' }).click()
  const submit = page.getByRole('button', { name: '提交' })
  // The radios of different questions share their names, so first and last pick the first and the
  // last rating question.
  await page.getByRole('radio', { name: '5 / 5' }).first().check()
  await page.getByRole('radio', { name: '4 / 5' }).last().check()
  // Both ratings are given but the text is missing, which is enough to keep the form from being
  // sent.
  await expect(submit).toBeDisabled()
  await page.getByRole('textbox').fill('把原因写在任务前面。')
  await submit.click()
  await expect(page.getByText('把原因写在任务前面。')).toBeVisible()
  await expect(page.getByRole('button', { name: '立即反馈' })).toBeHidden()
  const { body } = service.requestsTo(`${USER_SEMINAR}/feedbackSave`)[0]!
  expect(body).toMatchObject({ usId: 'sub-newcomers-1', type: 1 })
  // The answers must come in the order of the questions: the ratings 5 and 4, then the text.
  expect((body.data as { answer: unknown }[]).map(({ answer }) => answer)).toEqual([
    5,
    4,
    '把原因写在任务前面。',
  ])
})

test('hosts share and plan in their own ways', async ({ app, page, service }) => {
  await app.open(PLANNED, { signedInAs: lin, stored: { client: 'FEISHUH5' }, userAgent: 'Lark/7.1' })
  const calendar = await page.getByRole('link', { name: '创建飞书日程' }).getAttribute('href')
  // Ten digits are Unix seconds; a time in milliseconds would have thirteen and fail the pattern.
  // The title is percent-encoded.
  expect(calendar).toMatch(
    /\/client\/calendar\/event\/create\?summary=%E5%B8%A6.*&startTime=\d{10}&endTime=\d{10}$/,
  )
  await page.getByRole('button', { name: '邀请成员' }).click()
  // Here the invitation goes straight to a card, with no sheet to choose from. The optional access
  // lets the poll wait while no request has come yet.
  await expect
    .poll(() => service.requestsTo('/v2/user/learning/shareCardData')[0]?.body)
    .toEqual({ type: 7, usId: 'sub-newcomers-2' })

  await app.open(PLANNED, { signedInAs: lin, shell: 'android' })
  await page.getByRole('button', { name: '邀请成员' }).click()
  // Inside the shell a link is not offered for copying; a picture is made by the shell from the
  // data it is handed.
  await expect(page.getByRole('button', { name: '复制链接' })).toBeHidden()
  await page.getByRole('button', { name: '生成图片' }).click()
  const picture = () => app.shellCalls.find(({ method }) => method === 'shareUserSeminarImage')?.data
  await expect.poll(picture).toMatchObject({
    ...{ seminarId: 'seminar-newcomers', usId: 'sub-newcomers-2', title: '带新人的难处' },
    param: `/teamActionDiscussInvitation?usId=sub-newcomers-2&${IN_TOPIC}`,
  })
})

test('a refusal closes the page; without an answer it stays as it was', async ({ app, page, service }) => {
  const path = `${USER_SEMINAR}/userSeminarDetail`
  // The first load fails and the retry gets the real answer.
  service.reply(path, { status: 502 })
  app.expectError(/502/)
  await app.open(PLANNED, { signedInAs: lin })
  await page.getByRole('button', { name: /重试/ }).click()
  await expect(page.getByText('已加入成员(5/8）')).toBeVisible()
  service.reply(path, { status: 502 })
  await page.getByRole('button', { name: '编辑 研讨地点' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  // The third request is the page reading the discussion again after the edit: failed load, retry,
  // reload. Its failure must leave the five members on the screen.
  await expect.poll(() => service.requestsTo(path)).toHaveLength(3)
  await expect(page.getByText('已加入成员(5/8）')).toBeVisible()

  // This one is refused by the service itself, unlike the 502 above, so no content may remain
  // beside the notice.
  await app.open(`/teamActionSubDiscussDetail?usId=sub-newcomers-4&${IN_TOPIC}`)
  await expect(page.getByRole('heading', { name: '暂无权限' })).toBeVisible()
  await expect(page.getByText('研讨成员')).toBeHidden()
})

const INVITATION = `/teamActionDiscussInvitation?usId=sub-newcomers-5&${IN_TOPIC}`

test('an invitation is accepted, or says why it is too late', async ({ app, page, service }) => {
  await app.open(INVITATION, { signedInAs: lin })
  await expect(page.getByText('待定')).toBeVisible()
  // A double click must accept once, as the single body below shows.
  await page.getByRole('button', { name: '接受邀请' }).dblclick()
  await expect(page.getByText('已加入成员(4/8）')).toBeVisible()
  expect(service.requestsTo(`${USER_SEMINAR}/acceptInvite`).map(({ body }) => body)).toEqual([
    { usId: 'sub-newcomers-5' },
  ])
  // The invitation has to know by now that it was accepted, and offer the way in instead.
  await page.goBack()
  await page.getByRole('button', { name: '进入研讨' }).click()
  await expect(page).toHaveURL(/teamActionSubDiscussDetail/)

  await app.open('/teamActionDiscussInvitation?usId=sub-newcomers-6')
  await page.getByRole('button', { name: '接受邀请' }).click()
  await expect(page.getByText('此次研讨席位已满，请前往校园参与其他活动。')).toBeVisible()
  await page.getByRole('button', { name: '进入校园' }).click()
  await expect(page).toHaveURL(/today/)

  await app.open('/teamActionDiscussInvitation?usId=sub-newcomers-6')
  // The reply is set after the page has loaded and before the click, so the code meets the
  // acceptance.
  service.reply(`${USER_SEMINAR}/acceptInvite`, { code: 10067 })
  await page.getByRole('button', { name: '接受邀请' }).click()
  await expect(page.getByText('此次研讨需要使用王瑾的邀请特权，已经全部被其他同学抢先试用')).toBeVisible()

  await app.open('/teamActionDiscussInvitation?usId=sub-newcomers-7')
  await expect(page.getByText('研讨已被删除')).toBeVisible()
  await expect(page.getByRole('button', { name: '接受邀请' })).toBeHidden()
})

test('a guest proves a work address and comes in with a session of the company', async ({
  app,
  page,
  service,
}) => {
  await app.open(INVITATION, { lang: 2 })
  await page.getByRole('button', { name: '接受邀请' }).click()
  const dialog = page.getByRole('dialog', { name: '请输入你的企业邮箱' })
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('请输入内容')).toBeVisible()
  // The guest types the part before the sign alone; the outbox shows that the code went to the
  // full address with the company's ending.
  await dialog.getByPlaceholder('邮箱').fill('songyu')
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  await expect(dialog.getByText(/S 后可重新获取/)).toBeVisible()
  const [sent] = service.outbox
  expect(sent).toMatchObject({ contact: 'songyu@example.com', type: 10 })
  const submit = dialog.getByRole('button', { name: '提交' })
  await dialog.getByPlaceholder('验证码').fill('000')
  await submit.click()
  await expect(page.getByText('验证码错误')).toBeVisible()
  await dialog.getByPlaceholder('验证码').fill(sent!.code)
  await submit.click()
  await expect(page.getByText('已加入成员(4/8）')).toBeVisible()

  // The first check carried the wrong code, so it is skipped and the second is looked at.
  const [, check] = service.requestsTo(`${USER_SEMINAR}/companyInviteeCheck`)
  expect(check!.body).toEqual({ number: 'songyu@example.com', code: sent!.code, usId: 'sub-newcomers-5' })
  // The check goes out without a token because there is no session yet. The acceptance after it
  // has one, so the session must have come with the successful check.
  expect(check!.headers.token).toBeUndefined()
  expect(service.requestsTo(`${USER_SEMINAR}/acceptInvite`)[0]!.headers.token).toBeTruthy()
})

test('a topic’s discussion registers its guests while there are places', async ({ app, page, service }) => {
  const route = '/teamBuildingInvitation?discussionsId=discussion-feedback-1'
  const registered = () => service.requestsTo('/v2/c/topic/inviteUserSave').map(({ body }) => body)
  const place = { topicExtId: 'topic-feedback', discussionsId: 'discussion-feedback-1' }
  const ids = ({ userId, enterpriseUserId }: typeof lin) => ({ userId, enterpriseUserId })
  await app.open(route, { signedInAs: lin })
  // Opening the page registers a signed-in visitor without any click.
  await expect.poll(registered).toEqual([{ ...place, ...ids(lin) }])
  await page.getByRole('button', { name: '前往专题' }).click()
  await expect(page).toHaveURL(/topic\?id=topic-feedback/)
  // Comparing the whole list also fixes the order: the visitor first, then wang by the time the
  // topic is open.
  expect(registered()).toEqual([
    { ...place, ...ids(lin) },
    { ...place, ...ids(wang) },
  ])

  await app.open(route, { lang: 2 })
  const dialog = page.getByRole('dialog', { name: '请输入你的企业邮箱' })
  await dialog.getByPlaceholder('邮箱').fill('songyu')
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  await expect.poll(() => service.outbox).toHaveLength(1)
  // A click beside the dialog must not close it, since the code that was just sent still has to be
  // entered there.
  await page.mouse.click(20, 60)
  await dialog.getByPlaceholder('验证码').fill(service.outbox[0]!.code)
  await dialog.getByRole('button', { name: '提交' }).click()
  await expect(dialog).toBeHidden()
  expect(service.requestsTo('/v2/c/topic/companyInviteeCheck')[0]!.body).toMatchObject({
    ...{ number: 'songyu@example.com', enterpriseEmail: 'songyu', emailSuffix: '@example.com' },
    discussionsId: 'discussion-feedback-1',
  })
  // The guest's check causes no call to inviteUserSave, so the count stays at the two from before.
  expect(registered()).toHaveLength(2)

  // Without free places the guest is told so at once and is not asked for an address.
  await app.open('/teamBuildingInvitation?discussionsId=discussion-feedback-2', { lang: 2 })
  await expect(page.getByText('研讨名额不足')).toBeVisible()
  await expect(dialog).toBeHidden()
})
