// Questions and notices in the UI kit's dialog; loaded with the first of them.
import type { VNode } from 'vue'
import { closeDialog, showDialog, type DialogOptions } from 'vant/es/dialog'
import 'vant/es/dialog/style/index'
import { addBackStep } from '@/core/navigation/backSteps'
import { holdFocus } from './focus'

export interface Question {
  title?: string
  /** A text, or what draws one with markup. */
  message?: string | (() => VNode)
  /** Where a message of several lines begins. */
  messageAlign?: 'left' | 'center'
  confirmText?: string
  cancelText?: string
}

let leaveOpen = () => {}

/** Resolves with the answer; with none when the user goes back or something newer is asked. */
export function showQuestion(question: Question, showCancelButton: boolean): Promise<boolean | undefined> {
  // The kit has one dialog for all.
  leaveOpen()
  return new Promise((resolve) => {
    const settle = (answer?: boolean) => {
      leaveOpen = () => {}
      giveUpStep()
      giveFocusBack()
      resolve(answer)
    }
    leaveOpen = () => {
      closeDialog()
      settle()
    }
    const options: DialogOptions & Record<string, unknown> = {
      title: question.title,
      message: question.message,
      messageAlign: question.messageAlign,
      confirmButtonText: question.confirmText,
      cancelButtonText: question.cancelText,
      showCancelButton,
      closeOnPopstate: false,
      // Escape goes back, as everywhere, and Enter presses the button that has the focus.
      keyboardEnabled: false,
      // The kit names the dialog by an element that doesn't exist.
      'aria-labelledby': undefined,
      'aria-label': question.title,
      tabindex: -1,
    }
    showDialog(options).then(
      () => settle(true),
      () => settle(false),
    )
    const giveUpStep = addBackStep({ close: leaveOpen })
    const giveFocusBack = holdFocus(() => document.querySelector<HTMLElement>('.van-dialog'))
  })
}
