import type { ThemeListItem } from '@/components/cards/types'
import { getFrames } from '@/components/lesson/api'
import type { DirectoryLesson, LessonDetail, LessonItem, LessonSection } from '@/components/lesson/types'
import type { UgcRecord } from '@/components/post/types'
import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import { dropNulls } from '@/core/service/nulls'

const LEARNING = '/v2/user/learning'
const FUTURE = '/v2/operation/communityFuture'

interface LessonVersion {
  lessonCode?: string
  versionId?: string
}

interface FrameQuery extends LessonVersion {
  lessonFrameId: string
  /** 2 when the lesson was opened from a learning plan. */
  origin?: number
  activityId?: string
  abilityPathId?: string
}

type SectionReply = Omit<LessonSection, 'content' | 'isFoldOpen'> & { content?: LessonItem[] }

export type LessonReply = Omit<LessonDetail, 'extension' | 'content'> & {
  extension?: LessonDetail['extension']
  content?: { lessonFrameId: string; sections?: SectionReply[] }
  /** 1: the learner may read the lesson. */
  enterpriseAuth?: number
}

export const getLessonMain = (query: FrameQuery) => httpGet<LessonReply>(`${LEARNING}/getLessonMain`, query)
/** The service is asked for a frame's sections whenever one opens; the page takes them from the lesson. */
export const lessonSectionList = (lessonFrameId: string) =>
  httpGet('/v2/c/study/lessonSectionList', { lessonFrameId })

// The same for lessons that aren't published yet.
export const lessonFrameView = (query: LessonVersion) => getFrames('/v2/c/study/lessonFrameView', query)
export const getLessonView = (query: FrameQuery) => httpGet<LessonReply>(`${LEARNING}/getLessonView`, query)

const getDirectory = async (path: string, query: object) =>
  dropNulls(await httpGet<DirectoryLesson[]>(LEARNING + path, query)) ?? []
export const getTopicDirectory = (lessonExtId: string, topicExtId: string) =>
  getDirectory('/getTopicDirectory', { lessonExtId, topicExtId })
export const getAbilityDirectory = (planExtId: string) => getDirectory('/getAbilityDirectory', { planExtId })

/** The learner has seen that the lesson is complete. */
export const userFinishLessonRead = (lessonExtId: string) =>
  httpGet(`${LEARNING}/userFinishLessonRead`, { lessonExtId })

export interface UnitTask {
  isFinish: number
  lessonFrameId: string
  lessonWorkshopId: string
}

export interface LessonUnitView {
  /** Percent */
  rate: number
  items: { name?: string; list?: UnitTask[] }[]
}

export const lessonUnitView = (lessonExtId: string) =>
  httpGet<Partial<LessonUnitView>>(`${LEARNING}/lessonUnitView`, { lessonExtId })

export const annexDetail = (annexExtId: string) =>
  httpGet<{ title: string; content: string }>(`${LEARNING}/annexDetail`, { annexExtId })

export const lessonThemeList = (lessonExtId: string, limit: number) =>
  httpGet<PageResult<ThemeListItem>>(`${FUTURE}/lessonThemeList`, { lessonExtId, page: 1, limit })

/** A lesson or tool that suits the lesson. */
export interface Recommendation {
  name?: string
  ossImagePc?: string
  lessonType?: number | string
  adviceTime?: number | string
  commentNum?: number
  topic?: { name?: string; topicExtId?: string; type?: number } | null
  toolbarCode?: number | string
  resourceCode?: string
  versionId?: string
  /** Of tools */
  finalResourcesInfo?: {
    resourceType?: number | string
    learningPlan?: { activityId?: string; planExtId?: string }
    unitTool?: { toolExtId?: string }
    lesson?: { lessonExtId?: string; lessonCode?: string; versionId?: string }
  } | null
}

export const lessonRecommendList = (lessonExtId: string) =>
  httpGet<PageResult<Recommendation>>(`${LEARNING}/lessonRecommendList`, { page: 1, limit: 99, lessonExtId })

interface LessonFeedQuery extends PageQuery {
  sourceExtId: string
  selectType: number
  activityType?: number
}

export const lessonUgcList = (query: LessonFeedQuery) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/lessonUgcList`, { sourceType: 1401, sort: 1, ...query })

/** Saves the lesson or takes it off the saved ones; `status` 1: it is saved now. */
export const collect = (lesson: { oneId: string; lessonType: number }) =>
  httpPost<{ status: number }>(`${LEARNING}/collect`, { type: '1401', ...lesson })

/** What the learner may do with the points for inviting others to learn. */
export interface CoLearningState {
  /** 1: sharing this lesson again costs nothing. */
  isShared?: number
  /** The points that are left. */
  sharePoint?: number
  /** The company that is invited. */
  enterpriseId?: string
  enterpriseName?: string
  userName?: string
  /** 1: classmates are invited. */
  shareUser?: number
}

export const checkUserShared = (lesson: LessonVersion) =>
  httpGet<CoLearningState>(`${LEARNING}/checkUserShared`, lesson)
/** Spends a point on the lesson. */
export const resourcesShare = (lesson: LessonVersion) => httpPost(`${LEARNING}/resourcesShare`, lesson)
