import type { Positions } from '@/core/service/positions'

/** A question, reflection or debate that belongs to a lesson, a plan or a camp, as the viewer gets it. */
export interface CourseTheme {
  /** Under which its answers and its calls are kept. */
  themeId: string
  /** Under which votes are kept. */
  oneId?: string
  /** `CourseThemeType` */
  type: number
  title?: string
  content?: string
  /** What a reflection is called here. */
  name?: string
  /** 1: the viewer may take part */
  userFunAuth?: number
  userInfo?: {
    enterpriseUserId?: string
    avatarUrl?: string
    displayName?: string
    department?: string
    position?: string
  }
  teaching?: { icon?: string; cname?: string } | null
  ahaNum?: number
  commentNum?: number
  userNum?: number
  /** 1: classmates can be called to answer it; 1: by the viewer */
  hasCd?: number
  onCd?: number
  /** 1: the viewer has answered */
  isComment?: number
  /** 2: answers stay hidden until the viewer has answered. */
  isVisible?: number
  /** 1: the viewer follows it */
  isAttentionTheme?: number
  hasDraft?: number
  draft?: ThemeDraft | null
  myPositions?: Positions
  activityId?: string
  activityType?: number
  /** Its own post, to which answers with a side reply. */
  ugcId?: string
  /** 2: a call to answer waits for the viewer. */
  isReply?: number

  // Debates. Side 1 is the one that the service calls red; it is shown in blue.
  redSide?: string
  blueSide?: string
  redSideNum?: number
  blueSideNum?: number
  /** In percent */
  redRate?: number
  blueRate?: number
  /** The viewer's side, 0 for none, as the theme's page and as lessons read it. */
  sideType?: number
  mySide?: number
  /** 1: the viewer has voted; 1: the vote can be changed, so many `times` */
  isVote?: number
  debateRevote?: number
  times?: number
  /** 2: how the votes stand is hidden until the viewer has taken a side. */
  debatePermission?: number
  /** 1: a vote counts only after an answer. */
  debateSpeck?: number
}

/** What holds a theme: an item of a lesson, or the theme of a video. */
export interface ThemeHolder {
  toolbarCode?: number
  /** The debate as it stands. */
  debate?: Partial<CourseTheme>
  /** 1: the learner has done the task that the theme is. */
  taskFinish?: number
}

/** What a video asks its viewers. */
export interface VideoTheme
  extends Pick<CourseTheme, 'themeId' | 'title' | 'content' | 'hasCd' | 'isComment'>, ThemeHolder {
  /** How many are called to answer, and their pictures. */
  userNum?: number
  avatars?: string[]
  /** How many have answered, and their pictures. */
  joinNum?: number
  users?: string[]
  lessonWorkshopId?: string
  /** 1 completed, 2 pending */
  isUnitFinish?: number
}

export interface ThemeDraft {
  draftId?: string
  content?: { comment?: string; picture?: string; video?: string; ossVideo?: string }
}

/** What a learner answers: a text, and where the place offers it a side, one picture or one video. */
export interface ThemeAnswer {
  comment: string
  /** 2: for everybody to see, 1: for the own company */
  onlyCurrent?: number
  sideType?: number
  picture?: string
  pictureUrl?: string
  video?: string
  ossVideo?: string
  /** The poster */
  videoPhoto?: string
  /** Which picker was tapped last: 0 none, 1 picture, 2 video */
  uploaderType?: number
  /** The learner makes an action of it as well. */
  isActionPlan?: boolean
}
