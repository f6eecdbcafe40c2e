// Skill assessments. An attempt is judged a short time after it was handed in.
import { AttemptStatus } from '../../src/components/assessment/types'
import type { GroupAnswer } from '../../src/components/lesson/questions'
import type { AssessmentItem } from '../../src/views/lesson/blocks/practice/types'
import { type Call, defineArea, found, inLang, itemWith, newId, now, ownPart } from '../area'
import { finish } from '../finish'
import { hasPassed } from '../data/assessments'
import { countLessons } from '../learning'

/**
 * Takes in answers to an assessment, judges them by their length after a delay, and keeps each
 * attempt with its verdict. Handing in stores the answers in the learner's own part of the item
 * and puts an attempt at the front of `attempts`. `judge` then runs from a timer and again
 * whenever the item is shown; whichever comes first after the delay writes the verdict to both
 * places. The list and detail of past attempts read from `attempts` alone.
 */
const LEARNING = '/v2/user/learning'
const ASSESSING_MS = 15_000
/** Signs of a thoughtful answer, and of one that can be judged at all */
const LONG = 120
/**
 * Both limits count the characters of all answers together, not of each one.
 */
const SHORT = 20

export default defineArea((service) => {
  const { attempts, verdicts, reviewComments } = service.data

  // Handing in sends the same id under another name, hence the parameter.
  const itemOf = (call: Call, name = 'shortAnswerId') =>
    itemWith<AssessmentItem>(service, { shortAnswerId: call.text(name) })

  /** Whoever hands in again before that has only the newer attempt judged. */
  function judge(call: Call, item: AssessmentItem): void {
    // Attempts are stored newest first, so `find` gives the latest one for this item.
    const attempt = call.own(attempts).find(({ shortAnswerId }) => shortAnswerId === item.shortAnswerId)
    // An attempt with a verdict is left alone, so calling `judge` repeatedly is harmless and a
    // verdict never changes on a later look.
    if (!attempt || attempt.verdict || Date.now() - attempt.savedAt < ASSESSING_MS) return
    const own = ownPart(service, call, item)
    const texts = own.questionList!.map(({ userAnswer }) => userAnswer?.answer ?? '')
    const length = texts.join('').length
    // 19 characters give the first verdict, 20 to 119 the second, 120 or more the third.
    const verdict = verdicts[length < SHORT ? 0 : length < LONG ? 1 : 2]!
    const reviews = reviewComments.map((comment) => ({ comment }))
    Object.assign(attempt, { result: verdict.result, verdict, reviews })
    Object.assign(own, {
      shortAnswerStatus: AttemptStatus.Assessed,
      shortAnswerCert: verdict,
      shortAnswer: reviews,
    })
    // Only a pass completes the exercise; the verdict itself is stored either way.
    if (hasPassed(verdict)) {
      own.isUnitFinish = 1
      finish(service, attempt.userId, attempt.shortAnswerId)
    }
    countLessons(service, call)
  }
  const showItem = (call: Call): AssessmentItem => {
    const item = itemOf(call)
    // Judging comes before the copy is made, so a verdict that is due already shows in this reply.
    judge(call, item)
    return { ...item, ...ownPart(service, call, item) }
  }

  service.get(`${LEARNING}/getShortAnswerDetail`, showItem)
  service.get(`${LEARNING}/getShortAnswerLatestDetail`, (call) => ({
    ...showItem(call),
    lessonName: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
  }))
  service.post(`${LEARNING}/questionSaveAll`, (call) => {
    const item = itemOf(call, 'qgId')
    const answers = call.list<GroupAnswer>('us')
    // Answers are matched by question id, so their order does not matter. A question without one
    // gets an undefined `answer`, which `judge` counts as empty text.
    const questionList = item.questionList!.map((question) => {
      const { answer } = answers.find(({ oneQuestionId }) => oneQuestionId === question.textId) ?? {}
      return { ...question, userAnswer: { answer } }
    })
    // The answers go into the learner's part; the item that all learners share stays as it is.
    Object.assign(ownPart(service, call, item), { questionList, shortAnswerStatus: AttemptStatus.Submitted })
    const { shortAnswerId } = item
    const { userId } = call.user
    attempts.unshift({ replyId: newId(), userId, shortAnswerId, addTime: now(), savedAt: Date.now() })
    // The extra millisecond puts the timer past the limit in `judge`. If somebody hands in at 0 s
    // and again at 10 s, the first timer finds an attempt about 5 s old and does nothing; the
    // second judges it at about 25 s. `unref` lets the process end without waiting.
    setTimeout(() => judge(call, item), ASSESSING_MS + 1).unref()
  })
  // Attempts still waiting for their verdict are left out.
  service.get(`${LEARNING}/getSortAnswerCertList`, (call) =>
    call
      .own(attempts)
      .filter(({ shortAnswerId, verdict }) => verdict && shortAnswerId === call.text('shortAnswerId'))
      .map(({ replyId, addTime, result }) => ({ replyId, addTime, result })),
  )
  service.get(`${LEARNING}/getSortAnswerCertDetail`, (call) => {
    const attempt = found(call.own(attempts).find(({ replyId }) => replyId === call.text('replyId')))
    const { title, caseBrief } = itemWith<AssessmentItem>(service, { shortAnswerId: attempt.shortAnswerId })
    return {
      reply: { replyId: attempt.replyId },
      shortAnswerInfo: { title, caseBrief },
      shortAnswerCert: attempt.verdict,
      shortAnswer: attempt.reviews,
    }
  })
})
