// The resource that a post belongs to, as the post's own page shows and opens it. Cards in feeds have a table of
// their own (`components/post/chips`).
import { ToolbarCode } from '@/core/kinds'
import { videoScreen } from '@/core/open'
import {
  CampusCoursetopics,
  CaseDetail,
  Coursetopics,
  GroupTeamActionDiscussDetail,
  Lesson,
  TeamActionDiscussDetail,
  Theme,
  ThemeTeam,
  ToolDetail,
  ToolTaskDetail,
} from '@/core/paths'
import { toolTypeLabel } from '@/core/utils'
import type { Destination, PostChip } from '@/components/post/chips'
import { CourseThemeType, isThemeAnswer, UgcPostType } from '@/components/post/postKinds'
import type { PostLesson, PostResources, PostSeminar, UgcRecord } from '@/components/post/types'
import { t } from '@/i18n'
import type { PostWords } from './words'

const TEAM = 3
const DEBATE = 5
const REFLECTIONS: number[] = [3, 8, 9, 10]
const ON_VIDEO_OR_TOOL: number[] = [8, 9, 10]

function videoPage({ sourceType, finalResourcesInfo: on = {} }: UgcRecord): Destination | undefined {
  const { lesson, learningPlan, topic, video, activityId } = on
  const videoExtId = video?.videoExtId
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
  return query && { path: ToolDetail, query }
}

function themePage(post: UgcRecord): Destination | undefined {
  const on = post.finalResourcesInfo ?? {}
  const { theme, lesson, learningPlan, tool } = on
  if (post.type === UgcPostType.ThemeAnswer && lesson) {
    return {
      path: Lesson,
      query: {
        code: lesson.lessonCode,
        versionId: lesson.versionId,
        lFId: theme?.lessonFrameId,
        lWsId: theme?.lessonWorkshopId,
        themeId: theme?.themeId,
      },
    }
  }
  if (post.type === UgcPostType.CampThemeAnswer) {
    if (theme?.type === CourseThemeType.Video) return videoPage(post)
    if (theme?.type === CourseThemeType.Tool)
      return toolPage(post.sourceType, tool?.toolExtModel?.toolExtId, on)
  }
  return {
    path: theme?.type === CourseThemeType.CampusDebate ? CampusCoursetopics : Coursetopics,
    query: {
      themeId: theme?.themeId,
      oneId: theme?.oneId,
      planExtId: learningPlan?.planExtId,
      activityId: learningPlan?.activityId,
    },
  }
}

function seminarPage({ unitSeminar, unitSeminarGroup, sourceData }: PostResources): Destination | undefined {
  const seminar = unitSeminar ?? unitSeminarGroup
  const { topicExtId, activityId, planExtId } = sourceData ?? {}
  return (
    seminar && {
      path: unitSeminar ? TeamActionDiscussDetail : GroupTeamActionDiscussDetail,
      query: { seminarId: seminar.seminarId, topicExtId, activityId, planExtId },
    }
  )
}

/** The page of the resource; some posts have none. */
export function resourcePage(post: UgcRecord): Destination | undefined {
  const on = post.finalResourcesInfo ?? {}
  const { munityTheme, learningPlan, lesson, userOnecase } = on
  const themeId = munityTheme?.themeId
  switch (post.type) {
    case UgcPostType.LessonComment:
    case UgcPostType.LessonQuestion:
    case UgcPostType.LessonPost:
      return { path: Lesson, query: { code: lesson?.lessonCode, versionId: lesson?.versionId } }
    case UgcPostType.CommunityPost:
      return {
        path: munityTheme?.type === TEAM ? ThemeTeam : Theme,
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
      return toolPage(on.resourceType, on.unitTool?.toolExtId, on)
    case UgcPostType.ToolTaskAnswer: {
      const { activityId, planExtId } = post
      return { path: ToolTaskDetail, query: { activityId, planExtId, ttId: on.userData?.ttId } }
    }
    case UgcPostType.TeamInvitation:
    case UgcPostType.TeamActionAnswer:
    case UgcPostType.TeamCase: {
      const { activityId, planPathId } =
        (post.type === UgcPostType.TeamCase ? userOnecase : learningPlan) ?? {}
      return { path: ThemeTeam, query: { themeId, activityId, planPathId } }
    }
  }
  return undefined
}

interface Subject {
  post: UgcRecord
  type: number
  on: PostResources
  /** The kind of the course theme that the post answers, 0 for other posts. */
  themeType: number
  words: PostWords
}

interface ChipRow {
  when: (subject: Subject) => unknown
  chip: (subject: Subject) => PostChip
}

const ARTICLE = 2
const lessonLabel = ({ lessonType }: PostLesson, words: PostWords) =>
  lessonType === ARTICLE ? t('app.article') : words.lesson

const seminarChip = (seminar: PostSeminar, { sourceData }: PostResources, label: string): PostChip => ({
  look: 'resource',
  tags: [sourceData?.name],
  title: seminar.title,
  cover: seminar.avatar,
  label,
})
const isSeminarPost = (type: number) =>
  type === UgcPostType.SeminarPost || type === UgcPostType.SubDiscussionPost

/** Tried in this order; the first row that matches counts. */
const CHIPS: ChipRow[] = [
  {
    when: ({ themeType }) => REFLECTIONS.includes(themeType),
    chip: ({ type, on: { theme, lesson, learningPlan }, words }) => ({
      look: 'reflection',
      label: theme?.name || t('app.reflect2'),
      title: theme?.title,
      originKind: lesson && lessonLabel(lesson, words),
      origin: lesson?.title ?? (type === UgcPostType.CampThemeAnswer ? learningPlan?.name : undefined),
    }),
  },
  {
    when: ({ type, on, themeType }) =>
      on.lesson &&
      ([UgcPostType.LessonComment, UgcPostType.LessonQuestion, UgcPostType.LessonPost].some(
        (kind) => kind === type,
      ) ||
        (type === UgcPostType.ThemeAnswer && !ON_VIDEO_OR_TOOL.includes(themeType))),
    chip: ({ post, on, words }) => ({
      look: 'resource',
      tags: [post.topicName || on.lesson!.topicName],
      title: on.lesson!.title,
      cover: on.lesson!.ossImageUrl,
      label: lessonLabel(on.lesson!, words),
    }),
  },
  {
    when: ({ themeType }) => themeType === CourseThemeType.CampusDebate,
    chip: ({ on }) => ({ look: 'debate', title: on.theme?.title }),
  },
  {
    when: ({ type, on }) => type === UgcPostType.VideoComment && on.video,
    chip: ({ on: { lesson, topic, video } }) => ({
      look: 'resource',
      tags: [lesson?.topicName, topic?.name],
      title: video!.title,
      cover: video!.coverImg,
      label: t('app.videos'),
      isVideo: true,
    }),
  },
  {
    when: ({ type, themeType }) => type === UgcPostType.CampThemeAnswer && themeType === DEBATE,
    chip: ({ on }) => ({ look: 'reflection', label: t('app.opinionDebate'), title: on.theme?.title }),
  },
  {
    when: ({ type, on }) => type === UgcPostType.Homework && on.diytask,
    chip: ({ on, words }) => ({ look: 'homework', label: words.homework, title: on.diytask!.title }),
  },
  {
    when: ({ type, on }) => isSeminarPost(type) && on.unitSeminar,
    chip: ({ on }) => seminarChip(on.unitSeminar!, on, t('app.discussion2')),
  },
  {
    when: ({ type, on }) => isSeminarPost(type) && on.unitSeminarGroup,
    chip: ({ on, words }) => seminarChip(on.unitSeminarGroup!, on, words.groupSeminar),
  },
  {
    when: ({ type, on }) => type === UgcPostType.ToolPost && on.unitTool,
    chip: ({ on: { lesson, unitTool } }) => ({
      look: 'resource',
      tags: lesson && [lesson.topicName, toolTypeLabel(unitTool!.category, unitTool!.lang)],
      title: unitTool!.name,
      cover: unitTool!.avatar,
      label: t('app.tool2'),
    }),
  },
  {
    when: ({ type, on }) => type === UgcPostType.ToolTaskAnswer && on.tool,
    chip: ({ on: { iconName, tool } }) => ({
      look: 'resource',
      tags: [iconName],
      title: tool!.name,
      cover: tool!.avatar,
      label: t('app.discussion2'),
    }),
  },
  {
    when: ({ type, on }) => type === UgcPostType.TeamInvitation && on.munityTheme,
    chip: ({ post, on, words }) => ({
      look: 'invitation',
      label: `${post.realname || post.userName || post.displayName} ${words.invited}`,
      title: on.munityTheme!.themename,
      cover: post.userAvatarUrl,
    }),
  },
]

/** The chip of the resource, with the page that it opens. */
export function resourceChip(post: UgcRecord, words: PostWords): PostChip | undefined {
  const on = post.finalResourcesInfo ?? {}
  const themeType = isThemeAnswer(post.type) ? (on.theme?.type ?? 0) : 0
  const subject = { post, type: post.type, on, themeType, words }
  const chip = CHIPS.find((row) => row.when(subject))?.chip(subject)
  return chip && { ...chip, to: resourcePage(post) }
}

const IN_COMMUNITY_THEMES: number[] = [
  UgcPostType.CommunityPost,
  UgcPostType.TeamActionAnswer,
  UgcPostType.TeamCase,
]

/** The community theme or the team in which the post was written. */
export function communityChip(post: UgcRecord) {
  const theme = post.finalResourcesInfo?.munityTheme
  const to = resourcePage(post)
  if (!theme || !to || !IN_COMMUNITY_THEMES.includes(post.type)) return undefined
  return { type: theme.type, title: theme.themename, to }
}

/** The case about which the post speaks. */
export function caseChip({ type, oneId, finalResourcesInfo }: UgcRecord, words: PostWords) {
  const story = finalResourcesInfo?.tramxCase
  if (type !== UgcPostType.Case || !story) return undefined
  const to = { path: CaseDetail, query: { lcaseId: story.lcaseId || oneId } }
  return { look: 'resource', title: story.casename, label: words.case, cover: story.coverUrl, to } as const
}
