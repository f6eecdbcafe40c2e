import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import { type ApiEnvelope, needsNoWord } from '@/core/service/results'
import { getStoredToken } from '@/core/session/session'
import { parseJson } from '@/core/texts/query'
import { settings } from '@/platform/settings'
import { listOf, textOf } from './report/report'
import { sseReader } from './sse'
import type {
  AssessmentTurnRecord,
  KeptAnswer,
  MentorConversation,
  MentorLesson,
  MentorTool,
  MentorTurn,
} from './types'

/** The mentor's service explains a refusal with code 0; whatever else goes wrong gets the screen's own text. */
export function refusalText(error: unknown, otherwise: string): string {
  if (needsNoWord(error)) return ''
  if (error instanceof Error) return otherwise
  const { code, message } = (error ?? {}) as Partial<ApiEnvelope>
  return (Number(code) === 0 && message) || otherwise
}

export interface SynthesizedSpeech {
  audioUrl: string
  /** Seconds since 1970. */
  expiresAt: number
}

export const getMessageToolsVoiceAudio = (text: string) =>
  httpPost<SynthesizedSpeech>('/v2/ai-mentor/speech/synthesize', { text })

const END_OF_ANSWER = '[DONE]'

/**
 * Asks the mentor. Hands on every payload of the answer as it arrives, JSON or plain text, and resolves when
 * the answer has ended. The call goes past the app's HTTP client: an answer may take its time.
 */
export async function streamMentorAnswer(
  question: { message: string; conversationId: string },
  onPayload: (payload: string) => void,
): Promise<void> {
  const response = await fetch(`${settings.API_BASE_URL.replace(/\/+$/, '')}/v2/ai-mentor/chat`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', token: getStoredToken() ?? '' },
    body: JSON.stringify(question),
  })
  if (!response.ok || !response.body) throw new Error(`The mentor answers with status ${response.status}`)

  const reader = response.body.getReader()
  const { push } = sseReader({ joinData: false, keepTail: true })
  const decoder = new TextDecoder()
  let textBeforePayloads = ''
  let hasPayload = false
  try {
    for (let hasEnded = false; !hasEnded;) {
      const { done, value } = await reader.read()
      const events = push(value)
      hasEnded = done || events.some(({ data }) => data === END_OF_ANSWER)
      if (hasEnded && !done) events.push(...push())
      hasPayload ||= events.length > 0
      if (!hasPayload && value) textBeforePayloads += decoder.decode(value, { stream: true })
      for (const { data } of events) if (data !== END_OF_ANSWER) onPayload(data)
    }
  } finally {
    reader.cancel().catch(() => undefined)
  }

  // A refusal comes as an envelope, with status 200 and without a single payload. Its code may be 0.
  const code = hasPayload ? undefined : parseJson<ApiEnvelope>(textBeforePayloads)?.code
  if (code !== undefined && ![200, 10001].includes(Number(code))) {
    throw new Error(`The mentor refuses with code ${code}`)
  }
}

/** Takes one of the app's own mentors, or a picture that the user has uploaded. */
export const saveMentorAvatar = (choice: { avatarId: string } | { url: string }) =>
  httpPost('/v2/ai-mentor/saveMentorAvatar', choice)

export const getMentorAvatar = () =>
  httpGet<{ aId?: string | null; imageUrl?: string | null }>('/v2/ai-mentor/avatar')

export const getConversation = (conversationId: string) =>
  httpGet<{ turns?: (MentorTurn | null)[] | null }>('/v2/ai-mentor/detail', { conversationId })

export const createConversation = () => httpPost<{ conversationId?: string }>('/v2/ai-mentor/create', {})

/** All conversations but those that the service hasn't named yet. */
export async function getHistory(): Promise<{ items: MentorConversation[] }> {
  const query = { page: 1, limit: 999 }
  const reply = await httpGet<PageResult<MentorConversation>>('/v2/ai-mentor/history', query)
  return { items: listOf(reply?.items).filter(({ topic }) => textOf(topic).trim()) }
}

export const renameConversation = (conversationId: string, topic: string) =>
  httpPost('/v2/ai-mentor/rename', { conversationId, topic })

/** How far the service is with a report. */
export const getReportTurn = (turnId: string) =>
  httpGet<AssessmentTurnRecord>(`/v2/ai-mentor/turns/${encodeURIComponent(turnId)}`)

export const getMentorTools = (toolExtIds: string[]) =>
  httpPost<MentorTool[]>('/v2/ai-mentor/tools', { toolExtIds })

type LessonList = MentorLesson[] | null | undefined

export async function getMentorLessons(lessonExtIds: string[]): Promise<MentorLesson[]> {
  const reply = await httpPost<LessonList | Record<string, LessonList>>('/v2/ai-mentor/lessons', {
    lessonExtIds,
  })
  const lessons = Array.isArray(reply)
    ? reply
    : (reply?.items ?? reply?.lessons ?? reply?.list ?? reply?.data)
  return Array.isArray(lessons) ? lessons.filter(Boolean) : []
}

interface TurnPlace {
  conversationId: string
  turnId: string
}

export const addFavorite = (place: TurnPlace) =>
  httpPost<{ favoriteId?: string }>('/v2/ai-mentor/addFavorite', place)
export const cancelFavorite = (favoriteId: string) => httpPost('/v2/ai-mentor/cancelFavorite', { favoriteId })
export const addAha = (place: TurnPlace) => httpPost<{ ahaId?: string }>('/v2/ai-mentor/addAha', place)
export const cancelAha = (ahaId: string) => httpPost('/v2/ai-mentor/cancelAha', { ahaId })

interface KeptQuery extends PageQuery {
  keyword: string
  /** Of answers: "REPLY" or "SUMMARY" */
  favoriteType?: string
  ahaType?: string
}

export const getFavorites = (query: KeptQuery) =>
  httpPost<PageResult<KeptAnswer>>('/v2/ai-mentor/favoriteList', query)
export const getAhaAnswers = (query: KeptQuery) =>
  httpPost<PageResult<KeptAnswer>>('/v2/ai-mentor/ahaList', query)
