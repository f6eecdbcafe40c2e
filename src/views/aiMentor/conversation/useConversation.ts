// Which conversation is on show: loaded, begun anew, or named by the link that opened the screen.
import { onBeforeUnmount, ref } from 'vue'
import { useRoute } from 'vue-router'
import { useKeptView } from '@/composables/useKeptView'
import { useNetworkReturn } from '@/composables/useNetworkReturn'
import { toast } from '@/core/page/feedback'
import { showFailure, isRefusal } from '@/core/service/results'
import { t, type CatalogKey } from '@/i18n'
import { createConversation, getConversation } from '../api'
import { listOf } from '../report/report'
import { messageOfTurn } from './messages'
import { isRefused, type MentorState } from './state'

interface Neighbours {
  scrollMessageListToBottom: () => void
  handleOnLocateConversationTurn: (turnId: string) => Promise<void>
}

export function useConversation(state: MentorState, neighbours: Neighbours) {
  const route = useRoute()
  /** Points the user to the text box, where a review begins. */
  const startReviewGuiding = ref(false)
  // The address may still say startReview=1 when the view is shown again, which must not begin
  // another conversation.
  let hasStartedReview = false
  /** A text that was kept brings its conversation along, which may not be the one in the address. */
  let keptConversation = state.conversationId

  function tellFailure(error: unknown, text: CatalogKey): void {
    if (!state.isGone) showFailure(error, t(text))
  }

  /** Shows what the service has of the conversation; false when that fails or the turn isn't there. */
  async function getConversationDetail(turnId = ''): Promise<boolean> {
    // The handlers here that change the id ask isRefused first, which says no while
    // conversationDetailLoading is set. That keeps the id steady until the reply is in.
    const { conversationId } = state
    state.conversationDetailLoading = true
    state.conversationDetailReady = false
    state.conversationUnanswered = false
    try {
      const turns = listOf((await getConversation(conversationId))?.turns)
      // Leaves conversationDetailReady false, so prepareConversation loads the conversation once
      // more, without the turn, before a message goes out.
      if (turnId && !turns.some((turn) => turn.turnId === turnId)) {
        if (!state.isGone) toast('未找到这条对话内容，可能已被删除')
        return false
      }
      state.msglist = turns.map(messageOfTurn)
      state.conversationDetailReady = true
      // With a turn to find, the caller moves the list there instead.
      if (!turnId) neighbours.scrollMessageListToBottom()
      return true
    } catch (error) {
      // A refusal is an answer too; only without one does handleOnReloadConversation try again.
      state.conversationUnanswered = !isRefusal(error)
      tellFailure(error, 'app.chatfailedtoloadReselectit')
      return false
    } finally {
      state.conversationDetailLoading = false
    }
  }

  function handleOnReloadConversation(): void {
    if (!state.conversationUnanswered || isRefused(state, 'changeConversation')) return
    // The link may name an answer.
    const isLinked = route.query.conversationId === state.conversationId
    // Going through the route brings back the turnId of the link, which a plain load would leave
    // out.
    void (isLinked ? handleOnMentorRoute() : getConversationDetail())
  }
  useNetworkReturn(handleOnReloadConversation)

  async function handleOnNewConversation(): Promise<void> {
    if (isRefused(state, 'changeConversation')) return
    // A loaded conversation in which the user has written nothing serves as the new one. Messages
    // from the mentor don't count.
    const isUnused = state.conversationDetailReady && !state.msglist.some(({ flow }) => flow === 'out')
    if (state.conversationId && isUnused) {
      state.historyConversationDialog = false
      return
    }
    state.conversationCreating = true
    try {
      const conversationId = (await createConversation())?.conversationId
      if (!conversationId) return tellFailure(undefined, 'app.chatnotcreatedTryagain')
      // With no messages on show the draft stays, as when the first message sent has to create its
      // conversation.
      if (state.msglist.length) {
        state.msglist = []
        state.text = ''
      }
      state.conversationId = conversationId
      state.conversationUnanswered = false
      state.conversationDetailReady = true
      state.historyConversationDialog = false
    } catch (error) {
      tellFailure(error, 'app.chatnotcreatedTryagain')
    } finally {
      state.conversationCreating = false
    }
  }

  function handleOnSelectConversationItem(conversationId: string): void {
    if (isRefused(state, 'changeConversation')) return
    state.historyConversationDialog = false
    // One that isn't ready is loaded again, even if it is the same.
    if (conversationId === state.conversationId && state.conversationDetailReady) return
    state.conversationId = conversationId
    state.msglist = []
    void getConversationDetail()
  }

  /** Before a message is sent; says whether there is a conversation for it. */
  async function prepareConversation(): Promise<boolean> {
    if (!state.conversationId) await handleOnNewConversation()
    else if (!state.conversationDetailReady) await getConversationDetail()
    // One flag answers for both ways: creating sets it on success, and loading clears it first and
    // sets it once the turns are in.
    return state.conversationDetailReady
  }

  async function handleOnMentorRoute(): Promise<void> {
    if (isRefused(state, 'changeConversation')) return
    const { fullPath } = route
    // The kept conversation replaces the whole query, so a turnId or startReview in the address is
    // passed over this once. It is used up only after the refusal check above.
    const query = keptConversation ? { conversationId: keptConversation } : route.query
    keptConversation = ''
    if (query.startReview === '1') return handleOnStartReview()
    const { conversationId = state.conversationId, turnId = '' } = query
    // A parameter that is repeated in the address arrives as an array, and one without a value as
    // null.
    if (typeof conversationId !== 'string' || typeof turnId !== 'string' || !conversationId) return
    const isSame = conversationId === state.conversationId
    // Showing the view again costs no request when its conversation is loaded and no turn is asked
    // for.
    if (isSame && state.conversationDetailReady && !turnId) return
    state.conversationId = conversationId
    const isLoaded = await getConversationDetail(turnId)
    // What is still on show belongs to another conversation.
    if (!isLoaded && !isSame) state.msglist = []
    // If the address changed during the load, the turn is no longer the one wanted, and the list
    // isn't moved to it.
    if (isLoaded && turnId && route.fullPath === fullPath) {
      await neighbours.handleOnLocateConversationTurn(turnId)
    }
  }

  async function handleOnStartReview(): Promise<void> {
    if (hasStartedReview) return
    hasStartedReview = true
    await handleOnNewConversation()
    startReviewGuiding.value = !!state.conversationId
  }

  useKeptView({ onShow: handleOnMentorRoute, onHide: () => (startReviewGuiding.value = false) })
  onBeforeUnmount(() => (state.isGone = true))

  return {
    startReviewGuiding,
    getConversationDetail,
    handleOnReloadConversation,
    handleOnNewConversation,
    handleOnSelectConversationItem,
    prepareConversation,
  }
}
