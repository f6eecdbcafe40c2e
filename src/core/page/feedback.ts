// Messages over the screen. The UI kit shows one toast at a time; these wrappers see to it that a
// loading toast always ends and never takes a newer message with it, and that a question always settles.
import {
  closeToast,
  showToast,
  showLoadingToast,
  setToastDefaultOptions,
  type ToastWrapperInstance,
} from 'vant/es/toast'
import 'vant/es/toast/style/index'
import { onThisScreen, whenScreenIsLeft } from '@/core/navigation/presence'
import { settleMissingFile } from '@/platform/ownFiles'
import type { Question } from './dialogs'
import { FIRST_TAPS_MS, whenIdle } from './idle'

// Screen readers say what appears in a place that they know already.
const heard = document.createElement('div')
heard.setAttribute('aria-live', 'polite')
document.body.append(heard)

const HEARD_MS = 2000
/**
 * Says to those who hear the page what others see come. It stands in an attribute: as a text, searches would find it
 * twice.
 */
export function announce(text: string): void {
  const words = document.createElement('p')
  words.className = 'announced'
  words.dataset.text = text
  heard.append(words)
  setTimeout(() => words.remove(), HEARD_MS)
}

/** The kit's toasts take themselves for dialogs and hold the keyboard up. */
const SILENT_FRAME = { role: 'none', tabindex: -1 }

// Messages stand in what is in sight: not behind an on-screen keyboard, nor above what it has pushed up.
const view = window.visualViewport
function followView() {
  heard.style.setProperty('--view-top', `${view!.offsetTop}px`)
  heard.style.setProperty('--view-height', `${view!.height}px`)
}
view?.addEventListener('resize', followView)
view?.addEventListener('scroll', followView)

// Above every popup. Words stay whole.
setToastDefaultOptions({ zIndex: 10000, wordBreak: 'break-word', teleport: heard, ...SILENT_FRAME })

/** What blocks the page, by the text under its spinner */
let loading: { text: string } | undefined
/** What stands in the spinner's place until it has been read */
let message: ToastWrapperInstance | undefined

function showSpinner(): void {
  message = undefined
  if (loading) showLoadingToast({ message: loading.text, duration: 0, forbidClick: true })
}

/** What has worked says so with a check. At the top, a message leaves the words in sight that it is about. */
export function toast(
  text: string | undefined,
  icon?: 'success' | 'fail',
  position: 'middle' | 'top' = 'middle',
): void {
  if (!text) return
  message = showToast({
    message: text,
    type: icon ?? 'text',
    position,
    forbidClick: !!loading,
    onClose: showSpinner,
  })
}

let endLoading = () => {}
whenScreenIsLeft(() => endLoading())

/**
 * Blocks taps under a spinner until the returned function is called or the screen is left. Messages that come meanwhile
 * are shown, and lift nothing.
 */
export function showLoading(text = ''): () => void {
  const isCovered = !!loading && !!message
  const mine = (loading = { text })
  if (!isCovered) showSpinner()
  const close = () => {
    if (mine !== loading) return
    loading = undefined
    if (message) message.open({ forbidClick: false })
    else closeToast()
  }
  endLoading = close
  return close
}

const loadQuestions = () => import('./dialogs')

/** Loads what draws the questions, before the network can be gone or a release has taken it away. */
export const prepareQuestions = () =>
  whenIdle(() => void loadQuestions().catch(settleMissingFile), FIRST_TAPS_MS)

async function show(question: Question, hasChoice: boolean): Promise<boolean | undefined> {
  const isHere = onThisScreen()
  const questions = await loadQuestions().catch(() => undefined)
  return isHere() ? questions?.showQuestion(question, hasChoice) : undefined
}

/** Asks the user. Going back answers neither yes nor no, and neither does another screen. */
export const askConfirm = (question: Question) => show(question, true)

/** Tells the user something that needs an answer of one button. */
export async function tell(notice: Omit<Question, 'cancelText'>): Promise<void> {
  await show(notice, false)
}
