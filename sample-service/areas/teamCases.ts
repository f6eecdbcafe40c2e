// The cases of camps with the reports of their teams. Only who leads a team can write.
import type {
  CaseTeamChoice,
  TeamCaseEntry,
  TeamCaseMember,
  TeamCaseReport,
} from '../../src/views/teams/case/api'
import {
  type Call,
  defineArea,
  fail,
  found,
  inLang,
  newId,
  notify,
  now,
  personOf,
  ResultCode,
  Tab,
  wang,
  withFullAddresses,
} from '../area'
import { finish } from '../finish'
import { dueOf, pathWith } from '../camps/paths'
import type { StoredReport } from '../data/teamCases'
import { storedAt } from '../files'
import { GRADING_MS, PASSED } from '../grading'
import { checkContact } from '../oneTimeCodes'

/**
 * Serves the cases of camps together with the report that a team writes for a case, one report for
 * each pair of case and team. Reads go through a filter that blanks a draft for people outside the
 * team. A save by the leader replaces the stored report with a new object and, when it is a
 * submission, starts a timer that later marks it as passed, finishes the case for the leader and
 * the signers, and notifies them. The reports live in the service's shared data, and the timer
 * relies on object identity there to tell whether its report still stands.
 */
const SEMINAR = '/v2/operation/seminar'
const TEAM = 3
const SUBMITTED = 2

export default defineArea((service) => {
  const { caseReports, teamCases, teamStories, themes } = service.data

  const findCase = (call: Call) =>
    found(
      teamCases.find(({ onecaseId }) => onecaseId === call.text('onecaseId')),
      ResultCode.NO_ACCESS,
    )
  // Themes of other types share this list, so the type is checked along with the id. An unknown id
  // ends the request, which lets callers use the result without a check.
  const findTeam = (themeId: string) =>
    found(themes.find(({ theme }) => theme.type === TEAM && theme.themeId === themeId))
  // Without a stored member list the owner counts as the sole member, so a team that nobody has
  // joined still has its leader in it.
  const membersOf = (themeId: string) => teamStories[themeId]?.members ?? [findTeam(themeId).userId]
  /** What a team is still writing is for its members only. */
  const shown = (call: Call, report: StoredReport): StoredReport =>
    report.isTemp === SUBMITTED || membersOf(report.themeId).includes(call.user.userId)
      ? report
      : { ...report, taskContent: '', files: [] }
  // Undefined is a normal result here: it means that the team has saved nothing for this case yet.
  const reportOf = (call: Call) =>
    caseReports.find(
      (one) => one.onecaseId === call.text('onecaseId') && one.themeId === call.text('themeId'),
    )

  // The empty themeId comes first, so a themeId on the case itself would replace it.
  service.get(`${SEMINAR}/oneCaseDetail`, (call) => ({
    themeId: '',
    ...withFullAddresses(call, findCase(call)),
  }))
  service.get(`${SEMINAR}/oneCaseList`, (call): TeamCaseEntry[] =>
    caseReports
      .filter(({ onecaseId }) => onecaseId === call.text('onecaseId'))
      .map((report) => {
        // For outsiders a draft loses its text here, while its signers and check status still come
        // through.
        const { themeId, taskContent, signers, checkStatus } = shown(call, report)
        const { theme, userId } = findTeam(themeId)
        const leader = personOf(service, userId)
        return {
          themeId,
          oneName: theme.themename,
          taskContent,
          avatarUrl: leader.avatar,
          userName: leader.displayName,
          userList: signers.map((id) => personOf(service, id).displayName),
          checkStatus,
        }
      }),
  )
  service.get(`${SEMINAR}/teamOneCaseList`, (call): CaseTeamChoice[] =>
    themes
      .filter(({ theme, userId }) => theme.type === TEAM && userId === call.user.userId)
      .map(({ theme: { themeId, themename: themeName } }) => ({ themeId, themeName })),
  )

  service.get(`${SEMINAR}/oneCaseUserDetail`, (call): TeamCaseReport => {
    const { theme, userId: leader } = findTeam(call.text('themeId'))
    const { onecaseId } = findCase(call)
    // The stored report is kept apart from the filtered one, so that a missing report stays
    // undefined and is not handed to the filter.
    const known = reportOf(call)
    const report = known && shown(call, known)
    // With no report the spread adds nothing: the text becomes '' and files stays undefined, while
    // the team name, the due time and the member list are still sent. The fields after the spread
    // replace the stored ones, so stored file keys go out as full addresses.
    return {
      ...report,
      taskContent: report?.taskContent ?? '',
      files: report?.files.map((key) => call.origin + storedAt(key)),
      themeName: theme.themename,
      endTime: dueOf(service, found(pathWith(service, onecaseId))),
      isLeader: leader === call.user.userId ? 1 : 2,
      userList: membersOf(theme.themeId).map((userId): TeamCaseMember => ({
        userId,
        userName: personOf(service, userId).displayName,
        avatarUrl: personOf(service, userId).avatar,
        status: userId === leader || report?.signers.includes(userId) ? 1 : 2,
        isCreater: userId === leader ? 1 : 2,
      })),
    }
  })
  /** The report counts for all who signed it, unless it was written anew meanwhile. */
  function pass(report: StoredReport, leader: string): void {
    // A save puts a new object in the list, so a report that was replaced is no longer found. If a
    // team submits twice before the first timer ends, the first timer stops here and the second
    // one does the grading.
    if (!caseReports.includes(report)) return
    const { onecaseId, themeId, signers } = report
    const reason = inLang({ zh: '有行动，也有反思。', en: 'You did something, and you thought about it.' })
    Object.assign(report, { checkStatus: PASSED, reason })
    // A case without a path leaves activityId undefined, and the message is still sent.
    const { activityId } = pathWith(service, onecaseId) ?? {}
    const title = inLang({ zh: '导师点评了你们的战队案例', en: 'Your team’s case has been graded' })
    // The leader may be among the signers too; the set keeps that person from being finished and
    // notified twice.
    for (const userId of new Set([leader, ...signers])) {
      finish(service, userId, onecaseId)
      const message = { type: 1591, onecaseId, themeId, activityId, title, intro: reason }
      notify(service, userId, Tab.Learning, wang, message)
    }
  }
  service.post(`${SEMINAR}/caseTaskSave`, (call) => {
    // An unknown team fails inside the lookup, before the leader is compared.
    if (findTeam(call.text('themeId')).userId !== call.user.userId) throw fail(ResultCode.NO_ACCESS)
    const known = reportOf(call)
    // Overwriting needs the uoId of the stored report. A second first save, sent without it, is
    // refused instead of wiping out what is there.
    if (known && known.uoId !== call.text('uoId')) throw fail(ResultCode.ALREADY_EXISTS)
    const isTemp = call.number('isTemp')
    const report = {
      uoId: known?.uoId ?? newId(),
      onecaseId: call.text('onecaseId'),
      themeId: call.text('themeId'),
      isTemp,
      taskContent: call.text('taskContent'),
      files: call.list('files'),
      signers: call.list<TeamCaseMember>('userMembers').map(({ userId }) => userId),
      lastSubTime: isTemp === SUBMITTED ? now() : '',
      checkStatus: isTemp === SUBMITTED ? 1 : 0,
      reason: '',
    }
    // The old object is taken out rather than changed in place. The pending timer holds on to that
    // object, and changing it in place would let the old timer grade the new text.
    if (known) caseReports.splice(caseReports.indexOf(known), 1)
    caseReports.push(report)
    // A draft starts no timer. The unref keeps a waiting timer from holding the process open at
    // shutdown.
    if (isTemp === SUBMITTED) setTimeout(() => pass(report, call.user.userId), GRADING_MS).unref()
  })
  service.get(`${SEMINAR}/actionSendEmail`, (call) => {
    // Called for its failure on an unknown team; the result is not needed.
    findTeam(call.text('themeId'))
    checkContact(call)
  })
})
