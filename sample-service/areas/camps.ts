// Training camps: lists, records, sign-up and learning plans. Nobody but a member sees a plan.
import type { JoinedCamps } from '../../src/views/camps/api'
import type {
  CalendarCamp,
  CampGroup,
  CampMonth,
  JoinedCamp,
  OpenCamp,
  PlanBase,
  PlanMain,
  PlanPath,
} from '../../src/views/camps/types'
import {
  type Call,
  defineArea,
  everyoneIn,
  fail,
  found,
  inLang,
  newId,
  notify,
  now,
  positionsOf,
  ResultCode,
  Tab,
  wang,
} from '../area'
import type { StoredCamp } from '../data/camps'
import type { StoredModule } from '../data/pathItems'
import { showPathItem } from '../camps/items'
import { countLessons } from '../learning'
import { letIn, membersOf } from '../camps/members'
import { countDone, dueOf, isLocked, isModuleOpen, itemsOf, pathsOf } from '../camps/paths'

const CAMPUS = '/v2/operation/campus'
const COMMUNITY = '/v2/operation/community'
const LEARNING = '/v2/user/learning'
const FUTURE = '/v2/operation/communityFuture'
const ANNOUNCE = '/v2/operation/communityAnnounce'
const LESSON_PAGE = '/v2/user/lessonPage'

const YES = 1
const NO = 2
/**
 * These three are values of a camp's statement, the four after them of its registrationStatus.
 * ENDED and SIGN_UP_ENDED are both 3 but not interchangeable.
 */
const NOT_STARTED = 2
const ENDED = 3
const ENROLLING = 4
const OPEN = 1
const SIGN_UP_ENDED = 3
const UNDER_REVIEW = 4
const CLOSED_TO_MEMBERS = 6
const CAMP = 2
/** How an application stands. */
const PENDING = 2
const CANCELLED = 4

export default defineArea((service) => {
  const { applications, camps, campGroups, memberships, campPaths, campPlaces } = service.data
  // The entries are pushed into the existing arrays instead of replacing them, so areas that took
  // themes or posts from service.data earlier see them too. Running this setup twice on the same
  // data would add them twice.
  service.data.themes.push(...service.data.boardThemes)
  service.data.posts.push(...service.data.boardPosts)

  const findCamp = (call: Call, key = 'activityId') =>
    found(
      camps.find(({ activityId }) => activityId === call.text(key)),
      ResultCode.NO_ACCESS,
      inLang({ zh: '特训营不存在', en: 'No such camp' }),
    )
  // Also finds a membership that is still under review. Callers to whom that matters must look at
  // isUnderReview themselves.
  const membershipOf = (call: Call, { activityId }: StoredCamp) =>
    memberships.find((one) => one.userId === call.user.userId && one.activityId === activityId)

  // Lists the camps the caller has signed up for, including those where the application is
  // waiting. Both totals are taken from the whole list, so they stay the same whichever filter is
  // chosen.
  service.get(`${CAMPUS}/joinActivity`, (call): JoinedCamps => {
    const own = camps.filter((camp) => membershipOf(call, camp))
    const isEnded = ({ statement }: StoredCamp) => statement === ENDED
    const filter = call.number('statement')
    // Filter 1 shows all, 3 only what has ended. Any other value, such as 2, makes the right side
    // false and shows what hasn't ended.
    const shown = own.filter((camp) => filter === 1 || isEnded(camp) === (filter === 3))
    return {
      statement: filter,
      activityProgressNum: own.filter((camp) => !isEnded(camp)).length,
      finishActivityNum: own.filter(isEnded).length,
      activityList: shown.map(
        ({ activityId, munityId, name, synopsis, avatar, startTime, endTime, statement }): JoinedCamp => ({
          ...{ activityId, name, synopsis, avatar, startTime, endTime, statement },
          activityModel: { munityId },
        }),
      ),
    }
  })

  // Offers the camps still open to the caller's interest: a waiting application is a membership
  // too and takes its camp off this list. The count covers all members but at most five avatars
  // are sent, so 8 members give 8 and five pictures.
  service.get(`${CAMPUS}/suActivity`, (call): OpenCamp[] =>
    camps
      .filter((camp) => camp.statement !== ENDED && !membershipOf(call, camp))
      .map((camp) => {
        const { activityId, name, aliasName, avatar, startTime, endTime, statement } = camp
        const ids = membersOf(service, activityId).map(({ userId }) => userId)
        return {
          ...{ activityId, name, aliasName, avatar, startTime, endTime, statement },
          joinUserNum: ids.length,
          joinUserMember: everyoneIn(service)
            .filter(({ userId }) => ids.includes(userId))
            .map((one) => one.avatar)
            .slice(0, 5),
        }
      }),
  )

  /** That members find it closed is nothing to the others: to them, only the sign-up has ended. */
  const statusForOthers = ({ registrationStatus }: StoredCamp) =>
    registrationStatus === CLOSED_TO_MEMBERS ? SIGN_UP_ENDED : registrationStatus
  /** That others can still sign up is nothing to them. */
  const statusForMembers = ({ registrationStatus }: StoredCamp) =>
    registrationStatus === OPEN ? undefined : registrationStatus
  service.get(`${COMMUNITY}/activityDetail`, (call) => {
    const camp = findCamp(call)
    const own = membershipOf(call, camp)
    const isWaiting = !!own?.isUnderReview
    // The stored camp is spread first so that the viewer's own values replace it. A waiting
    // applicant gets isJoin NO and status 4, a member of an open camp gets no status, and an
    // outsider to a camp with status 6 gets 3.
    return {
      ...camp,
      memberNum: membersOf(service, camp.activityId).length,
      isJoin: own && !isWaiting ? YES : NO,
      isUserConvention: own?.hasSigned ? YES : NO,
      objective: own?.objective,
      registrationStatus: isWaiting ? UNDER_REVIEW : own ? statusForMembers(camp) : statusForOthers(camp),
      myPositions: positionsOf(call),
    }
  })
  service.post(`${COMMUNITY}/activityConvention`, (call) => {
    // Set on the stored membership, where activityDetail reads it back as isUserConvention.
    found(membershipOf(call, findCamp(call))).hasSigned = true
  })

  service.get(`${COMMUNITY}/activityGroup`, (call): CampGroup[] =>
    campGroups.filter(({ activityId }) => activityId === call.text('activityId')),
  )
  service.get(`${ANNOUNCE}/userListYoung`, (call) => {
    const camp = findCamp(call, 'oneMagId')
    // While people can still sign up, the organisers keep the names.
    const ids =
      camp.statement === ENROLLING ? [] : membersOf(service, camp.activityId).map(({ userId }) => userId)
    return call.page(
      everyoneIn(service).filter(({ userId }) => ids.includes(userId)),
      (one) => ({ userAvatarUrl: one.avatar }),
    )
  })

  service.get(`${FUTURE}/getMyGroup`, (call) =>
    campGroups
      .filter(({ activityId, userIds }) => {
        // A group knows its camp but not the community, so the camp is looked up to compare its
        // munityId. A group whose camp isn't found is left out.
        const camp = camps.find((one) => one.activityId === activityId)
        return camp?.munityId === call.text('munityId') && userIds.includes(call.user.userId)
      })
      .map(({ groupId, avatar, name, userIds }) => ({ groupId, avatar, name, memberNum: userIds.length })),
  )

  /** The camp that a call is about, if its user hasn't signed up yet. */
  function newCamp(call: Call, key?: string): StoredCamp {
    const camp = findCamp(call, key)
    // A membership under review counts as well, so nobody can apply twice; cancelCommunity has to
    // remove the first one before another attempt.
    if (!membershipOf(call, camp)) return camp
    throw fail(ResultCode.ALREADY_EXISTS, inLang({ zh: '你已经报名了', en: 'You have signed up already' }))
  }
  // Tells before signing up what stands in the way. A listIntro refuses outright and sends its
  // text along. A clash is only a warning, of type 2, and only for members of the clashing camp;
  // everyone else gets type 1.
  service.get(`${COMMUNITY}/joinCommunityLimit`, (call) => {
    const { clash, listIntro } = newCamp(call)
    if (listIntro) throw fail(ResultCode.NO_ACCESS, '', { whiteListIntro: listIntro })
    const isMeant = clash && call.own(membersOf(service, clash.activityId)).length > 0
    return isMeant ? { type: 2, tipMsg: clash.reminder } : { type: 1 }
  })
  service.post(`${COMMUNITY}/joinCommunity`, (call) => {
    // Announcements invite people into communities as well.
    if (call.number('type') !== CAMP) return
    const { activityId, isSign, name } = newCamp(call, 'communityOneId')
    const { userId } = call.user
    // Camps that don't ask for an application let people in at once and send a message. The others
    // go on below, where the sign-up waits.
    if (isSign !== YES) {
      letIn(service, call.user, activityId)
      return notify(service, userId, Tab.Others, wang, { type: 21, name })
    }
    // A waiting sign-up consists of two records: this membership, which makes activityDetail
    // report it as under review, and the application with its own status. cancelCommunity has to
    // undo both.
    memberships.push({ userId, activityId, isUnderReview: true })
    // The userId here is wang's and the learner is the applicantId, which is what cancelCommunity
    // searches by.
    const application = { userId: wang.userId, applicantId: userId, oneId: activityId, name }
    applications.unshift({ ...application, cumId: newId(), type: CAMP, status: PENDING, upTime: now() })
  })
  service.post(`${COMMUNITY}/cancelCommunity`, (call) => {
    const camp = findCamp(call)
    const own = found(membershipOf(call, camp))
    // Leaving is possible while the camp is enrolling or the application is waiting. In a camp
    // that has begun, a waiting applicant can still withdraw, but an accepted member can't.
    if (camp.statement !== ENROLLING && !own.isUnderReview)
      throw fail(ResultCode.INPUT_MISSING, inLang({ zh: '开营后不能取消报名', en: 'The camp has begun' }))
    // The membership was found in this very array, so indexOf can't return -1, with which splice
    // would remove the last entry instead.
    memberships.splice(memberships.indexOf(own), 1)
    // New applications are put at the front, so after cancelling and applying again, find meets
    // the latest one first and not the one cancelled before. Those who were let in directly may
    // have none, hence the check below.
    const application = applications.find(
      ({ applicantId, oneId }) => applicantId === own.userId && oneId === own.activityId,
    )
    if (application) application.status = CANCELLED
  })

  // Answers people who aren't members too. A waiting applicant has signedUp YES as well and can be
  // told apart only by status 2. Lessons are counted before the paths are built, so that
  // userFinishCount includes what has just been completed.
  service.get(`${LEARNING}/getPlanBase`, (call): PlanBase => {
    const camp = found(camps.find(({ plan }) => plan?.planCode === call.text('planCode')))
    const own = membershipOf(call, camp)
    const { userId } = call.user
    // What was answered elsewhere may have been the last thing in a lesson.
    countLessons(service, call)
    const paths = pathsOf(service, camp.activityId)
    // The current path is the one kept under the user's and the camp's ids, joined by a space;
    // without such an entry it is the first path. A locked path reports 0 finished, whatever its
    // items say.
    return {
      signedUp: own ? YES : NO,
      status: own?.isUnderReview ? 2 : 1,
      name: camp.name,
      planCode: camp.plan?.planCode,
      versionId: camp.plan?.version,
      planExtId: camp.plan?.planCode,
      currentPathId: campPlaces[`${userId} ${camp.activityId}`] ?? paths[0]?.planPathId,
      path: paths.map((path): PlanPath => ({
        planPathId: path.planPathId,
        name: path.name,
        endTime: path.endTime && dueOf(service, path),
        unitCount: itemsOf([path]).length,
        userFinishCount: isLocked(path) ? 0 : countDone(service, userId, itemsOf([path])),
        isLock: isLocked(path) ? YES : NO,
      })),
    }
  })

  service.get(`${LEARNING}/getPlanMain`, (call): PlanMain => {
    const path = found(campPaths.find(({ planPathId }) => planPathId === call.text('planPathId')))
    // Relies on each path naming an existing camp; nothing is checked here.
    const camp = camps.find(({ activityId }) => activityId === path.activityId)!
    const isMember = call.own(membersOf(service, camp.activityId)).length > 0
    // Returns the note to show on a closed module, or undefined for an open one. The result
    // doubles as the lock flag for isPass, so a closed module needs a lock text that isn't empty.
    // Non-members get the same note on all modules, before their state is looked at.
    const lockOf = (part: StoredModule) => {
      if (!isMember) return inLang({ zh: '报名通过后开放', en: 'Opens when you are accepted' })
      return isModuleOpen(service, call, part) ? undefined : part.lock
    }
    // A module has no id of its own and gets one from its position: the third in path p7 is p7-2.
    // Reordering the modules changes these ids, and they don't match the planPathId of any path
    // looked up above by that position.
    return {
      pathInfo: {
        planPathId: path.planPathId,
        planExtId: camp.plan?.planCode,
        isLock: isLocked(path) ? YES : NO,
        unlockTime: path.unlockTime,
        content: path.modules.map((part, i) => ({
          planPathId: `${path.planPathId}-${i}`,
          isHide: 1,
          isFold: part.isFolded ? 1 : 2,
          isPass: lockOf(part) ? undefined : YES,
          customNote: lockOf(part),
          name: part.name,
          intro: part.intro,
          content: part.items.map((item) => showPathItem(service, call, path, item, lockOf(part))),
        })),
      },
    }
  })

  /** How a camp stands to the learner, as the calendar numbers it */
  const abilityStatusOf = (call: Call, camp: StoredCamp) => {
    const own = membershipOf(call, camp)
    // The order matters: an ended camp is 3 even for its members. After that come 2 for a waiting
    // applicant and 1 for a member, and the rest depends on the camp: 6 while enrolling, 5 before
    // it starts, otherwise 7.
    if (camp.statement === ENDED) return 3
    if (own) return own.isUnderReview ? 2 : 1
    return camp.statement === ENROLLING ? 6 : camp.statement === NOT_STARTED ? 5 : 7
  }
  // Reads the year from the text itself, so no time zone can shift it. This needs a startTime that
  // begins with a four-digit year.
  const yearOf = ({ startTime }: StoredCamp) => Number(startTime.slice(0, 4))
  // Gives twelve entries, with an empty list for a month without camps. The month is taken from
  // the sixth and seventh characters, so "03" there means entry 3. The year plays no part, so
  // camps of different years share an entry unless the caller filters first, as
  // calendarActivityList does.
  const monthsOf = (call: Call, shown: StoredCamp[]): CampMonth[] =>
    Array.from({ length: 12 }, (_, i) => ({
      month: i + 1,
      abilityItems: shown
        .filter(({ startTime }) => Number(startTime.slice(5, 7)) === i + 1)
        .map((camp): CalendarCamp => {
          const { activityId, name, aliasName, avatar, startTime, endTime, maxMemberNum } = camp
          return {
            ...{ activityId, name, aliasName, avatar, startTime, endTime, maxMemberNum },
            joinUserNum: membersOf(service, activityId).length,
            abilityStatus: abilityStatusOf(call, camp),
            isSignUp: membershipOf(call, camp) ? YES : NO,
          }
        }),
    }))
  service.get(`${CAMPUS}/calendarAbilityList`, (call) => monthsOf(call, camps))
  service.get(`${CAMPUS}/activityIntroDetail`, () => ({
    activityIntro: inLang({
      zh: '六项核心能力，每项一个营。结业即获认证，写进你的能力护照。',
      en: 'Six core skills, a camp for each. Finish one and it stands in your skill passport.',
    }),
  }))
  // The Set leaves each year once. Sorting without a comparison function goes by text, which for
  // four-digit years is the same as by number.
  service.get(`${LESSON_PAGE}/getYearList`, () => [...new Set(camps.map(yearOf))].sort())
  service.get(`${LESSON_PAGE}/calendarActivityList`, (call) =>
    monthsOf(
      call,
      camps.filter((camp) => yearOf(camp) === call.number('year')),
    ),
  )
})
