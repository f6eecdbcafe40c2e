// In which order a report tells what it holds. Lists that are none and texts that are none count as empty,
// and the service may put a null into a list.
import type { AssessmentReport, ReportCapability, ReportSkillEvidence, ReportUninvolvedSkill } from '../types'

export const listOf = <T>(value: (T | null)[] | null | undefined): T[] =>
  Array.isArray(value) ? value.filter((item) => item !== null) : []
export const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

export const paragraphsOf = (text: unknown) =>
  textOf(text)
    .split(/[\r\n]+/)
    .map((paragraph) => paragraph.trim())
    .filter(Boolean)

/** Highest level first. */
export const sortCapabilities = ({ capabilities }: AssessmentReport) =>
  [...listOf(capabilities)].sort((one, other) => (other.level ?? -1) - (one.level ?? -1))

const RESULTS = ['进阶', '达标', '未识别']

/** Best results first. */
export function getSortedEvidence({
  skill_evidence,
  involved_skills,
}: ReportCapability): ReportSkillEvidence[] {
  const results = new Map(listOf(involved_skills).map(({ skill_name, result }) => [skill_name, result]))
  const rankOf = ({ skill_name }: ReportSkillEvidence) => {
    const rank = RESULTS.indexOf(results.get(skill_name) ?? '')
    return rank < 0 ? RESULTS.length : rank
  }
  return [...listOf(skill_evidence)].sort((one, other) => rankOf(one) - rankOf(other))
}

/** By their numbers, those without one last. */
export function getSortedSkillList({ uninvolved_skills }: ReportCapability): ReportUninvolvedSkill[] {
  const placeOf = ({ lesson_sort }: ReportUninvolvedSkill) => {
    const place = lesson_sort === undefined ? NaN : Number(lesson_sort)
    return Number.isNaN(place) ? Number.MAX_VALUE : place
  }
  return [...listOf(uninvolved_skills)].sort((one, other) => placeOf(one) - placeOf(other))
}

/** The lessons that the report recommends, in the order of its text. */
export function lessonIdsOf(capabilities: ReportCapability[]) {
  const ids = capabilities.flatMap((capability) => [
    ...getSortedEvidence(capability)
      .filter(({ course_recommendation }) => course_recommendation)
      .flatMap(({ lesson_ext_id }) => lesson_ext_id || []),
    ...getSortedSkillList(capability).flatMap(({ lesson_ext_id }) => lesson_ext_id || []),
  ])
  return [...new Set(ids)]
}

/** What the learner has said, the mentor's word on it, and the mentor's last words. */
export function experienceOf({ user_experience }: AssessmentReport) {
  const [first, ...others] = listOf(user_experience).map((one) =>
    typeof one === 'string' ? { text: one } : one,
  )
  return {
    quote: textOf(first?.text),
    comment: textOf(first?.comment),
    closing: [first, ...others]
      .map((one) => textOf(one?.closing))
      .filter((closing) => closing.trim())
      .join('\n\n'),
  }
}
