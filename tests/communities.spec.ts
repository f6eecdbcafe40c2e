/*
 * Drives a class, a group and two ranking pages in the browser as lin or chen. A test puts special
 * data or a prepared reply into service before the page asks for it, opens an address with
 * app.open, and acts by role and visible text. It then checks the screen and the address and, in
 * several tests, what requestsTo has recorded.
 */
import { chen, expect, lin, test } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
const CLASS = '/group?type=1&munityId=munity-class-1'
const GROUP = '/group?type=2&munityId=munity-class-1&groupId=group-lighthouse'

test('a class shows who it is, and its people write in its own feed', async ({ app, page, service }) => {
  // Large counts are shown in units of 10000 with one decimal: 12345 / 10000 = 1.2345, which reads
  // 1.2w below.
  service.reply(`${FUTURE}/getMunityCount`, { data: { ahaNum: 12345, speakNum: 9999 } })
  await app.open(CLASS, { signedInAs: lin })
  await expect(page.getByRole('listitem').filter({ hasText: '收获Aha' })).toContainText('1.2w')
  await page.getByRole('button', { name: '查看更多' }).click()
  await expect(page.getByRole('button', { name: '收起' })).toBeVisible()

  await expect(page.getByRole('tab')).toHaveText(['全部', '热门', '我关注的', '我的'])
  await page.getByRole('tab', { name: '热门' }).click()
  await expect(page.locator('article.post')).toHaveCount(2)
  // at(-1) picks the request caused by the last tab. toEqual also fails on an extra parameter, and
  // query values are strings, so page is '1'.
  expect(service.requestsTo(`${FUTURE}/ugcList`).at(-1)!.query).toEqual({
    page: '1',
    limit: '20',
    type: '1',
    oneMagId: 'munity-class-1',
    selectType: '1',
    sort: '2',
    ugcType: '1',
  })

  await page.getByRole('button', { name: '发布' }).click()
  await page.getByRole('button', { name: '发言' }).click()
  await page.getByRole('textbox').fill('我带一个没谈好的例子。')
  // With the composer open, several buttons can carry this name; the one that sends comes last in
  // the document.
  await page.getByRole('button', { name: '发布', exact: true }).last().click()
  await expect(page.locator('article.post').first()).toContainText('我带一个没谈好的例子。')
  expect(service.requestsTo(`${FUTURE}/addDynamic`)[0]!.body).toMatchObject({
    targetType: 1,
    oneMagId: 'munity-class-1',
  })

  await page.getByRole('button', { name: '同学已加入' }).click()
  // The address drops the munity- prefix: munity-class-1 turns into class-1.
  await expect(page).toHaveURL(/myClassmate\?oneMagId=class-1&groupId=class-1&.*classmateType=4&type=3/)
})

test('a class keeps its posts from those without a place in it', async ({ app, page, service }) => {
  const detail = { munityId: 'munity-class-1', name: '新任经理一班', user: {} }
  service.reply(`${FUTURE}/munityDetail`, { data: detail })
  await app.open(CLASS, { signedInAs: lin })
  await expect(page.getByRole('button', { name: '发布' })).toBeVisible()
  await expect(page.getByRole('tab')).toHaveCount(0)
  // The empty user in the detail must not overwrite the signed-in one in storage.
  expect(await app.stored('userInfo')).toMatchObject({ userId: lin.userId })
})

test('who leads a group edits it and keeps its posts in order', async ({ app, page, service }) => {
  await app.open(GROUP, { signedInAs: lin })
  await page.getByRole('button', { name: '编辑' }).click()
  const sheet = page.getByRole('dialog', { name: '编辑小组' })
  await expect(sheet.getByLabel('名称')).not.toBeEditable()
  const picture = { name: 'group.png', mimeType: 'image/png', buffer: await page.screenshot() }
  await sheet.locator('input[type=file]').setInputFiles(picture)
  await expect(sheet.locator('img')).toHaveAttribute('src', /user-linyi/)
  // A lone space counts as empty, so the save is refused and the sheet stays open for another try.
  await sheet.getByLabel('简介').fill(' ')
  await sheet.getByRole('button', { name: '完成' }).click()
  await expect(page.getByText('名称和简介不能为空')).toBeVisible()
  await sheet.getByLabel('简介').fill('每周五中午见。')
  await sheet.getByRole('button', { name: '完成' }).click()
  await expect(sheet).toBeHidden()
  await expect(page.getByText('每周五中午见。')).toBeVisible()
  expect(service.requestsTo(`${FUTURE}/groupSave`).at(-1)!.body).toEqual({
    groupId: 'group-lighthouse',
    name: '灯塔小组',
    intro: '每周五中午见。',
    avatar: expect.stringMatching(/\.(png|jpg)$/),
  })

  const post = page.locator('article.post').filter({ hasText: '写到第二个就卡住了' })
  await post.getByRole('button', { name: '更多' }).click()
  await expect(page.getByRole('button', { name: '置顶' })).toBeVisible()
  await page.getByRole('button', { name: '删除' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(post).toBeHidden()

  await app.open(GROUP, { signedInAs: chen })
  await expect(page.getByRole('heading', { name: '灯塔小组' })).toBeVisible()
  // A button that does not exist is hidden too, so the heading is awaited first; otherwise this
  // could pass on a page still loading.
  await expect(page.getByRole('button', { name: '编辑' })).toBeHidden()
})

test('members rank by Aha or posts, learners by score', async ({ app, page, service }) => {
  const PATH = `${FUTURE}/munityUserDayTopPro`
  // The expected figures come from the service's own data: chen's posts in munity-east, replies
  // left out. Posts without ahaUsers add nothing, so lists of 2, none and 1 would give 3.
  const written = service.data.posts.filter(
    ({ userId, rootUgcId, places }) => userId === chen.userId && !rootUgcId && places.includes('munity-east'),
  )
  const ahaNum = written.flatMap(({ ahaUsers = [] }) => ahaUsers).length
  await app.open('/ranking?moduleId=munity-east&activityId=camp-managers', { signedInAs: chen })
  const own = page.getByRole('contentinfo')
  await expect(own).toContainText(`03陈也(我)${ahaNum}`)
  await page.getByRole('tab', { name: '发言' }).click()
  await expect(own).toContainText(`陈也(我)${written.length}`)
  await expect(own.getByRole('button')).toHaveCount(0)
  expect(service.requestsTo(PATH).map(({ query }) => query.sortType)).toEqual(['1', '2'])

  // A late answer about the other ranking changes nothing.
  const release = service.hold(PATH)
  // The Aha request is held while the learner returns to the posts, so its answer can only arrive
  // after the choice has changed.
  await page.getByRole('tab', { name: '收获Aha' }).click()
  await page.getByRole('tab', { name: '发言' }).click()
  await expect(own).toContainText(`陈也(我)${written.length}`)
  release()
  await page.getByRole('tab', { name: '收获Aha' }).click()
  await own.getByRole('button').click()
  await expect(page).toHaveURL(/personalCenter\?enterpriseUserId=eu-chenye/)

  await app.open('/ranking?activityId=camp-managers&type=3')
  // Matches a row with a dash for its rank and a score of 0. Awaiting it makes sure that the tabs
  // below are counted on a loaded page.
  await expect(page.getByRole('button', { name: /^-\s*\S+\s*0$/ }).first()).toBeVisible()
  await expect(page.getByRole('tab', { selected: true })).toHaveCount(0)
})

test('the posts with the most Aha open from their ranking', async ({ app, page, service }) => {
  const questions = [{ answer: '先约时间，再说原因。' }]
  const answer = { ugcId: 'post-1', type: 27, shareContent: '作业', finalResourcesInfo: { questions } }
  service.reply('/v2/operation/campus/ugcByAhaRankNew', { data: { items: [answer], count: 1 } })
  await app.open('/ahaRanking', { signedInAs: lin })
  // The row is named after the answer inside questions, not after shareContent, and reads Aha 0
  // although the item has no count.
  await page.getByRole('button', { name: /先约时间，再说原因。.*Aha 0/ }).click()
  await expect(page).toHaveURL(/commentDetail\?ugcId=post-1&type=27/)
})
