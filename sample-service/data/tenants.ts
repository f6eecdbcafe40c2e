// The companies and the personal tenant: who has an identity there, and whose e-mail addresses may join.
import { inLang } from '../values'
import { chen, lin, peopleData, personalTenant, tenant, wang, type Person } from './people'

interface StoredTenant extends Pick<Person, 'enterpriseId' | 'enterpriseName'> {
  userIds: string[]
  emailSuffixes: string[]
}

const tenants: StoredTenant[] = [
  {
    ...tenant,
    userIds: peopleData.people.map(({ userId }) => userId),
    emailSuffixes: ['@example.com', '@east.example.com'],
  },
  {
    enterpriseId: 'enterprise-north',
    enterpriseName: inLang({ zh: '华北区', en: 'North China' }),
    userIds: [lin.userId, wang.userId],
    emailSuffixes: ['@north.example.com'],
  },
  {
    enterpriseId: 'enterprise-partners',
    enterpriseName: inLang({ zh: '伙伴学院', en: 'Partner Academy' }),
    userIds: [],
    emailSuffixes: ['@partners.example.com', '@academy.example.com'],
  },
  {
    ...personalTenant,
    userIds: [lin.userId, chen.userId],
    emailSuffixes: [],
  },
]

export const tenantsData = {
  tenants,
  /** More phone numbers and e-mail addresses that somebody has proven, with the `userId`. */
  furtherContacts: {} as Record<string, string>,
}
