import type { RouteLocationNormalized } from 'vue-router'
import * as paths from '@/core/navigation/paths'

/**
 * Leads a link to an earlier attempt to its own screen. That takes the place of the assessment's entry in the
 * browser's history, where that is there already.
 */
export const passToHistory = ({ query, hash, fullPath }: RouteLocationNormalized) =>
  !query.replyId || {
    path: paths.SkillAssessmentHistoryDetail,
    query,
    hash,
    replace: location.hash === `#${fullPath}`,
  }
