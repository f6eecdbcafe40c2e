// Earlier attempts at skill assessments.
import type { PastAttempt, Review, Verdict } from '../../src/components/assessment/types'
import { day, inLang } from '../values'
import { lin } from './people'

/**
 * Supplies two past attempts at an assessment, with the verdicts and review comments they draw on.
 * Levels run from 1 to 3, and a verdict is looked up by its level. The same verdicts and comments
 * are exported next to the attempts, so both share the same objects.
 */
export interface StoredAttempt extends PastAttempt {
  userId: string
  shortAnswerId: string
  /** Milliseconds since 1970 */
  savedAt: number
  /** Once it is judged */
  verdict?: Verdict
  reviews?: Review[]
}

/**
 * Levels 2 and 3 pass, 1 doesn't. A verdict without a result counts as 0 and so hasn't passed.
 */
export const hasPassed = ({ result = 0 }: Verdict) => result > 1

/** What the AI says, by the level that it gives */
const verdicts: Verdict[] = [
  {
    result: 1,
    nextSuggestion: inLang({
      zh: '写出你会说的原话，至少三句：看到了什么，影响了谁，接下来怎么办。',
      en: 'Write down your actual words, three sentences at least: what you saw, whom it affected, what comes next.',
    }),
  },
  {
    result: 2,
    strengths: inLang({
      zh: '你写下了自己会怎么谈，这是最难的一步。',
      en: 'You have written down how you would talk: that is the hardest step.',
    }),
    nextSuggestion: inLang({
      zh: '先把“晚了一天”和“不负责任”分开。前者是事实，后者是你的判断。\n再想一想：哪一句话能让对方愿意说出真正的原因？',
      en: 'Keep “a day late” apart from “careless”. The first is a fact, the second your judgement.\nThen ask yourself: which sentence would make him name the real reason?',
    }),
  },
  {
    result: 3,
    strengths: inLang({
      zh: '你把整场谈话都想了一遍，写得很完整。',
      en: 'You have thought the whole talk through, and written it out.',
    }),
    nextSuggestion: inLang({
      zh: '得到新信息后，先核实再谈。约定的事，写上一个看得见的日期。',
      en: 'Check what you have heard before the next talk. Put a date to what you agree on.',
    }),
  },
]

/** On the answer to each question, true of any */
const comments = [
  inLang({
    zh: '第一句只说看见的事实，不用“总是”。',
    en: 'In the first sentence, say only what you have seen, without “always”.',
  }),
  inLang({
    zh: '先问一句“数据一般什么时候到？”，会听到更多。',
    en: 'Ask first when the figures usually arrive, and you will hear more.',
  }),
]

/**
 * The newer attempt, at level 2, has passed; the one from 20 days ago, at level 1, hasn't. `level
 * - 1` is used as an index, so the verdicts must stay in the order of their results without gaps.
 * The verdict object isn't copied: changing it through an attempt would change the exported list
 * as well.
 */
const attempts: StoredAttempt[] = [
  { daysAgo: 3, level: 2 },
  { daysAgo: 20, level: 1 },
].map(({ daysAgo, level }) => ({
  replyId: `attempt-${daysAgo}`,
  userId: lin.userId,
  shortAnswerId: 'assessment-feedback',
  addTime: day(-daysAgo, '20:15'),
  savedAt: 0,
  result: level,
  verdict: verdicts[level - 1]!,
  reviews: comments.map((comment) => ({ comment })),
}))

export const assessmentsData = { attempts, verdicts, reviewComments: comments }
