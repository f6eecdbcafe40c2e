/*
 * Checks what a learner can do with an answer to a tool task or an assignment: which buttons there
 * are, how its grading is labelled, and when it can be saved or handed in. Both modules export a
 * `readyOf`, so the assignment's goes by `readyOfDiy` here. The last test follows a saved file
 * from its URL back to its key.
 */
import { expect, test } from 'vitest'
import { toAnswerFile } from '@/components/task/answers'
import { gradingOf } from '@/components/task/grading'
import type { AnswerState } from '@/components/task/types'
import { lengthText, readyOf as readyOfDiy, savedAnswer } from './diyTask'
import { buttonsOf, readyOf } from './toolTask'
import type { DiyTask, ToolTask } from './types'

const NOBODY = {}
const DRAFT = { isTemp: 1, checkStatus: 0 }

// The passed answer and the one done without a grading have the same state; `isCheck` alone
// decides between no button and "edit".
test.each<[string, AnswerState, number, boolean, string]>([
  ['a new answer', NOBODY, 1, true, 'draft submit'],
  // The service may say anything of a draft's grading.
  ['a draft found again', DRAFT, 1, false, 'draft submit'],
  ['waiting for its grading', { isTemp: 2, checkStatus: 1 }, 1, false, 'edit'],
  ['opened again', { isTemp: 2, checkStatus: 2 }, 1, true, 'submit'],
  ['passed', { isTemp: 2, checkStatus: 3 }, 1, false, ''],
  ['done without a grading', { isTemp: 2, checkStatus: 3 }, 2, false, 'edit'],
  ['excellent', { isTemp: 2, checkStatus: 4 }, 1, false, ''],
  ['a final grade while it is written anew', { isTemp: 2, checkStatus: 3 }, 1, true, ''],
  ['of which the service has nothing yet', { isTemp: '', checkStatus: null }, 1, true, 'draft submit'],
])('%s', (_, state, isCheck, isEdit, expected) => {
  // Buttons that are off drop out and the others are joined in this fixed order, so an empty
  // string means none.
  const { canSaveDraft, canEdit, canSubmit } = buttonsOf(state, isCheck, isEdit)
  expect([canSaveDraft && 'draft', canEdit && 'edit', canSubmit && 'submit'].filter(Boolean).join(' ')).toBe(
    expected,
  )
})

test.each([
  [DRAFT, 1, undefined],
  [{ isTemp: 2, checkStatus: 0 }, 1, undefined],
  [{ isTemp: 2, checkStatus: 3 }, 1, 'app.pass'],
  [{ isTemp: 2, checkStatus: 3 }, 2, 'app.completed'],
])('the grading of %o', (state, isCheck, label) => {
  expect(gradingOf(state, isCheck)?.label).toBe(label)
})

test('a tool task is saved with one answer, and handed in with all and a file', () => {
  const task = { questions: [{ minWN: 10 }, { minWN: 0 }], mustFile: 1 } as ToolTask
  expect(readyOf(task, ['', ''], 0)).toEqual({ isDraftReady: false, isSubmitReady: false })
  expect(readyOf(task, ['<p>一二三</p>', ''], 0)).toEqual({ isDraftReady: true, isSubmitReady: false })
  // Only the number of files differs from the line above, so the file alone held it back. The
  // second answer may stay empty, its `minWN` being 0.
  expect(readyOf(task, ['<p>一二三</p>', ''], 1)).toEqual({ isDraftReady: true, isSubmitReady: true })
})

/**
 * With its tags the text is 10 characters long, and the only file is a video; the cases below rest
 * on both.
 */
const answer = savedAnswer({
  dtqId: '',
  title: '',
  answer: { answer: '<p>写好了</p>', videos: ['https://x/diytaskAnswer/talk.mp4'] },
})
// A minimum of 10 is just met, 11 is not. The first case still can't be handed in, as a video is
// no attachment of a text task. The last one fails in spite of its video, because it has expired.
test.each<[Partial<DiyTask>, boolean, boolean]>([
  [{ toolbarCode: 1222, minWN: 10, mustFile: 1 }, true, false],
  [{ toolbarCode: 1222, minWN: 11 }, false, false],
  [{ toolbarCode: 1223, mustFile: 1 }, true, true],
  [{ toolbarCode: 1224 }, false, false],
  [{ toolbarCode: 1223, isExpire: 1 }, false, false],
])('an assignment %o', (task, isDraftReady, isSubmitReady) => {
  expect(readyOfDiy(task as DiyTask, answer)).toEqual({ isDraftReady, isSubmitReady })
})

test('the length is asked for with and without a limit', () => {
  expect(lengthText({ minWN: 200, maxWn: 800 } as DiyTask, 12)).toBe('要求200-800字，已输入12字')
  expect(lengthText({ minWN: 200, maxWn: 65535 } as DiyTask, 12)).toBe('要求200字以上，已输入12字')
})

test('a saved file goes back under its key, whatever its name', () => {
  // The folder's name occurs again in the file's own name. The key has to start at the first of
  // them, decoded and without the query, while `uploadUrl` stays as it was.
  const uploadUrl = 'https://files/diytaskAnswer/%E6%8F%90%E7%BA%B2-diytaskAnswer.pdf?sign=1'
  expect(toAnswerFile(uploadUrl)).toEqual({ fileName: 'diytaskAnswer/提纲-diytaskAnswer.pdf', uploadUrl })
})
