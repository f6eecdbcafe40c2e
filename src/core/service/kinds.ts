/**
 * The kinds of learning content and activities, as the service numbers them. The same numbers travel as
 * `toolbarCode`, `sourceType`, `type` and `resourceType`, in some records as texts.
 */
export const ToolbarCode = {
  // Blocks of a lesson section
  Text: 1101,
  Video: 1102,
  Image: 1103,
  Tool: 1104,
  Statistics: 1112,
  DailyTip: 1118,
  Table: 1120,
  VideoCombination: 1121,
  Case: 1123,
  Tips: 1124,
  VideoCombinationPlus: 1125,
  Title: 1201,
  Subtitle: 1202,
  ActionPlan: 1205,
  Link: 1207,
  TopicConversation: 1216,
  KeyExtract: 1217,
  DataCollection: 1218,
  Reference: 1221,
  TaskText: 1222,
  TaskVideo: 1223,
  TaskDocument: 1224,
  TablePlus: 1226,
  Seminar: 1227,
  GroupSeminar: 1228,
  Summary: 1229,
  FlashCard: 1230,
  Digest: 1231,
  BriefIdea: 1232,
  Dropdown: 1233,
  ToolTask: 1234,
  Pages: 1235,
  Done: 1236,
  TeamCase: 1237,
  TopicConversationGroup: 1238,
  CaseGroupSeminar: 1239,
  SkillGuide: 1240,
  // Resources
  Lesson: 1401,
  Article: 1402,
  Guide: 1403,
  Topic: 1501,
  Camp: 1601,
  // Exercises
  Reflection: 1702,
  Survey: 1703,
  RadioChoiceFeedback: 1704,
  MultipleChoice: 1705,
  ShortAnswer: 1707,
  RadioChoice: 1708,
  RadioChoiceGroup: 1711,
  ShortGroup: 1712,
  TrueOrFalseGroup: 1713,
  MultipleChoiceGroup: 1714,
  VideoTheme: 1715,
  ContextMultipleChoiceGroup: 1716,
  SkillAssessment: 1717,
  // Themes in a camp's path
  CommunityTheme: 2001,
  CampusDebate: 2002,
} as const

export type ToolbarCode = (typeof ToolbarCode)[keyof typeof ToolbarCode]

/** What a Feishu share card is about. */
export const FeishuCardType = {
  Lesson: 2,
  Topic: 3,
  Camp: 4,
  Tool: 5,
  DailyTip: 6,
  SubDiscussion: 7,
  Seminar: 8,
  Debate: 9,
  CommunityTheme: 10,
  CourseTheme: 11,
  Video: 12,
  Post: 13,
} as const

export type FeishuCardType = (typeof FeishuCardType)[keyof typeof FeishuCardType]

/** A lesson record whose `lessonType` is 2 is an article. */
export const lessonKind = (lesson: { lessonType?: number | string }) =>
  Number(lesson.lessonType) === 2 ? ToolbarCode.Article : ToolbarCode.Lesson
