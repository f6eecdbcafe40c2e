// The open lesson: one reactive record that the page provides to its parts and blocks.
import { inject, nextTick, onScopeDispose, provide, reactive, toRaw, type InjectionKey } from 'vue'
import { useLatest } from '@/composables/useLatest'
import { lessonFrameList } from '@/components/lesson/api'
import { isFromPlan, type LessonQuery } from '@/components/lesson/lessonStatement'
import type { LessonDetail, LessonFrame, LessonItem, ResourceCommunity } from '@/components/lesson/types'
import { toast } from '@/core/feedback'
import { ResultCode, isCancelled, resultCode } from '@/core/results'
import { storage } from '@/core/storage'
import { t } from '@/i18n'
import { getLessonMain, getLessonView, lessonFrameView, lessonSectionList } from './api'
import { useGradualDrawing } from './drawing'
import { chooseFrame, prepareLesson } from './prepare'

/** What the address of a lesson says. */
export interface LessonPageQuery extends LessonQuery {
  /** Frame, section and item to start with. */
  lFId?: string
  lsId?: string
  lWsId?: string
  activityId?: string
  planExtId?: string
  isDiscuss?: string
}

/**
 * Blocks take their own item through a prop and everything else from here. They write into the item and
 * the frames as they stand: there are no copies.
 */
export interface LessonRecord {
  readonly query: LessonPageQuery
  /** A lesson that isn't published yet: nothing is reported, and nobody discusses it. */
  readonly isPreview: boolean
  frames: LessonFrame[]
  /** The open frame: its `id` and its `lessonFrameId`. */
  activeId: number
  currentLessonFrameId: string
  /** The lesson with the sections of the open frame. */
  lessonDetail?: LessonDetail
  /** The content is on its way. */
  isLoading: boolean
  /** How many of the items are drawn so far; `Infinity` draws them all. */
  drawnItems: number
  /** All items are drawn: what stands below them may come. */
  isWhole: boolean
  /** Why the lesson can't be shown; 0 without a reason. */
  vacancyCode?: number
  community: ResourceCommunity

  /** Marks an item as completed, here and in the frames, and looks whether that completes the frame. */
  completeItem: (item: LessonItem) => void
  /** Looks whether the open frame is complete, and congratulates. */
  checkFinish: () => void
  /** Reports the learning time so far: before another screen opens, and after the learner has posted. */
  reportStay: () => void
  /** Loads the open frame again. */
  reload: () => Promise<void>
}

const lessonKey: InjectionKey<LessonRecord> = Symbol('lesson')

/** The lesson around a part or block. */
export function useLesson(): LessonRecord {
  const lesson = inject(lessonKey)
  if (!lesson) throw new Error('Parts of a lesson need the lesson around them')
  return lesson
}

const LAST_FRAME = 'currentLessonFrameId'
const SESSION_ENDED = 401

interface LessonEvents {
  /** The frame that was asked for last has come, or has come again. */
  onOpen: (lesson: LessonDetail, isReload: boolean) => void
  checkFinish: () => void
}

export function provideLesson(query: LessonPageQuery, isPreview: boolean, events: LessonEvents) {
  const begin = useLatest()
  const drawing = useGradualDrawing(() => lesson)
  /** The open frame has come. */
  let isShown = false
  /** The page is out of sight. */
  let isPaused = false
  /** Where the items stand, also after another frame has taken their place. */
  const places = new WeakMap<LessonItem, { lessonFrameId: string; lessonSectionId: string }>()
  const { code: lessonCode, versionId, activityId, abilityPathId } = query
  const version = { lessonCode, versionId }
  const origin = isFromPlan(query) ? 2 : undefined

  const lesson: LessonRecord = reactive({
    query,
    isPreview,
    frames: [],
    activeId: 1,
    currentLessonFrameId: '',
    lessonDetail: undefined,
    isLoading: false,
    drawnItems: 0,
    isWhole: false,
    vacancyCode: undefined,
    community: {},
    completeItem,
    checkFinish: events.checkFinish,
    reportStay: () => window.PageStayTime?.sendPageStayTime(),
    reload,
  })
  provide(lessonKey, lesson)

  function refuse(code = 0) {
    lesson.isLoading = false
    lesson.vacancyCode = code
  }

  async function load() {
    if (!lessonCode) return
    const isNewest = begin()
    lesson.isLoading = true
    try {
      const frames = await (isPreview ? lessonFrameView(version) : lessonFrameList({ ...version, origin }))
      if (!isNewest()) return
      lesson.frames = (frames ?? []).map((frame, i) => ({ ...frame, id: i + 1 }))
      const frame =
        isPreview && query.lFId
          ? lesson.frames.find(({ lessonFrameId }) => lessonFrameId === query.lFId)
          : chooseFrame(lesson.frames, query.lFId, isPreview ? undefined : storage.get<string>(LAST_FRAME))
      if (frame) await openFrame(frame)
      else refuse()
    } catch (error) {
      if (!isNewest() || isCancelled(error)) return
      const code = resultCode(error)
      console.warn('Lesson not loaded', error)
      if (code === ResultCode.UPGRADING) toast(t('app.upgradingTryagainlater'))
      refuse(code)
    }
  }

  /** Loads a frame in place of the one that is open; of several, the one asked for last is shown. */
  async function openFrame({ id, lessonFrameId }: LessonFrame, isReload = false) {
    const isNewest = begin()
    isShown = false
    lesson.activeId = id
    lesson.currentLessonFrameId = lessonFrameId
    lesson.isLoading = true
    if (!isPreview) storage.set(LAST_FRAME, lessonFrameId)
    lessonSectionList(lessonFrameId).catch(() => undefined)
    try {
      const frame = { ...version, lessonFrameId }
      const reply = await (isPreview
        ? getLessonView(frame)
        : getLessonMain({ ...frame, origin, activityId, abilityPathId }))
      if (!isNewest()) return
      if (!isPreview && reply.enterpriseAuth !== 1) return refuse()
      show(prepareLesson(isPreview ? { ...reply, extension: {} } : reply), isReload)
    } catch (error) {
      if (!isNewest() || isCancelled(error)) return
      const code = resultCode(error)
      if (code === SESSION_ENDED) lesson.isLoading = false
      else refuse(isPreview ? 0 : code)
    }
  }

  function show(detail: LessonDetail, isReload: boolean) {
    const { lessonFrameId, sections } = detail.content
    for (const { lessonSectionId, content } of sections)
      for (const item of content) places.set(item, { lessonFrameId, lessonSectionId })
    isShown = true
    lesson.lessonDetail = detail
    lesson.vacancyCode = undefined
    lesson.isLoading = false
    drawing.start()
    events.onOpen(detail, isReload)
  }

  const findOpenFrame = () => lesson.frames.find(({ id }) => id === lesson.activeId)
  const openSections = () =>
    lesson.lessonDetail?.content.sections.filter(({ isFoldOpen }) => isFoldOpen) ?? []

  async function reload() {
    const frame = findOpenFrame()
    if (!frame) return
    if (isPaused) return void (isShown = false)
    const unfolded = new Set(openSections().map(({ lessonSectionId }) => lessonSectionId))
    const { scrollY } = window
    await openFrame(frame, true)
    for (const section of lesson.lessonDetail?.content.sections ?? [])
      section.isFoldOpen ||= unfolded.has(section.lessonSectionId)
    lesson.drawnItems = Infinity
    await nextTick()
    window.scrollTo(0, scrollY)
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
    if (lesson.isLoading || isShown) return
    const frame = findOpenFrame()
    if (frame && lesson.vacancyCode === undefined) await openFrame(frame)
    else await load()
  }

  function completeItem(item: LessonItem) {
    if (item.isUnitFinish === 1) return
    item.isUnitFinish = 1
    const place = places.get(toRaw(item))
    const frame = lesson.frames.find(({ lessonFrameId }) => lessonFrameId === place?.lessonFrameId)
    const section = frame?.sections.find(({ lessonSectionId }) => lessonSectionId === place?.lessonSectionId)
    for (const job of section?.jobs ?? [])
      if (job.lessonWorkshopId === item.lessonWorkshopId) job.isFinish = 1
    events.checkFinish()
  }

  return { lesson, load, openFrame, pause, resume }
}
