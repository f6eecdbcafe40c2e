// What the learners of a camp talk about: topics, teams and posts of its community.
import { cover, day, inLang } from '../values'
import { themeRow, type StoredTheme } from './create'
import { chen, lin, wang, zhou, type Person } from './people'
import { giverOf, postBy } from './posts'

/**
 * Fills a camp's community with topics, teams and posts by a few known people. Both lists are
 * built when the module loads, through helpers that add the fields each row shares. The themes and
 * all but one of the posts belong to the community named here; the last post is in that of another
 * camp.
 */
const munityId = 'munity-camp-managers'

interface Names {
  zh: string
  en: string
}
/**
 * The key becomes part of the themeId, so it must be unique among the themes, whatever their type.
 * Only type 3 gets a cover, made from the same key.
 */
const themeOf = (by: Person, type: number, key: string, name: Names, more: Partial<StoredTheme> = {}) => {
  const coverImg = type === 3 ? cover(`camp-${key}`) : undefined
  const theme = {
    ...{ themeId: `theme-camp-${key}`, type, themename: inLang(name), activityId: 'camp-managers' },
    coverImg,
  }
  // `more` is spread last and can therefore replace even the munityId.
  return themeRow(by, theme, { munityId, ...more })
}

const boardThemes: StoredTheme[] = [
  themeOf(
    zhou,
    1,
    'silence',
    {
      zh: '一对一时对方总说“没什么”，我该怎么接？',
      en: 'In one-on-ones he always says “nothing”. What now?',
    },
    { isNew: 1 },
  ),
  themeOf(chen, 1, 'old-peers', { zh: '曾经的同事，现在归我带', en: 'My former peers now report to me' }),
  themeOf(wang, 1, 'first-week', { zh: '你上任第一周做了什么？', en: 'What did you do in your first week?' }),
  themeOf(lin, 1, 'overtime', { zh: '怎么劝组员早点下班', en: 'How do you get people to go home?' }),
  themeOf(zhou, 1, 'hiring', { zh: '第一次面试别人，紧张', en: 'My first interview as the one who asks' }),
  themeOf(chen, 3, 'morning', {
    zh: '晨间十分钟：每天一个真实的难题',
    en: 'Ten minutes in the morning: a real problem a day',
  }),
  themeOf(lin, 3, 'writing', { zh: '一页纸写作小队', en: 'One-page writers' }),
]

/**
 * Each post has a number of its own, from 6001 on. Nobody is among the givers of Aha for their own
 * post. Since pointsOf makes one record per giver, adding or removing a name here also changes the
 * author's score in the camp whose community this is. The last post is dated 30 days back.
 */
const boardPosts = [
  postBy(
    wang,
    munityId,
    6001,
    {
      zh: '开营第一周，欢迎每个人在这里写一句：你最想学会的一件事。',
      en: 'Welcome. Write one line here: what do you most want to learn?',
    },
    { pinnedIn: [munityId], isEssence: 1 },
  ),
  postBy(
    zhou,
    munityId,
    6002,
    {
      zh: '今天第一次忍住没给答案，只问了三个问题。他自己想出来的办法，比我的好。',
      en: 'Today I kept my answer to myself and asked three questions. What he came up with was better than mine.',
    },
    { ahaUsers: [wang, lin].map(giverOf) },
  ),
  postBy(
    lin,
    munityId,
    6003,
    {
      zh: '把周会从一小时改成二十五分钟，第一次，有人说“开完了？”',
      en: 'We cut the weekly meeting from an hour to 25 minutes. Somebody said: “Is that it?”',
    },
    { ahaUsers: [wang, chen, zhou].map(giverOf) },
  ),
  postBy(
    chen,
    munityId,
    6004,
    {
      zh: '请教：组员比我资深十年，怎么谈目标？',
      en: 'A question: my report is ten years my senior. How do we talk about goals?',
    },
    { ahaUsers: [wang, lin, zhou].map(giverOf) },
  ),
  postBy(
    lin,
    'munity-camp-interviews',
    6005,
    {
      zh: '最有用的一问：“那次没做成，你后来改了什么？”',
      en: 'My best question: “It failed. What have you changed since?”',
    },
    { ahaUsers: [wang, chen, zhou].map(giverOf), addTime: day(-30, '20:40') },
  ),
]

export const campBoardData = { boardThemes, boardPosts }
