// The tab "Skills": suggestions, topics by type, recommended plans, ability paths and their plans.
import type {
  AbilityDetail,
  AbilityLesson,
  AbilityPlan,
  AbilityMain,
  CoreTopic,
  LumarAbilityList,
  MyAbilityPlan,
  TopicSuggestion,
} from '../../src/views/catalogue/types'
import { type Call, cover, defineArea, fail, found, icon, ResultCode } from '../area'
import { lessonRate, unlessNew } from '../learning'

const STUDY = '/v2/c/study'
const LEARNING = '/v2/user/learning'
const ALL = '-1'
const INSIGHTS = 2
const ARTICLE = 2

export default defineArea((service) => {
  const { lessons, passportTopics, topicIntros, voxenTypes, voxenTopics } = service.data
  const { abilityName, abilityGroups, abilityPaths, abilityPlans, abilityContent } = service.data

  // Reads the comparison backwards: the requested type must be the topic's own, '-1' or empty. A
  // request for '3' keeps just the topics with `typeId` '3', while '-1' or an empty text keeps the
  // whole list.
  const ofType = <Topic extends { typeId?: string }>(call: Call, topics: Topic[]) =>
    topics.filter(({ typeId }) => [typeId, ALL, ''].includes(call.text('typeId')))

  service.get('/v2/c/topic/topicSuggestList', (call) => {
    const isInsight = call.number('type') === INSIGHTS
    // Closed lessons and those without an `adviceTime` aren't suggested. `filter` returns a new
    // array, so the sort below can work in place without reordering `service.data`. That sort is
    // stable: articles move to the front and keep their order among themselves, as do the rest.
    const suggested = lessons.filter(({ closed, adviceTime }) => !closed && adviceTime)
    // Insights begin with the articles.
    if (isInsight)
      suggested.sort((a, b) => Number(b.lessonType === ARTICLE) - Number(a.lessonType === ARTICLE))
    return call.page(suggested, ({ lessonCode, lessonType, name, topic, adviceTime }): TopicSuggestion => ({
      lessonCode,
      versionId: '1',
      lessonType,
      name,
      ossImagePc: cover(lessonCode),
      topicName: topic.topicName,
      topicExtId: topic.topicExtId,
      adviceTime,
    }))
  })

  service.get(`${STUDY}/topicCoreList`, (call) =>
    ofType(call, passportTopics).map((topic): CoreTopic => ({
      ...topic,
      intro: topicIntros[topic.topicExtId],
      ossIconImage: icon(topic.topicExtId),
    })),
  )
  service.get(`${STUDY}/voxenTypeList`, () => voxenTypes)
  service.get(`${STUDY}/voxenList`, (call) => ofType(call, voxenTopics))

  // Copies each path and repeats its picture address under a second field name. The stored paths
  // stay untouched.
  const pathsOf = (call: Call) =>
    unlessNew(service, call, abilityPaths).map((path) => ({ ...path, ossImagePcUrl: path.ossImageUrl }))
  service.get(`${STUDY}/getMyAbilityPlan`, (call): MyAbilityPlan => ({ abilityName, items: pathsOf(call) }))
  service.get(`${STUDY}/getLumarAbilityList`, (call): LumarAbilityList => {
    const paths = pathsOf(call)
    // Deals the paths out in pairs by position: group 0 gets paths 0 and 1, group 1 gets 2 and 3.
    // With three paths, the second group has one and a third group none, so the filter below
    // leaves it out. The order of `abilityPaths` thus decides which group a path appears in.
    const groups = abilityGroups.map((group, i) => ({ ...group, items: paths.slice(2 * i, 2 * i + 2) }))
    return { title: abilityName, contentList: groups.filter(({ items }) => items.length) }
  })
  service.get(`${STUDY}/getAbilityDetail`, (call): AbilityDetail => {
    const path = found(abilityPaths.find(({ abilityPathId }) => abilityPathId === call.text('abilityPathId')))
    return { ...path, abilityName, planList: abilityPlans }
  })

  service.get(`${LEARNING}/getAbilityPlanBase`, (call): AbilityPlan => {
    const plan = found(abilityPlans.find(({ planCode }) => planCode === call.text('planCode')))
    // A closed plan exists but may not be opened, so it gets a code of its own, after the lookup.
    if (plan.isClosed) throw fail(ResultCode.NO_ACCESS)
    return plan
  })
  // Adds the caller's progress to a copy of the lesson. A rate of 100 gives `jobFinish` 1 and
  // `abilityFinish` 1; 40 gives 2 and 2; 0 gives 2 and 0, so `abilityFinish` alone tells a started
  // lesson from an untouched one. The entry must have a `lessonCode`.
  function showLesson(call: Call, lesson: AbilityLesson): AbilityLesson {
    const rate = lessonRate(service, call, lesson.lessonCode!)
    const isDone = rate === 100
    return { ...lesson, jobFinish: isDone ? 1 : 2, abilityFinish: isDone ? 1 : rate ? 2 : 0 }
  }
  service.get(`${LEARNING}/getAbilityMain`, (call): AbilityMain => {
    const planPathId = call.text('planPathId')
    // The request names a step of a plan, so the plan is found through its `path`, which may be
    // absent.
    const plan = found(abilityPlans.find(({ path }) => path?.some((one) => one.planPathId === planPathId)))
    // Content is at most two levels deep: an entry with `content` is a group whose lessons are
    // rated one by one, and an entry without it is itself a lesson. An empty `content` array still
    // counts as a group.
    const content = abilityContent.map((entry) =>
      entry.content
        ? { ...entry, content: entry.content.map((lesson) => showLesson(call, lesson)) }
        : showLesson(call, entry),
    )
    return { pathInfo: { planExtId: plan.planCode, planPathId, content } }
  })
})
