// Items for the blocks of lessons, a file for each family of blocks. The lesson "Every kind of block" shows all of
// them; a line "[item] ID" in a lesson's text puts one there, too.
//
//   const poll: SampleItem<PollItem> = {
//     lessonWorkshopId: 'poll-silence',
//     toolbarCode: ToolbarCode.Survey,
//     questionnaireExtId: 'poll-silence',
//     name: inLang({ zh: '你能沉默多久？', en: 'How long can you keep silent?' }),
//     isUnitFinish: 2,
//     own: { [lin.userId]: { isUnitFinish: 1, userAnswer: [{ sequence: 2 }] } },
//   }
//   export const polls: ItemFamily = { name: inLang({ zh: '调查', en: 'Polls' }), items: [poll] }
//
// Whatever has an `isUnitFinish` is a job of its lesson. A family's routes stand in an area of their own and change
// what is the learner's own:
//
//   service.post('/v2/user/learning/commitQuestionnaireAnswer', (call) => {
//     const poll = itemWith<PollItem>(service, { questionnaireExtId: call.text('questionnaireExtId') })
//     Object.assign(ownPart(service, call, poll), { isUnitFinish: 1, userAnswer: [{ sequence: call.number('sequence') }] })
//   })
import type { LessonItem } from '../../../../src/components/lesson/types'

export type SampleItem<Item extends LessonItem = LessonItem> = Item & {
  /** What learners find in place of the members above, by their `userId`: answers, completion. */
  own?: Record<string, Partial<Item>>
}

export interface ItemFamily {
  name: string
  items: SampleItem[]
}
