// The learning-record service: keeps the statements that it is sent.
import type { XapiActor, XapiStatement } from '../../src/core/service/xapi'
import type { LearnHistoryPage } from '../../src/views/home/history/api'
import { ToolbarCode } from '../../src/core/service/kinds'
import { finish } from '../finish'
import { cover, defineArea } from '../area'
import { findLesson, studiedDays } from '../learning'

type Statement = XapiActor & XapiStatement

/** On a page of the history */
const DAYS = 2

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

  service.xapi.get('/v1/front/learnHistory', (call): LearnHistoryPage => {
    const page = call.number('page') || 1
    const days = studiedDays(service, call.text('userId'))
    const items = days.slice(DAYS * (page - 1), DAYS * page).map(({ dateString, lessons }) => ({
      date: dateString,
      items: lessons.map((code) => ({
        type: ToolbarCode.Lesson,
        code,
        versionId: '1',
        ossImage: cover(code),
        name: findLesson(service, code)?.name,
      })),
    }))
    return { items, isNext: days.length > DAYS * page, page }
  })
})
