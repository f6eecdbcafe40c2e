/*
 * Checks how sections and paged lists load, by what they show and how often they call a mocked
 * service. `show` mounts the composable in a screen under a `KeepAlive`, so that setting `isShown`
 * to false puts the screen into the cache and true brings it back. Tests then let replies arrive
 * with `settle`, or hold them back and release them in an order of their own. The first tests take
 * what counts as an answer and when something is asked for again, the later ones how pages add up
 * and which reply wins.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createApp, h, KeepAlive, nextTick, ref } from 'vue'
import { usePagedList, type ListReply } from './usePagedList'
import { useSection } from './useSection'

/**
 * `goOnline` speaks to the window, which the tests share, so no screen stays mounted after its
 * test.
 */
let leave = () => {}
afterEach(() => leave())

/** Uses something in a screen that can be left and shown again. */
function show<T>(use: () => T) {
  // Set while `mount` runs, since Vue calls `setup` synchronously.
  let used!: T
  const isShown = ref(true)
  const Screen = {
    setup() {
      used = use()
      return () => null
    },
  }
  const app = createApp(() => h(KeepAlive, () => (isShown.value ? h(Screen) : h('p'))))
  app.mount(document.createElement('div'))
  leave = () => app.unmount()
  return { used, isShown }
}

/**
 * A timer fires after the pending promise callbacks, so replies that are ready have been taken by
 * then. Under fake timers this would wait for ever.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const goOnline = () => window.dispatchEvent(new Event('online'))

/** A section that counts the letters of its rows. */
const showSection = (load: () => Promise<(string | null)[]>, loadsWhenAsked?: boolean) =>
  show(() =>
    useSection(load, (rows) => rows.map((row) => row!.length).length, -1, {
      loadsWhenAsked,
    }),
  )

/**
 * The first code is an answer of the service and settles a section; 503 counts as no answer and
 * leaves it due.
 */
const REFUSAL = { code: 10016 }
const FAILURE = { code: 503 }

// The null row has to be dropped before the section reads its rows, or `row!.length` would throw.
// Nonsense throws there, as an object has no `map`, but a reply that can't be read is still an
// answer: it is loaded, without a refusal code.
test.each([
  ['an answer', () => Promise.resolve(['a', null, 'b']), { content: 2, error: undefined }],
  ['a refusal', () => Promise.reject(REFUSAL), { content: -1, error: REFUSAL, refusal: 10016 }],
  ['nonsense', () => Promise.resolve({} as string[]), { content: -1, refusal: undefined }],
])('%s settles a section for good', async (_, answer, outcome) => {
  const load = vi.fn(answer)
  const { used: section, isShown } = showSection(load)
  expect(section).toMatchObject({ content: -1, isLoading: true, isLoaded: false })
  await settle()
  expect(section).toMatchObject({ ...outcome, isLoading: false, isLoaded: true })
  isShown.value = false
  await nextTick()
  isShown.value = true
  // Both the return to the screen and the network ask just for what is due, so `load` stays at one
  // call.
  goOnline()
  await settle()
  expect(load).toHaveBeenCalledTimes(1)
})

test.each([
  ['a broken line', new Error('Network Error')],
  ['a failure of the server', FAILURE],
  ['a session that has ended', { code: 401 }],
  ['a call that another screen replaced', 'cancel'],
])('%s is no answer: the section asks again', async (_, reason) => {
  const load = vi.fn(() => Promise.resolve(['a'])).mockRejectedValue(reason)
  const { used: section, isShown } = showSection(load)
  await settle()
  expect(section).toMatchObject({ isLoaded: false, refusal: undefined })
  goOnline()
  await settle()
  expect(load).toHaveBeenCalledTimes(2)

  // Nothing is asked for behind another screen.
  isShown.value = false
  await nextTick()
  goOnline()
  load.mockResolvedValue(['a'])
  expect(load).toHaveBeenCalledTimes(2)
  // Coming back into view asks for what is still due, without another network event.
  isShown.value = true
  await settle()
  expect(section).toMatchObject({ content: 1, isLoaded: true, error: undefined })
})

test('a connection that carries nothing at first gets a second try', async () => {
  vi.useFakeTimers()
  const load = vi.fn(() => Promise.resolve(['a']))
  load.mockRejectedValueOnce(FAILURE).mockRejectedValueOnce(FAILURE)
  const { used: section } = showSection(load)
  // Lets the first load fail. The one after `goOnline` fails too, so the success has to come from
  // a further try within the five seconds.
  await vi.advanceTimersByTimeAsync(0)
  goOnline()
  await vi.advanceTimersByTimeAsync(5000)
  // Tests below need real timers for `settle`.
  vi.useRealTimers()
  expect(section).toMatchObject({ content: 1, isLoaded: true })
})

test('a failed reload keeps what is there; one tap tries all again', async () => {
  const loads = [vi.fn(() => Promise.resolve(['a'])), vi.fn(() => Promise.resolve(['a', 'b']))]
  const { used: sections } = show(() => loads.map((load) => useSection(load, ({ length }) => length, -1)))
  await settle()
  for (const [i, load] of loads.entries()) {
    load.mockRejectedValueOnce(FAILURE)
    await sections[i]!.reload()
  }
  expect(sections).toMatchObject([
    { content: 1, isLoaded: true, error: FAILURE },
    { content: 2, isLoaded: true, error: FAILURE },
  ])
  // One section's `retry` reaches the other as well. Its own request is no longer due by then, so
  // each load has three calls: the first, the failed reload and this one.
  sections[0]!.retry()
  await settle()
  expect(sections).toMatchObject([{ error: undefined }, { error: undefined }])
  expect(loads.map(({ mock }) => mock.calls.length)).toEqual([3, 3])
})

test('a refreshed record stays the same one; what was accepted meanwhile stands over it', async () => {
  const load = vi.fn(async () => ({ theme: { name: 'old' } as { name?: string; text?: string } }))
  const { used: section } = show(() => useSection(load, (reply) => reply, undefined))
  await settle()
  const { theme } = section.content!
  load.mockResolvedValueOnce({ theme: { text: 'new' } })
  await section.refresh()
  // The object itself stays and its fields are exchanged: `name`, which the new reply lacks, is
  // gone.
  expect(section.content!.theme).toBe(theme)
  expect(theme).toEqual({ text: 'new' })

  // This reply brings `{ name: 'old' }` again, but the change made before it arrives must win.
  const refreshed = section.refresh()
  section.change({ theme: { text: 'mine' } })
  await refreshed
  expect(theme).toEqual({ text: 'mine' })
})

test('a refresh counts more than an older reply that is still on its way', async () => {
  const load = vi.fn(() => Promise.resolve(['newer', 'reply']))
  // The first load answers a timer later than the refresh. If its single row were taken, the
  // content would be 1.
  load.mockImplementationOnce(async () => (await settle(), ['older']))
  const { used: section } = showSection(load)
  await section.refresh()
  await settle()
  expect(section.content).toBe(2)
})

test('a section that waits loads when it is asked to', async () => {
  const load = vi.fn(() => Promise.resolve(['a']))
  const { used: section } = showSection(load, true)
  goOnline()
  expect(load).not.toHaveBeenCalled()
  await section.reload()
  expect(section.content).toBe(1)
})

interface Reply extends ListReply {
  items: (string | null)[]
  isNext?: boolean
  page?: number
}
/**
 * Pages count from 1; past the last reply comes an empty one.
 */
const pages = (...replies: Reply[]) => vi.fn(async (page: number) => replies[page - 1] ?? { items: [] })

// Each case gives the replies, whether `nextPage` is used, the rows joined and the number of
// requests. A null counts towards the total though it isn't shown: 2 + 1 reaches 3 after two
// pages, where counting shown rows would ask for a third.
test.each<[string, Reply[], boolean, string, number]>([
  [
    'the count',
    [
      { items: ['a', 'b'], count: 3 },
      { items: ['c'], count: 3 },
    ],
    false,
    'abc',
    2,
  ],
  [
    'the count, nulls included',
    [
      { items: ['a', null], count: 3 },
      { items: ['c'], count: 3 },
    ],
    false,
    'ac',
    2,
  ],
  [
    'an empty page',
    [
      { items: ['a'], count: 9 },
      { items: [], count: 9 },
    ],
    false,
    'a',
    2,
  ],
  ['no count: all came at once', [{ items: ['a'] }], false, 'a', 1],
  [
    'what the reply says, whatever it holds',
    [
      { items: [], isNext: true, page: 1 },
      { items: ['a'], isNext: true, page: 2 },
      { items: ['b'], isNext: false, page: 3 },
    ],
    true,
    'ab',
    3,
  ],
  ['a next page that is none', [{ items: ['a'], isNext: true, page: 0 }], true, 'a', 1],
  [
    'too many empty pages',
    Array.from({ length: 9 }, (_, i) => ({ items: [], isNext: true, page: i + 1 })),
    true,
    '',
    5,
  ],
])('a list ends by %s', async (_, replies, saysNext, rows, calls) => {
  const fetchPage = pages(...replies)
  // For page 0 this gives 1, the page just loaded, so the list ends instead of asking for it
  // again.
  const nextPage = ({ isNext, page }: Reply) => (isNext ? page! + 1 : undefined)
  const { used: list } = show(() => usePagedList({ fetchPage, nextPage: saysNext ? nextPage : undefined }))
  await settle()
  // More tries than any case needs, so requests made after the end would show in the count.
  for (let tries = 0; tries < 10; tries++) await list.loadMore()
  expect([list.rows.join(''), fetchPage.mock.calls.length, list.isFinished]).toEqual([rows, calls, true])
})

test('a failed page keeps the rows and comes with another try, not by itself', async () => {
  const fetchPage = pages({ items: ['a'], count: 2 }, { items: ['b'], count: 2 })
  const { used: list } = show(() => usePagedList({ fetchPage }))
  await settle()
  fetchPage.mockRejectedValueOnce(REFUSAL)
  await list.loadMore()
  // Asks for nothing, since the page before it failed: page 2 is requested once here and once by
  // `retry`.
  await list.loadMore()
  expect(list).toMatchObject({ rows: ['a'], error: REFUSAL, isFinished: false })
  list.retry()
  await settle()
  expect(list).toMatchObject({ rows: ['a', 'b'], error: undefined, isFinished: true })
  expect(fetchPage.mock.calls.map(([page]) => page)).toEqual([1, 2, 2])
})

test('what the screen adds while the first page is on its way stays', async () => {
  let answer!: (reply: Reply) => void
  const { used: list } = show(() =>
    usePagedList({
      fetchPage: () => new Promise<Reply>((resolve) => (answer = resolve)),
      // Gets the rows of the reply and one that the screen added, and puts that below the pinned
      // row unless the reply has it already.
      putBack: (rows, own) => void (rows.includes(own) || rows.splice(1, 0, own)),
    }),
  )
  list.rows.unshift('own')
  answer({ items: ['pinned', 'a'] })
  await settle()
  expect(list.rows).toEqual(['pinned', 'own', 'a'])

  // Once the service has been asked again, it knows.
  void list.reset()
  answer({ items: ['pinned', 'a'] })
  await settle()
  expect(list.rows).toEqual(['pinned', 'a'])
})

test('the newest reset counts, with all that its reply says; old rows stay or go at once', async () => {
  const answers: ((reply: Reply) => void)[] = []
  const fetchPage = () => new Promise<Reply>((resolve) => answers.push(resolve))
  const { used: list } = show(() => usePagedList({ fetchPage }))
  answers[0]!({ items: ['a'] })
  await settle()

  // Not awaited, as its reply is held in `answers[1]`. A plain reset keeps the old rows on show;
  // `clears` drops them before any reply.
  void list.reset()
  expect(list).toMatchObject({ rows: ['a'], isLoaded: true, isLoading: true })
  void list.reset({ clears: true })
  expect(list).toMatchObject({ rows: [], isLoaded: false, reply: undefined })
  answers[2]!({ items: ['new'], page: 7 })
  await settle()
  // The replaced reset answers last, and neither its row nor its page may get through.
  answers[1]!({ items: ['late'], page: 8 })
  await settle()
  expect(list).toMatchObject({ rows: ['new'], reply: { page: 7 }, isLoading: false })
})
