// What the parts of the mentor's screen share, and what they refuse while something else is under way.
import { reactive } from 'vue'
import type { MentorMessage } from '../types'

export function createMentorState() {
  return reactive({
    /** The conversation on show, to which messages are sent; empty when there is none yet. */
    conversationId: '',
    /** The text in the box, as typed. */
    text: '',
    msglist: [] as MentorMessage[],
    /** The screen has been closed for good: late replies change and say nothing. */
    isGone: false,

    conversationCreating: false,
    conversationDetailLoading: false,
    /** The service hasn't said what is in the conversation. */
    conversationUnanswered: false,
    /** `msglist` is what the service has of the conversation. */
    conversationDetailReady: false,
    /** An answer arrives or is still being typed. */
    messageLoading: false,
    voiceInputActive: false,

    historyConversationDialog: false,
    renameConversationDialog: false,
    changeAiMentorDialog: false,
  })
}

export type MentorState = ReturnType<typeof createMentorState>

/** An answer or a report is on its way. */
export const messageReplyPending = ({ messageLoading, msglist }: MentorState) =>
  messageLoading || msglist.some(({ assessmentReportLoading }) => assessmentReportLoading)

const isChanging = (state: MentorState) => state.conversationCreating || state.conversationDetailLoading

const REFUSALS = {
  send: (state: MentorState) => isChanging(state) || messageReplyPending(state) || state.voiceInputActive,
  /** Showing another conversation, or the same one anew: an answer that is being typed would be lost. */
  changeConversation: (state: MentorState) => isChanging(state) || state.messageLoading,
  openProfile: (state: MentorState) => isChanging(state) || messageReplyPending(state),
  /** Keeping an answer, giving it an Aha, reading it aloud. */
  handleAnswer: isChanging,
  write: (state: MentorState) =>
    isChanging(state) ||
    state.historyConversationDialog ||
    state.renameConversationDialog ||
    state.changeAiMentorDialog,
}

/** Does something that is under way forbid this now? */
export const isRefused = (state: MentorState, action: keyof typeof REFUSALS) => REFUSALS[action](state)
