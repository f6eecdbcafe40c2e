// Rules that every place in which people write shares.
import { computed, reactive } from 'vue'
import { onThisScreen } from '@/core/navigation/presence'
import { askConfirm, toast } from '@/core/page/feedback'
import { ResultCode, type ApiEnvelope, resultCode, resultMessage, showFailure } from '@/core/service/results'
import { lacksPhone, readUserInfo } from '@/core/session/session'
import { t } from '@/i18n'
import { themeAddWater, type CreatedPost, type PosterContext } from './api'

export const MAX_POST_LENGTH = 5000

/** Personal accounts without a phone may not post; says so to them. */
export function mayPost(): boolean {
  if (!lacksPhone(readUserInfo())) return true
  toast(t('app.link_your_mobile_number'))
  return false
}

/** By place, whether a post that is on its way still keeps it. */
const placesOnTheirWay = reactive(new Map<string, () => boolean>())

/**
 * As `useBusy`, for one post to a place: a composer that is drawn anew for the same place rests until it is out. Where
 * the text goes with the screen, who has left that may write the next one.
 */
export function usePosting(getPlace: () => string, { endsWithScreen = false } = {}) {
  const isOnItsWay = () => !!placesOnTheirWay.get(getPlace())?.()
  const isBusy = computed(isOnItsWay)
  async function run<T>(action: () => Promise<T>): Promise<T | undefined> {
    if (isOnItsWay()) return undefined
    const place = getPlace()
    const keepsPlace = endsWithScreen ? onThisScreen() : () => true
    placesOnTheirWay.set(place, keepsPlace)
    try {
      return await action()
    } finally {
      if (placesOnTheirWay.get(place) === keepsPlace) placesOnTheirWay.delete(place)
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
