// Loads a lesson and its frames into the record that the page provides.
import { onScopeDispose, reactive } from 'vue'
import { lessonFrameList } from '@/components/lesson/api'
import { isFromPlan } from '@/components/lesson/lessonStatement'
import type { LessonDetail, LessonFrame, LessonItem } from '@/components/lesson/types'
import { useLatest } from '@/composables/useLatest'
import { toast } from '@/core/page/feedback'
import {
  isCancelled,
  isRefusal,
  keepQuiet,
  needsNoWord,
  noteOwnFault,
  ResultCode,
  resultCode,
  showFailure,
} from '@/core/service/results'
import { t } from '@/i18n'
import { storage } from '@/platform/storage'
import { getLessonMain, getLessonView, lessonFrameView, lessonSectionList } from './api'
import { loadCode, useGradualDrawing } from './drawing'
import { findItem } from './items'
import { provideWritings } from './itemWriting'
import { provideRecord, type LessonPageQuery, type LessonRecord } from './lessonRecord'
import { chooseFrame, prepareLesson } from './prepare'

interface LessonEvents {
  /** The frame that was asked for last has come, or items of the open one have come again. */
  onOpen: (lesson: LessonDetail, isReload: boolean) => void
  checkFinish: () => void
}

/** Puts into the record what the service has of it now; the record itself stays. */
function renewItem(item: LessonItem, fresh: LessonItem): void {
  for (const name of Object.keys(item)) if (!(name in fresh)) Reflect.deleteProperty(item, name)
  Object.assign(item, fresh)
}

export function provideLesson(query: LessonPageQuery, isPreview: boolean, events: LessonEvents) {
  const begin = useLatest()
  const drawing = useGradualDrawing()
  /** The open frame has come. */
  let isShown = false
  /** The page is out of sight. */
  let isPaused = false
  /** The ids of items whose blocks want them as they are now, and whether that counts as a visit. */
  const outdated = new Map<string, boolean>()
  const { code: lessonCode, versionId, activityId, abilityPathId } = query
  const version = { lessonCode, versionId }
  const origin = isFromPlan(query) ? 2 : undefined

  const lesson: LessonRecord = reactive({
    query,
    isPreview,
    frames: [],
    activeId: 1,
    currentLessonFrameId: '',
    askedAt: 0,
    lessonDetail: undefined,
    shownFrames: 0,
    isLoading: false,
    hasNoAnswer: false,
    ...drawing.state,
    vacancyCode: undefined,
    community: {},
    writingOf: provideWritings(lessonCode),
    completeItem,
    checkFinish: events.checkFinish,
    reportStay: () => window.PageStayTime?.sendPageStayTime(),
    reload,
  })
  provideRecord(lesson)

  const openSections = () => lesson.lessonDetail?.content.sections ?? []
  const openItems = () => openSections().flatMap(({ content }) => content)

  function refuse(code = 0) {
    lesson.isLoading = false
    lesson.vacancyCode = code
  }

  function choose({ id, lessonFrameId }: LessonFrame) {
    lesson.activeId = id
    lesson.currentLessonFrameId = lessonFrameId
    if (!isPreview) storage.set('currentLessonFrameId', lessonFrameId)
  }

  /** Only a refusal takes away what is on show. */
  function handleFailure(error: unknown) {
    noteOwnFault(error)
    if (isRefusal(error) && !needsNoWord(error)) return refuse(resultCode(error))
    lesson.isLoading = false
    const last = lesson.frames.find(
      ({ lessonFrameId }) => lessonFrameId === lesson.lessonDetail?.content.lessonFrameId,
    )
    isShown = !!last
    lesson.hasNoAnswer = !last
    if (!last) return
    choose(last)
    showFailure(error)
  }

  async function load() {
    if (!lessonCode) return
    const isNewest = begin()
    lesson.isLoading = true
    lesson.hasNoAnswer = false
    try {
      const frames = await (isPreview ? lessonFrameView(version) : lessonFrameList({ ...version, origin }))
      if (!isNewest()) return
      lesson.frames = frames.map((frame, i) => ({ ...frame, id: i + 1 }))
      const frame =
        isPreview && query.lFId
          ? lesson.frames.find(({ lessonFrameId }) => lessonFrameId === query.lFId)
          : chooseFrame(
              lesson.frames,
              query.lFId,
              isPreview ? undefined : storage.get('currentLessonFrameId'),
            )
      if (frame) await openFrame(frame)
      else refuse()
    } catch (error) {
      if (!isNewest() || isCancelled(error)) return
      if (resultCode(error) === ResultCode.UPGRADING) toast(t('app.upgradingTryagainlater'))
      handleFailure(error)
    }
  }

  function getFrame(lessonFrameId: string) {
    lesson.askedAt = Date.now()
    const frame = { ...version, lessonFrameId }
    return isPreview ? getLessonView(frame) : getLessonMain({ ...frame, origin, activityId, abilityPathId })
  }

  /** Loads a frame in place of the one that is open; of several, the one asked for last is shown. */
  async function openFrame(frame: LessonFrame) {
    const isNewest = begin()
    isShown = false
    choose(frame)
    lesson.isLoading = true
    lesson.hasNoAnswer = false
    lessonSectionList(frame.lessonFrameId).catch(() => undefined)
    try {
      const reply = await getFrame(frame.lessonFrameId)
      if (!isNewest()) return
      if (!reply || (!isPreview && reply.enterpriseAuth !== 1)) return refuse()
      show(prepareLesson(isPreview ? { ...reply, extension: {} } : reply))
    } catch (error) {
      if (isNewest() && !isCancelled(error)) handleFailure(error)
    }
  }

  function show(detail: LessonDetail) {
    outdated.clear()
    isShown = true
    lesson.lessonDetail = detail
    lesson.shownFrames++
    lesson.vacancyCode = undefined
    lesson.isLoading = false
    void drawing.start(openItems())
    events.onOpen(detail, false)
  }

  async function reload({ lessonWorkshopId }: LessonItem, { isVisit = false } = {}) {
    outdated.set(lessonWorkshopId, isVisit)
    await renewItems()
  }

  async function renewItems() {
    // A frame that is on its way brings its items as they are now.
    if (!outdated.size || isPaused || lesson.isLoading) return
    const isNewest = begin()
    const ids = [...outdated.keys()]
    const stateOf = () => JSON.stringify(ids.map((id) => findItem(openSections(), id)?.item))
    const state = stateOf()
    const reply = await getFrame(lesson.currentLessonFrameId).catch(keepQuiet)
    if (!reply || !isNewest()) return
    // What the learner has done there meanwhile isn't in the reply.
    if (stateOf() !== state) return renewItems()
    const { sections } = prepareLesson(reply).content
    const isVisit = [...outdated.values()].includes(true)
    for (const id of outdated.keys()) {
      const item = findItem(openSections(), id)?.item
      const fresh = findItem(sections, id)?.item
      if (!item || !fresh) continue
      // It was completed on another page, or a verdict has come: once, and for good.
      if (fresh.isUnitFinish === 1) completeItem(item)
      renewItem(item, { ...fresh, isUnitFinish: item.isUnitFinish })
    }
    outdated.clear()
    if (isVisit) events.onOpen(lesson.lessonDetail!, true)
  }

  /** What is still on its way waits until the page is back. */
  function pause() {
    isPaused = true
    begin()
    lesson.isLoading = false
  }
  onScopeDispose(begin)

  /** Loads what is missing; after a refusal, everything. */
  async function resume() {
    isPaused = false
    if (lesson.isLoading) return
    if (isShown) {
      void loadCode(openItems())
      return renewItems()
    }
    const frame = lesson.frames.find(({ id }) => id === lesson.activeId)
    if (frame && lesson.vacancyCode === undefined) await openFrame(frame)
    else await load()
  }

  function completeItem(item: LessonItem) {
    if (item.isUnitFinish === 1) return
    const { lessonWorkshopId } = item
    // What is still on its way was asked for before.
    outdated.delete(lessonWorkshopId)
    for (const record of [item, findItem(openSections(), lessonWorkshopId)?.item])
      if (record) record.isUnitFinish = 1
    const jobs = lesson.frames.flatMap(({ sections }) => sections.flatMap((section) => section.jobs ?? []))
    for (const job of jobs) if (job.lessonWorkshopId === lessonWorkshopId) job.isFinish = 1
    events.checkFinish()
  }

  return { lesson, load, openFrame, pause, resume }
}
