// How debates stand, wherever they are held.
import type { Call } from './call'
import type { StoredDebate } from './data/today'
import type { SampleService } from './service'

/** Who is on which side: it is taken by a vote or by a post that names it, and the vote counts. */
export function sidesOf({ data }: SampleService, { debateId, themeId }: StoredDebate): Map<string, number> {
  const votes = data.debateVotes.filter((one) => one.debateId === debateId)
  const answers = data.posts.filter(({ places }) => [debateId, themeId].some((id) => places.includes(id)))
  return new Map(
    [...answers, ...votes].flatMap(({ userId, sideType }) =>
      userId && sideType ? [[userId, sideType]] : [],
    ),
  )
}

/** The viewer's, 0 for none. */
export const sideOf = (service: SampleService, call: Call, debate: StoredDebate) =>
  sidesOf(service, debate).get(call.user.userId) ?? 0

/** How often the viewer may still change a vote. */
export function votesLeft({ data }: SampleService, call: Call, { debateId, times }: StoredDebate): number {
  const votes = call.own(data.debateVotes).filter((one) => one.debateId === debateId).length
  return Math.max(0, (times ?? 0) - Math.max(0, votes - 1))
}

export function standOf(service: SampleService, call: Call, debate: StoredDebate) {
  const mySide = sideOf(service, call, debate)
  const sides = [...sidesOf(service, debate).values()]
  const redSideNum = sides.filter((side) => side === 1).length
  const blueSideNum = sides.filter((side) => side === 2).length
  const userNum = redSideNum + blueSideNum
  const redRate = userNum ? Math.round((100 * redSideNum) / userNum) : 50
  return { mySide, redSideNum, blueSideNum, userNum, redRate, blueRate: 100 - redRate }
}
