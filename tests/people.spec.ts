/*
 * Opens personal homes in the browser, one's own and those of others, and compares what they show
 * with what the service was asked and what it holds afterwards. A test signs somebody in through
 * `app.open`, taps its way by role and name, then reads `service.requestsTo` for the queries sent
 * or `service.data` for the follows and blocks stored. `service.reply` puts a failing answer in
 * the way of a single call. The skill passport depends on the stored `menu`, so tests that need it
 * hand that over on opening.
 */
import type { Page } from '@playwright/test'
import { settings } from '../src/platform/settings'
import { chen, expect, lin, newcomer, test, wang, zhou } from './support/fixtures'

const HOMEPAGE = '/v2/c/homepage'
const TOPICS = `${HOMEPAGE}/topicAssessLightList`
/** The mentor is offered: homes show the skill passport. */
const menu = [{ menuId: settings.MENU_ID_AI_MENTOR }]
/**
 * Homes are addressed by enterpriseUserId, while follows and blocks are stored by userId. The two
 * differ, as eu-linyi and user-linyi do in the addresses below.
 */
const homeOf = ({ enterpriseUserId }: { enterpriseUserId: string }) =>
  `/personalCenter?enterpriseUserId=${enterpriseUserId}`

/**
 * Takes anything with `getByRole`, so a dialog can stand in for the page to narrow the search. A
 * string matches as a substring; where that is too loose, the tests use a pattern or `exact`.
 */
const button = (page: Pick<Page, 'getByRole'>, name: string | RegExp) => page.getByRole('button', { name })
/**
 * Tells skill tiles from other list items by how their text ends: 决策 L1 counts, an entry of the
 * score log ending in -4 doesn't.
 */
const tiles = (page: Page) => page.getByRole('listitem').filter({ hasText: /L\d$|未认证$/ })

test('the own home leads to everything that is the learner’s', async ({ app, page, service }) => {
  await app.open('/user', { signedInAs: lin, stored: { menu } })
  await expect(page.getByRole('heading', { name: '林一' })).toBeVisible()
  await expect(page.getByText('产品部 · 经理')).toBeVisible()
  await expect(page.getByText('1.2w')).toBeVisible()
  const plans = page.getByRole('article')
  await expect(plans).toHaveCount(6)

  await button(page, '积分').click()
  const sheet = page.getByRole('dialog')
  await expect(sheet.getByRole('listitem').filter({ hasText: '作业逾期' })).toContainText(/-4$/)
  // `toEqual` compares the whole query, so this also proves that no userId is sent for one's own
  // log. For somebody else's home it is, as a later test checks.
  expect(service.requestsTo(`${HOMEPAGE}/leadershipScoreLogDetailList`)[0]!.query).toEqual({
    page: '1',
    limit: '999',
  })
  await sheet.getByRole('button', { name: '关闭' }).click()

  const ways: [name: string | RegExp, address: RegExp][] = [
    ['消息中心', /#\/message$/],
    ['设置', /#\/setting$/],
    ['粉丝', /#\/fansList\?userId=user-linyi&activeId=2$/],
    ['徽章', /#\/medalList\?enterpriseUserId=eu-linyi$/],
    ['查看全部', /#\/myLearningPlanList\?activeId=1$/],
    [/^案例/, /#\/caseList\?activeId=2$/],
  ]
  // The buttons are on the home only, so each round has to step back before the next name can be
  // found.
  for (const [name, address] of ways) {
    await button(page, name).click()
    await expect(page).toHaveURL(address)
    await page.goBack()
  }
})

test('the passport shows what was certified, by type', async ({ app, page }) => {
  await app.open('/user', { signedInAs: lin, stored: { menu } })
  await expect(tiles(page)).toHaveCount(6)
  await button(page, '展开全部 13 项').click()
  await expect(tiles(page)).toHaveCount(13)
  await page.getByRole('tab', { name: '管事情' }).click()
  // A list of patterns checks number and order as well: exactly three tiles, in this sequence.
  await expect(tiles(page)).toHaveText([/目标设定\s*L3/, /高效会议\s*L1/, /决策\s*L1|决策\s*未认证/])
  await page.getByRole('tab', { name: '懂业务' }).click()
  await expect(page.getByText('该分类下暂无已认证技能')).toBeVisible()
  await expect(button(page, '去复盘')).toBeVisible()

  await page.getByRole('tab', { name: '全部' }).click()
  // Looked up anew at each use, so it serves both sheets opened below. The first has to be closed
  // before the second opens, or it could match the items of both.
  const skills = page.getByRole('dialog').getByRole('listitem')
  await button(page, /招人与面试/).click()
  // The `s` flag lets the dot cross line breaks between a skill's number and its level.
  await expect(skills).toHaveText([/^01\..*尚未评估/s, /^02\..*尚未评估/s])
  await button(page, '关闭').click()
  await button(page, /反馈与辅导/).click()
  await expect(skills).toHaveText([/^01\..*进阶/s, /^02\..*达标/s, /^03\..*未识别/s, /^04\..*达标/s])
  await skills.first().getByRole('button').click()
  await expect(page).toHaveURL(/#\/lesson\?code=lesson-feedback&versionId=1$/)
})

test('a newcomer’s home is empty and says so', async ({ app, page }) => {
  await app.open('/user', { signedInAs: newcomer, stored: { menu } })
  // Comes first because `toBeHidden` also passes for what isn't there yet. Once this text shows,
  // the checks below say something about a finished page.
  await expect(page.getByText('还没有技能认证')).toBeVisible()
  await expect(page.getByRole('heading', { name: '我的计划' })).toBeHidden()
  await expect(button(page, '积分')).toBeHidden()
  await expect(button(page, /^发言/)).toBeHidden()
  await button(page, '去复盘').click()
  await expect(page).toHaveURL(/#\/aiMentor/)
})

test('without the profile nothing else is asked for', async ({ app, page, service }) => {
  app.expectError(/Failed to load resource/)
  service.reply(`${HOMEPAGE}/getUserInfo`, { status: 502 })
  await app.open('/user', { signedInAs: lin })
  await expect(button(page, '重试')).toBeVisible()
  // The profile is asked for first and the rest waits for it, so a 502 there must leave this list
  // empty.
  expect(service.requestsTo(`${HOMEPAGE}/getAchieveData`)).toEqual([])
  // Nothing takes the 502 back before this tap: the test counts on the second request getting the
  // usual answer.
  await button(page, '重试').click()
  await expect(page.getByText('1150')).toBeVisible()
  // No mentor, no passport
  await expect(page.getByText('能力标签热力图')).toBeHidden()
})

test('somebody is followed from their home, and no longer', async ({ app, page, service }) => {
  await app.open(homeOf(zhou), { signedInAs: lin })
  service.reply(`${HOMEPAGE}/attention`, { code: 10002, message: '稍后再试' })
  const follow = page.getByRole('button', { name: '关注', exact: true })
  await follow.click()
  await expect(page.getByText('稍后再试')).toBeVisible()
  // The refusal must leave the button as it was, since the same locator is tapped again.
  await follow.click()
  // 互关 stands where 关注 was once the following is mutual, and tapping it ends the following.
  await button(page, '互关').click()
  await expect(follow).toBeVisible()
  expect(service.data.follows).not.toContainEqual({ from: lin.userId, to: zhou.userId })

  await button(page, '积分').click()
  await expect(page.getByRole('dialog').getByText('带好第一支团队')).toBeVisible()
  const [log] = service.requestsTo(`${HOMEPAGE}/leadershipScoreLogDetailList`)
  expect(log!.query.userId).toBe(zhou.userId)
})

test('blocking asks first, ends the following and can be undone', async ({ app, page, service }) => {
  await app.open(homeOf(chen), { signedInAs: lin, stored: { menu } })
  // A type other than the first is chosen before blocking, to see below that the home asks for
  // that same type again.
  await page.getByRole('tab', { name: '带团队' }).click()
  await expect(tiles(page)).toHaveCount(6)
  const choose = async (name: string) => {
    await button(page, '更多').click()
    await button(page, name).click()
  }
  await choose('拉黑')
  // The menu may still be closing.
  await button(page.getByRole('dialog', { name: '提示' }), '取消').click()
  expect(service.data.blocks).not.toContainEqual({ from: lin.userId, to: chen.userId })

  await choose('拉黑')
  await button(page, '确定').click()
  await expect(page.getByText('已拉黑')).toBeVisible()
  await expect(button(page, '互关')).toBeHidden()
  // Polled because the request may go out only after the message shows. The last one counts, as
  // earlier ones asked for other types.
  await expect.poll(() => service.requestsTo(TOPICS).at(-1)!.query.typeId).toBe('type-team')
  // The other types are still there.
  await page.getByRole('tab', { name: '管事情' }).click()
  await expect(tiles(page)).toHaveCount(3)

  await choose('解除黑名单')
  await expect(page.getByText('解除黑名单成功')).toBeVisible()
  expect(service.data.blocks).not.toContainEqual({ from: lin.userId, to: chen.userId })
})

test('one’s own home as others see it can be neither followed nor blocked', async ({ app, page }) => {
  await app.open(homeOf(lin), { signedInAs: lin })
  await expect(button(page, '徽章')).toBeVisible()
  await expect(button(page, '更多')).toBeHidden()
  await expect(page.getByRole('button', { name: '关注', exact: true })).toBeHidden()
  // Nobody is named here, so lin stays signed in. That 更多 shows on this home proves that it was
  // missing above because the home was lin's own.
  await app.open(homeOf(wang))
  await expect(button(page, '更多')).toBeVisible()
})
