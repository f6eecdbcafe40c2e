// Cards, chips, notices, counts and names lead to the screens that they speak of, and back leads to where they
// were tapped. A screen is a row; so is each thing to tap in it.
import { expect, lin, test } from './support/fixtures'

/** By the beginning of their names */
const LINKS: Record<string, [name: string, screen: string][]> = {
  '/today': [
    ['学习历史', '/learninghistory'],
    ['好的反馈，先描述事实', '/lesson?code=lesson-feedback'],
    ['\\d+ 能力标签', '/user'],
    ['反馈与辅导', '/topic?id=topic-feedback'],
    ['谈谈你的看法', '/campusCoursetopics?themeId=debate-review'],
    ['我的特训营 新任经理特训营', '/activity?activityId=camp-managers'],
    ['周晓', '/personalCenter?enterpriseUserId=eu-zhouxiao'],
  ],
  '/campus': [
    ['消息中心', '/message'],
    ['校园活动 管理者开放日', '/lesson?code=lesson-one-on-one'],
    ['全部$', '/ahaRanking?munityId=munity-east'],
    ['1 很多人把反馈当成评价', '/commentDetail?ugcId=post-4'],
    ['绩效面谈，应该先谈分数', '/campusCoursetopics?themeId=debate-review'],
    ['陈也', '/personalCenter?enterpriseUserId=eu-chenye'],
  ],
  '/class': [
    ['搜索', '/search'],
    ['新人带教三十天', '/myLearningPlan?planExtId=plan-thirty-days'],
    ['查看全部', '/myLearningPlanList'],
  ],
  '/user': [
    ['\\d+ 收获Aha', '/myAhaComment'],
    ['2 粉丝', '/fansList?userId=user-linyi'],
    ['6 徽章', '/medalList'],
    ['新人带教三十天', '/myLearningPlan?planExtId=plan-thirty-days'],
  ],
  '/topic?id=topic-feedback': [
    ['如何给出建设性反馈', '/lesson?code=lesson-feedback'],
    ['经理的一天', '/videoDetail?videoBaseId=video-feedback'],
    ['带好团队', '/topic?id=topic-team'],
  ],
  '/topicVx?id=voxen-remote': [
    ['38人在学', '/myClassmate'],
    ['先听完，再开口', '/lesson?code=article-listening'],
    ['线上会议要不要开摄像头', '/theme?themeId=theme-cameras'],
  ],
  '/theme?themeId=theme-meetings': [
    ['林一，你被王瑾RazuVida了', '/myRazuVidaClassmate?themeId=one-theme-meetings'],
    ['新任经理特训营', '/activity?activityId=camp-managers'],
    ['查看更多', '/relatedLessons?themeId=theme-meetings'],
    ['开好每一次一对一', '/lesson?code=lesson-one-on-one'],
  ],
  '/teamCase?onecaseId=case-handover&activityId=camp-managers&munityId=munity-east': [
    ['战队案例: 少开一个会', '/teamCaseTaskDetail?themeId=team-fewer-meetings'],
    ['早起读书小队', '/themeTeam?themeId=team-early-birds'],
  ],
  '/signUp?activityId=camp-managers': [
    ['40 人已参加', '/myClassmate?oneMagId=camp-managers'],
    ['3 组已集结', '/groupList?activityId=camp-managers'],
  ],
  '/medalDetail?ubadgeId=badge-first-steps': [['面试官认证营', '/activity?activityId=camp-interviews']],
  '/myfavorite': [
    ['课程 来自主题：反馈与辅导 开好每一次一对一', '/lesson?code=lesson-one-on-one'],
    ['工具 一对一面谈检查表', '/toolDetail'],
  ],
  '/myComment': [
    ['反馈与辅导 .* 一对一面谈检查表', '/toolDetail?toolExtId=tool-one-on-one'],
    ['骨干提离职，我先做错了什么', '/caseDetail?lcaseId=case-handover'],
  ],
  '/myLearningPlan?planExtId=plan-thirty-days': [
    ['4人在学', '/myClassmate'],
    ['带好第一支团队', '/lesson?code=lesson-first-team'],
    ['学习数据', '/myLearningPlanData'],
  ],
  '/toolDetail?toolExtId=tool-one-on-one': [['开好每一次一对一', '/lesson?code=lesson-one-on-one']],
  '/teamActionDiscussDetail?seminarId=seminar-newcomers&topicExtId=topic-feedback': [
    ['开好每一次一对一', '/lesson?code=lesson-one-on-one'],
    ['小组研讨：第一个月', '/teamActionSubDiscussDetail'],
  ],
  '/myBookmarks': [['回到对话', '/aiMentor?conversationId=talk-deadline']],
}

// Each route becomes one test that opens its screen once and walks through the links in order. A
// link therefore relies on the one before it having come back to the same screen.
for (const [route, links] of Object.entries(LINKS)) {
  // The title leaves out the query, so '/topic?id=topic-feedback' reads as '/topic'. Playwright
  // refuses two tests with the same title in a file, so a second row with the same path would need
  // a title that tells them apart.
  test(`what can be tapped on ${route.split('?')[0]}`, async ({ app, page }) => {
    await app.open(route, { signedInAs: lin })
    for (const [name, screen] of links) {
      // A step for each link makes the report name the one that failed.
      await test.step(name, async () => {
        // The name goes into the pattern unescaped. That lets '\\d+ 能力标签' accept any number and
        // '全部$' shut out longer names, but a character with a meaning in patterns has to be
        // escaped in the table. Where several buttons match, the first is taken.
        const target = page.getByRole('button', { name: new RegExp(`^${name}`) }).first()
        // While the rest of a list is being drawn, what stands at the lower edge moves.
        await target.evaluate((element) => element.scrollIntoView({ block: 'center' }))
        await target.tap()
        // The '#' ties the screen to the start of the hash, while the rest of the address is left
        // open: '/toolDetail' also accepts '/toolDetail?toolExtId=tool-one-on-one'.
        await expect.poll(() => page.url()).toContain(`#${screen}`)
        // The right address is not enough, as a screen can be reached and still say that there is
        // no permission.
        await expect(page.getByText('暂无权限')).toBeHidden()
        await page.goBack()
        // Waits for the route with its full query, so that the next link isn't looked for on the
        // screen being left.
        await expect.poll(() => page.url()).toContain(`#${route}`)
      })
    }
  })
}
