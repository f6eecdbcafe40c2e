import { reactive } from 'vue'
import { showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import { refusalText } from '../api'
import type { MentorMessage } from '../types'
import { isRefused, type MentorState } from './state'

type IdField = 'favoriteId' | 'ahaId'

interface TurnMark<Id extends IdField> {
  idField: Id
  add: (turn: { conversationId: string; turnId: string }) => Promise<{ [field in Id]?: string }>
  cancel: (id: string) => Promise<unknown>
  isMarked: (message: MentorMessage) => boolean
  /** What a message says with this id, or without one. */
  fieldsOf: (id: string | null) => Partial<MentorMessage>
}

/** A mark that the user gives to an answer and takes back. */
export function useTurnMark<Id extends IdField>(state: MentorState, mark: TurnMark<Id>) {
  /** Turns whose request runs. */
  const pendingTurns = reactive(new Set<string>())

  async function change(message: MentorMessage, conversationId: string): Promise<string | null> {
    const id: string | null = message[mark.idField]
    if (mark.isMarked(message)) {
      if (!id) throw new Error(`The answer has no ${mark.idField}`)
      await mark.cancel(id)
      return null
    }
    const added = (await mark.add({ conversationId, turnId: message.turnId }))[mark.idField]
    if (!added) throw new Error(`The reply has no ${mark.idField}`)
    return added
  }

  async function toggle(message: MentorMessage): Promise<void> {
    const { turnId } = message
    const { conversationId } = state
    if (!turnId || !conversationId || isRefused(state, 'handleAnswer') || pendingTurns.has(turnId)) return
    const isOnShow = () => !state.isGone && conversationId === state.conversationId
    pendingTurns.add(turnId)
    try {
      const id = await change(message, conversationId)
      // The list may have been loaded anew.
      const current = state.msglist.find((one) => one.turnId === turnId)
      if (isOnShow() && current) Object.assign(current, mark.fieldsOf(id))
    } catch (error) {
      if (isOnShow()) showFailure(error, refusalText(error, t('app.failed_4')))
    } finally {
      pendingTurns.delete(turnId)
    }
  }

  return { pendingTurns, toggle }
}
