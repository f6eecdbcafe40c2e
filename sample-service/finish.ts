// What is done is noted here; with the last thing that a camp asks for, its badge is there.
import type { AwardRecord } from '../src/views/profile/awards/api'
import { hasGraduated } from './camps/progress'
import { campMedal } from './data/awards'
import { wang, type Person } from './data/people'
import { hasDone } from './done'
import { membersOf } from './camps/members'
import { notify, Tab } from './notify'
import type { SampleService } from './service'
import { inLang, now } from './values'

const RUNNING = 1
const GRADUATION = 1

/**
 * Puts the medal at the head of the list and tells its owner, without asking whether it is there
 * already. Callers check that first: giveBadges by the badge's id, noteFinished by whether
 * anything was finished or earned before.
 */
export function giveMedal(service: SampleService, owner: Person, medal: AwardRecord, activityName?: string) {
  service.data.medals.unshift(medal)
  notify(service, owner.userId, Tab.Learning, wang, {
    type: 154,
    oneId: medal.ubadgeId,
    name: inLang({ zh: '你获得了一枚徽章', en: 'You earned a badge' }),
    activityName,
    zsStatus: GRADUATION,
  })
}

/** For the camps that somebody has finished just now. */
function giveBadges(service: SampleService, userId: string): void {
  const { camps, medals, people } = service.data
  const owner = people.find((person) => person.userId === userId)
  if (!owner) return
  for (const camp of camps) {
    const isMember = membersOf(service, camp.activityId).some((one) => one.userId === userId)
    // Built before it is known to be due, because its ubadgeId is what shows whether the badge was
    // given earlier.
    const medal = campMedal(owner, camp)
    const isKnown = medals.some(({ ubadgeId }) => ubadgeId === medal.ubadgeId)
    if (camp.statement === RUNNING && isMember && !isKnown && hasGraduated(service, userId, camp))
      giveMedal(service, owner, medal, camp.name)
  }
}

/** Each thing once. */
export function finish(service: SampleService, userId: string, ...ids: string[]): void {
  // Ids are compared with what is recorded, not with one another, so a caller passes each id once,
  // as noteDone does with its Set.
  const fresh = ids.filter((id) => !hasDone(service, userId, id))
  if (!fresh.length) return
  // Recorded before giveBadges runs, so that graduation is judged with the new entries in place.
  service.data.done.unshift(...fresh.map((id) => ({ userId, id, addTime: now() })))
  giveBadges(service, userId)
}
