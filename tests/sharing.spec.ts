// What goes out when a screen is shared: browsers copy its address, the shells get it with its title.
import { expect, lin, test } from './support/fixtures'

const SHARED = 'origin=share'
const IN_CAMP = 'activityId=camp-managers'
const OWN = `${IN_CAMP}&enterpriseId=${lin.enterpriseId}`

// The screen with the keys that its link names, what is tapped, its title, and what is added for browsers.
const SCREENS: [route: string, taps: string[], title: string, added?: string][] = [
  ['/topicVx?id=voxen-remote', ['分享'], '远程团队的信任从哪里来', SHARED],
  [
    '/teamActionDiscussDetail?seminarId=seminar-newcomers&topicExtId=topic-feedback',
    ['分享'],
    '带新人的难处',
    SHARED,
  ],
  [
    `/groupTeamActionDiscussDetail?seminarId=seminar-one-on-one&${IN_CAMP}&planExtId=plan-managers`,
    ['分享'],
    '一对一，怎么开才不像汇报？',
  ],
  [`/caseGroupTeamActionDiscussDetail?seminarId=seminar-case&${IN_CAMP}`, ['分享'], '案例研讨：最稳的人想走'],
  [`/teamCase?onecaseId=case-handover&munityId=munity-east&${IN_CAMP}`, ['分享'], '最稳的人想走'],
  [
    `/theme?themeId=theme-meetings&${OWN}`,
    ['更多', '分享'],
    '发现了一个有意思的话题：怎样开一个有人说话的会',
    SHARED,
  ],
  [
    `/themeTeam?themeId=team-one-on-ones&${OWN}`,
    ['招募成员', '复制链接'],
    '发现了一个有意思的话题：一对一不尬聊',
  ],
]

/** The screen behind a link, which may lead through the landing page or end an invitation. */
function screenOf(text: string): string {
  const { pathname, search, searchParams } = new URL(/http\S+$/.exec(text)![0])
  return searchParams.get('redirect') ?? pathname + search
}

for (const [route, taps, title, added] of SCREENS)
  test(`${route.split('?')[0]} is shared by its own address`, async ({ app, page }) => {
    const share = async () => {
      for (const name of taps) await page.getByRole('button', { name, exact: true }).first().tap()
    }
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
    await app.open(route, { signedInAs: lin })
    await share()
    await expect(page.getByText('链接已复制')).toBeVisible()
    const copied = await page.evaluate(() => navigator.clipboard.readText())
    expect(screenOf(copied)).toBe([route, added].filter(Boolean).join('&'))

    await app.open(route, { signedInAs: lin, shell: 'harmony' })
    await share()
    const payload = () => app.shellCalls.find(({ method }) => method === 'share')?.data
    await expect.poll(payload).toMatchObject({ title, xapi: { objectNameCN: title } })
    expect(screenOf((payload() as { link: string }).link)).toBe(route)
  })
