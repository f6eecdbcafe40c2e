/*
 * Turns one table of screens into vue-router's route records and into a lookup of what is special
 * about a screen. A navigation matches a record, runs its own guard if it has one, and only then
 * calls its loader, so a guard that leads elsewhere spares the download. The loaders are wrapped
 * so that a bundle which fails or hangs ends in one kind of error. The lookup is built from the
 * same rows when the module is first evaluated, so a new row reaches the router, the tab logic and
 * the sign-in paths together.
 */
import type { Component } from 'vue'
import type { RouteLocationNormalized, RouteRecordRaw } from 'vue-router'
import * as paths from '@/core/navigation/paths'
import { enterLogin, passSignedIn } from '@/core/signIn'
import { settleMissingFile } from '@/platform/ownFiles'
import { passToHistory } from '@/views/practice/assessment/passToHistory'
import Login from '@/views/signin/Login.vue'

/**
 * A function and not a promise: building the table must not start a download, only opening a
 * screen may. It resolves to an object with the component under `default`, which is what
 * `import()` of a .vue file gives. Login and the steps below build that object by hand, so the
 * router can treat them like the others.
 */
type ScreenLoader = () => Promise<{ default: Component }>

/**
 * Shared by two records: the address '/404' itself and the pattern for whatever no other record
 * matches. Both calls of `import()` resolve to the same module, so the page is fetched once,
 * whichever record asks first.
 */
const notFound: ScreenLoader = () => import('./pages/NotFound.vue')

/** Steps that come together: a page that loads anew for one of them would forget what the last one has proven. */
const stepsOf =
  <Name extends string>(load: () => Promise<Record<Name, Component>>) =>
  (name: Name): ScreenLoader =>
  async () => ({ default: (await load())[name] })
/**
 * The call with a name runs while the table is built and downloads nothing; the import starts when
 * the router calls the loader that comes back. For example, passwordStep('Forgotpassword') gives a
 * loader that awaits the module and hands on its export `Forgotpassword`.
 * passwordStep('Modifypassword') then reads another export of the same module instance, so what
 * the module holds in its variables survives the move between them. The names are inferred from
 * the module's exports, so a name it lacks fails the type check.
 */
const passwordStep = stepsOf(() => import('@/views/signin/passwordSteps'))
/** To another password, phone or e-mail address */
const securityStep = stepsOf(() => import('@/views/settings/security/steps'))

/**
 * A guard that only writes to the console. It returns what console.info returns, undefined, which
 * vue-router takes as leave to go on, so the page still opens. It declares two parameters on
 * purpose of that: with a third, the router would wait for `next` to be called. As a `beforeEnter`
 * it runs on entering the record, so going from one unknown address straight to another, which
 * changes only the parameters of the same record, adds no second line. On the first navigation
 * `from` is the router's start location, whose address reads '/'.
 */
const noteMissing = (to: RouteLocationNormalized, from: RouteLocationNormalized) =>
  console.info(`No screen at ${to.fullPath}, opened from ${from.fullPath}`)

/**
 * What sets a row apart from a plain screen. All of it is optional, and a row may combine several:
 * login is a sign-in page that reports itself and has a guard. Only `enter` goes into the route
 * record; the flags are not in the route's `meta`, so code that needs them asks screenAt. The
 * notices and the daily renewal of tabs both depend on `isTab`, so setting it on a screen turns on
 * both. `enter` doesn't run again when only the query, the hash or the parameters change.
 */
interface ScreenFacts {
  /** A tab of the application: it shows the bottom menu. */
  isTab?: boolean
  /** A door into a session, or a page that belongs to one. Nobody returns there after a sign-in. */
  isSignIn?: boolean
  /** It reports its own opening, with what it shows. */
  reportsItself?: boolean
  /** It only leads on to a screen, which then starts anew. */
  isBounce?: boolean
  /** What it decides before it is entered, beside the rules for all (guards.ts). */
  enter?: RouteRecordRaw['beforeEnter']
}

// Path, route name (by which links from outside know a screen), document title, the screen, and what is special
// about it.
const TABLE: [path: string, name: string, title: string, load: ScreenLoader, facts?: ScreenFacts][] = [
  // Everybody's first screen comes with the start.
  [
    paths.Login,
    'login',
    '登录',
    () => Promise.resolve({ default: Login }),
    { isSignIn: true, reportsItself: true, enter: enterLogin },
  ],
  [
    paths.Register,
    'register',
    '注册',
    () => import('@/views/signin/Register.vue'),
    { isSignIn: true, reportsItself: true, enter: passSignedIn },
  ],
  [paths.Forgotpassword, 'forgotpassword', '找回密码', passwordStep('Forgotpassword'), { isSignIn: true }],
  [paths.Modifypassword, 'modifypassword', '修改密码', passwordStep('Modifypassword'), { isSignIn: true }],
  [
    paths.ServiceAgreement,
    'serviceAgreement',
    '服务协议',
    () => import('@/views/settings/legal/ServiceAgreement.vue'),
    { isSignIn: true },
  ],
  [
    paths.PrivacyStatement,
    'privacyStatement',
    '隐私声明',
    () => import('@/views/settings/legal/PrivacyStatement.vue'),
    { isSignIn: true },
  ],
  [paths.Copyright, 'copyright', '版权声明', () => import('@/views/settings/legal/Copyright.vue')],
  [paths.Ranking, 'ranking', '排行榜', () => import('@/views/campus/Ranking.vue')],
  [paths.Lesson, 'lesson', '', () => import('@/views/lesson/Lesson.vue'), { reportsItself: true }],
  [paths.LPreview, 'Lpreview', '课程', () => import('@/views/lesson/Lesson.vue')],
  [paths.Topic, 'topic', '', () => import('@/views/catalogue/topic/Topic.vue'), { reportsItself: true }],
  [paths.Message, 'message', '消息中心', () => import('@/views/message/Message.vue')],
  [paths.MessageDetail, 'messageDetail', '消息详情', () => import('@/views/message/MessageDetail.vue')],
  [paths.MyFavorite, 'myFavorite', '我的收藏', () => import('@/views/profile/lists/MyFavorite.vue')],
  [
    paths.LearningHistory,
    'learninghistory',
    '学习历史',
    () => import('@/views/home/history/LearningHistory.vue'),
  ],
  [paths.ActionPlan, 'actionPlan', '行动计划', () => import('@/views/practice/actionPlan/ActionPlan.vue')],
  [paths.Agent, 'agent', '加载中', () => import('@/views/signin/Agent.vue'), { isSignIn: true }],
  [paths.PersonalCenter, 'personalCenter', '个人中心', () => import('@/views/profile/PersonalCenter.vue')],
  [paths.FansList, 'fansList', '我的关注/粉丝', () => import('@/views/profile/lists/FansList.vue')],
  [paths.Search, 'search', '搜索', () => import('@/views/home/search/Search.vue')],
  [paths.MyClassmate, 'myClassmate', '我的同学', () => import('@/views/profile/lists/MyClassmate.vue')],
  [paths.AnnouncementList, 'announcementList', '公告', () => import('@/views/message/AnnouncementList.vue')],
  [
    paths.AnnouncementDetail,
    'announcementDetail',
    '公告详情',
    () => import('@/views/message/AnnouncementDetail.vue'),
  ],
  [
    paths.SendAnnouncement,
    'sendAnnouncement',
    '发布新公告',
    () => import('@/views/message/SendAnnouncement.vue'),
  ],
  [paths.SignUp, 'signUp', '报名页', () => import('@/views/camps/SignUp.vue'), { reportsItself: true }],
  [paths.GroupList, 'groupList', '小组列表', () => import('@/views/camps/GroupList.vue')],
  [
    paths.Feishu,
    'feishu',
    '登录中',
    () => import('@/views/signin/Feishu.vue'),
    { isSignIn: true, reportsItself: true },
  ],
  [
    paths.WorkWechat,
    'workWechat',
    '登录中',
    () => import('@/views/signin/WorkWechat.vue'),
    { isSignIn: true },
  ],
  [paths.DingTalk, 'dingTalk', '登录中', () => import('@/views/signin/DingTalk.vue'), { isSignIn: true }],
  [
    paths.DingTalkThird,
    'dingTalkThird',
    '登录中',
    () => import('@/views/signin/DingTalkThird.vue'),
    { isSignIn: true },
  ],
  [
    paths.Ability,
    'ability',
    '',
    () => import('@/views/catalogue/ability/Ability.vue'),
    { reportsItself: true },
  ],
  [
    paths.CannotAccess,
    'cannotAccess',
    '无法访问',
    () => import('@/views/signin/cannotAccess/CannotAccess.vue'),
  ],
  [
    paths.HengYueCannotAccess,
    'hengYueCannotAccess',
    '无法访问',
    () => import('@/views/signin/cannotAccess/HengYueCannotAccess.vue'),
  ],
  [
    paths.QiaoFenCannotAccess,
    'qiaoFenCannotAccess',
    '无法访问',
    () => import('@/views/signin/cannotAccess/QiaoFenCannotAccess.vue'),
  ],
  [
    paths.AccountResourceVerify,
    'accountResourceVerify',
    '验证中',
    () => import('@/views/signin/AccountResourceVerify.vue'),
  ],
  [
    paths.MyRazuVidaClassmate,
    'myRazuVidaClassmate',
    'RazuVida 同学',
    () => import('@/views/community/MyRazuVidaClassmate.vue'),
  ],
  [paths.Feedback, 'feedback', '反馈', () => import('@/views/practice/feedback/Feedback.vue')],
  [
    paths.NativeVideoInfo,
    'nativeVideoInfo',
    '客户端用的视频信息',
    () => import('@/views/video/NativeVideoInfo.vue'),
  ],
  [paths.Middle, 'middle', '', () => import('./pages/Middle.vue'), { isBounce: true }],
  [paths.Report, 'report', '举报', () => import('@/views/community/Report.vue')],
  [paths.Coursetopics, 'coursetopics', '话题', () => import('@/views/community/Coursetopics.vue')],
  [paths.BlackList, 'blackList', '黑名单', () => import('@/views/profile/lists/BlackList.vue')],
  [
    paths.AccountCannotAccess,
    'accountCannotAccess',
    '无法访问',
    () => import('@/views/signin/cannotAccess/AccountCannotAccess.vue'),
  ],
  [paths.Theme, 'theme', '话题详情', () => import('@/views/community/Theme.vue'), { reportsItself: true }],
  [paths.Group, 'group', '班级/小组', () => import('@/views/campus/Community.vue')],
  [paths.BindWeChatSN, 'bindWeChatSN', '绑定我的学籍', () => import('@/views/signin/BindWeChatSN.vue')],
  [
    paths.WeChatServiceNumber,
    'weChatServiceNumber',
    '登录中',
    () => import('@/views/signin/WeChatServiceNumber.vue'),
    { isSignIn: true },
  ],
  [paths.CommentDetail, 'commentDetail', '动态详情', () => import('@/views/community/CommentDetail.vue')],
  [paths.DiyTaskDetail, 'diyTaskDetail', '作业编辑', () => import('@/views/practice/task/DiyTaskDetail.vue')],
  [
    paths.AbilityPathDetail,
    'AbilityPathDetail',
    '',
    () => import('@/views/catalogue/ability/AbilityRecentUpdates.vue'),
  ],
  [
    paths.TeamBuildingInvitation,
    'TeamBuildingInvitation',
    '邀请函教研',
    () => import('@/views/seminars/TeamBuildingInvitation.vue'),
  ],
  [paths.VideoDetail, 'videoDetail', '', () => import('@/views/video/VideoDetail.vue')],
  [
    paths.CampusCoursetopics,
    'campusCoursetopics',
    '观点辩论',
    () => import('@/views/debate/CampusCoursetopics.vue'),
    { reportsItself: true },
  ],
  [
    paths.TeamActionDiscussDetail,
    'teamActionDiscussDetail',
    '团队行动研讨详情页',
    () => import('@/views/seminars/TeamActionDiscussDetail.vue'),
  ],
  [
    paths.TeamActionSubDiscussDetail,
    'teamActionSubDiscussDetail',
    '研讨详情页',
    () => import('@/views/seminars/TeamActionSubDiscussDetail.vue'),
  ],
  [
    paths.TeamActionDiscussInvitation,
    'teamActionDiscussInvitation',
    '邀请函校验',
    () => import('@/views/seminars/TeamActionDiscussInvitation.vue'),
  ],
  [paths.ThemeMiddle, 'themeMiddle', '', () => import('./pages/ThemeMiddle.vue'), { isBounce: true }],
  [paths.Tarni, 'Tarni', '', () => import('@/views/signin/Tarni.vue'), { isSignIn: true }],
  [paths.ToolDetail, 'toolDetail', '', () => import('@/views/practice/tool/ToolDetail.vue')],
  [paths.MedalList, 'medalList', '徽章列表', () => import('@/views/profile/awards/MedalList.vue')],
  [paths.MedalDetail, 'medalDetail', '徽章详情', () => import('@/views/profile/awards/MedalDetail.vue')],
  [
    paths.CertificateList,
    'certificateList',
    '证书列表',
    () => import('@/views/profile/awards/CertificateList.vue'),
  ],
  [
    paths.CertificateDetail,
    'certificateDetail',
    '证书详情',
    () => import('@/views/profile/awards/CertificateDetail.vue'),
  ],
  [
    paths.FeishuApp,
    'feishu-app',
    '登录中',
    () => import('@/views/signin/FeishuApp.vue'),
    { isSignIn: true, reportsItself: true },
  ],
  [paths.RelatedLessons, 'relatedLessons', '相关课程', () => import('@/views/lesson/RelatedLessons.vue')],
  [paths.Guide, 'guide', '学习指引', () => import('@/views/lesson/guide/Guide.vue')],
  [paths.TipsPast, 'tipsPast', '往期贴士', () => import('@/views/home/tips/TipImage.vue')],
  [paths.CampList, 'campList', '特训营列表', () => import('@/views/camps/CampList.vue')],
  [
    paths.RecommendedCoursetopics,
    'recommendedCoursetopics',
    '推荐话题',
    () => import('@/views/community/RecommendedCoursetopics.vue'),
  ],
  [
    paths.RecommendedSignUp,
    'recommendedSignUp',
    '推荐报名列表',
    () => import('@/views/camps/RecommendedSignUp.vue'),
  ],
  [
    paths.MyCoursetopics,
    'myCoursetopics',
    '我的话题',
    () => import('@/views/profile/lists/MyCoursetopics.vue'),
  ],
  [paths.TopicVx, 'topicVx', '专题详情页', () => import('@/views/catalogue/voxen/TopicVx.vue')],
  [paths.TopicVxList, 'topicVxList', '专题列表页', () => import('@/views/catalogue/voxen/TopicVxList.vue')],
  [
    paths.GroupTeamActionDiscussDetail,
    'groupTeamActionDiscussDetail',
    '同侪小组研讨详情页',
    () => import('@/views/seminars/GroupTeamActionDiscussDetail.vue'),
  ],
  [
    paths.GroupTeamActionSubDiscussDetail,
    'groupTeamActionSubDiscussDetail',
    '同侪小组子研讨详情页',
    () => import('@/views/seminars/GroupTeamActionSubDiscussDetail.vue'),
  ],
  [paths.Sso, 'sso', '登录中', () => import('@/views/signin/Sso.vue'), { isSignIn: true }],
  [
    paths.MyCompletedLesson,
    'myCompletedLesson',
    '已完成课程列表',
    () => import('@/views/profile/lists/MyCompletedLesson.vue'),
  ],
  [paths.ShareTransfer, 'shareTransfer', '澜屿知行', () => import('@/views/message/ShareTransfer.vue')],
  [
    paths.ActionPlanDetail,
    'actionPlanDetail',
    '行动计划反馈详情页',
    () => import('@/views/practice/actionPlan/ActionPlanDetail.vue'),
  ],
  [
    paths.Vennor,
    'vennor',
    '资源加载中,请稍等',
    () => import('@/views/signin/Vennor.vue'),
    { isSignIn: true },
  ],
  [
    paths.ToolTaskDetail,
    'toolTaskDetail',
    '工具作业详情',
    () => import('@/views/practice/task/ToolTaskDetail.vue'),
  ],
  [paths.ThemeTeam, 'themeTeam', '战队话题', () => import('@/views/teams/ThemeTeam.vue')],
  [paths.TeamCase, 'teamCase', '战队案例详情页', () => import('@/views/teams/case/TeamCase.vue')],
  [
    paths.TeamCaseTaskDetail,
    'teamCaseTaskDetail',
    '战队案例作业页',
    () => import('@/views/teams/case/TeamCaseTaskDetail.vue'),
  ],
  [
    paths.TeamActionDetailPage,
    'teamActionDetailPage',
    '我的行动作业',
    () => import('@/views/teams/TeamActionDetailPage.vue'),
  ],
  [paths.Today, 'today', '今日', () => import('@/views/home/Today.vue'), { isTab: true }],
  [paths.Campus, 'campus', '校园', () => import('@/views/campus/Campus.vue'), { isTab: true }],
  [paths.AhaRanking, 'ahaRanking', 'Aha 榜', () => import('@/views/campus/AhaRanking.vue')],
  [paths.CaseList, 'caseList', '案例列表', () => import('@/views/cases/CaseList.vue')],
  [paths.CaseDetail, 'caseDetail', '案例详情', () => import('@/views/cases/CaseDetail.vue')],
  [paths.Class, 'class', '能力', () => import('@/views/catalogue/class/Learning.vue'), { isTab: true }],
  [
    paths.Activity,
    'activity',
    '特训营',
    () => import('@/views/camps/CampusLive.vue'),
    { isTab: true, reportsItself: true },
  ],
  [paths.User, 'user', '我的', () => import('@/views/profile/User.vue'), { isTab: true }],
  [paths.MyComment, 'myComment', '我的发言', () => import('@/views/profile/lists/MyComment.vue')],
  [paths.MyAhaComment, 'myAhaComment', '收获 Aha', () => import('@/views/profile/lists/MyAhaComment.vue')],
  [paths.CampLiveSignUp, 'campLiveSignUp', '特训营报名', () => import('@/views/camps/CampLiveSignUp.vue')],
  [
    paths.TeamCoursetopics,
    'teamCoursetopics',
    '社群列表页',
    () => import('@/views/community/TeamCoursetopics.vue'),
  ],
  [
    paths.MyLearningPlan,
    'myLearningPlan',
    '学习计划详情页',
    () => import('@/views/plans/MyLearningPlan.vue'),
  ],
  [
    paths.MyLearningPlanList,
    'myLearningPlanList',
    '我的学习计划列表页',
    () => import('@/views/plans/MyLearningPlanList.vue'),
  ],
  [
    paths.LearningPlanResource,
    'learningPlanResource',
    '学习计划资源配置页',
    () => import('@/views/plans/LearningPlanResource.vue'),
  ],
  [
    paths.CaseGroupTeamActionDiscussDetail,
    'caseGroupTeamActionDiscussDetail',
    '案例小组研讨',
    () => import('@/views/seminars/case/CaseGroupTeamActionDiscussDetailPage.vue'),
  ],
  [paths.Mqy, 'mqy', '鸣桥音娱', () => import('@/views/signin/Mqy.vue'), { isSignIn: true }],
  [
    paths.MyLearningPlanData,
    'myLearningPlanData',
    '自建学习计划数据',
    () => import('@/views/plans/data/MyLearningPlanData.vue'),
  ],
  [
    paths.MyLearningPlanDataUser,
    'myLearningPlanDataUser',
    '自建学习计划数据学员列表',
    () => import('@/views/plans/data/MyLearningPlanDataUser.vue'),
  ],
  [
    paths.MyLearningPlanDataContent,
    'myLearningPlanDataContent',
    '自建学习计划数据内容列表',
    () => import('@/views/plans/data/MyLearningPlanDataContent.vue'),
  ],
  [
    paths.MyLearningPlanDataRank,
    'myLearningPlanDataRank',
    '自建学习计划数据排行',
    () => import('@/views/plans/data/MyLearningPlanDataRank.vue'),
  ],
  [
    paths.SkillAssessmentDetail,
    'skillAssessmentDetail',
    '技能评估详情',
    () => import('@/views/practice/assessment/SkillAssessmentDetail.vue'),
    { enter: passToHistory },
  ],
  [
    paths.SkillAssessmentHistoryDetail,
    'skillAssessmentHistoryDetail',
    '技能评估历史详情',
    () => import('@/views/practice/assessment/SkillAssessmentHistoryDetail.vue'),
  ],
  [paths.AiMentor, 'aiMentor', '小岚导师', () => import('@/views/aiMentor/AiMentor.vue')],
  [
    paths.ShareCommentDetail,
    'shareCommentDetail',
    '分享UGC详情',
    () => import('@/views/community/ShareCommentDetail.vue'),
  ],
  [paths.HelpCenter, 'helpCenter', '帮助中心', () => import('@/views/settings/help/HelpCenter.vue')],
  [
    paths.HelpCenterQuestionDetail,
    'helpCenterQuestionDetail',
    '问题解答',
    () => import('@/views/settings/help/HelpCenterQuestionDetail.vue'),
  ],
  [paths.UserInfo, 'userInfo', '个人中心', () => import('@/views/profile/UserInfo.vue')],
  [paths.MyBookmarks, 'myBookmarks', '我的书签', () => import('@/views/aiMentor/MyBookmarks.vue')],
  [paths.MyAha, 'myAha', '我的 Aha', () => import('@/views/aiMentor/MyAha.vue')],
  [paths.HelpSupport, 'helpSupport', '帮助与支持', () => import('@/views/aiMentor/HelpSupport.vue')],
  [paths.Setting, 'setting', '设置', () => import('@/views/settings/Setting.vue')],
  [
    paths.AccountSecurity,
    'accountSecurity',
    '账号安全',
    () => import('@/views/settings/AccountSecurity.vue'),
  ],
  [paths.Language, 'language', '账号安全', () => import('@/views/settings/Language.vue')],
  [paths.ModificationPassword, 'modificationPassword', '修改密码', securityStep('modificationPassword')],
  [
    paths.ModificationPasswordCode,
    'modificationPasswordCode',
    '修改密码',
    securityStep('modificationPasswordCode'),
  ],
  [paths.SetPassword, 'setPassword', '修改密码', securityStep('setPassword')],
  [paths.ModificationPhone, 'modificationPhone', '更换手机号', securityStep('modificationPhone')],
  [paths.ModificationPhoneCode, 'modificationPhoneCode', '更换手机号', securityStep('modificationPhoneCode')],
  [paths.SetPhone, 'setPhone', '更换手机号', securityStep('setPhone')],
  [paths.SetPhoneCode, 'setPhoneCode', '更换手机号', securityStep('setPhoneCode')],
  [paths.ModificationEmail, 'modificationEmail', '更换邮箱', securityStep('modificationEmail')],
  [paths.ModificationEmailCode, 'modificationEmailCode', '更换邮箱', securityStep('modificationEmailCode')],
  [paths.SetEmail, 'setEmail', '更换邮箱', securityStep('setEmail')],
  [paths.SetEmailCode, 'setEmailCode', '更换邮箱', securityStep('setEmailCode')],
  [paths.About, 'about', '关于我们', () => import('@/views/settings/About.vue')],
  ['/audioDetail', 'audioDetail', 'audioDetail', () => import('@/views/audio/AudioDetail.vue')],
  ['/404', 'NotFound', 'notFound', notFound, { enter: noteMissing }],
  ['/test', 'test', 'test', () => import('./pages/DeveloperPage.vue')],
]

/**
 * Two minutes. A dynamic import has no time limit of its own, and the router waits for the
 * component before it finishes a navigation, so a request that never settles would leave the
 * navigation pending for good. The limit counts from the moment the loader is called, and each
 * call has its own.
 */
const LOAD_LIMIT_MS = 120_000

/**
 * A class of its own, so that a handler can tell a bundle that didn't arrive from an error thrown
 * elsewhere in a navigation. Use `instanceof` for that: the class sets no `name`, which therefore
 * stays 'Error'. The reason, where there is one, hangs on the error as `cause`; after a time-out
 * `cause` is undefined.
 */
export class ScreenLoadError extends Error {}

/** Loads a screen's bundle. The guards see to a failed one. */
function loadScreen(name: string, load: ScreenLoader): ScreenLoader {
  // Each call makes a new promise with its own timer, so a failed attempt leaves nothing behind
  // here that would spoil the next one. The promise settles once, by whichever comes first: the
  // module, the import's failure or the time limit. What comes later can't change the outcome the
  // router has already seen.
  return () =>
    new Promise((resolve, reject) => {
      // Both ways to fail end here: a rejected import passes its reason, the timer passes nothing.
      // settleMissingFile is called before the rejection, so it has run by the time a handler
      // hears of the error. For the screen 'today' the message reads "Loading chunk today failed."
      // If an import is rejected after the time limit, this runs a second time: settleMissingFile
      // then gets the real reason, while the second `reject` has no effect.
      const fail = (cause?: unknown) => {
        settleMissingFile(cause)
        reject(Object.assign(new ScreenLoadError(`Loading chunk ${name} failed.`), { cause }))
      }
      // Set before the import starts, so that the whole wait is covered. Running out rejects the
      // promise but doesn't cancel the import, which goes on in the background; a module that
      // arrives at, say, 130 seconds is not shown by this navigation, since `resolve` then does
      // nothing.
      const limit = setTimeout(fail, LOAD_LIMIT_MS)
      // `fail` is the second argument of `then`, so it receives the import's own rejection. The
      // timer has to be cleared after success too: otherwise `fail` would run two minutes after
      // the screen had opened and call settleMissingFile with no file missing, even though its
      // `reject` would be ignored.
      load()
        .then(resolve, fail)
        .finally(() => clearTimeout(limit))
    })
}

/**
 * The start address has no screen and leads to the registration page, whose guard passSignedIn
 * then has its say. The last record catches what no other matches; vue-router ranks records by how
 * specific they are, so its place at the end is not what keeps it from hiding the others. Its name
 * '404' has to differ from 'NotFound' in the table, because a record added under a name already
 * taken replaces the earlier one. An empty title in the table is passed on as it is.
 */
export const routes: RouteRecordRaw[] = [
  { path: '/', redirect: paths.Register },
  ...TABLE.map(([path, name, title, load, facts]) => ({
    path,
    name,
    meta: { title },
    component: loadScreen(name, load),
    beforeEnter: facts?.enter,
  })),
  { path: '/:path(.*)*', name: '404', component: loadScreen('404', notFound), beforeEnter: noteMissing },
]

/**
 * Keyed by the path as the table has it. A row without facts gets an empty object, which keeps a
 * plain screen apart from an unknown one: '/audioDetail' gives {}, '/nowhere' gives undefined. The
 * start address and the catch-all are added outside the table, so they are not found here either.
 * The lookup compares whole strings, so callers pass a path without its query. A Map keeps the
 * order of insertion, so signInPaths follows the order of the table.
 */
const screens = new Map(TABLE.map(([path, , , , facts = {}]) => [path, facts]))

/** What the table says of the screen at this path; nothing where there is none. */
export const screenAt = (path: string): ScreenFacts | undefined => screens.get(path)

/** Where a sign-in doesn't return to. */
export const signInPaths = [...screens].filter(([, { isSignIn }]) => isSignIn).map(([path]) => path)
