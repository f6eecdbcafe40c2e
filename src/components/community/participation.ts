import * as paths from '@/core/navigation/paths'
import { pageObject, sendStatement, TYPES, VERBS } from '@/core/service/xapi'

const tell = (object: string, objectType: string) =>
  sendStatement({
    verb: VERBS.participate,
    object,
    objectType,
    objectNameCN: '',
    objectDescriptionsCN: '',
  })

/** The learner has taken part in a community's topic, team or debate; `path` is that of its page. */
export const tellParticipation = (path: string, themeId?: string) =>
  tell(pageObject(path, { themeId, id: themeId }), TYPES.communityTheme)

/** The learner has answered a theme of a course, or taken a side in it. */
export const tellAnswer = (themeId: string) =>
  tell(pageObject(paths.Coursetopics, { id: themeId }), TYPES.theme)
