// Posts as their viewer gets them. An area with a feed of its own picks the posts of a place and answers with
// `showFeed`.
import type { PageResult } from '../src/core/service/http'
import { UgcPostType } from '../src/components/post/postKinds'
import type { UgcRecord } from '../src/components/post/types'
import type { Call } from './call'
import { companyWith } from './data/campus'
import { NAMELESS, type Person } from './data/people'
import type { StoredPost } from './data/posts'
import { personOf } from './everyone'
import type { SampleService } from './service'
import { newId, now } from './values'

/** Files are opened by their full addresses only. */
export const withFullAddresses = <T>(call: Call, record: T): T =>
  JSON.parse(JSON.stringify(record).replaceAll(/(?<=["\uE000\uE001])\/storage\//g, `${call.origin}/storage/`))

/** A post that somebody writes now. */
export const newPost = (
  { data }: SampleService,
  { userId, enterpriseName }: Pick<Person, 'userId' | 'enterpriseName'>,
  details: Partial<StoredPost>,
): StoredPost => ({
  userId,
  enterpriseName,
  ugcId: newId(),
  type: UgcPostType.CommunityPost,
  incId: Math.max(...data.posts.map(({ incId = 0 }) => incId)) + 1,
  isEssence: 2,
  isAnonymous: 2,
  addTime: now(),
  places: [],
  ...details,
})

/** In an anonymous thread nobody is named. Only its own post decides that. */
export const hidesNames = ({ data }: SampleService, { rootUgcId, isAnonymous }: StoredPost): boolean =>
  (rootUgcId ? data.posts.find(({ ugcId }) => ugcId === rootUgcId)?.isAnonymous : isAnonymous) === 1

const isNameless = (service: SampleService, post: StoredPost) =>
  post.isAnonymous === 1 || hidesNames(service, post)

function showWriter(service: SampleService, call: Call, post: StoredPost): Partial<UgcRecord> {
  const { follows } = service.data
  const viewer = call.visitor?.userId
  const { userId, avatar: userAvatarUrl, studentId, ...by } = personOf(service, post.userId)
  if (isNameless(service, post)) {
    // By the number, people find what is their own.
    const own = {
      userId: undefined,
      enterpriseName: undefined,
      studentId: userId === viewer ? studentId : undefined,
    }
    return { ...own, displayName: NAMELESS, isAnonymous: 1, eachOther: 1 }
  }
  const { enterpriseUserId, displayName, department, position } = by
  const { enterpriseName = by.enterpriseName } = post
  const isFollowing = follows.some(({ from, to }) => from === viewer && to === userId)
  const isFollowed = follows.some(({ from, to }) => from === userId && to === viewer)
  return {
    // Who has closed the account can't be followed.
    userId: enterpriseUserId && userId,
    ...{ studentId, enterpriseUserId, displayName, userAvatarUrl },
    enterpriseName: enterpriseUserId && enterpriseName,
    ...{ department, position },
    eachOther: isFollowing ? (isFollowed ? 3 : 2) : isFollowed ? 4 : 1,
  }
}

const PUBLIC = 1

/** What is said in a class or a private plan stays among those who are in it. */
export function mayRead(
  { data }: SampleService,
  viewer: string | undefined,
  { userId, places }: StoredPost,
): boolean {
  const isOutside = (munityId: string, members: (string | undefined)[]) =>
    places.includes(munityId) && !members.includes(viewer)
  return (
    userId === viewer ||
    (!data.classes.some(({ munityId, userIds }) => isOutside(munityId, userIds)) &&
      !data.selfPlans.some(
        (plan) => plan.publicType !== PUBLIC && isOutside(plan.munityId, [plan.userId, ...plan.learners]),
      ))
  )
}

/** With the first replies, and what the viewer did with it. */
export function showPost(service: SampleService, call: Call, post: StoredPost): UgcRecord {
  const { posts } = service.data
  const { featuredBy, ahaUsers = [], ...record } = post
  const replies = posts.filter(({ rootUgcId }) => rootUgcId === post.ugcId)
  const answered =
    post.parentUgcId !== post.rootUgcId && posts.find(({ ugcId }) => ugcId === post.parentUgcId)
  const givers = ahaUsers.map(({ userId, isMentor }) => {
    if (hidesNames(service, post)) return { name: NAMELESS }
    const { displayName: name, enterpriseUserId, avatar: avatarUrl } = personOf(service, userId)
    return { name, userId, enterpriseUserId, avatarUrl, isMentor }
  })
  const shown: UgcRecord = {
    ...record,
    enterpriseId: companyWith(...post.places) ?? call.home,
    ...showWriter(service, call, post),
    toUserData: answered ? { displayName: showWriter(service, call, answered).displayName } : undefined,
    essenceMentorDisplayName: featuredBy && personOf(service, featuredBy).displayName,
    isAha: ahaUsers.some(({ userId }) => userId === call.visitor?.userId) ? 1 : 2,
    ahaNum: givers.length,
    ahaUsers: givers,
  }
  return {
    ...withFullAddresses(call, shown),
    childUgc: replies.slice(0, 3).map((reply) => showPost(service, call, reply)),
    childUgcNum: replies.length,
  }
}

/** The post as lists by people may know it: whom one follows, or what somebody likes, mustn't tell who wrote it. */
function knownTo(service: SampleService, viewer: string | undefined, post: StoredPost): StoredPost {
  if (!isNameless(service, post)) return post
  const own = (userId: string) => (userId === viewer ? userId : '')
  const ahaUsers = post.ahaUsers?.map((giver) => ({ ...giver, userId: own(giver.userId) }))
  return { ...post, userId: own(post.userId), ahaUsers }
}

/**
 * How much was written, by somebody or in a community, and how many Aha came for it. What people have written without
 * their names counts as theirs for themselves alone.
 */
export function figuresOf(
  service: SampleService,
  { author, place, viewer }: { author?: string; place?: string; viewer?: string },
) {
  const written = service.data.posts.filter(
    (post) =>
      !post.rootUgcId &&
      (!author || knownTo(service, viewer, post).userId === author) &&
      (!place || post.places.includes(place)),
  )
  const ahaNum = written.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0)
  return { speakNum: written.length, ahaNum }
}

/** Of the same minute, the one written last is the newest. */
const newestFirst = (a: StoredPost, b: StoredPost) =>
  String(b.addTime).localeCompare(String(a.addTime)) || b.incId! - a.incId!

const BY_AHA = 2
const mostAhaFirst = (a: StoredPost, b: StoredPost) => (b.ahaUsers?.length ?? 0) - (a.ahaUsers?.length ?? 0)

/** Where answers are pinned: each belongs to one theme only. */
export const ANSWERS = 'answers'

/** The asked page of a feed: those pinned there first and then the newest, or those with the most Aha. */
export function showFeed(
  service: SampleService,
  call: Call,
  isIn: (post: StoredPost) => boolean,
): PageResult<UgcRecord> {
  // The wall of a topic names the community around it, too.
  const place = call.text('themeId') || call.text('oneMagId') || (call.text('oneId') && ANSWERS)
  const rankOf = ({ pinnedIn }: StoredPost) => (pinnedIn?.includes(place) ? 1 : 2)
  const viewer = call.visitor?.userId
  const posts = service.data.posts
    .filter(
      (post) => !post.rootUgcId && mayRead(service, viewer, post) && isIn(knownTo(service, viewer, post)),
    )
    .sort((a, b) => rankOf(a) - rankOf(b) || newestFirst(a, b))
  if (call.number('sort') === BY_AHA) posts.sort(mostAhaFirst)
  return call.page(posts, (post) => ({ ...showPost(service, call, post), isTop: rankOf(post) }))
}
