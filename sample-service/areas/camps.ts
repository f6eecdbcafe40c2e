// Training camps: lists, records, sign-up and learning plans. Nobody but a member sees a plan.
import type { JoinedCamps } from '../../src/views/camps/api'
import type { JoinedCamp, OpenCamp, PlanBase, PlanMain, PlanPath } from '../../src/views/camps/types'
import { type Call, defineArea, fail, found, inLang, ResultCode } from '../area'
import type { StoredItem, StoredPath } from '../data/campPaths'
import type { StoredCamp } from '../data/camps'

const CAMPUS = '/v2/operation/campus'
const COMMUNITY = '/v2/operation/community'
const LEARNING = '/v2/user/learning'

const YES = 1
const NO = 2
const ENDED = 3
const ENROLLING = 4
const UNDER_REVIEW = 4

export default defineArea((service) => {
  const { camps, memberships, campPaths, campPlaces, doneItems, lessons, people, classmates } = service.data
  const everyone = [...people, ...classmates]

  const findCamp = (call: Call, key = 'activityId') =>
    found(
      camps.find(({ activityId }) => activityId === call.text(key)),
      ResultCode.NO_ACCESS,
      inLang({ zh: '特训营不存在', en: 'No such camp' }),
    )
  const membershipOf = (call: Call, { activityId }: StoredCamp) =>
    memberships.find((one) => one.userId === call.user.userId && one.activityId === activityId)
  const membersOf = ({ activityId }: StoredCamp) =>
    memberships.filter((one) => one.activityId === activityId && !one.isUnderReview)

  service.get(`${CAMPUS}/joinActivity`, (call): JoinedCamps => {
    const own = camps.filter((camp) => membershipOf(call, camp))
    const isEnded = ({ statement }: StoredCamp) => statement === ENDED
    const filter = call.number('statement')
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

  service.get(`${CAMPUS}/suActivity`, (call): OpenCamp[] =>
    camps
      .filter((camp) => camp.statement !== ENDED && !membershipOf(call, camp))
      .map((camp) => {
        const { activityId, name, aliasName, avatar, startTime, endTime, statement } = camp
        const ids = membersOf(camp).map(({ userId }) => userId)
        return {
          ...{ activityId, name, aliasName, avatar, startTime, endTime, statement },
          joinUserNum: ids.length,
          joinUserMember: everyone
            .filter(({ userId }) => ids.includes(userId))
            .map((one) => one.avatar)
            .slice(0, 5),
        }
      }),
  )

  service.get(`${COMMUNITY}/activityDetail`, (call) => {
    const camp = findCamp(call)
    const own = membershipOf(call, camp)
    const isWaiting = !!own?.isUnderReview
    return {
      ...camp,
      memberNum: membersOf(camp).length,
      isJoin: own && !isWaiting ? YES : NO,
      isUserConvention: own?.hasSigned ? YES : NO,
      registrationStatus: isWaiting ? UNDER_REVIEW : camp.registrationStatus,
      myPositions: [],
    }
  })
  service.post(`${COMMUNITY}/activityConvention`, (call) => {
    found(membershipOf(call, findCamp(call))).hasSigned = true
  })

  service.post(`${COMMUNITY}/cancelCommunity`, (call) => {
    const camp = findCamp(call)
    const own = found(membershipOf(call, camp))
    if (camp.statement !== ENROLLING && !own.isUnderReview)
      throw fail(ResultCode.INPUT_MISSING, inLang({ zh: '开营后不能取消报名', en: 'The camp has begun' }))
    memberships.splice(memberships.indexOf(own), 1)
  })

  const isDone = (call: Call, { itemId, lessonCode }: StoredItem) =>
    doneItems.some((done) => done.userId === call.user.userId && done.itemId === itemId) ||
    lessons.some((lesson) => lesson.lessonCode === lessonCode && lesson.isRead === YES)
  const itemsOf = ({ modules }: StoredPath) => modules.flatMap(({ items }) => items)

  service.get(`${LEARNING}/getPlanBase`, (call): PlanBase => {
    const camp = found(camps.find(({ plan }) => plan?.planCode === call.text('planCode')))
    const own = membershipOf(call, camp)
    const paths = campPaths.filter(({ activityId }) => activityId === camp.activityId)
    return {
      signedUp: own ? YES : NO,
      status: own?.isUnderReview ? 2 : 1,
      name: camp.name,
      planCode: camp.plan?.planCode,
      versionId: camp.plan?.version,
      planExtId: camp.plan?.planCode,
      currentPathId: campPlaces[`${call.user.userId} ${camp.activityId}`] ?? paths[0]?.planPathId,
      path: paths.map((path): PlanPath => ({
        planPathId: path.planPathId,
        name: path.name,
        endTime: path.endTime,
        unitCount: itemsOf(path).length,
        userFinishCount: path.unlockTime ? 0 : itemsOf(path).filter((item) => isDone(call, item)).length,
        isLock: path.unlockTime ? YES : NO,
      })),
    }
  })

  service.get(`${LEARNING}/getPlanMain`, (call): PlanMain => {
    const path = found(campPaths.find(({ planPathId }) => planPathId === call.text('planPathId')))
    const camp = camps.find(({ activityId }) => activityId === path.activityId)!
    return {
      pathInfo: {
        planPathId: path.planPathId,
        planExtId: camp.plan?.planCode,
        isLock: path.unlockTime ? YES : NO,
        unlockTime: path.unlockTime,
        content: path.modules.map(({ name, intro, isFolded, lock, items }, i) => ({
          planPathId: `${path.planPathId}-${i}`,
          isHide: 1,
          isFold: isFolded ? 1 : 2,
          isPass: lock ? undefined : YES,
          customNote: lock,
          name,
          intro,
          content: items.map((item) => ({ ...item, ultraFinish: isDone(call, item) ? YES : NO })),
        })),
      },
    }
  })
})
