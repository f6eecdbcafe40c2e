// The sample service: what the app needs of its servers, on one port and in memory, with believable data.
//
// To add an area:
// 1. `areas/NAME.ts` holds its routes, by the paths that the app calls:
//
//      import { defineArea, fail } from '../service'
//
//      export default defineArea((service) => {
//        const { notes } = service.data
//        service.get('/v2/notes/list', (call) => call.page(notes.filter((note) => note.owner === call.user.userId)))
//        service.post('/v2/notes/save', (call) => {
//          if (!call.text('title')) throw fail(10002, 'A note needs a title')
//          notes.unshift({ id: newId(), owner: call.user.userId, title: call.text('title') })
//        })
//      })
//
//    What a route returns is the reply's `data`; the data itself is the state, so change it in place.
//    A guest gets a 401 from every path that is not on the app's list of public ones; `{ isPublic: true }`
//    behind a route opens it all the same.
// 2. `data/NAME.ts` holds its records as plain constants with the app's own types, in one exported object
//    (`export const notesData = { notes: [...] as Note[] }`). Texts in both languages: `inLang({ zh, en })`;
//    people: import them from `data/people.ts`; times, ids and pictures: `values.ts`.
// 3. Add both to the two lists below.
import campus from './areas/campus'
import codes from './areas/codes'
import create from './areas/create'
import lessons from './areas/lessons'
import mentor from './areas/mentor'
import mentorAvatar from './areas/mentorAvatar'
import media from './areas/media'
import mentorSpeech from './areas/mentorSpeech'
import posts from './areas/posts'
import shell from './areas/shell'
import signin from './areas/signin'
import sso from './areas/sso'
import storage from './areas/storage'
import today from './areas/today'
import xapi from './areas/xapi'
import { campusData } from './data/campus'
import { createData } from './data/create'
import { lessonsData } from './data/lessons'
import { mentorData } from './data/mentor'
import { messagesData } from './data/messages'
import { peopleData } from './data/people'
import { postsData } from './data/posts'
import { shellData } from './data/shell'
import { todayData } from './data/today'
import { SampleService } from './service'

// `storage` answers for whatever is left of its host, so others with files there come before it.
const areas = [
  signin,
  codes,
  sso,
  shell,
  media,
  mentorSpeech,
  storage,
  xapi,
  posts,
  create,
  lessons,
  mentor,
  mentorAvatar,
  today,
  campus,
]

const sampleData = {
  ...peopleData,
  ...messagesData,
  ...shellData,
  ...postsData,
  ...createData,
  ...lessonsData,
  ...mentorData,
  ...todayData,
  ...campusData,
}

export type SampleData = typeof sampleData

/** A service of its own, with its own copy of the data. `pages` is the folder of the built app. */
export function createSampleService(options: { pages?: string } = {}): SampleService {
  return new SampleService(structuredClone(sampleData), areas, options.pages)
}
