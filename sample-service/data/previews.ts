// What guests see of shared items that have no data of their own here, by the item's id.
import type { PreviewRecord } from '../../src/views/message/types'
import { cover, day, inLang } from '../values'

/**
 * Title, intro, picture and end time repeat those of seminar-newcomers in seminars.ts, while the
 * demand is a shorter text. Nothing ties the two together, so a change there has to be made here
 * by hand.
 */
const seminar: PreviewRecord = {
  icon: cover('seminar'),
  iconName: inLang({ zh: '团队研讨', en: 'Panel discussion' }),
  title: inLang({ zh: '带新人的难处', en: 'What is hard about new team members' }),
  intro: inLang({
    zh: '各带一个真实例子，一起找出能马上用的办法。',
    en: 'Everybody brings a real example, and together you find what helps.',
  }),
  avatar: cover('seminar-newcomers'),
  endTime: day(5, '18:00'),
  demand: inLang({
    zh: '<p>四到六人一组，四十分钟，最后留下一条行动。</p>',
    en: '<p>Groups of four to six, forty minutes, one action at the end.</p>',
  }),
}

/**
 * The keys are the ids that posts.ts uses as oneId for the video, the tool and the seminar. Each
 * kind fills other fields: the video has coverImg, resume and sourceData, the tool keeps its texts
 * inside toolExtModel, and the seminar has them at the top level. An id that isn't listed gives
 * undefined at run time, so a lookup needs a check.
 */
const previews: Record<string, PreviewRecord> = {
  'video-feedback': {
    coverImg: '/storage/media/talk.webp',
    intro: inLang({
      zh: '<p>一位经理，两次谈话，同一件事。第一次她说了十分钟，第二次她只问了三个问题。看看同事的表情在哪里变了。</p><p>适合在小组里一起看：先看第一段，停下来说说你会怎么做，再看第二段。看完以后，挑一次自己的谈话，把开头的三句话重写一遍。</p>',
      en: '<p>One manager, two talks, the same matter. In the first she speaks for ten minutes, in the second she only asks three questions. Watch where her colleague’s face changes.</p><p>Good to watch in a group: see the first part, stop, say what you would do, then see the second. Afterwards take a talk of your own and write its first three sentences anew.</p>',
    }),
    resume: inLang({
      zh: '<p>王瑾，人才发展部讲师。</p>',
      en: '<p>Wang Jin lectures on talent development.</p>',
    }),
    sourceData: {
      name: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
      ossImageUrl: cover('lesson-feedback'),
    },
  },
  'tool-one-on-one': {
    icon: cover('tool'),
    iconName: inLang({ zh: '检查表', en: 'Checklist' }),
    toolExtModel: {
      name: inLang({ zh: '一对一面谈检查表', en: 'One-on-one checklist' }),
      description: inLang({ zh: '谈话前五分钟，过一遍。', en: 'Five minutes before the talk.' }),
      avatar: cover('tool-one-on-one'),
      intro: inLang({
        zh: '<p>谈话前填写左栏，谈话后补上右栏。</p>',
        en: '<p>Fill in the left column before the talk and the right one after it.</p>',
      }),
    },
  },
  'seminar-newcomers': seminar,
}

/**
 * Hands out the map itself, not a copy, so all importers share its entries.
 */
export const previewsData = { previews }
