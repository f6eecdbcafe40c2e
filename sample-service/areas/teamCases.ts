// The cases of camps with the reports of their teams. Only who leads a team can write.
import type {
  CaseTeamChoice,
  TeamCaseEntry,
  TeamCaseMember,
  TeamCaseReport,
} from '../../src/views/teams/case/api'
import { type Call, defineArea, fail, found, newId, now, ResultCode, withFullAddresses } from '../area'
import { finish } from '../awards'

const SEMINAR = '/v2/operation/seminar'
const TEAM = 3
const SUBMITTED = 2

export default defineArea((service) => {
  const { caseReports, people, teamCases, teamStories, themes } = service.data

  const findCase = (call: Call) =>
    found(
      teamCases.find(({ onecaseId }) => onecaseId === call.text('onecaseId')),
      ResultCode.NO_ACCESS,
    )
  const findTeam = (themeId: string) =>
    found(themes.find(({ theme }) => theme.type === TEAM && theme.themeId === themeId))
  const reportOf = (call: Call) =>
    caseReports.find(
      (one) => one.onecaseId === call.text('onecaseId') && one.themeId === call.text('themeId'),
    )
  const personOf = (id: string) => people.find(({ userId }) => userId === id)

  service.get(`${SEMINAR}/oneCaseDetail`, (call) => ({
    themeId: '',
    ...withFullAddresses(call, findCase(call)),
  }))
  service.get(`${SEMINAR}/oneCaseList`, (call): TeamCaseEntry[] =>
    caseReports
      .filter(({ onecaseId }) => onecaseId === call.text('onecaseId'))
      .map(({ themeId, taskContent, signers, checkStatus }) => {
        const { theme, userId } = findTeam(themeId)
        const leader = personOf(userId)
        return {
          themeId,
          oneName: theme.themename,
          taskContent,
          avatarUrl: leader?.avatar,
          userName: leader?.displayName,
          userList: signers.map((id) => personOf(id)?.displayName ?? ''),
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
    const { endTime } = findCase(call)
    const report = reportOf(call)
    const members = teamStories[theme.themeId]?.members ?? [leader]
    return {
      ...report,
      taskContent: report?.taskContent ?? '',
      files: report?.files.map((key) => `${call.origin}/storage/${key}`),
      themeName: theme.themename,
      endTime,
      isLeader: leader === call.user.userId ? 1 : 2,
      userList: members.map((userId): TeamCaseMember => ({
        userId,
        userName: personOf(userId)?.displayName,
        avatarUrl: personOf(userId)?.avatar,
        status: userId === leader || report?.signers.includes(userId) ? 1 : 2,
        isCreater: userId === leader ? 1 : 2,
      })),
    }
  })
  service.post(`${SEMINAR}/caseTaskSave`, (call) => {
    if (findTeam(call.text('themeId')).userId !== call.user.userId) throw fail(ResultCode.NO_ACCESS)
    const known = reportOf(call)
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
    if (known) Object.assign(known, report)
    else caseReports.push(report)
    if (isTemp === SUBMITTED)
      for (const userId of [call.user.userId, ...report.signers]) finish(service, userId, report.onecaseId)
  })
  service.get(`${SEMINAR}/actionSendEmail`, (call) => void findTeam(call.text('themeId')))
})
