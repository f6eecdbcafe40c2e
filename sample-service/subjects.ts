// What a new post hangs on, as its card names it.
import type { PostResources } from '../src/components/post/types'
import { CourseThemeType, UgcPostType } from '../src/components/post/postKinds'
import { ToolbarCode } from '../src/core/service/kinds'
import { findLesson } from './learning'
import type { SampleService } from './service'
import { placeInLesson } from './themes'
import { cover } from './values'

/**
 * Takes the first of the places, in the order given, for which findLesson has a lesson; undefined
 * when none has, so that a caller can spread the result or pass it on.
 */
function lessonOf(service: SampleService, places: string[]): PostResources | undefined {
  const lesson = places.map((place) => findLesson(service, place)).find(Boolean)
  if (!lesson) return undefined
  const { lessonCode, lessonType, name, topic } = lesson
  const texts = { title: name, name, topicName: topic.topicName, ossImageUrl: cover(lessonCode) }
  const ids = { lessonCode, lessonExtId: lessonCode, versionId: '1' }
  return { lesson: { ...ids, ...texts, lessonType, resourceType: ToolbarCode.Lesson } }
}

/**
 * Course themes go before debates. Here the order of the records decides, not that of the places.
 */
function themeOf(service: SampleService, places: string[]): PostResources | undefined {
  const asked = service.data.courseThemes.find(({ themeId }) => places.includes(themeId))
  if (asked) {
    // A theme that no lesson asks about leaves both parts empty, and the card then has the theme
    // alone.
    const { lesson, ...place } = placeInLesson(service, asked.themeId) ?? {}
    return { ...(lesson && lessonOf(service, [lesson.lessonCode])), theme: { ...asked, ...place } }
  }
  const debate = service.data.debates.find(({ themeId }) => places.includes(themeId))
  if (!debate) return undefined
  const { themeId, oneId, title } = debate
  return { theme: { themeId, oneId, title, type: CourseThemeType.CampusDebate } }
}

/**
 * The order matters: themeOf already adds the lesson around a theme, so lessonOf comes last, or
 * places naming both would lose the theme. A community post looks at community themes only and
 * never falls through to the rest.
 */
export function subjectOf(service: SampleService, type: number, places: string[]): PostResources | undefined {
  if (type === UgcPostType.CommunityPost) {
    const theme = service.data.themes.find(({ theme }) => places.includes(theme.themeId))?.theme
    return theme && { munityTheme: theme }
  }
  // Cases are matched whatever the type is; the empty object lets a miss go on to the next steps.
  const { lcaseId, casename, coverUrl } =
    service.data.cases.find((one) => places.includes(one.lcaseId ?? '')) ?? {}
  if (lcaseId) return { tramxCase: { lcaseId, casename, coverUrl } }
  // The posts there know more of their video, tool or seminar.
  const others = service.data.posts.filter((post) => post.type === type && places.includes(post.oneId ?? ''))
  const known = others.find(({ finalResourcesInfo }) => finalResourcesInfo)?.finalResourcesInfo
  return known ?? themeOf(service, places) ?? lessonOf(service, places)
}
