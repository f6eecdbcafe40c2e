// Announcements of the home community and of a team.
import type { AnnouncementRecord } from '../../src/views/message/types'
import { cover, day, inLang } from '../values'
import { lin, wang, type Person } from './people'
import { HOME_COMMUNITY } from './posts'

const TEAM = 'team-early-birds'

type Draft = Partial<AnnouncementRecord> & { by: Person }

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

const announcements = drafts.map(({ by, ...draft }, index): AnnouncementRecord => ({
  announceId: `announcement-${index + 1}`,
  oneMagId: HOME_COMMUNITY,
  isTop: 2,
  addTime: day(-3 * index, '09:30'),
  userAvatarUrl: by.avatar,
  displayName: by.displayName,
  enterpriseUserId: by.enterpriseUserId,
  MunityAvatar: cover(HOME_COMMUNITY),
  ...draft,
}))

export const announcementsData = { announcements }
