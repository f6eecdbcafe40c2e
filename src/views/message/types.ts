import type { MsgRecord } from '@/core/links/notices'
import type { PageResult } from '@/core/service/http'

/** The tabs of the message centre, as the service numbers them. */
export const MessageTab = { Learning: 1, Others: 2, Todo: 3 } as const
export type MessageTab = (typeof MessageTab)[keyof typeof MessageTab]

export interface MessagePage<Row> extends PageResult<Row> {
  unreadCount?: number
}

export const JoinStatus = { Approved: 1, Pending: 2, Rejected: 3, Cancelled: 4 } as const
export type Decision = typeof JoinStatus.Approved | typeof JoinStatus.Rejected

/** Somebody would like to join what the learner manages. */
export interface JoinApplyRecord {
  cumId: string
  /** 1 the community, 2 a camp, 3 a group */
  type: number
  status: number
  userName?: string
  name?: string
  reason?: string
  upTime?: string
}

/** An official notice in full. */
export interface NoticeDetail extends MsgRecord {
  content?: string
  /** 1: the learner has confirmed it. */
  receiptStatus?: number
  /** With these two the learner binds the record of studies to the service account. */
  studentId?: string
  userCode?: string
}

export interface NoticeNeighbour {
  cmumId?: string
  title?: string
  intro?: string
}

export interface NoticeContext {
  /** The previous one */
  messageDetailsVo?: NoticeNeighbour
  /** The next one */
  messageDetailsLastVo?: NoticeNeighbour
}

export interface AnnouncementRecord {
  announceId: string
  /** The community, group, camp or team that it belongs to. */
  oneMagId: string
  title?: string
  content?: string
  picture?: string
  /** 1: pinned */
  isTop: number
  addTime?: string
  userAvatarUrl?: string
  displayName?: string
  /** The author */
  enterpriseUserId?: string
  /** The picture of the community */
  MunityAvatar?: string
}

/** Where announcements stand: a community or a camp, or a team. */
export const AnnouncementPlace = { Community: 1, Team: 4 } as const

export interface AnnouncementForm {
  oneMagId: string
  announceId?: string
  type: number | string
  isTop: number
  picture: string
  pictureUrl: string
  title: string
  content: string
}

interface SharedLesson {
  name?: string
  introduction?: string
  isDeep?: number
  deepName?: string
  adviceTime?: number
}

/** What a guest sees of a shared item, by its kind. */
export interface PreviewRecord extends SharedLesson {
  shareUser?: { avatar?: string; realname?: string; userName?: string }

  // A lesson
  ossImage?: string
  lessonIsFinish?: number
  author?: { name?: string; originalName?: string }[]
  versionBind?: string
  /** 1 English, 2 Chinese */
  lang?: number
  lessonType?: number
  extension?: { topic?: { topicName?: string } }

  // A video
  coverImg?: string
  resume?: string
  authorIntro?: { intro?: string }[]
  transcript?: string
  sourceData?: { icon?: string; ossImageUrl?: string; name?: string }

  // A tool or a seminar
  icon?: string
  iconName?: string
  toolExtModel?: { name?: string; description?: string; avatar?: string; intro?: string }
  title?: string
  intro?: string
  avatar?: string
  endTime?: string
  demand?: string

  // A topic
  topic?: {
    ossImage?: string
    icon?: string
    name?: string
    introduction?: string
    isSubscribe?: number
    lessonList?: (SharedLesson & { ossImagePc?: string; isFinish?: number; collected?: number })[]
  }
  video?: { videoExtId?: string }
}
