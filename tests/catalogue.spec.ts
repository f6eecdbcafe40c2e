// The tab "Skills", ability paths and plans, and the two kinds of topic pages.
import { settings } from '../src/platform/settings'
import { expect, lin, newcomer, test } from './support/fixtures'

const CORE = '/v2/c/study/topicCoreList'
const VOXEN = '/v2/c/study/voxenList'
const PLANS = '/v2/selfBuild/getRecommendSelfPlanHasMine'

test('the tab has what the tenant’s menu switches on, by type', async ({ app, page, service }) => {
  await app.open('/class', { signedInAs: lin })
  // A locator is looked up anew at each use, so one helper serves before and after the tabs are
  // redrawn.
  const tab = (name: string) => page.getByRole('tab', { name })
  await expect(tab('能力地图')).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByRole('button', { name: '反馈与辅导' })).toBeVisible()

  // The topics of an earlier choice stay out.
  const release = service.hold(CORE)
  await tab('管事情').click()
  // The first request came with opening the page; the second, for “管事情”, is now being held.
  await expect.poll(() => service.requestsTo(CORE)).toHaveLength(2)
  // The hold catches a single request, so this later choice is answered while the earlier one
  // still waits.
  await tab('管自己').click()
  await expect(page.getByRole('button', { name: '向上沟通' })).toBeVisible()
  // The overtaken reply arrives only now. The topics are checked at once and again when the
  // network is quiet, because a wrong replacement could show up late.
  release()
  await expect(page.getByRole('button', { name: '反馈与辅导' })).toBeHidden()
  await page.waitForLoadState('networkidle')
  await expect(page.getByRole('button', { name: '向上沟通' })).toBeVisible()

  // Without an answer the topics on show stay under their own type.
  app.expectError(/502/)
  service.reply(CORE, { status: 502 })
  await tab('懂业务').click()
  await expect(page.getByText('无法连接，请稍后再试')).toBeVisible()
  // The selection moves only with an answer: “懂业务” failed, so the tab whose topics are still on
  // show stays selected.
  await expect(tab('管自己')).toHaveAttribute('aria-selected', 'true')

  await tab('远航简讯').click()
  await expect(page.getByRole('heading', { name: '推荐' })).toBeVisible()
  await page.getByRole('button', { name: '反馈与辅导' }).first().click()
  await expect(page).toHaveURL(/topic\?id=topic-feedback$/)
  await page.goBack()
  await tab('远航简讯').click()
  await tab('敬请期待').click()
  await expect(tab('研究发现')).toBeHidden()

  await tab('领导力').click()
  await page.getByRole('button', { name: '一线经理' }).click()
  await expect(page).toHaveURL(/abilityPathDetail\?abilityPathId=ability-first-line/)
})

test('plans: none, six at most, and one’s own', async ({ app, page, service }) => {
  await app.open('/class', { signedInAs: newcomer })
  await expect(page.getByText('暂无学习计划，你可以去创建学习计划')).toBeVisible()
  await expect(page.getByRole('tab', { name: '领导力' })).toBeHidden()
  await page.getByRole('button', { name: '创建' }).click()
  await expect(page.getByRole('dialog')).toContainText('添加资源')

  // Seven plans, `计划 1` to `计划 7`, are one more than the tab shows. The pattern below would match
  // all seven, so a count of 6 proves the cut.
  const plans = Array.from({ length: 7 }, (_, i) => ({ planExtId: `p${i}`, name: `计划 ${i + 1}` }))
  service.reply(PLANS, { data: { items: plans } })
  // With this value the button to create a plan disappears, while the same button was offered to
  // the newcomer above.
  service.reply('/v2/selfBuild/getUserCreateAuth', { data: { creatPlan: 2 } })
  await app.open('/class')
  await expect(page.getByRole('button', { name: /^计划 \d$/ })).toHaveCount(6)
  await expect(page.getByRole('button', { name: '创建' })).toBeHidden()
  await page.getByRole('button', { name: '查看全部' }).click()
  await expect(page).toHaveURL(/myLearningPlanList\?activeId=2/)
})

test('the menu says which tab comes first; one tab alone needs no bar', async ({ app, page, service }) => {
  // `find` returns the service's own entry, so changing it in place changes the menu that the next
  // opening receives.
  const entry = service.data.menu.find(({ menuId }) => menuId === settings.MENU_ID_CLASS)!
  entry.config = { showPageJd: 2 }
  entry.menuModule = [{ moduleId: settings.MODULE_VOXEN_TOPICS, turnOn: 1 }]
  app.expectError(/502/)
  service.reply(VOXEN, { status: 502 })
  await app.open('/class', { signedInAs: lin })
  // The 502 was set for one request, so trying again gets the regular list.
  await page.getByRole('button', { name: '重试' }).click()
  await page.getByRole('button', { name: '会议为什么越开越多' }).click()
  await expect(page).toHaveURL(/topicVx\?id=voxen-meetings/)
  await page.goBack()
  await expect(page.getByRole('tab', { name: '研究发现' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '远航简讯' })).toBeHidden()
  // A module that is not switched on must not cost a request either, not merely stay out of sight.
  expect(service.requestsTo(PLANS)).toHaveLength(0)

  // Who comes for a type is led to it.
  entry.config = { showPageJd: 1 }
  entry.menuModule = [settings.MODULE_RECOMMENDED_PLANS, settings.MODULE_TOPIC_TYPES].map((moduleId) => ({
    moduleId,
    turnOn: 1,
  }))
  // A low window makes the page taller than the view; otherwise there might be nothing to scroll
  // and `scrollY` would stay 0 even when the jump works.
  await page.setViewportSize({ width: 375, height: 500 })
  await app.open('/class?typeId=type-self')
  await expect(page.getByRole('tab', { name: '管自己' })).toHaveAttribute('aria-selected', 'true')
  await expect.poll(() => page.evaluate(() => window.scrollY)).toBeGreaterThan(0)
})

test('from an ability path through its plan into a lesson', async ({ app, page, service }) => {
  await app.open('/abilityPathDetail?abilityPathId=ability-first-line', { signedInAs: lin })
  await page.getByRole('button', { name: '查看详情' }).click()
  await expect(page.getByRole('dialog', { name: '一线经理' })).toContainText('一起讨论')
  await page.getByRole('button', { name: '关闭' }).click()

  await page.getByRole('button', { name: '教练式管理' }).click()
  await page.getByRole('button', { name: '带好第一支团队' }).click()
  // This plan needs approval first, so the click ends in a message instead of its contents.
  await expect(page.getByText('请等待营长审核通过后查看')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  await page.goBack()

  // A plan that was left before it came holds nobody up.
  const plan = page.getByRole('button', { name: '新任经理之路' })
  // Both calls are held, and `releases` keeps their order: index 0 lets the base data go, index 1
  // the contents.
  const releases = ['getAbilityPlanBase', 'getAbilityMain'].map((call) =>
    service.hold(`/v2/user/learning/${call}`),
  )
  await plan.click()
  await expect(page).toHaveURL(/\/ability\?planCode=path-new-managers/)
  await page.goBack()
  await expect(plan).toBeVisible()
  // The wait is set up before the release, since a request that went out earlier would be missed.
  // The contents are asked for once the base data is there, although the page has already been
  // left.
  const contents = page.waitForRequest(/getAbilityMain/)
  releases[0]!()
  await contents
  // The second visit begins while the contents asked for by the first are still held. Releasing
  // them must let the plan appear rather than leave it waiting.
  await plan.click()
  releases[1]!()
  await expect(page).toHaveTitle('新任经理之路')
  // The recorded statement has to name the plan with its version and the ability path it was
  // reached from; `$` allows nothing after them.
  await expect
    .poll(() => service.data.statements.map(({ object }) => object))
    .toContainEqual(
      expect.stringMatching(
        /ability\?planCode=path-new-managers&versionId=1&abilityPathId=ability-first-line$/,
      ),
    )
  await expect(page.getByText('旧版')).toBeHidden()
  const lesson = page.getByRole('button', { name: '开好每一次一对一' })
  await expect(lesson).toBeVisible()
  // The heading of a week folds its lessons away, so the lesson just seen disappears.
  await page.getByRole('button', { name: '第一周' }).click()
  await expect(lesson).toBeHidden()
  await page.getByRole('button', { name: '第二周' }).click()
  await page.getByRole('button', { name: '如何给出建设性反馈' }).click()
  // `%23` is an encoded `#`: the lesson receives `learningPlan#path-new-managers` as its origin,
  // along with the ids of the plan's path and the ability path.
  await expect(page).toHaveURL(
    /code=lesson-feedback.*from=learningPlan%23path-new-managers&planPathId=path-new-managers-path&abilityPathId=ability-first-line/,
  )
})

test('some tenants have their paths in groups, and topics that they neither leave nor subscribe to', async ({
  app,
  page,
}) => {
  const tenant = lin.enterpriseId
  // The same tenant goes into both settings, one a map by environment and the other a plain list,
  // so both special cases apply in this test.
  const special = { LUMAR_TENANT_IDS: { production: tenant }, SAML_TENANT_IDS: [tenant] }
  // Has to be in place before the first `open`, because the page takes its settings from this
  // script while loading.
  await page.route('**/config.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: `APP_SETTINGS = ${JSON.stringify(special)}` }),
  )
  await app.open('/class', { signedInAs: lin })
  await page.getByRole('tab', { name: '领导力' }).click()
  await expect(page.getByRole('heading', { name: '带团队' })).toBeVisible()
  await expect(page.getByText('从第一支团队，到带着经理的团队。')).toBeVisible()
  await page.getByRole('button', { name: '项目经理' }).click()
  await expect(page).toHaveURL(/abilityPathId=ability-project/)

  await app.open('/topicVx?id=voxen-remote')
  // Seeing the share button first proves that the page has been drawn; a count of 0 would also
  // hold on an empty page.
  await expect(page.getByRole('button', { name: '分享' })).toBeVisible()
  await expect(page.getByRole('button', { name: /订阅|返回/ })).toHaveCount(0)
})

test('a plan or path that is refused says so; what can’t be done without offers another try', async ({
  app,
  page,
  service,
}) => {
  // A refusal for lack of rights gets its own heading, while the failures further down offer “重试”.
  await app.open('/ability?planCode=path-directors&versionId=1', { signedInAs: lin })
  await expect(page.getByRole('heading', { name: '暂无权限' })).toBeVisible()
  await app.open('/abilityPathDetail?abilityPathId=gone')
  await expect(page.getByRole('heading', { name: '暂无权限' })).toBeVisible()

  app.expectError(/502/)
  service.reply('/v2/user/learning/getAbilityMain', { status: 502 })
  await app.open('/ability?planCode=path-new-managers&versionId=1')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('带好第一支团队')).toBeVisible()

  // Some replies have no `pathInfo` around it.
  const content = [{ toolbarCode: 1401, lessonCode: 'lesson-feedback', name: '只有这一课' }]
  // Here `planExtId` and `content` lie directly in `data`, and the lesson must still be listed.
  service.reply('/v2/user/learning/getAbilityMain', { data: { planExtId: 'plan', content } })
  await app.open('/ability?planCode=path-new-managers&versionId=1')
  await expect(page.getByRole('button', { name: '只有这一课' })).toBeVisible()

  // This refusal arrives as an ordinary reply with an error code and an empty message, so there is
  // no text from the service to show. Both pages must still offer another try.
  const refused = { code: 10099, message: '' }
  service.reply('/v2/user/learning/getAbilityPlanBase', refused)
  await app.open('/ability?planCode=path-new-managers&versionId=1')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('带好第一支团队')).toBeVisible()
  service.reply('/v2/c/study/voxenTypeList', refused)
  await app.open('/topicVxList')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByRole('listitem')).toHaveCount(6)
})

const FUTURE = '/v2/operation/communityFuture'

test('a topic leads to its lessons, tools and guides, and stands as it was on the way back', async ({
  app,
  page,
  service,
}) => {
  await app.open('/topic?id=topic-feedback', { signedInAs: lin })
  await expect(page).toHaveTitle('反馈与辅导')
  await expect(page.getByText('已点亮 1/4')).toBeVisible()
  // Unfolded before leaving, so that the text checked after `goBack` shows whether the fold was
  // kept.
  await page.getByRole('button', { name: '适合谁' }).click()
  await page.getByRole('button', { name: '经理的一天' }).click()
  await expect(page).toHaveURL(
    /videoDetail\?videoBaseId=video-feedback&videoExtId=video-feedback&topicExtId=topic-feedback/,
  )
  await page.goBack()
  await expect(page.getByText('带三人以上团队的经理。')).toBeVisible()

  await page.getByRole('tab', { name: '团队研讨' }).click()
  await page.getByRole('button', { name: '带新人的难处' }).click()
  await expect(page).toHaveURL(
    /teamActionDiscussDetail\?seminarId=seminar-newcomers&topicExtId=topic-feedback/,
  )
  // Remembers how many requests there were. `slice(asked)` then holds only those made since, and
  // none may concern the topic: its content must not be loaded again on the way back.
  const asked = service.requests.length
  await page.goBack()
  await expect(page.getByRole('tab', { name: '团队研讨' })).toHaveAttribute('aria-selected', 'true')
  // Read once, without polling: the scroll position has to be restored by the time the tab is
  // back.
  expect(await page.evaluate(() => window.scrollY)).toBeGreaterThan(0)
  await expect(page).toHaveTitle('反馈与辅导')
  expect(service.requests.slice(asked).filter(({ path }) => path.startsWith('/v2/c/topic'))).toEqual([])

  // An action that is written here is tied to the topic.
  await page.getByRole('tab', { name: '行动计划' }).click()
  await page.getByRole('button', { name: '创建' }).click()
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('textbox').first().fill('今晚就写三行字')
  await sheet.getByRole('button', { name: '开好每一次一对一' }).click()
  await sheet.getByRole('button', { name: '创建' }).click()
  // Looks inside `main`, so the text typed into the sheet is not what is meant.
  await expect(page.getByRole('main').getByText('今晚就写三行字')).toBeVisible()
})

test('members of its community talk about a topic', async ({ app, page, service }) => {
  await app.open('/topic?id=topic-feedback', { signedInAs: lin })
  await page.getByRole('heading', { name: '现场' }).scrollIntoViewIfNeeded()
  await expect(page.getByText('先问“你怎么看”，再说我看到的')).toBeVisible()
  await page.getByRole('tab', { name: '推荐' }).click()
  // Gives the query of the newest request to a path, or `undefined` when there has been none.
  // Several tabs ask the same path, so the poll below waits until the newest is the one for “推荐”.
  const last = (path: string) => service.requestsTo(`${FUTURE}/${path}`).at(-1)?.query
  await expect.poll(() => last('ugcList')?.selectType).toBe('5')
  expect(last('ugcList')).toMatchObject({ oneMagId: 'munity-topic-feedback', sort: '1', type: '1' })
  // `toMatchObject` ignores additional fields, so the absence of this one needs a check of its
  // own.
  expect(last('ugcList')).not.toHaveProperty('ugcType')
  expect(last('campThemes')).toMatchObject({ area: '3', themeType: '3', limit: '4' })
  service.reply(`${FUTURE}/ugcList`, { data: { items: [], count: 0 } })
  await page.getByRole('tab', { name: '我的关注' }).click()
  await expect(page.getByText('关注的人暂未发布讨论')).toBeVisible()
  await page.getByRole('button', { name: '全部' }).click()
  await expect(page).toHaveURL(/recommendedCoursetopics\?munityId=munity-topic-feedback&area=3/)

  // A plan has a discussion of its own.
  const updates = '/v2/c/topic/getTopicAbilityInsightLessons'
  const asked = service.requestsTo(updates).length
  // The `#` in `from` must be written as `%23`; a bare one would begin the fragment and cut the
  // parameter to `learningPlan`.
  await app.open('/topic?id=topic-feedback&from=learningPlan%23plan-1')
  await expect(page.getByRole('heading', { name: '实践应用' })).toBeVisible()
  // Waits for quiet before checking what is hidden, since a section that has merely not loaded yet
  // would pass as well.
  await page.waitForLoadState('networkidle')
  await expect(page.getByRole('heading', { name: '现场' })).toBeHidden()
  expect(service.requestsTo(updates)).toHaveLength(asked)
})

test('a topic is shared by a link, by the shell and in Feishu', async ({ app, page, service, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const share = page.getByRole('button', { name: '分享' }).first()
  await app.open('/topic?id=topic-feedback', { signedInAs: lin })
  // The title shows that the topic has arrived, so sharing starts with its data in place.
  await expect(page).toHaveTitle('反馈与辅导')
  await share.click()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  const link = await page.evaluate(() => navigator.clipboard.readText())
  // The target is encoded inside the link, hence the decoding before comparing.
  expect(decodeURIComponent(link)).toContain(
    '/shareTransfer?redirect=/topic?id=topic-feedback&origin=share&enterpriseUserId=eu-linyi',
  )
  await expect
    .poll(() => service.data.shares.at(-1))
    .toMatchObject({ toolbarCode: 1501, oneExtId: 'topic-feedback' })
  // The link and the recorded share carry the same id, which ties a later visit to this share.
  expect(link).toContain(service.data.shares.at(-1)!.shareClickId)

  await app.open('/topic?id=topic-feedback', { signedInAs: lin, shell: 'ios' })
  await expect(page).toHaveTitle('反馈与辅导')
  await share.click()
  // In the shell the page hands title and link over instead of copying them, and that link must
  // not contain `origin`, unlike the copied one.
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({ title: '反馈与辅导', link: expect.not.stringContaining('origin') })
})

test('the mini program shares by itself: topics hand it their card', async ({ app, page }) => {
  await page.addInitScript(() => {
    const cards: unknown[] = []
    const miniProgram = {
      getEnv: (answer: (result: object) => void) => answer({ miniprogram: true }),
      postMessage: ({ data }: { data: unknown }) => cards.push(data),
    }
    Object.assign(window, { wx: { miniProgram }, cards })
  })
  for (const [screen, title] of [
    ['/topic?id=topic-feedback', '反馈与辅导'],
    ['/topicVx?id=voxen-remote', '远程团队的信任从哪里来'],
  ] as const) {
    await app.open(screen, { signedInAs: lin, userAgent: 'MicroMessenger' })
    await expect(page.getByRole('heading', { name: title }).last()).toBeVisible()
    await expect(page.getByRole('button', { name: '分享' })).toBeHidden()
    const cards = () => page.evaluate(() => (window as unknown as { cards: object[] }).cards)
    // The card is posted once the topic is there, hence the poll. It may have no fields besides
    // title and image.
    await expect.poll(cards).toContainEqual({ title, imageUrl: expect.any(String) })
  }
})

test('a topic that is gone, or didn’t come', async ({ app, page, service }) => {
  await app.open('/topic?id=gone', { signedInAs: lin })
  await expect(page.getByText('暂无内容')).toBeVisible()
  app.expectError(/502/)
  service.reply('/v2/c/topic/getTopicBase', { status: 502 })
  service.reply('/v2/c/topic/getTopicMain', { status: 502 })
  await app.open('/topic?id=topic-feedback')
  // The base data and the main content fail separately, each with its own “重试”. The locator is
  // resolved at each click, so once the first part has come, `first()` means the button of the
  // other.
  const retry = page.getByRole('button', { name: '重试' }).first()
  await retry.click()
  await expect(page.getByRole('heading', { name: '反馈与辅导' }).last()).toBeVisible()
  await retry.click()
  await expect(page.getByText('已点亮 1/4')).toBeVisible()
})

test('a topic of the column: subscribed, read, discussed, shared', async ({ app, page, service }) => {
  await app.open('/topicVxList', { signedInAs: lin })
  // At first no type is selected and all six topics are listed; choosing a type narrows them.
  await expect(page.getByRole('tab', { selected: true })).toHaveCount(0)
  await expect(page.getByRole('listitem')).toHaveCount(6)
  await page.getByRole('tab', { name: '敬请期待' }).click()
  await expect(page.getByText('暂无专题')).toBeVisible()
  await page.getByRole('tab', { name: '研究发现' }).click()
  await page.getByRole('button', { name: '远程团队的信任从哪里来' }).click()

  await expect(page.getByText('讲讲他们试过之后发生了什么')).toBeHidden()
  await page.getByRole('button', { name: '展开' }).click()
  await expect(page.getByText('讲讲他们试过之后发生了什么')).toBeVisible()
  const subscribe = page.getByRole('button', { name: '订阅' })
  await subscribe.click()
  await expect(page.getByText('已订阅')).toBeVisible()
  await expect(subscribe).toHaveAttribute('aria-pressed', 'true')

  await page.getByRole('tab', { name: '讨论' }).click()
  // The tab leads down to the discussion, so being present is not enough: the theme must be within
  // view.
  await expect(page.getByRole('button', { name: '线上会议要不要开摄像头' })).toBeInViewport()
  await expect(page.getByRole('tab', { name: '讨论' })).toHaveAttribute('aria-selected', 'true')
  expect(service.requestsTo(`${FUTURE}/campThemes`).at(-1)?.query).toMatchObject({
    type: '1',
    area: '3',
    limit: '20',
  })
  // Several buttons share this name, so the last is taken; in the dialog `exact` also keeps out
  // longer names.
  await page.getByRole('button', { name: '发布' }).last().click()
  await page.getByRole('button', { name: '发言' }).click()
  await page.getByRole('dialog').getByRole('textbox').fill('我们把每天的站会改成了一段文字。')
  await page.getByRole('button', { name: '发布', exact: true }).last().click()
  await expect(page.locator('article.post').first()).toContainText('改成了一段文字')

  await page.getByRole('button', { name: /人在学/ }).click()
  await expect(page).toHaveURL(/myClassmate\?title=.*&classmateType=8&oneMagId=voxen-remote&type=6/)
})

test('a topic of the column without discussion, refused, and in Feishu', async ({ app, page, service }) => {
  await app.open('/topicVx?id=voxen-books', {
    signedInAs: lin,
    stored: { client: 'FEISHUH5' },
    userAgent: 'Lark/7.1',
  })
  await expect(page.getByRole('button', { name: '先听完，再开口' })).toBeVisible()
  await expect(page.getByRole('tab')).toHaveCount(0)
  await expect(page.getByRole('button', { name: '发布' })).toBeHidden()
  // Counted before sharing and compared only after the card request has arrived, because an
  // earlier comparison would prove nothing. Sharing in Feishu must add no statement.
  const told = service.data.statements.length
  await page.getByRole('button', { name: '分享' }).click()
  const cards = () => service.requestsTo('/v2/user/learning/shareCardData')
  await expect.poll(() => cards().at(-1)?.body).toMatchObject({ type: 3, id: 'voxen-books' })
  expect(service.data.statements).toHaveLength(told)

  await app.open('/topicVx?id=gone')
  await expect(page.getByRole('heading', { name: '暂无权限' })).toBeVisible()
})
