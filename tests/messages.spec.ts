// The message centre, official notices, announcements, and the page through which shared links come in.
import type { Page } from '@playwright/test'
import { expect, lin, test } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'

test('a notice is read once it opens, and all counters follow', async ({ app, page, service }) => {
  await app.open('/campus', { signedInAs: lin })
  await page.getByRole('button', { name: '消息中心' }).click()
  await expect(page.getByRole('tab', { name: '学习通知(12)' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '待办(2)' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '互动(5)' })).toBeVisible()

  // Without a read mark it stays where it is.
  const notice = page.getByRole('button', { name: '你有一节课还没学完' })
  // The first tap fails to mark the notice and therefore doesn't open it. The second one gets the
  // normal reply, opens the lesson and takes the counter from 12 to 11.
  service.reply(`${FUTURE}/allReadMsg`, { code: 10002 })
  await notice.click()
  // Waiting for the request keeps the two taps apart, so that the second can't come before the
  // refusal was used.
  await expect.poll(() => service.requestsTo(`${FUTURE}/allReadMsg`)).toHaveLength(1)
  await notice.click()
  await expect(page).toHaveURL(/#\/lesson\?code=lesson-review&versionId=1$/)
  await page.goBack()
  await expect(page.getByRole('tab', { name: '学习通知(11)' })).toBeVisible()

  // A badge opens from its text and stays unread; its title only marks it.
  await page.getByRole('button', { name: '获得了一枚结业徽章' }).click()
  // The way through the text leaves the counter at 11. The title sends the read mark but doesn't
  // leave the page, and only then does it fall to 10.
  await expect(page).toHaveURL(/#\/medalDetail\?ubadgeId=badge-steady$/)
  await page.goBack()
  await expect(page.getByRole('tab', { name: '学习通知(11)' })).toBeVisible()
  await page.getByRole('button', { name: '你获得了一枚徽章' }).click()
  await expect(page.getByRole('tab', { name: '学习通知(10)' })).toBeVisible()
  await expect(page).toHaveURL(/#\/message$/)

  await page.getByRole('button', { name: '全部已读' }).click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page.getByRole('tab', { name: '学习通知(0)' })).toBeVisible()
  // Nobody has chosen a tab yet: what is still new comes to the front.
  await expect(page.getByRole('tab', { name: '待办(2)' })).toHaveAttribute('aria-selected', 'true')
  // What is to be decided can't be dismissed as read, so the button is gone while this tab is open
  // and returns with the next one.
  await expect(page.getByRole('button', { name: '全部已读' })).toBeHidden()

  await page.getByRole('tab', { name: '互动(5)' }).click()
  await page.getByRole('button', { name: '全部已读' }).click()
  await expect(page.getByRole('tab', { name: '互动(0)' })).toBeVisible()
  // Who waits for a decision counts as well.
  service.data.applications.length = 0
  // All three counters have to be at nothing before the mark on the campus page goes. The
  // applications were emptied in the service's own list, so the page has to ask again to learn of
  // it.
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page.getByRole('button', { name: '消息中心' })).not.toHaveClass(/isUnread/)
})

test('counts that a lost network held back come once it returns', async ({ app, page }) => {
  app.expectError(/ERR_INTERNET_DISCONNECTED/)
  // The two paths carry the counts of the other tabs. The slash and the word boundary keep longer
  // names such as `allReadMsgPro` out, so read marks still pass.
  const counts = /\/(munityMsgPro|checkListMsg)\b/
  await page.route(counts, (route) => route.abort('internetdisconnected'))
  await app.open('/message', { signedInAs: lin })
  // This count comes by a request that isn't blocked and must not be lost because its neighbours
  // fail. The missing count shows as 0 until then.
  await expect(page.getByRole('tab', { name: '学习通知(12)' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '待办(0)' })).toBeVisible()
  await page.unroute(counts)
  // The browser itself was online all the time and only chosen requests were cut off, so it would
  // not raise this event. The block is lifted first, or the new attempt would fail as well.
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect(page.getByRole('tab', { name: '待办(2)' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '互动(5)' })).toBeVisible()
})

test('who may join is decided in place', async ({ app, page, service }) => {
  await app.open('/message', { signedInAs: lin })
  await page.getByRole('tab', { name: '待办' }).click()
  await page.getByRole('button', { name: '查看详情' }).click()
  await expect(page.getByText('也愿意每周带大家过一章')).toBeVisible()
  await expect(page.getByRole('button', { name: '查看详情' })).toBeHidden()
  await expect(page.getByText('项目申请（已取消）')).toBeVisible()

  // The service's own 'Full' isn't shown: the page has words of its own for this code. The
  // application stays open, so the same button can be pressed again.
  service.reply('/v2/operation/community/checkJoinApply', { code: 10065, message: 'Full' })
  await page.getByRole('button', { name: '通过', exact: true }).first().click()
  await expect(page.getByText('已经超过最大人数')).toBeVisible()
  await page.getByRole('button', { name: '通过', exact: true }).first().click()
  await expect(page.getByText('审核完毕')).toBeVisible()
  // The count also follows what is answered while another tab is open.
  const release = service.hold('/v2/operation/community/checkJoinApply')
  // The answer to this refusal is held until another tab is in front. The counter has to fall to 0
  // even though the list it belongs to is no longer shown.
  await page.getByRole('button', { name: '拒绝', exact: true }).click()
  await page.getByRole('tab', { name: '互动' }).click()
  release()
  await expect(page.getByRole('tab', { name: '待办(0)' })).toBeVisible()
  // The whole list is compared, in the order of the data, so a decision that landed on the wrong
  // application would show.
  expect(service.data.applications.map(({ status }) => status)).toEqual([1, 3, 1, 4, 3, 2])
})

test('messages of others open posts and homes, but not those of the anonymous', async ({
  app,
  page,
  service,
}) => {
  await app.open('/message', { signedInAs: lin })
  await page.getByRole('tab', { name: '互动' }).click()
  await page.getByRole('button', { name: '周晓 成为了我的粉丝' }).click()
  // Each message that is opened takes one from the counter: 5, then 4, then 3. As the number is
  // part of the tab's name, looking for it also waits until the read mark has taken effect.
  await expect(page.getByRole('tab', { name: '互动(4)' })).toBeVisible()
  // A name that leads to a home is a button. The anonymous writer's must not be one, though the
  // message itself is there.
  await expect(page.getByRole('button', { name: '某同学', exact: true })).toHaveCount(0)

  await page.getByRole('button', { name: '陈也 评论了我的发言' }).click()
  await expect(page).toHaveURL(/#\/commentDetail\?ugcId=post-3&enterpriseId=/)
  await page.goBack()
  await page.getByRole('tab', { name: '互动(3)' }).click()
  await page.getByRole('button', { name: '王瑾', exact: true }).first().click()
  await expect(page).toHaveURL(/#\/personalCenter\?enterpriseUserId=eu-wangjin$/)
  // Three messages were opened, by their text or by the sender's name, and each sent its own read
  // mark.
  expect(service.requestsTo(`${FUTURE}/allReadMsgPro`)).toHaveLength(3)
})

test('an official notice is confirmed and leads on to the next one', async ({ app, page, service }) => {
  await app.open('/message', { signedInAs: lin })
  await page.getByRole('button', { name: '学习通知，也能在微信里收到' }).click()
  await expect(page.getByText('第一步：扫码关注')).toBeVisible()
  await page.getByRole('button', { name: '上一条' }).click()
  await expect(page.getByText('亲爱的 林一')).toBeVisible()
  await expect(page.getByText(`我的学号：${lin.studentId}`)).toBeVisible()
  await page.getByRole('button', { name: '上一条' }).click()
  await expect(page.getByText('我们会升级课程与讨论区')).toBeVisible()
  // The next notice takes the place of the last on the same screen, so nothing of the earlier one
  // may be left in it.
  await expect(page.getByText('第一步：扫码关注')).toBeHidden()

  const confirm = page.getByRole('button', { name: '我已知晓' })
  service.reply(`${FUTURE}/msgReceipt`, { code: 10002 })
  await confirm.click()
  await expect.poll(() => service.requestsTo(`${FUTURE}/msgReceipt`)).toHaveLength(1)
  // After a refused receipt the button has to be usable again; after an accepted one it stays
  // disabled. One receipt is stored for the two taps.
  await expect(confirm).toBeEnabled()
  await confirm.click()
  await expect(confirm).toBeDisabled()
  await expect.poll(() => service.data.receipts).toHaveLength(1)

  await page.locator('article img').click()
  await expect(page.locator('.van-image-preview')).toBeVisible()
  // The open picture counts as a step of its own, so going back closes it and leaves the notice on
  // the screen.
  await page.goBack()
  await expect(page.locator('.van-image-preview')).toBeHidden()
  // Three notices were read, yet one step leads to the list. Moving from one to the next must
  // therefore replace the address rather than add to the history.
  await page.goBack()
  await expect(page).toHaveURL(/#\/message$/)
})

const ANNOUNCE = '/v2/operation/communityAnnounce'

test('an announcement is read, changed and deleted', async ({ app, page, context, service }) => {
  // Reading the clipboard from a script needs a permission, and without it the check would fail
  // even if the link had been copied.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText())
  await app.open('/announcementList?munityId=munity-east&disabled=true&communityType=1', { signedInAs: lin })
  // Links are copied and don't open the announcement; the full stop isn't theirs.
  await page.getByRole('link', { name: 'https://web.example.com' }).click()
  await expect(page.getByText('链接已复制到剪切板，请打开浏览器进入')).toBeVisible()
  // The address keeps its query, while the full stop that ends the sentence in the text is cut
  // off.
  expect(await clipboard()).toBe('https://web.example.com/open-day?from=app')
  await page.getByText('案例征集延长一周').click()
  await expect(page).toHaveURL(/#\/announcementDetail\?announceId=announcement-3&type=1&disabled=true$/)

  await page.getByRole('button', { name: '分享' }).click()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  // The shared address has the announcement, its type and the community, but not `disabled`, which
  // belongs to the way this reader came in.
  expect(await clipboard()).toBe(
    `${service.address}/announcementDetail?announceId=announcement-3&type=1&munityId=munity-east`,
  )

  // What hasn't loaded can't be saved: it would become a new one that belongs nowhere.
  service.reply(`${ANNOUNCE}/announceDetail`, { code: 10002 })
  await page.getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '编辑' }).click()
  await expect(page.getByRole('button', { name: '确认' })).toBeDisabled()
  // The refusal is used up, so the reloaded page gets the announcement, and the form starts with
  // the stored text instead of an empty field.
  await page.reload()
  const content = page.getByPlaceholder('600字')
  await expect(content).toHaveValue(/征集延长到下周日/)
  // Spaces alone don't count as content: the form stays open, so the text can be filled in right
  // after.
  await content.fill('  ')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('请输入公告内容')).toBeVisible()
  await content.fill('再延长一周。')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.locator('article')).toContainText('再延长一周。')

  await page.getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '删除' }).click()
  await expect(page).toHaveURL(/announcementList/)
  await expect(page.getByText('第 9 周学习安排')).toBeVisible()
  await expect(page.getByText('案例征集延长一周')).toBeHidden()
})

test('the shell shares an announcement under its shortest address', async ({ app, page, service }) => {
  await app.open('/announcementDetail?announceId=announcement-1&type=1', { signedInAs: lin, shell: 'ios' })
  await expect(page.getByText('管理者开放日')).toBeVisible()
  await page.getByRole('button', { name: '分享' }).click()
  // The call is found by its method, and until it has been made the expression gives undefined and
  // is asked again. The link leaves out the type that the page's own address has.
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({
      title: '社区公告',
      link: `${service.address}/announcementDetail?announceId=announcement-1`,
      imgUrl: expect.stringContaining('munity-east'),
    })
})

test('a new announcement takes a picture, except for teams', async ({ app, page, service }) => {
  await app.open('/sendAnnouncement?themeId=team-early-birds&type=4', { signedInAs: lin })
  await expect(page.getByPlaceholder('请输入公告标题')).toBeVisible()
  await expect(page.getByLabel('添加图片')).toHaveCount(0)

  await app.open('/sendAnnouncement?munityId=munity-east&type=1')
  // The content is nothing but zero bytes; name, type and size are all this check depends on.
  const file = (size: number) => ({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.alloc(size) })
  // Two times 1024 times 1024 is 2097152 bytes, exactly the limit, and already refused: a picture
  // has to be smaller than that. The ten bytes of the next one pass.
  await page.getByLabel('添加图片').setInputFiles(file(2 * 1024 * 1024))
  await expect(page.getByText('上传图片不能大于2M')).toBeVisible()
  await page.getByLabel('添加图片').setInputFiles(file(10))
  await expect(page.getByRole('button', { name: '删除' })).toBeVisible()
  await page.getByPlaceholder('600字').fill('周五见')
  await page.getByRole('button', { name: '确认' }).click()
  // New announcements stand first in the service's list. The record is polled because it appears
  // only after the picture and the form have been sent.
  await expect
    .poll(() => service.data.announcements[0])
    .toMatchObject({
      oneMagId: 'munity-east',
      content: '周五见',
      isTop: 2,
      picture: expect.stringContaining('.png'),
    })
})

test('who opens an announcement from outside may ask to join', async ({ app, page, service }) => {
  // The address names just the announcement. Which community it belongs to is learned from the
  // data of the refusal, and the request to join has to carry that id.
  const refusal = { code: 10030, data: { munityId: 'munity-south' } }
  service.reply(`${ANNOUNCE}/announceDetail`, refusal)
  service.reply('/v2/operation/community/joinCommunity', { data: {} })
  await app.open('/announcementDetail?announceId=announcement-1', { signedInAs: lin })
  await page.getByRole('button', { name: '申请加入' }).click()
  await expect(page.getByText('加入成功')).toBeVisible()
  expect(service.requestsTo('/v2/operation/community/joinCommunity')[0]!.body).toEqual({
    communityOneId: 'munity-south',
    type: 1,
  })
  // The page starts again, now for a member.
  await expect(page.getByText('管理者开放日')).toBeVisible()
  await expect(page.getByRole('button', { name: '分享' })).toBeHidden()

  // Queued replies serve one request each, so the refusal is set again before the reload. This
  // time the reader declines and is led to the start page instead of an empty one.
  service.reply(`${ANNOUNCE}/announceDetail`, refusal)
  await page.reload()
  await page.getByRole('button', { name: '取消' }).click()
  await expect(page).toHaveURL(/#\/today$/)
})

/**
 * The route has a query of its own. Encoding it keeps its '&' and '?' from being read as part of
 * the outer address, where `shareClickId` would otherwise follow the wrong parameters.
 */
const shareLink = (route: string) =>
  `/shareTransfer?redirect=${encodeURIComponent(route)}&enterpriseUserId=eu-chenye&shareClickId=click-1`

/**
 * Each entry pairs a shared route with words that its preview shows. The order matters, since the
 * recorded visits are compared with it further down.
 */
const SHARED = [
  ['/lesson?code=lesson-feedback&versionId=1&abilityPathId=x&origin=share', '如何给出建设性反馈'],
  ['/videoDetail?videoExtId=video-feedback&topicExtId=topic-feedback&origin=share', '视频简介'],
  ['/toolDetail?toolExtId=tool-one-on-one&origin=share', '一对一面谈检查表'],
  [
    '/teamActionDiscussDetail?seminarId=seminar-newcomers&activityId=camp-managers&planExtId=plan-managers',
    '带新人的难处',
  ],
  ['/groupTeamActionDiscussDetail?seminarId=seminar-newcomers&topicExtId=topic-feedback', '带新人的难处'],
  ['/topicVx?id=voxen-remote&origin=share', '订阅'],
  ['/topic?id=topic-feedback&origin=share', '团队研讨'],
] as const

async function follow(page: Page, route: string): Promise<void> {
  // The empty page in between makes sure that nothing of the previous preview is still there to be
  // found by mistake.
  await page.goto('about:blank')
  await page.goto(shareLink(route))
}

test('shared links lead learners to the screen and show guests a preview', async ({ app, page, service }) => {
  await app.open('/login', { lang: 2 })
  for (const [route, glimpse] of SHARED) {
    await follow(page, route)
    await expect(page.getByText(glimpse).first()).toBeVisible()
    await expect(page.getByText('邀请你一起学习')).toBeVisible()
  }
  await app.open('/userInfo', { signedInAs: lin })
  for (const [route] of SHARED) {
    await follow(page, route)
    // One of the routes has this parameter, which must not reach the screen; for the others the
    // replacement changes nothing. The id of the visit is added behind what remains.
    const shown = route.replace('&abilityPathId=x', '')
    // The address is decoded first, so that the comparison doesn't depend on which characters the
    // browser has escaped.
    await expect.poll(() => decodeURIComponent(page.url())).toContain(`#${shown}&shareVisitId=`)
  }
  const visits = service.requestsTo('/v2/shareFoothold/visitRecord').map(({ body }) => body)
  expect(visits[0]).toEqual({
    ...{ shareUser: 'eu-chenye', shareClickId: 'click-1', toolbarCode: 1401 },
    ...{ code: 'lesson-feedback', versionId: '1' },
  })
  // The routes were followed twice, first as a guest and then signed in, so skipping the first
  // seven visits leaves the learner's. A lesson is named by code and version, hence no `oneExtId`
  // in the first row.
  expect(visits.slice(SHARED.length).map(({ toolbarCode, oneExtId }) => [toolbarCode, oneExtId])).toEqual([
    [1401, undefined],
    [1102, 'video-feedback'],
    [1104, 'tool-one-on-one'],
    [1227, 'seminar-newcomers'],
    [1228, 'seminar-newcomers'],
    [1501, 'voxen-remote'],
    [1501, 'topic-feedback'],
  ])
})

test('a guest signs in and learns on; the visit becomes the learner’s', async ({ app, page, service }) => {
  await app.open('/login', { lang: 2 })
  await follow(page, SHARED[0][0])
  await page.getByRole('button', { name: '开始学习' }).click()
  await expect(page).toHaveURL(/#\/login\?redirect=/)
  await app.signIn()
  await expect(page).toHaveURL(/#\/lesson\?code=lesson-feedback&versionId=1&origin=share&shareVisitId=/)
  await expect(page.getByRole('heading', { name: '如何给出建设性反馈' })).toBeVisible()
  // The list holds a single visit, so signing in took over the guest's record and didn't add a
  // second one beside it.
  expect(service.data.shareVisits).toMatchObject([{ userId: lin.userId }])
})

test('foreign, broken and slow links end in a plain word', async ({ app, page, service }) => {
  const word = page.getByText('抱歉，你访问的页面不存在')
  await app.open('/login', { lang: 2 })
  for (const route of ['https://elsewhere.example/page', '/lesson?code=gone']) {
    await follow(page, route)
    await expect(word).toBeVisible()
    // Even for a foreign address the browser has to stay with the app, which shows the message
    // itself.
    expect(new URL(page.url()).origin).toBe(service.address)
  }
  // Two links were followed and one visit was recorded: a link that leads out of the app isn't
  // counted.
  expect(service.requestsTo('/v2/shareFoothold/visitRecord')).toHaveLength(1)

  app.expectError(/503/)
  // The failure is for one request. The page must not call the topic missing but offer another
  // try, which then finds it.
  service.reply('/v2/shareFoothold/topicFoothold', { status: 503 })
  await follow(page, '/topic?id=topic-feedback')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('反馈与辅导')).toBeVisible()
})
