import { toast } from '@/core/page/feedback'
import { keepQuiet, needsNoWord, ResultCode, resultCode } from '@/core/service/results'

interface SyncTexts {
  success: string
  /** The task was deleted in Feishu, which takes a new one only after a while. */
  isDeleted: string
  failure: string
}

/** Copies something to the learner's tasks in Feishu and says how that went. */
export async function syncFeishuTask(sync: () => Promise<unknown>, texts: SyncTexts): Promise<void> {
  try {
    await sync()
    toast(texts.success, 'success')
  } catch (error) {
    if (needsNoWord(error)) return
    keepQuiet(error)
    toast(resultCode(error) === ResultCode.FEISHU_TASK_DELETED ? texts.isDeleted : texts.failure, 'fail')
  }
}
