// A question to the mentor, and its answer as it arrives and is typed out.
import { getCurrentInstance } from 'vue'
import { isInCache } from '@/composables/useKeptView'
import { announce } from '@/core/page/feedback'
import { t } from '@/i18n'
import { streamMentorAnswer } from '../api'
import { toPlain } from '../markdown'
import type { MentorMessage } from '../types'
import { createMessage } from './messages'
import { isRefused, type MentorState } from './state'
import { conversationIdOf, getAiMentorStreamText, readPayload, turnFieldsOf } from './streamPayload'
import { useTyping } from './useTyping'

interface Neighbours {
  /** Resolves with whether there is a conversation to send to. */
  prepareConversation: () => Promise<boolean>
  getHistoryList: () => void
  /**
   * Can be called more than once for one answer: each payload that arrives while the turn is an
   * artifact without a report error calls it again.
   */
  startAssessmentReportPolling: (message: MentorMessage) => void
  failAssessmentReport: (message: MentorMessage) => void
  scrollMessageListToBottom: () => void
  followTyping: () => void
}

export function useStream(state: MentorState, neighbours: Neighbours) {
  // Vue gives the instance only while setup runs, so it is kept here for the check in `ask`, which
  // comes after several waits.
  const view = getCurrentInstance()
  // Set by `ask` before the request starts. The typing callback, `receive` and
  // `handleOnBrokenStream` all write to it, so only one stream may run at a time.
  let answer: MentorMessage
  const { pushAiMentorTypingText, finishAiMentorTyping, stopAiMentorTyping } = useTyping((sign) => {
    answer.thinking = false
    answer.text += sign
    neighbours.followTyping()
  })

  async function sendMessage(): Promise<void> {
    const text = state.text.trim()
    if (!text || isRefused(state, 'send') || !(await neighbours.prepareConversation())) return
    // Emptied only once a conversation is ready: after a refusal the user still has the words in
    // the field.
    state.text = ''
    await ask(text)
  }

  async function ask(message: string): Promise<void> {
    // Looked up before the push below, since the new question would itself count as outgoing.
    const isFirst = !state.msglist.some(({ flow }) => flow === 'out')
    state.messageLoading = true
    state.msglist.push(
      createMessage({ flow: 'out', text: message }),
      createMessage({ flow: 'in', thinking: true, streamReplyComplete: false }),
    )
    // Taken back out of the list: from a reactive list this is Vue's proxy, whose changes are
    // drawn, unlike those of the raw object.
    answer = state.msglist[state.msglist.length - 1]!
    neighbours.scrollMessageListToBottom()
    try {
      await streamMentorAnswer({ message, conversationId: state.conversationId }, receive)
      if (state.isGone) return
      if (answer.assessmentReportLoading && !answer.assistantTurnId) neighbours.failAssessmentReport(answer)
      // Resolves at once when the queue is empty, as after an artifact. If the component unmounts
      // during the wait, it never resolves and nothing below runs.
      await finishAiMentorTyping()
      Object.assign(answer, { thinking: false, streamReplyComplete: true })
      // Whole: nobody wants to hear it sign by sign.
      if (answer.text && !isInCache(view)) announce(toPlain(answer.text))
    } catch {
      handleOnBrokenStream()
    }
    state.messageLoading = false
    if (isFirst && !answer.streamReplyFailed) neighbours.getHistoryList()
  }

  function receive(text: string): void {
    if (state.isGone) return
    const payload = readPayload(text)
    state.conversationId = conversationIdOf(payload) || state.conversationId
    Object.assign(answer, turnFieldsOf(payload, answer))
    if (answer.turnKind !== 'artifact') return pushAiMentorTypingText(getAiMentorStreamText(payload))
    stopAiMentorTyping()
    if (!answer.assessmentReportError) neighbours.startAssessmentReportPolling(answer)
  }

  function handleOnBrokenStream(): void {
    // Must come before the error text is set, or characters still queued would be typed onto its
    // end.
    stopAiMentorTyping()
    // The service is making the report all the same.
    if (answer.turnKind === 'artifact' && answer.assistantTurnId) answer.streamReplyComplete = true
    else {
      Object.assign(answer, {
        text: t('app.sendfailedTryagain'),
        thinking: false,
        streamReplyFailed: true,
        assessmentReportLoading: false,
      })
    }
    neighbours.scrollMessageListToBottom()
  }

  /** Asks the question of a failed answer once more, in place of both. */
  async function handleOnRetry(failed: MentorMessage): Promise<void> {
    if (isRefused(state, 'send')) return
    // Relies on `ask` having pushed the question right before its answer: for a failed answer at
    // index 5, entries 4 and 5 go, and the first of them is the question.
    const [question] = state.msglist.splice(state.msglist.indexOf(failed) - 1, 2)
    await ask(question!.text)
  }

  return { sendMessage, handleOnRetry }
}
