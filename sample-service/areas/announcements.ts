// Announcements of communities, camps and teams.
import type { AnnouncementRecord } from '../../src/views/message/types'
import {
  type Call,
  defineArea,
  fail,
  found,
  knownIn,
  NAMELESS,
  newId,
  now,
  positionsOf,
  ResultCode,
} from '../area'
import { membersOf } from '../camps/members'

/**
 * Lists, shows, writes and deletes announcements, and remembers who has read which. Reading one,
 * changing it and deleting it go through `find`, which applies the same rule on readers as the
 * list does. Records store only their author's id; name and picture are added to a copy on the way
 * out.
 */
const ANNOUNCE = '/v2/operation/communityAnnounce'

export default defineArea((service) => {
  const { announcements, announcementReads, camps } = service.data

  /** Those of a camp are for its members, and for who manages the camps. */
  function mayRead(call: Call, { oneMagId }: AnnouncementRecord): boolean {
    // An announcement belongs to a camp if a camp has its `oneMagId` as `munityId`. Without such a
    // camp, it is open to everyone.
    const camp = camps.find(({ munityId }) => munityId === oneMagId)
    if (!camp || positionsOf(call).length) return true
    // A visitor who is not signed in has no `userId` and so matches no member.
    return membersOf(service, camp.activityId).some(({ userId }) => userId === call.visitor?.userId)
  }

  // One that the caller may not read gives the same 404 as one that does not exist.
  const find = (call: Call) =>
    found(
      announcements.find((one) => one.announceId === call.text('announceId') && mayRead(call, one)),
      404,
    )

  const show = (one: AnnouncementRecord): AnnouncementRecord => {
    // If the author is not found, the announcement still appears, under the name `NAMELESS`.
    const by = knownIn(service).find(({ enterpriseUserId }) => enterpriseUserId === one.enterpriseUserId)
    return { ...one, userAvatarUrl: by?.avatar, displayName: by?.displayName ?? NAMELESS }
  }
  const isReadBy = (userId: string | undefined, id: string) =>
    announcementReads.some((read) => read.userId === userId && read.announceId === id)
  service.get(`${ANNOUNCE}/announceList`, (call) =>
    call.page(
      announcements.filter((one) => one.oneMagId === call.text('oneMagId') && mayRead(call, one)),
      (one) => ({ ...show(one), isRead: isReadBy(call.visitor?.userId, one.announceId) ? 1 : 2 }),
    ),
  )
  service.post(`${ANNOUNCE}/announceRead`, (call) => {
    const { userId } = call.user
    // Reading one twice adds a second row, which changes nothing: `isReadBy` only asks whether
    // there is one.
    announcementReads.push(...call.list('announceIds').map((announceId) => ({ userId, announceId })))
  })
  service.get(`${ANNOUNCE}/announceDetail`, (call) => show(find(call)))
  service.post(`${ANNOUNCE}/announceSave`, (call) => {
    const [oneMagId, content] = [call.text('oneMagId'), call.text('content')]
    if (!oneMagId || !content) throw fail(ResultCode.INPUT_MISSING)
    const changes: Partial<AnnouncementRecord> = {
      title: call.text('title'),
      content,
      isTop: call.number('isTop'),
      picture: call.text('pictureUrl'),
    }
    // `changes` holds no `oneMagId`, so an edit cannot move an announcement to another community,
    // even though the call must name one.
    if (call.text('announceId')) return void Object.assign(find(call), changes)
    const { enterpriseUserId } = call.user
    // New ones go to the front, so the list shows them first.
    announcements.unshift({
      ...{ announceId: newId(), oneMagId, enterpriseUserId, isTop: 2, addTime: now() },
      ...changes,
    })
  })
  service.post(`${ANNOUNCE}/announceDel`, (call) => {
    announcements.splice(announcements.indexOf(find(call)), 1)
  })
})
