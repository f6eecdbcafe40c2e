// From a record to the screen that shows it. Absent values stay out of the address.
import type { LocationQueryRaw } from 'vue-router'
import * as paths from '@/core/navigation/paths'
import { appRouter } from '@/core/navigation/router'
import { ToolbarCode } from '@/core/service/kinds'
import { inPhoneShell } from '@/platform/host'

const push = (path: string, query: LocationQueryRaw) => void appRouter().push({ path, query })

interface LessonRecord {
  lessonCode?: string
  /** Articles carry this one. */
  articleCode?: string
  versionId?: string
}

/** `place` names what to show in the lesson: `lFId`, `lWsId`, `themeId`, `abilityPathId`, … */
export function openLesson(
  { lessonCode, articleCode, versionId }: LessonRecord,
  place?: LocationQueryRaw,
): void {
  push(paths.Lesson, { code: lessonCode || articleCode, versionId, ...place })
}

/** Shows the screen that is open anew with something else, such as the next lesson, in place of the first. */
export function openInstead(url: string, query: LocationQueryRaw): void {
  void appRouter().replace({ path: paths.Middle, query: { url, data: JSON.stringify(query) } })
}

export interface VideoQuery {
  videoExtId?: string
  videoBaseId?: string
  videoGroupExtId?: string
  utvId?: string
  /** Of a lesson's video */
  code?: string
  versionId?: string
  lessonExtId?: string
  /** Of a topic's video */
  topicExtId?: string
  /** Of a camp's video */
  activityId?: string
  planExtId?: string
}

/** The shells of Android and iOS play videos with a player of their own. */
export const videoScreen = () => (inPhoneShell() ? paths.NativeVideoInfo : paths.VideoDetail)

export const openVideo = (query: VideoQuery) => push(videoScreen(), { ...query })

interface ToolRecord {
  toolExtId?: string
  lessonExtId?: string
  activityId?: string
  planExtId?: string
}

export function openTool({ toolExtId, lessonExtId, activityId, planExtId }: ToolRecord): void {
  push(paths.ToolDetail, { toolExtId, lessonExtId, activityId, planExtId })
}

/** Somebody's home; people without an id have none. */
export function openPerson(enterpriseUserId?: string): void {
  if (enterpriseUserId) push(paths.PersonalCenter, { enterpriseUserId })
}

/** Type 1 is a learning topic, any other one of the branded column. */
export function openTopic({ topicExtId, topicType }: { topicExtId?: string; topicType?: number }): void {
  push(topicType === 1 ? paths.Topic : paths.TopicVx, { id: topicExtId })
}

/** A resource of the catalogue, in search results, lists and plans; numbers may come as texts. */
export interface ResourceRow {
  /** What it is. */
  toolbarCode?: number | string
  /** What holds it: a lesson or a topic. */
  resourcesType?: number | string
  resourcesCode?: string
  resourcesExtId?: string
  versionId?: string
  /** The tool or video inside the lesson or topic. */
  materialExtId?: string
  utvId?: string
  topicType?: number
}

export function openResource(row: ResourceRow): void {
  const { resourcesCode, resourcesExtId, versionId, materialExtId, utvId, topicType } = row
  const kind = Number(row.toolbarCode)
  const isInLesson = Number(row.resourcesType) === ToolbarCode.Lesson
  const isInTopic = Number(row.resourcesType) === ToolbarCode.Topic

  if (kind === ToolbarCode.Tool) return openTool({ toolExtId: materialExtId, lessonExtId: resourcesExtId })
  if (kind === ToolbarCode.Video || kind === ToolbarCode.VideoTheme) {
    const video = { videoBaseId: '', videoExtId: materialExtId }
    if (isInLesson)
      openVideo({ ...video, code: resourcesCode, versionId, lessonExtId: resourcesExtId, utvId })
    if (isInTopic) openVideo({ ...video, topicExtId: resourcesExtId })
    return
  }
  if (isInLesson) openLesson({ lessonCode: resourcesCode, versionId })
  if (isInTopic) openTopic({ topicExtId: resourcesExtId, topicType })
}
