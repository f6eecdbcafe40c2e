// One account for each person: whose a contact is, and the companies to which somebody belongs.
import { found } from './call'
import { personalTenant, registered, type Person } from './data/people'
import type { SampleService } from './service'

/** Whose phone number or e-mail address it is, in capitals or not. */
export function ownerOf({ data }: SampleService, contact: string): Person | undefined {
  const isIt = (one?: string) => one?.toLowerCase() === contact.toLowerCase()
  const known = Object.keys(data.furtherContacts).find(isIt) ?? ''
  return data.people.find(
    ({ userId, phone, email }) => isIt(phone) || isIt(email) || data.furtherContacts[known] === userId,
  )
}

const tenantWith = ({ data }: SampleService, id: string) =>
  found(data.tenants.find(({ enterpriseId }) => enterpriseId === id))

export function join(service: SampleService, { userId }: Person, enterpriseId: string): void {
  const { userIds } = tenantWith(service, enterpriseId)
  if (!userIds.includes(userId)) userIds.push(userId)
}

/** Goes on in one of the person's companies, or as a private person; on other phones nothing changes. */
export function enter(service: SampleService, person: Person, enterpriseId: string) {
  join(service, person, enterpriseId)
  return service.signIn(person, tenantWith(service, enterpriseId))
}

export const worksSomewhere = ({ data }: SampleService, person: Person): boolean =>
  data.tenants.some(
    ({ enterpriseId, userIds }) =>
      enterpriseId !== personalTenant.enterpriseId && userIds.includes(person.userId),
  )

/** Takes somebody in who has proven a contact. */
export function register(service: SampleService, contact: string): Person {
  const person = registered(contact)
  service.data.people.push(person)
  join(service, person, personalTenant.enterpriseId)
  return person
}

/** Who has proven a contact: its owner; else it is now the visitor's, or that of somebody new. */
export function holderOf(service: SampleService, contact: string, visitor?: Person): Person {
  const owner = ownerOf(service, contact)
  if (owner || !visitor) return owner ?? register(service, contact)
  const field = contact.includes('@') ? 'email' : 'phone'
  if (visitor[field]) service.data.furtherContacts[contact] = visitor.userId
  else visitor[field] = contact
  return visitor
}
