// The microphone's permission: reads it, follows its changes, and shows the user the way when it is missing.
import { onBeforeUnmount, ref } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { useLatest } from '@/composables/useLatest'
import type { VoiceInputState } from './voiceInputState'

interface Recording {
  /** Does what a tap on the microphone does. */
  record: () => void
  /** Ends a recording whose permission was taken away. */
  fail: (reason: string) => void
}

export function useMicrophonePermission(state: VoiceInputState, { record, fail }: Recording) {
  const { voiceInput, voiceInputActive, isRefused } = state
  /** The note above the microphone button. */
  const voiceInputPermissionDialog = ref(false)
  const viewMicrophoneGuideDialog = ref(false)
  const permissionGuideLoading = ref(false)
  const beginGuideCheck = useLatest()

  // The query is shared, so the change listener is added once. Its status object is live: reading
  // `state` later gives the current value.
  let asked: Promise<PermissionStatus> | undefined
  const isFollowed = new AbortController()

  async function readPermission(): Promise<PermissionState | 'unknown'> {
    try {
      asked ??= navigator.permissions.query({ name: 'microphone' }).then((status) => {
        status.addEventListener('change', followPermission, { signal: isFollowed.signal })
        return status
      })
      return (await asked).state
    } catch {
      // A browser may lack this query or reject the name `microphone`. Forgetting the promise lets
      // the next call try again.
      asked = undefined
      return 'unknown'
    }
  }

  /** Reads the permission without drawing conclusions. */
  async function checkVoiceInputPermission() {
    voiceInput.permission = await readPermission()
    return voiceInput.permission
  }

  async function followPermission(): Promise<void> {
    // Must be read first, as the check overwrites it, and the comparison below needs both values.
    const before = voiceInput.permission
    const now = await checkVoiceInputPermission()
    // While the browser's question is open, a denial is left to the code that asked, which handles
    // the rejected request itself.
    if (now === 'denied' && !voiceInput.requestPending) {
      if (voiceInputActive.value) {
        fail('麦克风权限已关闭')
        voiceInputPermissionDialog.value = true
      }
      // This also applies right after fail(), which set the status to `failed`: the end result is
      // `blocked`. An idle state stays idle, so nobody is bothered before they want to record.
      if (voiceInput.status !== 'idle') voiceInput.status = 'blocked'
    } else if ((now === 'granted' && before !== 'granted') || (now === 'prompt' && before === 'denied')) {
      voiceInputPermissionDialog.value = false
      if (isRefused.value) {
        voiceInput.status = 'idle'
        voiceInput.feedback = ''
      }
    }
  }

  function handleOnViewMicrophoneGuide(): void {
    voiceInputPermissionDialog.value = false
    viewMicrophoneGuideDialog.value = true
    void followPermission()
  }

  /** The guide's button: looks again, and records when nothing is in the way any more. */
  async function handleOnViewMicrophoneGuideDialog_sure(): Promise<void> {
    const isLatest = beginGuideCheck()
    permissionGuideLoading.value = true
    const permission = await checkVoiceInputPermission()
    // The guide was closed or its button pressed again meanwhile; whoever did that looks after the
    // loading sign.
    if (!isLatest()) return
    permissionGuideLoading.value = false
    // The guide stays open only on a clear denial. With `prompt` or `unknown` the attempt itself
    // will show whether recording is possible.
    if (permission === 'denied') return
    voiceInput.status = 'idle'
    viewMicrophoneGuideDialog.value = false
    record()
  }

  function handleOnViewMicrophoneGuideDialog_notsure(): void {
    // Outdates a check that is still running, so that it can't start a recording after the guide
    // was closed.
    beginGuideCheck()
    permissionGuideLoading.value = false
    viewMicrophoneGuideDialog.value = false
  }

  function hidePermission(): void {
    voiceInputPermissionDialog.value = false
    handleOnViewMicrophoneGuideDialog_notsure()
  }

  useKeptView({
    onShow() {
      // The user may return from the browser's or the system's settings, and not every browser
      // reports a change by itself.
      window.addEventListener('focus', followPermission)
      void followPermission()
    },
    onHide: () => window.removeEventListener('focus', followPermission),
  })
  // Removes the change listener. If the query is answered only after this, the aborted signal
  // keeps the listener from being added at all.
  onBeforeUnmount(() => isFollowed.abort())

  return {
    voiceInputPermissionDialog,
    viewMicrophoneGuideDialog,
    permissionGuideLoading,
    checkVoiceInputPermission,
    handleOnViewMicrophoneGuide,
    handleOnViewMicrophoneGuideDialog_sure,
    handleOnViewMicrophoneGuideDialog_notsure,
    hidePermission,
  }
}
