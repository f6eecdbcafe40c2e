// Saving lessons and tools, and sharing them and everything else.
import type { CoLearningState } from '../../src/views/lesson/api'
import { ToolbarCode } from '../../src/core/service/kinds'
import { type Call, defineArea, fail, now, ResultCode } from '../area'

const LEARNING = '/v2/user/learning'

export default defineArea((service) => {
  const { savedLessons, collected, tools, sharePoints, paidLessons, shares } = service.data

  function saveTool(call: Call) {
    const { userId } = call.user
    const [toolExtId, lessonExtId] = [call.text('oneId'), call.text('lessonExtId')]
    const place = collected.findIndex(
      (one) => one.userId === userId && one.sourceData?.toolExtId === toolExtId,
    )
    if (place >= 0) {
      collected.splice(place, 1)
      return { status: 2 }
    }
    const {
      name,
      description,
      avatar: cover,
    } = tools.find(({ toolExtModel }) => toolExtModel.toolExtId === toolExtId)?.toolExtModel ?? {}
    const sourceData = { toolExtId, name, description, cover }
    collected.unshift({ userId, type: ToolbarCode.Tool, addTime: now(), lessonExtId, sourceData })
    return { status: 1 }
  }

  service.post(`${LEARNING}/collect`, (call) => {
    if (call.number('type') === ToolbarCode.Tool) return saveTool(call)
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
