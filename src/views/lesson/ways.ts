// Ways out of a lesson that end its learning time.
import type { LessonTopic } from '@/components/lesson/types'
import { openInstead, openTopic } from '@/core/links/open'
import * as paths from '@/core/navigation/paths'
import { endPageStay } from '@/core/page/pageStay'
import { keepScreen } from '@/core/session/writing'

interface LessonAddress {
  code: string | undefined
  versionId: string | undefined
  abilityPathId?: string
}

/** Opens another lesson in place of this one. Who comes back goes on with what they were writing. */
export function moveToLesson(address: LessonAddress): void {
  endPageStay()
  keepScreen()
  openInstead(paths.Lesson, { ...address })
}

export function toTopicPage({ topicExtId, type }: LessonTopic): void {
  openTopic({ topicExtId, topicType: type })
  endPageStay()
}
