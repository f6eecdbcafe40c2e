// A camp of a week: one path with nearly everything that a path can hold. Some cards open the next.
import { ToolbarCode } from '../../src/core/service/kinds'
import { cover, inLang } from '../values'
import { compulsory, item, lesson, type StoredModule } from './pathItems'

/**
 * Named like the field it fills, so a card sets it with the shorthand. Cards that don't open the
 * next one leave the field out instead of passing false.
 */
const isNext = true

/**
 * Modules and items stand in the order of the path, so moving a card changes which one a card with
 * isNext leads to: lesson-one-on-one leads to article-listening, and that to the link. Module
 * names are already resolved by inLang, while item() is given both languages and lesson() only a
 * code. The codes are plain strings that the compiler can't match: guide-feedback has to exist in
 * guides.ts, lesson-one-on-one and article-listening in lessons.ts. Only the first module has an
 * intro.
 */
export const feedbackWeek: StoredModule[] = [
  {
    name: inLang({ zh: '看清楚', en: 'See it' }),
    intro: inLang({
      zh: '每天一两件事，一件做完，就接着下一件。',
      en: 'One or two things a day, and with each that you finish comes the next.',
    }),
    items: [
      item(
        ToolbarCode.Guide,
        { zh: '七天怎么学', en: 'Your seven days' },
        { guideCode: 'guide-feedback', ossImagePc: cover('guide') },
      ),
      lesson('lesson-one-on-one', {
        isNext,
        teaching: {
          cname: inLang({ zh: '线上课', en: 'Online lesson' }),
          isShow: 1,
        },
        tags: [compulsory],
      }),
      lesson('article-listening', { isNext }),
      item(
        ToolbarCode.Link,
        { zh: '一篇关于沉默的文章', en: 'An article on silence' },
        { content: 'https://www.example.org/silence', coverImg: cover('article-silence') },
      ),
      item(
        ToolbarCode.Video,
        { zh: '一次反馈谈话', en: 'A feedback talk' },
        {
          videoBaseId: 'video-talk',
          videoExtId: 'video-talk',
          coverImg: '/storage/media/talk.webp',
        },
      ),
    ],
  },
  {
    name: inLang({ zh: '说出来', en: 'Say it' }),
    items: [
      item(
        ToolbarCode.CampusDebate,
        { zh: '反馈要当天说，还是等一晚？', en: 'Feedback: the same day, or after a night’s sleep?' },
        { themeId: 'theme-same-day', oneId: 'debate-same-day' },
      ),
      item(
        ToolbarCode.TaskText,
        { zh: '写下你要说的三句话', en: 'Write down your three sentences' },
        {
          isNext,
          dtId: 'task-three-sentences',
          teaching: { cname: inLang({ zh: '作业', en: 'Homework' }), isShow: 1 },
          tags: [compulsory],
        },
      ),
      item(
        ToolbarCode.ToolTask,
        { zh: '用检查表准备这次谈话', en: 'Prepare the talk with the checklist' },
        { isNext, ttId: 'tool-task-talk', avatar: cover('tool-one-on-one') },
      ),
    ],
  },
  {
    name: inLang({ zh: '一起练', en: 'Practise together' }),
    items: [
      item(
        ToolbarCode.CaseGroupSeminar,
        { zh: '案例研讨：他说“我知道了”', en: 'Case: he says “I know”' },
        { seminarId: 'seminar-case-feedback', avatar: cover('seminar-case-feedback') },
      ),
      item(
        ToolbarCode.SkillAssessment,
        { zh: '又晚了一天的周报', en: 'The weekly report, a day late again' },
        { isNext, shortAnswerId: 'assessment-feedback' },
      ),
    ],
  },
]
