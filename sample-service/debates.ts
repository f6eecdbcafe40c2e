// How debates stand, wherever they are held.
import type { Call } from './call'
import type { StoredDebate } from './data/today'
import type { SampleService } from './service'

/** A side is taken by a vote or by a post that names it. */
function sideOf({ data }: SampleService, call: Call, { debateId, themeId }: StoredDebate): number {
  const vote = call.own(data.debateVotes).findLast((one) => one.debateId === debateId)
  const post = data.posts.findLast(
    ({ userId, sideType, places }) =>
      userId === call.user.userId && !!sideType && [debateId, themeId].some((id) => places.includes(id)),
  )
  return vote?.sideType ?? post?.sideType ?? 0
}

/** How often the viewer may still change a vote. */
export function votesLeft({ data }: SampleService, call: Call, { debateId, times }: StoredDebate): number {
  const votes = call.own(data.debateVotes).filter((one) => one.debateId === debateId).length
  return Math.max(0, (times ?? 0) - Math.max(0, votes - 1))
}

/** With the viewer's side among the others. */
export function standOf(service: SampleService, call: Call, debate: StoredDebate) {
  const mySide = sideOf(service, call, debate)
  const redSideNum = debate.redSideNum + Number(mySide === 1)
  const blueSideNum = debate.blueSideNum + Number(mySide === 2)
  const userNum = redSideNum + blueSideNum
  const redRate = userNum ? Math.round((100 * redSideNum) / userNum) : 50
  return { mySide, redSideNum, blueSideNum, userNum, redRate, blueRate: 100 - redRate }
}
