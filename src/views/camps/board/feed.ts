// The feeds of a camp's community: how each is asked for, and what its cards show.
import type { PostCardOptions, UgcRecord } from '@/components/post/types'
import { httpGet, type PageQuery, type PageResult } from '@/core/service/http'
import { positionIds } from '@/core/service/positions'
import { t, type CatalogKey } from '@/i18n'
import type { CampRecord } from '../types'

/**
 * One tab of the community. What a feed leaves out falls back to the defaults in
 * `getCommunityDynamic`: the path `ugcList`, sort 1 and `ugcType` 1.
 */
interface Feed {
  id: number
  label: CatalogKey
  path?: 'ugcPartList'
  sort?: number
  isOfAllKinds?: true
  /** What one writes stands there at once. */
  takesNew?: true
  card: Pick<PostCardOptions, 'isTop' | 'isEssence' | 'isTime'>
}

/**
 * The order here is the order of the tabs. The ids are sent to the service as `selectType`, so
 * they must not be renumbered to match it.
 */
const feeds: Feed[] = [
  {
    id: 1,
    label: 'app.all',
    path: 'ugcPartList',
    takesNew: true,
    card: { isTop: true, isEssence: true, isTime: true },
  },
  {
    id: 5,
    label: 'app.featured',
    isOfAllKinds: true,
    card: { isTop: false, isEssence: false, isTime: false },
  },
  { id: 4, label: 'app.mentorAha', sort: 2, card: { isTop: false, isEssence: true, isTime: false } },
  { id: 3, label: 'app.following', card: { isTop: false, isEssence: true, isTime: true } },
  { id: 2, label: 'app.me', takesNew: true, card: { isTop: false, isEssence: true, isTime: true } },
]
/**
 * The tab must be one of the ids above; for any other the callers fail on undefined.
 */
const feedOf = (tab: number) => feeds.find(({ id }) => id === tab)!

/**
 * Translates at each call, so the labels follow the language in use then.
 */
export const ugcTabList = () => feeds.map(({ id, label }) => ({ id, label: t(label) }))
export const takesNewPosts = (tab: number) => !!feedOf(tab).takesNew

export function cardOptions(tab: number, camp: CampRecord): PostCardOptions {
  const { munityId, myPositions } = camp
  return {
    ...feedOf(tab).card,
    isReply: false,
    positions: positionIds(myPositions),
    munityDetail: { munityId },
  }
}

const TYPE_OF_ITS_OWN = 3

/**
 * Tab 4 asks `ugcList` with sort 2 and `ugcType` 1; tab 5 leaves `ugcType` undefined to get all
 * kinds. The camp's `munityId` travels as `oneMagId`.
 */
export function getCommunityDynamic(query: PageQuery, tab: number, { munityId, type }: CampRecord) {
  const { path = 'ugcList', sort = 1, isOfAllKinds } = feedOf(tab)
  return httpGet<PageResult<UgcRecord>>(`/v2/operation/communityFuture/${path}`, {
    ...query,
    type: 1,
    oneMagId: munityId,
    selectType: tab,
    sort,
    ugcType: isOfAllKinds ? undefined : 1,
    onlyCurrent: 2,
    activityType: type === TYPE_OF_ITS_OWN ? type : undefined,
  })
}
