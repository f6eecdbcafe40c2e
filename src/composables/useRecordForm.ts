import { computed, watch, type Ref } from 'vue'
import type { Together } from '@/core/session/changes'
import { useWriting } from './useWriting'

interface RecordFormOptions<Form extends object> {
  name: () => string
  /** The record as the form shows it */
  record: () => Form
  /** Asks for the record anew, unless it is a new one. The form doesn't wait for it, and stays when it fails. */
  reload?: () => Promise<void> | undefined
  isOpen: Ref<boolean>
  isLasting?: boolean
  together?: Together
}

/**
 * A sheet in which somebody changes a record. It may have been changed elsewhere since the page was opened, if only on
 * the writer's other phone: opening the sheet asks for it anew, and what isn't touched shows it as it is now.
 */
export function useRecordForm<Form extends object>({ record, reload, ...options }: RecordFormOptions<Form>) {
  const { isOpen } = options
  const saved = computed(record)
  const writing = useWriting({ ...options, form: record() })
  watch(isOpen, (opens) => {
    if (!opens) return
    writing.begin(saved.value)
    void reload?.()
  })
  watch(saved, (newest) => isOpen.value && writing.show(newest))
  return writing
}
