// Waits for the reports that the service is making, and puts each into its message.
import { watch } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { noteOwnFault } from '@/core/service/results'
import { t } from '@/i18n'
import { getReportTurn } from '../api'
import { reportOf } from '../conversation/messages'
import type { MentorState } from '../conversation/state'
import type { AssessmentTurnRecord, MentorMessage } from '../types'
import { listOf, textOf } from './report'

const POLL_INTERVAL_MS = 1000
const pause = () => new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS))

/** The phases last heard of stay, so that a failed one can be seen. */
const failedFields = (): Partial<MentorMessage> => ({
  assessmentReportLoading: false,
  assessmentReportError: t('app.progressunavailableRetry'),
})

/** What a message shows after a reply about its report. */
export function reportFieldsOf(turn: AssessmentTurnRecord | null): Partial<MentorMessage> {
  // The service sends null for what isn't there yet.
  const { content, evaluation_phase_status: progress } = turn?.artifact ?? {}
  const assessmentReportPhases = listOf(progress?.phases)
  if (progress?.status === 'FAILED') return { assessmentReportPhases, ...failedFields() }
  if (progress?.status !== 'SUCCEEDED') return { assessmentReportPhases }
  const report = turn && reportOf(turn)
  if (report) {
    return {
      assessmentReportLoading: false,
      assessmentReportVisible: true,
      assessmentReportData: report,
      assessmentReportContent: textOf(content),
    }
  }
  const closingText = textOf(content) || textOf(progress.message)
  // Neither a report nor a word about it
  if (!closingText) return { assessmentReportPhases, ...failedFields() }
  return {
    assessmentReportLoading: false,
    assessmentReportPhases: [],
    assessmentReportProcessVisible: true,
    assessmentReportProcessIntro: closingText,
  }
}

export function useReports(state: MentorState, { onNews }: { onNews: () => void }) {
  /** By turn; a poll that finds another task than its own, or none, ends. */
  const assessmentReportPollTasks = new Map<string, object>()

  async function pollAssessmentReport(message: MentorMessage, isLive: () => boolean): Promise<void> {
    while (isLive()) {
      const fields = await getReportTurn(message.assistantTurnId)
        .then(reportFieldsOf)
        .catch((error) => {
          noteOwnFault(error)
          return failedFields()
        })
      if (!isLive()) return
      const phasesBefore = JSON.stringify(message.assessmentReportPhases)
      Object.assign(message, fields)
      const hasEnded = !message.assessmentReportLoading
      if (hasEnded || phasesBefore !== JSON.stringify(message.assessmentReportPhases)) onNews()
      if (hasEnded) return void assessmentReportPollTasks.delete(message.assistantTurnId)
      await pause()
    }
  }

  function startAssessmentReportPolling(message: MentorMessage): void {
    const { assistantTurnId, assessmentReportVisible } = message
    if (assessmentReportVisible || assessmentReportPollTasks.has(assistantTurnId)) return
    Object.assign(message, {
      assessmentReportLoading: true,
      assessmentReportProcessVisible: false,
      assessmentReportProcessIntro: '',
      assessmentReportError: '',
    })
    // Without an id yet, or behind another screen, it begins later.
    if (!assistantTurnId || !isShown.value) return
    const task = {}
    assessmentReportPollTasks.set(assistantTurnId, task)
    void pollAssessmentReport(message, () => assessmentReportPollTasks.get(assistantTurnId) === task)
  }

  const stopAssessmentReportPolling = () => assessmentReportPollTasks.clear()

  function restart(): void {
    stopAssessmentReportPolling()
    state.msglist
      .filter(({ assessmentReportLoading }) => assessmentReportLoading)
      .forEach(startAssessmentReportPolling)
  }

  const { isShown } = useKeptView({ onShow: restart, onHide: stopAssessmentReportPolling })
  watch(() => state.msglist, restart)

  /** The service has announced a report and never said which. */
  const failAssessmentReport = (message: MentorMessage) => void Object.assign(message, failedFields())

  return { startAssessmentReportPolling, failAssessmentReport }
}
