// The blocks by the kind of the items that they draw; items of other kinds draw nothing.
//
// To add a block:
//
// 1. Say in `FAMILY/types.ts` what the service sends, and write `FAMILY/Name.vue`, which takes it as a prop:
//
//      const { tableData } = defineProps<{ tableData: TableItem }>()
//
//    The item is the lesson's own record: what the learner does is written into it (`tableData.isOpen = true`)
//    and lasts while the frame is open. Markup is drawn by `<RichText :html>`, the head by
//    `<QvxComponentHeader>`. `useLesson()` has everything else: the lesson and its frames, `completeItem(item)`
//    when the learner has done what the item wants, `reportStay()` before another screen opens and after a
//    post, `reload(item)` when the service has changed it. `useLessonText()` gives fixed texts in the lesson's
//    language, `$t` those in the app's.
// 2. Add its line below: its code comes when a lesson has such an item. Editors and players also say their
//    `height`.
// 3. Add items to `sample-service/data/lessons/items/FAMILY.ts`. `npm start` shows them in the lesson "Every kind
//    of block", and any sample text can hold them.
//
// A group of items gives each of them `:attr="itemAnchor(id)"` (`../scrolling`), so that links reach it, and has
// its kind in `../items`.
import { ToolbarCode } from '@/core/kinds'
import { defineBlock, type LessonBlock } from './defineBlock'
import qvxLessonSubtitle from './text/Subtitle.vue'
import qvxLessonText from './text/Text.vue'
import qvxLessonTitle from './text/Title.vue'

export const blocks: Partial<Record<number, LessonBlock>> = {
  // Every lesson has these.
  [ToolbarCode.Text]: defineBlock(qvxLessonText, 'textData', { isJustified: true }),
  [ToolbarCode.Title]: defineBlock(qvxLessonTitle, 'titleData', { props: { class: 'qvx_title' } }),
  [ToolbarCode.Subtitle]: defineBlock(qvxLessonSubtitle, 'subtitleData'),

  [ToolbarCode.Summary]: defineBlock(() => import('./reading/Summary.vue'), 'textData', {
    isJustified: true,
  }),
  [ToolbarCode.Image]: defineBlock(() => import('./pictures/Image.vue'), 'imageData', {
    height: ({ style, note }) => (style === 2 ? 275 : 193) + (note ? 29 : 0),
  }),
  [ToolbarCode.Done]: defineBlock(() => import('./cards/lessonDone.vue'), 'doneData'),
}
