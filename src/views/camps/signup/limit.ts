// May the learner sign up for a camp, and what is to be said before?
import { ResultCode, resultCode, resultMessage, type ApiEnvelope } from '@/core/service/results'
import { settings } from '@/platform/settings'

export interface SignUpNotice {
  title: string
  html: string
  canGoOn?: boolean
}

const REMINDER = 2

export const reminderOf = (reply: { type?: number; tipMsg?: string } | null): SignUpNotice | undefined =>
  reply?.type === REMINDER ? { title: '报名提醒', html: reply.tipMsg ?? '', canGoOn: true } : undefined

export function refusalOf(error: unknown): SignUpNotice {
  if (resultCode(error) !== ResultCode.NO_ACCESS)
    return { title: '温馨提示！', html: resultMessage(error) ?? '' }
  const { data } = error as ApiEnvelope<{ whiteListIntro?: string } | null>
  return { title: '感谢你的关注！', html: data?.whiteListIntro ?? '' }
}

/** People of no company's tenant can join these only. */
const OPEN_TO_ALL = [1, 3, 4]
export const isOpenTo = (enterpriseId: string | undefined, campType: number | undefined) =>
  enterpriseId !== settings.PERSONAL_TENANT_ID || OPEN_TO_ALL.includes(campType ?? 0)
