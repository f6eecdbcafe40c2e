import { pageObject, sendStatement, TYPES, VERBS } from '@/core/xapi'

/** The learner has taken part in a community's topic, team or debate; `path` is that of its page. */
export const tellParticipation = (path: string, themeId: string) =>
  sendStatement({
    verb: VERBS.participate,
    object: pageObject(path, { themeId, id: themeId }),
    objectType: TYPES.communityTheme,
    objectNameCN: '',
    objectDescriptionsCN: '',
  })
