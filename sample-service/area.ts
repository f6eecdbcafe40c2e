// What an area of the sample service is made of, in one import. index.ts says how to add one.
//
// | | |
// | --- | --- |
// | `call` | the parameters (`text`, `number`, `list`), the user, the asked `page` of rows, the user's `own` rows |
// | `fail`, `found` | refusals, by the codes that the app knows (`ResultCode`) |
// | `inLang({ zh, en })` | a text in both languages; each reply shows the caller's |
// | `day`, `now`, `newId`, `cover`, `card`, `badge`, `icon` | times near today, ids, drawn pictures |
// | `everyoneIn`, `personOf` | the people as they are now: some register or leave while the service runs |
// | `searchPeople`, `searchOthers` | whom a search finds, among these people or all but the caller |
// | `lin`, `wang`, `newcomer` | people; the newcomer has done nothing yet |
// | `showFeed`, `showPost`, `newPost` | posts, as their viewer gets them, and new ones |
// | `positionsOf` | what the user may do with other people's posts, and in camps |
// | `withFullAddresses` | a record whose files can be opened |
// | `notify` | a message to somebody about what the user did or asks |
// | `checkCode`, `takeCode` | one-time codes |
// | `itemWith`, `ownPart` | an item of a lesson by its members, and what of it is the learner's own |
//
// Uploaded files need nothing: `areas/storage.ts` signs and takes them, and records hold their addresses.
export { ResultCode } from '../src/core/service/resultCodes'
export { fail, found, type Call } from './call'
export { giverOf } from './data/posts'
export { lin, NAMELESS, newcomer, wang, type Person } from './data/people'
export { everyoneIn, knownIn, personOf, searchOthers, searchPeople } from './everyone'
export { figuresOf, newPost, showFeed, showPost, withFullAddresses } from './feed'
export { itemWith, ownPart } from './lessonItems'
export { notify, Tab } from './notify'
export { checkCode, takeCode } from './oneTimeCodes'
export { positionsOf } from './positions'
export { defineArea, type Route } from './service'
export { badge, card, cover, day, icon, inLang, newId, now, past, textIn, toJson, type Lang } from './values'
