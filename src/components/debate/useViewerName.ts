import { computed } from 'vue'
import { useViewer } from '@/composables/useViewer'
import { t } from '@/i18n'

/** What themes call the viewer whom they ask. */
export function useViewerName() {
  const viewer = useViewer()
  return computed(() => viewer.value.realname || viewer.value.userName || t('app.anonym'))
}
