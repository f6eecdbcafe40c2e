// The companies of a learner, the end of an account, and the help centre.
import { defineArea, found, NAMELESS, textIn } from '../area'

const MANAGER = 2
const HAS_ROLES = 1
const IS_FREE = 2
const TEAM = 3

/** What is left of a person who has closed the account. */
const NOBODY = {
  ...{ displayName: NAMELESS, realname: NAMELESS, userName: '', avatar: '', department: '', position: '' },
  ...{ enterpriseUserId: '', enterpriseName: '', studentId: '', phone: '', email: '' },
}

/**
 * Empties the array and refills it in place instead of returning a new one, because other code
 * reaches the same array through `service.data`. With rows [a, b, c] and b gone, the filter yields
 * [a, c] before `splice` clears the original, so nothing is lost in between.
 */
function removeFrom<Row>(rows: Row[], isGone: (row: Row) => boolean): void {
  rows.splice(0, rows.length, ...rows.filter((row) => !isGone(row)))
}

export default defineArea((service) => {
  const {
    applications,
    blocks,
    campGroups,
    classes,
    follows,
    formerPeople,
    hiddenThemes,
    memberships,
    people,
    posts,
    questionCategories,
    questions,
    tenants,
    themes,
  } = service.data

  service.get('/v2/user/account/enterpriseList', ({ user }) =>
    tenants
      .filter(({ userIds }) => userIds.includes(user.userId))
      .map(({ enterpriseId, enterpriseName }) => ({ enterpriseId, enterpriseName })),
  )

  service.get('/v2/user/account/unRegisterCheck', (call) => {
    const { userId, munityRole } = call.user
    // One hit is enough: the manager role, an own theme of type 2 whether hidden or not, or the
    // first place in a class or camp group. The order of `userIds` therefore carries meaning:
    // index 0 is the leader, later entries are plain members.
    const leads =
      munityRole?.roleType === MANAGER ||
      call.own([...themes, ...hiddenThemes]).some(({ theme }) => theme.type === TEAM) ||
      [...classes, ...campGroups].some(({ userIds }) => userIds[0] === userId)
    return leads ? HAS_ROLES : IS_FREE
  })
  service.post('/v2/user/account/unRegister', (call) => {
    const person = found(people.find(({ userId }) => userId === call.user.userId))
    // Compares with `person.userId`, which stays valid to the end of the handler because `NOBODY`
    // has no `userId` to overwrite it with.
    const isThem = (id: string | undefined) => id === person.userId
    people.splice(people.indexOf(person), 1)
    service.signOutEverywhere(person)
    // A relation goes when the person stands at either end of it, so neither their own follows and
    // blocks nor those aimed at them remain.
    for (const relations of [follows, blocks])
      removeFrom(relations, ({ from, to }) => isThem(from) || isThem(to))
    removeFrom(applications, ({ applicantId }) => isThem(applicantId))
    removeFrom(memberships, ({ userId }) => isThem(userId))
    // The outer array is a throwaway, but `userIds` is the stored list of each group, so the
    // removal reaches the data. If the first member goes, the next one moves up to index 0.
    for (const { userIds } of [...classes, ...campGroups]) removeFrom(userIds, isThem)
    // What was done with a team names its writer in the text.
    for (const { userId, finalResourcesInfo: { userThemeAction } = {} } of posts)
      if (isThem(userId) && userThemeAction) Object.assign(userThemeAction, { name: '', job: '' })
    // Posts, plans and teams still know that there was somebody.
    formerPeople.push(Object.assign(person, NOBODY))
  })

  service.get('/v2/user/qa/questionCategoryList', () => questionCategories)
  service.get('/v2/user/qa/questionTitleList', (call) =>
    call.page(questions.filter(({ categoryId }) => categoryId === call.number('categoryId'))),
  )
  service.get('/v2/user/qa/questionSearchList', (call) => {
    // Both sides are lowercased, so case doesn't matter. An empty keyword matches each question,
    // since any string includes the empty one.
    const keyword = call.text('keyword').toLowerCase()
    return call.page(
      questions.filter(({ question }) =>
        textIn(call.lang, question ?? '')
          .toLowerCase()
          .includes(keyword),
      ),
    )
  })
  service.get('/v2/user/qa/questionDetail', (call) =>
    found(questions.find(({ questionId }) => questionId === call.text('questionId'))),
  )
})
