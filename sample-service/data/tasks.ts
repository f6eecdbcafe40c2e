// What camps set their learners: tasks with a tool, and assignments.
import type { DiyTask, DiyTaskQuestion, ToolTask } from '../../src/views/practice/task/types'
import { card, cover, day, inLang } from '../values'
import { chen, lin } from './people'

/** An answer as it was saved last. */
export interface StoredAnswer {
  /**
   * Two learners can answer the same task, as in the list below, so an answer is found by user and
   * task together, and for an assignment by its question too.
   */
  userId: string
  /** The task's id */
  taskId: string
  isTemp: number
  /** Of an assignment */
  dtqId?: string
  /**
   * HTML, in the order of the questions. A tool task is answered in one row with a text for each
   * question, whereas an assignment's row names its question in `dtqId` and has the text for that
   * one alone.
   */
  texts: string[]
  /** Keys in the storage, by what they are */
  files: Record<'images' | 'videos' | 'files', string[]>
  /** Milliseconds since 1970, and as the learner reads it */
  savedAt: number
  /**
   * Meant for display only; sorting and comparing need `savedAt`.
   */
  upTime: string
  /** Once a mentor has graded it */
  checkStatus?: number
  /**
   * The mentor's words to the learner, which go with `checkStatus`; both are absent until the
   * answer is graded.
   */
  reason?: string
  checkNum: number
}

/**
 * Has all three keys because the type of `files` demands each of them, even when nothing was
 * uploaded. Answers share these arrays: spreading the object, as one answer below does, copies
 * only the outer level. To add a file, give the answer a new array; pushing into a shared one
 * would change the other answers too.
 */
const noFiles = { images: [], videos: [], files: [] }

/**
 * Stands outside the list because the second tool task is built from it. The first question asks
 * for at least 10 in `minWN`; the second has 0, so it sets no lower limit.
 */
const checklistTask: ToolTask = {
  ttId: 'tool-task-one-on-one',
  title: inLang({ zh: '用检查表准备一次面谈', en: 'Prepare a talk with the checklist' }),
  intro: inLang({
    zh: '谈话前填好，谈话后补上结果。',
    en: 'Fill it in before the talk; add the result after it.',
  }),
  icon: cover('tool'),
  iconName: inLang({ zh: '工具作业', en: 'Tool task' }),
  isCheck: 1,
  questions: [
    {
      title: inLang({ zh: '这次谈话只谈哪一件事？', en: 'Which one thing is the talk about?' }),
      explainText: inLang({
        zh: '一句话，不用“总是”和“从来”。',
        en: 'One sentence, without “always” and “never”.',
      }),
      minWN: 10,
    },
    { title: inLang({ zh: '对方先说了什么？', en: 'What did the other one say first?' }), minWN: 0 },
  ],
}
/**
 * The second task repeats the first with another id, title and `isCheck`. The spread has to come
 * before these three, or it would put the old values back. Both tasks refer to the same
 * `questions` array, so a change made to it in place shows in both.
 */
const toolTasks = [
  checklistTask,
  {
    ...checklistTask,
    ttId: 'tool-task-talk',
    title: inLang({ zh: '用检查表准备这次谈话', en: 'Prepare the talk with the checklist' }),
    isCheck: 2,
  },
]

/**
 * Returns just the parts that every question has. Questions with a video or a tool spread the
 * result and add theirs.
 */
const question = (dtqId: string, name: { zh: string; en: string }, title: { zh: string; en: string }) => ({
  dtqId,
  name: inLang(name),
  title: inLang(title),
})
/**
 * For assignments with a single general question. Only the id differs between them, and each call
 * makes a new array, so the assignments do not share one.
 */
const oneAnswer = (dtqId: string): DiyTaskQuestion[] => [
  question(
    dtqId,
    { zh: '题目一', en: 'Question 1' },
    {
      zh: '当时发生了什么？你怎么说，对方怎么回应？',
      en: 'What happened? What did you say, and what came back?',
    },
  ),
]
/**
 * The assignments, `usualTask` among them, all refer to this one object, so it should be replaced
 * and not changed in place.
 */
const homework = { cname: inLang({ zh: '课后作业', en: 'Homework' }), icon: cover('homework') }

/** To be done by the end of their path */
type StoredDiyTask = Omit<DiyTask, 'deadline'>
/**
 * An assignment does not contain its own id; the key is the only place where it stands. For an id
 * without a key the lookup gives undefined, and `usualTask` takes its place: task-feedback,
 * answered further down, is such a case. Limits differ with the kind of work: those with
 * `toolbarCode` 1222 have `minWN` and `maxWn`, the one with 1223 has `mustFile` instead, and the
 * one with 1224 has neither.
 */
const diyTasks: Record<string, StoredDiyTask> = {
  'task-hand-over': {
    title: inLang({ zh: '写下你这周交出去的一件事', en: 'What did you hand over this week?' }),
    intro: inLang({
      zh: '<p>一件你以前自己做、这周交给别人的事。写清楚你说了什么，没说什么。</p>',
      en: '<p>Something that you used to do yourself. Write down what you said and what you left open.</p>',
    }),
    teaching: homework,
    tool: {
      toolExtId: 'tool-one-on-one',
      category: 2,
      name: inLang({ zh: '一对一面谈检查表', en: 'One-on-one checklist' }),
      avatar: cover('tool-one-on-one'),
      address: card('一对一面谈', '今天只谈一件事', '对方先说', '定下时间'),
    },
    toolbarCode: 1222,
    minWN: 50,
    maxWn: 800,
    isCheck: 1,
    questions: [
      {
        ...question(
          'hand-over-task',
          { zh: '交出任务', en: 'A task' },
          { zh: '你把哪项任务交给了谁？为什么是他？', en: 'Which task did you hand to whom, and why?' },
        ),
        videoUrl: '/storage/media/talk.mp4',
        coverImg: '/storage/media/talk.webp',
      },
      {
        ...question(
          'hand-over-decision',
          { zh: '交出决定', en: 'A decision' },
          { zh: '你让谁做了一个原本由你做的决定？', en: 'Who made a decision that used to be yours?' },
        ),
        tool: {
          name: inLang({ zh: '授权的五个台阶', en: 'Five steps of delegation' }),
          description: inLang({ zh: '先看你站在哪一级。', en: 'Find out on which step you are.' }),
          address: card('五个台阶', '告诉', '说服', '商量', '放手', '只看结果'),
        },
      },
    ],
  },
  'task-review': {
    title: inLang({ zh: '预演一次面谈', en: 'Rehearse a review' }),
    intro: inLang({
      zh: '<p>和同学互换角色，各录三分钟。</p>',
      en: '<p>Change roles with a classmate, three minutes each.</p>',
    }),
    teaching: homework,
    toolbarCode: 1223,
    mustFile: 1,
    isCheck: 2,
    questions: oneAnswer('review'),
  },
  'task-three-sentences': {
    title: inLang({ zh: '写下你要说的三句话', en: 'Write down your three sentences' }),
    intro: inLang({
      zh: '<p>一句事实，一句影响，一句办法。写给这周真的要谈的那个人。</p>',
      en: '<p>The facts, their effect, a way forward. Write them for the one whom you will talk to this week.</p>',
    }),
    teaching: homework,
    toolbarCode: 1222,
    minWN: 20,
    maxWn: 800,
    isCheck: 2,
    questions: [
      question(
        'three-sentences',
        { zh: '三句话', en: 'Three sentences' },
        {
          zh: '事实、影响、办法，各一句。',
          en: 'The facts, their effect, a way forward: one sentence each.',
        },
      ),
    ],
  },
  'task-method': {
    title: inLang({ zh: '写下你的带人方法', en: 'Write down how you lead' }),
    teaching: homework,
    toolbarCode: 1224,
    isCheck: 1,
    questions: oneAnswer('method'),
  },
}

/** For whatever other assignments the camps name. */
const usualTask: StoredDiyTask = {
  title: inLang({ zh: '记录一次真实的谈话', en: 'Keep a record of a real talk' }),
  intro: inLang({ zh: '<p>不写名字，只写发生的事。</p>', en: '<p>No names, only what happened.</p>' }),
  teaching: homework,
  toolbarCode: 1222,
  minWN: 20,
  maxWn: 65_535,
  isCheck: 1,
  questions: oneAnswer('talk'),
}

/**
 * What the graded answers have in common; each spreads it first and then sets its own fields.
 * `savedAt` is 0, the start of 1970, although `upTime` is made from a recent day, so the two must
 * not be derived from each other. Ordered by `savedAt`, these answers come before anything that is
 * saved with the current time.
 */
const graded = {
  userId: lin.userId,
  isTemp: 2,
  files: noFiles,
  savedAt: 0,
  upTime: day(-2, '21:10'),
  checkNum: 1,
}
/**
 * The first and third rows keep the learner from `graded`, while the second replaces `userId`
 * after the spread. Every row brings its own `checkStatus` and `reason`, because `graded` has
 * neither. In the third, `dtqId` is 'talk', the id of the only question in `usualTask`; renaming
 * that question would cut the answer off from it.
 */
const taskAnswers: StoredAnswer[] = [
  {
    ...graded,
    taskId: 'tool-task-one-on-ones',
    texts: [
      inLang({ zh: '<p>弄清楚他想往哪个方向走。</p>', en: '<p>To find out where he would like to go.</p>' }),
      inLang({ zh: '<p>他说想带新人。</p>', en: '<p>He would like to train newcomers.</p>' }),
    ],
    checkStatus: 2,
    reason: inLang({
      zh: '目标写清楚了。第二题只写了结论，请把他的原话补上，再写一写你当时是怎么问的，问完停了多久。',
      en: 'A clear aim. The second answer has only the outcome: add his own words, your question, and how long you waited after it.',
    }),
  },
  {
    ...graded,
    userId: chen.userId,
    taskId: 'tool-task-one-on-ones',
    texts: [
      inLang({ zh: '<p>他最近卡在哪里。</p>', en: '<p>Where he is stuck.</p>' }),
      inLang({
        zh: '<p>排期每周都在变。我问他需要我做什么，他说：先别再加新的。</p>',
        en: '<p>The plan changes every week. I asked what he needs from me. “Nothing new for a while.”</p>',
      }),
    ],
    files: { ...noFiles, files: ['drawn/diytaskAnswer/talk-notes.png'] },
    checkStatus: 3,
    reason: inLang({ zh: '有他的原话，很好。', en: 'His own words: good.' }),
  },
  {
    ...graded,
    taskId: 'task-feedback',
    dtqId: 'talk',
    texts: [
      inLang({
        zh: '<p>我说报表少了两列，他说模板是旧的。我们约好周五一起改模板。</p>',
        en: '<p>I said that the report lacked two columns. He said the template was old. We’ll change it on Friday.</p>',
      }),
    ],
    checkStatus: 4,
    reason: inLang({
      zh: '事实、影响、办法都在，而且办法是他提的。',
      en: 'Facts, effect, way forward, and it was his idea.',
    }),
  },
]

/**
 * `usualTask` is exported apart from `diyTasks` because it has no id of its own. Whoever looks up
 * an assignment tries the record first and falls back on it.
 */
export const tasksData = { toolTasks, diyTasks, usualTask, taskAnswers }
