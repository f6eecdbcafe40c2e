// What the user has written and not sent yet. It outlives the screen and the page, until it is sent or the
// service has something newer.
import { storage } from '@/platform/storage'
import { readUserInfo } from './session'

interface Kept<Base, Value> {
  /** What the service had when it was written. */
  base: Base
  value: Value
}

function keptStore<Base, Value>(name: string) {
  const key = `unsent ${name} ${readUserInfo().userId ?? ''}` as const
  return {
    read: () => storage.get(key) as Kept<Base, Value> | undefined,
    keep: (kept: Kept<Base, Value>) => storage.set(key, kept),
    forget: () => storage.remove(key),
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

/**
 * The same for answers to questions, which may change one by one: each is kept as long as its question is there and
 * the service has nothing newer to it. `saved` is the form as the service has it; `textOf` an answer's text.
 */
export function unsentAnswers<Answer, Form extends AnswerForm<Answer>>(
  name: string,
  saved: Form,
  textOf: (answer: Answer) => string,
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
      const isAsBefore = (question: string) => kept.base[question] === texts[question]
      const answers = Object.entries(form.answers).map(([question, answer]) => [
        question,
        isAsBefore(question) ? (kept.value.answers[question] ?? answer) : answer,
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
