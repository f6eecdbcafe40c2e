import { openVideo, type VideoQuery } from '@/core/links/open'
import { useLesson } from '../../lessonRecord'

/** Opens a video of the lesson on a page of its own. */
export function useLessonVideo() {
  const lesson = useLesson()
  return (video: VideoQuery) => {
    const { code, versionId } = lesson.query
    openVideo({ ...video, code, versionId, lessonExtId: lesson.lessonDetail?.lessonExtId })
  }
}
