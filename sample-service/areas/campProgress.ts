// How far learners are in their camps: criteria, points, groups, certificates and levels.
import type {
  FinishEntry,
  GroupPathDetailRow,
  GroupRankInfo,
  PointRecord,
  UltraLevel,
} from '../../src/views/camps/progress/types'
import {
  badge,
  type Call,
  card,
  defineArea,
  everyoneIn,
  fail,
  figuresOf,
  found,
  inLang,
  notify,
  now,
  ResultCode,
  Tab,
  textIn,
  wang,
} from '../area'
import { countDone, itemsOf, pathsOf } from '../camps/paths'
import { pointsOf, scoreOf, type Points } from '../camps/points'
import { countFor, criteriaOf, hasGraduated, listFor, progressOf } from '../camps/progress'
import { certificate, GRADUATION, HONOURS } from '../data/awards'
import type { StoredCamp } from '../data/camps'
import { membersOf } from '../camps/members'

const COMMUNITY = '/v2/operation/community'
/**
 * YES is 1 and NO is 2, so both are truthy: a flag must be compared with one of them, not tested
 * as a boolean.
 */
const YES = 1
const NO = 2
const NO_BADGE = 1
const GRADUATED = 3
const HONOURED = 4
/** With so many points a graduate is honoured; where there are no points, with so many Aha. */
const HONOUR_POINTS = 60
const HONOUR_AHA = 3

/**
 * The callback registers the routes, and its helpers share the live arrays of service.data. A
 * certificate that one of the save routes puts into certificates is therefore found by the next
 * call that looks for it.
 */
export default defineArea((service) => {
  const { camps, campGroups, campPaths, certificates, honourTasks } = service.data
  // One parameter may hold either the activityId or the plan code of a camp. The points lists send
  // it as planExtId, the other routes here as activityId.
  const campOf = (call: Call, key = 'activityId') =>
    found(camps.find(({ activityId, plan }) => [activityId, plan?.planCode].includes(call.text(key))))
  // The camp is looked up before the answer runs, so an answer can rely on having one. A route
  // that ignores its camp, such as groupPathInfoDetail, still needs an activityId that leads to
  // one.
  const getOfCamp = (path: string, answer: (call: Call, camp: StoredCamp) => unknown) =>
    service.get(`${COMMUNITY}/${path}`, (call) => answer(call, campOf(call)))
  const scoreIn = (call: Call, camp: StoredCamp) => scoreOf(service, camp, call.user.userId)

  /** The viewer's place by Aha among the members, in percent: the first ones' is the smallest */
  function ahaShareOf(call: Call, camp: StoredCamp) {
    const members = membersOf(service, camp.activityId)
    const own = scoreIn(call, camp).aha
    // Only members with strictly more Aha are counted, so equals share the better place. With 8
    // members and 2 ahead, the place is 3 and 300 / 8 = 37.5 is shown as 38%.
    const place = 1 + members.filter(({ userId }) => scoreOf(service, camp, userId).aha > own).length
    return `${Math.round((100 * place) / members.length)}%`
  }

  getOfCamp('activityPathFinishInfo', (call, camp) => progressOf(service, call.user.userId, camp))
  // Picks the second entry of what progressOf returns, so this route depends on the order of that
  // list.
  getOfCamp('getLumarExcellentInfo', (call, camp) => progressOf(service, call.user.userId, camp)[1])
  getOfCamp('activityPathFinishAhaStat', (call, camp) => ({
    ahaNum: scoreIn(call, camp).aha,
    userRankingPercentage: ahaShareOf(call, camp),
  }))
  getOfCamp('activityFinishScoreStat', (call, camp) => ({ score: scoreIn(call, camp).points }))
  // Graduation is tested before points. With 75 points, someone who hasn't graduated still gets
  // NO_BADGE (1) and a graduate gets HONOURED (4), while a graduate with 59 gets GRADUATED (3).
  getOfCamp('getActivityBadgeConfig', (call, camp) => {
    const isHonoured = scoreIn(call, camp).points >= HONOUR_POINTS
    return {
      medalJUrl: badge('结业'),
      medalJdUrl: badge('结业 未获得'),
      medalYUrl: badge('优秀'),
      medalYdUrl: badge('优秀 未获得'),
      finishStatus: !hasGraduated(service, call.user.userId, camp)
        ? NO_BADGE
        : isHonoured
          ? HONOURED
          : GRADUATED,
      pathStatement: 3,
    }
  })
  getOfCamp('activityExcellentConfigInfo', (call, camp) => ({
    myScore: scoreIn(call, camp).points,
    limitScoreY: HONOUR_POINTS,
    yConfigs: honourTasks,
  }))
  service.get('/v2/operation/communityFuture/finishLessonList', (call) => {
    const path = found(campPaths.find(({ planPathId }) => planPathId === call.text('planPathId')))
    return listFor(service, call.user.userId, path, call.number('defineType'))
  })

  // Groups are ranked by Aha per member, not by their total, so a large group gains nothing from
  // its size. Those with equal averages keep their stored order, as the sort is stable, but still
  // get different places. Sorting doesn't disturb campGroups, because filter and map have made new
  // arrays.
  getOfCamp('activityPathFinishGroupRank', (call, camp): GroupRankInfo | null => {
    const groups = campGroups
      .filter(({ activityId }) => activityId === camp.activityId)
      .map((group) => {
        const scoreTotal = group.userIds.reduce((sum, id) => sum + scoreOf(service, camp, id).aha, 0)
        // Multiplying by 10 before rounding keeps one decimal: 17 Aha among 3 members is 170 / 3 =
        // 56.7, rounded to 57, which gives 5.7.
        return { ...group, scoreTotal, scoreAve: Math.round((10 * scoreTotal) / group.userIds.length) / 10 }
      })
      .sort((a, b) => b.scoreAve - a.scoreAve)
    // For a viewer in no group this is -1, so the lookup below finds nothing and the answer is
    // null. Otherwise it counts from 0, which is why sort adds 1.
    const place = groups.findIndex(({ userIds }) => userIds.includes(call.user.userId))
    const own = groups[place]
    if (!own) return null
    const { groupId, name, avatar, scoreTotal, scoreAve } = own
    return {
      ...{ groupId, groupName: name, groupAvatar: avatar, scoreTotal, scoreAve },
      ...{ isY: NO, groupNumY: 30, sort: place + 1, sortRanking: groups.length, upTime: now() },
    }
  })
  getOfCamp('groupPathInfoDetail', (call): GroupPathDetailRow[] => {
    const group = found(campGroups.find(({ groupId }) => groupId === call.text('groupId')))
    const path = found(campPaths.find(({ planPathId }) => planPathId === call.text('planPathId')))
    // The rows follow the order of everyoneIn, not that of group.userIds, and an id that belongs
    // to nobody there gets no row.
    const members = everyoneIn(service).filter(({ userId }) => group.userIds.includes(userId))
    // The criteria are asked for once, for the viewer, and then counted for each member, so that
    // all rows of a criterion are measured alike.
    return criteriaOf(service, call.user.userId, path).map((criterion) => ({
      defineName: criterion.defineName,
      defineType: criterion.defineType,
      items: members.map(({ userId, displayName }) => ({
        displayName,
        ...countFor(service, userId, path, criterion),
      })),
    }))
  })

  // Turns a point record into what is sent: 5 becomes "+5", and fields that serve only for
  // filtering, such as isMentor, stay behind.
  const show = ({ numValue, userPointInfo, userResourceInfo, extention, addTime }: Points): PointRecord => ({
    ...{ numValue: `+${numValue}`, userPointInfo, userResourceInfo, extention, addTime },
  })
  service.get('/v2/user/account/scoreList', (call) => ({
    ...call.page(pointsOf(service, campOf(call, 'planExtId'), call.user.userId), show),
    userAccessTime: now(),
  }))
  // Rows without isMentor are dropped, and isTeacherAha = 1 empties the list. When isMentorAha is
  // 0 both kinds stay; 1 keeps the mentors' rows and 2 the others.
  service.get('/v2/user/account/usersAhaScoreList', (call) => {
    const fromMentor = call.number('isMentorAha')
    const rows = pointsOf(service, campOf(call, 'planExtId'), call.user.userId).filter(
      ({ isMentor }) =>
        isMentor !== undefined &&
        call.number('isTeacherAha') !== YES &&
        (!fromMentor || isMentor === (fromMentor === YES)),
    )
    // The undefined has to come after the spread, since it replaces the "+…" text that show has
    // just set.
    return { ...call.page(rows, (row) => ({ ...show(row), numValue: undefined })), userAccessTime: now() }
  })

  // Certificates
  const certificateOf = (call: Call, { activityId }: StoredCamp, level: number) =>
    call.own(certificates).find((one) => one.activityId === activityId && one.zsStatus === level)
  // Without a certificate the answer is an empty object: isFinish is then absent, not NO.
  const issued = (call: Call, camp: StoredCamp, level: number) => {
    const known = certificateOf(call, camp, level)
    return known ? { isFinish: YES, imageZsUrl: known.imageZsUrl, zsRequestTime: known.addTime } : {}
  }

  // Lists what a certificate needs, one row for each module of the camp's paths, and works out the
  // overall rate from the sums of the rows. The save routes call it too, so what the learner sees
  // and what decides about the certificate come from the same calculation.
  function entryOf(call: Call, camp: StoredCamp, level: number): FinishEntry {
    const { userId } = call.user
    const config = pathsOf(service, camp.activityId).flatMap(({ modules }) =>
      modules.map(({ name, items }) => ({
        name,
        num: items.length,
        userNum: countDone(service, userId, items),
      })),
    )
    // Honours ask for Aha on top of the modules. The learner's number is capped at HONOUR_AHA:
    // with 5 Aha only 3 count, or the 2 extra ones would make up for two unfinished items in the
    // sum.
    if (level === HONOURS)
      config.push({
        name: inLang({ zh: '收获 Aha', en: 'Aha received' }),
        num: HONOUR_AHA,
        userNum: Math.min(scoreIn(call, camp).aha, HONOUR_AHA),
      })
    const sum = (key: 'num' | 'userNum') => config.reduce((total, one) => total + one[key], 0)
    // The rate is rounded down to one decimal, so it can't reach 100 before everything is done:
    // 1999 of 2000 gives 999.5, cut to 999, which is 99.9.
    return {
      type: level === HONOURS ? 2 : 1,
      finishRate: Math.floor((1000 * sum('userNum')) / sum('num')) / 10,
      rateVisible: YES,
      isFinish: NO,
      upTime: now(),
      templateImageD: card(level === HONOURS ? '优秀结业证书' : '结业证书', textIn(2, camp.name ?? '')),
      config,
    }
  }
  getOfCamp('getActivityFinishDetail', (call, camp) => ({
    showZsJ: YES,
    showZsY: YES,
    items: [GRADUATION, HONOURS].map((level) => entryOf(call, camp, level)),
    userZsJ: issued(call, camp, GRADUATION),
    userZsY: issued(call, camp, HONOURS),
  }))
  // Both certificates are issued by the same steps and differ only in level. The "as const" keeps
  // each pair a tuple, so that path and level have their own types.
  for (const [path, level] of [
    ['zsRequestSave', GRADUATION],
    ['zsYRequestSave', HONOURS],
  ] as const) {
    // Can be repeated without harm: once the certificate exists, nothing is added and no second
    // message goes out, and the known one is returned.
    getOfCamp(path, (call, camp) => {
      if (!certificateOf(call, camp, level)) {
        if (entryOf(call, camp, level).finishRate! < 100) throw fail(ResultCode.INPUT_MISSING)
        const award = certificate(call.user, level, 0, camp)
        // Must happen before issued is called below, which searches certificates again and would
        // otherwise answer with an empty object.
        certificates.unshift({ ...award, addTime: now() })
        notify(service, call.user.userId, Tab.Learning, wang, {
          type: 155,
          oneId: award.uafId,
          name: inLang({ zh: '你获得了一张证书', en: 'You earned a certificate' }),
          activityName: camp.name,
          // Messages number them the other way round.
          zsStatus: level === GRADUATION ? 1 : 2,
        })
      }
      return issued(call, camp, level)
    })
  }

  // Levels
  const levelOf = (
    zh: string,
    en: string,
    items: [title: string | undefined, isDone: boolean][],
  ): UltraLevel => ({
    cName: inLang({ zh, en }),
    medalUrl: badge(`${zh} 获得`),
    medalDUrl: badge(`${zh} 未获得`),
    rate: Math.round((100 * items.filter(([, isDone]) => isDone).length) / items.length),
    items: items.map(([title, isDone]) => ({ title, isFinish: isDone ? YES : NO })),
  })
  // Three levels with different sources: graduation goes item by item through the paths, the other
  // two depend on certificates alone. With 2 of 3 items done, graduation shows 67, while
  // certification and excellence can only be 0 or 100.
  getOfCamp('getUltraFinishInfo', (call, camp) => {
    const isExcellent = !!certificateOf(call, camp, HONOURS)
    // An honours certificate covers certification as well, so its holder needn't have the
    // graduation certificate.
    const isCertified = isExcellent || !!certificateOf(call, camp, GRADUATION)
    const items = itemsOf(pathsOf(service, camp.activityId))
    return {
      planExtId: camp.plan?.planCode,
      jy: levelOf(
        '结业',
        'Graduation',
        items.map((item) => [item.name ?? item.title, !!countDone(service, call.user.userId, [item])]),
      ),
      rz: levelOf('认证', 'Certification', [
        [inLang({ zh: '通过模拟面试', en: 'Pass a mock interview' }), isCertified],
        [inLang({ zh: '完成三次真实面试的复盘', en: 'Review three real interviews' }), isCertified],
      ]),
      yx: levelOf('优秀', 'Excellence', [
        [inLang({ zh: '辅导一位新面试官', en: 'Coach a new interviewer' }), isExcellent],
      ]),
    }
  })
  getOfCamp('ultraUserKanban', (call, { munityId }) => {
    const { ahaNum, speakNum: commentNum } = figuresOf(service, { author: call.user.userId, place: munityId })
    return { ahaNum, commentNum }
  })
  service.post(`${COMMUNITY}/ultraObjectiveSave`, (call) => {
    const { activityId } = campOf(call)
    // The objective is kept on the caller's own entry among the members. Who has none is stopped
    // by found before anything is written.
    const [own] = call.own(membersOf(service, activityId))
    found(own).objective = call.text('objective')
  })
})
