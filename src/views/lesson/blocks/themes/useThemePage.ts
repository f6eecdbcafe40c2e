import { useRouter } from 'vue-router'
import type { LessonItem } from '@/components/lesson/types'
import * as paths from '@/core/navigation/paths'
import { useLesson } from '../../lessonRecord'

/** Opens the page with everybody's answers to a theme of the lesson; from there a link leads back to the item. */
export function useThemePage() {
  const lesson = useLesson()
  const router = useRouter()
  return (themeId: string, { lessonWorkshopId: lWsId }: LessonItem) => {
    const { code, versionId } = lesson.query
    const lFId = lesson.lessonDetail?.content.lessonFrameId
    void router.push({ path: paths.Coursetopics, query: { themeId, code, versionId, lFId, lWsId } })
  }
}
