/*
 * Drives the case seminar page in a browser against a simulated service and checks both what is
 * shown and what was sent. One seminar is used for drafting, uploading, handing in and changing
 * minutes and for checking members in; the other for leave and sharing. The tests also write to
 * `service.data` directly, which plays the part of a colleague working at the same time. Order
 * matters throughout: attendance is refused until minutes exist, and the expected request counts
 * include the earlier steps of the same test.
 */
import { Buffer } from 'node:buffer'
import { expect, lin, newcomer, test } from './support/fixtures'

const SEMINAR = '/v2/operation/seminar'
const USER_SEMINAR = '/v2/operation/userSeminar'
const IN_CAMP = 'activityId=camp-managers'
const HELD = `/caseGroupTeamActionDiscussDetail?seminarId=seminar-case&${IN_CAMP}`
const NEXT = `/caseGroupTeamActionDiscussDetail?seminarId=seminar-case-next&${IN_CAMP}`

const photo = (name: string, size = 2000) => ({ name, mimeType: 'image/png', buffer: Buffer.alloc(size, 1) })

test('a group hands in its minutes, then checks in who was there', async ({ app, page, service }) => {
  const seminar = service.data.caseSeminars.find(({ seminarId }) => seminarId === 'seminar-case-next')!
  // The clock has to be installed before the page opens, so that the page's timers run on it. It
  // keeps ticking normally until `pauseAt` below.
  await page.clock.install()
  await app.open(NEXT, { signedInAs: lin })
  const chen = page.getByRole('checkbox', { name: /陈也/ })
  // `click` rather than `check`, because `check` itself fails when the box stays unticked, which
  // is the result wanted here.
  await chen.click()
  await expect(page.getByText('请先提交研讨记录')).toBeVisible()
  await expect(chen).not.toBeChecked()

  const submit = page.getByRole('button', { name: '提交' })
  const picker = page.getByLabel('上传附件')
  const text = page.locator('[contenteditable]')
  // 16 characters × 300 = 4800. Text alone leaves the button disabled; the same text goes through
  // later, once files are attached.
  const long = '先说清谁来定，再说清什么时候定。'.repeat(300)
  await text.fill(long)
  await expect(submit).toBeDisabled()
  // 10 × 1024 × 1024 = 10,485,760 bytes: a file of exactly this size is already expected to be
  // turned away.
  await picker.setInputFiles(photo('large.png', 10 * 1024 * 1024))
  await expect(page.getByText('上传文件不能大于10M')).toBeVisible()
  // One upload at a time, each awaited by its name, which is shown with digits added before
  // `.png`. The fourth file fills the quota and disables the picker.
  for (const name of ['a', 'b', 'c', 'd']) {
    await picker.setInputFiles(photo(`${name}.png`))
    await expect(page.getByRole('button', { name: new RegExp(`^${name}\\d+\\.png$`) })).toBeVisible()
  }
  await expect(picker).toBeDisabled()
  await page.getByRole('button', { name: /^删除 b/ }).click()

  // What is written outlives the page, a refusal, and what others of the group do meanwhile.
  await page.reload()
  await expect(text).toHaveText(long)
  const path = `${SEMINAR}/oneCaseSeminarSummarySave`
  // This refusal answers one request only, so the next submit reaches the real handler.
  service.reply(path, { code: 10002, message: '请稍后再试' })
  await submit.click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await submit.dblclick()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(submit).toBeHidden()
  // One refused save plus one for the double click: a second click that got through would make
  // three.
  const saves = service.requestsTo(path)
  expect(saves).toHaveLength(2)
  expect(saves[1]!.body).toMatchObject({ seminarId: 'seminar-case-next', groupId: 'group-lighthouse' })
  expect(seminar.seminarSummary).toContain(long)
  // Names carry added digits, so only first letters are compared; `b` was deleted before the
  // reload and must not return.
  expect(seminar.seminarSummaryFile?.map(({ fileName }) => fileName![0])).toEqual(['a', 'c', 'd'])

  // A change begins with what others have written meanwhile.
  seminar.seminarSummary = '<p>同事补充了一句</p>'
  await page.getByRole('button', { name: '修改' }).click()
  await expect(text).toHaveText('同事补充了一句')
  await text.fill('改了一半')
  service.reply(`${USER_SEMINAR}/oneCaseAttendSave`, { code: 10002, message: '现在不行' })
  await chen.click()
  await expect(page.getByText('现在不行')).toBeVisible()
  await expect(chen).not.toBeChecked()
  // Stops the page's time at a point ahead of it, so that the delay after a check-in can be
  // measured exactly.
  await page.clock.pauseAt(Date.now() + 2000)
  const loads = () => service.requestsTo(`${SEMINAR}/oneCaseSeminarDetail`)
  // Each first "提交" has asked whether somebody was faster.
  await expect.poll(loads).toHaveLength(6)
  await chen.click()
  await expect.poll(() => service.requestsTo(`${USER_SEMINAR}/oneCaseAttendSave`)).toHaveLength(2)
  // The service counts it a moment later.
  await page.clock.runFor(900)
  // 900 ms after the check-in the details have not been read again. The seventh load comes only
  // once time runs on, and it must leave the half-written text alone.
  expect(loads()).toHaveLength(6)
  await page.clock.resume()
  await expect(chen).toBeDisabled()
  await expect(chen).toBeChecked()
  await expect.poll(loads).toHaveLength(7)
  await expect(text).toHaveText('改了一半')
  // Skips the first request, which was the refused one. The query names the member who was ticked,
  // not the one signed in.
  const [, checkIn] = service.requestsTo(`${USER_SEMINAR}/oneCaseAttendSave`)
  expect(checkIn!.query).toEqual({
    seminarId: 'seminar-case-next',
    userId: 'user-chenye',
    activityId: 'camp-managers',
  })
})

test('minutes that a colleague has handed in meanwhile come into the box, and nobody overwrites them unseen', async ({
  app,
  page,
  service,
}) => {
  const seminar = service.data.caseSeminars.find(({ seminarId }) => seminarId === 'seminar-case-next')!
  await app.open(NEXT, { signedInAs: lin })
  const submit = page.getByRole('button', { name: '提交' })
  const text = page.locator('[contenteditable]')
  await text.fill('我的记录')
  await page.getByLabel('上传附件').setInputFiles(photo('mine.png'))
  await expect(page.getByRole('button', { name: /^mine/ })).toBeVisible()
  Object.assign(seminar, {
    seminarSummary: '<p>同事的记录</p>',
    seminarSummaryFile: [{ fileName: 'theirs.png', fileUrl: '/storage/theirs.png' }],
  })
  // Coming back to the page brings them along, and shows nothing of them yet.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.waitForLoadState('networkidle')
  // This submit saves nothing: it puts the colleague's text before one's own and leaves the
  // service unchanged. Only the next one sends the merged minutes.
  await submit.click()
  await expect(page.getByText('已有组员提交研讨记录')).toBeVisible()
  await expect(text).toHaveText('同事的记录我的记录')
  expect(seminar.seminarSummary).toBe('<p>同事的记录</p>')

  await submit.click()
  await expect(submit).toBeHidden()
  // One match from each author; more would mean that a text was merged in twice.
  expect(seminar.seminarSummary?.match(/记录/g)).toHaveLength(2)
  expect(seminar.seminarSummaryFile).toHaveLength(2)

  // One's own that have arrived though the reply was lost are no colleague's.
  Object.assign(seminar, { seminarSummary: '', seminarSummaryFile: [] })
  await page.reload()
  await text.fill('第一稿')
  await page.getByLabel('上传附件').setInputFiles(photo('mine.png'))
  const path = '**/oneCaseSeminarSummarySave'
  // `fetch` lets the save reach the service, then `abort` hides the reply, so the page sees a
  // failure although the minutes are stored.
  await page.route(path, async (route) => {
    await route.fetch()
    await route.abort()
  })
  app.expectError(/ERR_FAILED/)
  await submit.click()
  await expect(page.getByText('无法连接')).toBeVisible()
  await page.unroute(path)
  await text.fill('第二稿')
  await submit.click()
  await expect(submit).toBeHidden()
  // Had the stored first draft been taken for a colleague's, this submit would have stopped to
  // merge it and `mine.png` could appear twice.
  expect(seminar.seminarSummary).toBe('<p>第二稿</p>')
  expect(seminar.seminarSummaryFile).toHaveLength(1)
})

test('members take leave, the page is shared, and outsiders only read', async ({
  app,
  page,
  service,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(HELD, { signedInAs: lin })
  await expect(page.getByRole('checkbox').first()).toHaveAccessibleName(/林一.*组长/)
  const leave = page.getByRole('button', { name: '我要请假' })
  await leave.click()
  await expect(page.getByText('请假后，无需出席研讨和提交反馈')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('button', { name: '已请假' })).toBeDisabled()
  await expect(page.getByRole('checkbox', { name: /林一.*请假/ })).toBeDisabled()
  expect(service.data.leaveTimes[lin.userId]).toBe(1)

  await page.getByRole('button', { name: '分享' }).click()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(service.address + HELD)

  await app.open(`${HELD}&planExtId=plan-managers`, {
    signedInAs: newcomer,
    stored: { client: 'FEISHUH5' },
    userAgent: 'Lark/7.1',
  })
  await expect(page.getByText('先听完，再谈挽留')).toBeVisible()
  // The pattern covers both the offer to take leave and the label shown afterwards.
  await expect(page.getByRole('button', { name: /请假/ })).toBeHidden()
  await page.getByRole('button', { name: '分享' }).click()
  await expect
    .poll(() => service.requestsTo('/v2/user/learning/shareCardData')[0]?.body)
    .toEqual({
      ...{ type: 8, seminarId: 'seminar-case', activityId: 'camp-managers' },
      planExtId: 'plan-managers',
    })
})
