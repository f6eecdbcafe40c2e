// The questions of the help centre, and who follows the service account.
import type { QaAnswerRecord, QaCategoryRecord, QaQuestionRecord } from '../../src/views/settings/api'
import { cover, inLang } from '../values'

/**
 * Questions point to their category by these numbers. `categoryId` is a plain number in the type
 * of `questions`, so a number without a category would still compile; using the constants on both
 * sides keeps the two lists in step.
 */
const LEARNING = 1
const CAMPS = 2
const ACCOUNT = 3

/**
 * Questions hang on `categoryId` and not on the name, so a name can be reworded in either language
 * without moving a question.
 */
const questionCategories: QaCategoryRecord[] = [
  { categoryId: LEARNING, name: inLang({ zh: '学习', en: 'Learning' }) },
  { categoryId: CAMPS, name: inLang({ zh: '特训营', en: 'Camps' }) },
  { categoryId: ACCOUNT, name: inLang({ zh: '账号', en: 'Account' }) },
]

/**
 * Each row joins the question, its answer and its category, so one lookup by `questionId` yields
 * all three. `question` is plain text, while `answer` is HTML: a literal < or & in an answer has
 * to be written as an entity. `imgs` is optional, and only the homework question has it.
 */
const questions: (QaQuestionRecord & QaAnswerRecord & { categoryId: number })[] = [
  {
    questionId: 'question-progress',
    categoryId: LEARNING,
    question: inLang({
      zh: '为什么课程学完了，进度没有到 100%？',
      en: 'Why is a finished lesson not at 100%?',
    }),
    answer: inLang({
      zh: '<p>进度包括练习和讨论。请检查：</p><ol><li>每一页都打开过；</li><li>标有“待完成”的练习已经提交。</li></ol>',
      en: '<p>Progress counts exercises and discussions, too. Please check:</p><ol><li>Every page has been opened.</li><li>The exercises marked "to do" are submitted.</li></ol>',
    }),
  },
  {
    questionId: 'question-points',
    categoryId: LEARNING,
    question: inLang({ zh: '怎样获得积分？', en: 'How do I earn points?' }),
    answer: inLang({
      zh: '<p>学完课程、发表想法、收到同学的 <b>Aha</b> 都会获得积分。点击“今日”中的积分可以查看明细。</p>',
      en: '<p>Finish lessons, share your thoughts, and receive an <b>Aha</b> from others. Tap your points on Today to see where they come from.</p>',
    }),
  },
  {
    questionId: 'question-homework',
    categoryId: CAMPS,
    question: inLang({ zh: '如何提交特训营作业？', en: 'How do I hand in my camp homework?' }),
    answer: inLang({
      zh: '<p>打开特训营的学习路径，点击作业，填写后点击“提交”。截止之前可以修改。</p>',
      en: '<p>Open the path of your camp, tap the homework, fill it in and submit it. You can change it until the deadline.</p>',
    }),
    imgs: [cover('homework-path'), cover('homework-form')],
  },
  {
    questionId: 'question-certificate',
    categoryId: CAMPS,
    question: inLang({ zh: '结业证书什么时候发放？', en: 'When do I get my certificate?' }),
    answer: inLang({
      zh: '<p>特训营结束后三个工作日内发放，您会收到通知。</p>',
      en: '<p>Within three working days after the camp ends. You will get a notice.</p>',
    }),
  },
  {
    questionId: 'question-phone',
    categoryId: ACCOUNT,
    question: inLang({ zh: '换了手机号，怎样登录？', en: 'I have a new phone number. How do I sign in?' }),
    answer: inLang({
      zh: '<p>用邮箱或学号登录，然后在“设置 → 账号安全”中更换手机号。</p>',
      en: '<p>Sign in with your e-mail address or your ID, then change the number under Settings, Account Security.</p>',
    }),
  },
]

/**
 * `weChatBindings` starts without keys, so looking up a learner who has not been bound gives
 * undefined. Importers share this one object, and a binding written to it is seen by all of them
 * until the process ends.
 */
export const settingsData = {
  questionCategories,
  questions,
  /** The WeChat account by which a learner follows the service account, by `userId`. */
  weChatBindings: {} as Record<string, string>,
}
