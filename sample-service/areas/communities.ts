// The homes of classes and groups, and the rankings of people.
import type { RankingReply, ScoreRankingReply } from '../../src/components/community/ranking'
import type { GroupCounts } from '../../src/components/community/types'
import {
  type Call,
  defineArea,
  everyoneIn,
  fail,
  figuresOf,
  found,
  past,
  personOf,
  ResultCode,
  showFeed,
} from '../area'
import { scoreOf } from '../campPoints'
import { campMembers, describeGroup } from '../groups'

const FUTURE = '/v2/operation/communityFuture'
const COMMUNITY = '/v2/operation/community'

const MINE = 2
const FOLLOWS = 3
const FEATURED = 5
const BY_POSTS = 2

export default defineArea((service) => {
  const { camps, campGroups, classes, follows, groupPosts, posts, themes } = service.data
  posts.push(...groupPosts)

  const findGroup = (call: Call) =>
    found([...classes, ...campGroups].find(({ groupId }) => groupId === call.text('groupId')))
  service.get(`${COMMUNITY}/groupDetail`, (call) => describeGroup(service, call, findGroup(call)))
  service.post(`${FUTURE}/groupSave`, (call) => {
    const group = findGroup(call)
    if (!call.text('name') || !call.text('intro')) throw fail(ResultCode.INPUT_MISSING)
    const avatar = call.text('avatar')
    group.intro = call.text('intro')
    // A new picture is named by its file.
    if (avatar && avatar !== group.avatar) group.avatar = `/storage/${avatar}`
  })
  service.get(`${FUTURE}/getMunityCount`, (call): GroupCounts => {
    const munityId = call.text('munityId')
    const camp = camps.find((one) => one.munityId === munityId)
    const { userIds, createDays } = camp
      ? { userIds: campMembers(service, camp.activityId), createDays: 10 }
      : found(classes.find((one) => one.munityId === munityId))
    const written = posts.filter(({ places, rootUgcId }) => !rootUgcId && places.includes(munityId))
    const ahaNum = written.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0)
    const themeCount = themes.filter((theme) => theme.munityId === munityId).length
    return { ahaNum, speakNum: written.length, createDays, userCount: userIds.length, themeCount }
  })

  for (const path of ['ugcList', 'ugcPartList', 'groupUgcList']) {
    service.get(`${FUTURE}/${path}`, (call) => {
      const [place, tab] = [call.text('oneMagId'), call.number('selectType')]
      const viewer = call.visitor?.userId
      return showFeed(
        service,
        call,
        ({ places, userId, isEssence }) =>
          places.includes(place) &&
          (tab !== MINE || userId === viewer) &&
          (tab !== FEATURED || isEssence === 1) &&
          (tab !== FOLLOWS || follows.some(({ from, to }) => from === viewer && to === userId)),
      )
    })
  }

  service.get(`${FUTURE}/munityUserDayTopPro`, (call): RankingReply => {
    const ranked = everyoneIn(service).map(({ userId, enterpriseUserId, displayName: name, avatar }) => {
      const { ahaNum, speakNum: speckNum } = figuresOf(service, { author: userId })
      return { userId, enterpriseUserId, name, avatar, ahaNum, speckNum }
    })
    const figure = call.number('sortType') === BY_POSTS ? 'speckNum' : 'ahaNum'
    ranked.sort((a, b) => b[figure] - a[figure])
    const rows = ranked.map((row, i) => ({ ...row, sort: i + 1 }))
    return {
      ...call.page(rows),
      nowUser: rows.find(({ userId }) => userId === call.visitor?.userId),
      upTime: past(0, '06:00'),
    }
  })
  service.get(`${COMMUNITY}/ultraUserScoreRank`, (call): ScoreRankingReply => {
    const camp = found(camps.find(({ activityId }) => activityId === call.text('activityId')))
    const rank = campMembers(service, camp.activityId)
      .map((userId) => ({ userId, numValue: scoreOf(service, camp, userId).points }))
      .sort((a, b) => b.numValue - a.numValue)
      .map(({ userId, numValue }, i) => {
        const { enterpriseUserId, displayName, avatar } = personOf(service, userId)
        return { userId, enterpriseUserId, displayName, avatar, rank: i + 1, numValue }
      })
    return { rank, mineRank: rank.find(({ userId }) => userId === call.user.userId) }
  })
})
