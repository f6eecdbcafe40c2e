// How others are invited to a sub-discussion.
import type { SeminarQuery } from '@/components/seminar/source'
import { TeamActionDiscussInvitation } from '@/core/paths'
import { settings } from '@/core/settings'
import { buildQueryString } from '@/core/utils'
import { getXapiActor, TYPES, VERBS } from '@/core/xapi'
import { invitation } from './seminar'
import type { UserSeminarRecord } from './types'

/** The address at which the invited accept; `origin` marks links that users copy. */
export function invitationPath({ usId, topicExtId, activityId, planExtId }: SeminarQuery, origin?: 'share') {
  const query = buildQueryString({ usId, topicExtId, activityId, planExtId, origin })
  return TeamActionDiscussInvitation + query
}

/** What the native shells make their picture from. */
export function pictureRequest(record: UserSeminarRecord, query: SeminarQuery) {
  const { seminarId, title, intro, startTime, endTime, address, demand } = record
  const param = invitationPath(query)
  const link = `${invitation()} ${settings.H5_BASE_URL}${param}`
  return {
    ...{ seminarId, usId: query.usId, param, title, intro, startTime, endTime, address, demand, link },
    xapi: {
      ...getXapiActor(),
      verb: VERBS.forwarded,
      object: link,
      objectType: TYPES.category,
      objectNameCN: title,
      objectDescriptionsCN: intro,
    },
  }
}
