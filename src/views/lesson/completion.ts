// When a frame of a lesson is complete.
import type { LessonFrame, LessonJob } from '@/components/lesson/types'

const PENDING = 2

// Jobs of other kinds never hold a frame back.
const TRACKED_KINDS = new Set(['1205', '1216', '1711', '1712', '1713', '1714', '1715', '1717'])

export const isTracked = ({ toolbarCode }: LessonJob) => TRACKED_KINDS.has(String(toolbarCode))

/** All that the learner can complete in the frame is done; a frame without jobs has nothing to complete. */
export function isFrameComplete(frame: LessonFrame | undefined): boolean {
  const jobs = frame?.sections.flatMap((section) => section.jobs ?? []) ?? []
  return jobs.length > 0 && !jobs.some((job) => isTracked(job) && job.isFinish === PENDING)
}
