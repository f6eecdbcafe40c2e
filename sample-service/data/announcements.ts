// Announcements of the home community and of a team.
import type { AnnouncementRecord } from '../../src/views/message/types'
import { cover, inLang, past } from '../values'
import { lin, wang, type Person } from './people'
import { HOME_COMMUNITY } from './posts'

/**
 * Writes announcements as short drafts and fills in the rest in one place. Drafts for the home
 * community and a team come first and those of the camps after them, then all are numbered in that
 * order. What the learner has read is derived from these numbers, so adding or moving a draft
 * shifts the ids that the unread list names.
 */
const TEAM = 'team-early-birds'

/**
 * `by` is the author; it is taken off again when the record is built, and only the
 * enterpriseUserId stays.
 */
type Draft = Partial<AnnouncementRecord> & { by: Person }

/**
 * A draft without oneMagId goes to the home community, and one without isTop gets 2. The weekly
 * plans count down from 9 because later entries are older.
 */
const drafts: Draft[] = [
  {
    by: wang,
    isTop: 1,
    title: inLang({ zh: '管理者开放日：把会开短', en: 'Open day: shorter meetings' }),
    content: inLang({
      zh: '本周五 19:00，线上见。\n报名地址：https://web.example.com/open-day?from=app。名额 60 人，报满为止。',
      en: 'Friday, 19:00, online.\nSign up here: https://web.example.com/open-day?from=app. There are 60 places.',
    }),
    picture: cover('open-day'),
  },
  {
    by: lin,
    oneMagId: TEAM,
    title: inLang({ zh: '本周共读第三章', en: 'Chapter three this week' }),
    content: inLang({
      zh: '周四早上 6:45 开始，记得先写下一个自己的例子。',
      en: 'Thursday, 6:45. Write down an example of your own first.',
    }),
  },
  {
    by: wang,
    title: inLang({ zh: '案例征集延长一周', en: 'One more week for your cases' }),
    content: inLang({
      zh: '“我带新人的第一个月”征集延长到下周日。写得短没关系，写得真就好。',
      en: 'You can send “My first month with a new colleague” until Sunday week. Short is fine, true is better.',
    }),
  },
  ...[9, 8, 7, 6, 5, 4, 3, 2, 1].map((week): Draft => ({
    by: wang,
    title: inLang({ zh: `第 ${week} 周学习安排`, en: `Plan for week ${week}` }),
    content: inLang({
      zh: '周一选课，周三小组讨论，周五交一个行动。',
      en: 'Monday: choose a lesson. Wednesday: group talk. Friday: one action.',
    }),
  })),
]

/** Camps have their own. */
const campDrafts: Draft[] = [
  {
    by: wang,
    oneMagId: 'munity-camp-managers',
    title: inLang({ zh: '本周四 20:00 直播答疑，请提前写下问题', en: 'Live questions on Thursday at 20:00' }),
    content: inLang({ zh: '入口在旅程的第二周。', en: 'You find the way in under week 2 of the path.' }),
  },
  {
    by: wang,
    oneMagId: 'munity-camp-reading',
    title: inLang({ zh: '第一本书已经寄出', en: 'The first book is on its way' }),
    content: inLang({
      zh: '预计三天内到。\n收到后拍一张封面发到社群，我们就开始。',
      en: 'It should be there in three days.\nSend us a picture of its cover, and we begin.',
    }),
    picture: cover('first-book'),
  },
  ...Array.from({ length: 21 }, (_, i): Draft => ({
    by: wang,
    oneMagId: 'munity-camp-reading',
    title: inLang({ zh: `热身阅读 第 ${21 - i} 天`, en: `Warming up, day ${21 - i}` }),
    content: inLang({ zh: '今天一页，三分钟读完。', en: 'One page today, three minutes.' }),
  })),
]

/**
 * Home drafts are a week apart, camp drafts a day: the plan for week 9 has index 3 and is dated 22
 * days back. The 12 home drafts take numbers 1 to 12 and the camps 13 to 35, so 14 is the post
 * about the first book and 35 the first day of warming up. Defaults stand before the spread, so
 * that a draft can replace them.
 */
const announcements = [
  ...drafts.map((draft, week) => ({ addTime: past(7 * week + 1, '09:30'), ...draft })),
  ...campDrafts.map((draft, i) => ({ addTime: past(i + 1, '09:30'), ...draft })),
].map(({ by, ...draft }, index): AnnouncementRecord => ({
  announceId: `announcement-${index + 1}`,
  oneMagId: HOME_COMMUNITY,
  isTop: 2,
  enterpriseUserId: by.enterpriseUserId,
  MunityAvatar: cover(HOME_COMMUNITY),
  ...draft,
}))

/** The learner has still to read the first and the last one of the reading circle. */
const unread = ['announcement-14', `announcement-${announcements.length}`]

/**
 * Only the learner lin gets read marks: 33 of the 35, all but the two unread ones.
 */
export const announcementsData = {
  announcements,
  announcementReads: announcements
    .filter(({ announceId }) => !unread.includes(announceId))
    .map(({ announceId }) => ({ userId: lin.userId, announceId })),
}
