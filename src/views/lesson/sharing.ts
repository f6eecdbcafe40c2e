// What goes out when a learner shares a lesson: a link that passes through the landing page, or an invitation to
// colleagues, which leads them through the check of their company.
import { lessonStatement } from '@/components/lesson/lessonStatement'
import type { LessonDetail } from '@/components/lesson/types'
import { buildShareLink, type SharePayload } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { getXapiActor, pageObject } from '@/core/service/xapi'
import { readUserInfo } from '@/core/session/session'
import { buildQueryString } from '@/core/texts/query'
import { t } from '@/i18n'
import type { CoLearningState } from './api'
import type { LessonPageQuery } from './lessonRecord'

export interface SharedLesson {
  lesson: LessonDetail
  query: LessonPageQuery
  /** Tells the service whose link was opened. */
  clickId: string
}

export function regularLink({ query, clickId }: SharedLesson, origin?: 'share'): string {
  const { code, versionId, abilityPathId } = query
  return buildShareLink(paths.Lesson + buildQueryString({ code, versionId, abilityPathId, origin }), clickId)
}

/** The text that browsers copy; it ends in the link. */
export function invitationText({ lesson, query }: SharedLesson, state: CoLearningState): string {
  const { enterpriseId, enterpriseName, userName } = state
  const link = pageObject(paths.AccountResourceVerify, {
    lessonCode: query.code,
    versionId: query.versionId,
    enterpriseId,
    abilityPathId: query.abilityPathId,
    userId: readUserInfo().userId,
  })
  return t('app.invitedyoutolearn', { enterpriseName, userName, lessonName: lesson.name }) + link
}

/** What the native shells share; with a `state` it is an invitation. */
export function sharePayload(shared: SharedLesson, state?: CoLearningState): SharePayload {
  const { lesson, query } = shared
  const { lessonCode, versionId, name, introduction, ossImage, ossImagePc, lessonType, extension } = lesson
  const { topic, planExtension } = extension
  const user = readUserInfo()
  const invitationLink = () =>
    pageObject(paths.AccountResourceVerify, {
      lessonCode: query.code,
      versionId: query.versionId,
      enterpriseId: state?.enterpriseId,
      userId: user.userId,
      abilityPathId: query.abilityPathId,
    })
  return {
    title: name ?? '',
    desc: introduction ?? '',
    link: state ? invitationLink() : regularLink(shared),
    imgUrl: ossImagePc ?? '',
    miniImageUrl: lesson.miniImageUrl,
    xapi: { ...getXapiActor(), ...lessonStatement('forwarded', lesson, query, user) },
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
