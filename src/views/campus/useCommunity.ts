import { ref, shallowRef } from 'vue'
import { munityDetail } from '@/components/community/api'
import { useNetworkReturn } from '@/composables/useNetworkReturn'
import { SHORT_WAIT_MS } from '@/composables/useShortWait'
import { isThere } from '@/core/service/nulls'
import { positionIds } from '@/core/service/positions'
import { EmptyReplyError, isRefusal, noteOwnFault, showFailure } from '@/core/service/results'
import { getStoredToken } from '@/core/session/session'
import { saveViewer } from '@/core/viewer'
import { t } from '@/i18n'
import { withinTime } from '@/platform/host'
import * as api from './api'
import type { CampusName, Community } from './types'

const NO_COMMUNITY: Community = { munityId: '' }
const OPENING_MS = 500

/**
 * The user's campuses and the community that is opened with them. The feed shows the chosen campus; posts,
 * topics and rankings belong to the opened community.
 */
export function useCommunity() {
  const campMunityByEnUserList = shallowRef<CampusName[]>([])
  const communityActiveId = ref('')
  const communityDetail = shallowRef(NO_COMMUNITY)
  const communityPositionIds = shallowRef<string[]>([])
  /** The search has ended, well or badly; what more there is to say of the community may still come. */
  const isSettled = ref(false)

  let isDetailMissing = false
  async function getCommunityDetail(munityId: string) {
    isDetailMissing = false
    const token = getStoredToken()
    // Posts and topics find their place also when the rest of it doesn't come.
    communityDetail.value = { munityId }
    try {
      const detail = await munityDetail({ munityId })
      saveViewer(detail?.user, token)
      communityPositionIds.value = positionIds(detail?.myPositions)
      communityDetail.value = { ...detail, munityId }
    } catch (error) {
      isDetailMissing = !isRefusal(error)
      showFailure(error, t('app.failed_7'))
    }
  }

  let failure: unknown
  async function find() {
    failure = undefined
    try {
      const [campuses, own] = await Promise.all([api.rootMunityTab(), api.campMunityByEnUser()])
      campMunityByEnUserList.value = (own ?? []).filter(isThere)
      const first = campMunityByEnUserList.value[0]
      if (first) {
        communityActiveId.value = first.munityId
        const roots = (campuses ?? []).filter(isThere)
        const root = roots.find(({ munityId }) => munityId === first.munityId) ?? roots[0]
        // A tenant without a community has no campus yet: its place stays as it is.
        if (!root) return
        await new Promise((resolve) => setTimeout(resolve, OPENING_MS))
        await withinTime(getCommunityDetail(root.munityId), SHORT_WAIT_MS)
      }
    } catch (error) {
      // Cases and topics are there without a community.
      noteOwnFault(error)
      failure = error
    }
    isSettled.value = true
  }
  let search = find()

  /** For whatever needs the community: searches again if that has failed. */
  function findAgain(): Promise<void> {
    if (failure && getStoredToken()) search = find()
    return search
  }

  /** The community into which the user's posts go; rejects when there is none or it can't be found. */
  async function findMunityId(): Promise<string> {
    if (!communityDetail.value.munityId) await findAgain()
    const { munityId } = communityDetail.value
    if (!munityId) throw failure ?? new EmptyReplyError('There is no campus to post to')
    return munityId
  }
  useNetworkReturn(() => (isDetailMissing ? getCommunityDetail(communityDetail.value.munityId) : findAgain()))

  return {
    campMunityByEnUserList,
    communityActiveId,
    communityDetail,
    communityPositionIds,
    isSettled,
    findAgain,
    findMunityId,
  }
}
