// The deployment's settings. `config.js` beside the start page sets any of them by name in
// `window.APP_SETTINGS`; what it leaves out has the value here, which suits the sample service.

const origin = typeof location === 'undefined' ? '' : location.origin

const defaults = {
  /** Base of the service's JSON API. */
  API_BASE_URL: '/api',
  /** Base of the open API of the single sign-on pages. */
  OPENAPI_BASE_URL: '/openapi',
  /** Base of the learning-record service, with a trailing slash. */
  XAPI_BASE_URL: '/xapi/',
  /** Public origin of this application, without a trailing slash: share links and record objects. */
  H5_BASE_URL: origin,
  /** A second web origin of the product; links to it open inside the application. */
  WEB_BASE_URL: 'https://web.example.com',
  /** A client firm's training portal, through which its people open shared links. */
  CLIENT_PORTAL_BASE_URL: '',
  /** Further origins to which a sign-in may send the user on. */
  RETURN_ORIGINS: [] as string[],
  /** Public base of uploaded files. */
  STORAGE_PUBLIC_BASE_URL: `${origin}/storage/`,
  /** Public base of the service's fixed pictures, without a trailing slash. */
  PUBLIC_FILE_BASE_URL: `${origin}/storage/fixed`,

  APP_VERSION: '3.08.0',
  DEFAULT_CLIENT: 'APP',
  BUILD_ENV: 'production' as 'production' | 'testing',
  XAPI_VERB_NAMESPACE: 'https://lanyu.example.com/xapi/verbs/',

  BRAND_WORD: 'LANYU',
  BRAND_DESCRIPTION: '澜屿知行，陪伴管理者每天进步一点的学习应用。',
  SERVICE_PHONE: '400-000-0000',
  CONTACT_EMAIL: 'service@example.com',
  /** The code by which a learner adds the learning assistant, for people of the personal tenant and of companies. */
  ASSISTANT_PICTURE_PERSONAL_URL: './static/images/ai-mentor-avatar/assistant-qrcode.png',
  ASSISTANT_PICTURE_BUSINESS_URL: './static/images/ai-mentor-avatar/assistant-qrcode.png',
  APP_DOWNLOAD_URL: 'https://web.example.com/download',
  REGISTRATION_TEXT: '',
  REGISTRATION_URL: '',

  DEFAULT_LESSON_COVER: './static/images/cover.svg',
  // The service knows these two by their paths.
  DEFAULT_PLAN_COVER_URL: `${origin}/lessonManage/learnPlan/pc/20250925-180337.png`,
  DEFAULT_CASE_COVER: `${origin}/static/images/cover.svg`,
  DEFAULT_TEAM_COVER_URL: `${origin}/community/theme/20250814-111514.png`,
  // Shared pictures are loaded by other apps: their addresses are whole.
  UGC_SHARE_IMAGE_URL: `${origin}/static/images/cover.svg`,
  THEME_SHARE_IMAGE_URL: `${origin}/static/images/cover.svg`,
  DEBATE_SHARE_IMAGE_URL: `${origin}/static/images/cover.svg`,
  REFLECTION_SHARE_IMAGE_URL: `${origin}/static/images/cover.svg`,
  /** On requests for feedback: from the page of an action plan, and from a lesson. */
  ACTION_SHARE_IMAGE_URL: `${origin}/static/images/cover.svg`,
  FEEDBACK_SHARE_IMAGE_URL: `${origin}/static/images/cover.svg`,
  /** A document that must be there before an "I will" is shown to who is asked for feedback on it. */
  IWILL_EVALUATION_URL: `${origin}/storage/htmlJson/iwillEvaluation.json`,
  /** What the audio page plays, and its captions (WebVTT) */
  AUDIO_URL: `${origin}/storage/media/breathe.m4a`,
  AUDIO_SUBTITLE_URL: `${origin}/storage/media/breathe.vtt`,
  /** Behind the notice of a bank's closed programme; a drawing without it. */
  HENGYUE_BACKGROUND_URL: '',

  // Entries of the bottom menu, as the service numbers them.
  MENU_ID_TODAY: 'menu-today',
  MENU_ID_CAMPUS: 'menu-campus',
  MENU_ID_CLASS: 'menu-class',
  MENU_ID_AI_MENTOR: 'menu-ai-mentor',
  MENU_ID_ACTIVITY: 'menu-activity',
  MENU_ID_USER: 'menu-user',

  // Sections of the tab screens that a tenant can switch off.
  MODULE_INSIGHT_SUGGEST: 'module-insight-suggest',
  MODULE_SKILL_SUGGEST: 'module-skill-suggest',
  MODULE_RECOMMENDED_PLANS: 'module-recommended-plans',
  MODULE_ABILITY_PATHS: 'module-ability-paths',
  MODULE_VOXEN_TOPICS: 'module-voxen-topics',
  MODULE_TOPIC_TYPES: 'module-topic-types',
  MODULE_CAMPUS_ACTIVITY: 'module-campus-activity',
  MODULE_CAMPUS_UGC: 'module-campus-ugc',
  MODULE_CAMPUS_TOPICS: 'module-campus-topics',

  // Tenants with ways of their own.
  PERSONAL_TENANT_ID: '00000000000000000000000000000001',
  LORVEX_ENTERPRISE_ID: '00000000000000000000000000000011',
  DEMORA_ENTERPRISE_ID: '00000000000000000000000000000012',
  DEMORA_POLVANE_ENTERPRISE_ID: '00000000000000000000000000000013',
  LUMAR_TENANT_IDS: {
    production: '00000000000000000000000000000021',
    testing: '00000000000000000000000000000022',
  },
  /** Their learning content comes without discussions and without a choice of language. */
  SAML_TENANT_IDS: ['00000000000000000000000000000031', '00000000000000000000000000000032'],
  /** Its lessons stand inside another product, without header and discussion. */
  BARE_LESSON_TENANT_ID: '00000000000000000000000000000041',
  /** Their lessons tell the window around them when they have loaded. */
  EMBED_TENANT_IDS: ['00000000000000000000000000000051', '00000000000000000000000000000052'],
  /** By build environment and tenant: where the tenant's identity provider takes sign-in requests. */
  SAML_DESTINATION_URLS: {} as Record<string, Record<string, string> | undefined>,

  // Positions with rights over other people's posts.
  UGC_PIN_POSITION_IDS: ['position-operator', 'position-group-leader'],
  UGC_FEATURE_POSITION_IDS: ['position-operator'],
  GROUP_LEADER_POSITION_ID: 'position-group-leader',
  CAMP_MANAGER_POSITION_IDS: ['position-camp-manager'],
  /** They see what is still locked for the learners of a camp. */
  CAMP_UNLOCK_POSITION_IDS: ['position-camp-manager', 'position-camp-coach'],
  /** Who holds it can't leave the camp. */
  CAMP_NO_CANCEL_POSITION_ID: 'position-camp-coach',
  // These may delete any post of their feeds.
  COMMUNITY_MODERATOR_POSITION_IDS: ['position-operator'],
  THEME_MODERATOR_POSITION_IDS: ['position-operator'],
  DEBATE_MODERATOR_POSITION_IDS: ['position-operator'],
  DISCUSSION_MODERATOR_POSITION_IDS: ['position-operator'],
  RESOURCE_MODERATOR_POSITION_IDS: ['position-operator'],
  TOPIC_MODERATOR_POSITION_ID: 'position-operator',

  /** The service's ids of the tags of lessons and tasks in camps and plans, and how each looks. */
  TEACHING_TAG_STYLES: {
    'tag-elective': 'elective',
    'tag-compulsory': 'compulsory',
    'tag-compulsory-lesson': 'compulsory',
    'tag-compulsory-task': 'compulsory',
    'tag-compulsory-live': 'compulsory',
    'tag-extended': 'extended',
  } as Record<string, 'elective' | 'compulsory' | 'extended' | undefined>,

  /** The service's ids of the mentors that come with the app, by the names of their pictures. */
  MENTOR_AVATAR_IDS: {
    '00': '5e1f0c7a9b3d4286a1c4e07d52b9f600',
    '01': '5e1f0c7a9b3d4286a1c4e07d52b9f601',
    '02': '5e1f0c7a9b3d4286a1c4e07d52b9f602',
    '03': '5e1f0c7a9b3d4286a1c4e07d52b9f603',
    '04': '5e1f0c7a9b3d4286a1c4e07d52b9f604',
    '05': '5e1f0c7a9b3d4286a1c4e07d52b9f605',
    '06': '5e1f0c7a9b3d4286a1c4e07d52b9f606',
    '07': '5e1f0c7a9b3d4286a1c4e07d52b9f607',
  },

  // Pages and SDKs of the hosts. An empty address leaves the script out.
  WECHAT_SDK_URL: '',
  VENNOR_BRIDGE_URL: '',
  FEISHU_H5_SDK_URL: '',
  FEISHU_APP_ID: '',
  /** Addresses below it open screens of the Feishu client. */
  FEISHU_APPLINK_BASE: 'https://applink.feishu.cn',
  DINGTALK_SDK_URL: '',
  WECHAT_SERVICE_APP_ID: '',
  MQY_GATEWAY_BASE_URL: { production: '', testing: '' },
  QMRT_SDK_URL: '',
  QMRT_APP_IDS: { production: '', testing: '' },
  ANALYTICS_SCRIPT_URL: '',
  ANALYTICS_SITE_ID: '',
  PAGE_MONITORING_ID: '',
}

export type Settings = typeof defaults

declare global {
  interface Window {
    APP_SETTINGS?: Partial<Settings>
  }
}

export const settings: Readonly<Settings> = {
  ...defaults,
  ...(typeof window === 'undefined' ? {} : window.APP_SETTINGS),
}

/** The tenants whose share links the service builds. */
export const SHARE_REWRITE_TENANT_IDS = [
  settings.LORVEX_ENTERPRISE_ID,
  settings.DEMORA_ENTERPRISE_ID,
  settings.DEMORA_POLVANE_ENTERPRISE_ID,
]
