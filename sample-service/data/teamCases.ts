// Cases from practice that camps set for their teams, and the teams' reports.
import type { TeamCaseRecord, TeamCaseReport } from '../../src/views/teams/case/api'
import { cover, day, inLang } from '../values'

/**
 * Adds the id by which a report names its case.
 */
interface StoredTeamCase extends TeamCaseRecord {
  onecaseId: string
}
const teamCases: StoredTeamCase[] = [
  {
    onecaseId: 'case-handover',
    title: inLang({ zh: '最稳的人想走', en: 'When the steady one wants to leave' }),
    intro: inLang({
      zh: '团队里最可靠的一位同事提出了离职。接下来的两周，你们会怎么做？',
      en: 'Your most reliable colleague has resigned. What do you do in the next two weeks?',
    }),
    avatar: cover('case-handover'),
    demand: inLang({
      zh: '<p>以战队为单位写一份报告，<strong>写你们真实做过的事</strong>。</p>',
      en: '<p>Write one report for the team, about <strong>what you really did</strong>.</p>',
    }),
    onecaseFileList: [
      {
        fileName: inLang({ zh: '离职面谈提纲.pdf', en: 'Exit interview guide.pdf' }),
        fileUrl: cover('exit-interview'),
      },
    ],
    isSelected: 1,
  },
]

/**
 * Taking these four fields from the API's own type keeps them in step: if one is renamed there,
 * this stops compiling. Files and signers are kept as keys and ids, which have to be resolved
 * before they can be shown.
 */
export interface StoredReport extends Pick<
  TeamCaseReport,
  'isTemp' | 'taskContent' | 'lastSubTime' | 'reason'
> {
  uoId: string
  onecaseId: string
  /**
   * The team that wrote the report, by the same id as its row and its story in teams.ts.
   */
  themeId: string
  /** Keys in the storage */
  files: string[]
  /** `userId`s */
  signers: string[]
  checkStatus: number
}
/**
 * The links are plain strings that no type checks. `onecaseId` must match a case above and
 * `themeId` a team. The signers are written out as well, not taken from people.ts, so an id that
 * changes there has to be changed here by hand.
 */
const caseReports: StoredReport[] = [
  {
    uoId: 'report-fewer-meetings',
    onecaseId: 'case-handover',
    themeId: 'team-fewer-meetings',
    isTemp: 2,
    taskContent: inLang({
      zh: '<p><b>挑战识别</b></p><p>客户名单只在他一个人的脑子里。我们先没有谈挽留，而是请他带两位同事各见了三位客户。</p><p><b>关键成果</b></p><p>两周后交接完成，一位客户也没有丢。</p>',
      en: '<p><b>The challenge</b></p><p>The client list was in his head. Before we talked of staying, he took two colleagues to see three clients each.</p><p><b>The result</b></p><p>After two weeks all was handed over, and no client lost.</p>',
    }),
    files: [],
    signers: ['user-chenye', 'user-linyi'],
    lastSubTime: day(-2, '17:40'),
    checkStatus: 2,
    reason: inLang({ zh: '请再写写你们从中学到了什么。', en: 'Please add what you learned from it.' }),
  },
]

export const teamCasesData = { teamCases, caseReports }
