// The page of the resource that a post belongs to.
import type { Destination } from '@/components/post/chips'
import { CourseThemeType, UgcPostType } from '@/components/post/postKinds'
import type { PostResources, UgcRecord } from '@/components/post/types'
import { videoScreen } from '@/core/links/open'
import * as paths from '@/core/navigation/paths'
import { ToolbarCode } from '@/core/service/kinds'

/**
 * The type of a community theme that is a team; CommunityPost uses it to choose between two pages.
 */
const TEAM = 3

function videoPage({ sourceType, finalResourcesInfo: on = {} }: UgcRecord): Destination | undefined {
  const { lesson, learningPlan, topic, video, activityId } = on
  const videoExtId = video?.videoExtId
  // Builds the queries for all three sources, then picks one by the code of the source, hence the
  // optional reads throughout. Number() lets '1601' and 1601 find the same entry. A missing
  // sourceType becomes NaN, finds no entry and gives no page.
  const query = {
    [ToolbarCode.Lesson]: {
      videoExtId,
      code: lesson?.lessonCode,
      versionId: lesson?.versionId,
      lessonExtId: lesson?.lessonExtId,
      utvId: video?.utvId,
    },
    [ToolbarCode.Topic]: { videoExtId, topicExtId: topic?.topicExtId },
    [ToolbarCode.Camp]: {
      videoExtId,
      activityId: learningPlan?.activityId ?? activityId,
      planExtId: learningPlan?.planExtId,
    },
  }[Number(sourceType)]
  return query && { path: videoScreen(), query }
}

/** `source`: in which kind of place the tool stands. */
function toolPage(
  source: unknown,
  toolExtId: string | undefined,
  { lesson, learningPlan }: PostResources,
): Destination | undefined {
  // Same lookup as in videoPage, but a tool has pages for camps and lessons only; with a topic as
  // its source the result is undefined.
  const query = {
    [ToolbarCode.Camp]: {
      activityId: learningPlan?.activityId,
      planExtId: learningPlan?.planExtId,
      toolExtId,
    },
    [ToolbarCode.Lesson]: {
      lessonExtId: lesson?.lessonExtId,
      toolExtId,
      lessonCode: lesson?.lessonCode,
      versionId: lesson?.versionId,
    },
  }[Number(source)]
  return query && { path: paths.ToolDetail, query }
}

/**
 * The order of the checks matters: the lesson comes first, then the video or tool of a camp, and
 * the theme's own page is what remains.
 */
function themePage(post: UgcRecord): Destination | undefined {
  const on = post.finalResourcesInfo ?? {}
  const { theme, lesson, learningPlan, tool } = on
  // Whatever the type of the theme, an answer with a lesson opens that lesson. The frame, workshop
  // and theme ids go along: a campus debate gives code=L, versionId=2, lFId=f and themeId=t.
  if (post.type === UgcPostType.ThemeAnswer && lesson) {
    return {
      path: paths.Lesson,
      query: {
        code: lesson.lessonCode,
        versionId: lesson.versionId,
        lFId: theme?.lessonFrameId,
        lWsId: theme?.lessonWorkshopId,
        themeId: theme?.themeId,
      },
    }
  }
  // Limited to camps: a ThemeAnswer on a tool without a lesson goes on to the theme's page.
  if (post.type === UgcPostType.CampThemeAnswer) {
    // This result is final, even when undefined: an unknown source doesn't fall back to the
    // theme's page.
    if (theme?.type === CourseThemeType.Video) return videoPage(post)
    if (theme?.type === CourseThemeType.Tool)
      return toolPage(post.sourceType, tool?.toolExtModel?.toolExtId, on)
  }
  return {
    path: theme?.type === CourseThemeType.CampusDebate ? paths.CampusCoursetopics : paths.Coursetopics,
    query: {
      themeId: theme?.themeId,
      oneId: theme?.oneId,
      planExtId: learningPlan?.planExtId,
      activityId: learningPlan?.activityId,
    },
  }
}

/**
 * Gives undefined when the post has neither seminar. The ids of the surroundings come from
 * sourceData, not from learningPlan as for themes.
 */
function seminarPage({ unitSeminar, unitSeminarGroup, sourceData }: PostResources): Destination | undefined {
  const seminar = unitSeminar ?? unitSeminarGroup
  const { topicExtId, activityId, planExtId } = sourceData ?? {}
  // The path follows from which seminar was found: with only a group seminar 's' in activity
  // 'camp', the group page opens with seminarId=s and activityId=camp.
  return (
    seminar && {
      path: unitSeminar ? paths.TeamActionDiscussDetail : paths.GroupTeamActionDiscussDetail,
      query: { seminarId: seminar.seminarId, topicExtId, activityId, planExtId },
    }
  )
}

/** The page of the resource; some posts have none. */
export function resourcePage(post: UgcRecord): Destination | undefined {
  const on = post.finalResourcesInfo ?? {}
  const { munityTheme, learningPlan, lesson, userOnecase } = on
  const themeId = munityTheme?.themeId
  // Several cases return a path without checking that their resource exists, so its ids may be
  // undefined. The conditions in CHIPS and the theme check in communityChip cover that for the
  // chips.
  switch (post.type) {
    case UgcPostType.LessonComment:
    case UgcPostType.LessonQuestion:
    case UgcPostType.LessonPost:
      return { path: paths.Lesson, query: { code: lesson?.lessonCode, versionId: lesson?.versionId } }
    case UgcPostType.CommunityPost:
      return {
        path: munityTheme?.type === TEAM ? paths.ThemeTeam : paths.Theme,
        query: { themeId, planExtId: learningPlan?.planExtId, activityId: learningPlan?.activityId },
      }
    case UgcPostType.ThemeAnswer:
    case UgcPostType.CampThemeAnswer:
      return themePage(post)
    case UgcPostType.VideoComment:
      return videoPage(post)
    case UgcPostType.SeminarPost:
    case UgcPostType.SubDiscussionPost:
      return seminarPage(on)
    case UgcPostType.ToolPost:
      // The source is the resourceType of the resources and the id comes from unitTool, whereas
      // themePage passes the post's sourceType and the id in toolExtModel.
      return toolPage(on.resourceType, on.unitTool?.toolExtId, on)
    case UgcPostType.ToolTaskAnswer: {
      // Here the ids stand on the post itself; only ttId comes from the resources.
      const { activityId, planExtId } = post
      return { path: paths.ToolTaskDetail, query: { activityId, planExtId, ttId: on.userData?.ttId } }
    }
    case UgcPostType.TeamInvitation:
    case UgcPostType.TeamActionAnswer:
    case UgcPostType.TeamCase: {
      // A team case takes its ids from userOnecase, the other two from learningPlan. With
      // activityId 'a' and planPathId 'b' in the case, those are used even if a plan is present.
      // The empty object keeps a missing source from throwing.
      const { activityId, planPathId } =
        (post.type === UgcPostType.TeamCase ? userOnecase : learningPlan) ?? {}
      return { path: paths.ThemeTeam, query: { themeId, activityId, planPathId } }
    }
  }
  // Reached by kinds without a case above, such as Homework and Case.
  return undefined
}
