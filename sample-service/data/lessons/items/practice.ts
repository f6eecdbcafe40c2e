import { AttemptStatus } from '../../../../src/components/assessment/types'
import type { ActionPlanItem, AssessmentItem } from '../../../../src/views/lesson/blocks/practice/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { inLang } from '../../../values'
import { assessmentsData } from '../../assessments'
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
  own: { [lin.userId]: { isUnitFinish: 1 } },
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

const [latest] = assessmentsData.attempts
const assessment: SampleItem<AssessmentItem> = {
  lessonWorkshopId: 'assessment-feedback',
  toolbarCode: ToolbarCode.SkillAssessment,
  shortAnswerId: 'assessment-feedback',
  shortAnswerStatus: 0,
  hasCompletionRule: 1,
  isUnitFinish: 2,
  own: {
    [latest!.userId]: {
      isUnitFinish: 1,
      shortAnswerStatus: AttemptStatus.Assessed,
      shortAnswerCert: latest!.verdict,
      shortAnswer: latest!.reviews,
    },
  },
  customName: inLang({ zh: '技能评估：给出反馈', en: 'Skill assessment: giving feedback' }),
  title: inLang({ zh: '又晚了一天的周报', en: 'The weekly report, a day late again' }),
  caseBrief: inLang({
    zh: '<p>小许负责部门周报。连续三周，周报都在周二上午才发出来，原定是周一下班前。上周二的例会上，客户问起两个数字，你答不上来。</p><p>你找他谈。他说：“数据组给得晚，我也没办法。而且没有人真的看周报。”会后你听数据组的同事说，数据每周一中午就给了。</p>',
    en: '<p>Xu writes your department’s weekly report. For three weeks it has come on Tuesday morning, not on Monday evening as agreed. Last Tuesday a client asked for two figures, and you had no answer.</p><p>You talk to him. “The data team is always late, what can I do? And nobody reads the report anyway.” Afterwards a colleague of the data team tells you that the figures are ready every Monday at noon.</p>',
  }),
  questionList: [
    {
      textId: 'assessment-first-words',
      topic: inLang({ zh: '你的第一段话会怎么说？', en: 'What are your first sentences?' }),
    },
    {
      textId: 'assessment-new-facts',
      topic: inLang({
        zh: '听到数据组的话以后，你会怎么做？为什么？',
        en: 'What do you do after what the data team told you, and why?',
      }),
    },
  ],
}

export const practice: ItemFamily = {
  name: inLang({ zh: '实践', en: 'Practice' }),
  items: [conversation, meeting, assessment],
}
