// Teams: one that the learner leads, one to take part in, one to join, and some under review.
import type { TeamActionAnswer, TeamActionRecord } from '../../src/views/teams/api'
import { day, inLang } from '../values'
import { themeRow, type StoredTheme } from './create'
import { chen, lin, peopleData, wang, zhou, type Person } from './people'

/**
 * Both languages are required, so a text that lacks one does not compile.
 */
interface Names {
  zh: string
  en: string
}
/**
 * Fixes the `type` at 3 and takes the name in both languages; themeRow() makes the row. `more` is
 * handed on for fields that differ from what it fills in.
 */
const team = (by: Person, themeId: string, name: Names, more: Partial<StoredTheme> = {}) =>
  themeRow(by, { themeId, type: 3, themename: inLang(name) }, more)

/**
 * The rows say who began a team and what it is called. Its description and members are in
 * `teamStories` under the same `themeId`.
 */
const teams: StoredTheme[] = [
  team(lin, 'team-one-on-ones', { zh: '一对一不尬聊', en: 'Better One-on-Ones' }),
  team(chen, 'team-fewer-meetings', { zh: '少开一个会', en: 'One Meeting Less' }),
]
/**
 * Both have a `review` in their stories, one pending and one failed. The two places are not linked
 * by code, so a team that passes its review has to change in both.
 */
const hiddenTeams: StoredTheme[] = [
  team(lin, 'team-in-review', { zh: '周五复盘会', en: 'Friday Reviews' }),
  team(lin, 'team-refused', { zh: '随便聊聊', en: 'Anything Goes' }),
]

interface TeamStory {
  describes: string
  /** `userId`s */
  members: string[]
  /**
   * A team has one action at most, and many have none.
   */
  action?: TeamActionRecord
  /** The organisers look at it, or have refused it. */
  review?: 'pending' | 'failed'
  /**
   * Goes with a `review` of 'failed', to tell the team what to improve.
   */
  reason?: string
}
/**
 * The id follows from the team: team-fewer-meetings gets action-team-fewer-meetings. A second
 * action for the same team would get the same id. `themeId` has to repeat the key of the story
 * that holds the action.
 */
const actionOf = (by: Person, themeId: string, intro: Names): TeamActionRecord => ({
  themeId,
  userId: by.userId,
  ctaId: `action-${themeId}`,
  intro: inLang(intro),
  endTime: day(9, '18:00'),
})

/** By `themeId` */
const teamStories: Record<string, TeamStory> = {
  'team-early-birds': {
    describes: inLang({
      zh: '每天早上七点，一起读二十分钟书，再各说一句话。',
      en: 'Twenty minutes of reading at seven, then one sentence each.',
    }),
    members: [zhou.userId, chen.userId, wang.userId],
  },
  'team-one-on-ones': {
    describes: inLang({
      zh: '把每周的一对一谈到点子上。每人带一个真实的开场。',
      en: 'One-on-ones that get to the point. Bring a real opening line.',
    }),
    members: [lin.userId, zhou.userId],
  },
  'team-fewer-meetings': {
    describes: inLang({
      zh: '这个月，每人取消一个不需要的会。',
      en: 'This month, each of us cancels one meeting that nobody needs.',
    }),
    members: [chen.userId, lin.userId, wang.userId],
    action: actionOf(chen, 'team-fewer-meetings', {
      zh: '取消一个例会，两周后说说：有谁想念它吗？',
      en: 'Cancel one regular meeting. After two weeks, tell us who has missed it.',
    }),
  },
  'theme-camp-morning': {
    describes: inLang({
      zh: '每天早上九点，站着聊十分钟：一个人说难题，其他人只提问。',
      en: 'Ten minutes on our feet at nine: one tells a problem, the others only ask.',
    }),
    members: [chen, lin, ...peopleData.classmates.slice(0, 7)].map(({ userId }) => userId),
  },
  'theme-camp-writing': { describes: '', members: [lin.userId], review: 'pending' },
  'team-in-review': { describes: '', members: [lin.userId], review: 'pending' },
  'team-refused': {
    describes: '',
    members: [lin.userId],
    review: 'failed',
    reason: inLang({
      zh: '请写清楚你们要一起解决什么问题。',
      en: 'Please say which problem you want to solve.',
    }),
  },
}

/**
 * `Partial` lets an answer exist before it is complete: only the three ids below are required, and
 * every other field may be undefined.
 */
interface StoredAnswer extends Partial<TeamActionAnswer> {
  utaId: string
  /**
   * Equal to the `ctaId` that actionOf() made, which leads back to the team.
   */
  ctaId: string
  userId: string
  /** The post that shows it, once it is handed in. */
  ugcId?: string
}

/**
 * `teamAnswers` is the one list here that starts empty; the cast gives it the type of its future
 * items.
 */
export const teamsData = { teams, hiddenTeams, teamStories, teamAnswers: [] as StoredAnswer[] }
