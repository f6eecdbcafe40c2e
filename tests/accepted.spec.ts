// What the service has accepted is on show, also when the reload after it fails: a second tap would undo it or do it
// twice, and a second edit would bring the former texts back.
import { Buffer } from 'node:buffer'
import type { Page } from '@playwright/test'
import type { SampleService } from '../sample-service/service'
import { chen, expect, lin, test } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
/**
 * Takes a page or a part of one, such as a dialog. A string must be the button's whole name, while
 * a pattern may match a piece of it.
 */
const button = (page: Pick<Page, 'getByRole'>, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const tap = async (page: Page, ...names: (string | RegExp)[]) => {
  // One after the other, since a tap may bring up the next button; click waits for that. Where
  // several buttons share a name, the first is taken.
  for (const name of names) await button(page, name).first().click()
}

async function speak(page: Page, side: string) {
  await tap(page, side)
  const sheet = page.getByRole('dialog', { name: '发言' })
  await sheet.getByRole('textbox').fill('先说事实，再说感受，最后一起想办法。')
  await button(sheet, '发布').click()
  // The sheet must be gone before the caller looks at the screen behind it.
  await expect(sheet).toBeHidden()
}

/** Somebody does something on a screen and looks at what it says then. */
type Act = (page: Page) => Promise<unknown>

/** Changes a text in the form behind some buttons, and opens that again. */
const edit =
  (field: string | RegExp, save: string, ...ways: string[]): Act =>
  async (page) => {
    // A locator is looked up anew at each use, so this one also finds the field in the dialog that
    // is opened the second time.
    const text = page.getByRole('dialog').getByLabel(field)
    await tap(page, ...ways)
    await text.fill('现在这样')
    await tap(page, save)
    // Without this wait the check below could read the field of the first dialog, which holds the
    // typed text in any case.
    await expect(text).toBeHidden()
    await tap(page, ...ways)
    // The reload has failed by now or is still on its way, so the form can have this text only
    // from what was accepted.
    await expect(text).toHaveValue('现在这样')
  }

const DEBATE = '/v2/operation/campus/getThemeDetail'
const POST = `${FUTURE}/communityUgcDetail`
const PLAN = '/v2/selfBuild/getSelfPlanMain'
const USER_SEMINAR = '/v2/operation/userSeminar'
const IN_TOPIC = 'topicExtId=topic-feedback'
const IN_CAMP = 'activityId=camp-managers'

/**
 * The record is the path of the request that fills the screen. It succeeds when the page opens and
 * fails from then on, so each act has to find its result without it.
 */
const actions: [name: string, address: string, record: string, act: Act][] = [
  [
    'a block',
    `/personalCenter?enterpriseUserId=${chen.enterpriseUserId}`,
    '/v2/c/homepage/getUserInfo',
    async (page) => {
      await tap(page, '更多', '拉黑', '确定')
      await expect(page.getByText('已拉黑')).toBeVisible()
      // The menu is opened again because its entry must have turned into the one that lifts the
      // block.
      await tap(page, '更多')
      await expect(button(page, '解除黑名单')).toBeVisible()
    },
  ],
  [
    'a plan that was joined',
    '/myLearningPlan?planExtId=plan-first-quarter',
    PLAN,
    async (page) => {
      await tap(page, '加入', '开启学习')
      await expect(button(page, '已加入')).toBeVisible()
      await expect(page.getByRole('tab', { name: '我的关注' })).toBeVisible()
    },
  ],
  [
    'a like and an Aha',
    '/commentDetail?ugcId=post-1',
    POST,
    async (page) => {
      // An article around the reply would contain the text as well; last() takes the latest in the
      // page's order, which is the inner one.
      const reply = page.getByRole('article').filter({ hasText: '我明天就试。' }).last()
      await button(reply, '赞').click()
      await expect(button(reply, '赞')).toHaveAttribute('aria-pressed', 'true')
      await button(reply, '送出Aha').click()
      await tap(page, '确认')
      // The pattern allows for other text between the name and what was done.
      await expect(reply).toContainText(/林一.*送出了Aha/)
    },
  ],
  [
    'a reply',
    '/commentDetail?ugcId=post-1',
    POST,
    async (page) => {
      await tap(page, '快来分享你的想法')
      await page.getByRole('dialog').getByRole('textbox').fill('今天就试')
      await tap(page, '发布')
      // The name shows that the new reply has its author too, though no reload has supplied one.
      await expect(page.getByRole('article').filter({ hasText: '今天就试' }).last()).toContainText('林一')
    },
  ],
  [
    'an answer in a debate',
    '/campusCoursetopics?themeId=debate-camera&oneId=debate-camera-1',
    DEBATE,
    async (page) => {
      await page.getByRole('textbox').fill('开摄像头更容易走神')
      await tap(page, '发言')
      await expect(page.getByRole('article').filter({ hasText: '开摄像头更容易走神' })).toBeVisible()
    },
  ],
  [
    'a side in a debate',
    '/campusCoursetopics?themeId=debate-review&oneId=debate-review-1',
    DEBATE,
    async (page) => {
      await speak(page, '先谈成长')
      // A pattern, because the button may say more than the side's name once a side is taken.
      await expect(button(page, /先谈成长/)).toHaveAttribute('aria-pressed', 'true')
    },
  ],
  [
    'a side in a theme',
    '/coursetopics?themeId=theme-praise&code=lesson-feedback',
    `${FUTURE}/getThemeDetail`,
    async (page) => {
      await speak(page, '支持红方')
      await expect(page.getByText('已选择').first()).toBeVisible()
    },
  ],
  [
    'a side in the debate of the day',
    '/today',
    '/v2/c/squares/getEverydayDebate',
    async (page) => {
      const reason = page.getByPlaceholder('分享你的想法')
      await tap(page, '先谈成长')
      await reason.fill('人先于分数')
      await tap(page, '发言')
      // Waits until the answer has gone out and its field has closed, and only then looks at the
      // chosen side.
      await expect(reason).toBeHidden()
      await expect(button(page, /先谈成长/).first()).toHaveAttribute('aria-pressed', 'true')
    },
  ],
  [
    'a debate’s new title',
    '/campusCoursetopics?themeId=debate-camera&oneId=debate-camera-1',
    DEBATE,
    edit('辩论标题', '提交', '更多', '编辑'),
  ],
  [
    'a topic’s new title',
    '/theme?themeId=theme-first-week',
    `${FUTURE}/munityThemeDetail`,
    edit('话题标题', '保存', '更多', '编辑'),
  ],
  [
    'a team’s first action',
    '/themeTeam?themeId=team-one-on-ones',
    `${FUTURE}/munityTeamDetail`,
    async (page) => {
      await tap(page, '发布社群行动')
      await page.getByRole('dialog').getByRole('textbox').fill('每人约一次谈话')
      await tap(page, '发布')
      await expect(page.getByText('每人约一次谈话')).toBeVisible()
      // For an owner who has joined, teamRights withdraws canPostAction as soon as the action has
      // an intro, even without an id.
      await expect(button(page, '发布社群行动')).toBeHidden()
    },
  ],
  [
    'a case’s new title',
    '/caseDetail?lcaseId=case-remote',
    '/v2/c/study/caseDetail',
    edit('标题', '保存', '案例操作', '编辑'),
  ],
  [
    'a group’s new introduction',
    '/group?type=2&munityId=munity-class-1&groupId=group-lighthouse',
    '/v2/operation/community/groupDetail',
    edit('简介', '完成', '编辑'),
  ],
  [
    'a plan’s new title',
    '/myLearningPlan?planExtId=plan-thirty-days',
    PLAN,
    edit(/标题/, '完成创建', '设置', '编辑信息'),
  ],
  [
    'a sign-up that waits for its review, and its withdrawal',
    '/signUp?activityId=camp-speaking',
    '/v2/operation/community/activityDetail',
    async (page) => {
      // The third button appears only after the sign-up was accepted. Tapping it withdraws the
      // sign-up, so this covers two changes in a row with no fresh record between them.
      await tap(page, '报名加入', '保存并报名', /报名审核中/)
      await expect(page.getByText('取消报名成功')).toBeVisible()
      await expect(button(page, '报名加入')).toBeVisible()
    },
  ],
  [
    'leave from a discussion',
    `/groupTeamActionSubDiscussDetail?usId=sub-delegation-1&${IN_CAMP}`,
    `${USER_SEMINAR}/userSeminarGroupDetail`,
    async (page) => {
      await tap(page, '请假', '确认')
      // Disabled, so that leave can't be asked for twice.
      await expect(button(page, '已请假')).toBeDisabled()
      await expect(page.getByText('本次研讨你已请假，无需进行反馈')).toBeVisible()
    },
  ],
  [
    'leave from a case seminar',
    `/caseGroupTeamActionDiscussDetail?seminarId=seminar-case&${IN_CAMP}`,
    '/v2/operation/seminar/oneCaseSeminarDetail',
    async (page) => {
      await tap(page, '我要请假', '确认')
      await expect(button(page, '已请假')).toBeDisabled()
    },
  ],
  [
    'the minutes of a discussion, and who was there,',
    `/teamActionSubDiscussDetail?usId=sub-newcomers-2&${IN_TOPIC}`,
    `${USER_SEMINAR}/userSeminarDetail`,
    async (page) => {
      // Stands for whichever textbox is there at the time: first that of the empty form, later
      // that of the reopened one.
      const text = page.getByRole('textbox')
      await tap(page, '上传研讨记录')
      await text.fill('每个人都带来了一个真实例子。')
      // The second button is there once minutes exist; it opens the form again, which must hold
      // the text just sent.
      await tap(page, '提交', '编辑 研讨记录')
      await expect(text).toHaveValue('每个人都带来了一个真实例子。')
      await tap(page, '取消')
      const member = page.getByRole('checkbox', { name: '周晓' })
      // A plain click leaves the outcome to the checks below, which wait for it; check() would
      // fail if the box weren't ticked straight after the click.
      await member.click()
      await expect(member).toBeDisabled()
      await expect(member).toBeChecked()
    },
  ],
  [
    'feedback on a discussion',
    `/teamActionSubDiscussDetail?usId=sub-newcomers-1&${IN_TOPIC}`,
    `${USER_SEMINAR}/userSeminarDetail`,
    async (page) => {
      await tap(page, '立即反馈')
      // The same mark occurs once for each question, so first() answers the first question and
      // last() the last one.
      await page.getByRole('radio', { name: '5 / 5' }).first().check()
      await page.getByRole('radio', { name: '4 / 5' }).last().check()
      await page.getByRole('textbox').fill('把原因写在任务前面。')
      await tap(page, '提交')
      await expect(page.getByText('把原因写在任务前面。')).toBeVisible()
      await expect(button(page, '立即反馈')).toBeHidden()
    },
  ],
  [
    'a file for a lesson',
    '/lesson?code=lesson-blocks&versionId=1&lFId=items-writing',
    '/v2/user/learning/getLessonMain',
    async (page) => {
      // Made in memory, so the test needs no file on disk; what counts afterwards is the name.
      const file = { name: '准备表.docx', mimeType: '', buffer: Buffer.alloc(1000) }
      await page.getByLabel('上传文件').setInputFiles(file)
      await expect(page.getByText('准备表.docx')).toBeVisible()
    },
  ],
  [
    'a changed action',
    '/actionPlan',
    '/v2/user/learning/abilityActionList',
    async (page) => {
      const text = page.getByRole('textbox')
      const first = button(page, '查看行动计划详情').first()
      await first.click()
      await tap(page, '编辑计划')
      await text.fill('周五前和小许谈两次')
      await tap(page, '保存')
      // The form has to close before the entry is opened again, or the old dialog could be taken
      // for the new one.
      await expect(text).toBeHidden()
      await first.click()
      await expect(page.getByRole('dialog')).toContainText('周五前和小许谈两次')
    },
  ],
]

for (const [name, address, record, act] of actions) {
  test(`${name} stands`, async ({ app, page, service }) => {
    // Set before the page opens, so that the record it loads already has these values.
    Object.assign(service.data.debates[0]!, { debateSpeck: '1', debateRevote: 0 })
    await app.open(address, { signedInAs: lin })
    await page.waitForLoadState('networkidle')
    // Exactly one request so far means that the next one is the reload. It also catches a mistyped
    // path, which would count none.
    expect(service.requestsTo(record)).toHaveLength(1)
    // Every later reply fails, so a further attempt can't quietly put the screen right.
    service.reply(record, { code: 503 }, { always: true })
    // Starts listening before the act, as the reload may come and go while that runs; it is
    // awaited only afterwards.
    const reload = page.waitForResponse((reply) => reply.url().includes(record))
    await act(page)
    await (await reload).finished()
    // finished() tells that the reply has arrived, not that the page has dealt with it. One more
    // round trip from within the page gives it time to do so before the message is looked for.
    await page.evaluate(() => fetch('/config.js'))
    // A message stays in the page when it has faded.
    expect(await page.getByText('网络异常').count()).toBe(0)
  })
}

test('the next tap waits for no reload, and two taps on one like are one', async ({ app, page, service }) => {
  await app.open('/commentDetail?ugcId=post-1', { signedInAs: lin })
  const like = (text: string) => button(page.getByRole('article').filter({ hasText: text }).last(), '赞')
  await expect(like('我明天就试。')).toBeVisible()
  // Holds back the reloads of the post until release() is called, so whatever shows up before that
  // comes from the taps themselves.
  const release = service.hold(POST)
  await like('我明天就试。').dblclick()
  await expect(like('我明天就试。')).toHaveAttribute('aria-pressed', 'true')
  // Another reply is liked while the first reload still hangs; a page that waited for it would
  // stop here.
  await like('欢迎回来说说结果！').click()
  await expect(like('欢迎回来说说结果！')).toHaveAttribute('aria-pressed', 'true')
  release()
  // One request for the double tap and one for the other reply; a second tap that got through
  // would make three.
  expect(service.requestsTo(`${FUTURE}/saveLike`)).toHaveLength(2)

  await app.open(`/personalCenter?enterpriseUserId=${chen.enterpriseUserId}`)
  await expect(button(page, '更多')).toBeVisible()
  // Held only after the page has its first record, and not released, so the block and its lifting
  // must both work without a reload.
  service.hold('/v2/c/homepage/getUserInfo')
  await tap(page, '更多', '拉黑', '确定', '更多', '解除黑名单')
  await expect(page.getByText('解除黑名单成功')).toBeVisible()
})

/** Forms over a record that another phone changes after the page was opened. */
const forms: [
  name: string,
  address: string,
  record: string,
  change: (data: SampleService['data']) => unknown,
  ways: string[],
  /** The field that was changed there; and one that is changed here meanwhile, where there is another. */
  fields: [RegExp, RegExp?],
][] = [
  [
    'a plan',
    '/myLearningPlan?planExtId=plan-thirty-days',
    PLAN,
    ({ selfPlans }) => (selfPlans[0]!.name = '新的'),
    ['设置', '编辑信息'],
    [/标题/, /简介/],
  ],
  [
    'a topic',
    '/theme?themeId=theme-first-week',
    `${FUTURE}/munityThemeDetail`,
    ({ themes }) =>
      (themes.find(({ theme }) => theme.themeId === 'theme-first-week')!.theme.themename = '新的'),
    ['更多', '编辑'],
    [/话题标题/, /描述/],
  ],
  [
    'a team that was refused',
    '/themeTeam?themeId=team-refused',
    `${FUTURE}/munityTeamDetail`,
    ({ teamStories }) => (teamStories['team-refused']!.describes = '新的'),
    ['去修改'],
    [/社群简介/, /社群主题/],
  ],
  [
    'a team’s action',
    '/themeTeam?themeId=team-one-on-ones',
    `${FUTURE}/munityTeamDetail`,
    ({ teamStories }) =>
      (teamStories['team-one-on-ones']!.action = { themeId: '', userId: '', ctaId: '1', intro: '新的' }),
    ['发布社群行动'],
    [/./],
  ],
  [
    'a debate',
    '/campusCoursetopics?themeId=debate-camera&oneId=debate-camera-1',
    DEBATE,
    ({ debateStories }) => (debateStories['debate-camera-1']!.content = '新的'),
    ['更多', '编辑'],
    [/辩论简介/, /辩论标题/],
  ],
  [
    'a case',
    '/caseDetail?lcaseId=case-remote',
    '/v2/c/study/caseDetail',
    ({ cases }) => (cases.find(({ lcaseId }) => lcaseId === 'case-remote')!.intro = '新的'),
    ['案例操作', '编辑'],
    [/背景/, /标题/],
  ],
  [
    'a group',
    '/group?type=2&munityId=munity-class-1&groupId=group-lighthouse',
    '/v2/operation/community/groupDetail',
    ({ campGroups }) => (campGroups[0]!.intro = '新的'),
    ['编辑'],
    [/简介/],
  ],
]

// Where no second field is given, typed is undefined and the form's last textbox stands in for the
// labelled one.
for (const [name, address, record, change, ways, [changed, typed]] of forms) {
  test(`the form of ${name} shows what another phone has changed`, async ({ app, page, service }) => {
    await app.open(address, { signedInAs: lin })
    await page.waitForLoadState('networkidle')
    // Changes the service's data behind the open page, which still has the former text.
    change(service.data)
    // Must come before the form is opened, or the fresh record could arrive before anything is
    // typed.
    const release = service.hold(record)
    await tap(page, ...ways)
    const sheet = page.getByRole('dialog')
    // The form is there at once, and keeps what is typed.
    if (typed) await sheet.getByLabel(typed).fill('我写的')
    else await expect(sheet.getByRole('textbox').last()).toBeVisible()
    release()
    // Waits for the late record to reach the open form, in the field that nobody has touched here.
    await expect(typed ? sheet.getByLabel(changed) : sheet.getByRole('textbox').last()).toHaveValue(/新的/)
    // The same record must not overwrite what was typed while it was on its way.
    if (typed) await expect(sheet.getByLabel(typed)).toHaveValue('我写的')
  })
}
