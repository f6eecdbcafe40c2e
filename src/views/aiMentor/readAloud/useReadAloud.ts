// Reads answers and reports aloud: one message at a time, chunk after chunk, on one player.
import { onBeforeUnmount, ref, watch } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { useLatest } from '@/composables/useLatest'
import { toast } from '@/core/page/feedback'
import { createPlayer } from '@/core/page/sound'
import { showFailure } from '@/core/service/results'
import { getMessageToolsVoiceAudio, refusalText, type SynthesizedSpeech } from '../api'
import type { NarrationChunk } from './narration'

const MOST_CHARACTERS = 2000

/** The message's turn, or its place in the list while it has none. */
type MessageKey = string | number

interface ReadableMessage {
  text: string
  assessmentReportVisible?: boolean
}

interface Conversation {
  conversationId: () => string
  avatarId: () => string
  /** The microphone listens to the learner, and would hear the mentor as well. */
  isListening: () => boolean
  /** What a shown report says; null while its lessons and tools load, undefined when it isn't there. */
  getReportNarrationChunks: (key: MessageKey) => NarrationChunk[] | null | undefined
}

export function useReadAloud(conversation: Conversation) {
  const messageToolsVoiceTurnId = ref<MessageKey>()
  const messageToolsVoiceStatus = ref<'idle' | 'loading' | 'playing'>('idle')
  const cache = new Map<string, SynthesizedSpeech & { text: string }>()
  const beginReading = useLatest()
  let player: HTMLAudioElement | undefined

  /** For the message's tool bar. */
  const voiceStatusOf = (key: MessageKey) =>
    key === messageToolsVoiceTurnId.value ? messageToolsVoiceStatus.value : 'idle'

  /** The tap on a message's button. The host has seen to it that the message can be read now. */
  function handleOnMessageToolsVoice(message: ReadableMessage, key: MessageKey): void {
    if (conversation.isListening()) return
    const isReport = !!message.assessmentReportVisible
    if (key === messageToolsVoiceTurnId.value) {
      if (isReport || messageToolsVoiceStatus.value === 'playing') stopMessageToolsVoice()
      return
    }
    const chunks = isReport ? chunksOfReport(key) : chunksOfAnswer(message.text.trim())
    if (!chunks.length) return
    stopMessageToolsVoice()
    messageToolsVoiceTurnId.value = key
    void read(chunks, key)
  }

  function chunksOfReport(key: MessageKey): NarrationChunk[] {
    const chunks = conversation.getReportNarrationChunks(key)
    if (!chunks) toast('推荐资源正在加载，请稍后再试')
    else if (!chunks.length) toast('当前报告没有可朗读的内容')
    return chunks ?? []
  }

  function chunksOfAnswer(text: string): NarrationChunk[] {
    if (text.length <= MOST_CHARACTERS) return text ? [{ text }] : []
    toast(`这条回复超过 ${MOST_CHARACTERS} 个字符，暂不支持播报`)
    return []
  }

  async function read(chunks: NarrationChunk[], key: MessageKey): Promise<void> {
    const isCurrent = beginReading()
    for (const [position, { text }] of chunks.entries()) {
      const cacheKey = JSON.stringify([conversation.conversationId(), key, position])
      messageToolsVoiceStatus.value = 'loading'
      try {
        const audioUrl = await synthesize(text, cacheKey)
        if (!isCurrent()) return
        if (!audioUrl) return giveUp(undefined, cacheKey)
        await playToEnd(audioUrl, isCurrent)
      } catch (error) {
        if (isCurrent()) giveUp(error, cacheKey)
        return
      }
      if (!isCurrent()) return
    }
    stopMessageToolsVoice()
  }

  async function synthesize(text: string, cacheKey: string): Promise<string | undefined> {
    const isValid = ({ expiresAt }: SynthesizedSpeech) => expiresAt * 1000 > Date.now()
    const known = cache.get(cacheKey)
    if (known?.text === text && isValid(known)) return known.audioUrl
    const speech = await getMessageToolsVoiceAudio(text)
    if (speech && isValid(speech)) cache.set(cacheKey, { ...speech, text })
    return speech?.audioUrl
  }

  function playToEnd(audioUrl: string, isCurrent: () => boolean): Promise<void> {
    const audio = (player ??= createPlayer())
    return new Promise((resolve, reject) => {
      audio.onended = () => resolve()
      audio.onerror = () => reject(audio.error)
      audio.src = audioUrl
      audio.play().then(() => {
        if (isCurrent()) messageToolsVoiceStatus.value = 'playing'
      }, reject)
    })
  }

  function giveUp(error: unknown, cacheKey: string): void {
    stopMessageToolsVoice()
    const isBrowsers = error instanceof DOMException
    if (isBrowsers && error.name === 'NotAllowedError') {
      // The browser wants a tap for every sound; the next one finds the audio ready.
      return toast('语音已就绪，请再次点击播放')
    }
    cache.delete(cacheKey)
    showFailure(isBrowsers ? undefined : error, refusalText(error, '语音播放失败，请重试'))
  }

  function stopMessageToolsVoice(): void {
    beginReading()
    messageToolsVoiceTurnId.value = undefined
    messageToolsVoiceStatus.value = 'idle'
    if (!player) return
    player.onended = player.onerror = null
    player.pause()
  }

  function releaseMessageToolsVoice(): void {
    stopMessageToolsVoice()
    cache.clear()
    player?.removeAttribute('src')
    player?.load()
    player = undefined
  }

  watch([conversation.conversationId, conversation.isListening], stopMessageToolsVoice)
  watch(conversation.avatarId, releaseMessageToolsVoice)
  useKeptView({ onHide: stopMessageToolsVoice })
  onBeforeUnmount(releaseMessageToolsVoice)

  return { voiceStatusOf, handleOnMessageToolsVoice }
}
