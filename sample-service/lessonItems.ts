// Items of lessons as each learner finds them. How to write some: data/lessons/items/types.ts.
import type { ActionItem } from '../src/components/actionPlan/types'
import type { RadioQuestion, SurveyResult } from '../src/components/lesson/questions'
import type { LessonItem, LessonJob } from '../src/components/lesson/types'
import type { DoneItem } from '../src/views/lesson/blocks/cards/types'
import { isRight } from '../src/views/lesson/blocks/questions/rules'
import type {
  QuestionGroupItem,
  SurveyItem,
  SurveyQuestion,
} from '../src/views/lesson/blocks/questions/types'
import { found, type Call } from './call'
import type { StoredSection } from './data/lessons'
import type { SampleItem } from './data/lessons/items/types'
import type { SampleService } from './service'
import { withTheme } from './themes'

const YES = 1
const NO = 2

/** What of an item is the caller's own; change it in place. */
export function ownPart<Item extends LessonItem>(
  { data }: SampleService,
  { user }: Call,
  { lessonWorkshopId }: Item,
): Partial<Item> {
  const parts = (data.ownParts[lessonWorkshopId] ??= {})
  return (parts[user.userId] ??= {}) as Partial<Item>
}

/** The own part of who has done everything, and right. */
export function doneRight(item: LessonItem): Partial<LessonItem> {
  const { questionList } = item as Partial<QuestionGroupItem<RadioQuestion>>
  const answers = questionList?.map((question) => ({
    ...question,
    userAnswer: { sequence: question.options.find(isRight)?.sequence },
  }))
  return Object.assign({ isUnitFinish: YES }, answers ? { questionList: answers } : { isButtonFinish: YES })
}

/** The item with these members, such as the id of its question. */
export function itemWith<Item extends LessonItem>({ data }: SampleService, members: Partial<Item>): Item {
  const items = [...data.lessons, ...data.catalogueLessons].flatMap(({ frames }) =>
    frames[1].flatMap(({ sections }) => sections.flatMap(({ content }) => content as Item[])),
  )
  const names = Object.keys(members) as (keyof Item)[]
  return found(items.find((one) => names.every((name) => one[name] === members[name])))
}

/** What somebody plans to do after a lesson, the newest first. */
export const plannedBy = ({ data }: SampleService, userId: string, planId: string): ActionItem[] =>
  data.actions
    .filter((action) => action.userId === userId && action.planId === planId)
    .map(({ userLessonActionId = '', content = '', state = 1, startTime = '', endTime = '' }) => ({
      ...{ userLessonActionId, content, state, startTime, endTime },
    }))

/** How everybody has voted, as soon as the caller has. */
export function votesOn(
  { data }: SampleService,
  call: Call,
  { qqmId, options }: SurveyQuestion,
): SurveyResult | undefined {
  const votes = data.surveyVotes.filter((one) => one.qqmId === qqmId)
  const [own] = call.own(votes)
  const sequences = options.map(({ sequence }) => {
    const count = votes.filter((one) => one.sequence === sequence).length
    return { sequence, count, percentage: Math.round((1000 * count) / votes.length) / 10 }
  })
  return own && { sequences, userChoose: own.sequence, count: votes.length }
}

/** What follows from the records of all learners. */
function countedPart(service: SampleService, call: Call, item: LessonItem): object {
  const { ownParts, planFeedback } = service.data
  const { buttonId, planId, questionnaireExtId, questions } = item as Partial<
    DoneItem & SurveyItem & { planId: string }
  >
  if (buttonId) {
    const parts = Object.values(ownParts[item.lessonWorkshopId] ?? {}) as Partial<DoneItem>[]
    return { buttonFinishCount: parts.filter(({ isButtonFinish }) => isButtonFinish === YES).length }
  }
  if (planId) {
    const hasFeedback = call.own(planFeedback).some((one) => one.planId === planId)
    return { options: plannedBy(service, call.user.userId, planId), isFeedback: hasFeedback ? YES : NO }
  }
  if (!questionnaireExtId) return {}
  return {
    questions: questions!.map((question) => ({
      ...question,
      extension: votesOn(service, call, question) ?? {},
    })),
  }
}

export const showItem = (service: SampleService, call: Call, item: SampleItem): LessonItem =>
  withTheme(service, call, {
    ...item,
    own: undefined,
    ...ownPart(service, call, item),
    ...countedPart(service, call, item),
  })

/** What there is to do in a section, and what of it is done. */
export const jobsOf = (service: SampleService, call: Call, { content }: StoredSection): LessonJob[] =>
  content
    .map((item) => showItem(service, call, item))
    .filter(({ isUnitFinish }) => isUnitFinish)
    .map(({ lessonWorkshopId, toolbarCode, isUnitFinish }) => ({
      lessonWorkshopId,
      toolbarCode: String(toolbarCode),
      isFinish: isUnitFinish!,
    }))
