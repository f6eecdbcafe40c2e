import { shallowRef } from 'vue'
import { getMunityByResources } from '@/components/lesson/api'
import type { ResourceCommunity } from '@/components/lesson/types'
import { sourceContext, type SeminarQuery } from './source'

/** The community of the topic or camp that a seminar belongs to: its wall waits for it. */
export function useSourceCommunity(query: SeminarQuery) {
  const { sourceType, sourceExtId = '' } = sourceContext(query)
  const community = shallowRef<ResourceCommunity>()

  async function loadCommunity() {
    community.value = await getMunityByResources({ sourceType, resourcesExtId: sourceExtId })
  }
  return { community, loadCommunity }
}
