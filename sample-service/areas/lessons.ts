// Lessons: their frames, directories, progress, topics and posts.
import type { FrameRecord } from '../../src/components/lesson/api'
import type { DirectoryLesson } from '../../src/components/lesson/types'
import { ToolbarCode } from '../../src/core/service/kinds'
import type { DoneItem } from '../../src/views/lesson/blocks/cards/types'
import type { LessonReply, LessonUnitView, Recommendation } from '../../src/views/lesson/api'
import {
  type Call,
  cover,
  defineArea,
  fail,
  found,
  inLang,
  itemWith,
  type Lang,
  ownPart,
  positionsOf,
  ResultCode,
  showFeed,
  toJson,
} from '../area'
import type { StoredLesson } from '../data/lessons'
import { finish } from '../finish'
import {
  countLessons,
  countPosts,
  fillIn,
  findLesson,
  hasFinished,
  isAbout,
  noteOpened,
  readMark,
} from '../learning'
import { jobsOf, showItem } from '../lessonItems'
import { campusesOf, countRow } from '../themes'

const LEARNING = '/v2/user/learning'
const FUTURE = '/v2/operation/communityFuture'

const MENTOR = 1
const YES = 1
const NO = 2

/** Calls about a part of the lesson come from its page. */
const versionOf = (call: Call): string =>
  call.text('versionId') || /versionId=(\w+)/.exec(call.headers.get('location') ?? '')?.[1] || '1'

/** Version 1 is in the language of the app, version 2 in the other one. */
const languageOf = (call: Call): Lang => (versionOf(call) === '2' ? (call.lang === 1 ? 2 : 1) : call.lang)

/** Answers in the language of the lesson, with full addresses, as files need them. */
const inItsLanguage = (route: (call: Call) => object) => (call: Call) =>
  JSON.parse(toJson(languageOf(call), route(call)).replaceAll('"/storage/', `"${call.origin}/storage/`))

export default defineArea((service) => {
  const {
    lessons,
    pathLessons,
    annexes,
    collected,
    congratulated,
    lessonTools,
    themes,
    lessonThemes,
    posts,
    lessonPosts,
    videoPosts,
    follows,
  } = service.data
  // Runs once, while the area is set up. The pushes change the shared arrays in place, so whatever
  // else reads service.data.themes or posts finds these rows too; a second run would double them.
  themes.push(...lessonThemes)
  posts.push(...lessonPosts, ...videoPosts)
  for (const lesson of lessons) fillIn(service, lesson)

  // Lessons that are being upgraded stop here for every route that uses this lookup. Those closed
  // as 'refused' pass, and showLesson reports them through enterpriseAuth.
  function find(code: string): StoredLesson {
    const lesson = found(
      findLesson(service, code),
      ResultCode.NO_ACCESS,
      inLang({ zh: '没有这门课程', en: 'No such lesson' }),
    )
    if (lesson.closed === 'upgrading')
      throw fail(ResultCode.UPGRADING, inLang({ zh: '内容升级中', en: 'Upgrading' }))
    return lesson
  }

  function listFrames(call: Call): FrameRecord[] {
    return find(call.text('lessonCode')).frames[languageOf(call)].map(
      ({ lessonFrameId, name, sections }) => ({
        lessonFrameId,
        name,
        sections: sections.map((section) => ({
          lessonSectionId: section.lessonSectionId,
          jobs: jobsOf(service, call, section),
          tasks: [],
        })),
      }),
    )
  }

  // A call without a visitor is answered too, which is why visitor is read with `?.`.
  const isSaved = ({ visitor }: Call, code: string) =>
    collected.some(({ userId, sourceData }) => userId === visitor?.userId && sourceData?.lessonExtId === code)

  function showLesson(call: Call): LessonReply {
    const lang = languageOf(call)
    const lesson = find(call.text('lessonCode'))
    // Keeps `frames` and `closed` out of `rest`, which is spread into the reply: only the
    // requested frame is sent, and `closed` shows merely as enterpriseAuth.
    const { lessonCode, frames, closed, topic, ...rest } = lesson
    // Searched among the frames of the lesson's language only, so the id has to come from a frame
    // list in that same language.
    const frame = found(
      frames[lang].find(({ lessonFrameId }) => lessonFrameId === call.text('lessonFrameId')),
    )
    // Closed lessons are left out, so the neighbours skip them, and a closed lesson has no
    // neighbours itself.
    const series = lessons.filter((other) => other.topic.topicExtId === topic.topicExtId && !other.closed)
    // In a series A, B, C, step 1 from B gives C, and step -1 from A reads index -1, which is
    // undefined, so A has no last lesson. The check with includes matters: for a lesson outside
    // the series indexOf gives -1, and step 1 would lead to A.
    const neighbour = (step: number) => {
      // Lessons of the catalogue belong to no series.
      const other = series.includes(lesson) ? series[series.indexOf(lesson) + step] : undefined
      return other && { name: other.name, lessonCode: other.lessonCode, versionId: versionOf(call) }
    }
    // Note the two ways of telling the version: versionId repeats what the call says, even when
    // that is empty, while lang and the neighbours rely on versionOf with its fallbacks.
    // versionBind names the counterpart: '1' for version 2, and '2' for anything else, an empty
    // versionId included.
    return {
      ...rest,
      isRead: readMark(service, call, lesson, frame.lessonFrameId),
      lessonIsFinish: hasFinished(service, call, lessonCode) ? YES : NO,
      enterpriseAuth: closed === 'refused' ? NO : YES,
      lessonExtId: lessonCode,
      lessonCode,
      versionId: call.text('versionId'),
      lang,
      versionBind: call.text('versionId') === '2' ? '1' : '2',
      ossImage: cover(lessonCode),
      ossImagePc: cover(lessonCode),
      miniImageUrl: cover(lessonCode),
      isUgcVisible: YES,
      collected: { status: isSaved(call, lessonCode) ? YES : NO },
      extension: {
        topic,
        lastLesson: neighbour(-1),
        nextLesson: neighbour(1),
        planExtension: [],
      },
      content: {
        lessonFrameId: frame.lessonFrameId,
        sections: frame.sections.map((section) => ({
          ...section,
          isFoldOpen: false,
          content: section.content.map((item) => showItem(service, call, item)),
        })),
      },
    }
  }

  service.get('/v2/c/study/lessonFrameList', inItsLanguage(listFrames))
  service.get('/v2/c/study/lessonFrameView', inItsLanguage(listFrames))
  // Not wrapped like its siblings: it takes the language of the app, whatever the version. The
  // frame id alone is searched for in all lessons, and an unknown one gives an empty reply instead
  // of an error.
  service.get('/v2/c/study/lessonSectionList', (call) =>
    lessons
      .flatMap(({ frames }) => frames[call.lang])
      .find(({ lessonFrameId }) => lessonFrameId === call.text('lessonFrameId'))
      ?.sections.map(({ lessonSectionId, name }) => ({ lessonSectionId, name })),
  )
  service.get(
    `${LEARNING}/getLessonMain`,
    inItsLanguage((call) => {
      // The order counts. The first count comes before showLesson asks hasFinished; the reply is
      // built before the visit is noted, so isRead still tells of earlier visits; the second count
      // then takes in what noteOpened has recorded.
      countLessons(service, call)
      const lesson = showLesson(call)
      // A text counts as read from the next visit on.
      if (lesson.enterpriseAuth === YES) noteOpened(service, call, lesson.lessonCode)
      countLessons(service, call)
      return lesson
    }),
  )
  // The same reply as getLessonMain, but it neither notes the visit nor counts lessons.
  service.get(`${LEARNING}/getLessonView`, inItsLanguage(showLesson))

  // Shared by both directories. Each entry gets the version of the calling page, so that moving
  // through the directory keeps its language.
  const list = (call: Call, entries: StoredLesson[]): DirectoryLesson[] =>
    entries.map(({ name, lessonCode }) => ({
      name,
      lessonCode,
      lessonExtId: lessonCode,
      versionId: versionOf(call),
    }))
  service.get(
    `${LEARNING}/getTopicDirectory`,
    inItsLanguage((call) => {
      const isInTopic = ({ topic }: StoredLesson) => topic.topicExtId === call.text('topicExtId')
      // Closed lessons stay in this list, unlike in the series that showLesson builds.
      return list(call, lessons.filter(isInTopic))
    }),
  )
  // An unknown plan gives an empty list. The codes go through find, so a single lesson that is
  // being upgraded makes the whole call fail.
  service.get(
    `${LEARNING}/getAbilityDirectory`,
    inItsLanguage((call) => list(call, (pathLessons[call.text('planExtId')] ?? []).map(find))),
  )
  service.get(`${LEARNING}/annexDetail`, (call) => found(annexes[call.text('annexExtId')]))

  service.get(`${LEARNING}/userFinishLessonRead`, (call) => {
    // Only the popup has been seen: what finishes a lesson is going through it.
    const { lessonCode } = find(call.text('lessonExtId'))
    congratulated.push({ userId: call.user.userId, id: lessonCode })
  })
  service.post(`${LEARNING}/buttonViewFinish`, (call) => {
    // A guide is finished elsewhere and ends the call here; only without a guideId is a button
    // looked for.
    if (call.text('guideId')) return finish(service, call.user.userId, call.text('guideId'))
    const button = itemWith<DoneItem>(service, { buttonId: call.text('buttonId') })
    // Both flags go into the user's own part, not the shared item, and before countLessons, which
    // should find them set.
    Object.assign(ownPart(service, call, button), { isButtonFinish: YES, isUnitFinish: YES })
    countLessons(service, call)
  })
  function showProgress(call: Call): LessonUnitView {
    // Flattens the frames into one list of sections. Each job is given its lessonFrameId, because
    // the frame it came from can't be told any more afterwards.
    const items = find(call.text('lessonExtId')).frames[languageOf(call)].flatMap((frame) =>
      frame.sections.map((section) => ({
        name: section.name,
        list: jobsOf(service, call, section).map((job) => ({ ...job, lessonFrameId: frame.lessonFrameId })),
      })),
    )
    const tasks = items.flatMap(({ list }) => list)
    const done = tasks.filter(({ isFinish }) => isFinish === YES).length
    // Two finished tasks of three give 67. A lesson without tasks gets 0, since 0 / 0 would be
    // NaN, which JSON turns into null.
    return { rate: tasks.length ? Math.round((100 * done) / tasks.length) : 0, items }
  }
  service.get(`${LEARNING}/lessonUnitView`, inItsLanguage(showProgress))

  service.get(`${FUTURE}/getMunityByResources`, (call) => ({
    activityType: 1,
    rootMunityId: campusesOf(call)[0]?.munityId,
    myPositions: positionsOf(call),
  }))
  service.get(`${FUTURE}/lessonThemeList`, (call) =>
    call.page(
      themes.filter(({ lessonExtId }) => lessonExtId === call.text('lessonExtId')),
      (row) => countRow(service, row),
    ),
  )
  service.get(`${LEARNING}/lessonRecommendList`, (call) => {
    // Leaves out the lesson itself, closed ones and those without an adviceTime. The tools are
    // added after the lessons without such a filter.
    const others = lessons.filter(
      ({ lessonCode, closed, adviceTime }) =>
        lessonCode !== call.text('lessonExtId') && !closed && adviceTime,
    )
    return call.page<Recommendation>([
      ...others.map(({ name, lessonCode, lessonType, adviceTime, topic }) => ({
        name,
        lessonType,
        adviceTime,
        ossImagePc: cover(lessonCode),
        commentNum: countPosts(service, lessonCode),
        topic: { name: topic.topicName, topicExtId: topic.topicExtId, type: topic.type },
        toolbarCode: ToolbarCode.Lesson,
        resourceCode: lessonCode,
        versionId: '1',
      })),
      ...lessonTools,
    ])
  })

  // By the number of the tab.
  service.get(`${FUTURE}/lessonUgcList`, (call) => {
    const { userId } = call.user
    const tab = call.number('selectType')
    const lesson = call.text('sourceExtId')
    // Being about the lesson is required on every tab; the number then narrows the posts further:
    // 2 keeps the user's own, 3 those of people they follow, 4 those with a mentor among ahaUsers.
    return showFeed(service, call, (post) => {
      if (!isAbout(lesson, post)) return false
      if (tab === 2) return post.userId === userId
      if (tab === 3) return follows.some(({ from, to }) => from === userId && to === post.userId)
      if (tab === 4) return !!post.ahaUsers?.some(({ isMentor }) => isMentor === MENTOR)
      // Only tab 5 asks for isEssence. Any other number that gets this far, such as 1, lets every
      // post about the lesson through.
      return tab !== 5 || post.isEssence === YES
    })
  })
})
