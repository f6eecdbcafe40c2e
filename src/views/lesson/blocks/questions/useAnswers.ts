import { reactive } from 'vue'
import { showFailure } from '@/core/service/results'

/**
 * Saves the answers of a block. Those to one question go out one after the other, so that the last one counts.
 * One that couldn't be saved is in `unsaved` until it is sent again.
 */
export function useAnswers() {
  const queues = new Map<string, Promise<boolean>>()
  const unsaved = reactive(new Map<string, () => Promise<void>>())

  /** Resolves with whether all went well; `send` also does what follows on that. */
  function save(question: string, send: () => Promise<void>): Promise<boolean> {
    unsaved.delete(question)
    const saving = (queues.get(question) ?? Promise.resolve()).then(async () => {
      try {
        await send()
        return true
      } catch (error) {
        if (queues.get(question) === saving) unsaved.set(question, send)
        showFailure(error)
        return false
      }
    })
    queues.set(question, saving)
    return saving
  }

  /** Sends again what isn't saved yet. */
  const retry = () => Promise.all([...unsaved].map(([question, send]) => save(question, send)))

  /** Saves an answer together with those before it that couldn't be saved. */
  async function saveWithOthers(question: string, send: () => Promise<void>): Promise<boolean> {
    const saves = await Promise.all([save(question, send), retry()])
    return saves.flat().every(Boolean)
  }

  return { save, saveWithOthers, retry, unsaved }
}
