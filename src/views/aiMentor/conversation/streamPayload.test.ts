/*
 * Covers the three readers of a streamed piece: its text, its conversation and the fields it
 * changes on the message. The first two go through readPayload from raw strings, while the last
 * gets ready objects.
 */
import { expect, it } from 'vitest'
import type { MentorMessage } from '../types'
import { createMessage } from './messages'
import { conversationIdOf, getAiMentorStreamText, readPayload, turnFieldsOf } from './streamPayload'

// Numbers and lists are valid JSON, yet must come back just as they were written; null says
// nothing. An empty content gives way to the text beside it.
it.each([
  ['你好', '你好'],
  ['2024', '2024'],
  ['[1]', '[1]'],
  ['null', ''],
  ['{"content":"","text":"a","message":"b"}', 'a'],
  ['{"delta":{"content":"a"}}', 'a'],
  ['{"choices":[{"delta":{"content":"a"}}]}', 'a'],
  ['{"conversation_id":"c"}', ''],
])('%s says "%s"', (payload, text) => {
  expect(getAiMentorStreamText(readPayload(payload))).toBe(text)
})

// The empty conversationId in the first payload must not hide the other spelling; the plain text
// in the last names no conversation.
it('finds the conversation', () => {
  expect(
    ['{"conversationId":"","conversation_id":"a"}', '{"data":{"conversationId":"b"}}', 'c'].map((payload) =>
      conversationIdOf(readPayload(payload)),
    ),
  ).toEqual(['a', 'b', undefined])
})

const card = { kind: 'source' }

it.each<[string, Partial<MentorMessage>, object, Partial<MentorMessage>]>([
  [
    'the mentor’s turn wins',
    {},
    { assistantTurnId: 'a', turnId: 'b' },
    { turnId: 'a', assistantTurnId: 'a' },
  ],
  [
    'text changes nothing',
    { turnId: 'a', courseCard: card },
    { text: 'b' },
    { turnId: 'a', courseCard: card },
  ],
  [
    'a card can be taken back',
    { courseCard: card, favoriteId: 'f' },
    { courseCard: null },
    { courseCard: null, favoriteId: 'f' },
  ],
  [
    'a report takes the id that came before',
    { turnId: 'a', thinking: true },
    { turnKind: 'artifact' },
    { turnKind: 'artifact', assistantTurnId: 'a', thinking: false },
  ],
  [
    'a report stays one',
    { turnKind: 'artifact' },
    { turnId: 'b' },
    { turnKind: 'artifact', assistantTurnId: 'b' },
  ],
])('%s', (_, fields, payload, expected) => {
  const message = createMessage({ flow: 'in', ...fields })
  // The fields are laid over the message, so that a row also shows what a payload leaves
  // untouched, such as favoriteId when only the card is taken back.
  expect({ ...message, ...turnFieldsOf(payload, message) }).toMatchObject(expected)
})
