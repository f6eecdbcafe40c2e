// The sample service: what the app needs of its servers, on one port and in memory, with believable data.
//
// To add an area:
// 1. `areas/NAME.ts` holds its routes, by the paths that the app calls; `area.ts` lists what they are made of:
//
//      import { defineArea, fail, newId, ResultCode } from '../area'
//
//      export default defineArea((service) => {
//        const { notes } = service.data
//        service.get('/v2/notes/list', (call) => call.page(call.own(notes)))
//        service.post('/v2/notes/save', (call) => {
//          if (!call.text('title')) throw fail(ResultCode.INPUT_MISSING)
//          notes.unshift({ id: newId(), userId: call.user.userId, title: call.text('title') })
//        })
//      })
//
//    What a route returns is the reply's `data`; the data itself is the state, so change it in place.
//    A guest gets a 401 from every path that is not on the app's list of public ones; `{ isPublic: true }`
//    behind a route opens it all the same.
// 2. `data/NAME.ts` holds its records as plain constants with the app's own types, in one exported object:
//    `export const notesData = { notes: [...] as Note[] }`.
// 3. Each has its line in the `index.ts` of its folder.
import * as areas from './areas/index'
import * as data from './data/index'
import { SampleService } from './service'

/** A service of its own, with its own copy of the data. `pages` is the folder of the built app. */
export const createSampleService = ({ pages }: { pages?: string } = {}) =>
  new SampleService(data, areas, pages)
