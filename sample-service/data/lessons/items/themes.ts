import type { LessonItem } from '../../../../src/components/lesson/types'
import type { VideoThemeItem } from '../../../../src/views/lesson/blocks/themes/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

/** What it asks is in `data/unitThemes.ts`; how it stands is added when a reader comes. */
const conversation = (themeId: string, details: Partial<LessonItem & { name: string }> = {}): SampleItem =>
  Object.assign(
    { lessonWorkshopId: `theme-${themeId}`, toolbarCode: ToolbarCode.TopicConversation, themeId },
    details,
  )
const pending = { hasCompletionRule: 1, isUnitFinish: 2 }

const TALK = '/storage/media/talk.webp'
const video: SampleItem<VideoThemeItem> = {
  lessonWorkshopId: 'theme-video-pause',
  toolbarCode: ToolbarCode.VideoTheme,
  title: inLang({ zh: '五秒钟的停顿', en: 'A pause of five seconds' }),
  videoExtId: 'video-pause',
  utvId: 'utv-pause',
  videoBases: [
    { videoBaseId: 'pause', vType: 1, coverImg: TALK },
    { videoBaseId: 'pause-dubbed', vType: 3, coverImg: TALK },
  ],
  resume: inLang({
    zh: '<p><b>陈也</b>，产品部经理，第一次带团队。</p>',
    en: '<p><b>Chen Ye</b>, manager in the product department, with his first team.</p>',
  }),
  uTheme: { themeId: 'unit-video-pause' },
  ...pending,
}

const group: SampleItem = Object.assign(
  { lessonWorkshopId: 'theme-group', toolbarCode: ToolbarCode.TopicConversationGroup },
  {
    items: ['place', 'opening', 'end'].map((id) =>
      conversation(`unit-${id}`, { name: inLang({ zh: '写一句', en: 'One sentence' }), ...pending }),
    ),
  },
)

export const themes: ItemFamily = {
  name: inLang({ zh: '思考与辩论', en: 'Reflections and debates' }),
  items: [
    conversation('theme-feedback'),
    conversation('theme-role'),
    conversation('unit-last-feedback', pending),
    conversation('unit-score-first', pending),
    conversation('unit-praise-written', pending),
    video,
    group,
  ],
}
