// The resource that a post belongs to, as the post's own page shows it. Cards in feeds have a table of
// their own (`components/post/chips`).
import type { PostChip } from '@/components/post/chips'
import {
  CourseThemeType,
  isCommunityPost,
  isLessonPost,
  isOnVideoOrTool,
  isReflection,
  isThemeAnswer,
  UgcPostType,
} from '@/components/post/postKinds'
import type { PostLesson, PostResources, PostSeminar, UgcRecord } from '@/components/post/types'
import * as paths from '@/core/navigation/paths'
import { toolTypeLabel } from '@/core/service/toolTypes'
import { plainText } from '@/core/texts/html'
import { t } from '@/i18n'
import { resourcePage } from './resourcePage'
import type { PostWords } from './words'

/**
 * What the rows of CHIPS decide on, worked out once per post by resourceChip.
 */
interface Subject {
  post: UgcRecord
  type: number
  on: PostResources
  /** The kind of the course theme that the post answers, 0 for other posts. */
  themeType: number
  words: PostWords
}

interface ChipRow {
  /**
   * Only its truthiness counts, so a row may return the resource itself, as in `on.video`.
   */
  when: (subject: Subject) => unknown
  /**
   * Runs after its own `when` has matched. The `!` marks in the rows rely on that: loosen a
   * condition and they may read from undefined.
   */
  chip: (subject: Subject) => PostChip
}

const ARTICLE = 2
const lessonLabel = ({ lessonType }: PostLesson, words: PostWords) =>
  lessonType === ARTICLE ? t('app.article') : words.lesson

/**
 * Shared by single and group seminars, which differ here in their label alone. The tag is
 * undefined when there is no sourceData.
 */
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
    // Stands before the lesson row, which would also take a reflection answered in a lesson; here
    // the lesson becomes the origin instead.
    when: ({ themeType }) => isReflection(themeType),
    // The origin is the lesson's title; without one, answers in a camp name their plan and other
    // posts show none.
    chip: ({ type, on: { theme, lesson, learningPlan }, words }) => ({
      look: 'reflection',
      label: theme?.name || t('app.reflect2'),
      title: theme?.title,
      originKind: lesson && lessonLabel(lesson, words),
      origin: lesson?.title ?? (type === UgcPostType.CampThemeAnswer ? learningPlan?.name : undefined),
    }),
  },
  {
    // Must precede the campus debate row: a ThemeAnswer to a campus debate with a lesson shows the
    // lesson, and one without a lesson falls through to the debate look.
    when: ({ type, on, themeType }) =>
      on.lesson && (isLessonPost(type) || (type === UgcPostType.ThemeAnswer && !isOnVideoOrTool(themeType))),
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
    // Asks for the video but not for its source, so the chip can appear without a page to open.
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
    // An ordinary debate in a camp borrows the look of reflections; its label tells them apart.
    when: ({ type, themeType }) =>
      type === UgcPostType.CampThemeAnswer && themeType === CourseThemeType.Debate,
    chip: ({ on }) => ({ look: 'reflection', label: t('app.opinionDebate'), title: on.theme?.title }),
  },
  {
    // resourcePage has no case for homework, so this chip opens nothing.
    when: ({ type, on }) => type === UgcPostType.Homework && on.diytask,
    chip: ({ on, words }) => ({
      look: 'homework',
      label: words.homework,
      title: plainText(on.diytask!.title),
    }),
  },
  {
    // The single seminar is tried before the group one, the same preference as in seminarPage.
    // Keep both in step, or title and page could belong to different seminars.
    when: ({ type, on }) => isSeminarPost(type) && on.unitSeminar,
    chip: ({ on }) => seminarChip(on.unitSeminar!, on, t('app.discussion2')),
  },
  {
    when: ({ type, on }) => isSeminarPost(type) && on.unitSeminarGroup,
    chip: ({ on, words }) => seminarChip(on.unitSeminarGroup!, on, words.groupSeminar),
  },
  {
    // Without a lesson there are no tags at all, not even the type of the tool.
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
    // The label takes the first name that isn't empty, and the cover is the picture of the post's
    // writer, not of the team.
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
  // Posts without resources still run through the rows, which then find nothing to show.
  const on = post.finalResourcesInfo ?? {}
  // The 0 keeps the theme rows from matching a post that carries a theme without answering it.
  const themeType = isThemeAnswer(post.type) ? (on.theme?.type ?? 0) : 0
  const subject = { post, type: post.type, on, themeType, words }
  const chip = CHIPS.find((row) => row.when(subject))?.chip(subject)
  // `to` is undefined where the post has no page; the chip is shown all the same.
  return chip && { ...chip, to: resourcePage(post) }
}

/** The community theme or the team in which the post was written. */
export function communityChip(post: UgcRecord) {
  const theme = post.finalResourcesInfo?.munityTheme
  const to = resourcePage(post)
  // Unlike a resource chip, this one is left out when there is no page to open.
  if (!theme || !to || !isCommunityPost(post.type)) return undefined
  // Has a type where resource chips have a look; the type is that of the community theme.
  return { type: theme.type, title: theme.themename, to }
}

/** The case about which the post speaks. */
export function caseChip({ type, oneId, finalResourcesInfo }: UgcRecord, words: PostWords) {
  const story = finalResourcesInfo?.tramxCase
  if (type !== UgcPostType.Case || !story) return undefined
  // The page is built here because resourcePage has no case for UgcPostType.Case. An empty lcaseId
  // also falls back to the post's oneId.
  const to = { path: paths.CaseDetail, query: { lcaseId: story.lcaseId || oneId } }
  // `as const` keeps the look a literal type instead of widening it to string.
  return { look: 'resource', title: story.casename, label: words.case, cover: story.coverUrl, to } as const
}
