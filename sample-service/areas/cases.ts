// Colleagues' cases: their lists, their pages and the answers to their questions.
import type { CaseTopic, PersonalCase } from '../../src/components/cases/types'
import { defineArea, fail, found, newId, personOf, ResultCode, showFeed } from '../area'

const CAMPUS = '/v2/operation/campus'
const STUDY = '/v2/c/study'

const OWN = 2
const CASE_POST = 32

export default defineArea((service) => {
  const { cases, posts } = service.data
  // Adds the id of the case to the places of each post that refers to one, so that the count in
  // showCase and the comment list of a case can find it there. Only posts present during this
  // setup are covered.
  for (const post of posts) {
    const { lcaseId } = post.finalResourcesInfo?.tramxCase ?? {}
    if (lcaseId) post.places.push(lcaseId)
  }

  // Adds the author's name and picture and the number of answers to a stored case. Posts under
  // another post don't count: of 3 posts in the case, one of them a reply, UGCNum is 2.
  const showCase = (record: PersonalCase) => {
    const { avatar: authorAvatar, displayName: authorRealname } = personOf(service, record.authorId!)
    const answers = posts.filter(({ places, rootUgcId }) => !rootUgcId && places.includes(record.lcaseId!))
    return { ...record, authorAvatar, authorRealname, UGCNum: answers.length }
  }
  const findCase = (lcaseId: string) => cases.find((record) => record.lcaseId === lcaseId)

  service.get(`${CAMPUS}/caseList`, () => cases.map(showCase))
  service.get(`${CAMPUS}/casePageList`, (call) => {
    const { userId } = call.user
    const isOwn = call.number('filterType') === OWN
    return call.page(
      cases.filter(({ authorId }) => !isOwn || authorId === userId),
      showCase,
    )
  })
  service.get(`${STUDY}/caseDetail`, (call) => showCase(found(findCase(call.text('lcaseId')))))
  service.get(`${STUDY}/caseTopicCommentList`, (call) =>
    showFeed(service, call, ({ places }) => places.includes(call.text('lcaseId'))),
  )
  // Unlike the list of the same name above, this one isn't tied to a case: it takes the posts of
  // type 32 from all of them.
  service.get(`${CAMPUS}/caseTopicCommentList`, (call) =>
    showFeed(service, call, ({ type }) => type === CASE_POST),
  )

  // Topics get new ids and the numbers 1, 2, 3 in the order sent. This happens at each save, so a
  // topic doesn't keep its id after an edit.
  const numbered = (topics: CaseTopic[]) =>
    topics.map(({ content }, i) => ({ lctId: newId(), sort: i + 1, content }))
  service.post(`${STUDY}/caseSave`, (call) => {
    if (!call.text('casename')) throw fail(ResultCode.INPUT_MISSING)
    const record = {
      ...(call.params as PersonalCase),
      topicList: numbered(call.list<CaseTopic>('topicList')),
    }
    const known = findCase(call.text('lcaseId'))
    // An edit is merged into the stored record: fields that weren't sent keep their values, while
    // the topics are replaced as a whole.
    if (known) return Object.assign(known, record).lcaseId
    const lcaseId = newId()
    // The new id and the caller's userId come after the record, so values sent under those names
    // can't take their place.
    cases.unshift({ ...record, lcaseId, authorId: call.user.userId })
    return lcaseId
  })
})
