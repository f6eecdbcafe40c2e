// Messages over the screen. The UI kit shows one toast at a time; these wrappers see to it that a
// loading toast always ends and never takes a newer message with it, and that a question always settles.
import { closeToast, showToast, showLoadingToast, setToastDefaultOptions } from 'vant/es/toast'
import 'vant/es/toast/style/index'
import type { Question } from './dialogs'

// Screen readers say what appears in a place that they know already.
const heard = document.createElement('div')
heard.setAttribute('aria-live', 'polite')
document.body.append(heard)
/** The kit's toasts take themselves for dialogs and hold the keyboard up. */
const SILENT_FRAME = { role: 'none', tabindex: -1 }

// Above every popup. Words stay whole.
setToastDefaultOptions({ zIndex: 10000, wordBreak: 'break-word', teleport: heard, ...SILENT_FRAME })

let shown = 0

/** What has worked says so with a check. */
export function toast(message: string | undefined, icon?: 'success' | 'fail'): void {
  if (!message) return
  shown++
  showToast({ message, type: icon ?? 'text', position: 'top' })
}

/** Blocks taps under a spinner until the returned function is called. */
export function showLoading(message = ''): () => void {
  const mine = ++shown
  showLoadingToast({ message, duration: 0, forbidClick: true })
  return () => {
    if (mine === shown) closeToast()
  }
}

/** Asks the user. Going back answers neither yes nor no. */
export async function askConfirm(question: Question): Promise<boolean | undefined> {
  const { showQuestion } = await import('./dialogs')
  return showQuestion(question, true)
}

/** Tells the user something that needs an answer of one button. */
export async function tell(notice: Omit<Question, 'cancelText'>): Promise<void> {
  const { showQuestion } = await import('./dialogs')
  await showQuestion(notice, false)
}
