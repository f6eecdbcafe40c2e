/*
 * Checks two steps in a message's life: how a stored turn becomes a message, and which look and
 * tools a message then gets. Rows name only the fields they are about, since the rest comes from
 * createMessage or from the turn's defaults in the test.
 */
import { expect, it } from 'vitest'
import type { MentorMessage, MentorTurn } from '../types'
import {
  createMessage,
  getMessageToolsCopyText,
  isMessageToolsVisible,
  lookOf,
  messageOfTurn,
} from './messages'

// The last two columns are the look and whether the tools show. Both failed and visible gives
// 'process', because an error is asked about before the report.
it.each<[string, Partial<MentorMessage>, string, boolean]>([
  ['a question', { flow: 'out', text: 'a' }, 'question', false],
  ['an answer', { text: 'a' }, 'answer', true],
  ['a blank answer', { text: ' \n' }, 'answer', false],
  ['an answer that is being typed', { text: 'a', streamReplyComplete: false }, 'answer', false],
  ['an answer on its way', { thinking: true, streamReplyComplete: false }, 'thinking', false],
  ['a report on its way', { text: 'a', assessmentReportLoading: true }, 'process', false],
  ['a report that failed', { assessmentReportError: 'a', assessmentReportVisible: true }, 'process', false],
  ['a report', { assessmentReportVisible: true, assessmentReportData: { strengths: 'a' } }, 'report', true],
  ['an empty report', { assessmentReportVisible: true }, 'report', false],
])('%s', (_, fields, look, hasTools) => {
  const message = createMessage({ flow: 'in', ...fields })
  expect([lookOf(message), isMessageToolsVisible(message)]).toEqual([look, hasTools])
})

// The empty array stands for a report that isn't usable yet, so that turn must load and not show.
// Only the listed fields are compared, which leaves the random key out of it.
it.each<[string, Partial<MentorTurn>, Partial<MentorMessage>]>([
  ['a question', { role: 'user', content: '', text: 'a' }, { flow: 'out', text: 'a', isAha: 2 }],
  ['an answer', { content: 'a', text: 'b', isAha: 1 }, { flow: 'in', text: 'a', isAha: 1 }],
  [
    'a report',
    { kind: 'artifact', content: 'a', payload: { report: { strengths: 'b' } } },
    {
      assessmentReportVisible: true,
      assessmentReportData: { strengths: 'b' },
      assessmentReportLoading: false,
    },
  ],
  [
    'a report that is still being made',
    { kind: 'artifact', artifact: { payload: { report: [] as never } } },
    { assessmentReportVisible: false, assessmentReportLoading: true, assistantTurnId: 't' },
  ],
])('%s of a stored conversation', (_, turn, expected) => {
  const message = messageOfTurn({ turnId: 't', role: 'assistant', ...turn })
  expect(message).toMatchObject(expected)
  // Copying gives the turn's own text, for a report as well; a turn with neither text gives an
  // empty string.
  expect(getMessageToolsCopyText(message)).toBe(turn.content || turn.text || '')
})
