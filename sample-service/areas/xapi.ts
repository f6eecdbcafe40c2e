// The learning-record service: keeps the statements that it is sent.
import type { XapiActor, XapiStatement } from '../../src/core/service/xapi'
import type { LearnHistoryPage } from '../../src/views/home/history/api'
import { ToolbarCode } from '../../src/core/service/kinds'
import { finish } from '../awards'
import { cover, day, defineArea } from '../area'
import { studiedLessons } from '../learning'

type Statement = XapiActor & XapiStatement

export default defineArea((service) => {
  const { statements } = service.data

  // A sign-up and a page view come whole, as text; everything else field by field.
  service.xapi.post('/v1/xapi/statement', (call) => {
    statements.push(JSON.parse(call.text('xapi')) as Statement)
  })
  service.xapi.post('/v2/xapi/statement', (call) => {
    const statement = call.params as unknown as Statement
    statements.push(statement)
    const { verb, object = '', userId } = statement
    // Links are read outside the app, and videos need no answer.
    const video = verb.endsWith('/play') && /[?&]videoExtId=([^&]+)/.exec(object)?.[1]
    const opened = verb.endsWith('/click') ? object : video
    if (userId && opened) finish(service, userId, opened)
  })

  // Today what was opened since the service runs; then a day for each two lessons, two days on a page
  service.xapi.get('/v1/front/learnHistory', (call): LearnHistoryPage => {
    const page = call.number('page') || 1
    const studied = studiedLessons(service, call.text('userId'))
    const days = Array.from({ length: Math.ceil(studied.length / 2) }, (_, index) => ({
      date: day(-index),
      items: studied.slice(2 * index, 2 * index + 2).map(({ lessonCode, name }) => ({
        type: ToolbarCode.Lesson,
        code: lessonCode,
        versionId: '1',
        ossImage: cover(lessonCode),
        name,
      })),
    }))
    return { items: days.slice(2 * page - 2, 2 * page), isNext: days.length > 2 * page, page }
  })
})
