// Badges and certificates.
import type { AwardRecord } from '../../src/views/profile/awards/api'
import { type Call, defineArea, found, personOf, textIn } from '../area'
import { medalCard } from '../values'

/**
 * Shows the medals and certificates of any person, and draws a picture of a medal to share. Lists
 * are asked for by the owner's `enterpriseUserId`, while awards are stored under `userId`, so
 * `pageOf` translates first. Single awards go through `show`, which also records that the owner
 * has seen them.
 */
const HOMEPAGE = '/v2/c/homepage'

export default defineArea((service) => {
  const { medals, certificates, people } = service.data

  const pageOf = (call: Call, awards: AwardRecord[]) => {
    const owner = people.find(({ enterpriseUserId }) => enterpriseUserId === call.text('enterpriseUserId'))
    return call.page(awards.filter(({ userId }) => userId === owner?.userId))
  }
  const findMedal = (id: string) => found(medals.find(({ ubadgeId }) => ubadgeId === id))

  service.get(`${HOMEPAGE}/getMedalList`, (call) => pageOf(call, medals))
  service.get(`${HOMEPAGE}/getZsList`, (call) => pageOf(call, certificates))
  /** With its owner as they are now. Who has seen it finds it without its mark the next time. */
  const show = (call: Call, award: AwardRecord): AwardRecord => {
    // Changes the stored award, so the lists know of it too. Somebody else's look leaves the mark
    // in place.
    if (award.userId === call.user.userId) award.isRead = 1
    const { displayName, avatar: leaderAvatar } = personOf(service, award.userId!)
    return { ...award, displayName, leaderAvatar }
  }
  service.get(`${HOMEPAGE}/getMedalDetail`, (call) => show(call, findMedal(call.text('ubadgeId'))))
  service.get(`${HOMEPAGE}/getZsDetail`, (call) =>
    show(call, found(certificates.find(({ uafId }) => uafId === call.text('uafId')))),
  )
  service.get(`${HOMEPAGE}/medalShare`, (call) => {
    // Sharing goes through `show` as well, so it also counts as having seen the medal.
    const medal = show(call, findMedal(call.text('oneId')))
    const { badgeImgT = '', badgeName = '', badgeName2 = '', displayName = '' } = medal
    // Each line is put into the caller's language before it is drawn, since a picture cannot be
    // translated afterwards.
    const lines = [badgeName, badgeName2, displayName].map((text) => textIn(call.lang, text))
    return call.origin + medalCard(badgeImgT, ...lines)
  })
})
