// What people have earned, written, collected and finished, and whom they know.
import type { Page } from '@playwright/test'
import { badge, medalCard } from '../sample-service/values'
import { chen, expect, lin, test, zhou } from './support/fixtures'

const HOMEPAGE = '/v2/c/homepage'
/**
 * Playwright ignores "exact" for a regular expression, so it only affects string names. There it
 * matters: '关注' must not also match '已关注', or a check on the follow state would prove nothing.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const title = (page: Page) => page.getByRole('heading', { level: 1 })
/**
 * The text may stand anywhere in the row, so a name is enough to find it whatever else the row
 * shows.
 */
const row = (page: Page, text: string) => page.getByRole('listitem').filter({ hasText: text })

test('a badge is shared as a picture: browsers show it, shells take it', async ({ app, page, service }) => {
  // Installed before the page is opened, so that timers set while it loads are already ones that
  // runFor can move.
  await page.clock.install()
  await app.open(`/medalList?enterpriseUserId=${lin.enterpriseUserId}`, { signedInAs: lin })
  await expect(title(page)).toHaveText('我的徽章(6)')
  await button(page, /第一步/).click()
  await expect(title(page)).toHaveText('第一步完成第一课')
  // Only the form of the date is checked, such as 2024年03月05日 获得, so the test holds whatever day
  // the badge was earned.
  await expect(page.getByText(/^\d{4}年\d\d月\d\d日 获得$/)).toBeVisible()

  // After a failure the next tap tries again.
  service.reply(`${HOMEPAGE}/medalShare`, { code: 10002 })
  // This tap meets the refusal set above, which serves one request; the later taps get the normal
  // answer of the sample service.
  await button(page, '分享一下').click()
  // Waits until the refused request has gone out. Otherwise the next tap might come too early and
  // use up the refusal itself.
  await expect.poll(() => service.requestsTo(`${HOMEPAGE}/medalShare`)).toHaveLength(1)
  // The whole address, with the service's own in front, because the same value is used to
  // intercept the load, to check the image source and to check what the shell is handed.
  const picture = service.address + medalCard(badge('first-steps'), '第一步', '完成第一课', '林一')
  // Aborts one load only. The second failure is thus a picture that can't be fetched although the
  // service answered, and the round after it succeeds.
  await page.route(picture, (route) => route.abort(), { times: 1 })
  app.expectError(/ERR_FAILED/)
  const overlay = page.getByRole('dialog')
  // The clock is moved only once 生成中 is on show. Time run before that would pass without reaching
  // the timers that start with the overlay.
  const generate = async () => {
    await button(page, '分享一下').click()
    await expect(overlay.getByText('生成中')).toBeVisible()
    await page.clock.runFor(2000)
  }
  await generate()
  await expect(page.getByText('无法连接，请稍后再试')).toBeVisible()
  // The message comes first and the overlay goes a little later, so another second of page time is
  // run before it is expected to be gone.
  await page.clock.runFor(1000)
  await expect(overlay).toBeHidden()
  await generate()
  await expect(overlay.locator('img')).toHaveAttribute('src', picture)
  await expect(overlay.getByText('长按保存后分享给好友')).toBeVisible()

  await app.open('/medalDetail?ubadgeId=badge-first-steps', { signedInAs: lin, shell: 'ios' })
  await button(page, '分享一下').click()
  // A function and not a list, so that each poll filters the calls made up to then.
  const shares = () => app.shellCalls.filter(({ method }) => method === 'share')
  // An array given to toMatchObject must match in length too, so exactly one share is allowed,
  // while its data may hold further fields.
  await expect.poll(shares).toMatchObject([
    {
      data: {
        title: '',
        link: '',
        imgUrl: picture,
        xapi: { object: picture, objectNameCN: '第一步完成第一课' },
      },
    },
  ])
  // In the shell the picture is handed over and no overlay is left to save it from.
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('awards of others and in English; certificates stay Chinese', async ({ app, page, service }) => {
  // Fixes the award time of every medal before the page asks for it, so the date can be checked
  // word for word: 2024-03-05 becomes Mar 05, 2024.
  service.data.medals.forEach((medal) => (medal.addTime = '2024-03-05 10:00:00'))
  await app.open('/medalDetail?ubadgeId=badge-first-steps', { signedInAs: lin, lang: 1 })
  await expect(page.getByText('Obtained on Mar 05, 2024', { exact: true })).toBeVisible()
  // The language isn't given again. The English text expected next shows that it lasts from one
  // open to the next.
  await app.open('/medalDetail?ubadgeId=badge-first-steps-chenye')
  await expect(page.getByText('Chen Ye Obtained on Mar 05, 2024')).toBeVisible()
  // toBeHidden also passes for an element that doesn't exist yet. The wait for the text above
  // makes sure that the badge is already on show.
  await expect(title(page)).toBeHidden()
  await expect(button(page, 'Share')).toBeHidden()

  await app.open(`/certificateList?enterpriseUserId=${lin.enterpriseUserId}`)
  await expect(title(page)).toHaveText('我的证书(2)')
  // Exact, since 优秀结业证书 contains this text as well and both certificates are in the list.
  await expect(page.getByText('结业证书', { exact: true })).toBeVisible()
  await button(page, /优秀结业证书/).click()
  await button(page, '分享一下').click()
  await expect(page.getByRole('dialog').getByText('Press and hold to save')).toBeVisible()
})

test('members are found by name, followed and no longer', async ({ app, page, service }) => {
  await app.open('/myClassmate?type=6&oneMagId=topic-1&classmateType=7', { signedInAs: lin })
  await expect(title(page)).toHaveText('成员')
  // One button in the learner's own row: nobody is offered to follow themselves.
  await expect(row(page, '林一').getByRole('button')).toHaveCount(1)

  await page.getByPlaceholder('查找成员').fill('周晓')
  await button(page, '搜索').click()
  // When the others have gone, the answer to the search is in, so the last request read below is
  // the search and not the first load.
  await expect(row(page, '陈也')).toBeHidden()
  const { query } = service.requestsTo('/v2/operation/communityAnnounce/userListMerge').at(-1)!
  // A search starts again at page 1 and keeps the type and id from the page address. Other
  // parameters may be there too.
  expect(query).toMatchObject({ page: '1', limit: '20', type: '6', oneMagId: 'topic-1', name: '周晓' })

  // Zhou follows the learner, who hasn't followed back yet.
  await button(page, '关注').click()
  await button(page, '已关注').click()
  await expect(button(page, '关注')).toBeVisible()
  // A follow that the service refuses must leave the button offering it again.
  service.reply(`${HOMEPAGE}/attention`, { code: 10002 })
  await button(page, '关注').click()
  await expect(button(page, '关注')).toBeVisible()
})

test('both counts of follows come at once; a follow changes its row only, also from somebody’s home', async ({
  app,
  page,
}) => {
  // activeId=2 opens the list of fans, yet the count of the other tab has to be there without
  // visiting it.
  await app.open(`/fansList?userId=${lin.userId}&activeId=2`, { signedInAs: lin })
  await expect(title(page)).toHaveText('我的粉丝')
  await expect(page.getByRole('tab')).toHaveText(['关注(1)', '粉丝(2)'])
  await row(page, '周晓').getByRole('button', { name: '关注' }).click()
  await expect(row(page, '周晓').getByRole('button', { name: '互关' })).toBeVisible()
  // The learner now follows 周晓 as well, but the first tab still says 1: a follow changes the row
  // and leaves the counts alone.
  await expect(page.getByRole('tab')).toHaveText(['关注(1)', '粉丝(2)'])
  await page.getByRole('tab', { name: '关注' }).click()
  await expect(title(page)).toHaveText('我的关注')
  await row(page, '陈也').getByRole('button').first().click()
  await expect(page).toHaveURL(/personalCenter/)
  // Which label is shown depends on whether 陈也 follows back. Either one means followed, and the
  // tap ends it.
  await button(page, /已关注|互关/).click()
  await expect(button(page, '关注')).toBeVisible()
  await page.goBack()
  // The list is reached by going back, not opened anew, and must show what was changed on the
  // other page.
  await expect(row(page, '陈也').getByRole('button', { name: '关注', exact: true })).toBeVisible()
})

test('who blocks somebody follows them no longer, also in the list behind', async ({ app, page }) => {
  await app.open(`/fansList?userId=${lin.userId}`, { signedInAs: lin })
  await row(page, '陈也').getByRole('button').first().click()
  await button(page, '更多').click()
  await button(page, '拉黑').click()
  await button(page, '确定').click()
  await expect(page.getByText('已拉黑')).toBeVisible()
  // Going back keeps the list that was opened before the block, which is what the next check is
  // about.
  await page.goBack()
  await expect(row(page, '陈也').getByRole('button', { name: '关注', exact: true })).toBeVisible()
})

test('blocked people are listed with what is known of their work', async ({ app, page, service }) => {
  const path = `${HOMEPAGE}/blockList`
  const people = [
    { name: '甲', enterpriseUserId: '1', userInfo: { department: '', position: '经理' } },
    { name: '乙', enterpriseUserId: '2', userInfo: { department: '', position: '' } },
  ]
  service.reply(path, { data: people })
  await app.open('/blackList', { signedInAs: lin })
  // Whole texts in order, so no further row may appear. 甲 has a position and no department, which
  // gives 甲经理; 乙 has neither and gets the substitute text.
  await expect(page.getByRole('listitem')).toHaveText(['甲经理', '乙暂无职位信息'])
  service.reply(path, { data: [] })
  await app.open('/blackList')
  await expect(page.getByText('你没有拉黑任何人')).toBeVisible()
})

test('posts by tab, of oneself and of others; only the own ones can be deleted', async ({
  app,
  page,
  service,
}) => {
  // Posts with a rootUgcId are left out of the count. The filter makes a separate array of the
  // same objects: changing one changes the service's data, while own.length stays as it was before
  // the deletion.
  const own = service.data.posts.filter(({ userId, rootUgcId }) => userId === lin.userId && !rootUgcId)
  // Turns the first post into the kind that is marked 问.
  own[0]!.type = 3
  await app.open('/myComment', { signedInAs: lin })
  await expect(page.getByRole('article').getByText('问', { exact: true })).toBeVisible()
  await expect(page.getByText(`共 ${own.length} 条内容`)).toBeVisible()
  await page.getByRole('article').first().getByRole('button', { name: '更多' }).click()
  await page.getByText('删除', { exact: true }).click()
  await button(page, '确认').click()
  await expect(page.getByText(`共 ${own.length - 1} 条内容`)).toBeVisible()

  await page.getByRole('tab', { name: '推荐' }).click()
  // The tab's list is asked for once, when the tab is first opened.
  await expect.poll(() => service.requestsTo('/v2/c/homepageFuture/getMyEssenceUgc')).toHaveLength(1)

  await app.open(`/myComment?enterpriseUserId=${chen.enterpriseUserId}`)
  await page.getByRole('tab', { name: 'Aha' }).click()
  const aha = () => service.requestsTo('/v2/c/homepageFuture/getMyAhaMoment').map(({ query }) => query)
  // toEqual on the whole list allows one request and no other parameters. The person's id must be
  // in it, or the answer would be about the viewer.
  await expect
    .poll(aha)
    .toEqual([{ page: '1', limit: '20', isAsk: '2', sortType: '1', enterpriseUserId: chen.enterpriseUserId }])
})

test('favourites open what they stand for; a tip shows its pictures', async ({ app, page, service }) => {
  await app.open('/myfavorite', { signedInAs: lin })
  await expect(page.getByRole('listitem')).toHaveCount(5)
  await button(page, /^管理贴士/).click()
  // Counted within the dialog, because the favourites behind it are list items too.
  await expect(page.getByRole('dialog').getByRole('listitem')).toHaveCount(2)
  await button(page, '关闭').click()
  await page.getByRole('tab', { name: '工具' }).click()
  await expect(page.getByRole('listitem')).toHaveCount(1)
  await button(page, /一对一面谈检查表/).click()
  await expect(page).toHaveURL(/toolDetail\?.*lessonExtId=lesson-one-on-one.*toolExtId=tool-one-on-one/)
  // Taken after the tab was opened, so the last request is the tab's own: the service selects by
  // type, not the page.
  expect(service.requestsTo('/v2/user/account/getMyCollected').at(-1)!.query.type).toBe('1104')
})

test('topics carry their counts; a finished lesson and its topic open', async ({ app, page }) => {
  await app.open(`/myCoursetopics?enterpriseUserId=${zhou.enterpriseUserId}`, { signedInAs: lin })
  // Only the form is checked, so a topic more or less in the sample data doesn't matter.
  await expect(page.getByRole('tab').first()).toHaveText(/^我创建的\(\d+\)$/)
  await expect(page.getByRole('article').first()).toBeVisible()

  await app.open('/myCompletedLesson')
  // A button inside the article leads to the topic, while the lesson's own name, tapped below,
  // leads to the lesson.
  await page.getByRole('article').first().getByRole('button', { name: '反馈与辅导' }).click()
  await expect(page).toHaveURL(/topic\?id=topic-feedback/)
  await page.goBack()
  await button(page, /如何给出建设性反馈/).click()
  await expect(page).toHaveURL(/lesson\?code=lesson-feedback/)
})
