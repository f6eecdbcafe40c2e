import { createApp, nextTick, ref } from 'vue'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { toast } from '@/core/page/feedback'
import { getMessageToolsVoiceAudio } from '../api'
import { useReadAloud } from './useReadAloud'

vi.mock('@/core/page/feedback', () => ({ toast: vi.fn() }))
vi.mock('../api', async (load) => ({ ...(await load<object>()), getMessageToolsVoiceAudio: vi.fn() }))

/** The page's one player, as the browser would drive it. */
const player = {
  src: '',
  onended: null as (() => void) | null,
  onerror: null as (() => void) | null,
  error: null,
  play: vi.fn(async () => {}),
  pause: vi.fn(),
  load: vi.fn(),
  removeAttribute: vi.fn(),
}
const settle = () => vi.advanceTimersByTimeAsync(0)
async function endSound() {
  player.onended!()
  await settle()
}

const conversationId = ref('c1')
const avatarId = ref('a1')
const isListening = ref(false)
let voice: ReturnType<typeof useReadAloud>
let unmount = () => {}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.stubGlobal('Audio', function Audio() {
    return player
  })
  vi.mocked(getMessageToolsVoiceAudio).mockImplementation(async (text) => ({
    audioUrl: `${text}.wav`,
    expiresAt: Date.now() / 1000 + 60,
  }))
  const app = createApp({
    setup() {
      voice = useReadAloud({
        conversationId: () => conversationId.value,
        avatarId: () => avatarId.value,
        isListening: () => isListening.value,
        getReportNarrationChunks: (key) => (key === 'loading' ? null : [{ text: '一' }, { text: '二' }]),
      })
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  unmount = () => app.unmount()
})
afterEach(() => {
  unmount()
  vi.useRealTimers()
})

const report = { text: '', assessmentReportVisible: true }

it('reads a report piece by piece, and again without asking for the speech', async () => {
  for (const calls of [2, 2]) {
    voice.handleOnMessageToolsVoice(report, 'r')
    expect(voice.voiceStatusOf('r')).toBe('loading')
    await settle()
    expect([player.src, voice.voiceStatusOf('r'), voice.voiceStatusOf('other')]).toEqual([
      '一.wav',
      'playing',
      'idle',
    ])
    await endSound()
    expect(player.src).toBe('二.wav')
    await endSound()
    expect(voice.voiceStatusOf('r')).toBe('idle')
    expect(getMessageToolsVoiceAudio).toHaveBeenCalledTimes(calls)
  }

  avatarId.value += '+'
  await nextTick()
  voice.handleOnMessageToolsVoice(report, 'r')
  await settle()
  expect(getMessageToolsVoiceAudio).toHaveBeenCalledTimes(3)
})

it('stops on a second tap, for another message, with the conversation and for the microphone', async () => {
  voice.handleOnMessageToolsVoice({ text: '甲' }, 1)
  voice.handleOnMessageToolsVoice({ text: '甲' }, 1)
  expect(voice.voiceStatusOf(1)).toBe('loading')
  voice.handleOnMessageToolsVoice({ text: '乙' }, 2)
  await settle()
  expect([player.src, voice.voiceStatusOf(1), voice.voiceStatusOf(2)]).toEqual(['乙.wav', 'idle', 'playing'])
  voice.handleOnMessageToolsVoice({ text: '乙' }, 2)
  expect(voice.voiceStatusOf(2)).toBe('idle')

  const reasons = [() => (conversationId.value += '+'), () => (isListening.value = true)]
  for (const happen of reasons) {
    voice.handleOnMessageToolsVoice({ text: '乙' }, 2)
    await settle()
    expect(voice.voiceStatusOf(2)).toBe('playing')
    happen()
    await nextTick()
    expect(voice.voiceStatusOf(2)).toBe('idle')
  }
  isListening.value = false
  expect(player.pause).toHaveBeenCalled()
})

it.each([
  ['a text that is too long', 'a'.repeat(2001), undefined, '这条回复超过 2000 个字符，暂不支持播报'],
  ['a refusal with a reason', '甲', { code: 0, message: '含有敏感词' }, '含有敏感词'],
  ['any other refusal', '甲', { code: 10002, message: 'x' }, '语音播放失败，请重试'],
  ['a browser that wants a tap', '甲', new DOMException('', 'NotAllowedError'), '语音已就绪，请再次点击播放'],
])('tells the reason for silence: %s', async (_, text, error, message) => {
  if (error instanceof DOMException) player.play.mockRejectedValueOnce(error)
  else if (error) vi.mocked(getMessageToolsVoiceAudio).mockRejectedValueOnce(error)
  voice.handleOnMessageToolsVoice({ text }, 1)
  await settle()
  expect(toast).toHaveBeenCalledExactlyOnceWith(message)
  expect(voice.voiceStatusOf(1)).toBe('idle')
})

it('asks for new speech after a sound that could not be played', async () => {
  for (const calls of [1, 2]) {
    voice.handleOnMessageToolsVoice({ text: '甲' }, 1)
    await settle()
    expect(getMessageToolsVoiceAudio).toHaveBeenCalledTimes(calls)
    player.onerror!()
    await settle()
  }
  voice.handleOnMessageToolsVoice(report, 'loading')
  expect(toast).toHaveBeenLastCalledWith('推荐资源正在加载，请稍后再试')
})
