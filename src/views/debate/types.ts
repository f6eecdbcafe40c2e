import type { CourseTheme } from '@/components/debate/types'

/** A debate that somebody has started on the campus, as its own page reads it. */
export interface CampusDebate extends CourseTheme {
  userInfo?: CourseTheme['userInfo'] & { studentId?: string }
  /** Who started it. */
  userId?: string
  activityName?: string
  isAnonymous?: number
  enterpriseId?: string
  theme?: { enterpriseId?: string }
}
