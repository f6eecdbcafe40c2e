import { onScopeDispose } from 'vue'
import type { LessonRecord } from './lessonRecord'

const FIRST_ITEMS = 8
const GROWTH = 6
const SETTLED_MS = 500

/**
 * Draws the first screen of a frame at once and more with each picture after that, so that a long lesson can
 * be read before it is whole. Until it has settled, the browser skips what is off the screen.
 */
export function useGradualDrawing(getLesson: () => LessonRecord) {
  let picture = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function stop() {
    cancelAnimationFrame(picture)
    clearTimeout(timer)
  }
  onScopeDispose(stop)

  function drawMore() {
    const lesson = getLesson()
    const sections = lesson.lessonDetail?.content.sections ?? []
    const total = sections.reduce((sum, { content }) => sum + content.length, 0)
    if (lesson.drawnItems < total) {
      lesson.drawnItems *= GROWTH
      picture = requestAnimationFrame(drawMore)
    } else {
      lesson.isWhole = true
      timer = setTimeout(() => (lesson.drawnItems = Infinity), SETTLED_MS)
    }
  }

  function start() {
    stop()
    const lesson = getLesson()
    lesson.isWhole = false
    lesson.drawnItems = FIRST_ITEMS
    picture = requestAnimationFrame(drawMore)
  }

  return { start }
}
