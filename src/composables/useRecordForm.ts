import { computed, watch, type Ref } from 'vue'
import type { Together } from '@/core/session/changes'
import { useWriting } from './useWriting'

interface RecordFormOptions<Form extends object> {
  name: () => string
  /** The record as the form shows it */
  record: () => Form
  /** Asks for the record anew, unless it is a new one. The form doesn't wait for it, and stays when it fails. */
  refresh?: () => Promise<void> | undefined
  isOpen: Ref<boolean>
  isLasting?: boolean
  together?: Together
}

/**
 * A sheet in which somebody changes a record. It may have been changed elsewhere since the page was opened, if only on
 * the writer's other phone: opening the sheet asks for it anew, and what isn't touched shows it as it is now.
 */
export function useRecordForm<Form extends object>({ record, refresh, ...options }: RecordFormOptions<Form>) {
  const writing = useWriting({ ...options, form: record() })
  watch([options.isOpen, computed(record)] as const, ([isOpen, newest], [wasOpen]) => {
    if (!isOpen) return
    if (wasOpen) return writing.show(newest)
    writing.begin(newest)
    void refresh?.()
  })
  return writing
}
