import * as paths from '@/core/navigation/paths'

/** How a learner stands to a camp in a list. */
export interface CampEntry {
  activityId?: string
  /** 1: a member */
  isSignUp?: number
  /** 2: may look around all the same. */
  hasSign?: number
}

/** Members see the camp, others its sign-up. */
export function campScreen({ activityId, isSignUp, hasSign }: CampEntry) {
  return { path: isSignUp === 1 || hasSign === 2 ? paths.Activity : paths.SignUp, query: { activityId } }
}
