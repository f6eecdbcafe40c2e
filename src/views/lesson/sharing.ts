// What goes out when a learner shares a lesson: a link that passes through the landing page, or an invitation to
// colleagues, which leads them through the check of their company.
import { lessonStatement } from '@/components/lesson/lessonStatement'
import type { LessonDetail } from '@/components/lesson/types'
import type { Shared } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { getXapiActor } from '@/core/service/xapi'
import { readUserInfo } from '@/core/session/session'
import { t } from '@/i18n'
import type { CoLearningState } from './api'
import type { LessonPageQuery } from './lessonRecord'

export interface SharedLesson {
  lesson: LessonDetail
  query: LessonPageQuery
  /** Tells the service whose link was opened. */
  clickId: string
}

export const countedLesson = ({ lesson, clickId }: SharedLesson) => ({
  toolbarCode: ToolbarCode.Lesson,
  id: lesson.lessonExtId,
  clickId,
})

export function regularShare(shared: SharedLesson): Shared {
  const { code, versionId, abilityPathId } = shared.query
  const query = { code, versionId, abilityPathId }
  return {
    path: paths.Lesson,
    query,
    copiedQuery: { ...query, origin: 'share' },
    counted: countedLesson(shared),
    card: lessonCard(shared),
    feishuCard: { type: FeishuCardType.Lesson, code, versionId },
  }
}

/** Browsers copy it once it is paid. */
export function invitation(shared: SharedLesson, state: CoLearningState, payment: Promise<unknown>): Shared {
  const { code: lessonCode, versionId, abilityPathId } = shared.query
  const { enterpriseId, enterpriseName, userName } = state
  const { userId } = readUserInfo()
  const invites = t('app.invitedyoutolearn', { enterpriseName, userName, lessonName: shared.lesson.name })
  return {
    path: paths.AccountResourceVerify,
    query: { lessonCode, versionId, enterpriseId, userId, abilityPathId },
    // The same in another order.
    copiedQuery: { lessonCode, versionId, enterpriseId, abilityPathId, userId },
    toCopy: (link) => payment.then(() => invites + link),
    card: lessonCard(shared),
  }
}

/** What the native shells show, and know of the lesson. */
function lessonCard({ lesson, query }: SharedLesson): Shared['card'] {
  const { lessonCode, versionId, name, introduction, ossImage, ossImagePc, lessonType, extension } = lesson
  const { topic, planExtension } = extension
  return {
    title: name,
    desc: introduction,
    imgUrl: ossImagePc,
    miniImageUrl: lesson.miniImageUrl,
    xapi: { ...getXapiActor(), ...lessonStatement('forwarded', lesson, query, readUserInfo()) },
    lesson: {
      lessonCode,
      versionId,
      name,
      introduction,
      ossImage,
      ossImagePc,
      lessonType,
      extension: {
        topic: topic && {
          topicExtId: topic.topicExtId,
          topicName: topic.topicName,
          introduction: topic.introduction,
        },
        planExtension,
      },
    },
  }
}
