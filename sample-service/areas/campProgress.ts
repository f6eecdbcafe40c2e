// How far learners are in their camps. Who has just started has done nothing.
import type { GroupPathDetailRow, GroupRankInfo, PathFinishInfo } from '../../src/views/camps/progress/types'
import { badge, type Call, card, defineArea, found, now, textIn } from '../area'

const COMMUNITY = '/v2/operation/community'
const YES = 1
const CERTIFICATES = { J: '结业证书', Y: '优秀证书' }

export default defineArea((service) => {
  const { campProgress, campPoints, camps, campGroups, people, classmates } = service.data
  const campOf = (call: Call) => found(camps.find(({ activityId }) => activityId === call.text('activityId')))
  const planOf = (activityId: string) => camps.find((camp) => camp.activityId === activityId)?.plan?.planCode
  const getOfCamp = (path: string, answer: (call: Call) => unknown) =>
    service.get(`${COMMUNITY}/${path}`, answer)

  getOfCamp('activityPathFinishInfo', (call): PathFinishInfo[] => {
    const { activityId } = campOf(call)
    return campProgress.paths.map((path) => ({ ...path, activityId, planExtId: planOf(activityId) }))
  })
  getOfCamp('activityPathFinishAhaStat', () => ({ ahaNum: campPoints.length, userRankingPercentage: '12%' }))
  getOfCamp('activityFinishScoreStat', () => ({ score: campPoints.length, userRanking: 5 }))
  getOfCamp('getLumarExcellentInfo', () => campProgress.paths[1])
  getOfCamp('getActivityBadgeConfig', () => ({
    medalJUrl: badge('结业'),
    medalJdUrl: badge('结业 未获得'),
    medalYUrl: badge('优秀'),
    medalYdUrl: badge('优秀 未获得'),
    finishStatus: 1,
    pathStatement: 3,
  }))
  getOfCamp('activityExcellentConfigInfo', () => ({
    myScore: campPoints.length,
    limitScoreY: 60,
    yConfigs: campProgress.honourTasks,
  }))

  getOfCamp('activityPathFinishGroupRank', (): GroupRankInfo => {
    const group = campGroups[0]!
    return {
      groupId: group.groupId,
      groupName: group.name,
      groupAvatar: group.avatar,
      isY: 2,
      groupNumY: 30,
      scoreTotal: 196,
      scoreAve: 28,
      sort: 2,
      sortRanking: campGroups.length,
      upTime: now(),
    }
  })
  getOfCamp('groupPathInfoDetail', (call): GroupPathDetailRow[] => {
    const group = found(campGroups.find(({ groupId }) => groupId === call.text('groupId')))
    const path = found(campProgress.paths.find(({ planPathId }) => planPathId === call.text('planPathId')))
    const members = [...people, ...classmates].filter(({ userId }) => group.userIds.includes(userId))
    return (path.configItems ?? []).map(({ defineName, defineType, countNum }, row) => ({
      defineName,
      defineType,
      items: members.map(({ displayName }, i) => ({
        displayName,
        countNum,
        userFinshNum: (row + i) % (Number(countNum) + 1),
      })),
    }))
  })

  service.get('/v2/operation/communityFuture/finishLessonList', (call) =>
    found(campProgress.finishLessons[call.number('defineType')]),
  )

  const showPoints = (call: Call, rows: typeof campPoints) => ({ ...call.page(rows), userAccessTime: now() })
  service.get('/v2/user/account/scoreList', (call) => showPoints(call, campPoints))
  service.get('/v2/user/account/usersAhaScoreList', (call) => {
    const fromMentor = call.number('isMentorAha')
    const isAsked = ({ from }: (typeof campPoints)[number]) =>
      !fromMentor || (from === 'mentor') === (fromMentor === YES)
    const rows = call.number('isTeacherAha') === YES ? [] : campPoints.filter(isAsked)
    return showPoints(
      call,
      rows.map((row) => ({ ...row, numValue: undefined })),
    )
  })

  const issued = new Set<string>()
  getOfCamp('getActivityFinishDetail', (call) => {
    const own = (level: keyof typeof CERTIFICATES) =>
      issued.has(`${call.user.userId} ${level}`) ? issue(call, level) : {}
    return { ...campProgress.certificates, userZsJ: own('J'), userZsY: own('Y') }
  })
  const issue = ({ user }: Call, level: keyof typeof CERTIFICATES) => ({
    isFinish: YES,
    imageZsUrl: card(CERTIFICATES[level], textIn(2, user.displayName)),
    zsRequestTime: now(),
  })
  for (const [path, level] of [
    ['zsRequestSave', 'J'],
    ['zsYRequestSave', 'Y'],
  ] as const) {
    getOfCamp(path, (call) => {
      issued.add(`${call.user.userId} ${level}`)
      return issue(call, level)
    })
  }

  getOfCamp('getUltraFinishInfo', (call) => ({
    ...campProgress.levels,
    planExtId: planOf(campOf(call).activityId),
  }))
  getOfCamp('ultraUserKanban', () => ({ ahaNum: 31, commentNum: 12, scoreNum: 45 }))
  service.post(`${COMMUNITY}/ultraObjectiveSave`, (call) => {
    campOf(call).objective = call.text('objective')
  })
})
