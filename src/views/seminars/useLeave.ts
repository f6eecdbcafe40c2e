import { h } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { onThisScreen } from '@/core/navigation/presence'
import { askConfirm, toast } from '@/core/page/feedback'
import { httpGet } from '@/core/service/http'
import { showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import type { SeminarQuery } from './source'

const leaveTimes = (seminarId?: string, activityId?: string) =>
  httpGet<number>('/v2/operation/userSeminar/leaveTimes', { seminarId, activityId })

/** Says how often the user may still take leave. */
function askWith(chances: number, consequence: string) {
  const [before, after] = t('app.you_have_chances_to_take_leave', { num: '\n' }).split('\n')
  const number = h('b', { style: 'color: var(--brand)' }, chances)
  return askConfirm({
    title: t('app.apply_for_leave'),
    message: () => h('div', [h('p', [before, number, after]), h('p', consequence)]),
    confirmText: t('app.apply_7'),
    cancelText: t('app.cancel'),
  })
}

interface Leave {
  query: () => SeminarQuery
  /** What leave means here, for the question. */
  consequence: string
  /** Asks the service for it, and shows it. */
  take: () => Promise<unknown>
  /** Whoever is refused sees how things stand. */
  reload: () => Promise<void>
}

/** Takes leave from a seminar. Camps grant it a few times only, and the user is asked first. */
export function useLeave({ query, consequence, take, reload }: Leave) {
  const { isBusy, run } = useBusy()

  const askLeave = () =>
    run(async () => {
      const isHere = onThisScreen()
      const { seminarId, activityId, topicExtId } = query()
      if (!activityId && !topicExtId) return
      try {
        if (activityId) {
          const chances = Number(await leaveTimes(seminarId, activityId)) || 0
          if (!isHere() || !(await askWith(chances, consequence))) return
          if (chances <= 0) return toast('请假次数不足')
        }
        await take()
        toast(t('app.succeeded'), 'success')
      } catch (error) {
        showFailure(error)
        await reload()
      }
    })

  return { isBusy, askLeave }
}
