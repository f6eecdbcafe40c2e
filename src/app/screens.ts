/*
 * Maps the name of a screen to a function that imports it. Looking a name up costs nothing;
 * calling the function starts the import, and a repeated call gets the module already loaded. The
 * map is partial, so a name without an entry gives undefined and the type makes the caller deal
 * with that.
 */
import type { Component } from 'vue'

/**
 * Resolves to the module itself, with the component under `default`, so a caller has to unpack it
 * or pass it to something that does, as vue-router and Vue's defineAsyncComponent do.
 */
export type ScreenLoader = () => Promise<{ default: Component }>

/** The screens by route name, each loaded when it is first opened. */
export const screens: Partial<Record<string, ScreenLoader>> = {
  // No row of the table in routes.ts bears this name, unlike the other keys here.
  notAvailableYet: () => import('@/components/page/NotAvailableYet.vue'),

  // Sign-in
  login: () => import('@/views/signin/Login.vue'),
  register: () => import('@/views/signin/Register.vue'),
  forgotpassword: () => import('@/views/signin/Forgotpassword.vue'),
  modifypassword: () => import('@/views/signin/Modifypassword.vue'),
  feishu: () => import('@/views/signin/Feishu.vue'),
  'feishu-app': () => import('@/views/signin/FeishuApp.vue'),
  sso: () => import('@/views/signin/Sso.vue'),
  workWechat: () => import('@/views/signin/WorkWechat.vue'),
  dingTalk: () => import('@/views/signin/DingTalk.vue'),
  dingTalkThird: () => import('@/views/signin/DingTalkThird.vue'),
  weChatServiceNumber: () => import('@/views/signin/WeChatServiceNumber.vue'),
  vennor: () => import('@/views/signin/Vennor.vue'),
  agent: () => import('@/views/signin/Agent.vue'),
  Tarni: () => import('@/views/signin/Tarni.vue'),
  mqy: () => import('@/views/signin/Mqy.vue'),
  bindWeChatSN: () => import('@/views/signin/BindWeChatSN.vue'),
  accountResourceVerify: () => import('@/views/signin/AccountResourceVerify.vue'),

  cannotAccess: () => import('@/views/signin/cannotAccess/CannotAccess.vue'),
  accountCannotAccess: () => import('@/views/signin/cannotAccess/AccountCannotAccess.vue'),
  hengYueCannotAccess: () => import('@/views/signin/cannotAccess/HengYueCannotAccess.vue'),
  qiaoFenCannotAccess: () => import('@/views/signin/cannotAccess/QiaoFenCannotAccess.vue'),

  campus: () => import('@/views/campus/Campus.vue'),

  // Lessons
  lesson: () => import('@/views/lesson/Lesson.vue'),
  // The same module as `lesson`: both names give one and the same component, so a change to it
  // shows under both.
  Lpreview: () => import('@/views/lesson/Lesson.vue'),

  // Home
  today: () => import('@/views/home/Today.vue'),

  // The AI mentor
  aiMentor: () => import('@/views/aiMentor/AiMentor.vue'),
  myBookmarks: () => import('@/views/aiMentor/MyBookmarks.vue'),
  myAha: () => import('@/views/aiMentor/MyAha.vue'),
  helpSupport: () => import('@/views/aiMentor/HelpSupport.vue'),

  // Profile
  userInfo: () => import('@/views/profile/UserInfo.vue'),

  // The shell's own pages
  NotFound: () => import('./pages/NotFound.vue'),
  // Keys are case-sensitive and follow the route names, hence `NotFound` beside `middle`.
  middle: () => import('./pages/Middle.vue'),
  themeMiddle: () => import('./pages/ThemeMiddle.vue'),
  test: () => import('./pages/DeveloperPage.vue'),
}
