// What learners have written, collected, started and finished.
import { ToolbarCode } from '../../src/core/service/kinds'
import type { FinishedDay } from '../../src/views/profile/lists/api'
import { type Call, cover, defineArea, showFeed } from '../area'
import type { StoredTheme } from '../data/create'
import type { StoredPost } from '../data/posts'
import { countRow, takesPart } from '../themes'
import { findLesson, finishedDays } from '../learning'

const ACCOUNT = '/v2/user/account'
const FUTURE = '/v2/c/homepageFuture'
const STARTED = 1

export default defineArea((service) => {
  const { follows, people, themes, planLessons, collected } = service.data

  /** Whose lists are asked for: by default the caller's own. */
  const ownerOf = (call: Call) => {
    const id = call.text('enterpriseUserId')
    const person = people.find(({ enterpriseUserId }) => enterpriseUserId === id)
    // Three steps: the person with that enterprise id, else the userId that was sent, else the
    // caller. An enterprise id nobody has falls through to the next step.
    return person?.userId ?? (call.text('userId') || call.user.userId)
  }

  // Each key is the last part of a route and each function tells which posts belong to that feed.
  // The loop below registers them, so a new feed needs only an entry here.
  const FEEDS: Record<string, (post: StoredPost, owner: string) => boolean> = {
    getMyDynamic: ({ userId }, owner) => userId === owner,
    getMyEssenceUgc: ({ userId, isEssence }, owner) => userId === owner && isEssence === 1,
    // A follow runs from the follower to the one followed, so these are posts by people the owner
    // follows.
    getMyAttentionDynamic: ({ userId }, owner) =>
      follows.some(({ from, to }) => from === owner && to === userId),
    getMyAhaMoment: ({ ahaUsers = [] }, owner) => ahaUsers.some(({ userId }) => userId === owner),
  }
  for (const [name, isIn] of Object.entries(FEEDS)) {
    service.get(`${FUTURE}/${name}`, (call) => {
      const owner = ownerOf(call)
      return showFeed(service, call, (post) => isIn(post, owner))
    })
  }

  service.get('/v2/c/homepage/getThemeList', (call) => {
    const owner = ownerOf(call)
    // An anonymous theme is listed among someone's own only when they ask themselves; to others it
    // would give the author away.
    const isTold = ({ theme }: StoredTheme) => theme.isAnonymous !== 1 || owner === call.user.userId
    const started = themes.filter((row) => row.userId === owner && isTold(row))
    const joined = themes.filter((row) => takesPart(service, owner, row))
    // Both counts are sent whichever list is asked for, and they cover the full lists rather than
    // the page.
    return {
      ...call.page(call.number('type') === STARTED ? started : joined, (row) => countRow(service, row)),
      myCreateThemeCount: started.length,
      myJoinThemeCount: joined.length,
    }
  })

  const lessonOf = (code: string) => findLesson(service, code)

  service.get(`${ACCOUNT}/getMyCollected`, (call) => {
    // A learning plan asks for lessons and articles together; other callers name one type.
    const types = call.number('isAllLesson')
      ? [ToolbarCode.Lesson, ToolbarCode.Article]
      : [call.number('type')]
    // Type 0 as the first entry lets everything through. An item without a type counts as 0, so it
    // shows up only in that unfiltered list.
    const found = call
      .own(collected)
      .filter(({ type = 0 }) => !types[0] || (types as number[]).includes(type))
    if (!call.number('isAllLesson')) return call.page(found)
    // For a learning plan
    return call.page(found, ({ sourceData }) => {
      // The time and the lock are lifted out to stand beside sourceData; the rest of the lesson
      // goes inside it. An id that isn't stored gives an empty lesson, not a failure.
      const { adviceTime, isLock, ...lesson } = planLessons[sourceData?.lessonExtId ?? ''] ?? {}
      const pictures = { ossImageUrl: lesson.ossImage, ossImagePcUrl: lesson.ossImagePc }
      // Later spreads win: the stored lesson overrides what was collected, and the pictures are
      // repeated under the names this list uses.
      return { adviceTime, isLock, sourceData: { ...sourceData, ...lesson, ...pictures } }
    })
  })

  // Pages are counted in days, not lessons: a day with four lessons is still one row.
  service.get(`${ACCOUNT}/userFinishLessonList`, (call) => ({
    ...call.page(finishedDays(service, call.user.userId), ({ dateString, lessons: codes }): FinishedDay => ({
      dateString,
      items: codes.flatMap((lessonCode) => {
        const lesson = lessonOf(lessonCode)
        // An unknown code drops out through flatMap. Its day stays, even if no items are left.
        if (!lesson) return []
        const { type, topicExtId, topicName } = lesson.topic
        return {
          lessonCode,
          versionId: '1',
          ossImage: cover(lessonCode),
          name: lesson.name,
          topicSource: { type, topicExtId, icon: '', name: topicName },
        }
      }),
    })),
    page: call.number('page') || 1,
  }))
})
