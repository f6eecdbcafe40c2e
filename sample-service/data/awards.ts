// The badges and certificates that learners got in their camps.
import type { AwardRecord } from '../../src/views/profile/awards/api'
import { badge, card, day, inLang, now, textIn } from '../values'
import { campsData } from './camps'
import { chen, lin, wang, zhou, type Person } from './people'

/** Badges are earned on the way, certificates at the end. */
const campOf = (activityId: string) => {
  const { name, avatar } = campsData.camps.find((camp) => camp.activityId === activityId)!
  return { activityId, activityName: name, avatar }
}

const award = (owner: Person, daysAgo: number) => ({
  ...campOf(daysAgo < 10 ? 'camp-managers' : 'camp-interviews'),
  userId: owner.userId,
  displayName: owner.displayName,
  leaderAvatar: owner.avatar,
  addTime: day(-daysAgo, '18:20'),
  isRead: daysAgo < 7 ? 2 : 1,
})

const BADGES = [
  { key: 'first-steps', zh: ['第一步', '完成第一课'], en: ['First steps', 'First lesson done'] },
  { key: 'questions', zh: ['好问题', '提问十次'], en: ['Good question', 'Ten questions asked'] },
  { key: 'steady', zh: ['坚持', '连续学习 21 天'], en: ['Steady', '21 days in a row'] },
  { key: 'feedback', zh: ['反馈高手', '十次具体的反馈'], en: ['Clear words', 'Ten pieces of feedback'] },
  { key: 'helper', zh: ['热心同学', '回答五次求助'], en: ['Good colleague', 'Five calls for help answered'] },
  { key: 'early', zh: ['早起的人', '七点前开始学习'], en: ['Early bird', 'Learning before seven'] },
]

const medal = (owner: Person, { key, zh, en }: (typeof BADGES)[number], daysAgo: number): AwardRecord => ({
  ...award(owner, daysAgo),
  ubadgeId: owner.userId === lin.userId ? `badge-${key}` : `badge-${key}-${owner.userName}`,
  badgeName: inLang({ zh: zh[0]!, en: en[0]! }),
  badgeName2: inLang({ zh: zh[1]!, en: en[1]! }),
  badgeImgT: badge(key),
})
const medalsOf = (owner: Person, number: number) =>
  BADGES.slice(0, number).map((one, i) => medal(owner, one, 2 + 9 * i))

/** For the first lesson that somebody finishes. */
export const firstMedal = (owner: Person): AwardRecord => ({ ...medal(owner, BADGES[0]!, 0), addTime: now() })

const certificate = (owner: Person, key: string, zsStatus: number, daysAgo: number): AwardRecord => ({
  ...award(owner, daysAgo),
  uafId: `certificate-${key}`,
  zsStatus,
  imageZsUrl: card(
    zsStatus === 2 ? '结业证书' : '优秀结业证书',
    textIn(2, owner.displayName),
    '面试官认证营',
  ),
})

export const awardsData = {
  medals: [...medalsOf(lin, 6), ...medalsOf(chen, 3), ...medalsOf(zhou, 1), ...medalsOf(wang, 6)],
  certificates: [
    certificate(lin, 'interviews', 2, 24),
    certificate(lin, 'interviews-excellent', 1, 22),
    certificate(chen, 'interviews-chenye', 1, 24),
  ],
}
