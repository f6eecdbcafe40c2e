// Rules of the messages: what a turn becomes, what a message shows and what can be done with it.
import { makeRandomId } from '@/core/texts/ids'
import { listOf } from '../report/report'
import type { AssessmentReport, MentorCourseCard, MentorMessage, MentorTurn } from '../types'

/**
 * Fills in whatever the caller leaves out; only the flow must be given. The defaults are those of
 * a finished message without marks. The given fields are spread last and win, even when one is
 * undefined, so callers must replace missing values themselves, as messageOfTurn does.
 */
export function createMessage(fields: Partial<MentorMessage> & Pick<MentorMessage, 'flow'>): MentorMessage {
  return {
    key: makeRandomId(26),
    text: '',
    thinking: false,
    streamReplyComplete: true,
    streamReplyFailed: false,
    turnId: '',
    assistantTurnId: '',
    turnKind: '',
    courseCard: null,
    favoriteId: null,
    isAha: 2,
    ahaId: null,
    assessmentReportLoading: false,
    assessmentReportPhases: [],
    assessmentReportError: '',
    assessmentReportProcessVisible: false,
    assessmentReportProcessIntro: '',
    assessmentReportVisible: false,
    assessmentReportData: {},
    assessmentReportContent: '',
    ...fields,
  }
}

/** The report of a turn, once it is there. */
export function reportOf({
  artifact,
  payload,
}: Pick<MentorTurn, 'artifact' | 'payload'>): AssessmentReport | undefined {
  // The artifact's report comes first, and the payload's is asked only when that one is null or
  // undefined. An array in the artifact therefore ends as no report, without a second look.
  const report = artifact?.payload?.report ?? payload?.report
  // An array is an object to typeof as well, so it needs its own check. An empty object passes and
  // counts as a report.
  return report && typeof report === 'object' && !Array.isArray(report) ? report : undefined
}

export function messageOfTurn(turn: MentorTurn): MentorMessage {
  const { turnId, role, kind, courseCard = null, favoriteId = null, isAha, ahaId = null } = turn
  const text = turn.content || turn.text || ''
  const message = createMessage({
    flow: role === 'user' ? 'out' : 'in',
    text,
    turnId,
    turnKind: kind ?? '',
    courseCard,
    favoriteId,
    isAha: isAha ?? 2,
    ahaId,
  })
  // Below, a report's text is put into assessmentReportContent too, because copying reads that
  // field once the report is visible.
  if (kind !== 'artifact') return message
  const report = reportOf(turn)
  return {
    ...message,
    assistantTurnId: turnId,
    // The conversation was left before its report was ready.
    assessmentReportLoading: !report,
    assessmentReportVisible: !!report,
    assessmentReportData: report ?? {},
    assessmentReportContent: text,
  }
}

export const coursesOf = (card: MentorCourseCard | null) => listOf(card?.courses)

type MessageLook = 'process' | 'report' | 'thinking' | 'answer' | 'question'

/**
 * The order of the questions decides. Progress or an error goes before a visible report, and a
 * report before the flow, so a message with both an error and a visible report looks like
 * 'process'.
 */
export function lookOf(message: MentorMessage): MessageLook {
  const { assessmentReportLoading, assessmentReportError, assessmentReportProcessVisible } = message
  if (assessmentReportLoading || assessmentReportError || assessmentReportProcessVisible) return 'process'
  if (message.assessmentReportVisible) return 'report'
  if (message.flow === 'out') return 'question'
  // The first piece of text ends the thinking look, even while the flag is still set.
  return message.thinking && !message.text ? 'thinking' : 'answer'
}

/** A finished answer with something in it can be kept, read aloud and copied. */
export function isMessageToolsVisible(message: MentorMessage): boolean {
  if (!message.streamReplyComplete) return false
  const look = lookOf(message)
  // A report can be visible with no data in it, and then there is nothing to keep or copy.
  if (look === 'report') return Object.keys(message.assessmentReportData).length > 0
  return look === 'answer' && !!message.text.trim()
}

export const getMessageToolsCopyText = (message: MentorMessage) =>
  message.assessmentReportVisible ? message.assessmentReportContent : message.text
