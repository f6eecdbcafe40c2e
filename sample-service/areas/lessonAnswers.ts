// Takes the answers to the questions of lessons, and says which groups of them are complete.
import type {
  CheckboxQuestion,
  GroupAnswer,
  GroupQuestion,
  RadioQuestion,
  TextQuestion,
} from '../../src/components/lesson/questions'
import type { LessonItem } from '../../src/components/lesson/types'
import { ToolbarCode } from '../../src/core/kinds'
import { chosenSequences, isAllRight, isRight } from '../../src/views/lesson/blocks/questions/rules'
import {
  PublicType,
  type MultipleChoiceItem,
  type QuestionGroupItem,
  type RadioChoiceFeedbackItem,
} from '../../src/views/lesson/blocks/questions/types'
import { type Call, defineArea, found, itemWith, ownPart } from '../area'

const LEARNING = '/user/learning'
const YES = 1

type AnyQuestion = GroupQuestion & Partial<RadioQuestion & CheckboxQuestion & TextQuestion>
type AnyGroup = QuestionGroupItem<AnyQuestion> & { publicType?: number }

const idOf = ({ radioId, checkboxId, textId }: AnyQuestion) => radioId ?? checkboxId ?? textId

function counts(group: AnyGroup, { userAnswer, options = [] }: AnyQuestion): boolean {
  if (group.toolbarCode === ToolbarCode.ShortGroup) return !!userAnswer?.answer
  const chosen = chosenSequences(userAnswer)
  if (group.publicType !== PublicType.RightAnswers) return chosen.length > 0
  if (group.toolbarCode === ToolbarCode.MultipleChoiceGroup) return isAllRight(chosen, options)
  return options.some((option) => isRight(option) && chosen.includes(option.sequence))
}

export default defineArea((service) => {
  function saveGroup(call: Call, answers: GroupAnswer[]): void {
    const group = itemWith<AnyGroup>(service, { qgId: call.text('qgId') })
    const own = ownPart(service, call, group)
    const questionList = structuredClone(own.questionList ?? group.questionList)
    for (const { oneQuestionId, sequence, sequences, answer } of answers) {
      const question = found(questionList.find((one) => idOf(one) === oneQuestionId))
      question.userAnswer = { sequence, sequences, answer }
    }
    own.questionList = questionList
    if (questionList.every((question) => counts(group, question))) own.isUnitFinish = YES
  }
  for (const version of ['v1', 'v2'])
    service.post(`/${version}${LEARNING}/questionGroupSave`, (call) =>
      saveGroup(call, [call.params as unknown as GroupAnswer]),
    )

  type Single = RadioChoiceFeedbackItem & MultipleChoiceItem
  service.post('/v2/c/study/userSingleAnswerSave', (call) => {
    const id = call.text('oneQuestionId')
    const key = { [ToolbarCode.RadioChoiceFeedback]: 'radioId', [ToolbarCode.MultipleChoice]: 'checkboxId' }
    const name = found(key[call.number('type') as keyof typeof key])
    const item = itemWith<LessonItem & Partial<Single>>(service, { [name]: id })
    ownPart(service, call, item).userAnswer = chosenSequences({ sequences: call.text('sequence') }).map(
      (sequence) => ({ sequence }),
    )
  })
})
