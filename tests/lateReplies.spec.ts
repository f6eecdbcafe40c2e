// What the service answers late, or when the user has gone on, and what others have changed while a page rested.
import { chen, expect, lin, test } from './support/fixtures'

const COMMUNITY = '/v2/operation/communityFuture/munityDetail'
const POST = 'article.post'

test('what has come shows after a second, whatever else is still on its way', async ({
  app,
  page,
  service,
}) => {
  for (const post of service.data.posts)
    post.shareContent += '<span class="qvx_mention_theme" themeid="theme-meetings">会议</span>'
  // Time must be under control before the first screen opens, because the second that is measured
  // below is run by hand.
  await page.clock.install()
  // A row names the screen, a tab if one has to be chosen, the one request that is held back, and
  // what must show without its answer.
  const waits = [
    { path: '/campus', late: '/v2/operation/campus/ugcByAhaRankNew', shows: POST },
    { path: '/campus', late: COMMUNITY, shows: POST },
    { path: '/myLearningPlan?planExtId=plan-thirty-days', late: COMMUNITY, shows: POST },
    { path: '/campus', tab: '话题', late: '/v2/operation/campus/activityList', shows: POST },
    { path: '/campus', tab: '案例', late: '/v2/operation/campus/caseList', shows: POST },
    {
      path: '/group?type=1&munityId=munity-class-1',
      late: '/v2/operation/community/munityThemes',
      shows: POST,
    },
    {
      path: '/activity?activityId=camp-dialogue',
      late: '/v2/user/learning/getPlanBase',
      shows: 'text=致学员的一封信',
    },
  ]
  for (const { path, tab, late, shows } of waits) {
    // Paths come up more than once: the community is held in the second and third rows. A fixed
    // number could already be reached by earlier rounds, so the count has to grow from where it
    // stood.
    const asked = service.requestsTo(late).length
    const release = service.hold(late)
    await app.open(path, { signedInAs: lin })
    if (tab) await page.getByRole('tab', { name: tab }).click()
    await expect.poll(() => service.requestsTo(late).length, late).toBeGreaterThan(asked)
    // The second starts only once the held request is known to be on its way; otherwise it could
    // pass before the page had asked.
    await page.clock.runFor(1000)
    await expect(page.locator(shows).first(), late).toBeVisible()
    release()
  }
  // The camp begins with its community, but by now the learner reads another tab.
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click()
  // The last row leaves the camp open with its plan just released. The late answer may add the
  // community's tab but must not switch to it.
  await expect(page.getByRole('tab', { name: '社群' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '旅程' })).toHaveAttribute('aria-selected', 'true')
})

test('an answer that comes after its screen was left takes no second step back', async ({
  app,
  page,
  service,
}) => {
  await app.open('/message', { signedInAs: lin })
  await page.goto('/#/announcementList?munityId=munity-east&disabled=true&communityType=1')
  await page.getByRole('button', { name: '发布新公告' }).click()
  const content = page.getByPlaceholder('600字')
  await content.fill('周五见')
  const answer = service.hold('/v2/operation/communityAnnounce/announceSave')
  await page.getByRole('button', { name: '确认' }).click()
  // The field is locked while the announcement is being saved, so going back now is certain to
  // happen before the answer.
  await expect(content).toBeDisabled()
  await page.goBack()
  await expect(page).toHaveURL(/announcementList/)
  answer()
  await expect(page.getByText('操作成功')).toBeVisible()
  // The history runs from messages to the list to the form. One step back has been taken, so the
  // second must end at the messages. Had the late answer gone back as well, this step would lead
  // out beyond them.
  await page.goBack()
  await expect(page).toHaveURL(/#\/message$/)
})

test('a report that others hand in or grade while the phone sleeps can’t be overwritten by an old one', async ({
  app,
  page,
  service,
}) => {
  const wake = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await app.open('/teamCaseTaskDetail?onecaseId=case-handover&themeId=team-one-on-ones', { signedInAs: lin })
  const text = page.locator('[contenteditable]')
  await expect(text).toBeEmpty()

  const report = {
    ...service.data.caseReports[0]!,
    ...{ uoId: 'report-new', themeId: 'team-one-on-ones', taskContent: '<p>同事写的草稿</p>' },
    ...{ isTemp: 1, checkStatus: 0, reason: '' },
  }
  // The service keeps this very object, so later changes to `report` show in its next answer
  // without another push.
  service.data.caseReports.push(report)
  await wake()
  await expect(text).toHaveText('同事写的草稿')

  // An empty field took over the colleague's draft; from here on it holds words of one's own. With
  // `checkStatus` 1 the page shows the new state but leaves those words alone, and with 3 it shows
  // the colleague's report and offers no button to edit or submit.
  await text.fill('我再补充一句')
  Object.assign(report, { taskContent: '<p>同事交的报告</p>', isTemp: 2, checkStatus: 1 })
  await wake()
  await expect(page.getByText('待批改')).toBeVisible()
  await expect(text).toHaveText('我再补充一句')

  report.checkStatus = 3
  await wake()
  await expect(page.getByText('同事交的报告')).toBeVisible()
  await expect(page.getByRole('button', { name: /^(编辑|提交)$/ })).toHaveCount(0)
})

test('a debate that was asked for before a vote doesn’t take it back', async ({ app, page, service }) => {
  const DEBATE = '/v2/operation/campus/getThemeDetail'
  const loaded = page.waitForResponse((response) => response.url().includes(DEBATE))
  await app.open('/campusCoursetopics?themeId=debate-camera&oneId=debate-camera-1', { signedInAs: chen })
  // The answer from before the vote is kept, to be sent once more as the late reply to the next
  // request.
  const { data } = await (await loaded).json()
  let release = () => {}
  service.reply(DEBATE, { data, delay: new Promise<void>((resolve) => (release = resolve)) })
  await page.getByRole('textbox', { name: '快来分享你的想法' }).fill('看议题。')
  await page.getByRole('button', { name: '发言', exact: true }).click()
  // One request came from opening the screen, the second from the comment. The vote may follow
  // only when the second is out, or the old answer would not overlap with it.
  await expect.poll(() => service.requestsTo(DEBATE)).toHaveLength(2)

  const blue = page.getByRole('button', { name: '都开，看得见才聊得开' })
  await blue.click()
  await expect(page.getByText('投票成功')).toBeVisible()
  release()
  await expect(page.locator('article.post')).toContainText('看议题。')
  await expect(blue).toHaveAttribute('aria-pressed', 'true')
})
