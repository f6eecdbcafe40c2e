// The message centre: notices with their read marks and receipts, and decisions on who may join. The marks
// themselves are shell.ts's, which shows unread notices on the first tab of the day.
import type { JoinApplyRecord, NoticeContext } from '../../src/views/message/types'
import { type Call, defineArea, fail, found, notify, personOf, ResultCode, Tab } from '../area'
import { letIn } from '../camps/members'
import { showMessage } from '../notify'

const FUTURE = '/v2/operation/communityFuture'

const UNREAD = 2
const PENDING = 2
const APPROVED = 1
const CAMP = 2
/**
 * What a pending application can be turned into.
 */
const DECISIONS = [APPROVED, 3]
const OFFICIAL_TYPES = [151, 152, 153]

export default defineArea((service) => {
  const { messages, applications, memberships, people, receipts, teamStories } = service.data

  // The unread count covers the whole tab, not just the page that is returned.
  const showTab = (call: Call, tab: number) => {
    const rows = call.own(messages).filter((message) => message.tab === tab)
    const page = call.page(rows, (message) => showMessage(service, message))
    return { ...page, unreadCount: rows.filter(({ status }) => status === UNREAD).length }
  }
  service.get(`${FUTURE}/noticeMsg`, (call) => showTab(call, 1))
  service.get(`${FUTURE}/munityMsgPro`, (call) => showTab(call, 2))

  service.get('/v2/operation/campus/checkListMsg', (call) => {
    const rows = call.own(applications)
    return {
      ...call.page(rows, (row): JoinApplyRecord => ({
        ...row,
        userName: personOf(service, row.applicantId).displayName,
      })),
      unreadCount: rows.filter(({ status }) => status === PENDING).length,
    }
  })
  service.post('/v2/operation/community/checkJoinApply', (call) => {
    const application = found(call.own(applications).find(({ cumId }) => cumId === call.text('cumId')))
    const decision = call.number('status')
    // It was decided so on another phone.
    if (application.status === decision) return
    // A decision is final: an approved application can't be refused later, and any status outside
    // the list is turned down.
    if (application.status !== PENDING || !DECISIONS.includes(decision)) throw fail(ResultCode.INPUT_MISSING)
    const { applicantId: userId, oneId = '', name } = application
    application.status = decision
    const isApproved = decision === APPROVED
    // The waiting membership goes whichever way it was decided; a camp's applicant who is approved
    // is then let in below.
    const applied = memberships.findIndex(
      (one) => one.userId === userId && one.activityId === oneId && one.isUnderReview,
    )
    // The check matters: with -1, splice would remove the last membership, which belongs to
    // someone else's case.
    if (applied >= 0) memberships.splice(applied, 1)
    const applicant = people.find((one) => one.userId === userId)
    // Only camps go through letIn, and only for an applicant who is among the known people.
    if (isApproved && applicant && application.type === CAMP) letIn(service, applicant, oneId)
    const team = teamStories[oneId]?.members
    // Someone already in the team isn't added twice. Where there is no team story, team is
    // undefined and the push is skipped.
    if (isApproved && !team?.includes(userId)) team?.push(userId)
    // The applicant hears of both outcomes: 21 when approved, 22 when refused.
    notify(service, userId, Tab.Others, call.user, { type: isApproved ? 21 : 22, name })
  })

  // The detail, its neighbours and the receipt all look here, so a message of another type can't
  // be opened or confirmed through them.
  const officialNotices = (call: Call) =>
    call.own(messages).filter(({ type }) => OFFICIAL_TYPES.includes(type))
  const findNotice = (call: Call) =>
    found(officialNotices(call).find(({ cmumId }) => cmumId === call.text('cmumId')))
  // Notice and person together, so that one person's receipt doesn't mark the notice for others.
  const receiptOf = (call: Call) => `${call.text('cmumId')} ${call.user.userId}`

  service.get(`${FUTURE}/noticDetail`, (call) => ({
    ...findNotice(call),
    studentId: call.user.studentId,
    userCode: 'LY2026',
    receiptStatus: receipts.includes(receiptOf(call)) ? 1 : 2,
  }))
  service.get(`${FUTURE}/noticeContext`, (call): NoticeContext => {
    const notices = officialNotices(call)
    // Looked up by identity, so both calls have to yield the same objects. With the newest at 0,
    // place + 1 is the older neighbour and place - 1 the newer; at either end the index falls
    // outside the list and that neighbour is undefined.
    const place = notices.indexOf(findNotice(call))
    // The newest notice comes first.
    return { messageDetailsVo: notices[place + 1], messageDetailsLastVo: notices[place - 1] }
  })
  service.post(`${FUTURE}/msgReceipt`, (call) => {
    // Called only for its check: if the lookup throws, no receipt is kept.
    findNotice(call)
    // Confirming twice leaves two entries, which the detail doesn't notice, as it only asks
    // whether there is one.
    receipts.push(receiptOf(call))
  })
})
