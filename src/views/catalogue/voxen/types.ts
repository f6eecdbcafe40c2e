export interface VoxenTopicDetail {
  topicExtId: string
  name?: string
  introduction?: string
  ossImage?: string
  /** For shared cards: in the shells, and in the mini program. */
  ossImageSh?: string
  miniImageUrl?: string
  learnNum?: number
  /** 1 subscribed */
  isSubscribe?: number
  lessonList?: VoxenLesson[] | null
  /** The discussion: 1 on, 2 off */
  topicMunitySwitch?: number
  munityId?: string
  myPositions?: { positionId: string }[] | null
  /** 1: members may start topics of discussion. */
  twCreater?: number
}

export interface VoxenLesson {
  lessonCode?: string
  versionId?: string
  /** 1 lesson, 2 article */
  lessonType?: number
  ossImagePc?: string
  name?: string
  /** 1: the viewer has finished it. */
  isFinish?: number
  /** Minutes */
  adviceTime?: number | string
}
