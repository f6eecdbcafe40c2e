// The classes of the home community, and what people write there and in the groups of the camps.
import { cover, inLang } from '../values'
import type { StoredGroup } from './camps'
import { chen, lin, peopleData, wang, zhou } from './people'
import { giverOf, postBy, type StoredPost } from './posts'

/**
 * A class is a group with a second id. `groupId` comes from the group side, while `munityId` is
 * the one that posts name as their place.
 */
interface StoredClass extends StoredGroup {
  munityId: string
  /**
   * A fixed number, not worked out from a date, so it stays the same whenever the data is loaded.
   */
  createDays: number
  twCreater: number
}

/**
 * The members are the four named people and then all classmates, reduced to their `userId`.
 * Whoever is added to `classmates` joins this class too.
 */
const classes: StoredClass[] = [
  {
    munityId: 'munity-class-1',
    groupId: 'class-1',
    name: inLang({ zh: '新任经理一班', en: 'New managers, class 1' }),
    intro: inLang({
      zh: '我们来自不同的部门，都在过去半年里第一次带团队。\n每周三中午一起复盘一件真实发生的事：不评价，只提问。\n说过的话留在班里，学到的办法带回团队。\n\n缺席没关系，回来时讲一个你自己的例子。',
      en: 'We come from different departments and have all become managers within the last half year.\nEvery Wednesday at noon we look back at one thing that really happened: no verdicts, only questions.\nWhat is said stays here; what is learned goes back to our teams.\n\nMissed one? Bring a story of your own next time.',
    }),
    avatar: cover('class-1'),
    userIds: [wang, chen, lin, zhou, ...peopleData.classmates].map(({ userId }) => userId),
    createDays: 46,
    twCreater: 1,
  },
]

/**
 * The second argument is where a post appears: 'munity-class-1' matches the `munityId` above,
 * 'group-lighthouse' is a group. The number is the post's `incId`; these run from 5001, apart from
 * the 4001 and 6101 ranges of the answers in courseThemes.ts and debates.ts.
 */
const groupPosts: StoredPost[] = [
  postBy(wang, 'munity-class-1', 5001, {
    zh: '本周三的题目：一次没谈好的谈话。每人带一个例子，两分钟讲完。',
    en: 'This Wednesday: a talk that went wrong. Everybody brings one example and two minutes.',
  }),
  postBy(
    chen,
    'munity-class-1',
    5002,
    {
      zh: '上次大家问我的那句“你希望他怎么做？”，我今天真的问出口了。他愣了一下，说从来没人问过他。',
      en: 'You asked me what I wanted him to do. Today I asked him the same. He paused and said that nobody ever had.',
    },
    { ahaUsers: [wang, zhou].map(giverOf) },
  ),
  postBy(lin, 'group-lighthouse', 5003, {
    zh: '周五之前，每人写下自己团队里最安静的那个人的三个优点。',
    en: 'By Friday, write down three strengths of the quietest person in your team.',
  }),
  postBy(zhou, 'group-lighthouse', 5004, {
    zh: '写到第二个就卡住了，说明我平时看得太少。',
    en: 'I got stuck after two. It tells me how little I look.',
  }),
]

export const communitiesData = { classes, groupPosts }
