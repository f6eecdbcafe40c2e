import { useKeptView } from '@/composables/useKeptView'

/** Calls `renew` when the view cache brings a view back: something may have changed on other screens. */
export function useReturn(renew: () => unknown): void {
  let isFirst = true
  useKeptView({
    onShow() {
      if (!isFirst) void renew()
      isFirst = false
    },
  })
}
