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
import { scoreOf } from '../camps/points'
import { describeGroup } from '../groups'
import { membersOf } from '../camps/members'

/**
 * Registers the handlers for a community's group page, counts, feeds and rankings, all working on
 * the shared `service.data`. findGroup limits reading and saving a group to its members, while
 * memberIdsOf supplies the ids behind both the user count and the day ranking. Setup adds the
 * group posts to the common list of posts, so the feeds only have to filter that one list by place
 * and tab. Rankings are worked out anew on each request and nothing of them is stored.
 */
const FUTURE = '/v2/operation/communityFuture'
const COMMUNITY = '/v2/operation/community'

const MINE = 2
const FOLLOWS = 3
const MENTOR_AHA = 4
const FEATURED = 5
const TEAM = 3
const BY_POSTS = 2

export default defineArea((service) => {
  const { camps, campGroups, classes, follows, groupPosts, posts, themes } = service.data
  posts.push(...groupPosts)

  // An unknown group and one the caller isn't in end alike: find gives undefined, and found gets
  // NO_ACCESS to go with it.
  const findGroup = (call: Call) =>
    found(
      [...classes, ...campGroups].find(
        ({ groupId, userIds }) => groupId === call.text('groupId') && userIds.includes(call.user.userId),
      ),
      ResultCode.NO_ACCESS,
    )
  service.get(`${COMMUNITY}/groupDetail`, (call) => describeGroup(service, call, findGroup(call)))
  service.post(`${FUTURE}/groupSave`, (call) => {
    const group = findGroup(call)
    // Checked before the group is touched, so a refused save leaves it as it was.
    if (!call.text('name') || !call.text('intro')) throw fail(ResultCode.INPUT_MISSING)
    const avatar = call.text('avatar')
    group.intro = call.edited('intro', group.intro)
    // A new picture is named by its file.
    if (avatar && avatar !== group.avatar) group.avatar = `/storage/${avatar}`
  })
  /** Of a camp or a class; to the campus belongs everybody. */
  const memberIdsOf = (munityId: string) => {
    // A camp comes before a class with the same id. For any other id the result is undefined, not
    // an empty list, and the day ranking reads that as everybody.
    const camp = camps.find((one) => one.munityId === munityId)
    return camp
      ? membersOf(service, camp.activityId).map(({ userId }) => userId)
      : classes.find((one) => one.munityId === munityId)?.userIds
  }
  service.get(`${FUTURE}/getMunityCount`, (call): GroupCounts => {
    const munityId = call.text('munityId')
    // Teams are kept among the themes too, but don't count as topics here.
    const topics = themes.filter((one) => one.munityId === munityId && one.theme.type !== TEAM)
    return {
      ...figuresOf(service, { place: munityId }),
      createDays: classes.find((one) => one.munityId === munityId)?.createDays,
      userCount: found(memberIdsOf(munityId)).length,
      themeCount: topics.length,
    }
  })

  for (const path of ['ugcList', 'ugcPartList', 'groupUgcList']) {
    service.get(`${FUTURE}/${path}`, (call) => {
      const [place, tab] = [call.text('oneMagId'), call.number('selectType')]
      const viewer = call.visitor?.userId
      // Each tab condition lets a post pass unless its own tab is chosen. With selectType 5 only
      // posts with isEssence 1 remain; with 1, no tab applies and all posts of the place do.
      return showFeed(
        service,
        call,
        ({ places, userId, isEssence, ahaUsers = [] }) =>
          places.includes(place) &&
          (tab !== MINE || userId === viewer) &&
          (tab !== MENTOR_AHA || ahaUsers.some(({ isMentor }) => isMentor === 1)) &&
          (tab !== FEATURED || isEssence === 1) &&
          (tab !== FOLLOWS || follows.some(({ from, to }) => from === viewer && to === userId)),
      )
    })
  }

  service.get(`${FUTURE}/munityUserDayTopPro`, (call): RankingReply => {
    const place = call.text('munityId')
    const ids = memberIdsOf(place)
    const members = everyoneIn(service).filter(({ userId }) => !ids || ids.includes(userId))
    const ranked = members.map(({ userId, enterpriseUserId, displayName: name, avatar }) => {
      // The reply spells it speckNum, and `figure` below picks the column by that spelling.
      const { ahaNum, speakNum: speckNum } = figuresOf(service, { author: userId, place })
      return { userId, enterpriseUserId, name, avatar, ahaNum, speckNum }
    })
    const figure = call.number('sortType') === BY_POSTS ? 'speckNum' : 'ahaNum'
    ranked.sort((a, b) => b[figure] - a[figure])
    // Places are given before rows without a figure are dropped and before paging. Figures of 5, 5
    // and 0 get places 1, 2 and 3: the list shows two rows, yet nowUser can still be the third.
    const rows = ranked.map((row, i) => ({ ...row, sort: i + 1 }))
    return {
      // Nobody holds a place with nothing.
      ...call.page(rows.filter((row) => row[figure])),
      nowUser: rows.find(({ userId }) => userId === call.visitor?.userId),
      upTime: past(0, '06:00'),
    }
  })
  service.get(`${COMMUNITY}/ultraUserScoreRank`, (call): ScoreRankingReply => {
    const camp = found(camps.find(({ activityId }) => activityId === call.text('activityId')))
    // Equal points don't share a rank: 80, 80 and 60 become 1, 2 and 3, the tie staying in member
    // order. Members without points are listed as well, unlike in the day ranking.
    const rank = membersOf(service, camp.activityId)
      .map(({ userId }) => ({ userId, numValue: scoreOf(service, camp, userId).points }))
      .sort((a, b) => b.numValue - a.numValue)
      .map(({ userId, numValue }, i) => {
        const { enterpriseUserId, displayName, avatar } = personOf(service, userId)
        return { userId, enterpriseUserId, displayName, avatar, rank: i + 1, numValue }
      })
    return { rank, mineRank: rank.find(({ userId }) => userId === call.user.userId) }
  })
})
