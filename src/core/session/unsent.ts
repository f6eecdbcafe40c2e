// What the user has written and not sent yet. It outlives the screen and the page, until it is sent or the
// service has something newer.
import { beforeReload } from '@/platform/reload'
import { storage } from '@/platform/storage'
import { markOf } from './outsideSession'

interface Kept<Base, Value> {
  /** What the service had when it was written. */
  base: Base
  value: Value
  /** The mark of the session in which it was written. */
  session?: string
}

export function sessionMark(): string | undefined {
  const token = storage.get('token')
  return token && markOf(token)
}

/**
 * A link can bring a session together with the name of somebody else. Until the service has said who the user is, only
 * what was written in this very session is theirs.
 */
export const isOwnWork = (session: string | undefined) =>
  !storage.get('isUserUnsure') || session === sessionMark()

/** Whose work it is: it stays with who has begun it, also when the session ends. */
const currentWriter = () => ({ id: storage.get('userInfo')?.userId ?? '', session: sessionMark() })

/** What guests have written on this page: it is theirs who sign in next. */
const guestWork = new Set<string>()

function keptStore<Base, Value>(name: string, writer = currentWriter()) {
  const key = `unsent ${name} ${writer.id}` as const
  return {
    read() {
      const kept = storage.get(key) as Kept<Base, Value> | undefined
      return kept && isOwnWork(kept.session) ? kept : undefined
    },
    keep(kept: Kept<Base, Value>) {
      storage.set(key, { ...kept, session: writer.session })
      if (!writer.id) guestWork.add(name)
    },
    forget: () => storage.remove(key),
  }
}

/** Hands over what the guest of this page has written, who has signed in now. */
export function takeGuestWork(): void {
  for (const name of guestWork) {
    const guest = keptStore(name, { id: '', session: undefined })
    const kept = guest.read()
    if (kept) keptStore(name).keep(kept)
    guest.forget()
  }
  guestWork.clear()
}

const writings = new Set<() => void>()

/** Keeps what is being written, before the app itself leads away from it: to a sign-in, or by loading the page anew. */
export const keepWritings = () => writings.forEach((keep) => keep())
beforeReload(keepWritings)

/**
 * A text that lasts as long as its field, unless the app itself leads away from it. `getName` says what is written
 * and for what; `getWriting` gives what `keepWritings` keeps, or nothing. Components call `useUnsent`.
 */
export function trackWriting<Writing>(
  getName: () => string,
  getWriting: () => Writing | undefined,
  whenKept: () => void = () => {},
) {
  const writer = currentWriter()
  const store = () => keptStore<null, Writing>(getName(), writer)
  function keep() {
    const value = getWriting()
    if (value === undefined) return
    store().keep({ base: null, value })
    whenKept()
  }
  writings.add(keep)
  return {
    /** What was kept, once: from now on it is in the field. */
    take(): Writing | undefined {
      const kept = store().read()
      if (kept) store().forget()
      return kept?.value
    },
    forget: () => store().forget(),
    stop: () => void writings.delete(keep),
  }
}

/** `name` says what is written and for what, such as "minutes 17"; `base` what the service has of it. */
export function unsent<Value>(name: string, base: unknown) {
  const store = keptStore<string, Value>(name)
  const ground = JSON.stringify(base) ?? ''
  return {
    read(): Value | undefined {
      const kept = store.read()
      return kept?.base === ground ? kept.value : undefined
    },
    keep: (value: Value) => store.keep({ base: ground, value }),
    forget: store.forget,
  }
}

/** Answers by their questions, with what else is handed in beside them. */
export interface AnswerForm<Answer> {
  answers: Record<string, Answer>
}

type Texts = Record<string, string>
/** Gives each answer its question where these have changed. */
export type FollowQuestions = <Answer>(
  answers: Record<string, Answer>,
  questions: string[],
) => Record<string, Answer>

/**
 * The same for answers to questions, which may change one by one: each is kept as long as its question is there and
 * the service has nothing newer to it. `saved` is the form as the service has it; `textOf` an answer's text.
 */
export function unsentAnswers<Answer, Form extends AnswerForm<Answer>>(
  name: string,
  saved: Form,
  textOf: (answer: Answer) => string,
  follow: FollowQuestions = (answers) => answers,
) {
  const store = keptStore<Texts, Form>(name)
  const textsOf = ({ answers }: Form): Texts =>
    Object.fromEntries(Object.entries(answers).map(([question, answer]) => [question, textOf(answer)]))
  let texts = textsOf(saved)

  return {
    /** The form with what was written and not sent. */
    addTo(form: Form): Form {
      const kept = store.read()
      if (!kept) return form
      const questions = Object.keys(texts)
      const base = follow(kept.base, questions)
      const written = follow(kept.value.answers, questions)
      const answers = Object.entries(form.answers).map(([question, answer]) => [
        question,
        base[question] === texts[question] ? (written[question] ?? answer) : answer,
      ])
      const isSameTask = JSON.stringify(kept.base) === JSON.stringify(texts)
      return { ...form, ...(isSameTask && kept.value), answers: Object.fromEntries(answers) }
    },
    keep: (form: Form) => store.keep({ base: texts, value: form }),
    /** The service has the form now: what is written next comes after it. */
    settle(form: Form) {
      texts = textsOf(form)
      store.forget()
    },
    forget: store.forget,
  }
}
