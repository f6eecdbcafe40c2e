// Questions and notices in the UI kit's dialog; loaded with the first of them.
import { closeDialog, showDialog } from 'vant/es/dialog'
import 'vant/es/dialog/style/index'
import { addBackStep } from './backSteps'
import type { Question } from './feedback'

let leaveOpen = () => {}

/** Resolves with the answer; with none when the user goes back or something newer is asked. */
export function showQuestion(question: Question, showCancelButton: boolean): Promise<boolean | undefined> {
  // The kit has one dialog for all.
  leaveOpen()
  return new Promise((resolve) => {
    const settle = (answer?: boolean) => {
      leaveOpen = () => {}
      giveUpStep()
      resolve(answer)
    }
    leaveOpen = () => {
      closeDialog()
      settle()
    }
    const giveUpStep = addBackStep({ close: leaveOpen })
    showDialog({
      title: question.title,
      message: question.message,
      confirmButtonText: question.confirmText,
      cancelButtonText: question.cancelText,
      showCancelButton,
      closeOnPopstate: false,
    }).then(
      () => settle(true),
      () => settle(false),
    )
  })
}
