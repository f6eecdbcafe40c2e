import { computed, reactive } from 'vue'

type VoiceInputStatus =
  | 'idle'
  /** The browser asks the user for the microphone. */
  | 'pending'
  /** The microphone opens. */
  | 'connecting'
  | 'recording'
  /** Recorded; the final text is on its way. */
  | 'transcribing'
  | 'failed'
  /** This browser can't record. */
  | 'unsupported'
  // The microphone was refused, refused for this once, switched off since, not found, or can't be had.
  | 'denied'
  | 'permissionError'
  | 'blocked'
  | 'noDevice'
  | 'unavailable'

const ACTIVE: VoiceInputStatus[] = ['connecting', 'recording', 'transcribing']
const REFUSED: VoiceInputStatus[] = ['denied', 'permissionError', 'blocked']

/** What the text box, the recording and the microphone's permission share. */
export function createVoiceInputState() {
  const voiceInput = reactive({
    status: 'idle' as VoiceInputStatus,
    permission: 'unknown' as PermissionState | 'unknown',
    /** The microphone has been asked for and there is no answer yet. */
    requestPending: false,
    /** A message under the text box. */
    feedback: '',
  })
  const voiceInputActive = computed(() => ACTIVE.includes(voiceInput.status))
  const isRefused = computed(() => REFUSED.includes(voiceInput.status))
  const voiceInputPermissionBlocked = computed(() => voiceInput.permission === 'denied' || isRefused.value)
  return { voiceInput, voiceInputActive, isRefused, voiceInputPermissionBlocked }
}

export type VoiceInputState = ReturnType<typeof createVoiceInputState>

/** What to say about a failure. The service's messages are told by their words, and so are our own. */
export function getVoiceInputErrorText(reason: string): string {
  if (/token|unauthor|登录|凭证/i.test(reason)) return '登录状态已失效，请重新登录后重试。'
  if (/麦克风|权限|设备/.test(reason)) return '无法使用麦克风，请检查浏览器权限和设备连接。'
  if (/没有.*(语音|录音)/s.test(reason)) return '没有识别到语音，请重新试试。'
  if (reason.includes('超时')) return '语音识别超时，已识别的文字已保留。'
  return '语音输入暂时不可用，已识别的文字已保留。'
}
