/*
 * Drives `provideLesson` inside a mounted app against a service made of one variable, `content`,
 * which maps frame ids to items. A test opens the lesson, changes `content` to play the service
 * moving on, and then looks at the same item records again. Those references matter: renewal
 * writes into the records on show, whereas opening a frame replaces them.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import type { LessonItem } from '@/components/lesson/types'
import { ToolbarCode } from '@/core/service/kinds'
import type { LessonRecord } from './lessonRecord'
import { provideLesson } from './loading'

interface Note extends LessonItem {
  files?: string[]
  draft?: string
  items?: LessonItem[]
}

/** What the service has. */
let content: Record<string, Note[]> = {}
/**
 * `vi.mock` is moved above the imports, so the mock its factory uses has to be hoisted with it.
 */
const getLessonMain = vi.hoisted(() => vi.fn())
// `openFrame` calls `.catch` on the section list, so this has to return a promise even though its
// result goes unused.
vi.mock('./api', () => ({ getLessonMain, lessonSectionList: () => Promise.resolve() }))
vi.mock('@/components/lesson/api', () => ({
  lessonFrameList: () =>
    Promise.resolve(
      Object.entries(content).map(([lessonFrameId, items]) => {
        // Items inside a group get jobs of their own next to the group's, so completing one can be
        // seen in the frames.
        const jobs = items.flatMap((item) => [item, ...(item.items ?? [])]).map(toJob)
        return { lessonFrameId, name: '', sections: [{ lessonSectionId: lessonFrameId, jobs }] }
      }),
    ),
}))
const toJob = ({ lessonWorkshopId }: LessonItem) => ({ lessonWorkshopId, toolbarCode: '1712', isFinish: 2 })

const note = (lessonWorkshopId: string, more: Partial<Note> = {}): Note => ({
  lessonWorkshopId,
  toolbarCode: ToolbarCode.Text,
  isUnitFinish: 2,
  ...more,
})

/**
 * Unmounting disposes the scope, which ends what a test left on its way.
 */
let leave = () => {}
afterEach(() => leave())

async function openLesson() {
  getLessonMain.mockImplementation(({ lessonFrameId }: { lessonFrameId: string }) => {
    // The copy is taken when the request is made. Without it, the lesson would write its
    // completions and renewals into `content` itself, and a late reply would show later changes.
    const section = { lessonSectionId: lessonFrameId, content: structuredClone(content[lessonFrameId]) }
    // Outside a preview, any other `enterpriseAuth` makes `openFrame` refuse the lesson.
    return Promise.resolve({ enterpriseAuth: 1, content: { lessonFrameId, sections: [section] } })
  })
  let used!: ReturnType<typeof provideLesson>
  const events = { onOpen: vi.fn(), checkFinish: vi.fn() }
  // `provideLesson` provides the record and registers dispose hooks, so it has to run in a
  // component's setup.
  const app = createApp({
    setup() {
      used = provideLesson({ code: 'A' }, false, events)
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  leave = () => app.unmount()
  await used.load()
  return { ...used, events }
}

const itemsOf = ({ lessonDetail }: LessonRecord) => lessonDetail!.content.sections[0]!.content as Note[]
/**
 * The finished jobs of all frames, not just of the open one.
 */
const jobsOf = ({ frames }: LessonRecord) =>
  frames.flatMap(({ sections }) => sections[0]!.jobs!.filter(({ isFinish }) => isFinish === 1))

test('a block gets its item anew, while the others keep what was typed', async () => {
  content = { first: [note('files', { files: ['a'], draft: 'x' }), note('essay')] }
  const { lesson, pause, resume, events } = await openLesson()
  const [files, essay] = itemsOf(lesson) as [Note, Note]
  essay.draft = 'half a sentence'
  content.first = [note('files', { files: ['a', 'b'] }), note('essay')]
  await lesson.reload(files, { isVisit: true })
  // The draft 'x' is gone, as the service's item has no such member; `files` is still the record
  // on show.
  expect(files).toEqual(note('files', { files: ['a', 'b'] }))
  expect(itemsOf(lesson)[1]).toMatchObject({ draft: 'half a sentence' })

  // Another screen is on show: the page there keeps its title, and the item waits.
  pause()
  content.first = [note('files', { files: [] }), note('essay')]
  // While paused, this only notes the id and returns without a request. `onOpen` stays at 2: one
  // for opening, one for the visit.
  await lesson.reload(files)
  expect(events.onOpen).toHaveBeenCalledTimes(2)
  expect(files.files).toHaveLength(2)
  await resume()
  expect(files.files).toEqual([])
  expect(essay.draft).toBe('half a sentence')
})

test('a reply that was asked for before the learner did something takes nothing back', async () => {
  content = { first: [note('files', { files: ['a'] })] }
  const { lesson } = await openLesson()
  const [files] = itemsOf(lesson) as [Note]
  const renewal = lesson.reload(files)
  // The first request has already copied `['a']`. As the item differs once that reply comes, the
  // reply is dropped and the item asked for again, which brings both files.
  files.files = ['a', 'b']
  content.first = [note('files', { files: ['a', 'b'] })]
  await renewal
  expect(files.files).toEqual(['a', 'b'])
})

test('a save that ends late completes its item, also in a group or when the frame was opened again', async () => {
  const inside = note('inside')
  const group = note('group', { toolbarCode: ToolbarCode.TopicConversationGroup, items: [inside] })
  content = { first: [group, note('essay')], second: [note('other')] }
  const { lesson, openFrame, events } = await openLesson()
  const [oldGroup, oldEssay] = itemsOf(lesson) as [Note, Note]
  const [first, second] = lesson.frames
  await openFrame(second!)
  // The essay isn't in the open frame, so only the old record and its job in the first frame are
  // marked.
  lesson.completeItem(oldEssay)
  await openFrame(first!)
  // This record belongs to the earlier showing; its id leads to the new one inside the group.
  lesson.completeItem(oldGroup.items![0]!)
  expect(itemsOf(lesson)[0]!.items![0]!.isUnitFinish).toBe(1)
  expect(jobsOf(lesson).map(({ lessonWorkshopId }) => lessonWorkshopId)).toEqual(['inside', 'essay'])
  // Already complete, so it returns early and the count of checks stays at 2.
  lesson.completeItem(oldEssay)
  expect(events.checkFinish).toHaveBeenCalledTimes(2)
})

test('what was completed on another page is complete in the frame, too, once and for good', async () => {
  content = { first: [note('plan'), note('essay')] }
  const { lesson, pause, resume, events } = await openLesson()
  const [plan] = itemsOf(lesson) as [Note]
  // The first 1 completes the plan, the 2 can't take that back, and the last 1 finds it done,
  // which leaves a single check.
  for (const isUnitFinish of [1, 2, 1]) {
    pause()
    content.first = [note('plan', { isUnitFinish }), note('essay')]
    await lesson.reload(plan)
    await resume()
    expect(plan.isUnitFinish).toBe(1)
  }
  expect(jobsOf(lesson).map(({ lessonWorkshopId }) => lessonWorkshopId)).toEqual(['plan'])
  expect(events.checkFinish).toHaveBeenCalledOnce()
})

test('only a refusal takes away what is on show', async () => {
  content = { first: [note('essay')], second: [] }
  const { lesson, openFrame } = await openLesson()
  for (const failure of [new Error('no network'), { code: 503 }]) {
    // The rejection serves one call only, ahead of the usual implementation.
    getLessonMain.mockRejectedValueOnce(failure)
    await openFrame(lesson.frames[1]!)
    // Opening had already chosen frame 2; the failure goes back to frame 1, whose content is still
    // there.
    expect(lesson).toMatchObject({ activeId: 1, isLoading: false, hasNoAnswer: false })
    expect(lesson.vacancyCode).toBeUndefined()
  }
  getLessonMain.mockRejectedValueOnce({ code: 10016 })
  await openFrame(lesson.frames[1]!)
  // A refusal keeps its code in the record, and `resume` would then load the whole lesson again.
  expect(lesson.vacancyCode).toBe(10016)
})
