/** The kinds of posts by the numbers of the service; those left out have no meaning of their own. */
export const UgcPostType = {
  CommunityPost: 1,
  LessonComment: 2,
  LessonQuestion: 3,
  ArticleComment: 4,
  ArticleQuestion: 5,
  Flag: 11,
  Debate: 12,
  IWill: 14,
  ThemeAnswer: 17,
  CampThemeAnswer: 19,
  Homework: 20,
  VideoComment: 21,
  SeminarPost: 22,
  SubDiscussionPost: 23,
  ToolPost: 25,
  ToolTaskAnswer: 27,
  LessonPost: 28,
  TeamInvitation: 29,
  TeamActionAnswer: 30,
  TeamCase: 31,
  Case: 32,
} as const

const WITH_TOOL_ROW = new Set([
  1, 2, 3, 4, 5, 6, 9, 10, 11, 14, 15, 17, 18, 19, 20, 21, 22, 23, 25, 27, 28, 29, 30, 31, 32,
])

/** Posts that take Aha and replies on their card. */
export const hasToolRow = (type: number) => WITH_TOOL_ROW.has(type)

export const isQuestion = (type: number) =>
  type === UgcPostType.LessonQuestion || type === UgcPostType.ArticleQuestion

export const isThemeAnswer = (type: number) =>
  type === UgcPostType.ThemeAnswer || type === UgcPostType.CampThemeAnswer

const LESSON_POSTS = new Set<number>([
  UgcPostType.LessonComment,
  UgcPostType.LessonQuestion,
  UgcPostType.LessonPost,
])
export const isLessonPost = (type: number) => LESSON_POSTS.has(type)

const COMMUNITY_POSTS = new Set<number>([
  UgcPostType.CommunityPost,
  UgcPostType.TeamActionAnswer,
  UgcPostType.TeamCase,
])
/** Posts that can stand below a community's topic or team. */
export const isCommunityPost = (type: number) => COMMUNITY_POSTS.has(type)

/** Kinds of `CourseTheme` that change how an answer looks. */
export const CourseThemeType = {
  Question: 2,
  Reflection: 3,
  Debate: 5,
  CampusDebate: 6,
  Video: 8,
  Tool: 9,
  ReflectionVariant: 10,
  CampusTopic: 11,
} as const

const ON_VIDEO_OR_TOOL = new Set<number>([
  CourseThemeType.Video,
  CourseThemeType.Tool,
  CourseThemeType.ReflectionVariant,
])
/** Themes whose answers show the video or the tool in place of its lesson. */
export const isOnVideoOrTool = (themeType: number) => ON_VIDEO_OR_TOOL.has(themeType)

/** Themes that ask the learner to reflect. */
export const isReflection = (themeType: number) =>
  themeType === CourseThemeType.Reflection || isOnVideoOrTool(themeType)
