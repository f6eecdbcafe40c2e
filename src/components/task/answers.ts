// What learners hand in: texts and files.
import { toast } from '@/core/page/feedback'
import { plainFileName } from '@/core/texts/fileName'
import { plainText } from '@/core/texts/html'
import { decodeSafely } from '@/core/texts/query'
import { t } from '@/i18n'
import { GradingMode, SubmitState, type TaskAnswerFile } from './types'

export const MOST_FILES = 4

const FOLDER = 'diytaskAnswer'

/** Saved files come back as addresses; the service takes them by their keys again. */
export function toAnswerFile(file: string | TaskAnswerFile): TaskAnswerFile {
  if (typeof file !== 'string') return { ...file, fileName: file.fileName || '' }
  const start = file.indexOf(FOLDER)
  if (start < 0) return { fileName: file, uploadUrl: file }
  const key = file.slice(start).split(/[?#]/)[0]!
  return { fileName: decodeSafely(key) ?? key, uploadUrl: file }
}

export const displayName = ({ fileName }: TaskAnswerFile) => plainFileName(fileName.replace(`${FOLDER}/`, ''))

/** The characters of an answer, as its counter shows them. */
export const answerLength = (html: string) => plainText(html).replace(/[\u00a0\u2002\u2003]/g, '').length

/** Tells the learner that an answer is saved. */
export function tellSaved(isTemp: number, isCheck: number, savedText = '保存草稿成功'): void {
  if (isTemp === SubmitState.Draft) toast(savedText, 'success')
  else if (isCheck === GradingMode.Mentor) toast('提交成功，评估通过后计入完成', 'success')
  else toast(t('app.successfully_submitted'), 'success')
}
