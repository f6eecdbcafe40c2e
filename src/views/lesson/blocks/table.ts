// The blocks by the kind of the items that they draw; items of other kinds draw nothing.
//
// To add a block:
//
// 1. Say in `FAMILY/types.ts` what the service sends, and write `FAMILY/Name.vue`, which takes it as a prop:
//
//      const { tableData } = defineProps<{ tableData: TableItem }>()
//
//    The item is the lesson's own record: what the learner does is written into it (`tableData.isOpen = true`)
//    and lasts while the frame is open. Markup is drawn by `<RichText :html>`, a card with icon and caption by
//    `<BlockCard>`, a head that tells whether the item is complete by `<QvxComponentHeader>`, a video by
//    `<VideoBox>`. `useLesson()` has everything else: the lesson and its frames, `completeItem(item)` when the
//    learner has done what the item wants, `reportStay()` before another screen opens and after a post,
//    `reload(item)` when the service has changed it. `useLessonText()` gives fixed texts in the lesson's
//    language, `$t` those in the app's.
// 2. Add its line below: its code comes when a lesson has such an item. Editors and players also say their
//    `height`.
// 3. Add items to `sample-service/data/lessons/items/FAMILY.ts`. `npm start` shows them in the lesson "A
//    manager’s workbook" (`/lesson?code=lesson-blocks&versionId=1`), and any sample text can hold them.
//
// A group of items gives each of them `:attr="itemAnchor(id)"` (`../scrolling`), so that links reach it, and has
// its kind in `../items`.
import { ToolbarCode } from '@/core/service/kinds'
import { defineBlock, type LessonBlock } from './defineBlock'
import { GroupLayout } from './questions/types'
import qvxLessonSubtitle from './text/Subtitle.vue'
import qvxLessonText from './text/Text.vue'
import qvxLessonTitle from './text/Title.vue'

const questions = () => import('./questions')

export const blocks: Partial<Record<number, LessonBlock>> = {
  // Every lesson has these.
  [ToolbarCode.Text]: defineBlock(qvxLessonText, 'textData', { isJustified: true }),
  [ToolbarCode.Title]: defineBlock(qvxLessonTitle, 'titleData', { props: { class: 'qvx_title' } }),
  [ToolbarCode.Subtitle]: defineBlock(qvxLessonSubtitle, 'subtitleData'),

  // Reading
  [ToolbarCode.Statistics]: defineBlock(() => import('./reading/Statistics.vue'), 'statisticsData'),
  [ToolbarCode.Summary]: defineBlock(() => import('./reading/Summary.vue'), 'textData', {
    isJustified: true,
  }),
  [ToolbarCode.Digest]: defineBlock(() => import('./reading/digest.vue'), 'digestData', {
    isJustified: true,
  }),
  [ToolbarCode.BriefIdea]: defineBlock(() => import('./reading/briefIdea.vue'), 'briefIdeaData', {
    isJustified: true,
  }),
  [ToolbarCode.KeyExtract]: defineBlock(() => import('./reading/DrawText.vue'), 'drawTextData'),
  [ToolbarCode.SkillGuide]: defineBlock(() => import('./reading/qvx_lesson_skillGuide.vue'), 'data'),
  [ToolbarCode.Reference]: defineBlock(() => import('./reading/literature.vue'), 'literatureData'),
  [ToolbarCode.Dropdown]: defineBlock(() => import('./reading/qvx_lesson_dropdown.vue'), 'dropdownData', {
    isJustified: true,
  }),

  // Tables, cases and tips
  [ToolbarCode.Table]: defineBlock(() => import('./material/Table.vue'), 'tableData'),
  [ToolbarCode.TablePlus]: defineBlock(() => import('./material/qvx_lesson_tablePlus.vue'), 'tableData'),
  [ToolbarCode.Case]: defineBlock(() => import('./material/qvx_lesson_case.vue'), 'exampleData'),
  [ToolbarCode.Tips]: defineBlock(() => import('./material/Tips.vue'), 'tipsData'),

  // Videos
  [ToolbarCode.Video]: defineBlock(() => import('./videos/Video.vue'), 'data', {
    props: { class: 'media' },
  }),
  [ToolbarCode.VideoCombination]: defineBlock(() => import('./videos/VideoCombination.vue'), 'data', {
    props: { class: 'media' },
  }),
  [ToolbarCode.VideoCombinationPlus]: defineBlock(() => import('./videos/VideoCombinationPlus.vue'), 'data', {
    props: { class: 'media' },
  }),

  // Questions that are discussed
  [ToolbarCode.TopicConversation]: defineBlock(() => import('./themes/Gambit.vue'), 'data', {
    height: () => 458,
  }),
  [ToolbarCode.TopicConversationGroup]: defineBlock(
    () => import('./themes/qvx_lesson_topicConversationGroup.vue'),
    'gambitData',
    { height: ({ items }) => items.length * 440 },
  ),
  [ToolbarCode.VideoTheme]: defineBlock(() => import('./themes/qvx_lesson_videoTheme.vue'), 'data', {
    height: () => 780,
  }),

  // Pictures and cards
  [ToolbarCode.Image]: defineBlock(() => import('./pictures/Image.vue'), 'imageData', {
    height: ({ style, note }) => (style === 2 ? 275 : 193) + (note ? 29 : 0),
  }),
  [ToolbarCode.FlashCard]: defineBlock(() => import('./pictures/FlashCard.vue'), 'flashCardData', {
    isJustified: true,
  }),
  [ToolbarCode.Pages]: defineBlock(() => import('./pictures/LessonPages.vue'), 'pagesData'),
  [ToolbarCode.Tool]: defineBlock(() => import('./cards/Tool.vue'), 'toolData'),
  [ToolbarCode.Lesson]: defineBlock(() => import('./cards/qvx_lesson_recommendedReading.vue'), 'data'),
  [ToolbarCode.Seminar]: defineBlock(() => import('./cards/qvx_lesson_teamActionDiscuss.vue'), 'data'),
  [ToolbarCode.Done]: defineBlock(() => import('./cards/lessonDone.vue'), 'doneData'),

  // Questions
  [ToolbarCode.Reflection]: defineBlock(async () => (await questions()).QuestionsAndAnswers, 'data'),
  [ToolbarCode.Survey]: defineBlock(async () => (await questions()).Survey, 'data'),
  [ToolbarCode.RadioChoiceFeedback]: defineBlock(async () => (await questions()).SingleChoice, 'data'),
  [ToolbarCode.MultipleChoice]: defineBlock(async () => (await questions()).MultipleChoice, 'data'),
  [ToolbarCode.ShortAnswer]: defineBlock(async () => (await questions()).QuestionsAndAnswers, 'data'),
  [ToolbarCode.RadioChoice]: defineBlock(async () => (await questions()).PlainSingleChoice, 'data'),
  [ToolbarCode.RadioChoiceGroup]: defineBlock(async () => (await questions()).RadioChoiceGroup, 'data'),
  [ToolbarCode.ShortGroup]: defineBlock(() => import('./questions/qvx_lesson_shortGroup.vue'), 'data', {
    height: ({ type, questionList }) => 150 + 230 * (type === GroupLayout.OneByOne ? 1 : questionList.length),
  }),
  [ToolbarCode.TrueOrFalseGroup]: defineBlock(async () => (await questions()).TrueOrFalseGroup, 'data'),
  [ToolbarCode.MultipleChoiceGroup]: defineBlock(async () => (await questions()).MultipleChoiceGroup, 'data'),
  [ToolbarCode.ContextMultipleChoiceGroup]: defineBlock(
    async () => (await questions()).ContextMultipleChoiceGroup,
    'data',
  ),
  [ToolbarCode.DataCollection]: defineBlock(() => import('./files/Materials.vue'), 'materialsData'),

  // Practice
  [ToolbarCode.ActionPlan]: defineBlock(() => import('./practice/Slice.vue'), 'actionPlanData'),
  [ToolbarCode.SkillAssessment]: defineBlock(() => import('./practice/qvx_lesson_short.vue'), 'data'),
}
