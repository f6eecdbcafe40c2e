// What holds for every screen: people who don't see well can use it, and nothing runs off its side, however
// long the names are. A screen is a row of the table.
import AxeBuilder from '@axe-core/playwright'
import { expect, lin, test } from './support/fixtures'

const SCREENS = [
  '/login',
  '/register',
  '/forgotpassword',
  '/today',
  '/campus',
  '/group?type=1&munityId=munity-class-1',
  '/ranking?moduleId=munity-east',
  '/ahaRanking',
  '/caseList',
  '/caseDetail?lcaseId=case-handover',
  '/activity',
  '/signUp?activityId=camp-managers',
  '/campLiveSignUp',
  '/groupList?activityId=camp-managers',
  '/campList',
  '/recommendedSignUp',
  '/search',
  '/tipsPast',
  '/class',
  '/ability?planCode=path-new-managers&versionId=1',
  '/abilityPathDetail?abilityPathId=ability-first-line',
  '/topic?id=topic-feedback',
  '/topicVx?id=voxen-remote',
  '/topicVxList',
  '/learninghistory',
  '/lesson?code=lesson-feedback&versionId=1',
  '/lesson?code=lesson-blocks&versionId=1&lFId=items-questions',
  '/lesson?code=lesson-blocks&versionId=1&lFId=items-writing',
  '/theme?themeId=theme-meetings',
  '/themeTeam?themeId=team-fewer-meetings',
  '/teamCase?onecaseId=case-handover&activityId=camp-managers&munityId=munity-east',
  '/teamCaseTaskDetail?onecaseId=case-handover&themeId=team-one-on-ones',
  '/caseGroupTeamActionDiscussDetail?seminarId=seminar-case&activityId=camp-managers',
  '/teamActionDetailPage?themeId=team-fewer-meetings&ctaId=action-team-fewer-meetings',
  '/campusCoursetopics?themeId=debate-review&oneId=debate-review-1',
  '/commentDetail?ugcId=post-1',
  '/shareCommentDetail?ugcId=post-18',
  '/recommendedCoursetopics?munityId=munity-east',
  '/report',
  '/myRazuVidaClassmate?themeId=one-theme-meetings&path=activity&type=1',
  '/medalList?enterpriseUserId=eu-linyi',
  '/medalDetail?ubadgeId=badge-first-steps',
  '/certificateDetail?uafId=certificate-managers',
  '/myClassmate?type=2&oneMagId=camp-managers',
  '/fansList?userId=user-linyi',
  '/blackList',
  '/myComment',
  '/myfavorite',
  '/myCoursetopics',
  '/myCompletedLesson',
  '/actionPlan',
  '/actionPlanDetail?planId=action-one-on-one&lessonExtId=lesson-feedback',
  '/feedback?uaaId=request-wangjin',
  '/lesson?code=lesson-blocks&versionId=1&lFId=items-practice',
  '/lesson?code=lesson-blocks&versionId=1&lFId=items-themes',
  '/videoDetail?videoExtId=video-pause&utvId=utv-pause&code=lesson-blocks&versionId=1',
  '/nativeVideoInfo?videoExtId=video-feedback&topicExtId=topic-feedback',
  '/skillAssessmentDetail?shortAnswerId=assessment-feedback',
  '/skillAssessmentHistoryDetail?replyId=attempt-3',
  '/toolDetail?toolExtId=tool-one-on-one',
  '/toolTaskDetail?ttId=tool-task-1',
  '/diyTaskDetail?dtId=task-hand-over',
  '/myLearningPlan?planExtId=plan-thirty-days',
  '/myLearningPlan?planExtId=plan-skills',
  '/myLearningPlanList',
  '/myLearningPlanData?planExtId=plan-thirty-days',
  '/learningPlanResource?planExtId=plan-thirty-days&selfType=1',
  '/learningPlanResource?planExtId=plan-skills&selfType=2',
  '/aiMentor',
  '/audioDetail',
  '/user',
  '/personalCenter?enterpriseUserId=eu-chenye',
  '/userInfo',
  '/myBookmarks',
  '/myAha',
  '/helpSupport',
  '/setting',
  '/setting/accountSecurity',
  '/setting/accountSecurit/modificationPasswordCode?type=2',
  '/setting/accountSecurit/setPhone',
  '/setting/language',
  '/setting/about',
  '/helpCenter',
  '/helpCenterQuestionDetail?questionId=question-homework',
  '/privacyStatement',
  '/message',
  '/messageDetail?cmumId=message-1-13',
  '/announcementList?munityId=munity-east&communityType=1&disabled=true',
  '/announcementDetail?announceId=announcement-1&type=1&disabled=true',
  '/sendAnnouncement?munityId=munity-east&type=1',
  '/shareTransfer?redirect=%2Flesson%3Fcode%3Dlesson-feedback&enterpriseUserId=eu-chenye',
  '/teamActionDiscussDetail?seminarId=seminar-newcomers&topicExtId=topic-feedback',
  '/teamActionSubDiscussDetail?usId=sub-newcomers-2&topicExtId=topic-feedback',
  '/groupTeamActionSubDiscussDetail?usId=sub-delegation-2&activityId=camp-managers&planExtId=plan-managers',
  '/teamActionDiscussInvitation?usId=sub-newcomers-5&topicExtId=topic-feedback',
  '/teamBuildingInvitation?discussionsId=discussion-feedback-1',
]
const WCAG = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa']
const LONG_NAME = 'maximiliane.von-hohenstein-oberhausen@example-company.com'

for (const route of SCREENS) {
  test(route, async ({ app, page, service }) => {
    const person = service.data.people.find(({ userId }) => userId === lin.userId)!
    Object.assign(person, { realname: LONG_NAME, displayName: LONG_NAME })
    const isGuest = /login|register|password|shareTransfer/.test(route)
    // English texts are the longer ones.
    await app.open(route, { lang: 1, signedInAs: isGuest ? undefined : lin })
    await page.waitForLoadState('networkidle')
    // The app's size follows the width of the window.
    const { violations } = await new AxeBuilder({ page })
      .withTags(WCAG)
      .disableRules('meta-viewport')
      .analyze()
    const faults = violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${html.slice(0, 200)} ${any[0]?.message ?? ''}`),
    )
    expect(faults).toEqual([])

    for (const width of [320, 414, 812]) {
      await page.setViewportSize({ width, height: 375 })
      const pageWidth = await page.evaluate(() => document.documentElement.scrollWidth)
      expect(pageWidth, `in a window ${width} px wide`).toBeLessThanOrEqual(width)
    }
  })
}
