// Seminars: their pages, and starting, planning and ending the sub-discussions in which they are held.
import type { AttachedFile } from '../../src/components/post/types'
import {
  NO,
  QuestionType,
  YES,
  type SeminarFeedback,
  type SeminarFeedbackAnswer,
  type SeminarRecord,
  type UserSeminarListItem,
  type UserSeminarRecord,
} from '../../src/views/seminars/types'
import {
  type Call,
  card,
  defineArea,
  fail,
  found,
  inLang,
  newId,
  notify,
  now,
  personOf,
  ResultCode,
  searchOthers,
  showFeed,
  Tab,
  textIn,
} from '../area'
import { tenant } from '../data/people'
import {
  discussionMessage,
  newMember,
  newSubDiscussion,
  type StoredSeminar,
  type StoredSubDiscussion,
} from '../data/seminars'
import { finish } from '../finish'

const SEMINAR = '/v2/operation/seminar'
const USER_SEMINAR = '/v2/operation/userSeminar'
/**
 * Used for two fields of showSub: the state of the seminar's deadline and whether the viewer can
 * still join.
 */
const CLOSED = 2
const CALLED_OFF = 2

const OVER = inLang({ zh: '研讨已截止', en: 'The seminar is over' })

const yesNo = (is: boolean) => (is ? YES : NO)
/**
 * Rounds to one decimal: 4, 5 and 5 give 4.7. An empty list gives 0, as reduce without a starting
 * value would throw on it.
 */
const average = (numbers: number[]) =>
  numbers.length ? Math.round((10 * numbers.reduce((sum, one) => sum + one)) / numbers.length) / 10 : 0
/**
 * Only ratings count; a written answer would become NaN and spoil the average.
 */
const scoreOf = (answers: SeminarFeedbackAnswer[]) =>
  average(answers.filter(({ type }) => type === QuestionType.Rating).map(({ answer }) => Number(answer)))

export default defineArea((service) => {
  // These are the shared stores themselves, so the handlers below change them in place.
  const { seminars, subDiscussions, feedbackQuestions, leaveTimes, follows } = service.data
  // Files are opened by their full addresses only.
  const withAddresses = (call: Call, files: AttachedFile[] = []) =>
    files.map((file) => ({ ...file, fileUrl: new URL(file.fileUrl, call.origin).href }))

  // An unknown seminar is answered with NO_ACCESS.
  const seminarOf = (seminarId: string): StoredSeminar =>
    found(
      seminars.find((one) => one.seminarId === seminarId),
      ResultCode.NO_ACCESS,
    )
  // Compares the times as text, which works only while endTime and now() are written in the same
  // layout, from the year down.
  const isOver = ({ endTime = '' }: StoredSeminar) => endTime < now()
  const groupOf = ({ groups = [] }: StoredSeminar, userId: string) =>
    groups.find(({ memberIds }) => memberIds.includes(userId))
  // Tells whether the user has started a sub-discussion of this seminar. save uses it to allow a
  // group only one.
  const startedBy = (userId: string, seminarId: string) =>
    subDiscussions.some(
      (one) =>
        one.seminarId === seminarId && one.members.some((m) => m.userId === userId && m.isCreater === YES),
    )

  function showSeminar(call: Call): SeminarRecord {
    const seminar = seminarOf(call.text('seminarId'))
    // Only the copy gets the full file addresses; the stored seminar keeps its own, so they follow
    // the origin of each call.
    return { ...seminar, seminarFileList: withAddresses(call, seminar.seminarFileList) }
  }
  service.get(`${SEMINAR}/seminarDetail`, showSeminar)
  service.get(`${SEMINAR}/seminarGroupDetail`, (call): SeminarRecord => {
    const { userId } = call.user
    const seminar = seminarOf(call.text('seminarId'))
    const group = groupOf(seminar, userId)
    // Who is in no group gets no groupId and isn't a leader, but the page still opens.
    return {
      ...showSeminar(call),
      groupId: group?.groupId,
      groupLeader: yesNo(group?.leaderId === userId),
      isCreat: yesNo(startedBy(userId, seminar.seminarId)),
    }
  })

  // Both lists work alike: the sub-discussions of the seminar to which the user belongs, except
  // those called off.
  for (const path of ['getMySeminar', 'getMySeminarGroup']) {
    service.get(`${SEMINAR}/${path}`, (call) => {
      const { userId } = call.user
      const role = call.number('isCreater')
      return subDiscussions
        .filter(({ seminarId, isDel }) => seminarId === call.text('seminarId') && isDel !== CALLED_OFF)
        .flatMap((one): UserSeminarListItem[] => {
          const own = one.members.find((member) => member.userId === userId)
          // Without a role, both those that the user started and those merely joined are listed;
          // with one, isCreater has to be equal to it.
          if (!own || (role && own.isCreater !== role)) return []
          // Relies on every sub-discussion having a member who started it. save puts that member
          // in, and memberDel refuses to remove them.
          const creator = personOf(service, one.members.find(({ isCreater }) => isCreater === YES)!.userId)
          // Feedback or leave, either one completes the user's part, and pathFinsh says so.
          return [
            {
              ...{ usId: one.usId, title: one.title, intro: one.intro, startTime: one.startTime },
              avatar: creator.avatar,
              name: creator.displayName,
              isCreater: own.isCreater,
              avatarList: one.members.map((member) => personOf(service, member.userId).avatar),
              usIdCount: one.members.length,
              pathFinsh: yesNo(own.isfaback === YES || own.isLeave === YES),
            },
          ]
        })
    })
  }

  // The walls. A post stands in the feed of what it is about.
  service.get(`${SEMINAR}/seminarUgcList`, (call) => {
    const tab = call.number('selectType')
    const { userId: viewer } = call.user
    // Each line lets everything pass unless its own tab is chosen: 3 shows people the viewer
    // follows, 4 the viewer's own posts, 6 the featured ones and 7 those with an Aha from a
    // mentor. Other tabs show all posts about the oneId.
    return showFeed(
      service,
      call,
      ({ places, userId = '', isEssence, ahaUsers = [] }) =>
        places.includes(call.text('oneId')) &&
        (tab !== 3 || follows.some(({ from, to }) => from === viewer && to === userId)) &&
        (tab !== 4 || userId === viewer) &&
        (tab !== 6 || isEssence === YES) &&
        (tab !== 7 || ahaUsers.some(({ isMentor }) => isMentor === YES)),
    )
  })
  service.get(`${SEMINAR}/userSeminarUgcList`, (call) =>
    showFeed(service, call, ({ places }) => places.includes(call.text('oneId'))),
  )

  // Sub-discussions
  const subOf = (call: Call, key = 'usId'): StoredSubDiscussion =>
    found(
      subDiscussions.find(({ usId }) => usId === call.text(key)),
      ResultCode.NO_ACCESS,
    )
  // Accepts undefined, since showSub may have no user; then no member is found.
  const memberOf = ({ members }: StoredSubDiscussion, userId: string | undefined) =>
    members.find((member) => member.userId === userId)
  /** The one that a call changes, if its user has started it. */
  function ownOf(call: Call): StoredSubDiscussion {
    // Guards the calls that are left to the one who started the discussion: changing, deleting,
    // removing members, noting attendance and inviting.
    const one = subOf(call)
    if (memberOf(one, call.user.userId)?.isCreater === YES) return one
    throw fail(ResultCode.NO_ACCESS, inLang({ zh: '仅组织者可操作', en: 'Only the initiator may do this' }))
  }
  // There is no separate flag: a sub-discussion ends when a summary that isn't empty is saved.
  const isEnded = ({ summary }: StoredSubDiscussion) => !!summary

  // With a usId this changes a sub-discussion, without one it starts a new one. Either way the
  // usId is returned.
  function save(call: Call): string {
    const [startTime, endTime, address] = ['startTime', 'endTime', 'address'].map((key) => call.text(key))
    if (call.text('usId')) {
      const one = ownOf(call)
      const { endTime: deadline = '' } = seminarOf(one.seminarId)
      // The start is held against the seminar's deadline; the end stands in for it if no start was
      // sent.
      if ((startTime || endTime || '') > deadline) throw fail(ResultCode.INPUT_MISSING)
      // What wasn't sent is filled in from the stored times, so a new end alone is still compared
      // with the old start.
      const [start, end] = [startTime || one.startTime, endTime || one.endTime]
      if (end && start > end)
        throw fail(
          ResultCode.INPUT_MISSING,
          inLang({ zh: '开始时间不可以大于结束时间', en: 'It can’t end before it starts' }),
        )
      // Empty fields are dropped, so sending only an address leaves the times as they were.
      const changes = Object.entries({ startTime, endTime, address }).filter(([, value]) => value)
      Object.assign(one, Object.fromEntries(changes))
      return one.usId
    }
    const seminar = seminarOf(call.text('seminarId'))
    const { userId } = call.user
    const group = groupOf(seminar, userId)
    if (isOver(seminar)) throw fail(ResultCode.SEMINAR_OVER, OVER)
    // A group's discussion can be started by its leader only, and only once. Without a groupId
    // neither rule applies. The check also assures the next step of a group: a user in none has no
    // leaderId to match and is refused here.
    if (call.text('groupId') && (group?.leaderId !== userId || startedBy(userId, seminar.seminarId)))
      throw fail(ResultCode.ALREADY_EXISTS, inLang({ zh: '已发起过研讨', en: 'It was started already' }))
    const others = call.text('groupId') ? group!.memberIds.filter((id) => id !== userId) : []
    // In a group, everybody becomes a member at once; otherwise the starter is alone at first.
    // Times and address are set by a later call with the usId.
    const started = newSubDiscussion({
      usId: newId(),
      seminarId: seminar.seminarId,
      title: seminar.title,
      intro: seminar.intro,
      members: [newMember(call.user, { isCreater: YES }), ...others.map((id) => newMember({ userId: id }))],
    })
    // The newest stands first, and it is stored before the members are told of it.
    subDiscussions.unshift(started)
    for (const userId of others)
      notify(service, userId, Tab.Learning, call.user, discussionMessage(243, started))
    return started.usId
  }
  service.post(`${USER_SEMINAR}/userSeminarSave`, save)
  service.post(`${USER_SEMINAR}/userSeminarGroupSave`, save)
  service.post(`${USER_SEMINAR}/userSeminarDel`, (call) => {
    const one = ownOf(call)
    // Can be deleted only while the starter is the sole member.
    if (one.members.length > 1) throw fail(ResultCode.TOPIC_IN_USE)
    subDiscussions.splice(subDiscussions.indexOf(one), 1)
  })

  // Works without a signed-in user too: there is then no own membership, and the answers about the
  // viewer fall back to their defaults.
  function showSub(call: Call): UserSeminarRecord {
    const one = subOf(call)
    const { title, intro, startTime, endTime, address, summary, members, pictures, isDel } = one
    const viewer = call.visitor?.userId
    const own = memberOf(one, viewer)
    const seminar = seminarOf(one.seminarId)
    const creator = personOf(service, members.find(({ isCreater }) => isCreater === YES)!.userId)
    const group = groupOf(seminar, viewer ?? '')
    // The viewer's own record is spread over the defaults, so an outsider gets NO for all three.
    // groupLeader is about the one who started the discussion, groupInfo about the viewer's group.
    // userJoinStatus is YES for members, and for others CLOSED or 0, depending on isClosed.
    return {
      ...{ seminarId: one.seminarId, title, intro, startTime, endTime, address, summary, isDel },
      ...{ icon: seminar.icon, iconName: seminar.iconName, demand: seminar.demand, lesson: seminar.lesson },
      seminarFileList: withAddresses(call, seminar.seminarFileList),
      avatar: creator.avatar,
      realname: creator.displayName,
      groupLeader: yesNo(groupOf(seminar, creator.userId)?.leaderId === creator.userId),
      userSeminarMembers: members.map((member) => {
        // Name and picture are looked up for each call and added to a copy of the member.
        const { avatar, displayName: realname } = personOf(service, member.userId)
        return { ...member, avatar, realname }
      }),
      user: { isCreater: NO, isAttend: NO, isLeave: NO, ...own },
      userCount: members.length,
      minUserCount: one.minUserCount,
      maxUserCount: one.maxUserCount,
      seminarAvatarList: pictures,
      summaryStatus: yesNo(isEnded(one)),
      seminarEndTime: seminar.endTime,
      seminarEndTimeStatus: isOver(seminar) ? CLOSED : 1,
      isFinish: yesNo(own?.isfaback === YES || own?.isLeave === YES),
      hasleave: seminar.hasleave ?? NO,
      userJoinStatus: own ? YES : one.isClosed ? CLOSED : 0,
      enterpriseId: tenant.enterpriseId,
      groupInfo: group && { groupId: group.groupId, name: group.name, avatar: seminar.avatar },
    }
  }
  service.get(`${USER_SEMINAR}/userSeminarDetail`, showSub)
  service.get(`${USER_SEMINAR}/userSeminarGroupDetail`, showSub)

  service.post(`${USER_SEMINAR}/memberDel`, (call) => {
    const one = ownOf(call)
    const removed = call.text('userId')
    const { isCreater, isAttend, isLeave } = found(memberOf(one, removed))
    // The starter, anyone who attended and anyone on leave can't be removed.
    if ([isCreater, isAttend, isLeave].includes(YES)) throw fail(ResultCode.INPUT_MISSING)
    one.members = one.members.filter(({ userId }) => userId !== removed)
    // The invitation goes as well; otherwise the invite list would go on showing this person as
    // invited.
    one.invited = one.invited.filter((userId) => userId !== removed)
    notify(service, removed, Tab.Learning, call.user, discussionMessage(242, one))
  })
  service.post(`${SEMINAR}/seminarSummarySave`, (call) => {
    const one = found(subDiscussions.find(({ usId }) => usId === call.text('oneId')))
    // This ends the discussion: isEnded looks at the summary, so invitations stop and attendance
    // can be noted from now on.
    one.summary = call.text('comment')
    one.pictures = call.list<AttachedFile>('fileList')
  })
  service.post(`${USER_SEMINAR}/attendSave`, (call) => {
    const one = ownOf(call)
    // Attendance is noted only after the summary, and feedbackSave asks for attendance in turn.
    // The order is therefore summary, attendance, feedback.
    if (!isEnded(one)) throw fail(ResultCode.INPUT_MISSING)
    found(memberOf(one, call.text('userId'))).isAttend = YES
  })

  // Who has no entry has no leave left.
  const leavesOf = (call: Call) => leaveTimes[call.user.userId] ?? 0
  service.get(`${USER_SEMINAR}/leaveTimes`, leavesOf)
  service.post(`${USER_SEMINAR}/leaveSave`, (call) => {
    if (call.text('activityId')) {
      if (leavesOf(call) <= 0) throw fail(ResultCode.INPUT_MISSING)
      // Only a leave with an activityId uses one up. The entry surely exists here, since a missing
      // one counts as 0 and was refused just above.
      leaveTimes[call.user.userId]! -= 1
    }
    const one = subOf(call)
    found(memberOf(one, call.user.userId)).isLeave = YES
    // Leave completes the seminar for the user, just as feedback does.
    finish(service, call.user.userId, one.seminarId)
  })

  // Invitations
  service.get(`${SEMINAR}/getInviteUserListBySeminar`, (call) => {
    // Members are shown as invited too, as those who came in with their group were never on the
    // invited list.
    const one = subOf(call)
    return call.page(
      searchOthers(service, call, call.text('key')),
      ({ userId, enterpriseUserId, displayName, avatar, enterpriseName, department }) => ({
        ...{ userId, enterpriseUserId, realname: displayName, userAvatarUrl: avatar },
        ...{ company: enterpriseName, department },
        isInvite: yesNo(one.invited.includes(userId) || !!memberOf(one, userId)),
      }),
    )
  })
  service.post(`${SEMINAR}/sendSeminarInvite`, (call) => {
    const one = ownOf(call)
    const seminar = seminarOf(one.seminarId)
    // Invitations end with the summary or with the seminar's deadline, whichever comes first.
    if (isEnded(one) || isOver(seminar)) throw fail(ResultCode.SEMINAR_OVER, OVER)
    const { groups = [] } = seminar
    const group = groups.find(({ groupId }) => groupId === call.text('groupId'))
    const chosen = call.list<{ userId: string }>('userList').map(({ userId }) => userId)
    // Joins the people chosen with the members of the group named, each once: a and b with the
    // group b, c and the caller give a, b and c, after the caller is taken out.
    const invited = new Set([...chosen, ...(group?.memberIds ?? [])])
    invited.delete(call.user.userId)
    // They are noted as invited but aren't members yet.
    one.invited.push(...invited)
    for (const userId of invited)
      notify(service, userId, Tab.Learning, call.user, discussionMessage(243, one))
  })
  service.get(`${SEMINAR}/getMySeminarInvitePic`, (call) => {
    const { title, startTime } = subOf(call)
    return call.origin + card(textIn(call.lang, title), startTime.slice(0, 16), '澜屿知行')
  })

  service.get(`${USER_SEMINAR}/feedbackDetail`, () => feedbackQuestions)
  service.get(`${USER_SEMINAR}/feedbackList`, (call): SeminarFeedback => {
    const { feedback, members } = subOf(call)
    // The share of feedback is measured against those who attended, not all members: 3 answers
    // from 4 present give 75. With nobody present it is 0, which avoids dividing by zero. The
    // total score averages the people's averages, so each person weighs the same: ratings of 5 and
    // 4 from one and 3 from another give 4.5 and 3, and so 3.8.
    const present = members.filter(({ isAttend }) => isAttend === YES).length
    return {
      item: feedback.map(({ userId, attendTime, answers }) => {
        const { avatar, displayName, department, position } = personOf(service, userId)
        const scoreAvg = scoreOf(answers)
        return {
          userId,
          avatar,
          realname: displayName,
          department,
          position,
          attendTime,
          scoreAvg,
          feedbackList: answers,
        }
      }),
      feedback: present ? Math.round((100 * feedback.length) / present) : 0,
      totalScore: average(feedback.map(({ answers }) => scoreOf(answers))),
    }
  })
  service.post(`${USER_SEMINAR}/feedbackSave`, (call) => {
    const one = subOf(call)
    const { userId } = call.user
    const own = found(memberOf(one, userId))
    // Only a member who attended can give feedback, and only once; both refusals carry the same
    // code.
    if (own.isAttend !== YES || own.isfaback === YES) throw fail(ResultCode.ALREADY_EXISTS)
    // This mark blocks a second feedback and makes the lists show the discussion as finished for
    // this member.
    own.isfaback = YES
    finish(service, userId, one.seminarId)
    one.feedback.unshift({ userId, attendTime: now(), answers: call.list<SeminarFeedbackAnswer>('data') })
  })
})
