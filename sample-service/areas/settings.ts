// The companies of a learner, the end of an account, and the help centre.
import { defineArea, found, textIn } from '../area'

const MANAGER = 2
const HAS_ROLES = 1
const IS_FREE = 2

export default defineArea((service) => {
  const { crowd, people, questionCategories, questions, tenants } = service.data

  service.get('/v2/user/account/enterpriseList', ({ user }) =>
    tenants
      .filter(({ userIds }) => userIds.includes(user.userId))
      .map(({ enterpriseId, enterpriseName }) => ({ enterpriseId, enterpriseName })),
  )

  service.get('/v2/user/account/unRegisterCheck', ({ user }) =>
    user.munityRole?.roleType === MANAGER ? HAS_ROLES : IS_FREE,
  )
  service.post('/v2/user/account/unRegister', ({ user, token }) => {
    const person = found(people.find(({ userId }) => userId === user.userId))
    people.splice(people.indexOf(person), 1)
    // Plans, posts and groups go on naming who has left.
    crowd.push(person)
    service.signOut(token)
  })

  service.get('/v2/user/qa/questionCategoryList', () => questionCategories)
  service.get('/v2/user/qa/questionTitleList', (call) =>
    call.page(questions.filter(({ categoryId }) => categoryId === call.number('categoryId'))),
  )
  service.get('/v2/user/qa/questionSearchList', (call) => {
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
