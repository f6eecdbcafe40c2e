// What learners start themselves: topics, debates, teams and actions.
import { type Call, defineArea, fail, newId, now, ResultCode } from '../area'
import { themeRow, type StoredAction, type StoredTheme } from '../data/create'
import { findLesson, topicNameOf } from '../learning'
import { refuseTaken } from '../names'
import { countRow, opensTo, takesPart } from '../themes'

/**
 * Lets learners start topics, debates, teams and actions, and lists them. Topics, debates and
 * teams share `start`, which checks the name, stores the theme with its story and returns the ids
 * under which the other two keep their own records. New themes go into the same list that
 * campThemes filters, so they show at once. Actions are kept apart, and one handler both creates
 * and edits them.
 */
const FUTURE = '/v2/operation/communityFuture'

/** Theme lists number the kinds in their own way; 3 asks for all. */
const KINDS: Record<number, number[] | undefined> = { 2: [1], 4: [3], 5: [2, 4], 6: [5] }
const OWN = 2
const WITH_VIEWER = 3
/**
 * Compared with `sort`, while OWN, also 2, is compared with `type`.
 */
const POPULAR = 2

export default defineArea((service) => {
  const { themes, themeStories, teamStories, actions, debates, debateStories } = service.data

  function start(call: Call, name: string, details: Partial<StoredTheme['theme']>) {
    // Both checks on the name come before anything is stored, so a refused start leaves no trace.
    if (!name) throw fail(ResultCode.INPUT_MISSING)
    refuseTaken(
      name,
      themes.map(({ theme }) => theme.themename),
    )
    const theme = { themeId: newId(), themename: name, ...details }
    const place = { munityId: call.text('munityId'), lessonExtId: call.text('lessonExtId') }
    // Put in front, which keeps the newest first.
    themes.unshift(themeRow(call.user, theme, { ...place, isNew: 1 }))
    themeStories[theme.themeId] = { describes: call.text('describes'), hasCd: 1 }
    // oneId is undefined unless the details brought one, as they do for debates.
    return { themeId: theme.themeId, oneId: theme.oneId }
  }

  service.post(`${FUTURE}/creatTheme`, (call) =>
    start(call, call.text('themename'), { type: call.number('type') || 1 }),
  )
  service.post(`${FUTURE}/createDebateTheme`, (call) => {
    const [title, redSide, blueSide] = ['title', 'redSide', 'blueSide'].map((field) => call.text(field))
    // Made before `start` so that the theme and the debate carry the same oneId, which is the
    // debateId as well. If `start` throws, no debate is stored.
    const oneId = newId()
    const ids = start(call, title!, { type: 2, oneId })
    debates.push({ debateId: oneId, ...ids, title, redSide, blueSide, debateRevote: 2 })
    debateStories[oneId] = { by: call.user, content: call.text('describes'), hasCd: 1 }
    return ids
  })
  service.post(`${FUTURE}/createTeam`, (call) => {
    const ids = start(call, call.text('themename'), { type: 3, coverImg: call.text('coverImg') })
    // Whoever creates the team is its first member.
    teamStories[ids.themeId] = { describes: call.text('describes'), members: [call.user.userId] }
    return ids
  })
  service.get(`${FUTURE}/campThemes`, (call) => {
    // themeType 5 gives kinds 2 and 4. A number not in the table, 3 among them, gives undefined
    // and no limit.
    const kinds = KINDS[call.number('themeType')]
    const [place, lesson] = [call.text('munityId'), call.text('lessonExtId')]
    const { userId: viewer } = call.user
    const owner = call.number('type')
    // A lesson counts before a place: with lessonExtId given, munityId is ignored. With neither,
    // topics of all places pass as far as opensTo lets the caller in.
    const rows = themes
      .filter(
        (row) =>
          (lesson ? row.lessonExtId === lesson : !place || row.munityId === place) &&
          opensTo(call, row) &&
          (!kinds || kinds.includes(Number(row.type))) &&
          call.finds(call.text('themeTitle'), row.theme.themename) &&
          (owner !== OWN || row.userId === viewer) &&
          (owner !== WITH_VIEWER || takesPart(service, viewer, row)),
      )
      .map((row) => countRow(service, row))
    // Sorted after counting and before paging. `rows` is an array of its own, so the order of
    // `themes` stays as it is.
    if (call.number('sort') === POPULAR) rows.sort((a, b) => (b.ugcNum ?? 0) - (a.ugcNum ?? 0))
    return call.page(rows)
  })

  service.post('/v2/user/learning/abilityActionSave', (call) => {
    const { userId } = call.user
    const useActionId = call.text('useActionId')
    // The owner has to match too, so somebody else's action counts as unknown and is refused
    // below. Without an id a new one is made.
    const known = actions.find((action) => action.useActionId === useActionId && action.userId === userId)
    if (useActionId && !known) throw fail(ResultCode.INPUT_MISSING)
    const action: StoredAction = known ?? {
      useActionId: newId(),
      userLessonActionId: newId(),
      addTime: now(),
      userId,
    }
    const fields = ['topicExtId', 'content', 'lessonExtId', 'endTime']
    // All four are written on each save, so an edit has to send the unchanged ones as well.
    Object.assign(action, Object.fromEntries(fields.map((field) => [field, call.text(field)])))
    action.lessonName = findLesson(service, call.text('lessonExtId'))?.name
    action.topicName = topicNameOf(service, call.text('topicExtId'))
    // Unlike the four above, a blank oneId keeps the earlier one.
    action.oneId = call.text('oneId') || action.oneId
    if (!known) actions.unshift(action)
    return action
  })
  service.get('/v2/user/learning/abilityActionList', (call) => {
    // Only the fields the request fills are compared; with none of them the caller gets all their
    // actions.
    const asked = (['topicExtId', 'lessonExtId', 'oneId'] as const).filter((key) => call.text(key))
    return call.page(
      call.own(actions).filter((action) => asked.every((key) => action[key] === call.text(key))),
    )
  })
})
