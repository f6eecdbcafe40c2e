// The mentor's conversations, the answers that learners have kept, and the report that closes a review.
import type { AssessmentReport, MentorConversation, MentorTurn } from '../../src/views/aiMentor/types'
import { day, inLang } from '../values'
import { subjects } from './mentorAnswers'
import { lin } from './people'

/**
 * A conversation together with its owner, its turns and the place it has reached. `subject` is an
 * index into `subjects`, and `answersGiven` counts what the mentor has said about that subject, so
 * the two are only meaningful together. A conversation made by `conversation` starts with
 * `answersGiven` at 1, because its second turn already holds `answers[0]`.
 */
export interface StoredConversation extends MentorConversation {
  /**
   * The conversations and marks set up here all belong to `lin`.
   */
  userId: string
  /**
   * Oldest first. The turns set up here have ids made of the conversation's id and a position
   * counted from 1, so `talk-review` runs from `talk-review-1` to `talk-review-4`. `mark` builds
   * its references by the same pattern.
   */
  turns: MentorTurn[]
  /** Its place in `subjects`; -1 while none is known. */
  subject: number
  /** How much has been said about it. */
  answersGiven: number
}

/**
 * A mark is recorded twice: as an entry of this type, and as an id on the marked turn. Nothing in
 * the types ties the two together, so whoever adds or removes one has to do the same with the
 * other.
 */
export interface StoredMark {
  /**
   * Decides which field of the turn holds the mark's id: `favoriteId` for a favorite, `ahaId` for
   * an aha, which comes with `isAha: 1`.
   */
  kind: 'favorite' | 'aha'
  /**
   * The same string as on the turn: `favorite-1` stands here and in the second turn of
   * `talk-deadline`.
   */
  id: string
  userId: string
  conversationId: string
  /**
   * The full id, such as `talk-review-4`, not just the position within the conversation.
   */
  turnId: string
  /** Milliseconds since 1970. */
  addTime: number
}

/** The report of a review; `quote` is what the learner has said. */
export const reportOn = (quote: string): AssessmentReport => ({
  strengths: inLang({
    zh: '你没有停在抱怨上，而是把事情的经过讲清楚了，还愿意先想自己可以改什么。\n你在意结果，也在意对方的感受。这两样都在，谈话才谈得下去。',
    en: "You didn't stop at complaining. You told what happened, and asked yourself first what you could change.\nYou care about the result and about the other person. A good conversation needs both.",
  }),
  capabilities: [
    {
      capability_name: inLang({ zh: '推动结果', en: 'Getting results' }),
      definition: inLang({
        zh: '把目标变成清楚的约定，跟进到底，并且及时调整。',
        en: 'Turns goals into clear agreements, follows them through and adjusts in time.',
      }),
      unrated_reason: inLang({
        zh: '你想到的那一步还没有发生，所以先不下判断。做完以后回来聊，我们一起补上。',
        en: "Your next step hasn't happened yet, so there is no judgment for now. Come back afterwards, and we'll complete this part.",
      }),
      skill_evidence: [],
      uninvolved_skills: [
        {
          skill_name: inLang({ zh: '绩效面谈', en: 'Performance reviews' }),
          scene_name: inLang({ zh: '需要正式说明结果', en: 'when a result has to be said officially' }),
          lesson_ext_id: 'lesson-review',
          lesson_sort: 1,
        },
      ],
    },
    {
      capability_name: inLang({ zh: '辅导他人', en: 'Coaching others' }),
      definition: inLang({
        zh: '通过提问、倾听和反馈，帮助对方看清问题、找到办法，并且愿意行动。',
        en: 'Helps others to see a problem, find a way and act on it, by asking, listening and giving feedback.',
      }),
      overall_judgment: inLang({
        zh: '你已经在用**事实**开头，这是最难养成的习惯。下一步，把更多时间留给对方来说。',
        en: 'You begin with **facts**, which is the hardest habit to build. The next step is to leave more of the time to the other person.',
      }),
      level: 2,
      involved_skills: [
        { skill_name: inLang({ zh: '积极倾听', en: 'Listening' }), result: '未识别' },
        { skill_name: inLang({ zh: '给出建设性反馈', en: 'Constructive feedback' }), result: '达标' },
      ],
      skill_evidence: [
        {
          skill_name: inLang({ zh: '积极倾听', en: 'Listening' }),
          evidence: inLang({
            zh: '你说了很多自己的想法，对方是怎么说的，还提得不多。下次可以问完以后，等五秒。',
            en: 'You told me a lot about your own thoughts and little about their words. Next time, ask and then wait for five seconds.',
          }),
          course_recommendation: inLang({
            zh: '三分钟就能读完，里面有一个开会时就能用的小练习。',
            en: 'A three-minute read with an exercise for your next meeting.',
          }),
          lesson_ext_id: 'article-listening',
        },
        {
          skill_name: inLang({ zh: '给出建设性反馈', en: 'Constructive feedback' }),
          evidence: inLang({
            zh: '你讲的是一件具体的事，没有给对方贴标签。',
            en: 'You spoke about a concrete case and put no label on anyone.',
          }),
          course_recommendation: inLang({
            zh: '把“事实、影响、办法”练成顺口的三句话。',
            en: 'Practise facts, effect and way forward until they come easily.',
          }),
          lesson_ext_id: 'lesson-feedback',
        },
      ],
      uninvolved_skills: [
        {
          skill_name: inLang({ zh: '开好一对一', en: 'One-on-ones' }),
          scene_name: inLang({ zh: '想定期了解下属的状态', en: 'to hear regularly how people are' }),
          lesson_ext_id: 'lesson-one-on-one',
          lesson_sort: 1,
        },
      ],
    },
  ],
  user_experience: [
    {
      text: quote,
      comment: inLang({
        zh: '这句话里，有你真正在意的东西。带着它去谈，比带着一套话术更有力量。',
        en: 'This sentence holds what really matters to you. It will carry you further than any script.',
      }),
      closing: inLang({
        zh: '小结只是一个起点，哪里不准，你随时纠正我。\n\n**这周先做一件小事**，做完回来告诉我结果。',
        en: 'This summary is only a beginning. Correct me wherever it misses the point.\n\n**Do one small thing this week**, and tell me how it went.',
      }),
    },
  ],
  resources: [{ tool_ext_id: 'tool-one-on-one' }],
})

/** The report without its layout. */
export const textOfReport = ({ strengths, capabilities = [], user_experience = [] }: AssessmentReport) =>
  [
    strengths,
    ...capabilities.map(
      (one) => `${one.capability_name}\n${one.overall_judgment ?? one.unrated_reason ?? ''}`,
    ),
    ...user_experience.map((one) => (typeof one === 'string' ? one : one.closing)),
  ].join('\n\n')

/** The service's times are in UTC. */
const utc = (offset: number, time: string) => new Date(day(offset, time)).toISOString()

/**
 * Makes a conversation of two turns: the learner's question, and the first answer of the subject
 * with a card for its lessons. The topic comes from the subject's name, not from the question.
 * `marks` is spread last into the mentor's turn, so it adds fields such as `favoriteId` and would
 * also replace `content` or `courseCard` if given. `courseCardOf` is a constant declared further
 * down, which works because the first call happens after it has been set. Moving `conversations`
 * above it would make the module fail while loading.
 */
function conversation(
  conversationId: string,
  subject: number,
  updatedAt: string,
  question: string,
  marks: Partial<MentorTurn> = {},
): StoredConversation {
  // The `!` only quiets the compiler. An index outside the list gives undefined, and taking it
  // apart throws while the module loads. So -1, which a stored conversation may carry, can't be
  // passed here.
  const { name, answers, lessons } = subjects[subject]!
  return {
    conversationId,
    userId: lin.userId,
    topic: inLang(name),
    createdAt: updatedAt,
    updatedAt,
    subject,
    answersGiven: 1,
    turns: [
      { turnId: `${conversationId}-1`, role: 'user', content: question },
      {
        turnId: `${conversationId}-2`,
        role: 'assistant',
        content: inLang(answers[0]),
        courseCard: courseCardOf(lessons, 'advice'),
        ...marks,
      },
    ],
  }
}

/**
 * Wraps lesson ids in the form of a course card. The ids also serve as `courseName`, since no
 * titles are known at this point: `['lesson-feedback']` with `'advice'` gives one course whose id
 * and name are both `lesson-feedback`. An empty list gives a card with no courses, not a missing
 * card.
 */
export const courseCardOf = (lessons: string[], kind: string) => ({
  kind,
  courses: lessons.map((lessonExtId) => ({ lessonExtId, courseName: lessonExtId })),
})

/**
 * Newest first, with day offsets 0, -1 and -6. The order matters, because the report is added
 * below to the entry at index 2. The subject is set by hand and not found through `signs`: the
 * English question of `talk-review` contains "late", which is a sign of subject 0, yet it is filed
 * under subject 1, feedback. The numbers 0, 2 and 1 are places in `subjects` and have to follow
 * when that list is reordered.
 */
const conversations = [
  conversation(
    'talk-deadline',
    0,
    utc(0, '00:10'),
    inLang({
      zh: '下属最近总是拖延，我该怎么开口？',
      en: 'Someone on my team keeps missing deadlines. How do I raise it?',
    }),
    { favoriteId: 'favorite-1' },
  ),
  conversation(
    'talk-one-on-one',
    2,
    utc(-1, '18:20'),
    inLang({
      zh: '一对一总是聊成进度汇报，怎么改？',
      en: 'My one-on-ones always turn into status reports. What can I change?',
    }),
    { isAha: 1, ahaId: 'aha-1' },
  ),
  conversation(
    'talk-review',
    1,
    utc(-6, '20:05'),
    inLang({
      zh: '上周的方案又晚了两天，我在会上直接说了他，现在他见到我就躲。',
      en: 'The proposal was two days late again. I said so in the meeting, and now he avoids me.',
    }),
  ),
]

/**
 * Used twice, as the learner's third turn and as the passage that the report comments on. One
 * constant keeps the quotation word for word the same as what was said.
 */
const quote = inLang({
  zh: '我不是想让他难堪，我是怕客户先开口。',
  en: "I didn't want to embarrass him. I was afraid that the client would speak first.",
})
/**
 * Built once, so that the readable text and the artifact of the same turn can't differ.
 */
const report = reportOn(quote)
// Completes `talk-review`, the entry at index 2, in place. The ids go on from the two turns that
// `conversation` made, and `favorite-2` has its counterpart in `mentorMarks`, on turn 4.
// `answersGiven` stays at 1, as a report isn't an answer from the subject. The text has four
// parts: the strengths, the two capabilities and the closing. The first capability has no
// `overall_judgment`, so its `unrated_reason` is used. The quote itself isn't among the parts,
// because only `closing` is taken from an experience.
conversations[2]!.turns.push(
  { turnId: 'talk-review-3', role: 'user', content: quote },
  {
    turnId: 'talk-review-4',
    role: 'assistant',
    kind: 'artifact',
    content: textOfReport(report),
    artifact: { payload: { report } },
    favoriteId: 'favorite-2',
  },
)

/**
 * Makes the stored half of a mark. `turn` counts from 1, so `'talk-review'` and 4 lead to
 * `talk-review-4`. Nothing checks that this turn exists or carries the id. `days` is an offset
 * like those of the conversations, but no time of day is passed, so `addTime` doesn't repeat the
 * minute of the conversation.
 */
const mark = (
  kind: StoredMark['kind'],
  id: string,
  conversationId: string,
  turn: number,
  days: number,
): StoredMark => ({
  kind,
  id,
  userId: lin.userId,
  conversationId,
  turnId: `${conversationId}-${turn}`,
  addTime: new Date(day(days)).getTime(),
})

/** How answers travel. Tests make it hard for the app. */
export interface MentorStream {
  /** Cuts the answer into pieces of so many bytes, inside characters and events. */
  pieceBytes?: number
  /**
   * This and `lineEnd` have to be given. The other settings are optional and stand for special
   * conditions, so an ordinary stream needs just these two.
   */
  pieceDelayMs: number
  /**
   * Event streams allow both forms, so a reader has to accept either. With `'\r\n'` and a small
   * `pieceBytes`, a cut can fall between the two characters, and the reader must not take the
   * halves for two line ends.
   */
  lineEnd: '\n' | '\r\n'
  /** The last event has no blank line behind it, and no end is announced. */
  isOpenEnded?: boolean
  /** Breaks the connection after so many pieces. */
  breakAfter?: number
  /** Halfway, the answer waits for this. */
  pause?: Promise<unknown>
}

/**
 * The starting state: conversations, marks and the way answers travel. Each mark repeats an id
 * that a turn above already carries, and its day offset is that of its conversation: 0, -6 and -1.
 * `mentorConversations` is the very array built above, not a copy, so changes made through this
 * object stay in it for as long as the module is loaded. The cast on `mentorStream` keeps
 * `lineEnd` from being widened to a plain string and lets the optional settings be filled in
 * later.
 */
export const mentorData = {
  mentorConversations: conversations,
  mentorMarks: [
    mark('favorite', 'favorite-1', 'talk-deadline', 2, 0),
    mark('favorite', 'favorite-2', 'talk-review', 4, -6),
    mark('aha', 'aha-1', 'talk-one-on-one', 2, -1),
  ],
  mentorStream: { pieceDelayMs: 40, lineEnd: '\n' } as MentorStream,
}
