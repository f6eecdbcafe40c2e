// Speaking into the text box: from the tap on the microphone to the final text.
import { nextTick, ref } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { useLatest } from '@/composables/useLatest'
import { getStoredToken } from '@/core/session/session'
import { useMicrophonePermission } from './useMicrophonePermission'
import { QUIET } from './voiceActivity'
import { createVoiceInputState, getVoiceInputErrorText } from './voiceInputState'
import { VoiceInputTransport } from './VoiceInputTransport'
import { closeMicrophone, openMicrophone, VoiceRecorder, type Microphone } from './VoiceRecorder'

const WAVE_BARS = 70
const OPENING_TIMEOUT_MS = 20_000
/** Audio that waits on the device; only a long speech without a connection gets there. */
const MOST_WAITING_BYTES = 8 * 1024 * 1024

/** The text box around the voice input. */
interface TextBox {
  text: () => string
  /** The host allows neither a recording nor a message now. */
  isRefused: () => boolean
  blur: () => void
  onInput: (text: string) => void
  onEdit: () => void
  onSend: () => void
}

/**
 * A recording moves from `pending` or `connecting` through `recording` and `transcribing` back to
 * `idle`, or ends in an error status. `recording` holds the recorder and transport under way, and
 * `beginRecording` outdates earlier attempts, whose late answers are then ignored.
 */
export function useVoiceInput(box: TextBox) {
  const state = createVoiceInputState()
  const { voiceInput, voiceInputActive, voiceInputPermissionBlocked } = state
  const permission = useMicrophonePermission(state, {
    record: () => handleOnVoiceInput(),
    fail: (reason) => failVoiceInputSession(reason),
  })
  const { voiceInputPermissionDialog } = permission

  /** Something has been said that is worth sending. */
  const voiceInputHasVoice = ref(false)
  const sendAfterRecognition = ref(false)
  /** The newest first. */
  const waveHistory = ref<number[]>([])

  const beginRecording = useLatest()
  let recording: { recorder: VoiceRecorder; transport: VoiceInputTransport } | undefined
  let limits: ReturnType<typeof setInterval> | undefined

  function handleOnVoiceInput(): void {
    // `requestPending` covers the time in which the browser is asking, so a second tap can't open
    // a second microphone.
    if (box.isRefused() || voiceInput.requestPending || voiceInputActive.value) return
    box.blur()
    if (voiceInputPermissionBlocked.value) {
      voiceInputPermissionDialog.value = true
      return
    }
    voiceInput.feedback = ''
    if (!getStoredToken()) {
      voiceInput.status = 'failed'
      voiceInput.feedback = getVoiceInputErrorText('未登录')
    } else if (!isSecureContext || !navigator.mediaDevices?.getUserMedia || !window.AudioWorkletNode) {
      voiceInput.status = 'unsupported'
      voiceInput.feedback = '当前浏览器无法录音，请使用支持录音的浏览器打开页面。'
    } else {
      box.onEdit()
      void requestVoiceInputPermission()
    }
  }

  async function requestVoiceInputPermission(): Promise<void> {
    const isCurrent = beginRecording()
    voiceInput.requestPending = true
    // With a known permission no question appears, so the note is shown only in the other case.
    voiceInput.status = voiceInput.permission === 'granted' ? 'connecting' : 'pending'
    voiceInputPermissionDialog.value = voiceInput.status === 'pending'
    if (voiceInput.status === 'connecting') {
      // Nobody has to be asked: the device itself is stuck.
      setTimeout(() => {
        // An error made this way has the name `Error`, which leads to the status `unavailable`.
        // The cancel behind it also outdates the attempt, so a microphone that arrives later is
        // closed.
        if (isCurrent() && voiceInput.requestPending) handleOnVoiceInputError(new Error('Timeout'))
      }, OPENING_TIMEOUT_MS)
    }
    let microphone: Microphone
    try {
      microphone = await openMicrophone()
    } catch (error) {
      // The permission is read again first, because the error handler uses it to tell `denied`
      // from `permissionError`. The user may cancel during that wait, hence the second check.
      if (isCurrent()) await permission.checkVoiceInputPermission()
      if (isCurrent()) handleOnVoiceInputError(error)
      return
    }
    // The user cancelled while the browser was asking. The microphone has no owner yet and would
    // stay on if it were not closed here.
    if (!isCurrent()) return closeMicrophone(microphone)
    voiceInput.permission = 'granted'
    voiceInput.requestPending = false
    voiceInputPermissionDialog.value = false
    await startVoiceInput(microphone, isCurrent)
  }

  /** The microphone can't be had: says why beside its button. */
  function handleOnVoiceInputError(error: unknown): void {
    // Comes first, because it resets the status and hides the note, both of which are set below.
    cancelVoiceInput()
    const { name } = error as DOMException
    if (name === 'NotAllowedError' || name === 'SecurityError') {
      voiceInput.status = voiceInput.permission === 'denied' ? 'denied' : 'permissionError'
    } else {
      voiceInput.status = name === 'NotFoundError' ? 'noDevice' : 'unavailable'
    }
    voiceInputPermissionDialog.value = true
  }

  /** Recording begins before the service is reached: the user may speak at once. */
  async function startVoiceInput(microphone: Microphone, isCurrent: () => boolean): Promise<void> {
    // Taken once, since every result brings the whole transcript: the box is rebuilt from this
    // text each time instead of being appended to.
    const originalText = box.text()
    const applyVoiceInputSessionText = (transcript: string) => {
      // A line break goes in only between two texts: `abc` and `def` give `abc`, a break and
      // `def`. If the old text ends in whitespace or either is empty, they are joined as they are.
      const gap = originalText && transcript && !/\s$/.test(originalText) ? '\n' : ''
      box.onInput(originalText + gap + transcript)
    }
    const transport = new VoiceInputTransport(getStoredToken() ?? '', {
      onResult: applyVoiceInputSessionText,
      onCompleted: (transcript) => {
        applyVoiceInputSessionText(transcript)
        void completeVoiceInputInteraction(!!transcript.trim(), isCurrent)
      },
      onFailed: failVoiceInputSession,
    })
    const recorder = new VoiceRecorder(microphone, {
      onSpeech: () => (voiceInputHasVoice.value = true),
      onAudio: (audio) => transport.add(audio),
      // The new bar enters in front and the oldest drops out, so the number of bars stays at 70.
      onWave: (amplitude) => (waveHistory.value = [amplitude, ...waveHistory.value.slice(0, -1)]),
      onFailed: failVoiceInputSession,
    })
    recording = { recorder, transport }
    voiceInput.status = 'connecting'
    voiceInputHasVoice.value = false
    waveHistory.value = Array(WAVE_BARS).fill(QUIET)

    // Whoever stopped the recorder has already set the status, so nothing is left to do here.
    if (!(await recorder.start())) return
    voiceInput.status = 'recording'
    const createdAt = Date.now()
    limits = setInterval(() => {
      const isTimeUp = Date.now() - createdAt >= transport.maxDurationSeconds * 1000
      // Counts what the recorder holds and what the service has yet to confirm. At 32 000 bytes a
      // second, 8 MiB is about 262 s of speech.
      const waitingBytes = recorder.localBytes + transport.queuedBytes
      if (isTimeUp || waitingBytes > MOST_WAITING_BYTES || document.hidden) void finishVoiceInput()
    }, 1000)
    transport.open()
  }

  /** Ends the recording; its text is still to come. */
  async function finishVoiceInput(): Promise<void> {
    // Only the first call gets through, because the status changes before anything is awaited. The
    // timer, the button and a hidden page may thus all ask for the end.
    if (voiceInput.status !== 'recording' || !recording) return
    // Held locally, since a failure or cancel during the wait below clears `recording`.
    const { recorder, transport } = recording
    clearInterval(limits)
    voiceInput.status = 'transcribing'
    // The last utterance reaches the transport during this wait. The transport may be told of the
    // end only afterwards, or the tail would come too late.
    await recorder.finish()
    transport.finish()
  }

  async function completeVoiceInputInteraction(hasText: boolean, isCurrent: () => boolean): Promise<void> {
    // Read before the release, which resets the wish to send.
    const shouldSend = sendAfterRecognition.value && hasText
    releaseVoiceInput()
    voiceInput.status = 'idle'
    voiceInput.feedback = hasText ? '' : getVoiceInputErrorText('没有识别到语音')
    // Gives the host a tick to take over the final text before it is sent. A cancel or a new
    // recording in that time prevents the sending.
    await nextTick()
    if (shouldSend && isCurrent() && !box.isRefused()) box.onSend()
  }

  /** What has been recognised so far stays in the box; nothing is sent. */
  function failVoiceInputSession(reason: string): void {
    // Closed before the release, so that abandon() finds the session ended and sends no finish
    // request for it.
    recording?.transport.closeVoiceInputTransport()
    releaseVoiceInput()
    voiceInput.status = 'failed'
    voiceInput.feedback = getVoiceInputErrorText(reason)
  }

  function releaseVoiceInput(): void {
    clearInterval(limits)
    recording?.recorder.stopVoiceInputCapture()
    recording?.transport.abandon()
    recording = undefined
    sendAfterRecognition.value = false
  }

  /** Stops and forgets whatever is under way; the text box keeps its text. */
  function cancelVoiceInput(): void {
    // Outdates the current attempt: a microphone still being asked for is closed on arrival, and a
    // finished text is no longer sent.
    beginRecording()
    releaseVoiceInput()
    voiceInput.status = 'idle'
    voiceInput.requestPending = false
    voiceInput.feedback = ''
    permission.hidePermission()
  }

  function handleOnStopVoiceInput(): void {
    if (voiceInput.status !== 'recording') return
    sendAfterRecognition.value = false
    void finishVoiceInput()
  }

  function handleOnSendVoiceInput(): void {
    // Works during `transcribing` too: finishVoiceInput then returns at once, and the mark alone
    // has the text sent when it is complete.
    sendAfterRecognition.value = true
    void finishVoiceInput()
  }

  // Nobody is recorded behind another screen or another app.
  const stopWhenHidden = () => {
    // A hidden page finishes a running recording, so its text still arrives, but cancels one that
    // is only starting. While the browser is asking, finishVoiceInput finds no recording and does
    // nothing.
    if (!document.hidden) return
    // The question for the microphone may hide the page as well.
    if (voiceInput.status === 'connecting' && !voiceInput.requestPending) cancelVoiceInput()
    else void finishVoiceInput()
  }
  useKeptView({
    onShow() {
      window.addEventListener('pagehide', cancelVoiceInput)
      document.addEventListener('visibilitychange', stopWhenHidden)
    },
    onHide() {
      window.removeEventListener('pagehide', cancelVoiceInput)
      document.removeEventListener('visibilitychange', stopWhenHidden)
      // A kept view isn't unmounted when it is left, so the microphone has to be released here.
      cancelVoiceInput()
    },
  })

  return {
    ...state,
    ...permission,
    voiceInputHasVoice,
    sendAfterRecognition,
    waveHistory,
    handleOnVoiceInput,
    handleOnStopVoiceInput,
    handleOnSendVoiceInput,
    cancelVoiceInput,
  }
}
