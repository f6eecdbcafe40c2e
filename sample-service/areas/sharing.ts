// Saving lessons, and sharing them and everything else.
import type { CoLearningState } from '../../src/views/lesson/api'
import { type Call, defineArea, fail, ResultCode } from '../area'

const LEARNING = '/v2/user/learning'

export default defineArea((service) => {
  const { savedLessons, sharePoints, paidLessons, shares } = service.data

  service.post(`${LEARNING}/collect`, (call) => {
    const saved = { userId: call.user.userId, lessonExtId: call.text('oneId') }
    const place = savedLessons.findIndex(
      ({ userId, lessonExtId }) => userId === saved.userId && lessonExtId === saved.lessonExtId,
    )
    if (place < 0) savedLessons.push(saved)
    else savedLessons.splice(place, 1)
    return { status: place < 0 ? 1 : 2 }
  })

  const isPaid = (call: Call) =>
    paidLessons.some(
      ({ userId, lessonCode }) => userId === call.user.userId && lessonCode === call.text('lessonCode'),
    )
  service.get(`${LEARNING}/checkUserShared`, (call): CoLearningState => {
    const { userId, enterpriseId, enterpriseName, displayName } = call.user
    return {
      isShared: isPaid(call) ? 1 : 2,
      sharePoint: sharePoints[userId] ?? 0,
      enterpriseId,
      enterpriseName,
      userName: displayName,
      shareUser: 2,
    }
  })
  service.post(`${LEARNING}/resourcesShare`, (call) => {
    const { userId } = call.user
    if (!sharePoints[userId]) throw fail(ResultCode.INPUT_MISSING, 'No points left')
    sharePoints[userId] -= 1
    paidLessons.push({ userId, lessonCode: call.text('lessonCode') })
  })

  service.post('/v2/shareFoothold/clickRecord', (call) => {
    shares.push({
      toolbarCode: call.number('toolbarCode'),
      oneExtId: call.text('oneExtId'),
      shareClickId: call.text('shareClickId'),
    })
  })
  service.post('/v2/user/learning/shareCardData', () => ({ content: {} }))
})
