// The badges and certificates that learners got in their camps.
import type { AwardRecord } from '../../src/views/profile/awards/api'
import { badge, card, cover, day, inLang, now, textIn } from '../values'
import { campsData, type StoredCamp } from './camps'
import type { StoredLesson } from './lessons'
import { chen, lin, wang, zhou, type Person } from './people'

/** Badges are earned on the way, certificates at the end. */
const campNamed = (id: string) => campsData.camps.find(({ activityId }) => activityId === id)!

/**
 * The part that badges and certificates share. Without a camp given, age picks it: up to 10 days
 * ago it is camp-managers, before that camp-interviews. Awards less than 7 days old get isRead 2,
 * so one of 6 days has 2 and one of 7 has 1.
 */
const award = (
  owner: Person,
  daysAgo: number,
  { activityId, name, avatar } = campNamed(daysAgo <= 10 ? 'camp-managers' : 'camp-interviews'),
) => ({
  ...{ activityId, activityName: name, avatar },
  userId: owner.userId,
  addTime: day(-daysAgo, '20:20'),
  isRead: daysAgo < 7 ? 2 : 1,
})

/**
 * The order matters: medalsOf pairs the days with these by position, and firstMedal takes the
 * first entry. Six entries allow six days at most for one person.
 */
const BADGES = [
  { key: 'first-steps', zh: ['第一步', '完成第一课'], en: ['First steps', 'First lesson done'] },
  { key: 'questions', zh: ['好问题', '提问十次'], en: ['Good question', 'Ten questions asked'] },
  { key: 'steady', zh: ['坚持', '连续学习 21 天'], en: ['Steady', '21 days in a row'] },
  { key: 'feedback', zh: ['反馈高手', '十次具体的反馈'], en: ['Clear words', 'Ten pieces of feedback'] },
  { key: 'helper', zh: ['热心同学', '回答五次求助'], en: ['Good colleague', 'Five calls for help answered'] },
  { key: 'early', zh: ['早起的人', '七点前开始学习'], en: ['Early bird', 'Learning before seven'] },
]

/**
 * Ids of lin's badges have no owner in them, while those of others end in the userName, which
 * keeps the same badge of two people apart. firstMedal spreads this record and then replaces the
 * camp by the lesson.
 */
const medal = (owner: Person, { key, zh, en }: (typeof BADGES)[number], daysAgo: number): AwardRecord => ({
  ...award(owner, daysAgo),
  ubadgeId: owner.userId === lin.userId ? `badge-${key}` : `badge-${key}-${owner.userName}`,
  badgeName: inLang({ zh: zh[0]!, en: en[0]! }),
  badgeName2: inLang({ zh: zh[1]!, en: en[1]! }),
  badgeImgT: badge(key),
})
/** The first one came with the first lesson (done.ts). */
const medalsOf = (owner: Person, ...days: number[]) =>
  days.map((daysAgo, i) => medal(owner, BADGES[i]!, daysAgo)).toReversed()

/** For the first lesson that somebody finishes. */
export const firstMedal = (owner: Person, { lessonCode, name }: StoredLesson): AwardRecord => ({
  ...medal(owner, BADGES[0]!, 0),
  ...{ activityId: '', activityName: name, avatar: cover(lessonCode) },
  addTime: now(),
})

/** For whoever has finished a camp. */
export const campMedal = (owner: Person, camp: StoredCamp): AwardRecord => ({
  ...award(owner, 0, camp),
  ubadgeId: `badge-${camp.activityId}-${owner.userId}`,
  badgeName: camp.name,
  badgeName2: inLang({ zh: '结业徽章', en: 'Graduation badge' }),
  badgeImgT: badge('结业'),
  addTime: now(),
})

/**
 * Values of zsStatus. They choose the heading on the card and are part of the certificate's id.
 */
export const GRADUATION = 2
export const HONOURS = 1

/**
 * Unlike badges, a certificate is for camp-interviews by default, whatever its age. With zsStatus
 * in the id, lin can hold both kinds for the same camp.
 */
export const certificate = (
  owner: Person,
  zsStatus: number,
  daysAgo: number,
  camp = campNamed('camp-interviews'),
): AwardRecord => ({
  ...award(owner, daysAgo, camp),
  uafId: `certificate-${camp.activityId}-${owner.userName}-${zsStatus}`,
  zsStatus,
  imageZsUrl: card(
    zsStatus === GRADUATION ? '结业证书' : '优秀结业证书',
    textIn(2, owner.displayName),
    textIn(2, camp.name ?? ''),
  ),
})

/**
 * Days are given oldest first and come out latest first within each person. For lin, 45, 40 and 24
 * fall to camp-interviews and 9, 8 and 3 to camp-managers.
 */
export const awardsData = {
  medals: [
    ...medalsOf(lin, 45, 40, 24, 9, 8, 3),
    ...medalsOf(chen, 40, 30, 8),
    ...medalsOf(zhou, 10),
    ...medalsOf(wang, 30, 28, 8, 7, 6, 4),
  ],
  certificates: [
    certificate(lin, GRADUATION, 24),
    certificate(lin, HONOURS, 22),
    certificate(chen, GRADUATION, 24),
  ],
}
