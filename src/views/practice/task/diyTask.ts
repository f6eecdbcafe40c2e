// The kinds of answers to an assignment, and when one can be saved.
import { toAnswerFile } from '@/components/task/answers'
import type { TaskAnswerFile } from '@/components/task/types'
import type { UploadProfile } from '@/core/files/upload'
import { ToolbarCode } from '@/core/service/kinds'
import type { DiyTask, DiyTaskQuestion } from './types'

export interface DiyAnswer {
  /** Markup */
  answer: string
  imagesUrl: TaskAnswerFile[]
  videosUrl: TaskAnswerFile[]
  filesUrl: TaskAnswerFile[]
}

/**
 * Leaves out the markup, so that an `AnswerKind` can only name a list of files.
 */
type FileList = Exclude<keyof DiyAnswer, 'answer'>

interface AnswerKind {
  list: FileList
  accept: string
  profile: UploadProfile
  label: string
  hint: string
  icon: string
}

const DOCUMENTS = '.ppt,.pptx,.pdf,.doc,.docx,.xls,.xlsx'

/**
 * Found by the assignment's `toolbarCode`. A code without an entry gives undefined, which
 * `readyOf` takes as a kind that has no files.
 */
export const answerKinds: Partial<Record<number, AnswerKind>> = {
  [ToolbarCode.TaskText]: {
    list: 'imagesUrl',
    accept: `.png,.jpg,.jpeg,${DOCUMENTS},.mp4`,
    profile: 'textTaskFile',
    label: '上传附件',
    hint: '支持文档及图片，最多4个，单个大小不超过10M',
    icon: 'icontupian',
  },
  [ToolbarCode.TaskVideo]: {
    list: 'videosUrl',
    accept: '.mp4',
    profile: 'videoTaskFile',
    label: '上传视频附件',
    hint: '支持mp4格式，最多4个，单个大小不超过300M',
    icon: 'iconshipin',
  },
  [ToolbarCode.TaskDocument]: {
    list: 'filesUrl',
    accept: DOCUMENTS,
    profile: 'documentTaskFile',
    label: '上传文档附件',
    hint: '支持ppt/pptx/pdf/doc/docx/xls/xlsx格式，最多4个，单个大小不超过2M',
    icon: 'iconfujian',
  },
}

/** What the service has of the answer to a question. */
export const savedAnswer = ({ answer }: DiyTaskQuestion): DiyAnswer => ({
  answer: answer?.answer ?? '',
  imagesUrl: (answer?.images ?? []).map(toAnswerFile),
  videosUrl: (answer?.videos ?? []).map(toAnswerFile),
  filesUrl: (answer?.files ?? []).map(toAnswerFile),
})

/**
 * Handing in asks for all that a draft does, and for a file where `mustFile` is 1. Ten characters
 * of markup with `minWN` 10 and `mustFile` 1 can be saved as a draft, but not handed in until
 * `imagesUrl` has a file. An expired assignment is ready for neither.
 */
export function readyOf({ toolbarCode, minWN = 0, mustFile, isExpire }: DiyTask, answer: DiyAnswer) {
  const kind = answerKinds[toolbarCode]
  // Looks only into the list of the assignment's own kind: a video doesn't count for a document
  // task.
  const hasFile = !!kind && answer[kind.list].length > 0
  const isText = toolbarCode === ToolbarCode.TaskText
  // The markup counts, as the service counts it.
  const hasContent = isText ? answer.answer.length >= minWN : !kind || hasFile
  const isDraftReady = isExpire !== 1 && hasContent
  // A kind without an entry has no list to put a file in, so `mustFile` doesn't hold it back.
  return { isDraftReady, isSubmitReady: isDraftReady && (mustFile !== 1 || !kind || hasFile) }
}

/**
 * A `maxWn` of this value counts as no upper limit, as 0 and a missing one do; `lengthText` then
 * names the minimum alone.
 */
const NO_LIMIT = 65_535

/** Tells how long the answer should be, and how long it is. */
export const lengthText = ({ minWN = 0, maxWn = 0 }: DiyTask, length: number) =>
  minWN && maxWn && maxWn !== NO_LIMIT
    ? `要求${minWN}-${maxWn}字，已输入${length}字`
    : `要求${minWN}字以上，已输入${length}字`

const DIGITS = '零一二三四五六七八九'

/**
 * The count is the index into `DIGITS`: 3 gives 三, while 12 finds no character there and stays a
 * number.
 */
export const choiceText = (count: number) => `${DIGITS[count] ?? count}选一，请选择以下题目中的其中一个作答`
