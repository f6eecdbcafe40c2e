// Lessons with their frames, the topics they belong to, and what learners say about them. Their texts are
// Markdown files in `lessons/`, one for each language: "#" begins a frame, "##" a section ("[fold]" lets
// readers fold it), "###" is a subtitle, "[done]" a button that confirms a step, "[item]" the id of an item
// from `lessons/items/`.
//
// Other areas link to a lesson by its code and `versionId` 1, which is in the language of the app; 2 is the
// same lesson in the other language.
import { readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import MarkdownIt from 'markdown-it'
import type { Recommendation } from '../../src/views/lesson/api'
import type { AbilityPath, LessonAuthor, LessonItem, LessonTopic } from '../../src/components/lesson/types'
import { ToolbarCode } from '../../src/core/service/kinds'
import { avatar, cover, day, inLang, type Lang } from '../values'
import { themeRow, type StoredTheme } from './create'
import * as families from './lessons/items/index'
import type { SampleItem } from './lessons/items/types'
import { chen, lin, wang, zhou, type Person } from './people'
import { giverOf, type StoredPost } from './posts'

export interface StoredSection {
  lessonSectionId: string
  name: string
  isFold: number
  isHide: number
  content: LessonItem[]
}

interface StoredFrame {
  lessonFrameId: string
  name: string
  sections: StoredSection[]
}

/**
 * Texts such as name and introduction are resolved to one language when the module loads, while
 * frames keep both. An empty introduction, an empty author list and an adviceTime of 0 all occur
 * below, so whoever reads a lesson has to cope with them.
 */
export interface StoredLesson {
  lessonCode: string
  name: string
  introduction: string
  topic: LessonTopic
  lessonType: number
  adviceTime: number
  author: LessonAuthor[]
  showRate: number
  /** The path that the lesson belongs to, in place of its topic. */
  abilityPath?: AbilityPath
  /** By the language of their texts. */
  frames: Record<Lang, StoredFrame[]>
  /** Why nobody can open it now: for want of a right, or because it is being renewed. */
  closed?: 'refused' | 'upgrading'
}

/**
 * Both this list and the workbook's frames are made from the exports of index.ts, so a new family
 * needs only its line there. Item ids have to be unique across all families, because sampleItem
 * takes the first match.
 */
const sampleItems: SampleItem[] = Object.values(families).flatMap(({ items }) => items)
const sampleItem = (id: string) => sampleItems.find(({ lessonWorkshopId }) => lessonWorkshopId === id)!

/** What is answered in an item is known by these. */
const ANSWERED =
  /"(lessonWorkshopId|buttonId|planId|qgId|radioId|checkboxId|textId|reflectExtId|questionnaireExtId|ufcId)":"/g
/** What several lessons ask is answered in each of them. */
export const copyFor = <Part extends object>(lessonCode: string, part: Part): Part =>
  JSON.parse(JSON.stringify(part).replace(ANSWERED, `$&${lessonCode}-`))

const folder = join(dirname(fileURLToPath(import.meta.url)), 'lessons')
/**
 * With html on, tags written in the Markdown files reach the rendered text as they are;
 * markdown-it escapes them by default.
 */
const markdown = new MarkdownIt({ html: true })

/** Makes frames of a text. Both languages of a lesson have the same places, so these get the same ids. */
function readFrames(file: string, lessonCode: string): StoredFrame[] {
  const frames: StoredFrame[] = []
  // Counts the items that add makes in the current frame. Items from [item] lines keep ids of
  // their own and don't count, so putting one in doesn't renumber the others.
  let items = 0
  const section = () => frames.at(-1)!.sections.at(-1)!
  // Puts an item into the section opened last, so a text needs a # line and then a ## line before
  // anything else; without them there is no frame or section to reach, and the import throws. The
  // second item in the first frame of lesson-review gets the id lesson-review-frame-1-item-2.
  const add = (toolbarCode: number, details: object) => {
    const lessonWorkshopId = `${frames.at(-1)!.lessonFrameId}-item-${++items}`
    section().content.push({ lessonWorkshopId, toolbarCode, ...details })
  }

  // Cuts before each line that starts with a mark, and the lookahead leaves the mark in its part:
  // the lines "# A", "## B" and "some text" become two parts, the second with the text in it. Any
  // bracketed word followed by a space cuts too when it starts a line, so it has to be a mark
  // handled below, or the words of that line are left out.
  for (const part of readFileSync(join(folder, file), 'utf8').split(/\n(?=#+ |\[\w+\] )/)) {
    const [head = '', ...lines] = part.split('\n')
    const [mark, ...words] = head.split(' ')
    const text = lines.join('\n').trim()
    if (mark === '#') {
      // The first lesson's frames are known by these ids in posts and notices.
      const prefix = lessonCode === 'lesson-feedback' ? '' : `${lessonCode}-`
      const lessonFrameId = `${prefix}frame-${frames.length + 1}`
      frames.push({ lessonFrameId, name: words.join(' '), sections: [] })
      items = 0
    } else if (mark === '##') {
      // The marker counts only as the last word, and it isn't part of the name: "## Facts [fold]"
      // gives the name "Facts" and isFold 1, "## Facts" the same name and 2.
      const isFold = words.at(-1) === '[fold]'
      const name = words.filter((word) => word !== '[fold]').join(' ')
      const { lessonFrameId, sections } = frames.at(-1)!
      const lessonSectionId = `${lessonFrameId}-section-${sections.length + 1}`
      sections.push({ lessonSectionId, name, isFold: isFold ? 1 : 2, isHide: 2, content: [] })
      // A folded section has its name only in the section itself. As a title also takes an item
      // number, [fold] has to be on the same headings in both languages, or the later ids of the
      // frame drift apart.
      if (!isFold) add(ToolbarCode.Title, { title: name })
    } else if (mark === '###') {
      add(ToolbarCode.Subtitle, { title: words.join(' ') })
    } else if (mark === '[done]') {
      // add raises the counter only afterwards, so + 1 gives the button the number of its item:
      // frame-1-button-3 goes with frame-1-item-3.
      const buttonId = `${frames.at(-1)!.lessonFrameId}-button-${items + 1}`
      add(ToolbarCode.Done, { buttonId, title: words.join(' '), isUnitFinish: 2 })
    } else if (mark === '[item]') {
      // What learners have answered is kept in lessonsData.ownParts, so own is blanked here.
      // Copies get the lesson's code in front of their ids: done-three-lines in lesson-review
      // would become lesson-review-done-three-lines, both as lessonWorkshopId and as buttonId. The
      // id in the text must exist: spreading undefined doesn't throw, it only leaves an item
      // without an id or toolbarCode.
      const item = { ...sampleItem(words.join(' ')), own: undefined }
      // Answers to a theme are posts: it is the same wherever it is asked.
      section().content.push('themeId' in item ? item : copyFor(lessonCode, item))
    }
    // Runs for every mark, after its own item, so the lines below a heading, a button or an item
    // follow it as one text. Blank lines alone add nothing.
    if (text) add(ToolbarCode.Text, { content: markdown.render(text) })
  }
  return frames
}

/** All kinds of items there are, a frame for each family. */
const itemFrames = Object.entries(families).map(([id, { name, items }]): StoredFrame => {
  // The ids come from the export names in index.ts, for example items-cards, so renaming an export
  // changes the id of its frame. A module namespace lists its names in alphabetical order,
  // whatever the order of the export lines, and the frames follow that.
  const lessonFrameId = `items-${id}`
  const section = { lessonSectionId: `${lessonFrameId}-section`, name, isFold: 2, isHide: 2, content: items }
  return { lessonFrameId, name, sections: [section] }
})

const topic = (topicExtId: string, topicName: string, introduction: string): LessonTopic => ({
  topicExtId,
  topicName,
  introduction,
  type: 1,
  isSubscribe: 2,
})
/**
 * Lessons with this topic share the one object, so a change to it shows in all of them. Its id is
 * also that of a passport topic in homes.ts.
 */
const coaching = topic(
  'topic-feedback',
  inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
  inLang({ zh: '让每一次谈话都有用。', en: 'Make every conversation count.' }),
)
const leading = topic(
  'topic-team',
  inLang({ zh: '带好团队', en: 'Leading a team' }),
  inLang({ zh: '从一个人做好，到一群人做成。', en: 'From good work of your own to the work of many.' }),
)

const practice = topic(
  'topic-practice',
  inLang({ zh: '动手练', en: 'Practice' }),
  inLang({ zh: '看完就练，练完就用。', en: 'Learn it, try it, use it.' }),
)

const managersPath: AbilityPath = {
  planName: inLang({ zh: '新任经理之路', en: 'The new manager’s path' }),
  planExtId: 'path-new-managers',
  planCode: 'path-new-managers',
  planVersionId: '1',
}

const author: LessonAuthor = {
  name: wang.displayName,
  originalName: '',
  url: avatar('wangjin'),
  intro: inLang({
    zh: '<p>带过四支团队，做过九年人才发展。相信管理是一门可以练习的手艺。</p><p>现在负责华东区的新任经理课程。</p>',
    en: '<p>Has led four teams and spent nine years in talent development. Believes that management is a craft that can be practised.</p><p>Runs the courses for new managers in East China.</p>',
  }),
}

/**
 * Both texts are read while the module loads, so a missing file stops the import. The ids come
 * from lessonCode and not from the file, which lets lesson-succession and lesson-delegation use
 * the text of lesson-first-team and still have ids of their own.
 */
function lesson(
  lessonCode: string,
  file: string,
  names: Pick<StoredLesson, 'name' | 'introduction' | 'topic' | 'adviceTime'>,
  details: Partial<StoredLesson> = {},
): StoredLesson {
  // The keys are languages, 1 for English and 2 for Chinese, and not the versionId of a link,
  // which depends on the language of the app.
  const frames = {
    1: readFrames(`${file}.en.md`, lessonCode),
    2: readFrames(`${file}.zh.md`, lessonCode),
  }
  // The details come last so that they can replace the defaults: article-listening passes
  // lessonType 2 and ends up with that instead of 1.
  return { lessonCode, lessonType: 1, author: [author], showRate: 2, frames, ...names, ...details }
}

/**
 * Everything else refers to a lesson by its lessonCode: the week's path, pathLessons, the
 * recommended tool and the items in cards.ts. lesson-blocks is written out because its frames come
 * from the item families, the same ones for both languages, and not from files.
 */
const lessons: StoredLesson[] = [
  lesson('lesson-feedback', 'feedback', {
    name: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
    introduction: inLang({
      zh: '很多反馈没有用，不是因为说得不对，而是因为对方没法接。这一课用三步把话说清楚：事实、影响、办法。',
      en: 'Much feedback fails not because it is wrong but because nobody can take it. This lesson has three steps for saying it clearly: the facts, their effect, and a way forward.',
    }),
    topic: coaching,
    adviceTime: 8,
  }),
  lesson('lesson-review', 'review', {
    name: inLang({ zh: '绩效面谈怎么开场', en: 'How to open a performance review' }),
    introduction: inLang({ zh: '先说结果，再谈成长。', en: 'First the result, then growth.' }),
    topic: coaching,
    adviceTime: 5,
  }),
  lesson(
    'lesson-one-on-one',
    'one-on-one',
    {
      name: inLang({ zh: '开好每一次一对一', en: 'One-on-ones that are worth it' }),
      introduction: inLang({
        zh: '半小时，一个人，一件事。',
        en: 'Half an hour, one person, one thing.',
      }),
      topic: coaching,
      adviceTime: 6,
    },
    { showRate: 1 },
  ),
  lesson(
    'article-listening',
    'listening',
    {
      name: inLang({ zh: '先听完，再开口', en: 'Hear them out' }),
      introduction: '',
      topic: coaching,
      adviceTime: 3,
    },
    { lessonType: 2 },
  ),
  lesson(
    'lesson-first-team',
    'first-team',
    {
      name: inLang({ zh: '带好第一支团队', en: 'Leading your first team' }),
      introduction: inLang({
        zh: '写给刚当上经理的你：头三十天做什么，不做什么。',
        en: 'For new managers: what to do in the first thirty days, and what to leave.',
      }),
      topic: leading,
      adviceTime: 8,
    },
    { abilityPath: managersPath },
  ),
  {
    lessonCode: 'lesson-blocks',
    name: inLang({ zh: '经理练习册', en: 'A manager’s workbook' }),
    introduction: inLang({
      zh: '每次翻开一页：读一段，选一题，写一句。',
      en: 'A page at a time: read a little, answer a question, write a line.',
    }),
    topic: practice,
    lessonType: 1,
    adviceTime: 0,
    author: [],
    showRate: 2,
    frames: { 1: itemFrames, 2: itemFrames },
  },
  lesson(
    'lesson-succession',
    'first-team',
    {
      name: inLang({ zh: '继任者计划（总监专用）', en: 'Succession plans (for directors)' }),
      introduction: '',
      topic: leading,
      adviceTime: 12,
    },
    { closed: 'refused' },
  ),
  lesson(
    'lesson-delegation',
    'first-team',
    {
      name: inLang({ zh: '授权的五个台阶', en: 'Five steps of delegation' }),
      introduction: '',
      topic: leading,
      adviceTime: 7,
    },
    { closed: 'upgrading' },
  ),
]

const annexes: Record<string, { title: string; content: string }> = {
  'annex-three-steps': {
    title: inLang({ zh: '三步说清一件事', en: 'Three steps' }),
    content: inLang({
      zh: '<p><b>事实</b>：摄像机能拍下来的。</p><p><b>影响</b>：因此发生了什么，对谁。</p><p><b>办法</b>：下一次怎么做，最好由对方先说。</p><p>说之前写下来，每一步一句话。</p>',
      en: '<p><b>Facts</b>: what a camera would have recorded.</p><p><b>Effect</b>: what happened because of it, and to whom.</p><p><b>Way forward</b>: what to do next time, if possible in the other’s words.</p><p>Write it down first, one sentence for each step.</p>',
    }),
  },
}

/**
 * Leads to lesson-one-on-one and names the tool by toolExtId, the same id as in cards.ts.
 * satisfies checks the object against Recommendation but keeps its narrower type.
 */
const tool = {
  name: inLang({ zh: '一对一面谈检查表', en: 'One-on-one checklist' }),
  ossImagePc: cover('tool-one-on-one'),
  topic: { name: coaching.topicName, topicExtId: coaching.topicExtId, type: 1 },
  toolbarCode: ToolbarCode.Tool,
  finalResourcesInfo: {
    resourceType: ToolbarCode.Lesson,
    lesson: { lessonExtId: 'lesson-one-on-one', lessonCode: 'lesson-one-on-one', versionId: '1' },
    unitTool: { toolExtId: 'tool-one-on-one' },
  },
} satisfies Recommendation

/** Topics of discussion that learners have started under a lesson. */
const lessonThemes: StoredTheme[] = [
  {
    by: zhou,
    themeId: 'theme-first-sentence',
    themename: inLang({ zh: '你的第一句反馈会怎么说？', en: 'What is your first sentence of feedback?' }),
  },
  {
    by: chen,
    themeId: 'theme-remote-feedback',
    themename: inLang({ zh: '异地团队怎么给反馈', en: 'Feedback for people far away' }),
  },
].map(({ by, themeId, themename }) => ({
  ...themeRow(by, { themeId, type: 5, themename }, { munityId: '', topicExtId: coaching.topicExtId }),
  lessonExtId: 'lesson-feedback',
}))

/**
 * Newest first: the position decides ugcId, incId and time below. Append older comments at the
 * end, since one put in between renumbers all that follow.
 */
const comments: { by: Person; zh: string; en: string; aha?: Person[]; isEssence?: number }[] = [
  {
    by: chen,
    zh: '“影响要具体”这一条最难。我写了三遍，前两遍全是形容词。',
    en: '“A concrete effect” is the hardest part. I wrote it three times, and the first two were all adjectives.',
    aha: [lin, wang],
  },
  {
    by: zhou,
    zh: '用了五秒沉默，对方真的自己把办法说出来了，比我想的还好。',
    en: 'I tried the five seconds of silence, and he really came up with a way himself. A better one than mine.',
    aha: [wang],
    isEssence: 1,
  },
  {
    by: lin,
    zh: '一次只谈一件事。以前我总想攒够三条再说，现在明白为什么没人改了。',
    en: 'One thing at a time. I used to save up three before I spoke. Now I see why nothing changed.',
  },
  {
    by: wang,
    zh: '提醒一句：练习的时候别挑最难的那个人开始。',
    en: 'A hint: when you practise, don’t start with the most difficult person.',
    aha: [lin, chen, zhou],
  },
  {
    by: chen,
    zh: '线上会议里怎么留沉默？我一停，大家以为我掉线了。',
    en: 'How do you keep silent in an online meeting? When I stop, they think my connection has gone.',
  },
  {
    by: zhou,
    zh: '好的反馈也要讲清楚，这一点我给自己记了大字。',
    en: 'Good news deserves the same care: I’ve written that down in large letters.',
  },
  {
    by: lin,
    zh: '把“总是”两个字从稿子里删掉以后，整段话都轻了。',
    en: 'I took out the word “always”, and the whole message felt lighter.',
    aha: [chen],
  },
  {
    by: chen,
    zh: '第二次读。第一次学怎么说，这次学怎么听。',
    en: 'Reading it for the second time. First I learned to speak, now to listen.',
  },
  {
    by: zhou,
    zh: '我们组决定每周五互相给一条反馈，只许说事实。已经坚持三周。',
    en: 'Our group now exchanges one piece of feedback every Friday, facts only. Three weeks so far.',
  },
  {
    by: lin,
    zh: '约谈的那句开场白很好用，对方没有紧张。',
    en: 'The sentence for arranging the talk works well. Nobody got nervous.',
  },
  {
    by: wang,
    zh: '欢迎把你们的三行字贴上来，我会挑几条回复。',
    en: 'Feel free to post your three lines. I’ll answer some of them.',
  },
]

const OLDEST = 4000
/** Older than the posts of the campus, which lessons show first. */
const NEWEST_DAY = -15
/**
 * Two posts share a day, the evening one first, so time and incId fall together: positions 0 and 1
 * are day -15 at 18:40 and 09:12 with incId 4000 and 3999, position 2 is day -16 at 18:40. The
 * eleventh has day -20 to itself and incId 3990. A comment without isEssence gets 2.
 */
const lessonPosts: StoredPost[] = comments.map(({ by, zh, en, aha = [], isEssence = 2 }, i) => ({
  userId: by.userId,
  ugcId: `lesson-post-${i + 1}`,
  type: 2,
  incId: OLDEST - i,
  oneId: 'lesson-feedback',
  isEssence,
  featuredBy: wang.userId,
  isAnonymous: 2,
  shareContent: inLang({ zh, en }),
  addTime: day(NEWEST_DAY - Math.floor(i / 2), i % 2 ? '09:12' : '18:40'),
  ahaUsers: aha.map(giverOf),
  places: ['lesson-feedback'],
}))

/** The lessons of ability paths, by the path's `planExtId`. */
const pathLessons: Record<string, string[]> = {
  'path-new-managers': [
    'lesson-first-team',
    'lesson-one-on-one',
    'article-listening',
    'lesson-feedback',
    'lesson-review',
  ],
}

/**
 * The keys of ownParts are the ids that items have in their families, before copyFor puts a
 * lesson's code in front. An item without own gets an empty object, so looking up a user in it
 * gives undefined and not an error. lin has no entry in surveyVotes.
 */
export const lessonsData = {
  lessons,
  /** Lessons of the catalogue, as soon as somebody needs them. */
  catalogueLessons: [] as StoredLesson[],
  pathLessons,
  annexes,
  lessonTools: [tool] as Recommendation[],
  lessonThemes,
  lessonPosts,
  /** What of an item is a learner's own, by the item's id and the `userId`. */
  ownParts: Object.fromEntries(
    sampleItems.map(({ lessonWorkshopId, own = {} }) => [lessonWorkshopId, own]),
  ) as Record<string, Record<string, Partial<LessonItem>>>,
  /** How people have voted in surveys, by the question's `qqmId`. */
  surveyVotes: [
    { userId: chen.userId, qqmId: 'survey-feedback-often', sequence: 3 },
    { userId: zhou.userId, qqmId: 'survey-feedback-often', sequence: 2 },
    { userId: wang.userId, qqmId: 'survey-feedback-often', sequence: 1 },
    { userId: chen.userId, qqmId: 'survey-feedback-whom', sequence: 1 },
    { userId: zhou.userId, qqmId: 'survey-feedback-whom', sequence: 1 },
  ],
}
