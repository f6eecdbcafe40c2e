// Members of classes and groups, who follows whom, and who is blocked.
import type { Follow } from '../../src/components/people/api'
import type { BlockedUser, Member } from '../../src/views/profile/lists/api'
import { type Call, defineArea, everyoneIn, knownIn, searchPeople } from '../area'
import type { Colleague } from '../data/people'
import { membersOf as campMembers } from '../camps/members'
import { participantsIn } from '../themes'

/**
 * Answers who belongs to a place, who follows whom, and whom the caller has blocked; it only reads
 * the shared data. membersOf turns an id of almost any kind of place into people, trying one kind
 * after another. Both follow lists go through pageOf, which is handed a test for one direction of
 * following, and relationOf adds how the caller stands to each person listed.
 */
const HOMEPAGE = '/v2/c/homepage'
const ANNOUNCE = '/v2/operation/communityAnnounce'

export default defineArea((service) => {
  const { follows, blocks } = service.data
  const { camps, campGroups, classes, courseThemes, selfPlans, teamStories, voxenTopics } = service.data
  // The order of arguments matters: the first follows the second.
  const isFollowing = (from: string, to: string) =>
    follows.some((follow) => follow.from === from && follow.to === to)

  /** 1 neither follows, 2 the caller follows, 3 both, 4 they follow the caller */
  function relationOf(call: Call, them: string): number {
    // Within this function `follows` is a boolean that hides the array of the same name;
    // isFollowing still reads the array.
    const [follows, isFollowed] = [isFollowing(call.user.userId, them), isFollowing(them, call.user.userId)]
    return follows ? (isFollowed ? 3 : 2) : isFollowed ? 4 : 1
  }

  /** The members of a plan, team, class, group or camp, who takes part in a theme; else everybody. */
  function membersOf(id: string): Colleague[] {
    // A plan is known by two ids and either will do, as with the camp below.
    const plan = selfPlans.find(({ munityId, planExtId }) => [munityId, planExtId].includes(id))
    const camp = camps.find(({ activityId, munityId }) => [activityId, munityId].includes(id))
    // The first kind that matches decides. An empty list is truthy, so a plan without learners
    // gives nobody instead of falling through to everybody. If no kind matches, the chain ends in
    // false.
    const ids =
      plan?.learners ||
      teamStories[id]?.members ||
      [...classes, ...campGroups].find(({ groupId }) => groupId === id)?.userIds ||
      (camp && campMembers(service, camp.activityId).map(({ userId }) => userId)) ||
      (courseThemes.some(({ themeId }) => themeId === id) && [...participantsIn(service, id)])
    // The result follows the order of knownIn, not that of the ids, and an id it doesn't know is
    // dropped without an error.
    if (ids) return knownIn(service).filter(({ userId }) => ids.includes(userId))
    // A topic with learnNum 3 gives the first three people. For any other id the end of the slice
    // is undefined, which keeps everybody.
    return everyoneIn(service).slice(0, voxenTopics.find(({ topicExtId }) => topicExtId === id)?.learnNum)
  }

  for (const path of ['userListMerge', 'userListPro']) {
    service.get(`${ANNOUNCE}/${path}`, (call) =>
      call.page(
        searchPeople(call, membersOf(call.text('oneMagId')), call.text('name')),
        (member): Member => ({
          userId: member.userId,
          enterpriseUserId: member.enterpriseUserId,
          userAvatarUrl: member.avatar,
          realname: member.displayName,
          department: member.department,
          position: member.position,
          attention: isFollowing(call.user.userId, member.userId) ? 2 : 1,
        }),
      ),
    )
  }

  const pageOf = (call: Call, isListed: (them: string, owner: string) => boolean) => {
    // Without a userId the list is the caller's own. The owner decides who is listed, but
    // eachOther below is always seen from the caller.
    const owner = call.text('userId') || call.user.userId
    return call.page(
      everyoneIn(service).filter(({ userId }) => isListed(userId, owner)),
      ({ userId, enterpriseUserId, avatar, displayName, department, position }): Follow => ({
        userId,
        enterpriseUserId,
        avatar,
        username: displayName,
        signature: [department, position].filter(Boolean).join(' | '),
        eachOther: relationOf(call, userId),
      }),
    )
  }
  service.get(`${HOMEPAGE}/getFunsList`, (call) => {
    // isFollowing fits as it is: pageOf passes the listed person first, so it asks whether they
    // follow the owner.
    const { items, count } = pageOf(call, isFollowing)
    return { funs: items, count }
  })
  service.get(`${HOMEPAGE}/getAttentionList`, (call) => {
    // Turned round, to ask whether the owner follows them.
    const { items, count } = pageOf(call, (them, owner) => isFollowing(owner, them))
    return { attentions: items, count }
  })

  // Only blocks set by the caller count; those who blocked the caller don't appear. The list comes
  // whole, without paging.
  service.get(`${HOMEPAGE}/blockList`, (call): BlockedUser[] =>
    everyoneIn(service)
      .filter(({ userId }) => blocks.some(({ from, to }) => from === call.user.userId && to === userId))
      .map(({ avatar, displayName, enterpriseUserId, department, position }) => ({
        avatar,
        name: displayName,
        enterpriseUserId,
        userInfo: { department, position },
      })),
  )
})
