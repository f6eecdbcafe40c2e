// A post as the service sends it, without its nulls (`shapePost`). Replies are posts too. Yes/no members hold 1
// for yes.
import type { LoginUserInfo } from '@/platform/userRecord'

export interface AttachedFile {
  fileUrl: string
  fileName?: string
  name?: string
}

export interface AhaUser {
  name?: string
  /** 1 mentor, 3 teaching assistant */
  isMentor?: number
  enterpriseUserId?: string
  userId?: string
  avatarUrl?: string
}

export interface PostLesson {
  lessonCode?: string
  articleCode?: string
  versionId?: string
  lessonExtId?: string
  resourceType?: number | string
  /** 2: an article */
  lessonType?: number
  title?: string
  name?: string
  topicName?: string
  topicExtId?: string
  activityId?: string
  planExtId?: string
  ossImageUrl?: string
}

/** The theme of a lesson, video, tool or debate that a post answers. */
export interface AnsweredTheme {
  themeId?: string
  oneId?: string
  type?: number
  title?: string
  name?: string
  lessonFrameId?: string
  lessonWorkshopId?: string
}

interface PostCommunityTheme {
  themeId?: string
  /** 1 seek help, 3 team, 5 topic */
  type?: number
  themename?: string
}

interface PostPlan {
  activityId?: string
  planPathId?: string
  planWorkshopId?: string
  planExtId?: string
  name?: string
  resourceType?: number | string
}

interface PostTopic {
  topicExtId?: string
  name?: string
  resourceType?: number | string
}

interface PostVideo {
  videoExtId?: string
  utvId?: string
  videoBaseId?: string
  videoGroupExtId?: string
  title?: string
  coverImg?: string
}

export interface PostTool {
  toolExtId?: string
  category?: number
  lang?: number
  name?: string
  avatar?: string
}

export interface PostSeminar {
  seminarId?: string
  title?: string
  avatar?: string
}

interface TeamMember {
  displayName?: string
  isCreater?: number
  enterpriseUserId?: string
}

export interface ActionTask {
  name?: string
  job?: string
  contentHow?: string
  contentUtilize?: string
  contentResult?: string
  contentAdvice?: string
}

/** What a post hangs on; each kind of post has its own members. */
export interface PostResources {
  resourceType?: number | string
  activityId?: string
  planExtId?: string
  lesson?: PostLesson
  theme?: AnsweredTheme
  munityTheme?: PostCommunityTheme
  learningPlan?: PostPlan
  topic?: PostTopic
  video?: PostVideo
  tool?: { name?: string; avatar?: string; toolExtModel?: PostTool }
  unitTool?: PostTool
  unitSeminar?: PostSeminar
  unitSeminarGroup?: PostSeminar
  sourceData?: { name?: string; topicExtId?: string; activityId?: string; planExtId?: string }
  diytask?: {
    title?: string
    answer?: string
    imagesUrl?: string[]
    videosUrl?: string[]
    filesUrl?: string[]
  }
  questions?: { title?: string; answer?: string }[]
  userData?: { fileUrls?: string[]; ttId?: string }
  ttId?: string
  iconName?: string
  userThemeAction?: ActionTask
  userMembers?: TeamMember[]
  userOnecase?: { activityId?: string; planPathId?: string }
  tramxCase?: { lcaseId?: string; casename?: string; coverUrl?: string }
  flag?: unknown
  debate?: unknown
  iwill?: unknown
}

export interface UgcRecord {
  ugcId: string
  /** `UgcPostType` */
  type: number
  incId?: number
  enterpriseId?: string
  /** What the post hangs on: theme, seminar, sub-discussion or tool. */
  oneId?: string
  sourceType?: number | string
  activityId?: string
  planExtId?: string
  activityName?: string

  /** What the resource belongs to. */
  topicName?: string

  rootUgcId?: string
  parentUgcId?: string
  /** How deep a reply lies: 2 answers the post itself. */
  level?: number
  toUserData?: { displayName?: string; isMentor?: number }

  studentId?: string
  userId?: string
  enterpriseUserId?: string
  displayName?: string
  realname?: string
  userName?: string
  userAvatarUrl?: string
  enterpriseName?: string
  department?: string
  position?: string
  isAnonymous?: number
  isMentor?: number
  /** 1 neither follows, 2 the viewer follows the author, 3 both, 4 the author follows the viewer */
  eachOther?: number

  /** Markup */
  shareContent?: string
  editTime?: string
  sharePicture?: string
  shareVideo?: string
  shareVideoCover?: string
  /** Team cases hold plain addresses here. */
  finalSharePictures?: (AttachedFile | string)[]
  finalShareFiles?: AttachedFile[]
  finalResourcesInfo?: PostResources

  isReply?: number
  isAnswer?: number
  isQA?: number
  isLike?: number
  /** Side of a debate: 1 blue, 2 red */
  sideType?: number
  isTop?: number
  isEssence?: number
  essenceMentorDisplayName?: string
  isAha?: number
  ahaNum?: number
  ahaUsers?: AhaUser[]
  /** The first replies */
  childUgc?: UgcRecord[]
  childUgcNum?: number
  addTime?: string | number
  /** Added here: the list key of the record. */
  key?: string
}

/** A colleague whom a reply mentions. */
export type MentionedUser = Pick<LoginUserInfo, 'userId' | 'enterpriseUserId'> & {
  realname?: string
  /** Stands in for an absent `realname`. */
  userName?: string
}

/** Where a composer posts to, and what it adds to the body. */
export interface ComposerConfig {
  api: string
  apiParams?: Record<string, unknown>
  /** Tells the place from others where the service has given it no id. */
  place?: string
}

/** How a feed's cards look and what they offer. */
export interface PostCardOptions {
  /** Colours only: cards on the page ("light", "shadow") or inside white screens ("dark", "deepen"). */
  theme?: 'light' | 'dark' | 'deepen' | 'shadow'
  /** Marks pinned posts and lets those who may pin them. */
  isTop?: boolean
  /** Marks featured posts. */
  isEssence?: boolean
  /** Shows the time, where featured posts are marked too. */
  isTime?: boolean
  isReply?: boolean
  /** Shows the side that the author of a debate took. */
  isSide?: boolean

  // The chips of what posts hang on
  isResource?: boolean
  isTheme?: boolean
  isVideo?: boolean
  isSeminar?: boolean
  isTool?: boolean
  isCase?: boolean

  /** The viewer's positions in the feed's community. */
  positions?: string[]
  /** The viewer may pin, or feature, without holding a position. */
  isTopFun?: boolean
  isEssenceFun?: boolean
  /** Where the feed's posts are pinned. */
  munityDetail?: { munityId?: string }
  groupDetail?: { groupId?: string }
  /** 2: the feed lists answers of a course theme. */
  targetType?: number
  /** Called after an Aha was sent. */
  aha_callback?: () => void
}
