// Guides of camps.
import type { GuideDetail } from '../../src/views/lesson/guide/api'
import { ToolbarCode } from '../../src/core/service/kinds'
import { cover, inLang } from '../values'

/**
 * Every guide gets the same three sections; only the code, the name and what is built from them
 * differ. The code also serves as guideId. The button's id carries the code, so guide-listening
 * gets guide-listening-done, distinct from the buttons of the other guides. The guideWorkshopId
 * values don't carry it: they repeat in each guide and identify an item only together with its
 * guide. Each call builds new sections and items, so changing those of one guide leaves the others
 * as they are.
 */
const guide = (code: string, name: Record<'zh' | 'en', string>): GuideDetail & { code: string } => ({
  code,
  guideId: code,
  name: inLang(name),
  intro: inLang({
    zh: '<p>每天二十分钟，先看，再写，最后说给一个人听。</p>',
    en: '<p>Twenty minutes a day: watch, write, then tell somebody.</p>',
  }),
  ossImage: cover('guide'),
  sections: [
    {
      name: inLang({ zh: '开始之前', en: 'Before you start' }),
      isHide: 2,
      content: [
        {
          guideWorkshopId: 'guide-title',
          toolbarCode: ToolbarCode.Title,
          title: inLang({ zh: '开始之前', en: 'Before you start' }),
          bgColor: '#f7ecef',
        },
        {
          guideWorkshopId: 'guide-text',
          toolbarCode: ToolbarCode.Text,
          content: inLang({
            zh: '<p>在日历里留出五个二十分钟，最好都在上午。</p>',
            en: '<p>Keep five times twenty minutes free in your calendar, if possible in the mornings.</p>',
          }),
        },
        { guideWorkshopId: 'guide-picture', toolbarCode: ToolbarCode.Image, ossImage: cover('calendar') },
      ],
    },
    {
      name: inLang({ zh: '给组长的话', en: 'For group leaders' }),
      isHide: 1,
      content: [
        {
          guideWorkshopId: 'guide-subtitle',
          toolbarCode: ToolbarCode.Subtitle,
          title: inLang({ zh: '给组长的话', en: 'For group leaders' }),
        },
        {
          guideWorkshopId: 'guide-leaders',
          toolbarCode: ToolbarCode.Text,
          content: inLang({
            zh: '<p>周三问一句：“写到第几行了？”</p>',
            en: '<p>On Wednesday, ask everybody: “How many lines have you got?”</p>',
          }),
        },
      ],
    },
    {
      name: inLang({ zh: '看一段，做一件', en: 'Watch and do' }),
      isHide: 2,
      content: [
        {
          guideWorkshopId: 'guide-video',
          toolbarCode: ToolbarCode.Video,
          title: inLang({ zh: '一次反馈谈话', en: 'A feedback talk' }),
          videoExtId: 'video-talk',
          videoBaseId: 'talk',
          coverImg: '/storage/media/talk.webp',
        },
        {
          guideWorkshopId: 'guide-done',
          toolbarCode: ToolbarCode.Done,
          buttonId: `${code}-done`,
          title: inLang({ zh: '我约好了第一次谈话', en: 'I have arranged my first talk' }),
        },
      ],
    },
  ],
})

/**
 * The codes must stay distinct, since the button ids are made from them. guide-feedback is the one
 * that the first card in feedbackWeek.ts names as its guideCode. Its name is written out in both
 * places, so a new name has to go into both.
 */
export const guidesData = {
  guides: [
    guide('guide-first-week', { zh: '第一周怎么学', en: 'Your first week' }),
    guide('guide-listening', { zh: '怎么练倾听', en: 'How to practise listening' }),
    guide('guide-feedback', { zh: '七天怎么学', en: 'Your seven days' }),
  ],
}
