import { expect, it } from 'vitest'
import { buildReportNarrationChunks, type NarratedReport } from './narration'

const empty: NarratedReport = { capabilities: [], lessons: [], tools: [] }
const linesOf = (report: Partial<NarratedReport>) =>
  buildReportNarrationChunks({ ...empty, ...report })
    .map(({ text }) => text)
    .join('')
    .split('\n\n')
    .slice(1)
const named = (name: string) => ({ capability: { capability_name: name }, evidence: [], uninvolved: [] })

it('tells a whole report in order, without its marks', () => {
  expect(
    linesOf({
      strengths: '**先讲事实**',
      capabilities: [
        { capability: { definition: '说清期望' }, evidence: [], uninvolved: [] },
        {
          capability: { capability_name: '反馈', unrated_reason: '谈得不多' },
          evidence: [
            { skill_name: '描述事实', evidence: '说了三次迟到', course_recommendation: '讲得更细' },
            { course_recommendation: '[课程](https://a.example)' },
            {},
            { skill_name: '倾听' },
          ],
          uninvolved: [
            { skill_name: '授权', scene_name: '分派任务' },
            { skill_name: '激励' },
            { scene_name: '无' },
          ],
        },
        named(' '),
      ],
      quote: '我怕他不高兴',
      comment: '这很真实。',
      closing: '下次见。',
      lessons: [{ resourceTitle: '给反馈' }, {}, { resourceTitle: '一对一' }],
      tools: [{ name: '反馈清单' }, {}],
    }),
  ).toEqual([
    '先说你这次最亮的地方——先讲事实',
    '接下来，我们按能力一块一块看。',
    '这项能力的标准是这么写的：说清期望',
    '第二项是反馈。',
    '关于这项能力，我是这么看的——谈得不多',
    '具体到技能上——先看描述事实。说了三次迟到',
    '推荐你学习这门课程：《描述事实》。讲得更细',
    '课程',
    '再看倾听。',
    '这次没碰到的几个技能，也顺带列一下，以后遇到类似场景可以留意：',
    '授权。比如，分派任务的时候。',
    '激励。',
    '最后，你在聊的过程中说过一段话，我觉得特别能代表这次复盘——“我怕他不高兴”',
    '这很真实。',
    '想把刚才聊的带回去练一练，可以从《给反馈》和《一对一》开始。',
    '如果手边需要一份现成的工具，报告里还放了《反馈清单》。',
    '下次见。',
  ])
  expect(linesOf({ capabilities: Array.from({ length: 10 }, () => named('x')) }).at(-1)).toBe('第一〇项是x。')
  expect(buildReportNarrationChunks(empty)).toEqual([])
})

const OPENING = 17 + 2
/** What a tool's line adds to its name. */
const FRAME = 21 + 2

it.each([
  ['behind a blank line', Array(4).fill('a'.repeat(600 - FRAME)), [OPENING + 3 * 602, 600]],
  ['behind a sentence', [`${'a'.repeat(1900)}。${'a'.repeat(500)}`], [OPENING, 1922, 502]],
  ['never inside a character', ['😀'.repeat(1500)], [OPENING, 1999, FRAME + 3000 - 1999]],
])('cuts %s', (_, names: string[], lengths) => {
  const chunks = buildReportNarrationChunks({ ...empty, tools: names.map((name) => ({ name })) })
  expect(chunks.map(({ text }) => text.length)).toEqual(lengths)
})
