import type { RouteLocationNormalized, RouteRecordRaw } from 'vue-router'
import { enterLogin, passSignedIn } from '@/core/signIn'
import * as paths from './paths'
import { screens, type ScreenLoader } from './screens'

// Path, route name (by which links from outside and the guards know a screen) and document title.
const TABLE: [path: string, name: string, title: string][] = [
  [paths.Login, 'login', '登录'],
  [paths.Register, 'register', '注册'],
  [paths.Forgotpassword, 'forgotpassword', '找回密码'],
  [paths.Modifypassword, 'modifypassword', '修改密码'],
  [paths.ServiceAgreement, 'serviceAgreement', '服务协议'],
  [paths.PrivacyStatement, 'privacyStatement', '隐私声明'],
  [paths.Copyright, 'copyright', '版权声明'],
  [paths.Ranking, 'ranking', '排行榜'],
  [paths.Lesson, 'lesson', ''],
  [paths.LPreview, 'Lpreview', '课程'],
  [paths.Topic, 'topic', ''],
  [paths.Message, 'message', '消息中心'],
  [paths.MessageDetail, 'messageDetail', '消息详情'],
  [paths.MyFavorite, 'myFavorite', '我的收藏'],
  [paths.LearningHistory, 'learninghistory', '学习历史'],
  [paths.ActionPlan, 'actionPlan', '行动计划'],
  [paths.Agent, 'agent', '加载中'],
  [paths.PersonalCenter, 'personalCenter', '个人中心'],
  [paths.FansList, 'fansList', '我的关注/粉丝'],
  [paths.Search, 'search', '搜索'],
  [paths.MyClassmate, 'myClassmate', '我的同学'],
  [paths.AnnouncementList, 'announcementList', '公告'],
  [paths.AnnouncementDetail, 'announcementDetail', '公告详情'],
  [paths.SendAnnouncement, 'sendAnnouncement', '发布新公告'],
  [paths.SignUp, 'signUp', '报名页'],
  [paths.GroupList, 'groupList', '小组列表'],
  [paths.Feishu, 'feishu', '登录中'],
  [paths.WorkWechat, 'workWechat', '登录中'],
  [paths.DingTalk, 'dingTalk', '登录中'],
  [paths.DingTalkThird, 'dingTalkThird', '登录中'],
  [paths.Ability, 'ability', ''],
  [paths.CannotAccess, 'cannotAccess', '无法访问'],
  [paths.HengYueCannotAccess, 'hengYueCannotAccess', '无法访问'],
  [paths.QiaoFenCannotAccess, 'qiaoFenCannotAccess', '无法访问'],
  [paths.AccountResourceVerify, 'accountResourceVerify', '验证中'],
  [paths.MyRazuVidaClassmate, 'myRazuVidaClassmate', 'RazuVida 同学'],
  [paths.Feedback, 'feedback', '反馈'],
  [paths.NativeVideoInfo, 'nativeVideoInfo', '客户端用的视频信息'],
  [paths.Middle, 'middle', ''],
  [paths.Report, 'report', '举报'],
  [paths.Coursetopics, 'coursetopics', '话题'],
  [paths.BlackList, 'blackList', '黑名单'],
  [paths.AccountCannotAccess, 'accountCannotAccess', '无法访问'],
  [paths.Theme, 'theme', '话题详情'],
  [paths.Group, 'group', '班级/小组'],
  [paths.BindWeChatSN, 'bindWeChatSN', '绑定我的学籍'],
  [paths.WeChatServiceNumber, 'weChatServiceNumber', '登录中'],
  [paths.CommentDetail, 'commentDetail', '动态详情'],
  [paths.DiyTaskDetail, 'diyTaskDetail', '作业编辑'],
  [paths.AbilityPathDetail, 'AbilityPathDetail', ''],
  [paths.TeamBuildingInvitation, 'TeamBuildingInvitation', '邀请函教研'],
  [paths.VideoDetail, 'videoDetail', ''],
  [paths.CampusCoursetopics, 'campusCoursetopics', '观点辩论'],
  [paths.TeamActionDiscussDetail, 'teamActionDiscussDetail', '团队行动研讨详情页'],
  [paths.TeamActionSubDiscussDetail, 'teamActionSubDiscussDetail', '研讨详情页'],
  [paths.TeamActionDiscussInvitation, 'teamActionDiscussInvitation', '邀请函校验'],
  [paths.ThemeMiddle, 'themeMiddle', ''],
  [paths.Tarni, 'Tarni', ''],
  [paths.ToolDetail, 'toolDetail', ''],
  [paths.MedalList, 'medalList', '徽章列表'],
  [paths.MedalDetail, 'medalDetail', '徽章详情'],
  [paths.CertificateList, 'certificateList', '证书列表'],
  [paths.CertificateDetail, 'certificateDetail', '证书详情'],
  [paths.FeishuApp, 'feishu-app', '登录中'],
  [paths.RelatedLessons, 'relatedLessons', '相关课程'],
  [paths.Guide, 'guide', '学习指引'],
  [paths.TipsPast, 'tipsPast', '往期贴士'],
  [paths.CampList, 'campList', '特训营列表'],
  [paths.RecommendedCoursetopics, 'recommendedCoursetopics', '推荐话题'],
  [paths.RecommendedSignUp, 'recommendedSignUp', '推荐报名列表'],
  [paths.MyCoursetopics, 'myCoursetopics', '我的话题'],
  [paths.TopicVx, 'topicVx', '专题详情页'],
  [paths.TopicVxList, 'topicVxList', '专题列表页'],
  [paths.GroupTeamActionDiscussDetail, 'groupTeamActionDiscussDetail', '同侪小组研讨详情页'],
  [paths.GroupTeamActionSubDiscussDetail, 'groupTeamActionSubDiscussDetail', '同侪小组子研讨详情页'],
  [paths.Sso, 'sso', '登录中'],
  [paths.MyCompletedLesson, 'myCompletedLesson', '已完成课程列表'],
  [paths.ShareTransfer, 'shareTransfer', '澜屿知行'],
  [paths.ActionPlanDetail, 'actionPlanDetail', '行动计划反馈详情页'],
  [paths.Vennor, 'vennor', '资源加载中,请稍等'],
  [paths.ToolTaskDetail, 'toolTaskDetail', '工具作业详情'],
  [paths.ThemeTeam, 'themeTeam', '战队话题'],
  [paths.TeamCase, 'teamCase', '战队案例详情页'],
  [paths.TeamCaseTaskDetail, 'teamCaseTaskDetail', '战队案例作业页'],
  [paths.TeamActionDetailPage, 'teamActionDetailPage', '我的行动作业'],
  [paths.Today, 'today', '今日'],
  [paths.Campus, 'campus', '校园'],
  [paths.AhaRanking, 'ahaRanking', 'Aha 榜'],
  [paths.CaseList, 'caseList', '案例列表'],
  [paths.CaseDetail, 'caseDetail', '案例详情'],
  [paths.Class, 'class', '能力'],
  [paths.Activity, 'activity', '特训营'],
  [paths.User, 'user', '我的'],
  [paths.MyComment, 'myComment', '我的发言'],
  [paths.MyAhaComment, 'myAhaComment', '收获 Aha'],
  [paths.CampLiveSignUp, 'campLiveSignUp', '特训营报名'],
  [paths.TeamCoursetopics, 'teamCoursetopics', '社群列表页'],
  [paths.MyLearningPlan, 'myLearningPlan', '学习计划详情页'],
  [paths.MyLearningPlanList, 'myLearningPlanList', '我的学习计划列表页'],
  [paths.LearningPlanResource, 'learningPlanResource', '学习计划资源配置页'],
  [paths.CaseGroupTeamActionDiscussDetail, 'caseGroupTeamActionDiscussDetail', '案例小组研讨'],
  [paths.Mqy, 'mqy', '鸣桥音娱'],
  [paths.MyLearningPlanData, 'myLearningPlanData', '自建学习计划数据'],
  [paths.MyLearningPlanDataUser, 'myLearningPlanDataUser', '自建学习计划数据学员列表'],
  [paths.MyLearningPlanDataContent, 'myLearningPlanDataContent', '自建学习计划数据内容列表'],
  [paths.MyLearningPlanDataRank, 'myLearningPlanDataRank', '自建学习计划数据排行'],
  [paths.SkillAssessmentDetail, 'skillAssessmentDetail', '技能评估详情'],
  [paths.SkillAssessmentHistoryDetail, 'skillAssessmentHistoryDetail', '技能评估历史详情'],
  [paths.AiMentor, 'aiMentor', '小岚导师'],
  [paths.ShareCommentDetail, 'shareCommentDetail', '分享UGC详情'],
  [paths.HelpCenter, 'helpCenter', '帮助中心'],
  [paths.HelpCenterQuestionDetail, 'helpCenterQuestionDetail', '问题解答'],
  [paths.UserInfo, 'userInfo', '个人中心'],
  [paths.MyBookmarks, 'myBookmarks', '我的书签'],
  [paths.MyAha, 'myAha', '我的 Aha'],
  [paths.HelpSupport, 'helpSupport', '帮助与支持'],
  [paths.Setting, 'setting', '设置'],
  [paths.AccountSecurity, 'accountSecurity', '账号安全'],
  [paths.Language, 'language', '账号安全'],
  [paths.ModificationPassword, 'modificationPassword', '修改密码'],
  [paths.ModificationPasswordCode, 'modificationPasswordCode', '修改密码'],
  [paths.SetPassword, 'setPassword', '修改密码'],
  [paths.ModificationPhone, 'modificationPhone', '更换手机号'],
  [paths.ModificationPhoneCode, 'modificationPhoneCode', '更换手机号'],
  [paths.SetPhone, 'setPhone', '更换手机号'],
  [paths.SetPhoneCode, 'setPhoneCode', '更换手机号'],
  [paths.ModificationEmail, 'modificationEmail', '更换邮箱'],
  [paths.ModificationEmailCode, 'modificationEmailCode', '更换邮箱'],
  [paths.SetEmail, 'setEmail', '更换邮箱'],
  [paths.SetEmailCode, 'setEmailCode', '更换邮箱'],
  [paths.About, 'about', '关于我们'],
  ['/audioDetail', 'audioDetail', 'audioDetail'],
  ['/404', 'NotFound', 'notFound'],
  ['/test', 'test', 'test'],
]

const LOAD_LIMIT_MS = 120_000

/** Loads a screen's bundle; the guards know a failed one by this message. */
function loadScreen(name: string, load: ScreenLoader): ScreenLoader {
  return () =>
    new Promise((resolve, reject) => {
      const fail = (error?: unknown) => {
        const isStyle = error instanceof Error && error.message.includes('CSS')
        reject(new Error(`Loading ${isStyle ? 'CSS chunk' : 'chunk'} ${name} failed.`, { cause: error }))
      }
      setTimeout(fail, LOAD_LIMIT_MS)
      load().then(resolve, fail)
    })
}

const noteMissing = (to: RouteLocationNormalized, from: RouteLocationNormalized) =>
  console.info(`No screen at ${to.fullPath}, opened from ${from.fullPath}`)

// What a screen decides before it is entered, beside the rules for all (guards.ts).
const entryRules: Partial<Record<string, RouteRecordRaw['beforeEnter']>> = {
  login: enterLogin,
  register: passSignedIn,
  NotFound: noteMissing,
  skillAssessmentDetail: (to) =>
    !to.query.replyId || {
      path: paths.SkillAssessmentHistoryDetail,
      query: to.query,
      hash: to.hash,
      replace: true,
    },
}

export const routes: RouteRecordRaw[] = [
  { path: '/', redirect: paths.Register },
  ...TABLE.map(([path, name, title]) => ({
    path,
    name,
    meta: { title },
    component: loadScreen(name, screens[name] ?? screens.notAvailableYet!),
    beforeEnter: entryRules[name],
  })),
  {
    path: '/:path(.*)*',
    name: '404',
    component: loadScreen('404', screens.NotFound!),
    beforeEnter: noteMissing,
  },
]

/** Does a screen stand at this path? */
export const hasScreen = (path: string) => TABLE.some(([known]) => known === path)
