// What a post is attached to: which chip its card in a feed shows, and where a tap leads. The post's own page has
// other chips and ways (`views/community/post/resource.ts`), and means to.
import { videoScreen } from '@/core/links/open'
import * as paths from '@/core/navigation/paths'
import { lessonKind, ToolbarCode } from '@/core/service/kinds'
import { toolTypeLabel } from '@/core/service/toolTypes'
import { plainText } from '@/core/texts/html'
import { t } from '@/i18n'
import {
  CourseThemeType,
  isCommunityPost,
  isLessonPost,
  isOnVideoOrTool,
  isReflection,
  isThemeAnswer,
  UgcPostType,
} from './postKinds'
import type { AnsweredTheme, PostLesson, PostResources, PostTool, UgcRecord } from './types'

/** A screen with its query; absent values are left out of the address. */
export interface Destination {
  /**
   * One of the constants in `paths`, or what `videoScreen` returns.
   */
  path: string
  query: Record<string, string | undefined>
}

/** The chips that a feed shows. */
export interface ChipFlags {
  /**
   * Covers lessons, articles and also reflections. Turning it off can let a later row match: a
   * video theme then shows its video.
   */
  isResource: boolean
  /**
   * Needed for the debate chip only; `themeChip` doesn't look at it.
   */
  isTheme: boolean
  isVideo: boolean
  isSeminar: boolean
  isTool: boolean
  isCase: boolean
}

/**
 * What a card draws, with texts and address worked out. Without `to`, as on homework, the chip
 * opens nothing.
 */
export interface PostChip {
  look: 'resource' | 'reflection' | 'debate' | 'homework' | 'invitation'
  title?: string
  /** Small texts above the title. */
  tags?: (string | undefined)[]
  /** The kind of the resource; on a reflection, its name. */
  label?: string
  cover?: string
  isVideo?: boolean
  /** Where a reflection comes from: its kind in bold, then the name. */
  originKind?: string
  /**
   * In a camp this is a text made from the plan's name and `originKind` stays empty; elsewhere it
   * is the lesson's name.
   */
  origin?: string
  to?: Destination
}

const resourceLabel = (lesson: PostLesson) =>
  lessonKind(lesson) === ToolbarCode.Article ? t('app.article') : t('app.skills')

/**
 * With a theme, the query also carries its frame, workshop and id, so the lesson opens at that
 * theme. Without one those three are undefined and drop out of the address.
 */
function lessonDestination(lesson: PostLesson, theme?: AnsweredTheme): Destination | undefined {
  // Records hold the kind as a number or as a string such as '1402', and `switch` compares
  // strictly.
  switch (Number(lesson.resourceType)) {
    case ToolbarCode.Lesson:
    case ToolbarCode.Article:
      return {
        path: paths.Lesson,
        query: {
          code: lesson.lessonCode || lesson.articleCode,
          versionId: lesson.versionId,
          lFId: theme?.lessonFrameId,
          lWsId: theme?.lessonWorkshopId,
          themeId: theme?.themeId,
        },
      }
    case ToolbarCode.Topic:
      return { path: paths.Topic, query: { id: lesson.topicExtId } }
    case ToolbarCode.Camp:
      return { path: paths.Activity, query: { activityId: lesson.activityId } }
  }
  // Another or a missing kind gives no destination; the chip can still be drawn.
  return undefined
}

/**
 * The query tells the video's page what the video belongs to: a lesson, a topic or a camp. Each of
 * them needs other keys.
 */
function videoDestination(resources: PostResources): Destination | undefined {
  const { lesson, learningPlan, topic, video, activityId } = resources
  const path = videoScreen()
  const videoExtId = video?.videoExtId
  // The first of the three that is present decides, even if its kind matches no case. A record
  // with both a lesson and a plan thus goes by the lesson.
  switch (Number((lesson ?? learningPlan ?? topic)?.resourceType)) {
    case ToolbarCode.Lesson:
      return {
        path,
        query: { videoExtId, code: lesson?.lessonCode, versionId: lesson?.versionId, utvId: video?.utvId },
      }
    case ToolbarCode.Topic:
      return { path, query: { videoExtId, topicExtId: (lesson ?? topic)?.topicExtId } }
    case ToolbarCode.Camp:
      // `activityId` comes from the resources themselves, not from the plan, which gives only
      // `planExtId`.
      return { path, query: { videoExtId, activityId, planExtId: (lesson ?? learningPlan)?.planExtId } }
  }
  return undefined
}

/**
 * Unlike a video, a tool has one page for all contexts, so the kind isn't looked at: whatever ids
 * the lesson or else the plan has are passed on.
 */
function toolDestination(tool: PostTool | undefined, { lesson, learningPlan }: PostResources): Destination {
  const context: PostLesson = lesson ?? learningPlan ?? {}
  const { lessonExtId, activityId, planExtId } = context
  return { path: paths.ToolDetail, query: { toolExtId: tool?.toolExtId, lessonExtId, activityId, planExtId } }
}

/** A reflection opens its lesson; inside a plan there is none, and its own subject opens. */
function reflectionDestination(resources: PostResources): Destination | undefined {
  // The lesson comes first, so a video or tool theme inside a lesson opens the lesson, not the
  // video or tool.
  const { lesson, theme, tool, learningPlan } = resources
  if (lesson) return lessonDestination(lesson, theme)
  if (theme?.type === CourseThemeType.Video) return videoDestination(resources)
  if (theme?.type === CourseThemeType.Tool) return toolDestination(tool?.toolExtModel, resources)
  const { planExtId, activityId } = learningPlan ?? {}
  return {
    path: paths.Coursetopics,
    query: { themeId: theme?.themeId, oneId: theme?.oneId, planExtId, activityId },
  }
}

/**
 * Theme kinds that open the campus page. The row using them stands after the lesson row, so a
 * debate of kind 6 with a lesson shows the lesson while lesson chips are on.
 */
const CAMPUS_THEMES = [6, 11]

/**
 * Gathered once by `resourceChip`, so that the rows needn't guard against missing resources or
 * work out the theme's kind themselves.
 */
interface Subject {
  post: UgcRecord
  type: number
  /** What the post hangs on. */
  on: PostResources
  /** The kind of the theme that it answers, 0 for other posts. */
  themeType: number
  show: ChipFlags
}

/**
 * The two are separate steps: once `when` matches, no later row is tried, even if `chip` then
 * draws nothing.
 */
interface ChipRow {
  when: (subject: Subject) => unknown
  /** Draws nothing when the record lacks what the chip is about. */
  chip: (subject: Subject) => PostChip | undefined
}

/**
 * Shared by tool themes and tool posts, which find the tool in different places of the record.
 * `isPlaced` says whether the tool has a context worth naming; without it the type label is left
 * out too.
 */
function toolChip(
  tool: PostTool | undefined,
  on: PostResources,
  contexts: (string | undefined)[],
  isPlaced: boolean,
): PostChip | undefined {
  if (!tool) return undefined
  return {
    look: 'resource',
    tags: isPlaced ? [...contexts, toolTypeLabel(tool.category, tool.lang)] : [],
    title: tool.name,
    label: t('app.tools'),
    cover: tool.avatar,
    to: toolDestination(tool, on),
  }
}

/** Tried in this order; the first row that matches counts. */
const CHIPS: ChipRow[] = [
  {
    // Must stand before the lesson and video rows, whose conditions a reflection can also meet.
    // With lesson chips off, a reflection on a video falls through to the video row.
    when: ({ themeType, show }) => isReflection(themeType) && show.isResource,
    chip: ({ type, on }) => {
      const { theme, lesson, learningPlan } = on
      const isInCamp = type === UgcPostType.CampThemeAnswer
      return {
        look: 'reflection',
        label: theme?.name || t('app.reflect2'),
        title: theme?.title,
        originKind: !isInCamp && lesson ? resourceLabel(lesson) : undefined,
        origin: isInCamp ? learningPlan && t('app.plan2', { name: learningPlan.name }) : lesson?.name,
        to: reflectionDestination(on),
      }
    },
  },
  {
    // The lesson is part of the condition, so an answer without one goes on to the later rows,
    // such as the debate. Answers about a video or tool are kept out, as they have their own rows.
    when: ({ type, on, themeType, show }) =>
      (isLessonPost(type) || (type === UgcPostType.ThemeAnswer && !isOnVideoOrTool(themeType))) &&
      on.lesson &&
      show.isResource,
    chip: ({ on: { lesson } }) =>
      lesson && {
        look: 'resource',
        tags: [lesson.topicName],
        title: lesson.title,
        label: resourceLabel(lesson),
        cover: lesson.ossImageUrl,
        to: lessonDestination(lesson),
      },
  },
  {
    when: ({ themeType, show }) => CAMPUS_THEMES.includes(themeType) && show.isTheme,
    chip: ({ on: { theme, learningPlan } }) => ({
      look: 'debate',
      title: theme?.title,
      to: {
        path: paths.CampusCoursetopics,
        query: {
          themeId: theme?.themeId,
          oneId: theme?.oneId,
          activityId: learningPlan?.activityId,
          planPathId: learningPlan?.planPathId,
        },
      },
    }),
  },
  {
    // The tool of a theme lies one level deeper, in `toolExtModel`. Only a topic name counts as
    // its context here.
    when: ({ themeType, show }) => themeType === CourseThemeType.Tool && show.isTool,
    chip: ({ on }) => toolChip(on.tool?.toolExtModel, on, [on.lesson?.topicName], !!on.lesson?.topicName),
  },
  {
    when: ({ type }) => type === UgcPostType.Homework,
    chip: ({ on: { diytask } }) =>
      diytask && { look: 'homework', label: t('app.reflect_2'), title: plainText(diytask.title) },
  },
  {
    // Reached by comments on a video, and by answers to these theme kinds when no earlier row took
    // them.
    when: ({ type, themeType, show }) =>
      (type === UgcPostType.VideoComment || [8, 10].includes(themeType)) && show.isVideo,
    chip: ({ on }) =>
      on.video && {
        look: 'resource',
        tags: [on.lesson?.topicName, on.topic?.name],
        title: on.video.title,
        label: t('app.video'),
        cover: on.video.coverImg,
        isVideo: true,
        to: videoDestination(on),
      },
  },
  {
    when: ({ type, show }) => type === UgcPostType.SeminarPost && show.isSeminar,
    chip: ({ on: { unitSeminar, unitSeminarGroup, sourceData } }) => {
      // A group seminar counts only when there is no plain one; the path below is chosen by the
      // same test.
      const seminar = unitSeminar ?? unitSeminarGroup
      if (!seminar) return undefined
      const { name, topicExtId, activityId, planExtId } = sourceData ?? {}
      return {
        look: 'resource',
        tags: [name],
        title: seminar.title,
        label: t('app.discussion2'),
        cover: seminar.avatar,
        to: {
          path: unitSeminar ? paths.TeamActionDiscussDetail : paths.GroupTeamActionDiscussDetail,
          query: { seminarId: seminar.seminarId, topicExtId, activityId, planExtId },
        },
      }
    },
  },
  {
    // Here a lesson or plan is enough for the tags, even if it has no name to show.
    when: ({ type, show }) => type === UgcPostType.ToolPost && show.isTool,
    chip: ({ on }) =>
      toolChip(
        on.unitTool,
        on,
        [on.lesson?.topicName, on.learningPlan?.name],
        !!(on.lesson ?? on.learningPlan),
      ),
  },
  {
    // In these records the tool's name and picture lie directly on `tool`, and the ids for the
    // link beside it.
    when: ({ type, show }) => type === UgcPostType.ToolTaskAnswer && show.isTool,
    chip: ({ on: { tool, iconName, ttId, activityId, planExtId } }) =>
      tool && {
        look: 'resource',
        tags: [iconName],
        title: tool.name,
        label: t('app.discussion2'),
        cover: tool.avatar,
        to: { path: paths.ToolTaskDetail, query: { ttId, activityId, planExtId } },
      },
  },
  {
    // No flag hides an invitation, but without its community theme the row doesn't match.
    when: ({ type, on }) => type === UgcPostType.TeamInvitation && on.munityTheme,
    chip: ({ post, on: { munityTheme, learningPlan } }) => ({
      look: 'invitation',
      label: t('app.invitedyou', { name: post.displayName }),
      title: munityTheme?.themename,
      cover: post.userAvatarUrl,
      to: {
        path: paths.ThemeTeam,
        query: { themeId: munityTheme?.themeId, activityId: learningPlan?.activityId },
      },
    }),
  },
  {
    // A case without an id of its own is opened by the post's `oneId`.
    when: ({ type, show }) => type === UgcPostType.Case && show.isCase,
    chip: ({ post, on: { tramxCase } }) =>
      tramxCase && {
        look: 'resource',
        title: tramxCase.casename,
        label: t('app.cases'),
        cover: tramxCase.coverUrl,
        to: { path: paths.CaseDetail, query: { lcaseId: tramxCase.lcaseId || post.oneId } },
      },
  },
]

/** The chip of the resource that a post is attached to, if its feed shows it. */
export function resourceChip(post: UgcRecord, show: ChipFlags): PostChip | undefined {
  const on = post.finalResourcesInfo ?? {}
  // A post that isn't an answer gets 0 even if its record holds a theme, so the rows that go by
  // theme kind pass it over.
  const themeType = isThemeAnswer(post.type) ? (on.theme?.type ?? 0) : 0
  const subject = { post, type: post.type, on, themeType, show }
  // A matching row that draws nothing ends the search: a video comment without its video gets no
  // chip.
  return CHIPS.find((row) => row.when(subject))?.chip(subject)
}

const TEAM = 3

/** The community theme under which a post was written. */
export function themeChip(post: UgcRecord) {
  // Independent of `resourceChip` and its flags, so a post can have both chips.
  const { munityTheme, learningPlan } = post.finalResourcesInfo ?? {}
  if (!munityTheme || !isCommunityPost(post.type)) return undefined
  const { themeId, themename, type } = munityTheme
  const { activityId, planPathId } = learningPlan ?? {}
  // A team's page takes the activity of the post itself, the wall that of the plan. With 'own' on
  // the post and 'camp' on the plan, a team link carries 'own' and a wall link 'camp'.
  const to: Destination =
    type === TEAM
      ? { path: paths.ThemeTeam, query: { themeId, activityId: post.activityId } }
      : { path: paths.Theme, query: { themeId, activityId, planPathId } }
  return { type, title: themename, to }
}
