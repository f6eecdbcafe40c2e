// A lesson as the service sends it. Yes/no members hold 1 for yes and 2 for no.

/** One item of a frame that the learner completes. */
export interface LessonJob {
  lessonWorkshopId: string
  /** The item's kind as text, such as "1205". */
  toolbarCode: string
  isFinish: number
}

/** The learner's state in a theme of the lesson. */
interface LessonTask {
  toolbarCode: string
  /** The theme. */
  oneExtId: string
  isFinish: number
}

/** One of a lesson's named sets of sections. */
export interface LessonFrame {
  lessonFrameId: string
  name?: string
  icon?: string
  sections: { lessonSectionId: string; jobs?: LessonJob[]; tasks?: LessonTask[] }[]
  /** Added here: the frame's position, counted from 1. */
  id: number
}

/** What every item has; each kind adds its own members. */
export interface LessonItem {
  lessonWorkshopId: string
  /** `ToolbarCode` */
  toolbarCode: number
  hasCompletionRule?: number
  isUnitFinish?: number
}

export interface LessonSection {
  lessonSectionId: string
  /** Markup */
  name?: string
  isFold: number
  /** 2: the catalogue marks it while it is read. */
  isHide: number
  content: LessonItem[]
  /** Added here; sections that can't be folded are always open. */
  isFoldOpen: boolean
}

export interface LessonTopic {
  topicExtId: string
  topicName?: string
  introduction?: string
  /** The address of a picture, or empty. */
  icon?: string
  /** 1 learning topic, 2 topic of the branded column */
  type: number
  isSubscribe?: number
}

/** The previous or next lesson of a series. */
export interface LessonNeighbour {
  name?: string
  lessonCode: string
  versionId: string
}

/** A learning plan that holds the lesson. */
interface LessonPlan {
  planExtId: string
  planCode: string
  versionId: string
  name?: string
  introduction?: string
}

export interface AbilityPath {
  planName: string
  planExtId: string
  planCode: string
  planVersionId: string
}

export interface LessonAuthor {
  name?: string
  /** The name in another script. */
  originalName?: string
  url?: string
  /** Markup */
  intro?: string
}

/** A lesson with the content of one frame. */
export interface LessonDetail {
  lessonExtId: string
  lessonCode: string
  versionId: string
  name?: string
  introduction?: string
  /** 1 English, 2 Chinese */
  lang: number
  /** The `versionId` of the same lesson in the other language. */
  versionBind?: string
  /** 2: an article */
  lessonType: number
  ossImage?: string
  ossImagePc?: string
  miniImageUrl?: string
  /** 2: the cover isn't shown. */
  avatarEnable?: number
  /** A label in place of path and topic. */
  iconName?: string
  abilityPath?: AbilityPath
  extension: {
    topic?: LessonTopic
    lastLesson?: LessonNeighbour
    nextLesson?: LessonNeighbour
    planExtension?: LessonPlan[]
  }
  author?: LessonAuthor[]
  /** Minutes, 0 for none. */
  adviceTime?: number
  lessonIsFinish?: number
  /** 2: the learner hasn't been congratulated yet. */
  isRead?: number
  showRate?: number
  isUgcVisible?: number
  collected?: { status: number }
  content: { lessonFrameId: string; sections: LessonSection[] }
}

/** An entry of the directory of a topic or ability path. */
export interface DirectoryLesson {
  name?: string
  lessonExtId: string
  lessonCode: string
  versionId: string
}

/** The community in which a lesson, video or plan is discussed. */
export interface ResourceCommunity {
  /** The kind of its camp; 3: only people of the own company are shown. */
  activityType?: number
  /** The community whose topics the full list shows. */
  rootMunityId?: string
  /** The viewer's positions in it. */
  myPositions?: string[]
}
