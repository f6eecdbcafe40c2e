// The Campus screen: communities, banners, feeds and hot topics.
import type { HotTopic } from '../../src/views/campus/types'
import { type Call, defineArea, newcomer, positionsOf, showFeed, showPost } from '../area'
import { describeGroup } from '../groups'
import { campusesOf, countRow, opensTo } from '../themes'

const FUTURE = '/v2/operation/communityFuture'
const CAMPUS = '/v2/operation/campus'

/**
 * Values of selectType that narrow a feed; with any other, neither of the two conditions applies.
 */
const RECOMMENDED = 5
const FOLLOWS = 3

export default defineArea((service) => {
  const { campuses, banners, companies, classes, follows, people, posts, profiles, selfPlans, themes } =
    service.data

  /** Who has just joined is on the first one only. */
  const openCampuses = (call: Call) =>
    campusesOf(call).slice(0, call.visitor?.userId === newcomer.userId ? 1 : undefined)

  // Sends a list even though it holds one community at most; without any it is empty.
  service.get(`${FUTURE}/rootMunityTab`, (call) =>
    campusesOf(call)
      .slice(0, 1)
      .map(({ munityId }) => ({ munityId })),
  )
  // A newcomer's list is cut to one entry. For others the end of the slice is undefined, which
  // keeps them all.
  service.get(`${FUTURE}/campMunityByEnUser`, openCampuses)
  service.get(`${FUTURE}/munityDetail`, (call) => {
    const munityId = call.text('munityId')
    // A class is a community, too.
    const group = classes.find((one) => one.munityId === munityId)
    // Without a matching plan, or with one that has no twCreater, that field is 1 and publicType
    // stays undefined.
    const { twCreater = 1, publicType } = selfPlans.find((plan) => plan.munityId === munityId) ?? {}
    return {
      ...(group && describeGroup(service, call, group)),
      munityId,
      ...{ twCreater, publicType },
      myPositions: positionsOf(call),
      user: call.visitor && call.account,
    }
  })
  // Stored links are paths and get the origin of the call in front. A banner without a link keeps
  // its empty value, or it would lead to the bare origin.
  service.get(`${CAMPUS}/campusBannerList`, (call) =>
    banners.map((banner) => ({
      ...banner,
      linkUrl: banner.linkUrl && call.origin + banner.linkUrl,
    })),
  )
  service.get('/v2/c/homepage/getEnterpriseCompanyList', () => companies)

  /** As the profile says; who has said nothing there is dealt out in turn. */
  const companyOf = (author: string | undefined) =>
    profiles[author ?? '']?.enterpriseCompany?.companyId ??
    companies[people.findIndex(({ userId }) => userId === author) % companies.length]?.companyId

  // Both lists answer alike. A post must be in the campus; the other conditions are off until
  // asked for. With a companyId and selectType 3, for instance, only posts remain whose author
  // belongs to that company and is followed by the caller.
  for (const name of ['ugcCampPartList', 'campUgcList']) {
    service.get(`${FUTURE}/${name}`, (call) => {
      const [campus, company] = [call.text('oneMagId'), call.text('companyId')]
      const feed = call.number('selectType')
      return showFeed(
        service,
        call,
        (post) =>
          post.places.includes(campus) &&
          (!company || companyOf(post.userId) === company) &&
          (feed !== RECOMMENDED || post.isEssence === 1) &&
          (feed !== FOLLOWS ||
            follows.some(({ from, to }) => from === call.user.userId && to === post.userId)),
      )
    })
  }
  // Ranks the posts of the caller's first campus by Aha, leaving out those with none and those
  // under another post. Without a campus the list is empty. The sort works on the copy made by
  // filter, so the order of the shared posts is kept.
  service.get(`${CAMPUS}/ugcByAhaRankNew`, (call) => {
    const [campus] = campusesOf(call)
    const ranked = posts
      .filter(
        ({ rootUgcId, places, ahaUsers }) =>
          !rootUgcId && campus && places.includes(campus.munityId) && ahaUsers?.length,
      )
      .sort((a, b) => (b.ahaUsers?.length ?? 0) - (a.ahaUsers?.length ?? 0))
    return call.page(ranked, (post) => showPost(service, call, post))
  })

  service.get(`${CAMPUS}/activityList`, (call) =>
    call.page(
      // Camps, plans and lessons have their own.
      themes.filter(
        (theme) => campuses.some(({ munityId }) => munityId === theme.munityId) && opensTo(call, theme),
      ),
      (row): HotTopic => {
        // The fields of themeUser are spread last in the answer, so they would win over others of
        // the same name.
        const { theme, themeUser, isNew, ugcNum, activeNum } = countRow(service, row)
        return { theme, isNew, ugcNum, activeNum, ...themeUser }
      },
    ),
  )
  service.get(`${FUTURE}/ugcThemeDiscussionList`, (call) => {
    // Posts carry the ids of their themes in places, so the feed is gathered through the themes of
    // the community. If it has none, nothing matches and the feed is empty.
    const ids = themes
      .filter(({ munityId }) => munityId === call.text('oneMagId'))
      .map(({ theme }) => theme.themeId)
    return showFeed(service, call, ({ places }) => ids.some((id) => places.includes(id)))
  })
})
