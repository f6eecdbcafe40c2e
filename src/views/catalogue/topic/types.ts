import type { AbilityAction } from '@/components/create/types'

export interface TopicBase {
  topic?: {
    topicExtId?: string
    name?: string
    introduction?: string
    /** The colour behind the cover. */
    colorH5?: string
    ossImage?: string
    descriptions?: TopicDescription[] | null
    /** For shared cards: in the shells, and in the mini program. */
    ossImageSh?: string
    miniImageUrl?: string
  } | null
  video?: IntroVideo | null
  myPositions?: { positionId: string }[] | null
  topicMunityId?: string
  // 1: yes
  topicMunitySwitch?: number
  joinStatus?: number
  /** The viewer may start topics of discussion. */
  twCreater?: number
}

export interface TopicDescription {
  title?: string
  content?: string
}

interface IntroVideo {
  videoExtId?: string
  videoBaseId?: string
  coverImg?: string
  title?: string
  commentCount?: number
}

export interface TopicLesson {
  lessonExtId?: string
  lessonCode?: string
  versionId?: string
  lessonFrameId?: string
  lessonWorkshopId?: string
  name?: string
  introduction?: string
  ossImagePc?: string
  adviceTime?: number | string
  commentNum?: number
  /** 1: the viewer has finished it. */
  isFinish?: number
  finishUserCount?: number
}

export interface TopicTool {
  toolExtId?: string
  lessonExtId?: string
  name?: string
  category?: number
  /** 1: English */
  lang?: number
  userNum?: number
  avatar?: string
}

export interface TopicSeminar {
  seminarId?: string
  title?: string
  attendNum?: number
  avatar?: string
}

interface LessonEntry {
  lesson?: TopicLesson | null
}

/** A part of a topic's content; the first list that it has says what it is. */
export interface TopicSection {
  guideLessons?: LessonEntry[]
  lessons?: LessonEntry[]
  toolList?: TopicTool[]
  seminars?: TopicSeminar[]
}

export interface TopicActionPlanItem extends AbilityAction {
  lesson?: { name?: string } | null
  skill?: string
  topicName?: string
  createTime?: string
  createdAt?: string
  coverUrl?: string
}

/** A lesson of another topic that has to do with this one. */
export interface FrontierLesson {
  lesson?: TopicLesson | null
  topic?: { name?: string; topicExtId?: string } | null
}
