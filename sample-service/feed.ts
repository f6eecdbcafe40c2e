// Posts as their viewer gets them. An area with a feed of its own picks the posts of a place and answers with
// `showFeed`.
import type { PageResult } from '../src/core/service/http'
import { UgcPostType } from '../src/components/post/postKinds'
import type { UgcRecord } from '../src/components/post/types'
import type { Call } from './call'
import type { Person } from './data/people'
import { authorOf, type StoredPost } from './data/posts'
import type { SampleService } from './service'
import { newId, now } from './values'

/** Files are opened by their full addresses only. */
export const withFullAddresses = <T>(call: Call, record: T): T =>
  JSON.parse(JSON.stringify(record).replaceAll(/(?<=["\uE000\uE001])\/storage\//g, `${call.origin}/storage/`))

/** A post that somebody writes now. */
export const newPost = (
  { data }: SampleService,
  author: Person,
  details: Partial<StoredPost>,
): StoredPost => ({
  ...authorOf(author),
  ugcId: newId(),
  type: UgcPostType.CommunityPost,
  incId: Math.max(...data.posts.map(({ incId = 0 }) => incId)) + 1,
  isTop: 2,
  isEssence: 2,
  isAnonymous: 2,
  addTime: now(),
  places: [],
  ...details,
})

/** With the first replies, and what the viewer did with it. */
export function showPost(service: SampleService, call: Call, post: StoredPost): UgcRecord {
  const { data } = service
  const viewer = call.visitor?.userId
  const replies = data.posts.filter(({ rootUgcId }) => rootUgcId === post.ugcId)
  const follows = data.follows.some(({ from, to }) => from === viewer && to === post.userId)
  const isFollowed = data.follows.some(({ from, to }) => from === post.userId && to === viewer)
  const givers = post.ahaUsers ?? []
  return {
    ...withFullAddresses(call, post),
    eachOther: follows ? (isFollowed ? 3 : 2) : isFollowed ? 4 : 1,
    isAha: givers.some(({ userId }) => userId === viewer) ? 1 : 2,
    ahaNum: givers.length,
    childUgc: replies.slice(0, 3).map((reply) => showPost(service, call, reply)),
    childUgcNum: replies.length,
  }
}

/** How much somebody has written, and how many Aha came for it. */
export function figuresOf({ data }: SampleService, author: string) {
  const written = data.posts.filter(({ userId, rootUgcId }) => userId === author && !rootUgcId)
  const ahaNum = written.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0)
  return { speakNum: written.length, ahaNum }
}

/** Of the same minute, the one written last is the newest. */
const newestFirst = (a: StoredPost, b: StoredPost) =>
  String(b.addTime).localeCompare(String(a.addTime)) || b.incId! - a.incId!

/** The asked page of a feed, pinned posts first and then the newest. */
export function showFeed(
  service: SampleService,
  call: Call,
  isIn: (post: StoredPost) => boolean,
): PageResult<UgcRecord> {
  const posts = service.data.posts
    .filter((post) => !post.rootUgcId && isIn(post))
    .sort((a, b) => Number(b.isTop === 1) - Number(a.isTop === 1) || newestFirst(a, b))
  return call.page(posts, (post) => showPost(service, call, post))
}
