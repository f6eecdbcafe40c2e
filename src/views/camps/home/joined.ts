// The learner's camps on their screen.
import { t } from '@/i18n'
import type { JoinedCamps } from '../api'
import { CampState, type JoinedCamp } from '../types'

export const ALL_CAMPS = 1

/** The filters, by the numbers that the service takes. */
export const myCampStatusTabList = () => [
  { id: ALL_CAMPS, name: t('app.all') },
  { id: 2, name: t('app.in_progress') },
  { id: 3, name: t('app.completed6') },
]

export const readJoined = (reply: JoinedCamps) => ({
  camps: reply.activityList ?? [],
  filter: reply.statement,
  total: (reply.activityProgressNum ?? 0) + (reply.finishActivityNum ?? 0),
})

/** The camp that shows: the asked one, else the last one seen, else the first. */
export function campToShow(
  camps: readonly JoinedCamp[],
  asked?: string,
  last?: string,
): JoinedCamp | undefined {
  return camps.find(({ activityId }) => activityId === (asked || last)) ?? camps[0]
}

/** What the learner can do with a camp beside learning in it. */
export function campActions(
  camp: JoinedCamp,
  { isWeChat, mustStay }: { isWeChat: boolean; mustStay: boolean },
) {
  return {
    canShare: !isWeChat,
    canCancel: camp.statement === CampState.Enrolling && !mustStay,
  }
}
