// What the mentor says when it reads a report aloud.
import { toPlain } from '../markdown'

/** The report's view shows some of them as well. */
export const REPORT_NARRATION_PHRASES = {
  opening: '好，那我帮你把这一单完整地收一收。',
  strengths: '先说你这次最亮的地方——',
  capabilities: '接下来，我们按能力一块一块看。',
  definition: '这项能力的标准是这么写的：',
  judgment: '关于这项能力，我是这么看的——',
  skills: '具体到技能上——',
  first: '先看',
  next: '再看',
  course: '推荐你学习这门课程：《',
  uninvolved: '这次没碰到的几个技能，也顺带列一下，以后遇到类似场景可以留意：',
  example: '。比如，',
  when: '的时候。',
  quote: '最后，你在聊的过程中说过一段话，我觉得特别能代表这次复盘——',
  courses: '想把刚才聊的带回去练一练，可以从',
  start: '开始。',
  tool: '如果手边需要一份现成的工具，报告里还放了《',
}
const SAY = REPORT_NARRATION_PHRASES

/** As much as one piece of speech may hold. */
const MOST_CHARACTERS = 2000

export interface NarrationChunk {
  text: string
}

interface NarratedCapability {
  capability: {
    capability_name?: string
    definition?: string
    overall_judgment?: string
    unrated_reason?: string
  }
  /** In the order of the report. */
  evidence: { skill_name?: string; evidence?: string; course_recommendation?: string }[]
  uninvolved: { skill_name?: string; scene_name?: string }[]
}

/** A report as its view shows it; its texts are Markdown. */
export interface NarratedReport {
  strengths?: string
  capabilities: NarratedCapability[]
  quote?: string
  comment?: string
  closing?: string
  lessons: { resourceTitle?: string }[]
  tools: { name?: string }[]
}

/** 10 is said "一〇". */
const inDigits = (number: number) =>
  String(number).replace(/\d/g, (digit) => '〇一二三四五六七八九'[Number(digit)]!)

function evidenceLines(evidence: NarratedCapability['evidence']): string[] {
  return evidence
    .map((item) => ({
      skill: toPlain(item.skill_name),
      proof: toPlain(item.evidence),
      course: toPlain(item.course_recommendation),
    }))
    .filter(({ skill, proof, course }) => skill || proof || course)
    .flatMap(({ skill, proof, course }, index) => {
      const start = index ? '' : SAY.skills
      const order = index ? SAY.next : SAY.first
      return [
        skill ? `${start}${order}${skill}。${proof}` : start + proof,
        course && skill ? `${SAY.course}${skill}》。${course}` : course,
      ]
    })
}

function uninvolvedLines(uninvolved: NarratedCapability['uninvolved']): string[] {
  const lines = uninvolved
    .map(({ skill_name, scene_name }) => ({ skill: toPlain(skill_name), scene: toPlain(scene_name) }))
    .filter(({ skill }) => skill)
    .map(({ skill, scene }) => (scene ? `${skill}${SAY.example}${scene}${SAY.when}` : `${skill}。`))
  return lines.length ? [SAY.uninvolved, ...lines] : []
}

function capabilityLines(capabilities: NarratedCapability[]): string[] {
  const told = capabilities
    .map(({ capability, evidence, uninvolved }) => {
      const definition = toPlain(capability.definition)
      const judgment = toPlain(capability.overall_judgment) || toPlain(capability.unrated_reason)
      return {
        name: toPlain(capability.capability_name),
        lines: [
          definition && SAY.definition + definition,
          judgment && SAY.judgment + judgment,
          ...evidenceLines(evidence),
          ...uninvolvedLines(uninvolved),
        ],
      }
    })
    .filter(({ name, lines }) => name || lines.some(Boolean))
    .flatMap(({ name, lines }, index) => [name && `第${inDigits(index + 1)}项是${name}。`, ...lines])
  return told.length ? [SAY.capabilities, ...told] : []
}

function lessonLine(lessons: NarratedReport['lessons']): string {
  const titles = lessons.map(({ resourceTitle }) => toPlain(resourceTitle)).filter(Boolean)
  return titles.length ? `${SAY.courses}${titles.map((title) => `《${title}》`).join('和')}${SAY.start}` : ''
}

/** Cuts behind the last blank line that fits, else behind the last sentence, never inside a character. */
function cut(text: string): string[] {
  const pieces = []
  for (let start = 0; start < text.length;) {
    const end =
      start + endOfPiece(text.slice(start, start + MOST_CHARACTERS), start + MOST_CHARACTERS >= text.length)
    pieces.push(text.slice(start, end))
    start = end
  }
  return pieces.filter((piece) => piece.trim())
}

function endOfPiece(window: string, isLast: boolean): number {
  if (isLast) return window.length
  const blankLine = window.lastIndexOf('\n\n')
  if (blankLine > 0) return blankLine + 2
  const sentence = Math.max(...Array.from('。！？；\n.!?', (sign) => window.lastIndexOf(sign)))
  if (sentence >= 0) return sentence + 1
  return /[\uD800-\uDBFF]$/.test(window) ? window.length - 1 : window.length
}

/** The pieces to be read one after another; none when the report has nothing to say. */
export function buildReportNarrationChunks(report: NarratedReport): NarrationChunk[] {
  const strengths = toPlain(report.strengths)
  const quote = toPlain(report.quote)
  const lines = [
    strengths && SAY.strengths + strengths,
    ...capabilityLines(report.capabilities),
    quote && `${SAY.quote}“${quote}”`,
    toPlain(report.comment),
    lessonLine(report.lessons),
    ...report.tools.map(({ name }) => toPlain(name)).map((name) => name && `${SAY.tool}${name}》。`),
    toPlain(report.closing),
  ].filter(Boolean)
  return lines.length ? cut([SAY.opening, ...lines].join('\n\n')).map((text) => ({ text })) : []
}
