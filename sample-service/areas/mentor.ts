// The mentor: conversations, answers that arrive bit by bit, reports in the making, and what learners keep.
import { ReadableStream } from 'node:stream/web'
import { setTimeout as sleep } from 'node:timers/promises'
import { toPlain } from '../../src/views/aiMentor/markdown'
import type {
  AssessmentPhase,
  KeptAnswer,
  MentorLesson,
  MentorTool,
  MentorTurn,
} from '../../src/views/aiMentor/types'
import { type Call, cover, defineArea, fail, found, inLang, type Lang, newId, textIn, toJson } from '../area'
import {
  courseCardOf,
  reportOn,
  textOfReport,
  type MentorStream,
  type StoredConversation,
  type StoredMark,
} from '../data/mentor'
import { closingAnswers, openAnswers, subjects, type Both } from '../data/mentorAnswers'

const MENTOR = '/v2/ai-mentor'

/** Calls of the chat don't tell the language; the question does. */
const languageOf = (text: string): Lang => (/[\u4e00-\u9fff]/.test(text) ? 2 : 1)

/**
 * Applied to both sides of the conversation: to what the learner writes, and to the mentor's last
 * answer, to see whether it offered a summary.
 */
const wantsSummary = (text: string) =>
  /小结|总结|整理一下|(复盘|评估)报告|summar|(review|assessment) report/i.test(text)
/**
 * Only the start of the text is looked at: "ok, go on" agrees, "that is ok" doesn't.
 */
const agrees = (text: string) => /^(好|可以|行|嗯|要|麻烦|当然|yes|yeah|sure|ok|please)/i.test(text)
/**
 * Question marks and the Chinese words count anywhere; "how" and "what" only as the first whole
 * word, so "however" is no question.
 */
const isQuestion = (text: string) => /[?？]|怎么|如何|^(how|what)\b/i.test(text)

/**
 * Expects the new message to be among the turns already, so more than one user turn means that
 * something was said before it. A report is due when the learner asks for one, or agrees right
 * after an answer that mentions it.
 */
function asksForReport({ turns }: StoredConversation, text: string): boolean {
  const said = turns.filter(({ role }) => role === 'user')
  const lastAnswer = turns.findLast(({ role }) => role !== 'user')?.content ?? ''
  return said.length > 1 && (wantsSummary(text) || (wantsSummary(lastAnswer) && agrees(text)))
}

/** Goes on with the subject, or takes up a new one. */
function answerTo(
  conversation: StoredConversation,
  text: string,
): { text: Both } & Pick<MentorTurn, 'courseCard'> {
  const { subject, answersGiven } = conversation
  const asked = subjects.findIndex(({ signs }) => signs.test(text))
  // The first subject whose signs match is a candidate, and -1 means none. Without a subject it is
  // taken at once. Otherwise it needs a question or at least two answers on the current one: after
  // a single answer, a passing mention doesn't change the subject.
  const isNew = asked >= 0 && asked !== subject && (subject < 0 || answersGiven > 1 || isQuestion(text))
  if (isNew) Object.assign(conversation, { subject: asked, answersGiven: 0 })

  // Takes the count before raising it, so the first answer is step 0. It has to follow the reset
  // above, or a new subject would begin in the middle of its answers.
  const step = conversation.answersGiven++
  // While no subject has been recognised the index is -1, which finds nothing, so the open answers
  // are used, without lessons.
  const { answers, lessons } = subjects[conversation.subject] ?? { answers: openAnswers, lessons: [] }
  // With three answers, step 3 gets the first closing answer, step 4 the second, and the last one
  // repeats from then on. At earlier steps the index is negative and gives undefined, but then
  // answers[step] is there.
  const closing = closingAnswers[Math.min(step - answers.length, closingAnswers.length - 1)]
  // Only the first two answers on a subject have a kind; later ones go without a course card.
  const kind = ['advice', 'source'][step]
  return { text: answers[step] ?? closing!, courseCard: kind ? courseCardOf(lessons, kind) : null }
}

/** The events of an answer, as `manner` has them travel. */
async function* send(payloads: object[], manner: MentorStream): AsyncGenerator<Uint8Array> {
  const { lineEnd, pieceBytes, isOpenEnded, breakAfter, pieceDelayMs } = manner
  // An open-ended stream has neither the [DONE] event nor, below, the blank line after its last
  // event, so a reader has to cope with an end that isn't announced.
  const texts = [...payloads.map((payload) => JSON.stringify(payload)), ...(isOpenEnded ? [] : ['[DONE]'])]
  const events = texts.map(
    (text, index) => `data: ${text}${isOpenEnded && index === texts.length - 1 ? '' : lineEnd + lineEnd}`,
  )
  // Cut by bytes, not characters, so a piece may end inside a Chinese character or an event, and
  // the reader must join them. Ten bytes with a pieceBytes of 4 make pieces of 4, 4 and 2. Without
  // pieceBytes each event is a piece.
  const bytes = Buffer.from(events.join(''))
  const pieces = pieceBytes
    ? Array.from({ length: Math.ceil(bytes.length / pieceBytes) }, (_, index) =>
        bytes.subarray(index * pieceBytes, (index + 1) * pieceBytes),
      )
    : events.map((event) => Buffer.from(event))
  for (const [index, piece] of pieces.entries()) {
    // breakAfter is the number of pieces that still get through: with 2, pieces 0 and 1 are sent
    // and the third throws. The pause below comes before the middle piece, index 2 of 5.
    if (index === breakAfter) throw new Error('The connection breaks')
    if (index === Math.floor(pieces.length / 2)) await manner.pause
    yield piece
    await sleep(pieceDelayMs)
  }
}

const PHASES = ['scene_matching', 'capability_evaluation', 'report_generation']
const POLLS_OF_A_PHASE = 2

export default defineArea((service) => {
  const { mentorConversations, mentorMarks, mentorStream, lessons, lessonTools } = service.data
  /** How often the app has asked for a report that is being made. */
  const polls = new Map<string, number>()

  const find = (call: Call): StoredConversation =>
    found(
      call
        .own(mentorConversations)
        .find(({ conversationId }) => conversationId === call.text('conversationId')),
      10004,
      inLang({ zh: '对话不存在', en: 'No such conversation' }),
    )

  service.post(`${MENTOR}/create`, (call) => {
    const createdAt = new Date().toISOString()
    // A subject of -1 stands for none yet. The topic is left out on purpose of the first chat
    // message, which fills it only while it is missing.
    const conversation: StoredConversation = {
      conversationId: newId(),
      userId: call.user.userId,
      createdAt,
      updatedAt: createdAt,
      subject: -1,
      answersGiven: 0,
      turns: [],
    }
    mentorConversations.unshift(conversation)
    return { conversationId: conversation.conversationId }
  })
  service.get(`${MENTOR}/history`, (call) =>
    call.page(call.own(mentorConversations), ({ conversationId, topic, createdAt, updatedAt }) => ({
      conversationId,
      topic,
      createdAt,
      updatedAt,
    })),
  )
  service.get(`${MENTOR}/detail`, (call) => find(call))
  service.post(`${MENTOR}/rename`, (call) => {
    find(call).topic = call.text('topic')
  })

  service.post(`${MENTOR}/chat`, (call) => {
    const conversation = find(call)
    const message = call.text('message')
    const lang = languageOf(message)
    // Made up front, because the first event announces it and the stored turn must have the same
    // id: the app asks for reports and sets marks by it.
    const assistantTurnId = newId()
    // Stored before asksForReport and answerTo run; the former counts this message among the
    // user's turns.
    conversation.turns.push({ turnId: newId(), role: 'user', content: message })
    conversation.updatedAt = new Date().toISOString()

    const payloads: object[] = [{ conversationId: conversation.conversationId, assistantTurnId }]
    if (asksForReport(conversation, message)) {
      // The turn is stored without content. The stream only announces the report, which is made
      // while the app polls for the turn.
      conversation.turns.push({ turnId: assistantTurnId, role: 'assistant', kind: 'artifact' })
      payloads.push({ turnKind: 'artifact', assistantTurnId })
    } else {
      const { text, courseCard } = answerTo(conversation, message)
      const content = textIn(lang, inLang(text))
      conversation.turns.push({ turnId: assistantTurnId, role: 'assistant', content, courseCard })
      // Twenty characters travel as 9, 9 and 2. The `u` flag keeps characters outside the basic
      // plane whole, and `s` lets line breaks through, which would otherwise be lost. The course
      // card follows the text.
      payloads.push(...content.match(/.{1,9}/gsu)!.map((piece) => ({ content: piece })), { courseCard })
    }
    // Read after answerTo, which may have changed the subject. A topic that is already there, from
    // an earlier message or a rename, is kept.
    const subject = subjects[conversation.subject]
    conversation.topic ??= subject ? inLang(subject.name) : message.slice(0, 30)
    // The whole answer is in the conversation before the first piece leaves, so a stream that
    // breaks off loses nothing that detail would show.
    return new Response(ReadableStream.from(send(payloads, mentorStream)) as BodyInit, {
      headers: { 'Content-Type': 'text/event-stream; charset=utf-8', 'Cache-Control': 'no-store' },
    })
  })

  service.get(`${MENTOR}/turns/:id`, (call) => {
    const turnId = call.path.split('/').at(-1)!
    const conversation = found(
      call.own(mentorConversations).find(({ turns }) => turns.some((turn) => turn.turnId === turnId)),
      10004,
      inLang({ zh: '报告不存在', en: 'No such report' }),
    )
    const turn = conversation.turns.find((one) => one.turnId === turnId)!
    const poll = (polls.get(turnId) ?? 0) + 1
    polls.set(turnId, poll)

    // The count starts at 1, so poll 1 shows the first phase, polls 2 and 3 the second, 4 and 5
    // the third, and poll 6 gets the finished report.
    const current = Math.floor(poll / POLLS_OF_A_PHASE)
    const phases = PHASES.map((code, index): AssessmentPhase => {
      if (index === current) return { code, status: 'RUNNING' }
      return { code, status: index < current ? 'SUCCEEDED' : 'PENDING' }
    })
    if (current < PHASES.length)
      return { artifact: { evaluation_phase_status: { status: 'RUNNING', phases } } }
    // The report is written once, at the first poll past the phases; later polls send the same
    // one.
    if (!turn.artifact) finishReport(conversation, turn)
    return {
      artifact: {
        ...turn.artifact,
        content: turn.content,
        evaluation_phase_status: { status: 'SUCCEEDED', phases },
      },
    }
  })

  /** It quotes the longest of what the learner has said. */
  function finishReport({ turns }: StoredConversation, turn: MentorTurn): void {
    const said = turns.filter(({ role }) => role === 'user').map(({ content }) => content ?? '')
    // The last message sets the language. There is at least one, since chat stores the user's turn
    // before it adds a report.
    const lang = languageOf(said.at(-1)!)
    // Of equally long messages the earliest wins, as the sort is stable. toSorted leaves `said` in
    // its order.
    const quote = said
      .map((text) => textIn(lang, text))
      .toSorted((one, other) => other.length - one.length)[0]!
    const report = JSON.parse(toJson(lang, reportOn(quote)))
    turn.artifact = { payload: { report } }
    turn.content = textOfReport(report)
  }

  // The result follows the order of the stored lessons, not of the ids sent, and ids that match
  // none are dropped.
  service.post(`${MENTOR}/lessons`, (call) =>
    lessons
      .filter(({ lessonCode }) => call.list('lessonExtIds').includes(lessonCode))
      .map(({ lessonCode, name, topic, adviceTime, lessonType }): MentorLesson => {
        const { topicName, topicExtId, type } = topic
        return {
          lessonExtId: lessonCode,
          lessonCode,
          versionId: '1',
          name,
          ossImagePc: cover(lessonCode),
          topic: { name: topicName, topicExtId, type },
          adviceTime,
          lessonType,
        }
      }),
  )
  service.post(`${MENTOR}/tools`, (call) =>
    lessonTools.flatMap(({ name, ossImagePc, finalResourcesInfo }): MentorTool[] => {
      const toolExtId = finalResourcesInfo?.unitTool?.toolExtId
      // Returning an empty list drops the entry, since flatMap joins the lists; so tools without
      // an id never reach the app.
      if (!toolExtId || !call.list('toolExtIds').includes(toolExtId)) return []
      const { lessonExtId } = finalResourcesInfo?.lesson ?? {}
      return [{ toolExtId, lessonExtId, name, category: 2, lang: call.lang, avatar: ossImagePc }]
    }),
  )

  function addMark(kind: StoredMark['kind']) {
    return (call: Call) => {
      const { conversationId, turns } = find(call)
      const turn = found(
        turns.find(({ turnId }) => turnId === call.text('turnId')),
        0,
        inLang({ zh: '这条回复已被删除', en: 'This answer has been deleted' }),
      )
      const id = newId()
      const { userId } = call.user
      mentorMarks.unshift({ kind, id, userId, conversationId, turnId: turn.turnId, addTime: Date.now() })
      // The mark is kept twice, as a row for the lists and on the turn for the conversation.
      // cancelMark has to undo both.
      Object.assign(turn, kind === 'aha' ? { isAha: 1, ahaId: id } : { favoriteId: id })
      return { [`${kind}Id`]: id }
    }
  }

  function cancelMark(kind: StoredMark['kind']) {
    return (call: Call) => {
      // The id must belong to the caller, so nobody cancels another user's mark.
      const index = mentorMarks.findIndex(
        ({ id, userId }) => id === call.text(`${kind}Id`) && userId === call.user.userId,
      )
      if (index < 0) throw fail(10004)
      const [{ turnId }] = mentorMarks.splice(index, 1) as [StoredMark]
      // The request names only the mark, so its turn is searched for in all conversations. The
      // mark was made from a stored turn, and no route here removes turns.
      const turn = mentorConversations.flatMap(({ turns }) => turns).find((one) => one.turnId === turnId)!
      Object.assign(turn, kind === 'aha' ? { isAha: 2, ahaId: null } : { favoriteId: null })
    }
  }

  function listMarks(kind: StoredMark['kind']) {
    return (call: Call) => {
      const rows = call
        .own(mentorMarks)
        .filter((mark) => mark.kind === kind)
        .map(({ id, conversationId, turnId, addTime }): KeptAnswer => {
          // Title and content are looked up at each call rather than kept with the mark, so a
          // rename shows, and so does a report that was finished after it was marked.
          const { topic = '', turns } = mentorConversations.find(
            (one) => one.conversationId === conversationId,
          )!
          const turn = turns.find((one) => one.turnId === turnId)!
          return {
            [`${kind}Id`]: id,
            [`${kind}Type`]: turn.kind === 'artifact' ? 'SUMMARY' : 'REPLY',
            title: textIn(call.lang, topic),
            content: toPlain(textIn(call.lang, turn.content ?? '')),
            addTime,
            conversationId,
            turnId,
          }
        })
      const [type, keyword] = [call.text(`${kind}Type`), call.text('keyword').toLowerCase()]
      // Filtered before paging, so that pages hold matches only. An empty type or keyword lets all
      // rows through, and case makes no difference, as both sides are lowered.
      return call.page(
        rows.filter(
          ({ title, content, favoriteType, ahaType }) =>
            (!type || (favoriteType ?? ahaType) === type) &&
            `${title} ${content}`.toLowerCase().includes(keyword),
        ),
      )
    }
  }

  service.post(`${MENTOR}/addFavorite`, addMark('favorite'))
  service.post(`${MENTOR}/cancelFavorite`, cancelMark('favorite'))
  service.post(`${MENTOR}/favoriteList`, listMarks('favorite'))
  service.post(`${MENTOR}/addAha`, addMark('aha'))
  service.post(`${MENTOR}/cancelAha`, cancelMark('aha'))
  service.post(`${MENTOR}/ahaList`, listMarks('aha'))
})
