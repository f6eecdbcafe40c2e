// Messages over the screen. The UI kit shows one toast at a time; these wrappers see to it that a
// loading toast always ends and never takes a newer message with it, and that a question always settles.
import type { VNode } from 'vue'
import { closeToast, showToast, showLoadingToast, setToastDefaultOptions } from 'vant/es/toast'
import 'vant/es/toast/style/index'

// Above every popup. Words stay whole.
setToastDefaultOptions({ zIndex: 10000, wordBreak: 'break-word' })

let shown = 0

export function toast(message: string | undefined, icon?: 'success' | 'fail'): void {
  if (!message) return
  shown++
  showToast({ message, icon })
}

/** Blocks taps under a spinner until the returned function is called. */
export function showLoading(message = ''): () => void {
  const mine = ++shown
  showLoadingToast({ message, duration: 0, forbidClick: true })
  return () => {
    if (mine === shown) closeToast()
  }
}

export interface Question {
  title?: string
  /** A text, or what draws one with markup. */
  message?: string | (() => VNode)
  confirmText?: string
  cancelText?: string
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
