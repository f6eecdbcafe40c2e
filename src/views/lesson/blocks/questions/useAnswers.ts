import { reactive } from 'vue'
import { showFailure } from '@/core/service/results'

/**
 * Saves the answers of a block. Those to one question go out one after the other, so that the last one counts.
 * One that couldn't be saved is in `unsaved` until it is sent again. `whenAllSaved` is called when a save has left no
 * answer under way or unsaved; the block may be gone by then.
 */
export function useAnswers(whenAllSaved = () => {}) {
  /** The last answer to each question that is under way */
  const queues = new Map<string, Promise<void>>()
  const unsaved = reactive(new Map<string, () => Promise<void>>())

  /** Resolves when the answer is saved or has failed; `send` also does what follows on that. */
  function save(question: string, send: () => Promise<void>): Promise<void> {
    unsaved.delete(question)
    const isLast = () => queues.get(question) === saving
    const saving = (queues.get(question) ?? Promise.resolve()).then(async () => {
      try {
        await send()
      } catch (error) {
        if (isLast()) unsaved.set(question, send)
        showFailure(error)
      }
      if (isLast()) queues.delete(question)
      if (!queues.size && !unsaved.size) whenAllSaved()
    })
    queues.set(question, saving)
    return saving
  }

  /** Sends again what isn't saved yet. */
  const retry = () => Promise.all([...unsaved].map(([question, send]) => save(question, send)))

  return { save, retry, unsaved }
}
