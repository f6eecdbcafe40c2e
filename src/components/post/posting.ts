// Rules that every place in which people write shares.
import { computed, shallowReactive } from 'vue'
import { screenAddress } from '@/core/navigation/router'
import { askConfirm, toast } from '@/core/page/feedback'
import { ResultCode, type ApiEnvelope, resultCode, resultMessage, showFailure } from '@/core/service/results'
import { lacksPhone, readUserInfo } from '@/core/session/session'
import { whenForgotten } from '@/core/session/writing'
import { t } from '@/i18n'
import { themeAddWater, type CreatedPost, type PosterContext } from './api'

export const MAX_POST_LENGTH = 5000

/** Personal accounts without a phone may not post; says so to them. */
export function mayPost(): boolean {
  if (!lacksPhone(readUserInfo())) return true
  toast(t('app.link_your_mobile_number'))
  return false
}

/** By place, with the screen that they belong to, if any */
const onTheirWay = shallowReactive(new Map<string, { screen?: string }>())
whenForgotten((left) => {
  for (const [place, { screen }] of onTheirWay) if (screen === left) onTheirWay.delete(place)
})

/**
 * As `useBusy`, for one post to a place: a composer that is drawn anew for the same place rests until it is out. Where
 * the text goes with its screen, so does this.
 */
export function usePosting(getPlace: () => string, { endsWithScreen = false } = {}) {
  const isBusy = computed(() => onTheirWay.has(getPlace()))
  async function run<T>(action: () => Promise<T>): Promise<T | undefined> {
    const place = getPlace()
    if (onTheirWay.has(place)) return undefined
    const post = { screen: endsWithScreen ? screenAddress() : undefined }
    onTheirWay.set(place, post)
    try {
      return await action()
    } finally {
      // The next one may have its place by now.
      if (onTheirWay.get(place) === post) onTheirWay.delete(place)
    }
  }
  return { isBusy, run }
}

export const isRefusedAsThin = (rejection: unknown) => resultCode(rejection) === ResultCode.THIN_POST

/**
 * A post that the service finds too thin may be published all the same: asks the writer, and resolves
 * with what was created, or nothing when it didn't go out.
 */
export async function postAnyway(
  rejection: unknown,
  context: PosterContext = {},
  cancelText = t('app.thinkagain'),
): Promise<CreatedPost | undefined> {
  const isConfirmed = await askConfirm({
    message: resultMessage(rejection),
    confirmText: t('app.post3'),
    cancelText,
  })
  if (!isConfirmed) return undefined
  const { paramKey } = (rejection as ApiEnvelope<{ paramKey?: string }>).data ?? {}
  try {
    return (await themeAddWater(paramKey, context)) ?? {}
  } catch (error) {
    showFailure(error)
    return undefined
  }
}
