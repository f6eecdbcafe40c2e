/*
 * Checks what `useWriting` shows when a record and somebody's unsent changes meet, and who gets
 * those changes back later. `visit` opens the form in an effect scope and shows it a record;
 * `write` changes it as time passes; `leave` or `takeAway` ends it. Visits share `localStorage`
 * and the location, so a test plays several visits, people or tabs by opening forms one after
 * another. The results are compared as one line of text from `contentOf`.
 */
import { effectScope, nextTick, ref, type EffectScope } from 'vue'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { forgetScreen, keepOutOfSight, keepWritings, takeEarlierWork } from '@/core/session/writing'
import { useWriting, type Writing } from './useWriting'

// Vitest hoists this above the imports, so the mock is in place before they load.
vi.mock('@/core/viewer', () => ({ nameViewer: () => undefined }))

/**
 * The address of a file gets a new random `sign` with every call: the same file name comes with
 * another `uploadUrl`, as when a service signs it anew.
 */
const homework = (one: string, two = '', files: string[] = [], chosen = 'one') => ({
  chosen,
  answers: { one: { answer: one }, two: { answer: two } },
  files: files.map((name) => ({ fileName: name, uploadUrl: `https://files/${name}?sign=${Math.random()}` })),
})
type Homework = ReturnType<typeof homework>
/**
 * Leaves the addresses out, as they differ from call to call. `homework('a', 'b', ['x.pdf'])`
 * gives `a | b | x.pdf | one`, and an empty one gives ` |  |  | one`.
 */
const contentOf = ({ answers, files, chosen }: Homework) =>
  [answers.one.answer, answers.two.answer, files.map(({ fileName }) => fileName).join(), chosen].join(' | ')

const SCREEN = '#/homework'
/**
 * Lets `beforeEach` stop what a test has left open. Stopping a scope a second time does nothing,
 * so the set needn't be emptied.
 */
const visits = new Set<EffectScope>()
/** A visit to the homework, which shows this record. */
function visit(record: Homework, isLasting = true, name = 'homework') {
  const isLocked = ref(false)
  const isOpen = ref(true)
  const scope = effectScope()
  visits.add(scope)
  const writing = scope.run(() =>
    useWriting({ name, form: homework(''), isLasting, isLocked, isOpen, choice: 'chosen' }),
  )!
  writing.show(record)
  return {
    ...writing,
    isLocked,
    isOpen,
    /** The page itself takes the form away, such as with its tab. */
    takeAway: () => scope.stop(),
    // The location changes before the scope stops, so the form ends when another screen is already
    // on show; `takeAway` ends it with the location unchanged. Then the location goes back, ready
    // for the next visit.
    leave() {
      location.hash = '#/elsewhere'
      scope.stop()
      location.hash = SCREEN
    },
    content: () => contentOf(writing.form.value),
  }
}
/** Somebody writes, and time goes by. */
async function write({ form }: Pick<Writing<Homework>, 'form'>, change: (form: Homework) => void) {
  // The clock is a fake one and stands still by itself. Without this step a change would carry the
  // same time as what came before it, and nothing could be told to be older or newer.
  vi.advanceTimersByTime(1000)
  change(form.value)
  await nextTick()
}

/**
 * `others` is spread last: it can replace the token and add further keys, such as `isUserUnsure`.
 */
const signIn = (userId: string, others: object = {}) => {
  const user = { token: userId, userInfo: { userId, enterpriseId: 'e1' }, ...others }
  for (const [key, value] of Object.entries(user)) localStorage.setItem(key, JSON.stringify(value))
}

beforeEach(() => {
  // Comes before the storage is cleared, so that nothing stored by an ending visit reaches the
  // next test.
  visits.forEach((scope) => scope.stop())
  vi.useFakeTimers()
  location.hash = SCREEN
  setActivePinia(createPinia())
  localStorage.clear()
  signIn('lin')
})

test('an untouched field shows the record, a changed one stays while it is written', async () => {
  const page = visit(homework('', ''))
  await write(page, (form) => (form.answers.two.answer = 'mine '))
  page.show(homework('saved', 'newer', ['a.pdf']))
  expect(page.content()).toBe('saved | mine  | a.pdf | one')
  // The record had an empty answer when the writing began. Emptied again, the field counts as
  // untouched and shows the record's `newer`.
  await write(page, (form) => (form.answers.two.answer = ''))
  expect(page.content()).toBe('saved | newer | a.pdf | one')
  // A bare percent sign is no valid URL encoding: `decodeURIComponent` would throw on such a name.
  await write(page, (form) => (form.files = homework('', '', ['80%.pdf']).files))
  page.show(homework('saved', '', ['50%.pdf']))
  expect(page.content()).toBe('saved |  | 80%.pdf | one')
})

// The change was made over `old`. `old` with a blank behind it is still the same answer, so `mine`
// stays; `newer` in that field wins, yet the chosen question remains `two`.
test.each([
  ['a later visit brings the change and its choice', homework('', 'old'), ' | mine |  | two'],
  ['a file signed anew and a blank are nothing newer', homework('', 'old '), ' | mine |  | two'],
  ['something newer in another field stands beside it', homework('saved', 'old'), 'saved | mine |  | two'],
  ['something newer in its place counts', homework('', 'newer'), ' | newer |  | two'],
])('%s', async (_, record, content) => {
  const page = visit(homework('', 'old'))
  await write(page, (form) => {
    form.chosen = 'two'
    form.answers.two.answer = 'mine'
  })
  page.leave()
  expect(visit(record).content()).toBe(content)
})

test('what is locked shows the record, and the change waits beside it', async () => {
  const page = visit(homework('handed in'))
  await write(page, (form) => (form.answers.one.answer = 'better'))
  page.isLocked.value = true
  page.show(homework('handed in'))
  expect(page.content()).toBe('handed in |  |  | one')
  // Unlocking is enough to bring the change back, without another `show`.
  page.isLocked.value = false
  expect(page.content()).toBe('better |  |  | one')
  // The form is a lasting one, so without this the next visit would show `better` again.
  page.giveUp()
  page.leave()
  expect(visit(homework('handed in')).content()).toBe('handed in |  |  | one')
})

test('only what was sent is accepted, and nothing asked for before takes it back', async () => {
  const page = visit(homework('', 'old'))
  await write(page, (form) => {
    form.answers.one.answer = 'sent'
    form.answers.two.answer = 'begun'
  })
  // The moment at which the record shown below was asked for, a second before the save was
  // settled. Its empty first answer is therefore older than `sent` and mustn't replace it.
  const askedAt = Date.now()
  vi.advanceTimersByTime(1000)
  page.settle({ answers: { one: { answer: 'sent' } } })
  page.show(homework('', 'old'), askedAt)
  expect(page.content()).toBe('sent | begun |  | one')
  page.leave()
  // The service has only one answer: it has dropped the other one.
  const later = visit(homework('sent', ''))
  expect(later.content()).toBe('sent | begun |  | one')
  later.leave()
  // `sent` was accepted, so a newer record replaces it; `begun` was not, and stays until the
  // record has something newer in that very field.
  const last = visit(homework('newer', ''))
  expect(last.content()).toBe('newer | begun |  | one')
  last.leave()
  expect(visit(homework('newer', 'newer')).content()).toBe('newer | newer |  | one')
})

test('what the service drops with a save is unsent again, and another answer drops nothing', async () => {
  const page = visit(homework('a draft'))
  await write(page, (form) => (form.answers.two.answer = 'sent'))
  // The second argument is what the service holds after the save. The first answer is empty there,
  // so `a draft` counts as unsent and stays over the record that follows.
  page.settle({ answers: { two: { answer: 'sent' } } }, { answers: homework('', 'sent').answers })
  page.show(homework('', 'sent'))
  expect(page.content()).toBe('a draft | sent |  | one')
  await write(page, (form) => (form.answers.two.answer = 'sent, and more'))
  page.leave()
  expect(visit(homework('', '')).content()).toBe('a draft | sent, and more |  | one')
})

test('what the service has got all the same covers nothing later, nor does what came during a save', async () => {
  const emptied = visit(homework('old'))
  await write(emptied, (form) => (form.answers.one.answer = ''))
  emptied.leave()
  // The record is as empty as the writer had left it, so the change has arrived. From then on
  // `theirs` shows instead of being emptied again.
  const page = visit(homework(''))
  page.show(homework('theirs'))
  expect(page.content()).toBe('theirs |  |  | one')

  const sent = { answers: { one: { answer: 'theirs' } } }
  page.show(homework('from elsewhere'))
  // `from elsewhere` came while `theirs` was being saved; once settled, the answer that was sent
  // shows.
  page.settle(sent)
  expect(page.content()).toBe('theirs |  |  | one')
})

test('who writes goes on with the same question, over what has come from elsewhere', async () => {
  const page = visit(homework(''))
  await write(page, (form) => (form.answers.one.answer = 'mine'))
  page.show(homework('theirs', 'theirs', [], 'two'))
  expect(page.content()).toBe('mine | theirs |  | one')
  // Written when `theirs` was already known, so the same record is nothing newer at the next
  // visit.
  await write(page, (form) => (form.answers.one.answer = 'mine, later'))
  page.leave()
  expect(visit(homework('theirs', 'theirs', [], 'two')).content()).toBe('mine, later | theirs |  | one')
})

test('who is led away by the app goes on with the same visit; else only lasting work stays', async () => {
  const page = visit(homework(''), false)
  await write(page, (form) => (form.answers.one.answer = 'mine'))
  page.leave()
  expect(visit(homework(''), false).content()).toBe(' |  |  | one')

  const away = visit(homework(''), false)
  await write(away, (form) => (form.answers.one.answer = 'mine'))
  keepWritings()
  away.leave()
  // The first visit gets the text, even over a newer record; it is handed out once, so the second
  // shows the record.
  expect([1, 2].map(() => visit(homework('newer', 'saved'), false).content())).toEqual([
    'mine | saved |  | one',
    'newer | saved |  | one',
  ])

  // Another day is another visit, and so is the one after that to which the app has led back.
  for (const comesBack of [false, true]) {
    // Lasting work loses this precedence once a visit has followed or a day has passed: then the
    // newer record wins, as after an ordinary leave.
    const lasting = visit(homework(''))
    await write(lasting, (form) => (form.answers.one.answer = 'old'))
    keepWritings()
    lasting.leave()
    if (comesBack) visit(homework('')).leave()
    else vi.advanceTimersByTime(24 * 3_600_000)
    const later = visit(homework('newer'))
    expect(later.content()).toBe('newer |  |  | one')
    later.leave()
  }
})

test('a phone may end the app in the background; who leaves the page by hand gives up what doesn’t last', async () => {
  keepOutOfSight()
  const hide = vi.spyOn(document, 'hidden', 'get')
  // `document.hidden` can't be set, so its getter is mocked and the event sent by hand. The getter
  // changes first, as listeners read it when the event comes.
  const beInSight = (isInSight: boolean) => {
    hide.mockReturnValue(!isInSight)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  const begin = async () => {
    const page = visit(homework(''), false)
    await write(page, (form) => (form.answers.one.answer = 'mine'))
    return page
  }
  // Its host keeps the text: it has no place of its own.
  const hosted = effectScope()
  const { form } = hosted.run(() => useWriting({ name: 'box', form: { text: '' } }))!
  form.value.text = 'homework'

  const ended = await begin()
  beInSight(false)
  // The first visit is still open here: an app that is ended in the background gets no chance to
  // clean up, so the text has to be kept by the time it is hidden.
  expect(visit(homework(''), false).content()).toBe('mine |  |  | one')
  ended.leave()

  const page = await begin()
  beInSight(false)
  beInSight(true)
  expect(page.content()).toBe('mine |  |  | one')
  expect(form.value.text).toBe('homework')
  hosted.stop()
  page.leave()
  expect(visit(homework(''), false).content()).toBe(' |  |  | one')

  // A sign-in in the shell has led elsewhere meanwhile.
  const away = await begin()
  beInSight(false)
  // The location changes while the page is hidden. Coming back to another screen isn't leaving by
  // hand, so the text waits, unlike in the case before.
  location.hash = '#/elsewhere'
  beInSight(true)
  away.leave()
  expect(visit(homework(''), false).content()).toBe('mine |  |  | one')

  await begin()
  // `pagehide` ahead of the hiding tells leaving the page from a mere switch to the background.
  window.dispatchEvent(new Event('pagehide'))
  beInSight(false)
  expect(visit(homework(''), false).content()).toBe(' |  |  | one')
  window.dispatchEvent(new Event('pageshow'))
  hide.mockRestore()
})

test('what the page itself takes away comes back in its place, until it is sent or its writer leaves', async () => {
  const begun = async () => {
    const page = visit(homework(''), false)
    await write(page, (form) => (form.answers.one.answer = 'mine'))
    page.takeAway()
    return page
  }
  const sent = await begun()
  const next = visit(homework(''), false)
  expect(next.content()).toBe('mine |  |  | one')
  await write(next, (form) => (form.answers.two.answer = 'more'))
  // It was on its way when its form went.
  sent.settle({ answers: { one: { answer: 'mine' } } }, { answers: { one: { answer: '' } } })
  expect(next.content()).toBe(' | more |  | one')
  next.takeAway()
  next.giveUp()
  expect(visit(homework(''), false).content()).toBe(' |  |  | one')

  const sheet = await begun()
  // It was sent, too.
  sheet.isOpen.value = false
  expect(visit(homework(''), false).content()).toBe(' |  |  | one')

  await begun()
  forgetScreen('/elsewhere')
  forgetScreen('/homework')
  expect(visit(homework(''), false).content()).toBe(' |  |  | one')
})

test('work belongs to a person in a company, or to a session until the service has named them', async () => {
  const page = visit(homework(''))
  await write(page, (form) => (form.answers.one.answer = 'lin, earlier'))
  await write(page, (form) => (form.answers.two.answer = 'lin'))
  page.leave()

  // The same person, but with another token and not yet confirmed: the work stored under the name
  // stays out of sight.
  signIn('lin', { token: 'from a link', isUserUnsure: true })
  const unsure = visit(homework(''))
  expect(unsure.content()).toBe(' |  |  | one')
  const note = visit(homework(''), false, 'note')
  await write(note, (form) => (form.answers.one.answer = 'a note'))
  await write(unsure, (form) => (form.answers.one.answer = 'now'))
  localStorage.removeItem('isUserUnsure')
  // What was written in this session wins over earlier work in the same field, so `now` stays and
  // `lin, earlier` goes; the untouched second answer is filled with `lin`.
  takeEarlierWork()
  expect(unsure.content()).toBe('now | lin |  | one')
  unsure.leave()
  // Nothing has led away from what doesn't last.
  await write(note, (form) => (form.answers.one.answer = 'a longer note'))
  note.leave()
  expect(visit(homework(''), false, 'note').content()).toBe(' |  |  | one')

  signIn('chen')
  expect(visit(homework('')).content()).toBe(' |  |  | one')
})

test('what a guest writes is theirs who sign in next on the same page', async () => {
  // Undoes the sign-in from `beforeEach`, so that the visit is a guest's.
  localStorage.clear()
  const page = visit(homework(''), false)
  await write(page, (form) => (form.answers.one.answer = 'a guest’s'))
  keepWritings()
  page.leave()
  signIn('lin')
  takeEarlierWork()
  expect([1, 2].map(() => visit(homework(''), false).content())).toEqual([
    'a guest’s |  |  | one',
    ' |  |  | one',
  ])
})

// The columns are who signs in, the name the link brought, and whether the text is theirs. An
// empty name matches nobody.
test.each([
  ['who signs in under the name that a link has brought', 'lin', 'lin', true],
  ['nobody else', 'chen', 'lin', false],
  ['nor who signs in after a link without a name', 'lin', '', false],
])('what was written by a link, long ago, belongs to %s', async (_, userId, linkName, isTheirs) => {
  signIn(linkName, { token: 'from a link', isUserUnsure: true })
  const page = visit(homework(''))
  await write(page, (form) => (form.answers.one.answer = 'by link'))
  page.leave()
  localStorage.removeItem('isUserUnsure')
  signIn(userId)
  takeEarlierWork()
  expect(visit(homework('')).content()).toBe(isTheirs ? 'by link |  |  | one' : ' |  |  | one')
})

test('a closed form leaves what waits for it until it opens', async () => {
  const sheet = visit(homework(''), false)
  await write(sheet, (form) => (form.answers.one.answer = 'when the session ended'))
  keepWritings()
  sheet.leave()

  signIn('lin', { token: 'from a link', isUserUnsure: true })
  const next = visit(homework(''), false)
  next.isOpen.value = false
  localStorage.removeItem('isUserUnsure')
  // The form is closed at this point, so the text mustn't be used up here; it appears on opening,
  // over the blank form that `begin` has set.
  takeEarlierWork()
  next.begin(homework(''))
  next.isOpen.value = true
  expect(next.content()).toBe('when the session ended |  |  | one')
})

test('another tab deletes only what it knows', async () => {
  // Two visits open at once over the same storage act as two tabs.
  const [tab, other] = [visit(homework('')), visit(homework(''))]
  await write(tab, (form) => (form.answers.one.answer = 'here'))
  await write(other, (form) => (form.answers.two.answer = 'there'))
  // Settles its whole form, with the first answer still empty. It hasn't seen `here`, so that has
  // to survive.
  other.settle(other.form.value)
  expect(visit(homework('', 'there')).content()).toBe('here | there |  | one')
})
