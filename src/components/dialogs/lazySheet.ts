import { defineAsyncComponent, type Component } from 'vue'
import { toast } from '@/core/feedback'
import { t } from '@/i18n'

/**
 * A sheet whose code comes when it is first asked for. Should that fail, the user hears of it, and `giveUp`
 * takes the sheet out of the page: the next tap asks for it again.
 */
export function lazySheet<Sheet extends Component>(
  loader: () => Promise<{ default: Sheet }>,
  giveUp: () => void,
): Sheet {
  return defineAsyncComponent({
    loader,
    onError(_, __, fail) {
      giveUp()
      toast(t('app.failed_4'))
      fail()
    },
  })
}
