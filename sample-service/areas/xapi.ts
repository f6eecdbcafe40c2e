// The learning-record service: keeps the statements that it is sent.
import type { XapiActor, XapiStatement } from '../../src/core/xapi'
import { defineArea } from '../area'

type Statement = XapiActor & XapiStatement

export default defineArea((service) => {
  const { statements } = service.data

  // A sign-up and a page view come whole, as text; everything else field by field.
  service.xapi.post('/v1/xapi/statement', (call) => {
    statements.push(JSON.parse(call.text('xapi')) as Statement)
  })
  service.xapi.post('/v2/xapi/statement', (call) => {
    statements.push(call.params as unknown as Statement)
  })
})
