// The badges that a camp gives, and what is said of each by where the learner stands.
import { readUserInfo } from '@/core/session/session'
import type { CatalogKey } from '@/i18n'
import { settings } from '@/platform/settings'
import { PathFinishStatus, type BadgeConfig } from './types'

export interface Badge {
  name: CatalogKey
  picture?: string
  isEarned: boolean
  /**
   * Missing where the badge gets no verdict, as on the graduation badge of somebody with honours.
   */
  label?: CatalogKey
  sentence?: CatalogKey
  /** What can still be earned */
  goal?: string
}

const { Graduated, Honoured, MakingUp, Certified } = PathFinishStatus
/**
 * The pathStatement in which badges can still be earned. It is compared after the learner's own
 * state, so what has been earned stays earned when the path closes.
 */
const CAN_EARN = 3

const EARNED = 'app.achieved'
const MISSED = 'app.notyetachieved3'
const NOT_YET = 'app.notyetachieved1'

const MISSED_GRADUATION =
  'app.unfortunatelyyoudidnotachievethegraduationmedalhoweveryoucancontinuelearningothermodules'
const GRADUATE = 'app.completealltherequirementstoearnthecompletionbadge'
const HAS_GRADUATED = 'app.youhaveachievedthegraduationmedal'
const HAS_HONOURS = 'app.congratulationsYouhaveachievedthehonormedal'
const MISSED_HONOURS =
  'app.unfortunatelyyoudidnotachievethehonormedalhoweveryoucancontinuelearningothermodules'
const EARN_HONOURS =
  'app.completeallrequirementsforcompletionandoutstandingcriteriatoearntheoutstandingcompletionbadge'
const MAKE_UP = 'app.completealltherequirementbeforetheduetimeandyouwillgainthemedal'
const MAKING_UP_MISSES_HONOURS = 'app.youwillnotgetthehonormedalsinceyouhavetomakeupmissedlessons'

/** The camps of one client give three badges instead of two. */
export const hasThreeBadges = () =>
  Object.values(settings.LUMAR_TENANT_IDS).includes(readUserInfo().enterpriseId ?? '')

/**
 * The learner's state decides first and the path only for the rest: state 2 on a path in state 3
 * is told how to graduate, on a path in state 1 or 2 that it was missed.
 */
function graduation({
  finishStatus,
  pathStatement,
}: BadgeConfig): [label?: CatalogKey, sentence?: CatalogKey] {
  // Honours take the place of graduation: no label here, and the sentence speaks of the honours.
  if (finishStatus === Honoured) return [undefined, HAS_HONOURS]
  if (finishStatus === Graduated) return [EARNED, HAS_GRADUATED]
  // Whoever makes up lessons can still graduate, whatever the path's state.
  if (finishStatus === MakingUp) return [NOT_YET, MAKE_UP]
  return pathStatement === CAN_EARN ? [NOT_YET, GRADUATE] : [MISSED, MISSED_GRADUATION]
}

/** A graduate of a path that is closed in the way 1 can still be honoured. */
function honours({ finishStatus, pathStatement }: BadgeConfig): [label?: CatalogKey, sentence?: CatalogKey] {
  if (finishStatus === Honoured) return [EARNED, HAS_HONOURS]
  // Has to come before canEarn, as a path in state 3 would otherwise still promise honours to
  // somebody who makes up lessons.
  if (finishStatus === MakingUp) return [MISSED, MAKING_UP_MISSES_HONOURS]
  const canEarn = pathStatement === CAN_EARN || (finishStatus === Graduated && pathStatement === 1)
  return canEarn ? [NOT_YET, EARN_HONOURS] : [MISSED, MISSED_HONOURS]
}

/** The badge for graduates and the one with honours. */
export function twoBadges(config: BadgeConfig): Badge[] {
  const { finishStatus, medalJUrl, medalJdUrl, medalYUrl, medalYdUrl } = config
  // Exactly this state, so with honours the first badge isn't earned and shows medalJdUrl. It has
  // no goal then either, since there is nothing left to earn below the honours.
  const hasGraduated = finishStatus === Graduated
  const isHonoured = finishStatus === Honoured
  const [graduationLabel, graduationSentence] = graduation(config)
  const [honoursLabel, honoursSentence] = honours(config)
  return [
    {
      name: 'app.graduationmedal',
      isEarned: hasGraduated,
      picture: hasGraduated ? medalJUrl : medalJdUrl,
      label: graduationLabel,
      sentence: graduationSentence,
      goal: hasGraduated || isHonoured ? undefined : medalJUrl,
    },
    {
      name: 'app.honormedal',
      isEarned: isHonoured,
      picture: isHonoured ? medalYUrl : medalYdUrl,
      label: honoursLabel,
      sentence: honoursSentence,
      goal: isHonoured ? undefined : medalYUrl,
    },
  ]
}

/**
 * One badge as data. threeBadges treats each row alike, so what sets the badges apart belongs in
 * the rows.
 */
interface ThirdKind {
  name: CatalogKey
  /** The states in which the learner has it */
  earnedBy: number[]
  /**
   * A function, because the pictures come with the config of the camp at hand, which doesn't exist
   * yet when the table is built.
   */
  pictures: (config: BadgeConfig) => [earned?: string, missing?: string]
  earned: CatalogKey
  /**
   * Graduation has none and needs none: this text is read for people in the states Graduated and
   * Certified, and both have earned that badge.
   */
  missed?: CatalogKey
  way: CatalogKey
}

const fixedPicture = (name: string) => `${settings.PUBLIC_FILE_BASE_URL}/activityZs/${name}.png`

/**
 * The rows stand in the order of display. Each earnedBy is the one before it without its lowest
 * state, which is how the badges build on each other; MakingUp is in none of them.
 */
const THREE_BADGES: ThirdKind[] = [
  {
    name: 'app.graduationmedal',
    earnedBy: [Graduated, Certified, Honoured],
    pictures: ({ medalJUrl, medalJdUrl }) => [medalJUrl, medalJdUrl],
    earned: HAS_GRADUATED,
    way: GRADUATE,
  },
  {
    name: 'app.certificationBadge',
    earnedBy: [Certified, Honoured],
    // The pictures that twoBadges uses for honours belong to the certification here.
    pictures: ({ medalYUrl, medalYdUrl }) => [medalYUrl, medalYdUrl],
    earned: 'app.congratsYouveearnedaCertificationBadge',
    missed: 'app.youdidnotearnaCertificationBadgeYoucanstillstudythemoduleandkeeplearning',
    way: 'app.aftercoursecompletionmeetthecertificationcriteriatoearnaCertificationBadge',
  },
  {
    name: 'app.honorBadge',
    earnedBy: [Honoured],
    // These don't depend on the config. The address is put together on each call, so the settings
    // are read then and not while the module loads.
    pictures: () => [fixedPicture('lumarBadgelit'), fixedPicture('lumarBadgeunlit')],
    earned: 'app.congratsYouveearnedanHonorBadge',
    missed: 'app.youdidnotearnanHonorBadgeYoucanstillstudythemoduleandkeeplearning',
    way: 'app.aftercertificationmeetthehonorcriteriatoearnanHonorBadge',
  },
]

/** Graduation, certification, excellence: each builds on the one before. */
export function threeBadges(config: BadgeConfig): Badge[] {
  // Without a finishStatus the learner counts as 0, which is in no earnedBy, so nothing is earned.
  const { finishStatus = 0, pathStatement } = config
  return THREE_BADGES.map(({ name, earnedBy, pictures, earned, missed, way }) => {
    const isEarned = earnedBy.includes(finishStatus)
    const [lit, unlit] = pictures(config)
    // The goal is the lit picture and stays for as long as the badge isn't earned, even if the
    // path has closed.
    const badge = { name, isEarned, picture: isEarned ? lit : unlit, goal: isEarned ? undefined : lit }
    if (isEarned) return { ...badge, label: EARNED, sentence: earned }
    // Asked after isEarned, so that an earned badge isn't described as still to come. On an open
    // path, state 3 reads achieved, then not yet for the other two.
    if (pathStatement === CAN_EARN) return { ...badge, label: NOT_YET, sentence: way }
    // Only those with at least the first badge are told what they missed. State 7 on a path in
    // state 2 reads achieved, achieved, missed; state 1 on a path in state 1 gets no words.
    const isGraduate = finishStatus === Graduated || finishStatus === Certified
    return isGraduate ? { ...badge, label: MISSED, sentence: missed } : badge
  })
}
