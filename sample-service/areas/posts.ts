// Posts with their replies, Aha, pins and follows.
import type { AttachedFile, UgcRecord } from '../../src/components/post/types'
import {
  type Call,
  card,
  cover,
  defineArea,
  fail,
  found,
  giverOf,
  inLang,
  newId,
  newPost,
  notify,
  now,
  ResultCode,
  searchPeople,
  showPost,
  Tab,
  textIn,
} from '../area'
import type { StoredPost } from '../data/posts'
import { sideOf } from '../debates'
import { ANSWERS, hidesNames, mayRead } from '../feed'
import { countLessons, noteDone } from '../learning'
import { subjectOf } from '../subjects'

const FUTURE = '/v2/operation/communityFuture'

/** Where new posts go, and the kind that they become. */
const POSTING: Record<string, number> = {
  [`${FUTURE}/addDynamic`]: 1,
  '/v1/operation/communityFuture/addDynamic': 1,
  [`${FUTURE}/addGroupDynamic`]: 1,
  [`${FUTURE}/rootComments`]: 2,
  [`${FUTURE}/themeCommentSave`]: 17,
  [`${FUTURE}/unitCommentSave`]: 21,
  [`${FUTURE}/topicVideoCommentSave`]: 21,
  '/v2/operation/seminar/seminarRootSave': 22,
  '/v2/operation/seminar/userSeminarRootSave': 23,
  [`${FUTURE}/toolRootSave`]: 25,
  '/v2/c/study/caseTopicCommentSave': 32,
}

/**
 * Calls that only carry replies. The paths in POSTING can carry one too, and there answeredId
 * tells the two cases apart.
 */
const REPLYING = [
  `${FUTURE}/replayDynamic`,
  `${FUTURE}/ugcCommentSave`,
  `${FUTURE}/leafComments`,
  '/v2/operation/seminar/seminarReplySave',
  '/v2/operation/seminar/userSeminarReplySave',
  `${FUTURE}/toolReplySave`,
]

/** The post that a reply answers; each family of calls has its own name for it. */
const answeredId = (call: Call) =>
  ['toUgcId', 'toDynamicId', 'commentId', 'toThemeCommentId', 'toUnitCommentId']
    .map((key) => call.text(key))
    .find(Boolean)

/**
 * The text goes by two names; comment wins when both are filled.
 */
const textOf = (call: Call) => call.text('comment') || call.text('content')

const TOPIC_DELETED = inLang({ zh: '话题已被删除', en: 'This topic was deleted' })
/** The kinds of messages that ask for an answer. */
const CALLS = [111, 112, 113, 114, 115, 116, 117]
/**
 * The status that endCalls gives a message once its question is answered.
 */
const READ = 1

/** One sign over and over says nothing. */
const isThin = (text: string) => /^(.)\1*$/su.test(text)

export default defineArea((service) => {
  const { posts, follows, blocks, ahaLeft, people, planInvitations, selfPlans, likes } = service.data
  const { courseThemes, debates, hiddenThemes, messages, themes } = service.data
  /** Posts that were refused as thin, by the key that publishes them all the same. */
  const refused = new Map<string, StoredPost>()
  // One-time keys from ahaPreCheck, each with the user that it was given to; saveAhaPro uses them
  // up.
  const secrets = new Map<string, string>()

  // Looks a post up by its id. One that is gone, or was never there, is answered with
  // TOPIC_DELETED, so callers needn't check the result.
  const find = (ugcId: string): StoredPost =>
    found(
      posts.find((one) => one.ugcId === ugcId),
      ResultCode.TOPIC_DELETED,
      inLang({ zh: '内容已被删除', en: 'This was deleted' }),
    )

  // A theme can be named by its themeId or by its oneId, so both are compared. The entries of
  // themes and hiddenThemes wrap these in a theme object, while course themes and debates hold
  // them directly.
  const isTheme = (id: string) =>
    [...themes, ...hiddenThemes].some(({ theme }) => [theme.themeId, theme.oneId].includes(id)) ||
    [...courseThemes, ...debates].some(({ themeId, oneId }) => [themeId, oneId].includes(id))

  // Builds a post from the call without storing it: reply and add push it themselves, and publish
  // can hold it back. The details are spread last, so they win over the text taken from the call.
  const write = (call: Call, details: Partial<StoredPost>) =>
    newPost(service, call.account, { shareContent: textOf(call), ...details })

  /** What somebody else did with a post, told to its author. */
  function tellAuthor(call: Call, post: StoredPost, type: number): void {
    // The userId read here is the one who gets the message. tellMentioned relies on that when it
    // passes a post under another user's id.
    const { userId, rootUgcId, ugcId, shareContent, finalResourcesInfo } = post
    // Nobody gets a message about what they did themselves.
    if (userId === call.user.userId) return
    // What was handed in as homework stands in its answers.
    const { diytask, questions } = finalResourcesInfo ?? {}
    const text = shareContent || diytask?.answer || questions?.[0]?.answer
    // The id is that of the root, so that the message leads to the whole tree, while the text
    // stays that of the post concerned. A like for reply r2 below post p1 gives ugcId p1 with the
    // text of r2.
    const ugcset = { ugcId: rootUgcId || ugcId, shareContent: text }
    // Below a post that hides names, the message leaves out who acted.
    const by = hidesNames(service, post) ? undefined : call.user
    notify(service, userId, Tab.Others, by, { type, ugcset })
  }

  // Each person mentioned is put in the author's place on a copy, so the stored post keeps its
  // real author.
  function tellMentioned(call: Call, post: StoredPost): void {
    for (const { userId } of call.list<{ userId: string }>('toUserList'))
      tellAuthor(call, { ...post, userId }, 145)
  }

  /** One of the two has blocked the other. Below an anonymous post, a refusal would tell whose it is. */
  function isBlocked(call: Call, post: StoredPost): boolean {
    // Both ends of a block have to be among these two ids, which finds it whichever of the two has
    // blocked the other.
    const ids = [post.userId, call.user.userId]
    return !hidesNames(service, post) && blocks.some(({ from, to }) => ids.includes(from) && ids.includes(to))
  }

  function reply(call: Call): void {
    const answered = find(answeredId(call)!)
    // A reply to a reply still belongs to the topmost post. Without a rootUgcId, the answered post
    // is that root itself.
    const root = answered.rootUgcId ? find(answered.rootUgcId) : answered
    // Both authors count: a block between the user and the root's author also stops an answer to a
    // third person further down.
    if (isBlocked(call, answered) || isBlocked(call, root))
      throw fail(ResultCode.NO_ACCESS, inLang({ zh: '你无法评论对方', en: 'You can’t comment here' }))
    // The reply takes over the root's kind and keeps two links. If c answers b, which stands below
    // a, then c has the root a and the parent b. communityUgcDetail gathers the tree by the first
    // link and orders it by the second.
    const post = write(call, { type: root.type, rootUgcId: root.ugcId, parentUgcId: answered.ugcId })
    posts.push(post)
    // The message goes to the author of the post that was answered, which needn't be the root's
    // author.
    tellAuthor(call, answered, 142)
    tellMentioned(call, post)
  }

  /** Who has answered isn't asked any longer. */
  function endCalls(call: Call, { places }: StoredPost): void {
    // The messages are changed in place. One is marked as read only if its type is in CALLS and
    // its themeId or oneId is among the places of the new post, so calls about other themes stay
    // open.
    for (const message of call.own(messages)) {
      const isAnswered = [message.themeId, message.oneId].some((id) => places.includes(String(id)))
      if (isAnswered && CALLS.includes(message.type)) message.status = READ
    }
  }

  // The last step for publish and for themeAddWater alike. The post is stored first, so whatever
  // counts or shows posts afterwards already finds it.
  function add(call: Call, post: StoredPost): UgcRecord {
    posts.push(post)
    endCalls(call, post)
    noteDone(service, call.user.userId, post.places)
    countLessons(service, call)
    return showPost(service, call, post)
  }

  // Ends in one of three ways: the stored post as it is shown, TOPIC_DELETED if a theme named is
  // unknown, or THIN_POST with a key for publishing it anyway.
  function publish(call: Call, kind: number): UgcRecord {
    const themeIds = call.list<{ themeId: string }>('themeIds').map(({ themeId }) => themeId)
    // Gathers every id that the post stands under. Feeds and endCalls look for their own id in
    // this list, so a kind of id left out here would keep the post out of its feed.
    const places = ['oneMagId', 'themeId', 'oneId', 'lessonExtId', 'videoExtId', 'lcaseId']
      .map((key) => call.text(key))
      .concat(themeIds)
      .filter(Boolean)
    for (const id of [call.text('themeId'), ...themeIds])
      if (id && !isTheme(id)) throw fail(ResultCode.TOPIC_DELETED, TOPIC_DELETED)
    // The answers to a debate of the campus stand under both of its ids.
    const debate = debates.find(({ themeId, oneId = '' }) =>
      [themeId, oneId].some((id) => places.includes(id)),
    )
    if (debate) places.push(debate.themeId, debate.debateId)
    const videoUrl = call.text('ossVideoUrl') || call.text('videoUrl') || call.text('ossVideo')
    const fileUrl = call.text('pictureUrl')
    // The kind is settled before the post is built, because subjectOf needs the final one as well:
    // a call of kind 17 with the sourceType 1601 is stored as 19.
    const type = kind === 17 && call.text('sourceType') === '1601' ? 19 : kind
    // Several fields have fallbacks. The side sent with the call wins over the one that sideOf
    // finds for a debate, a single pictureUrl wins over the list of sharePictures, and a video
    // without a photo gets a made cover. The Set drops places named twice, such as a themeId that
    // is also in themeIds.
    const post = write(call, {
      type,
      oneId: call.text('themeId') || call.text('oneId'),
      sideType: call.number('sideType') || (debate && sideOf(service, call, debate)) || undefined,
      places: [...new Set(places)],
      finalSharePictures: fileUrl
        ? [{ fileName: call.text('picture'), fileUrl }]
        : call.list<AttachedFile>('sharePictures'),
      shareVideo: videoUrl,
      shareVideoCover: videoUrl && (call.text('videoPhoto') || cover(videoUrl)),
      finalResourcesInfo: subjectOf(service, type, places),
    })
    // Checked only when the post is complete, so that a refused one can be published later just as
    // it is. One character repeated is thin, as in “aaaa” or a lone “a”; “ab” passes, and so does
    // a post without text, since the pattern needs at least one character.
    if (!isThin(textOf(call))) return add(call, post)
    // The refused post waits under a new key, which travels with the error. The app sends it to
    // themeAddWater if the user insists.
    const paramKey = newId()
    refused.set(paramKey, post)
    const message = inLang({
      zh: '多写一点，会更有收获。',
      en: 'Write a little more: you get more out of it.',
    })
    throw fail(ResultCode.THIN_POST, message, { paramKey })
  }

  /** Who takes a side answers the debate's own post, which no feed shows. */
  const answersTheme = (call: Call) => !!answeredId(call)?.startsWith('ugc-')

  // The same paths take new posts and replies. An answered id such as 123 leads to reply; one that
  // begins with ugc- leads to publish, as does a call without such an id.
  for (const [path, type] of Object.entries(POSTING)) {
    service.post(path, (call) =>
      answeredId(call) && !answersTheme(call) ? reply(call) : publish(call, type),
    )
  }
  for (const path of REPLYING) service.post(path, reply)

  service.get(`${FUTURE}/themeAddWater`, (call) => {
    const post = found(refused.get(call.text('paramKey')))
    // Removed before it is stored, so one key can't publish the post twice.
    refused.delete(call.text('paramKey'))
    return add(call, post)
  })

  // A post with the whole tree: first the replies to it, and in each of them all that was said below it.
  service.get(`${FUTURE}/communityUgcDetail`, (call) => {
    // The right to read is checked on the root alone and holds for all replies below it.
    const root = find(call.text('ugcId'))
    if (!mayRead(service, call.user.userId, root))
      throw fail(ResultCode.NO_ACCESS, inLang({ zh: '没有权限', en: 'No access' }))
    const all = posts.filter(({ rootUgcId }) => rootUgcId === root.ugcId)
    const isLike = (ugcId: string) =>
      likes.some((one) => one.ugcId === ugcId && one.userId === call.user.userId) ? 1 : 2
    // Flattens everything below one reply, depth first: each answer is followed at once by the
    // answers to it. The level tells how deep it stood, so childUgc stays empty here.
    const below = (ugcId: string, level: number): UgcRecord[] =>
      all
        .filter(({ parentUgcId }) => parentUgcId === ugcId)
        .flatMap((reply) => [
          { ...showPost(service, call, reply), level, isLike: isLike(reply.ugcId), childUgc: [] },
          ...below(reply.ugcId, level + 1),
        ])
    const childUgc = all
      .filter(({ parentUgcId }) => parentUgcId === root.ugcId)
      .map((reply) => {
        // Direct replies are level 2, so what is below them starts at 3. If c answers b and d
        // answers c, then b holds c at level 3 and d at level 4, and its childUgcNum is 2.
        const nested = below(reply.ugcId, 3)
        return { ...showPost(service, call, reply), level: 2, childUgc: nested, childUgcNum: nested.length }
      })
    // allReplyNum counts the replies of every level, not just the direct ones in childUgc.
    return { rootUgc: showPost(service, call, root), childUgc, allReplyNum: all.length }
  })
  service.post(`${FUTURE}/saveLike`, (call) => {
    const [ugcId, { userId }] = [call.text('oneId'), call.user]
    const known = likes.findIndex((one) => one.ugcId === ugcId && one.userId === userId)
    // A second call takes the like back, without a message to the author.
    if (known >= 0) return void likes.splice(known, 1)
    likes.push({ ugcId, userId })
    tellAuthor(call, find(ugcId), 144)
  })
  service.post(`${FUTURE}/getRecommendUgcSharePic`, (call) => {
    const { displayName = '', shareContent = '' } = showPost(service, call, find(call.text('ugcId')))
    // Tags and hard spaces go before the cut to 60 characters, so that markup neither shows on the
    // card nor uses up its room, and no tag is cut in half.
    const text = textIn(call.lang, shareContent).replace(/<[^>]*>|&nbsp;/g, ' ')
    return call.origin + card(textIn(call.lang, displayName), text.slice(0, 60), call.text('recommendReason'))
  })
  service.get('/v2/operation/enterpriseUser/enterpriseUserList', (call) => {
    // Only the page says which plan they are invited to.
    const page = call.headers.get('location') ?? ''
    const plan = selfPlans.find(({ planExtId }) => page.includes(`planExtId=${planExtId}`))
    // If the page names no known plan, no invitation matches and everybody is shown as not
    // invited.
    const invited = planInvitations.filter(({ planExtId }) => planExtId === plan?.planExtId)
    // Who already learns in the plan counts as invited too.
    const known = [...invited.map(({ userId }) => userId), ...(plan?.learners ?? [])]
    return call.page(
      searchPeople(call, people, call.text('name')).filter(({ userId }) => userId !== call.user.userId),
      ({ userId, enterpriseUserId, realname, avatar: userAvatarUrl, department, position }) => ({
        userId,
        enterpriseUserId,
        realname,
        userAvatarUrl,
        department,
        position,
        isInvite: known.includes(userId) ? 1 : 2,
      }),
    )
  })

  service.post(`${FUTURE}/ugcEdit`, (call) => {
    const post = find(call.text('ugcId'))
    Object.assign(post, { shareContent: call.edited('content', post.shareContent), editTime: now() })
  })
  service.post(`${FUTURE}/ugcsetDel`, (call) => {
    const { ugcId } = find(call.text('ugcId'))
    // Replies carry the id of their root, so deleting a root takes its whole tree along.
    const gone = posts.filter((post) => post.ugcId === ugcId || post.rootUgcId === ugcId)
    // The array is shared with the rest of the service, so it is emptied in place. The posts to
    // remove are collected first, because each splice shifts the ones behind it.
    gone.forEach((post) => posts.splice(posts.indexOf(post), 1))
  })

  function pin(call: Call, place: string): void {
    const post = find(call.text('ugcId'))
    // The place is taken out first and added again only for an isTop of 1. Pinning twice therefore
    // leaves one entry, and pins in other places stay.
    const others = post.pinnedIn?.filter((known) => known !== place) ?? []
    post.pinnedIn = call.number('isTop') === 1 ? [...others, place] : others
  }
  service.post(`${FUTURE}/ugcTop`, (call) => {
    // Only the page of a topic or a team says that it is pinned there, and not in the community around it.
    const [, themeId] = /[?&]themeId=([^&]+)/.exec(call.headers.get('location') ?? '') ?? []
    // A themeId in the page's address comes first, then the oneMagId of the call, then ANSWERS.
    pin(call, themeId ?? (call.text('oneMagId') || ANSWERS))
  })
  service.post(`${FUTURE}/themeCommentTop`, (call) => pin(call, ANSWERS))
  service.post(`${FUTURE}/ugcEssence`, (call) => {
    const post = find(call.text('ugcId'))
    Object.assign(post, { isEssence: call.number('isEssence'), featuredBy: call.user.userId })
    // The author hears of it only when the post is marked, not when the mark is taken away.
    if (post.isEssence === 1) tellAuthor(call, post, 141)
  })

  service.post('/v2/c/homepage/attention', (call) => {
    const [from, to] = [call.user.userId, call.text('toUserId')]
    const known = follows.findIndex((one) => one.from === from && one.to === to)
    // As with likes, a second call undoes the first, and only a new follow sends a message.
    if (known >= 0) return void follows.splice(known, 1)
    follows.push({ from, to, addTime: now() })
    notify(service, to, Tab.Others, call.user, { type: 61 })
  })

  // Everybody has thirty Aha a month; who has sent them all gets five more.
  const MONTHLY = 30
  const EXTRA = 5
  // A user without an entry still has the full month's number; a stored 0 stays 0.
  const leftOf = (userId: string) => ahaLeft[userId] ?? MONTHLY
  // Counts the posts of any author that got an Aha from this user in the current month, each post
  // once. An Aha without a time of its own counts as given when the post was written.
  const countSent = (by: string) =>
    posts.filter(({ ahaUsers = [], addTime: written }) =>
      ahaUsers.some(
        ({ userId, addTime = written }) => userId === by && String(addTime).startsWith(now().slice(0, 7)),
      ),
    ).length

  service.get(`${FUTURE}/ahaPreCheck`, ({ user: { userId } }) => {
    const left = leftOf(userId)
    // The total is what was sent plus what is left: 12 sent and 18 left make 30. With the five
    // extra ones granted after thirty, it is 35.
    const allowance = { total: countSent(userId) + left, reTimes: left }
    if (allowance.reTimes <= 0) throw fail(ResultCode.NO_AHA_LEFT, '', allowance)
    const secret = newId()
    secrets.set(secret, userId)
    return { ...allowance, secret }
  })
  service.post(`${FUTURE}/saveAhaPro`, (call) => {
    const { userId } = call.user
    // The key must have been handed to this same user by ahaPreCheck, so that call has to come
    // first, once for each Aha.
    if (secrets.get(call.text('secret')) !== userId)
      throw fail(ResultCode.INPUT_MISSING, inLang({ zh: '请重试', en: 'Try again' }))
    secrets.delete(call.text('secret'))
    const post = find(call.text('ugcsetId'))
    // A second Aha for the same post changes nothing: no message goes out and none is used up.
    if (post.ahaUsers?.some((giver) => giver.userId === userId)) return
    post.ahaUsers = [{ ...giverOf(call.user), addTime: now() }, ...(post.ahaUsers ?? [])]
    tellAuthor(call, post, 143)
    ahaLeft[userId] = leftOf(userId) - 1
    if (ahaLeft[userId] > 0) return
    // With one left, the count falls to 0 and is set to 5. The error that follows is how the app
    // learns of the extra ones; by then the Aha is stored and its author told.
    ahaLeft[userId] = EXTRA
    throw fail(ResultCode.EXTRA_AHA, '', { ahaAppend: EXTRA })
  })

  service.get('/v2/operation/community/munityThemes', () => themes.map(({ theme }) => theme))
  // Answers 1 for a listed theme and 2 otherwise. Hidden themes get 2 here, though isTheme accepts
  // posts to them.
  service.get('/v2/operation/community/munityThemeAccess', (call) =>
    themes.some(({ theme }) => theme.themeId === call.text('themeId')) ? 1 : 2,
  )
  service.get('/v2/operation/campus/share', (call) => decodeURIComponent(call.text('shareLink')))
})
