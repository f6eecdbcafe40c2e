// The blocks by the kind of the items that they draw; items of other kinds draw nothing. A new block is a
// file of its own here and a line in this table. What it gets and may do: types.ts.
import { ToolbarCode } from '@/core/kinds'
import qvxLessonDone from './lessonDone.vue'
import qvxLessonSubtitle from './Subtitle.vue'
import qvxLessonText from './Text.vue'
import qvxLessonTitle from './Title.vue'
import type { LessonBlock } from './types'

export const blocks: Partial<Record<number, LessonBlock>> = {
  [ToolbarCode.Text]: { component: qvxLessonText, itemProp: 'textData', isJustified: true },
  [ToolbarCode.Title]: { component: qvxLessonTitle, itemProp: 'titleData', props: { class: 'qvx_title' } },
  [ToolbarCode.Subtitle]: { component: qvxLessonSubtitle, itemProp: 'subtitleData' },
  [ToolbarCode.Done]: { component: qvxLessonDone, itemProp: 'doneData' },
}
