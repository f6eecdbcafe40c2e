// An Aha thanks the author of a post. Everybody has a monthly allowance of them.
import { h } from 'vue'
import RichText from '@/components/page/RichText.vue'
import { tellChange } from '@/composables/useChange'
import { onThisScreen } from '@/core/navigation/presence'
import { askConfirm, tell, toast } from '@/core/page/feedback'
import { ResultCode, type ApiEnvelope, resultCode, showFailure } from '@/core/service/results'
import { tHtml } from '@/core/texts/escape'
import { t } from '@/i18n'
import type { UserRecord } from '@/platform/userRecord'
import { ahaPreCheck, saveAhaPro, type AhaAllowance } from './api'
import { isOwnPost } from './rights'
import type { UgcRecord } from './types'

const UNLIMITED = 2147483647

const quota = (sent: number, left: number) =>
  tHtml('app.youhavesent31Ahasthismonthandyoucansend4more', { num1: sent, num2: left })
// Some texts begin with an empty line.
const markup = (html: string) => () => h(RichText, { html: html.trim() })

const dataOf = <T>(error: unknown) => ((error as ApiEnvelope<T>).data ?? {}) as Partial<T>

async function checkAllowance(isHere: () => boolean): Promise<AhaAllowance | null> {
  try {
    return await ahaPreCheck()
  } catch (error) {
    if (resultCode(error) !== ResultCode.NO_AHA_LEFT) showFailure(error)
    else if (isHere()) {
      const { total = 0, reTimes = 0 } = dataOf<AhaAllowance>(error)
      void tell({
        title: t('app.insufficientAhaavailable'),
        message: markup(quota(total - reTimes, Math.max(reTimes, 0))),
        confirmText: t('app.iUnderstand'),
      })
    }
    return null
  }
}

/**
 * Gives a post the viewer's Aha, with the questions and notices of the monthly allowance. Resolves with
 * true once it is given: feeds then show it, what else the screen updates is its own. Who has left the screen isn't
 * asked any more, and gives none.
 */
export async function giveAha(post: UgcRecord, viewer: UserRecord): Promise<boolean> {
  if (isOwnPost(post, viewer)) {
    toast(t('app.cannnotsendAhatoyourself'))
    return false
  }
  if (post.isAha === 1) return false

  const isHere = onThisScreen()
  const allowance = await checkAllowance(isHere)
  if (!allowance) return false
  const { total, reTimes, secret } = allowance
  if (total !== UNLIMITED) {
    if (!isHere()) return false
    const isConfirmed = await askConfirm({
      title: t('app.sendAhatoXXX', { x: post.displayName }),
      message: markup(quota(total - reTimes, reTimes)),
      confirmText: t('app.confirm_2'),
      cancelText: t('app.cancel'),
    })
    if (!isConfirmed) return false
  }

  let hasNotice = false
  try {
    await saveAhaPro(post.ugcId, secret)
  } catch (error) {
    if (resultCode(error) !== ResultCode.EXTRA_AHA) {
      showFailure(error)
      return false
    }
    const { ahaAppend = 0 } = dataOf<{ ahaAppend: number }>(error)
    hasNotice = isHere()
    if (hasNotice)
      void tell({
        message: markup(tHtml('app.ahaavailablethismonth', { x: ahaAppend }) + quota(total, ahaAppend)),
        confirmText: t('app.acceptHappily'),
      })
  }
  // In the middle it would cover the notice.
  toast(t('app.Successfully_sent_an_aha'), 'success', hasNotice ? 'top' : 'middle')
  tellChange('aha', post)
  return true
}

/** Shows on a post that the viewer has given it an Aha. Who gave one to an anonymous post, only the service tells. */
export function addAha(post: UgcRecord, viewer: UserRecord): void {
  if (post.isAha === 1) return
  const { avatar: avatarUrl, realname, userName, userId, enterpriseUserId } = viewer
  const name = realname || userName
  if (post.isAnonymous !== 1)
    post.ahaUsers = [{ name, avatarUrl, userId, enterpriseUserId }, ...(post.ahaUsers ?? [])]
  post.ahaNum = (post.ahaNum ?? 0) + 1
  post.isAha = 1
}
