import { CampusCoursetopics } from '@/core/paths'
import { pageObject, sendStatement, TYPES, VERBS } from '@/core/xapi'

/** The learner has voted, taken a side or called others to do so. */
export const tellParticipation = (themeId: string) =>
  sendStatement({
    verb: VERBS.participate,
    object: pageObject(CampusCoursetopics, { themeId, id: themeId }),
    objectType: TYPES.communityTheme,
    objectNameCN: '',
    objectDescriptionsCN: '',
  })
