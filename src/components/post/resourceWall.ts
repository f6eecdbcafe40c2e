// The posts about a tool, a video or a seminar.
import { t } from '@/i18n'

/** Their views, by the `selectType` that the service knows. */
export const ResourceTab = { All: 1, Following: 3, Mine: 4, Featured: 6, MentorAha: 7 } as const

export const resourceTabs = [
  { id: ResourceTab.All, label: t('app.all') },
  { id: ResourceTab.Featured, label: t('app.featured_1') },
  { id: ResourceTab.MentorAha, label: t('app.mentorAha') },
  { id: ResourceTab.Following, label: t('app.following') },
  { id: ResourceTab.Mine, label: t('app.mymoments') },
]

/** What the cards of a view leave out, since the view says it. */
export const resourceMarks = (tab: number) => ({
  isEssence: tab !== ResourceTab.Featured,
  isTime: tab !== ResourceTab.Featured && tab !== ResourceTab.MentorAha,
})

const OWN_COMPANY = 3
/** In some camps people see only the posts of their own company. */
export const ownCompanyOnly = (activityType?: number) =>
  activityType === OWN_COMPANY ? OWN_COMPANY : undefined
