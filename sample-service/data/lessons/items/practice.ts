import type { ActionPlanItem } from '../../../../src/views/lesson/blocks/practice/types'
import { ToolbarCode } from '../../../../src/core/kinds'
import { day, inLang } from '../../../values'
import { lin } from '../../people'
import type { ItemFamily, SampleItem } from './types'

const conversation: SampleItem<ActionPlanItem> = {
  lessonWorkshopId: 'action-one-on-one',
  toolbarCode: ToolbarCode.ActionPlan,
  planId: 'action-one-on-one',
  hasCompletionRule: 1,
  isUnitFinish: 2,
  title: inLang({ zh: '约一次反馈谈话', en: 'Arrange one feedback talk' }),
  content: inLang({
    zh: '<p>这周要和谁谈？写下人、时间和你的第一句话<span class="citation2">先说事实，不评价</span>。</p>',
    en: '<p>Whom will you talk to this week? Write down who, when, and your first sentence<span class="citation2">Facts first, no judgement</span>.</p>',
  }),
  own: {
    [lin.userId]: {
      isFeedback: 1,
      isUnitFinish: 1,
      options: [
        {
          userLessonActionId: 'own-action-talk',
          content: inLang({
            zh: '周四下午和小许谈报表的事，二十分钟。第一句：“周一的报表少了两列。”',
            en: 'Thursday afternoon, twenty minutes with Xu about the report. First sentence: “Monday’s report lacked two columns.”',
          }),
          state: 1,
          startTime: day(1, '00:00'),
          endTime: day(6, '23:59'),
        },
        {
          userLessonActionId: 'own-action-lines',
          content: inLang({
            zh: '写好三行字，发给王瑾看一眼',
            en: 'Write three lines and show them to Wang Jin',
          }),
          state: 2,
          startTime: '',
          endTime: '',
        },
      ],
    },
  },
}

const meeting: SampleItem<ActionPlanItem> = {
  lessonWorkshopId: 'action-meeting',
  toolbarCode: ToolbarCode.ActionPlan,
  planId: 'action-meeting',
  hasCompletionRule: 1,
  isUnitFinish: 2,
  title: inLang({ zh: '下一次例会，改一件事', en: 'Change one thing in your next meeting' }),
  content: inLang({
    zh: '<p>只改一件，改得让别人看得出来。</p>',
    en: '<p>One thing only, and let the others notice it.</p>',
  }),
}

export const practice: ItemFamily = {
  name: inLang({ zh: '实践', en: 'Practice' }),
  items: [conversation, meeting],
}
