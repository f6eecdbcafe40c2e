// The case seminars of the camps: the group's minutes, who was there, and who takes leave.
import { type Call, defineArea, fail, found, ResultCode, withFullAddresses } from '../area'
import { finish } from '../awards'

const SEMINAR = '/v2/operation/seminar'
const USER_SEMINAR = '/v2/operation/userSeminar'
const YES = 1

export default defineArea((service) => {
  const { caseSeminars, leaveTimes } = service.data

  const seminarOf = (call: Call) =>
    found(
      caseSeminars.find(({ seminarId }) => seminarId === call.text('seminarId')),
      ResultCode.NO_ACCESS,
    )
  const memberOf = (call: Call, id: string) =>
    found(
      seminarOf(call).seminarGroup.find(({ userId }) => userId === id),
      ResultCode.NO_ACCESS,
    )

  service.get(`${SEMINAR}/oneCaseSeminarDetail`, (call) => withFullAddresses(call, seminarOf(call)))
  service.post(`${SEMINAR}/oneCaseSeminarSummarySave`, (call) => {
    memberOf(call, call.user.userId)
    Object.assign(seminarOf(call), {
      seminarSummary: call.text('summary'),
      seminarSummaryFile: call.list('fileList'),
    })
  })

  service.post(`${USER_SEMINAR}/oneCaseAttendSave`, (call) => {
    memberOf(call, call.user.userId)
    if (!seminarOf(call).seminarSummaryFile?.length) throw fail(ResultCode.INPUT_MISSING)
    memberOf(call, call.text('userId')).isFinish = YES
    finish(service, call.text('userId'), call.text('seminarId'))
  })
  service.post(`${USER_SEMINAR}/oneCaseLeaveSave`, (call) => {
    const { userId } = call.user
    const member = memberOf(call, userId)
    if (member.isFinish === YES || !leaveTimes[userId]) throw fail(ResultCode.INPUT_MISSING)
    leaveTimes[userId] -= 1
    Object.assign(member, { isFinish: YES, isLeave: YES })
    finish(service, userId, call.text('seminarId'))
  })
})
