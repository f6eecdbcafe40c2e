// What all lists share: refused, tried again, slow, the next page, empty. A screen is a row of the table; what
// only one of them does is tested with its area.
import type { SampleService } from '../sample-service/service'
import { expect, lin, test, type App } from './support/fixtures'

/**
 * What `walk` needs to know of one screen: how to reach its list, which path to answer for, how to
 * build a record that shows a given text, and what an empty list says.
 */
interface ListScreen {
  route: string
  /** The button there that opens the list. */
  opener?: string
  /** Where the service answers with its pages. */
  path: string
  /** A record that shows this text. */
  record: (text: string) => object
  /**
   * Matched in full, so it has to be the whole text of its element.
   */
  emptyText: string
  /** The member of a page that holds the records. */
  member?: string
  /** All comes at once. */
  isWhole?: true
}

/**
 * Shared by the lists of posts. The text is also the id, so records with different texts are
 * different posts, all by lin.
 */
const post = (text: string) => ({ ugcId: text, type: 1, userId: lin.userId, shareContent: text })

/**
 * The key becomes the title of the screen's test. The last test here also looks up 'posts given an
 * Aha' by its key, so renaming that one means changing both places.
 */
const SCREENS: Record<string, ListScreen> = {
  'kept answers': {
    route: '/myBookmarks',
    path: '/v2/ai-mentor/favoriteList',
    record: (title) => ({ favoriteId: title, title }),
    emptyText: '暂无书签',
  },
  'answers given an Aha': {
    route: '/myAha',
    path: '/v2/ai-mentor/ahaList',
    record: (title) => ({ ahaId: title, title }),
    emptyText: '暂无 Aha',
  },
  points: {
    route: '/today',
    opener: '积分',
    path: '/v2/c/homepage/leadershipScoreLogDetailList',
    record: (reason) => ({ reason, numValue: 1 }),
    emptyText: '暂无相关内容',
    isWhole: true,
  },
  'posts given an Aha': {
    route: '/today',
    opener: '收到的 Aha',
    path: '/v2/c/homepageFuture/getMyAhaDynamic',
    record: post,
    emptyText: '暂无相关内容',
  },
  'new followers': {
    route: '/today',
    opener: '新增关注者',
    path: '/v2/c/homepage/getFunsList',
    record: (username) => ({ userId: username, username }),
    emptyText: '暂无粉丝',
    member: 'funs',
  },
  'posts of the campus': {
    route: '/campus',
    path: '/v2/operation/communityFuture/ugcCampPartList',
    record: post,
    emptyText: '暂无内容',
  },
  'posts of a group': {
    route: '/group?type=2&groupId=group-lighthouse',
    path: '/v2/operation/communityFuture/groupUgcList',
    record: post,
    emptyText: '暂无内容',
  },
  'members by their Aha': {
    route: '/ranking?moduleId=munity-east',
    path: '/v2/operation/communityFuture/munityUserDayTopPro',
    record: (name) => ({ name, ahaNum: 1 }),
    emptyText: '暂无排行',
  },
  'posts by their Aha': {
    route: '/ahaRanking',
    path: '/v2/operation/campus/ugcByAhaRankNew',
    record: post,
    emptyText: '暂无榜单数据',
  },
  cases: {
    route: '/caseList',
    path: '/v2/operation/campus/casePageList',
    record: (casename) => ({ lcaseId: casename, casename }),
    emptyText: '暂无案例',
  },
  'answers to a case': {
    route: '/caseDetail?lcaseId=case-meeting',
    path: '/v2/c/study/caseTopicCommentList',
    record: post,
    emptyText: '暂无讨论',
  },
  'learning notices': {
    route: '/message',
    path: '/v2/operation/communityFuture/noticeMsg',
    record: (title) => ({ cmumId: title, type: 156, title }),
    emptyText: '暂无通知',
  },
  announcements: {
    route: '/announcementList?munityId=munity-east',
    path: '/v2/operation/communityAnnounce/announceList',
    record: (title) => ({ announceId: title, title }),
    emptyText: '暂无公告',
  },
  'posts of a lesson': {
    route: '/lesson?code=lesson-feedback',
    path: '/v2/operation/communityFuture/lessonUgcList',
    record: post,
    emptyText: '暂无内容',
  },
  'posts of a topic': {
    route: '/theme?themeId=theme-first-week',
    path: '/v2/operation/communityFuture/ugcThemeWallList',
    record: post,
    emptyText: '暂无内容',
  },
  'answers to a debate': {
    route: '/campusCoursetopics?themeId=debate-review&oneId=debate-review-1',
    path: '/v2/operation/communityFuture/themeUgcList',
    record: post,
    emptyText: '暂无内容',
  },
  'posts about a learning plan': {
    route: '/myLearningPlan?planExtId=plan-reading',
    path: '/v2/operation/communityFuture/ugcList',
    record: post,
    emptyText: '暂无内容',
  },
  'topics of a community': {
    route: '/recommendedCoursetopics?munityId=munity-east&area=2',
    path: '/v2/operation/communityFuture/campThemes',
    // The name sits one level down, in `theme`, and doubles as its id.
    record: (themename) => ({ type: 5, theme: { themeId: themename, themename } }),
    emptyText: '暂无话题',
  },
  'classmates called to answer': {
    route: '/myRazuVidaClassmate?themeId=one-theme-meetings&path=activity&type=1',
    path: '/v2/operation/community/functionCalledUserList',
    record: (displayName) => ({ enterpriseUserId: displayName, displayName }),
    emptyText: '暂无内容',
  },
  members: {
    route: '/myClassmate?type=2&oneMagId=camp-managers',
    path: '/v2/operation/communityAnnounce/userListPro',
    record: (realname) => ({ userId: realname, realname }),
    emptyText: '暂无内容',
  },
  followers: {
    route: `/fansList?userId=${lin.userId}&activeId=2`,
    path: '/v2/c/homepage/getFunsList',
    record: (username) => ({ userId: username, username }),
    emptyText: '暂无粉丝',
    member: 'funs',
  },
  'own posts': {
    route: '/myComment',
    path: '/v2/c/homepageFuture/getMyDynamic',
    record: post,
    emptyText: '暂无相关内容',
  },
  'own posts given an Aha': {
    route: '/myAhaComment',
    path: '/v2/c/homepageFuture/getMyAhaDynamic',
    record: post,
    emptyText: '暂无相关内容',
  },
  favourites: {
    route: '/myfavorite',
    path: '/v2/user/account/getMyCollected',
    record: (title) => ({ type: 1401, sourceData: { title } }),
    emptyText: '暂无收藏',
    isWhole: true,
  },
  'own topics': {
    route: '/myCoursetopics',
    path: '/v2/c/homepage/getThemeList',
    record: (themename) => ({ type: 5, theme: { themeId: themename, themename } }),
    emptyText: '暂无话题',
  },
  'finished lessons': {
    route: '/myCompletedLesson',
    path: '/v2/user/account/userFinishLessonList',
    // A record here is a day with one lesson in it, so a full page is twenty groups that carry the
    // same date.
    record: (name) => ({ dateString: '2026-01-05', items: [{ lessonCode: name, name }] }),
    emptyText: '暂无已完成课程',
  },
  'search results': {
    route: '/search',
    path: '/v2/c/squares/search',
    record: (name) => ({ toolbarCode: 1401, name }),
    emptyText: '暂未找到相关资源',
  },
  actions: {
    route: '/actionPlan',
    path: '/v2/user/learning/abilityActionList',
    record: (content) => ({ userLessonActionId: content, content }),
    emptyText: '暂无行动计划',
  },
  'feedback on a plan': {
    route: '/actionPlanDetail?planId=action-meeting',
    path: '/v2/user/learning/shareAakCommentList',
    record: (comment) => ({ comment, stars: 5 }),
    emptyText: '当前暂无反馈',
  },
  'posts about a tool': {
    route: '/toolDetail?toolExtId=tool-questions',
    path: '/v2/operation/communityFuture/unitUgcList',
    record: post,
    emptyText: '暂无内容',
  },
  'learning history': {
    route: '/learninghistory',
    path: '/v1/front/learnHistory',
    // Grouped by day like the finished lessons: one entry for each record.
    record: (name) => ({ date: '2026-03-05', items: [{ type: 1401, name }] }),
    emptyText: '没有更多了',
  },
  'posts about a discussion': {
    route: '/teamActionSubDiscussDetail?usId=sub-newcomers-3&topicExtId=topic-feedback',
    path: '/v2/operation/seminar/userSeminarUgcList',
    record: post,
    emptyText: '暂无内容',
  },
}

/**
 * The size of a full page in the answers below. Lists with pages get one record more than this,
 * which is the least that calls for a second page.
 */
const PAGE = 20

/**
 * Takes one list through its states in a fixed order: refused, tried again while the answer is
 * held back, filled, continued, and opened anew with nothing in it. Each reply is set before the
 * request that should receive it, so moving a `reply` call changes which state is tested.
 */
async function walk(app: App, service: SampleService, screen: ListScreen): Promise<void> {
  const { route, opener, path, record, emptyText, member = 'items', isWhole } = screen
  const { page } = app
  // Numbers are padded to two digits: 1 gives '第 01 条' and 21 gives '第 21 条'.
  const textOf = (number: number) => `第 ${String(number).padStart(2, '0')} 条`
  // The text can stand more than once in a row, for instance where it serves as both id and name,
  // so the first match is used.
  const row = (number: number) => page.getByText(textOf(number)).first()
  const empty = page.getByText(emptyText, { exact: true })
  // The lists word their retry in one of two ways, and either will do.
  const retry = page.getByText(/^(重试|请求失败，点击重新加载)$/)
  const more = page.getByRole('button', { name: '加载更多' })

  // Both ends are included. `answer(1, 20, 21)` gives twenty records with isNext true on page 1,
  // `answer(21, 21, 21)` gives one record with isNext false on page 2, and `answer(1, 0, 0)` gives
  // none.
  const answer = (from: number, to: number, count: number) => {
    const records = Array.from({ length: to - from + 1 }, (_, index) => record(textOf(from + index)))
    // Some lists read on which page they are.
    const place = { isNext: to < count, page: Math.ceil(to / PAGE) }
    return { data: { [member]: records, count, ...place } }
  }
  // Used twice, for the refused list and for the empty one; a list inside a sheet also needs its
  // button clicked each time.
  const open = async () => {
    await app.open(route, { signedInAs: lin })
    if (opener) await page.getByRole('button', { name: opener }).click()
  }

  service.reply(path, { code: 10002 })
  await open()
  await expect(retry).toBeVisible()
  // The promise hands over its `resolve` at once, so `release` is the real one before it is
  // called. The empty function gives the variable a value that TypeScript accepts until then.
  let release = () => {}
  const delay = new Promise<void>((resolve) => (release = resolve))
  // A list that comes whole is told that these 20 are everything. The others are told of 21, so
  // that they have a reason to ask again.
  service.reply(path, { ...answer(1, PAGE, isWhole ? PAGE : PAGE + 1), delay })
  await retry.click()
  // The refused request and the retry make two. Waiting for the second means that the checks below
  // look at a list whose answer is still on its way.
  await expect.poll(() => service.requestsTo(path)).toHaveLength(2)
  await expect(retry).toBeHidden()
  // A slow list must not claim to be empty before its answer has come.
  await expect(empty).toBeHidden()
  // Has to be in place before the first page is let go, because the list may ask for the next one
  // as soon as that page is drawn.
  if (!isWhole) service.reply(path, answer(PAGE + 1, PAGE + 1, PAGE + 1))
  release()
  await expect(row(1)).toBeVisible()

  if (!isWhole) {
    // The next page may come from the button or from scrolling, and the button can vanish between
    // the look and the click. Short timeouts let a missed attempt be repeated.
    await expect(async () => {
      // The button goes when scrolling to it has asked already.
      if (await more.isVisible()) await more.click({ timeout: 1000 })
      else await row(PAGE).scrollIntoViewIfNeeded()
      // Being in the document is enough; the last record needn't be scrolled into view.
      await expect(row(PAGE + 1)).toBeAttached({ timeout: 500 })
    }).toPass()
    // Refused, retried and next page: exactly three. A list that asked twice for the same page,
    // once by scrolling and once by the button, would fail here.
    expect(service.requestsTo(path)).toHaveLength(3)
  }

  // From here on the path keeps giving the empty answer, however often the reopened screen asks.
  service.reply(path, answer(1, 0, 0), { always: true })
  await open()
  await expect(empty).toBeVisible()
}

for (const [name, screen] of Object.entries(SCREENS)) {
  test(`${name}: refused, tried again, slow, the next page, empty`, async ({ app, service }) => {
    await walk(app, service, screen)
  })
}

test('a short page in a sheet that comes up fetches the next one', async ({ app, page, service }) => {
  const { path, opener, route } = SCREENS['posts given an Aha']!
  // Each reply holds one record but counts two, so after the first there is still something to
  // fetch. The two are handed out in the order in which they are set.
  service.reply(path, { data: { items: [post('第一条')], count: 2 } })
  service.reply(path, { data: { items: [post('第二条')], count: 2 } })
  await app.open(route, { signedInAs: lin })
  await page.getByRole('button', { name: opener }).click()
  // Nothing is scrolled or tapped after the sheet opens, so the list has to ask for the second
  // record by itself.
  await expect(page.getByText('第二条')).toBeVisible()
})
