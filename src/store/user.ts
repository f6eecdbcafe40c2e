import { defineStore } from 'pinia'
import { storage } from '@/platform/storage'
import type { UserRecord } from '@/platform/userRecord'

// Names of view components that the root view never keeps alive.
const NEVER_KEPT = [
  'home',
  'User',
  'setting',
  'myClassmate',
  'announcementDetail',
  'sendAnnouncement',
  'announcementList',
  'Middle',
  'Message',
  'personalCenter',
  'nativeVideoInfo',
  'shareTransfer',
  'qvxVideoTopicConversation',
  'qvx_shareTipsDialog',
  'RecommendedCourseTopics',
  'communityRelease',
  'TeamCaseTaskDetail',
  'TeamCase',
  'guidePage',
  'ThemeTeam',
  'Learning',
  'learningPlanResource',
  'myLearningPlanList',
  'myLearningPlan',
  'qvx_comment',
  'qvx_comment_editor',
  'myLearningPlanDataRank',
  'campus_header',
  'commentDetail',
  // Each step of such a change begins anew: with its own contact or code, and empty fields.
  'Modifypassword',
  'modificationPasswordCode',
  'modificationPhoneCode',
  'modificationEmailCode',
  'setPassword',
  'setPhone',
  'setPhoneCode',
  'setEmail',
  'setEmailCode',
]

// After a sign-out these hold another user's view of things as well.
const NEVER_KEPT_FOR_GUESTS = [
  ...NEVER_KEPT,
  'Search',
  'toolDetail',
  'teamActionDiscussDetail',
  'teamActionSubDiscussDetail',
  'campusCoursetopics',
  'groupTeamActionDiscussDetail',
  'groupTeamActionSubDiscussDetail',
  'coursetopics',
]

export const useUserStore = defineStore('user', {
  state: () => ({
    /** The signed-in user; `saveLoginInfo` and `patchUserInfo` change it. */
    loginInfo: storage.get('userInfo') ?? ({} as UserRecord),
    excludedViews: [] as string[],
    /** All learning notices were dismissed: screens reload their unread counts. */
    noticeStatus: false,
    currentTabId: '',
  }),
  actions: {
    SET_LOGIN_INFO(record: UserRecord) {
      this.loginInfo = record
    },
    SET_EXCLUDED_VIEWS(names: string[]) {
      this.excludedViews = names
    },
    SET_NOTICE_STATUS(status: boolean) {
      this.noticeStatus = status
    },
    SET_CURRENT_TAB(id: string) {
      this.currentTabId = id
    },

    login() {
      this.SET_EXCLUDED_VIEWS(NEVER_KEPT)
    },
    logout() {
      this.SET_EXCLUDED_VIEWS(NEVER_KEPT_FOR_GUESTS)
    },
    triggerPageMethod() {
      this.SET_NOTICE_STATUS(true)
    },
    updateCurrentTabId(id: string) {
      this.SET_CURRENT_TAB(id)
    },
  },
})
