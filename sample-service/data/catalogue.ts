// The catalogue that learners search: every subject in each form, made from two small tables. Its lessons have
// the texts of one on their subject.
import type { DailyTip } from '../../src/components/tips/tips'
import { ToolbarCode } from '../../src/core/service/kinds'
import type { CatalogueRow } from '../../src/components/cards/catalogue'
import { cover, inLang } from '../values'

/**
 * A text in both languages, Chinese first. Both parts are plain strings, so swapping them still
 * compiles and puts each text under the wrong language in `both`.
 */
type Names = [zh: string, en: string]
const both = ([zh, en]: Names) => inLang({ zh, en })

/**
 * Each row is a pair of names and the lesson that serves the subject. Subjects may share one:
 * 'delegation' and 'decisions' both use 'lesson-first-team'. The English name also makes the
 * codes, so rewording 'job interviews' would change 'job-interviews-4', which done.ts names.
 */
const SUBJECTS: [...Names, lesson: string][] = [
  ['反馈', 'feedback', 'lesson-feedback'],
  ['绩效面谈', 'performance reviews', 'lesson-review'],
  ['一对一', 'one-on-ones', 'lesson-one-on-one'],
  ['倾听', 'listening', 'article-listening'],
  ['带新团队', 'leading a new team', 'lesson-first-team'],
  ['授权', 'delegation', 'lesson-first-team'],
  ['目标设定', 'setting goals', 'lesson-review'],
  ['时间管理', 'managing time', 'lesson-first-team'],
  ['会议', 'meetings', 'lesson-one-on-one'],
  ['冲突处理', 'handling conflict', 'article-listening'],
  ['招聘面试', 'job interviews', 'article-listening'],
  ['辅导下属', 'coaching', 'lesson-feedback'],
  ['跨部门协作', 'working across teams', 'article-listening'],
  ['变革管理', 'managing change', 'lesson-first-team'],
  ['决策', 'decisions', 'lesson-first-team'],
  ['激励', 'motivation', 'lesson-feedback'],
  ['向上沟通', 'managing up', 'lesson-one-on-one'],
  ['远程团队', 'remote teams', 'lesson-one-on-one'],
]

const { Lesson, Article, Video, Tool, Topic } = ToolbarCode
/**
 * The first '#' in each text gives way to the subject. A row's position ends the codes made from
 * it: 0 is the topic, 1 to 3 are lessons, 4 and 5 articles, 6 and 7 videos, 8 to 10 tools. Moving
 * a row shifts codes such as 'feedback-3', which done.ts keeps by name, so new forms go last.
 */
const FORMS: [kind: number, ...Names][] = [
  [Topic, '#专题', 'All about #'],
  [Lesson, '#的第一步', 'First steps in #'],
  [Lesson, '#的三个关键时刻', 'Three key moments in #'],
  [Lesson, '#常见的误区', 'Common mistakes in #'],
  [Article, '#：一位经理的一周', 'A manager’s week of #'],
  [Article, '关于#，研究怎么说', 'What research says about #'],
  [Video, '五分钟看懂#', 'Five minutes on #'],
  [Video, '#：现场示范', 'Watch how it is done: #'],
  [Tool, '#检查表', 'Checklist for #'],
  [Tool, '#工作表', 'Worksheet for #'],
  [Tool, '#练习卡', 'Exercises in #'],
]
/**
 * Keyed by the Chinese text exactly as it stands in `FORMS`, '#' included: change one and the
 * other must follow, or those rows lose their category. Other forms find nothing here and get
 * undefined.
 */
const TOOL_TYPES: Record<string, number> = { '#检查表': 2, '#工作表': 3, '#练习卡': 1 }

/** By the code of a lesson in the catalogue: the lesson on its subject whose texts it has. */
const catalogueTexts: Record<string, string> = {}

/**
 * 18 subjects times 11 forms give 198 rows, subject by subject in the order of `FORMS`. The advice
 * time runs from 3 to 12 and is the same on every run: 'feedback' has 8 letters, so form 1 gives 3
 * + (10 % 10) = 3 and form 4 gives 3 + (16 % 10) = 9.
 */
const catalogue = SUBJECTS.flatMap(([subject, subjectEn, lesson]) =>
  FORMS.map(([kind, zh, en], form): CatalogueRow => {
    // Replaces every space, not just the first: 'leading a new team' becomes 'leading-a-new-team'.
    const key = subjectEn.replaceAll(' ', '-')
    const code = `${key}-${form}`
    // Only lessons and articles are opened by their own code. The other kinds carry the subject's
    // lesson as `resourcesCode`.
    const isText = kind === Lesson || kind === Article
    // A side effect of the mapping: `catalogueTexts` is complete only once the whole `flatMap` has
    // run, and it must be declared above it.
    if (isText) catalogueTexts[code] = lesson
    return {
      toolbarCode: kind,
      resourcesType: kind === Topic ? Topic : Lesson,
      // Tools and videos name the lesson that they belong to.
      resourcesCode: isText ? code : lesson,
      resourcesExtId: kind === Topic ? `topic-${key}` : isText ? code : lesson,
      versionId: '1',
      materialExtId: kind === Tool || kind === Video ? code : undefined,
      topicType: kind === Topic ? 1 : 0,
      category: TOOL_TYPES[zh],
      name: both([zh.replace('#', subject), en.replace('#', subjectEn)]),
      intro: both([`把${subject}用到这周的工作里`, `Put ${subjectEn} to use this week`]),
      adviceTime: 3 + ((subjectEn.length + 2 * form) % 10),
      oosImage: cover(kind === Topic ? `topic-${key}` : code),
    }
  }),
)

// Two lessons outside the grid of subjects and forms, added after the 198 rows. They need their
// own entry in `catalogueTexts`, since the mapping above has not seen them.
for (const [code, zh, en] of [
  ['midyear', '年中复盘', 'Looking back at midyear'],
  ['year-end', '年终复盘', 'Looking back at the year'],
] as const) {
  catalogueTexts[code] = 'lesson-review'
  catalogue.push({
    ...{ toolbarCode: Lesson, resourcesType: Lesson, resourcesCode: code, resourcesExtId: code },
    ...{ versionId: '1', topicType: 0, name: both([zh, en]), adviceTime: 5, oosImage: cover(code) },
  })
}

const TIPS: Names[] = [
  ['先问“你怎么看”，再说“我觉得”。', 'Ask “what do you think?” before “I think”.'],
  ['表扬要具体：说出那件事，而不是那个人。', 'Praise what was done, not who did it.'],
  ['会议没有结论，就等于没有开。', 'A meeting without a decision did not happen.'],
  ['授权时说清结果，不必说清步骤。', 'Hand over the result, not the steps.'],
  ['坏消息要早说，好消息可以晚一点。', 'Bad news early, good news when it is ready.'],
  ['一对一是下属的时间，让他先开口。', 'A one-on-one belongs to your report: let them begin.'],
  ['目标少一个，完成多一分。', 'One goal fewer, one more reached.'],
  ['情绪上来时，先数三次呼吸。', 'When feelings run high, take three breaths.'],
  ['新人第一周，最需要知道该问谁。', 'In the first week, people need to know whom to ask.'],
  ['把“但是”换成“同时”。', 'Say “and” where you would say “but”.'],
  ['每周留出两小时，只用来思考。', 'Keep two hours a week just to think.'],
  ['你容忍什么，团队就会变成什么。', 'What you let pass becomes the norm.'],
  ['复盘先看做对了什么。', 'Begin a review with what went well.'],
  ['重要的话，说三遍也不多。', 'What matters can be said three times.'],
  ['不确定时，先做最小的一步。', 'When unsure, take the smallest step.'],
  ['给选择，不给命令。', 'Offer choices, not orders.'],
  ['听懂不等于同意，先复述一遍。', 'To understand is not to agree: say it back first.'],
  ['招人时慢一点，入职后快一点。', 'Hire slowly, welcome quickly.'],
  ['别替下属解决他能解决的问题。', 'Leave people the problems that they can solve.'],
  ['感谢要当天说。', 'Say thank you the same day.'],
  ['把截止日期写下来，双方都轻松。', 'A written deadline helps both sides.'],
  ['冲突里先找共同的目标。', 'In a conflict, look for the shared goal first.'],
  ['离开会议室前，确认谁做什么。', 'Before you leave the room: who does what?'],
  ['休息也是工作计划的一部分。', 'Rest is part of the plan.'],
]
/** From yesterday back; the service adds their days. */
const pastTips = TIPS.map((names, index): DailyTip => {
  // There are 24 tips for 18 subjects, so the remainder starts over: index 18 is 'feedback' again.
  // It stays below the length, which is why the `!` holds. Tips and subjects are paired by
  // position, not by meaning.
  const [subject, subjectEn, lesson] = SUBJECTS[index % SUBJECTS.length]!
  return {
    tipsId: `tip-past-${index + 1}`,
    name: both(names),
    originName: both([subject, subjectEn]),
    originUrl: `/lesson?code=${lesson}&versionId=1`,
    ossImage: cover(`tip-past-${index + 1}`),
    color: 'a41034',
  }
})

export const catalogueData = { catalogue, catalogueTexts, pastTips }
