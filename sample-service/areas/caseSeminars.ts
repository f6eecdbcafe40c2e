// The case seminars of the camps: the group's minutes, who was there, and who takes leave.
import { type Call, defineArea, fail, found, ResultCode, withFullAddresses } from '../area'
import { finish } from '../finish'
import { dueOf, pathWith } from '../camps/paths'
import { caseGroupOf } from '../groups'

const SEMINAR = '/v2/operation/seminar'
const USER_SEMINAR = '/v2/operation/userSeminar'
const YES = 1

export default defineArea((service) => {
  const { caseLeaves, caseSeminars, leaveTimes } = service.data

  const seminarOf = (call: Call) =>
    found(
      caseSeminars.find(({ seminarId }) => seminarId === call.text('seminarId')),
      ResultCode.NO_ACCESS,
    )
  // Finds someone in the case group of the seminar that the call names. Some callers use the
  // entry, others call it only so that outsiders are refused before anything is written.
  const memberOf = (call: Call, id: string) =>
    found(
      caseGroupOf(service, seminarOf(call)).find(({ userId }) => userId === id),
      ResultCode.NO_ACCESS,
    )

  service.get(`${SEMINAR}/oneCaseSeminarDetail`, (call) => {
    const seminar = seminarOf(call)
    // The due date comes from the path that contains the seminar. Without a path, endTime is sent
    // as undefined, even if the seminar has one itself.
    const path = pathWith(service, seminar.seminarId)
    return withFullAddresses(call, {
      ...seminar,
      endTime: path && dueOf(service, path),
      seminarGroup: caseGroupOf(service, seminar),
    })
  })
  service.post(`${SEMINAR}/oneCaseSeminarSummarySave`, (call) => {
    memberOf(call, call.user.userId)
    // There is one summary for the whole group: each save replaces both the text and the files,
    // whoever wrote them.
    Object.assign(seminarOf(call), {
      seminarSummary: call.text('summary'),
      seminarSummaryFile: call.list('fileList'),
    })
  })

  service.post(`${USER_SEMINAR}/oneCaseAttendSave`, (call) => {
    memberOf(call, call.user.userId)
    // Attendance needs the minutes first, and an empty file list counts as none. Both the caller
    // and the person named must be in the group, and it is the latter for whom the seminar is
    // finished.
    if (!seminarOf(call).seminarSummaryFile?.length) throw fail(ResultCode.INPUT_MISSING)
    finish(service, memberOf(call, call.text('userId')).userId, call.text('seminarId'))
  })
  service.post(`${USER_SEMINAR}/oneCaseLeaveSave`, (call) => {
    const { userId, isFinish } = memberOf(call, call.user.userId)
    // Refused to those who have finished and to those with no leave left, before anything is
    // changed. This keeps the number from going below 0: with 1 left it becomes 0, and the next
    // attempt stops here.
    if (isFinish === YES || !leaveTimes[userId]) throw fail(ResultCode.INPUT_MISSING)
    leaveTimes[userId] -= 1
    const seminarId = call.text('seminarId')
    caseLeaves.push({ userId, seminarId })
    // Taking leave finishes the seminar for this person just as attending does.
    finish(service, userId, seminarId)
  })
})
