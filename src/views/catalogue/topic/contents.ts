// What a topic page makes of the service's records.
import { toResourceCard } from '@/components/cards/resourceCard'
import { ToolbarCode } from '@/core/service/kinds'
import { showTime } from '@/core/texts/dates'
import { t } from '@/i18n'
import type {
  FrontierLesson,
  TopicActionPlanItem,
  TopicBase,
  TopicLesson,
  TopicSection,
  TopicSeminar,
  TopicTool,
} from './types'

export interface TopicContents {
  guides: TopicLesson[]
  skills: TopicLesson[]
  /** None when the topic has no part for tools. */
  tools?: TopicTool[]
  /** Each part has a list of its own. */
  seminars: TopicSeminar[][]
}

export const NO_CONTENTS: TopicContents = { guides: [], skills: [], seminars: [] }

const lessonsOf = (entries: { lesson?: TopicLesson | null }[] = []) =>
  entries.flatMap((entry) => entry?.lesson ?? [])

/** Sorts a topic's parts by kind. Of guides, skills and tools the first part counts. */
export function readContents(sections: TopicSection[]): TopicContents {
  const isGuide = ({ guideLessons }: TopicSection) => !!guideLessons
  const isSkills = (section: TopicSection) => !isGuide(section) && !!section.lessons
  const isTools = (section: TopicSection) => !isGuide(section) && !section.lessons && !!section.toolList
  const isSeminars = (section: TopicSection) =>
    !!section.seminars && ![isGuide, isSkills, isTools].some((is) => is(section))
  return {
    guides: lessonsOf(sections.find(isGuide)?.guideLessons),
    skills: lessonsOf(sections.find(isSkills)?.lessons),
    tools: sections.find(isTools)?.toolList,
    seminars: sections.filter(isSeminars).map(({ seminars }) => seminars!),
  }
}

/** The intro video, if there is one, and the lessons that lead into the topic. */
export function guideCards({ video }: TopicBase, guides: TopicLesson[]) {
  const lessons = guides.map((lesson) => ({
    ...toResourceCard(lesson, { kind: ToolbarCode.Article, label: t('app.lessons3') }),
    video: undefined,
  }))
  if (!video?.videoExtId) return lessons
  const card = {
    type: ToolbarCode.VideoTheme,
    resourceCover: video.coverImg,
    resourceTitle: video.title,
    resourceCommentNum: video.commentCount,
    resourceTypeLabelCustom: t('app.introVideo'),
    video,
  }
  return [card, ...lessons]
}

export const frontierCards = (found: (FrontierLesson | null)[]) =>
  found.flatMap((entry) => {
    if (!entry?.lesson) return []
    const { lesson, topic } = entry
    return toResourceCard(
      { ...lesson, adviceTime: undefined },
      { kind: ToolbarCode.Article, topic: { ...topic, type: 1 } },
    )
  })

/** "01", "02" ...; the last two digits. */
export const formatTopicSkillIndex = (index: number) => `0${index + 1}`.slice(-2)

const showDay = (time: string | undefined) => {
  const [month, day] = showTime(time, 'M D').split(' ')
  return month && t('app.monthDay', { month, day })
}

/** When an action was written, and until when it is to be done. */
export function formatTopicActionPlanDate(action: TopicActionPlanItem): string {
  const created = showDay(action.createTime || action.createdAt || action.addTime)
  const due = showDay(action.endTime)
  return [created && t('app.xby', { x: created }), due && t('app.actionPlanFinishBefore', { a: due })]
    .filter(Boolean)
    .join(' · ')
}

export function readActions(reply: TopicActionPlanItem[] | { items?: TopicActionPlanItem[] }) {
  const actions = Array.isArray(reply) ? reply : (reply?.items ?? [])
  return actions.filter(Boolean).map((action) => ({
    ...action,
    lessonName: action.lessonName || action.lesson?.name || action.skill || '',
  }))
}

/** The actions with the one that was just saved: a new one first, the others with what can be changed in them. */
export function withAction(actions: TopicActionPlanItem[], saved: TopicActionPlanItem) {
  const { useActionId: id, content, endTime } = saved
  const isSame = ({ useActionId }: TopicActionPlanItem) => !!id && useActionId === id
  return actions.some(isSame)
    ? actions.map((action) => (isSame(action) ? { ...action, content, endTime } : action))
    : [saved, ...actions]
}

/** Whether the viewer takes part in the topic's community; from within a plan, the plan's own is the place to talk. */
export const hasDiscussion = (base: TopicBase, from: string) =>
  base.topicMunitySwitch === 1 &&
  !!base.topicMunityId &&
  base.joinStatus === 1 &&
  from.split('#')[0] !== 'learningPlan'
