// Who is here now: people register and leave while the service runs, so nobody keeps a list of them.
import type { Call } from './call'
import type { Colleague, Person } from './data/people'
import type { SampleService } from './service'

/** Whoever can be met, invited and ranked. */
export const everyoneIn = ({ data }: SampleService): Colleague[] => [...data.people, ...data.classmates]

/** Also those who have left, whom records still name. */
export const knownIn = (service: SampleService): (Colleague & Partial<Person>)[] => [
  ...everyoneIn(service),
  ...service.data.formerPeople,
]

/** Whom a record names. */
export const personOf = (service: SampleService, id: string) =>
  knownIn(service).find(({ userId }) => userId === id)!

/** Those whom a search text names, or their department or position. */
export const searchPeople = <One extends Colleague>(call: Call, people: One[], key: string): One[] =>
  people.filter(({ displayName, department, position }) => call.finds(key, displayName, department, position))

/** Whom the caller can turn to. */
export const searchOthers = (service: SampleService, call: Call, key: string) =>
  searchPeople(call, everyoneIn(service), key).filter(({ userId }) => userId !== call.user.userId)
