// What the cards draw. Yes/no members hold 1 for yes.

/** A community theme: a topic of discussion, a debate or a team. */
export interface MunityTheme {
  themeId?: string
  /** The debate itself. */
  oneId?: string
  type?: number
  themename?: string
  /** The camp in which it was started. */
  activityId?: string
  activityName?: string
  /** The cover of a team. */
  coverImg?: string
  /** The review of a team: 1 under way, 2 not passed */
  checkStatus?: number
  /** 2: the author is shown. */
  isAnonymous?: number
}

/** A row of a theme list. */
export interface ThemeListItem {
  /** 1 seek help, 2 and 4 debate, 3 team, 5 topic; rows without a theme have none. */
  type?: number | ''
  theme?: MunityTheme | null
  themeUser?: { avatarUrl?: string; userName?: string } | null
  learningPlan?: { planPathId?: string } | null
  topicExtId?: string
  isNew?: number
  /** Members of a team. */
  activeNum?: number
  /** Posts in other themes. */
  ugcNum?: number
}

/** The tool or topic that a resource belongs to. */
export interface ResourceSource {
  toolExtId?: string
  lessonExtId?: string
  activityId?: string
  planExtId?: string
  topicExtId?: string
  /** 1 learning topic, 2 topic of the branded column */
  topicType?: number
}

export interface ResourceCardItem {
  resourceCover?: string
  resourceTitle?: string
  /** 1401 lesson, 1402 article, 1104 tool, 1715 video */
  type?: number | string
  /** Stands in place of the kind's own label, also when it is empty. */
  resourceTypeLabelCustom?: string
  /** The name of `sourceData`. */
  resourceTypeName?: string
  sourceData?: ResourceSource
  /** Minutes */
  resourceReadTime?: number
  resourceCommentNum?: number
  resourceDate?: string
}

/** A learning topic; its icon belongs to core skills, its picture to the branded column. */
export interface TopicCardItem {
  ossIconImage?: string
  imageUrl?: string
  /** Markup: searches mark what they found. */
  name?: string
  intro?: string
  introduction?: string
}

export interface PlanCardItem {
  imageUrl?: string
  name?: string
  /** Who made it. */
  avatarUrl?: string
  displayName?: string
  /** Some of those who learn with it, and how many they are. */
  userInfoList?: { avatarUrl?: string }[] | null
  learnNum?: number
}

/** Something that can be published. */
export interface PublishChoice {
  id: number | string
  /** What the caller knows it by. */
  type: string | number
  name: string
  icon: string
}
