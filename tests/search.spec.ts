// The catalogue's search and the tips of the past days.
import { expect, lin, test } from './support/fixtures'

const SEARCH = '/v2/c/squares/search'
const SUGGEST = '/v2/c/squares/searchPre'

test('a learner finds a resource by its suggestions, by kind and by Enter', async ({
  app,
  page,
  service,
}) => {
  await app.open('/search', { signedInAs: lin })
  const field = page.getByRole('searchbox')
  // The locator is resolved anew at each use, so it can be named here although the suggestion
  // appears after the field is filled.
  const suggestions = page.getByRole('button', { name: '查看更多 管理工具' })
  await expect(page.getByText('共225个结果')).toBeVisible()
  await expect(page.getByText('大家都在搜')).toBeVisible()

  await field.fill('授权')
  await suggestions.click()
  await expect(page.getByRole('tab', { name: '工具' })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByText('共3个结果')).toBeVisible()
  await expect(page.locator('em').first()).toHaveText('授权')

  // Enter overtakes the pause in typing: no suggestions come over the results.
  await page.clock.install()
  // The first part of the test has already asked for suggestions, so the count is taken here and
  // compared later, not expected to be zero.
  const asked = service.requestsTo(SUGGEST).length
  await field.fill('倾听')
  await field.press('Enter')
  await expect(page.getByText('共11个结果')).toBeVisible()
  // Moving the page's clock on by a second fires a suggestion timer that Enter failed to cancel.
  // Without it the next check could pass merely because it came too early.
  await page.clock.runFor(1000)
  expect(service.requestsTo(SUGGEST)).toHaveLength(asked)
  await expect(page.getByRole('tab', { name: '全部' })).toHaveAttribute('aria-selected', 'true')
})

test('results of an earlier kind stay out, and a chosen kind is kept on the way back', async ({
  app,
  page,
  service,
}) => {
  await app.open('/search', { signedInAs: lin })
  await expect(page.getByText('共225个结果')).toBeVisible()
  const release = service.hold(SEARCH)
  await page.getByRole('tab', { name: '视频' }).click()
  // The opening search is the first request and the videos' the second. Waiting for it makes sure
  // that an older answer is under way when the kind changes again.
  await expect.poll(() => service.requestsTo(SEARCH)).toHaveLength(2)
  await page.getByRole('tab', { name: '文章' }).click()
  release()
  await expect(page.getByText('共37个结果')).toBeVisible()
  const first = page.getByRole('button', { name: /一位经理的一周/ }).first()
  await first.click()
  await expect(page).toHaveURL(/lesson\?code=feedback-4/)
  const asked = service.requestsTo(SEARCH).length
  await page.goBack()
  await expect(first).toBeVisible()
  // The count was taken on the lesson's page, so an equal count means that the list came back
  // without a new search.
  expect(service.requestsTo(SEARCH)).toHaveLength(asked)
})

test('past tips go on to the last one; a guest is asked to sign in', async ({ app, page }) => {
  const tips = page.getByRole('article')
  const showLast = () => tips.last().scrollIntoViewIfNeeded()
  await app.open('/tipsPast', { signedInAs: lin })
  await expect(tips).toHaveCount(20)
  await showLast()
  await expect(tips).toHaveCount(24)
  await showLast()
  await expect(page.getByText('已经滑到底了')).toBeVisible()

  await app.open('/tipsPast', {})
  await expect(tips).toHaveCount(20)
  // For a guest, reaching the second tip is enough to be sent to sign in; a learner gets from 20
  // tips to 24.
  await tips.nth(1).scrollIntoViewIfNeeded()
  await expect(page).toHaveURL(/login\?redirect=/)
})

test('the shell gets a past tip with the bare name of its icon', async ({ app, page, service }) => {
  service.data.pastTips[0]!.originIcon = 'feedback.svg'
  await app.open('/tipsPast', { signedInAs: lin, lang: 1, shell: 'android' })
  await page.getByRole('button', { name: 'Share' }).first().click()
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'shareTips')?.data)
    .toMatchObject({ title: '今日贴士', originIcon: 'feedback.svg', link: 'tip-past-1' })
})

test('the learning history goes on behind a page without days', async ({ app, page, service }) => {
  const path = '/v1/front/learnHistory'
  // The null beside the real entry checks that a gap among a day's items does not keep the others
  // from showing.
  const day = { date: '2026-03-05', items: [null, { type: 1401, name: '授权的五个台阶' }] }
  // Prepared replies are used up in order. This one has no items but announces more, so the page
  // must go on by itself: it reports page 3, and the next request has to ask for 4.
  service.reply(path, { data: { items: [], isNext: true, page: 3 } })
  service.reply(path, { data: { items: [day], isNext: false, page: 4 } })
  await app.open('/learninghistory', { signedInAs: lin })
  await expect(page.getByText('授权的五个台阶')).toBeVisible()
  expect(service.requestsTo(path).at(-1)?.query.page).toBe('4')
})
