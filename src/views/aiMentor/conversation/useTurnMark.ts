import { reactive } from 'vue'
import { showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import { refusalText } from '../api'
import type { MentorMessage } from '../types'
import { isRefused, type MentorState } from './state'

type IdField = 'favoriteId' | 'ahaId'

interface TurnMark<Id extends IdField> {
  idField: Id
  add: (turn: { conversationId: string; turnId: string }) => Promise<{ [field in Id]?: string } | null>
  cancel: (id: string) => Promise<unknown>
  isMarked: (message: MentorMessage) => boolean
  /** What a message says with this id, or without one. */
  fieldsOf: (id: string | null) => Partial<MentorMessage>
}

/** A mark that the user gives to an answer and takes back. */
export function useTurnMark<Id extends IdField>(state: MentorState, mark: TurnMark<Id>) {
  /** Turns whose request runs. */
  const pendingTurns = reactive(new Set<string>())

  /** Resolves with the mark's id, null when it is taken back, or nothing when the service never told the id. */
  async function change(message: MentorMessage, conversationId: string): Promise<string | null | undefined> {
    const id: string | null = message[mark.idField]
    if (!mark.isMarked(message)) {
      const reply = await mark.add({ conversationId, turnId: message.turnId })
      return reply?.[mark.idField] || undefined
    }
    if (!id) return undefined
    await mark.cancel(id)
    return null
  }

  async function toggle(message: MentorMessage): Promise<void> {
    const { turnId } = message
    const { conversationId } = state
    if (!turnId || !conversationId || isRefused(state, 'handleAnswer') || pendingTurns.has(turnId)) return
    const isOnShow = () => !state.isGone && conversationId === state.conversationId
    function tellFailure(error?: unknown) {
      if (isOnShow()) showFailure(error, refusalText(error, t('app.failed_4')))
    }
    pendingTurns.add(turnId)
    try {
      const id = await change(message, conversationId)
      if (id === undefined) return tellFailure()
      // The list may have been loaded anew.
      const current = state.msglist.find((one) => one.turnId === turnId)
      if (isOnShow() && current) Object.assign(current, mark.fieldsOf(id))
    } catch (error) {
      tellFailure(error)
    } finally {
      pendingTurns.delete(turnId)
    }
  }

  return { pendingTurns, toggle }
}
