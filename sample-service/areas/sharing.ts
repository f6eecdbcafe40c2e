// Saving lessons and tools, and sharing them and everything else.
import type { CoLearningState } from '../../src/views/lesson/api'
import { ToolbarCode } from '../../src/core/service/kinds'
import { type Call, cover, defineArea, fail, found, now, ResultCode } from '../area'
import { findLesson } from '../learning'

const LEARNING = '/v2/user/learning'
const ARTICLE = 2

export default defineArea((service) => {
  const { collected, tools, sharePoints, paidLessons, shares } = service.data

  // An unknown tool doesn't fail: the fallback to an empty object leaves just `toolExtId` filled.
  // A lesson, in contrast, goes through `found`.
  function describeTool(toolExtId: string) {
    const tool = tools.find(({ toolExtModel }) => toolExtModel.toolExtId === toolExtId)
    const { name, description, avatar } = tool?.toolExtModel ?? {}
    return { toolExtId, name, description, cover: avatar }
  }
  function describeLesson(lessonExtId: string) {
    const { name, introduction, topic } = found(findLesson(service, lessonExtId))
    const ids = { lessonExtId, lessonCode: lessonExtId, versionId: '1' }
    const texts = { title: name, name, introduction, topicName: topic.topicName }
    return { ...ids, ...texts, cover: cover(lessonExtId) }
  }

  // Works as a switch: the same request saves an item (status 1) and, when sent again, removes it
  // (status 2).
  service.post(`${LEARNING}/collect`, (call) => {
    const { userId } = call.user
    const id = call.text('oneId')
    // `oneId` may be a tool's or a lesson's id, so both are compared. `call.own` has to yield the
    // very objects held in `collected`; with copies, `indexOf` would return -1 and `splice` would
    // drop the last entry instead.
    const known = call
      .own(collected)
      .find(({ sourceData }) => [sourceData?.toolExtId, sourceData?.lessonExtId].includes(id))
    if (known) {
      collected.splice(collected.indexOf(known), 1)
      return { status: 2 }
    }
    const isTool = call.number('type') === ToolbarCode.Tool
    // Articles are recorded under their own type whatever `type` says, while the choice of
    // description below still follows the `type` that was sent.
    const type = call.number('lessonType') === ARTICLE ? ToolbarCode.Article : call.number('type')
    const sourceData = isTool ? describeTool(id) : describeLesson(id)
    // New entries go to the front, which keeps the list with the latest first.
    collected.unshift({ userId, type, addTime: now(), lessonExtId: call.text('lessonExtId'), sourceData })
    return { status: 1 }
  })

  const isPaid = (call: Call) =>
    paidLessons.some(
      ({ userId, lessonCode }) => userId === call.user.userId && lessonCode === call.text('lessonCode'),
    )
  service.get(`${LEARNING}/checkUserShared`, (call): CoLearningState => {
    const { userId, displayName } = call.user
    // `isShared` is 1 once the caller has paid for this lesson, else 2. `userName` stands after
    // the spread of the company so that a field of that name there can't replace it.
    return {
      isShared: isPaid(call) ? 1 : 2,
      sharePoint: sharePoints[userId] ?? 0,
      ...call.company,
      userName: displayName,
      shareUser: 2,
    }
  })
  service.post(`${LEARNING}/resourcesShare`, (call) => {
    const { userId } = call.user
    // A missing balance and a balance of 0 are refused alike, so the count can't fall below zero:
    // with 1 point, the first call leaves 0 and records the lesson, and the second one throws
    // before anything changes.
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
