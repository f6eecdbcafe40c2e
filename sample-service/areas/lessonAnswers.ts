// Takes what learners answer and hand in, and says which groups of questions are complete.
import type {
  CheckboxQuestion,
  GroupAnswer,
  GroupQuestion,
  RadioQuestion,
  TextQuestion,
} from '../../src/components/lesson/questions'
import type { LessonItem } from '../../src/components/lesson/types'
import { ToolbarCode } from '../../src/core/service/kinds'
import type { MaterialsItem } from '../../src/views/lesson/blocks/files/types'
import { chosenSequences, isAllRight, isRight } from '../../src/views/lesson/blocks/questions/rules'
import {
  PublicType,
  type QuestionGroupItem,
  type ReflectionItem,
  type SurveyItem,
} from '../../src/views/lesson/blocks/questions/types'
import { type Call, defineArea, found, itemWith, newId, now, ownPart } from '../area'
import { storedAt } from '../files'
import { countLessons } from '../learning'
import { votesOn } from '../lessonItems'

const YES = 1

type AnyQuestion = GroupQuestion &
  Partial<RadioQuestion & CheckboxQuestion & TextQuestion & { suggest: string }>
type AnyGroup = QuestionGroupItem<AnyQuestion> & { publicType?: number }

/**
 * A question carries its id under a name that depends on its kind. Whichever is there is what the
 * app sends back as oneQuestionId.
 */
const idOf = ({ radioId, checkboxId, textId }: AnyQuestion) => radioId ?? checkboxId ?? textId

/** `answeredNow`: the questions that were answered in this visit */
function counts(group: AnyGroup, question: AnyQuestion, answeredNow: string[]): boolean {
  const { userAnswer, options = [] } = question
  // For short answers, text that isn't empty is enough; the options play no part.
  if (group.toolbarCode === ToolbarCode.ShortGroup) return !!userAnswer?.answer
  const chosen = chosenSequences(userAnswer)
  // Unless the group asks for right answers, choosing something is enough. The checks below apply
  // only to groups with PublicType.RightAnswers.
  if (group.publicType !== PublicType.RightAnswers) return chosen.length > 0
  if (group.toolbarCode === ToolbarCode.MultipleChoiceGroup) return isAllRight(chosen, options)
  // An answer from an earlier visit counts, right or not.
  if (!answeredNow.includes(idOf(question)!)) return chosen.length > 0
  // One right option among the chosen ones is enough here: with B right, choosing B counts and
  // choosing only A doesn't.
  return options.some((option) => isRight(option) && chosen.includes(option.sequence))
}

export default defineArea((service) => {
  const { answeredNow, surveyVotes } = service.data

  function saveGroup(call: Call, answers: GroupAnswer[]): void {
    const group = itemWith<AnyGroup>(service, { qgId: call.text('qgId') })
    const own = ownPart(service, call, group)
    // The list is created on the user's first answer and kept in service.data, so the pushes below
    // are still there at the next call.
    const answered = (answeredNow[call.user.userId] ??= [])
    // Starts from the user's own list if there is one, else from the group's. The clone keeps the
    // shared group free of answers, and the stored list is replaced only once the loop has gone
    // through, so a lookup that throws halfway leaves it as it was.
    const questionList = structuredClone(own.questionList ?? group.questionList)
    for (const { oneQuestionId, sequence, sequences, answer } of answers) {
      const question = found(questionList.find((one) => idOf(one) === oneQuestionId))
      question.userAnswer = { sequence, sequences, answer }
      question.suggest = answer
      // Has to happen before counts runs below, which treats questions missing from this list as
      // answered earlier and accepts them right or wrong. Repeated ids do no harm, since the list
      // is only searched.
      answered.push(oneQuestionId)
    }
    own.questionList = questionList
    // The flag is only ever set here: a later save with a wrong answer doesn't take it back.
    // countLessons comes after it, so that it can see the new state.
    if (questionList.every((question) => counts(group, question, answered))) own.isUnitFinish = YES
    countLessons(service, call)
  }
  // Both versions send a single answer as the parameters of the call itself, so these are wrapped
  // in a list; questionGroupSaveAll sends a list under `us`.
  for (const version of ['v1', 'v2'])
    service.post(`/${version}/user/learning/questionGroupSave`, (call) =>
      saveGroup(call, [call.params as unknown as GroupAnswer]),
    )
  service.post('/v1/user/learning/questionGroupSaveAll', (call) =>
    saveGroup(call, call.list<GroupAnswer>('us')),
  )
  service.get('/v2/user/learning/lessonQgadAnswerDel', (call) => {
    const own = ownPart<AnyGroup>(service, call, itemWith<AnyGroup>(service, { qgId: call.text('qgId') }))
    const question = found(own.questionList?.find((one) => idOf(one) === call.text('oneQuestionId')))
    // Changes the user's own list in place. Only the text goes: sequence and sequences survive the
    // spread, and isUnitFinish stays as it is.
    question.userAnswer = { ...question.userAnswer, answer: undefined }
    question.suggest = undefined
  })

  // Maps the type that the app sends to the field that holds the id, so that one route can look up
  // three kinds of items.
  const idNames: Record<number, string> = {
    [ToolbarCode.RadioChoiceFeedback]: 'radioId',
    [ToolbarCode.MultipleChoice]: 'checkboxId',
    [ToolbarCode.ShortAnswer]: 'textId',
  }
  service.post('/v2/c/study/userSingleAnswerSave', (call) => {
    const idName = found(idNames[call.number('type')])
    const item = itemWith<LessonItem>(service, { [idName]: call.text('oneQuestionId') })
    const answer = call.text('answer')
    const chosen = chosenSequences({ sequences: call.text('sequence') }).map((sequence) => ({ sequence }))
    // Text wins over options: the chosen sequences are stored only when the answer is empty.
    // Either way userAnswer becomes a list of objects.
    Object.assign(ownPart(service, call, item), { userAnswer: answer ? [{ answer }] : chosen })
  })

  service.post('/v2/user/learning/answerReflect', (call) => {
    const answers = call.list<{ rqmId: string; answer: string; reflectExtId: string }>('arr')
    // The first entry decides which reflection is meant; the others are matched by rqmId within
    // it.
    const item = itemWith<ReflectionItem>(service, { reflectExtId: answers[0]?.reflectExtId })
    // Built anew from the item's questions at each call, so a question that isn't in `arr` loses
    // the answer it had before.
    ownPart(service, call, item).questions = item.questions.map((question) => ({
      ...question,
      userAnswer: answers.find(({ rqmId }) => rqmId === question.rqmId)?.answer,
    }))
  })

  service.post('/v2/user/learning/commitQuestionnaireAnswer', (call) => {
    const survey = itemWith<SurveyItem>(service, { questionnaireExtId: call.text('questionnaireExtId') })
    const question = found(survey.questions.find(({ qqmId }) => qqmId === call.text('qqmId')))
    const { qqmId } = question
    const { userId } = call.user
    // The first vote counts, also when another window sends a second one.
    if (!votesOn(service, call, question))
      surveyVotes.push({ userId, qqmId, sequence: call.number('sequence') })
    // Asked again after the push, so that the reply includes the vote just given.
    return votesOn(service, call, question)
  })

  service.post('/v2/user/learning/userFilesUp', (call) => {
    const item = itemWith<MaterialsItem>(service, { ufcId: call.text('ufcId') })
    const own = ownPart(service, call, item)
    const file = { uufctId: newId(), fileName: call.text('fileName'), addTime: now() }
    const fileUrlAddr = call.origin + storedAt(call.text('fileUrl'))
    // Makes a new list instead of pushing, so it also works for the first file, when there is none
    // yet.
    own.userFileCollects = [...(own.userFileCollects ?? []), { ...file, fileUrlAddr }]
  })
  service.post('/v2/user/learning/userFilesDel', (call) => {
    const { userId } = call.user
    // The call names the file but not its item, so all items are gone through. Only the caller's
    // part of each is touched, which leaves other users' files alone.
    for (const parts of Object.values(service.data.ownParts)) {
      const own = parts[userId] as Partial<MaterialsItem> | undefined
      if (own?.userFileCollects)
        own.userFileCollects = own.userFileCollects.filter(({ uufctId }) => uufctId !== call.text('uufctId'))
    }
  })
})
