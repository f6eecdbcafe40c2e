// How others are invited to a sub-discussion.
import * as paths from '@/core/navigation/paths'
import { forwarded, getXapiActor, TYPES } from '@/core/service/xapi'
import { buildQueryString } from '@/core/texts/query'
import { settings } from '@/platform/settings'
import { invitation } from './seminar'
import type { SeminarQuery } from './source'
import type { UserSeminarRecord } from './types'

/** The address at which the invited accept; `origin` marks links that users copy. */
export function invitationPath({ usId, topicExtId, activityId, planExtId }: SeminarQuery, origin?: 'share') {
  const query = buildQueryString({ usId, topicExtId, activityId, planExtId, origin })
  return paths.TeamActionDiscussInvitation + query
}

/** What the native shells make their picture from. */
export function pictureRequest(record: UserSeminarRecord, query: SeminarQuery) {
  const { seminarId, title, intro, startTime, endTime, address, demand } = record
  const param = invitationPath(query)
  const link = `${invitation()} ${settings.H5_BASE_URL}${param}`
  return {
    ...{ seminarId, usId: query.usId, param, title, intro, startTime, endTime, address, demand, link },
    xapi: { ...getXapiActor(), ...forwarded(link, TYPES.category, title, intro) },
  }
}
