// Skill assessments: an attempt is judged by the time the learner asks for the second time.
import type { GroupAnswer } from '../../src/components/lesson/questions'
import type { AssessmentItem } from '../../src/views/lesson/blocks/practice/types'
import { type Call, defineArea, found, inLang, itemWith, newId, now, ownPart } from '../area'
import { finish } from '../awards'
import { countLessons } from '../learning'

const LEARNING = '/v2/user/learning'
const Status = { Submitted: 1, Assessed: 2 }
/** Signs of a thoughtful answer, and of one that can be judged at all */
const LONG = 120
const SHORT = 20

export default defineArea((service) => {
  const { attempts, verdicts, reviewComments } = service.data
  /** Learners who have asked once since they submitted. */
  const impatient = new Set<string>()

  const itemOf = (call: Call, name = 'shortAnswerId') =>
    itemWith<AssessmentItem>(service, { shortAnswerId: call.text(name) })
  const showItem = (call: Call): AssessmentItem => {
    const item = itemOf(call)
    return { ...item, ...ownPart(service, call, item) }
  }

  service.get(`${LEARNING}/getShortAnswerLatestDetail`, (call) => ({
    ...showItem(call),
    lessonName: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
  }))
  service.post(`${LEARNING}/questionSaveAll`, (call) => {
    const item = itemOf(call, 'qgId')
    const answers = call.list<GroupAnswer>('us')
    const questionList = item.questionList!.map((question) => {
      const { answer } = answers.find(({ oneQuestionId }) => oneQuestionId === question.textId) ?? {}
      return { ...question, userAnswer: { answer } }
    })
    Object.assign(ownPart(service, call, item), { questionList, shortAnswerStatus: Status.Submitted })
    impatient.delete(call.user.userId)
  })
  service.get(`${LEARNING}/getShortAnswerDetail`, (call) => {
    const { userId } = call.user
    const item = showItem(call)
    if (item.shortAnswerStatus !== Status.Submitted) return item
    if (!impatient.has(userId)) {
      impatient.add(userId)
      return { shortAnswerStatus: Status.Submitted }
    }
    const texts = item.questionList!.map(({ userAnswer }) => userAnswer?.answer ?? '')
    const length = texts.join('').length
    const verdict = verdicts[length < SHORT ? 0 : length < LONG ? 1 : 2]!
    const reviews = reviewComments.map((comment) => ({ comment }))
    const outcome = { shortAnswerStatus: Status.Assessed, shortAnswerCert: verdict, shortAnswer: reviews }
    const { shortAnswerId } = item
    const { result } = verdict
    attempts.unshift({ replyId: newId(), userId, shortAnswerId, addTime: now(), result, verdict, reviews })
    Object.assign(ownPart(service, call, item), outcome, result! > 1 && { isUnitFinish: 1 })
    if (result! > 1) finish(service, userId, shortAnswerId)
    countLessons(service, call)
    return outcome
  })
  service.get(`${LEARNING}/getSortAnswerCertList`, (call) =>
    call
      .own(attempts)
      .filter(({ shortAnswerId }) => shortAnswerId === call.text('shortAnswerId'))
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
