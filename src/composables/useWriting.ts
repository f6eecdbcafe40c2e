import {
  effectScope,
  getCurrentInstance,
  isRef,
  onScopeDispose,
  ref,
  toValue,
  watch,
  type MaybeRefOrGetter,
  type Ref,
} from 'vue'
import { onThisScreen } from '@/core/navigation/presence'
import { screenAddress } from '@/core/navigation/router'
import {
  afterSave,
  changesIn,
  copyOf,
  fieldsOf,
  isSame,
  newestOf,
  stillOpen,
  withLeave,
  withChanges,
  withFields,
  type Changes,
  type Together,
} from '@/core/session/changes'
import { keptWork, tellSent, trackWriting, waitOnScreen, type KeptWork } from '@/core/session/writing'
import { nameViewer } from '@/core/viewer'
import { isInCache } from './useKeptView'

interface WritingOptions<Form extends object> {
  /** Tells what is written, and for what, from all else, by ids and places: "homework 17". */
  name: MaybeRefOrGetter<string>
  /** What stands there until a record comes; or the place itself in which the form is held. */
  form: Form | Ref<Form>
  /** It waits for its writer until it is sent. Else it does so only when the app itself takes it away. */
  isLasting?: boolean
  /** Of a sheet: closing it gives up what doesn't last. */
  isOpen?: MaybeRefOrGetter<boolean>
  /** The record is only read now. What was changed waits beside it. */
  isLocked?: MaybeRefOrGetter<boolean>
  /** Fields that only change as one */
  together?: Together
  /** A field that is only chosen, such as which question is answered: alone it is no change. */
  choice?: string
  /** Gives changes their fields where these go by other names now. */
  follow?: (changes: Changes, record: object, before?: object) => Changes
}

/**
 * A form in which somebody writes: a set of changes over a record. An untouched field shows the record, a changed one
 * stays until the service has it, its writer gives it up, or a later visit finds something newer in its place.
 *
 *   const { form, show, settle } = useWriting({ name: `homework ${id}`, form: emptyForm(), isLasting: true })
 *   watch(record, () => show(toForm(record.value)), { immediate: true })
 *   async function send() {
 *     const sent = copyOf(form.value)
 *     await save(sent)
 *     settle(sent)
 *   }
 */
export function useWriting<Form extends object>(options: WritingOptions<Form>) {
  const { name, isLasting = false, isOpen = true, isLocked = false } = options
  const { together, choice, follow = (changes: Changes) => changes } = options
  const form = isRef(options.form) ? options.form : (ref(options.form) as Ref<Form>)
  const fields = (of: object) => fieldsOf(of, together)

  let record = copyOf(form.value)
  let changes: Changes = {}
  /** Where the work of this visit is kept; nothing before the visit has begun. */
  let kept: KeptWork | undefined
  let isRead = false
  let savedAt = 0
  /** An earlier text waits in its place, and nobody goes on from it now. */
  let isTaken = false
  /** Since the app has taken it away: is the screen still there? */
  let isHere: (() => boolean) | undefined
  /** Its writer has been led away: what is kept may be in other hands by now. */
  const isAway = () => !!isHere && !isHere()
  const screen = screenAddress()
  const part = getCurrentInstance()

  const unsent = () => (Object.keys(changes).every((field) => field === choice) ? {} : changes)

  const keepVisit = () => kept?.keep(withLeave(unsent(), Date.now()))
  /** What doesn't last is only kept for who goes on with the same visit. */
  function keep(isSameVisit = isHere?.()): void {
    if (isLasting) kept?.keep(unsent())
    else if (isSameVisit) keepVisit()
  }

  function note(): void {
    if (!kept || isRead) return
    const held = fields(form.value)
    const saved = fields(record)
    const latest = changesIn(held, saved, changes)
    if (JSON.stringify(latest) === JSON.stringify(changes)) return
    // Who takes a change back sees what has come since.
    const isOld = Object.keys(changes).some((field) => !latest[field] && !isSame(held[field], saved[field]))
    changes = latest
    keep()
    if (isOld) draw()
  }
  const noteIfOpen = () => toValue(isOpen) && note()

  function draw(): void {
    isRead = toValue(isLocked)
    if (isRead) return void (form.value = copyOf(record))
    const next = withChanges(record, changes)
    const shown = fields(next)
    // Nobody's text loses its blanks under their hands.
    const texts = Object.entries(fields(form.value)).filter(
      ([field, text]) => typeof text === 'string' && isSame(text, shown[field]),
    )
    form.value = withFields(next, Object.fromEntries(texts))
  }

  /** Goes on from what its writer has left there. */
  function takeUp(): void {
    if (!kept) return
    const earlier = stillOpen(follow(kept.read(), fields(record)), fields(record))
    changes = withLeave(newestOf(earlier, changes))
    kept.keep(isLasting ? changes : {})
  }

  /** Shows the record as the service had it when it was asked, with what is being written over it. */
  function show(latest: Form, askedAt = Date.now()): void {
    noteIfOpen()
    // It is something else that is written now.
    if (kept?.name !== toValue(name)) return begin(latest)
    // What was asked for before a save takes nothing back.
    if (askedAt < savedAt) return
    const before = fields(record)
    record = copyOf(latest)
    changes = follow(changes, fields(record), before)
    // Who writes goes on with the same question.
    if (choice && !isRead && Object.keys(unsent()).length)
      Object.assign(changes, changesIn({ [choice]: fields(form.value)[choice] }, fields(record)))
    draw()
  }

  /** Another visit: only what was kept before is still there. Where nobody `goesOn` from that, it waits. */
  function begin(start: Form, goesOn = true): void {
    kept = keptWork(toValue(name))
    isHere = undefined
    savedAt = 0
    isTaken = !goesOn
    record = copyOf(start)
    changes = {}
    if (goesOn) takeUp()
    draw()
    void nameViewer()
  }

  function accept(sent: object, after: object): void {
    note()
    savedAt = Date.now()
    const held = fields(withChanges(record, changes))
    record = withFields(record, fields(after))
    changes = afterSave(held, fields(sent), fields(record), changes)
    // What was kept of it goes, also when its writer has left meanwhile.
    keep(!!isHere)
    draw()
  }

  /** The service has accepted `sent`, all of the form or some of its fields, and has `after` in their place. */
  function settle(sent: object, after = sent): void {
    accept(sent, after)
    if (kept && !isLasting) tellSent(kept, sent, after)
  }

  /** Its writer gives up what was changed, or nothing can be changed any more. */
  function giveUp(): void {
    changes = {}
    kept?.keep({})
    draw()
  }

  watch(form, noteIfOpen, { deep: true })
  watch(
    () => toValue(isLocked),
    () => {
      note()
      draw()
    },
    { flush: 'sync' },
  )
  // A sheet that the page takes away while it sends still closes when the service has answered.
  effectScope(true).run(() =>
    watch(
      () => toValue(isOpen),
      (opens) => {
        if (opens) return
        note()
        if (isLasting || isAway()) return
        changes = {}
        kept?.keep({})
      },
      { flush: 'sync' },
    ),
  )

  function keepForReturn(): void {
    if (!toValue(isOpen)) return
    note()
    isHere = onThisScreen()
    keepVisit()
  }
  const stopTracking = trackWriting({
    screen,
    getWriter: () => kept?.writer,
    keep: keepForReturn,
    isAtRisk: () => !isLasting && !isHere && !isTaken,
    resume() {
      if (isLasting || !isHere) return
      isHere = undefined
      // Its host keeps it.
      if (!kept) return
      // Another form may have taken it up meanwhile.
      if (kept.isHeld()) kept.keep({})
      else giveUp()
    },
    handOver() {
      if (!kept) return
      kept = keptWork(kept.name)
      isHere = undefined
      // What waits for a closed form does so until it opens.
      if (!toValue(isOpen)) return
      takeUp()
      draw()
    },
    takeSent(work, sent, after) {
      const isSameWork = kept !== work && kept?.name === work.name && kept.writer === work.writer
      if (isSameWork && !isAway()) accept(sent, after)
    },
  })
  onScopeDispose(() => {
    stopTracking()
    // The view cache drops screens that were left before.
    if (isLasting || screen !== screenAddress() || isInCache(part)) return
    // Its writer is still there: the page itself takes it away.
    keepForReturn()
    // What closes or settles it now counts wherever its writer has gone.
    isHere = () => true
    if (kept && Object.keys(unsent()).length) waitOnScreen(screen, kept)
  })

  return { form, begin, show, settle, giveUp, isChanged: () => !isRead && Object.keys(unsent()).length > 0 }
}

export type Writing<Form extends object> = ReturnType<typeof useWriting<Form>>
