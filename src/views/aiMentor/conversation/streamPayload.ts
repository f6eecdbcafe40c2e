// One piece of a streamed answer: JSON, or plain text.
import { parseJson } from '@/core/texts/query'
import type { MentorCourseCard, MentorMessage } from '../types'

interface StreamText {
  content?: string
}

interface ConversationIds {
  conversationId?: string
  conversation_id?: string
}

interface MentorStreamPayload extends StreamText, ConversationIds {
  text?: string
  answer?: string
  message?: string
  delta?: StreamText
  choices?: { delta?: StreamText }[]
  data?: ConversationIds
  turnKind?: string
  assistantTurnId?: string
  turnId?: string
  favoriteId?: string | null
  courseCard?: MentorCourseCard | null
}

/** A text of its own counts as what it says, also when it is a number or "[1]". */
export function readPayload(payload: string): MentorStreamPayload {
  const record = parseJson<MentorStreamPayload | null>(payload)
  // This has to come before the typeof check, to which null is an object.
  if (record === null) return {}
  return typeof record === 'object' && !Array.isArray(record) ? record : { content: payload }
}

/**
 * An empty string falls through to the next place, which ?? would not do. Of the choices only the
 * first is read.
 */
export const getAiMentorStreamText = (payload: MentorStreamPayload) =>
  payload.content ||
  payload.text ||
  payload.answer ||
  payload.message ||
  payload.delta?.content ||
  payload.choices?.[0]?.delta?.content ||
  ''

/**
 * Takes the first id that isn't empty, from the payload itself before its data.
 */
export const conversationIdOf = ({ conversationId, conversation_id, data }: MentorStreamPayload) =>
  conversationId || conversation_id || data?.conversationId || data?.conversation_id

/** What a payload tells of the answer beside its text. */
export function turnFieldsOf(payload: MentorStreamPayload, message: MentorMessage): Partial<MentorMessage> {
  const { turnKind, assistantTurnId, turnId, favoriteId, courseCard } = payload
  // Once a message is a report it stays one, though later payloads may not say so.
  const isReport = turnKind === 'artifact' || message.turnKind === 'artifact'
  // A payload without ids keeps those the message has. The mentor's own turn id, when given, also
  // becomes turnId.
  const fields: Partial<MentorMessage> = {
    assistantTurnId: assistantTurnId || message.assistantTurnId,
    turnId: assistantTurnId || turnId || message.turnId,
  }
  // Undefined means the payload doesn't mention it, while null is passed on and clears the field.
  if (favoriteId !== undefined) fields.favoriteId = favoriteId
  if (courseCard !== undefined) fields.courseCard = courseCard
  if (!isReport) return fields
  // A report has one id in both fields. With turnId 'a' on the message and only the turnKind in
  // the payload, both become 'a'.
  const id = assistantTurnId || turnId || message.assistantTurnId || message.turnId
  return { ...fields, turnKind: 'artifact', assistantTurnId: id, turnId: id, thinking: false }
}
