// The questions, reflections and debates of lessons and camps: their pages, drafts and answers. Votes are in
// `today.ts`, new answers in `posts.ts`, calls in `communityThemes.ts`.
import { defineArea, showFeed } from '../area'
import { answersTo, showTheme } from '../themes'

/**
 * Serves the pages, drafts and answer feeds of course themes and lets the caller follow or leave
 * one. Setup first adds the calls, debates, themes and answers of lessons and units to the shared
 * lists, where the handlers of other areas find them too. The page and its draft both come from
 * showTheme.
 */
const FUTURE = '/v2/operation/communityFuture'

/**
 * These tabs are numbered differently from those of a community's wall: 2 is the called people
 * here, but the viewer's own posts there.
 */
const CALLED = 2
const FOLLOWS = 3
const MINE = 4
const FEATURED = 6
const MENTOR_AHA = 7

export default defineArea((service) => {
  const { calls, courseThemes, debates, follows, posts, themeDrafts, themeFollows } = service.data
  // Meant to run once for the data; a second run would add each of these rows again.
  calls.push(...service.data.themeCalls, ...service.data.unitThemeCalls)
  debates.push(...service.data.courseDebates, ...service.data.unitDebates)
  courseThemes.push(...service.data.unitThemes)
  posts.push(...service.data.themeAnswers, ...service.data.unitThemeAnswers)

  service.get(`${FUTURE}/getThemeDetail`, (call) => showTheme(service, call, call.text('themeId')))
  service.get(
    `${FUTURE}/themeCommentDraftDetail`,
    (call) => showTheme(service, call, call.text('themeId')).draft,
  )

  service.get(`${FUTURE}/themeUgcList`, (call) => {
    const themeId = call.text('oneId')
    const tab = call.number('selectType')
    const side = call.number('sideType')
    const viewer = call.user.userId
    const called = calls.filter(({ id }) => id === themeId).map(({ userId }) => userId)
    // A side of 0 asks for both sides. Otherwise side and tab must both fit: sideType 1 with tab 4
    // gives the viewer's own answers on side 1.
    return showFeed(
      service,
      call,
      ({ places, userId = '', isEssence, sideType, ahaUsers }) =>
        places.includes(themeId) &&
        (!side || sideType === side) &&
        (tab !== MINE || userId === viewer) &&
        (tab !== FOLLOWS || follows.some(({ from, to }) => from === viewer && to === userId)) &&
        (tab !== FEATURED || isEssence === 1) &&
        (tab !== MENTOR_AHA || !!ahaUsers?.some(({ isMentor }) => isMentor === 1)) &&
        (tab !== CALLED || called.includes(userId)),
    )
  })

  service.post(`${FUTURE}/themeCommentDraftSave`, (call) => {
    const themeId = call.text('themeId')
    // The number of answers the caller has so far is kept with the draft, so a higher count later
    // shows that they have answered since.
    const answers = call.own(answersTo(service, themeId)).length
    // Each save adds a row, and earlier drafts of the theme stay in the list.
    themeDrafts.push({ userId: call.user.userId, themeId, comment: call.text('comment'), answers })
  })
  service.post('/v2/user/learning/attentionSave', (call) => {
    const { userId } = call.user
    const themeId = call.text('oneId')
    // Works as a switch: the first request follows the theme, the next one ends it.
    const known = themeFollows.findIndex((one) => one.userId === userId && one.themeId === themeId)
    if (known < 0) themeFollows.push({ userId, themeId })
    else themeFollows.splice(known, 1)
  })
})
