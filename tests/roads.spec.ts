// Roads that lead through several areas, as learners go them.
import { chen, expect, lin, test } from './support/fixtures'

const FEEDBACK = '如何给出建设性反馈'

// Where something is shared, what is tapped for that, and what the colleague must find behind the link.
const SHARED: [route: string, taps: string[], found: string][] = [
  ['/lesson?code=lesson-feedback&versionId=1', ['分享', '常规分享'], FEEDBACK],
  ['/topic?id=topic-feedback', ['分享'], FEEDBACK],
  ['/topicVx?id=voxen-remote', ['分享'], '远程团队的信任从哪里来'],
  ['/videoDetail?videoExtId=video-pause&code=lesson-blocks&versionId=1', ['分享'], '五秒钟的停顿'],
  ['/toolDetail?toolExtId=tool-one-on-one', ['分享'], '一对一面谈检查表'],
  [
    '/teamActionDiscussDetail?seminarId=seminar-newcomers&topicExtId=topic-feedback',
    ['分享'],
    '带新人的难处',
  ],
  ['/theme?themeId=theme-meetings', ['更多', '分享'], '怎样开一个有人说话的会'],
  ['/campusCoursetopics?themeId=debate-review&oneId=debate-review-1', ['更多', '分享'], '先谈分数'],
  ['/myLearningPlan?planExtId=plan-thirty-days', ['邀请同学', '复制链接'], '新人带教三十天'],
  ['/announcementDetail?announceId=announcement-1&type=1', ['分享'], '管理者开放日'],
  ['/commentDetail?ugcId=post-1', ['分享', '复制链接'], '这周试着先讲事实'],
]

for (const [route, taps, found] of SHARED) {
  const [screen] = route.split('?')
  test(`a shared link leads a colleague to the same thing: ${screen}`, async ({ app, page }) => {
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
    await app.open(route, { signedInAs: lin })
    for (const name of taps) await page.getByRole('button', { name, exact: true }).first().tap()
    await expect(page.getByText('链接已复制').first()).toBeVisible()
    const text = await page.evaluate(() => navigator.clipboard.readText())

    await app.open('/login', { lang: 2 })
    await page.goto(/https?:\/\/\S+/.exec(text)![0])
    // Guests see first what it is about.
    const start = page.getByText('开始学习')
    await start.or(page.getByRole('checkbox')).first().waitFor()
    if (await start.isVisible()) await start.tap()
    await app.signIn(chen)
    await expect(page).toHaveURL(new RegExp(`#${screen}\\?`))
    await expect(page.getByText(found).first()).toBeVisible()
  })
}
