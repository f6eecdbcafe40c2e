/*
 * Maps a registration status to the text, the extra line and the action of the sign-up footer.
 */
import { t } from '@/i18n'
import { RegistrationStatus } from '../types'

export interface SignUpFooter {
  text: string
  line?: string
  /** What a tap does; without it nothing. */
  action?: 'join' | 'withdraw'
}

const JOIN = () => ({ text: t('app.join'), action: 'join' as const })
/**
 * The entries are functions, so `t` runs at each lookup and not once when the module loads.
 */
const FOOTERS: Record<number, (() => SignUpFooter) | undefined> = {
  0: JOIN,
  [RegistrationStatus.Open]: JOIN,
  [RegistrationStatus.ClosedToMembers]: JOIN,
  [RegistrationStatus.UnderReview]: () => ({ text: '取消报名', line: '报名审核中', action: 'withdraw' }),
  [RegistrationStatus.Closed]: () => ({ text: '报名已截止' }),
  [RegistrationStatus.NotStarted]: () => ({ text: '报名未开始' }),
  [RegistrationStatus.Full]: () => ({ text: '特训营已满员' }),
}

/**
 * Only a missing status becomes -1, which has no entry; 0 is kept and offers to join.
 */
export const footerOf = (status: number | undefined): SignUpFooter | undefined => FOOTERS[status ?? -1]?.()
