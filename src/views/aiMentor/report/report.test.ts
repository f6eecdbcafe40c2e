/*
 * Pins down the order in which a report tells its capabilities, skills and lessons, how its loose
 * texts become clean strings, and which message fields follow from the state of a report turn.
 * Orders of skills are compared as joined names, so one short string shows the whole result.
 */
import { expect, it } from 'vitest'
import { t } from '@/i18n'
import type { AssessmentTurnRecord, MentorMessage, ReportCapability } from '../types'
import {
  experienceOf,
  getSortedEvidence,
  getSortedSkillList,
  lessonIdsOf,
  paragraphsOf,
  sortCapabilities,
} from './report'
import { reportFieldsOf } from './useReports'

const skills = (...names: string[]) => names.map((skill_name) => ({ skill_name }))
const namesOf = (list: { skill_name?: string }[]) => list.map(({ skill_name }) => skill_name).join('')

it('tells the best first, and what has no order last', () => {
  // The null entry is dropped. A null level and a missing one both count as -1, and the stable
  // sort keeps those two in input order.
  const capabilities = [{ level: 2 }, { level: null }, null, { level: 3 }, {}] as ReportCapability[]
  expect(sortCapabilities({ capabilities }).map(({ level }) => level)).toEqual([3, 2, null, undefined])

  const involved_skills = [
    { skill_name: 'a', result: '达标' },
    { skill_name: 'c', result: '未识别' },
    { skill_name: 'c', result: '进阶' },
  ]
  // Of the two results for c the later one wins in the Map, so c ranks 0 and a ranks 1; b has no
  // result and ranks 3, behind the known ones.
  expect(namesOf(getSortedEvidence({ involved_skills, skill_evidence: skills('a', 'b', 'c') }))).toBe('cab')

  const uninvolved_skills = skills('a', 'b', 'c', 'd', 'e')
  // Number(null) is 0, so null comes first, before '1' and 2. Undefined and 'x' give no number and
  // share the last place in input order.
  const places = [2, undefined, '1', null, 'x']
  const placed = uninvolved_skills.map((skill, index) => ({ ...skill, lesson_sort: places[index] }))
  expect(namesOf(getSortedSkillList({ uninvolved_skills: placed }))).toBe('dcabe')
})

it('names each lesson once, and none without a reason', () => {
  const skill_evidence = [
    { lesson_ext_id: 'a', course_recommendation: 'read it' },
    { lesson_ext_id: 'b', course_recommendation: '' },
  ]
  const uninvolved_skills = [{ lesson_ext_id: 'c' }, { lesson_ext_id: 'a' }, {}]
  // The empty recommendation keeps b out, the skill without an id adds nothing, and the Set keeps
  // the first place of a and c.
  expect(lessonIdsOf([{ skill_evidence, uninvolved_skills }, { uninvolved_skills }])).toEqual(['a', 'c'])
})

it.each([
  [
    ['quote', { closing: 'a' }, { closing: ' ' }, { closing: 'b' }],
    { quote: 'quote', comment: '', closing: 'a\n\nb' },
  ],
  [[{ text: 'quote', comment: 'c', closing: 'a' }], { quote: 'quote', comment: 'c', closing: 'a' }],
  [undefined, { quote: '', comment: '', closing: '' }],
])('reads what the learner said', (user_experience, expected) => {
  expect(experienceOf({ user_experience })).toEqual(expected)
})

it('cuts paragraphs', () => {
  // The blank rest behind the last line feed is trimmed to nothing and filtered out.
  expect(paragraphsOf(' a \r\n\n b\n ')).toEqual(['a', 'b'])
  expect(paragraphsOf({})).toEqual([])
})

const FAILED = t('app.progressunavailableRetry')
const progress = (status: string, message?: string) => ({ evaluation_phase_status: { status, message } })

// toMatchObject looks only at the fields named here. SUCCEEDED alone isn't enough: without a
// report, a content or a message the turn counts as failed.
it.each<[string, AssessmentTurnRecord['artifact'], Partial<MentorMessage>]>([
  ['not begun', { content: null, evaluation_phase_status: null }, { assessmentReportPhases: [] }],
  [
    'a report without its plain text',
    { ...progress('SUCCEEDED'), content: null, payload: { report: {} } },
    { assessmentReportVisible: true, assessmentReportContent: '' },
  ],
  [
    'closing words only',
    { ...progress('SUCCEEDED', 'b'), content: null, payload: { report: [] as never } },
    { assessmentReportProcessVisible: true, assessmentReportProcessIntro: 'b' },
  ],
  [
    'nothing at all',
    progress('SUCCEEDED'),
    { assessmentReportLoading: false, assessmentReportError: FAILED },
  ],
  ['failed', progress('FAILED'), { assessmentReportLoading: false, assessmentReportError: FAILED }],
])('reads how far a report is: %s', (_, artifact, expected) => {
  expect(reportFieldsOf({ artifact })).toMatchObject(expected)
})
