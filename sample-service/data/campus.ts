// The campuses with their banners and companies.
import type { Company } from '../../src/components/dialogs/companies'
import type { CampusBanner, CampusName } from '../../src/views/campus/types'
import { cover, inLang } from '../values'
import { tenant } from './people'
import { HOME_COMMUNITY, SOUTH_COMMUNITY } from './posts'

const { enterpriseId } = tenant
/** With the company to which each belongs */
const campuses: (CampusName & { enterpriseId: string })[] = [
  { enterpriseId, munityId: HOME_COMMUNITY, showName: inLang({ zh: '华东校园', en: 'East campus' }) },
  { enterpriseId, munityId: SOUTH_COMMUNITY, showName: inLang({ zh: '华南校园', en: 'South campus' }) },
  {
    enterpriseId: 'enterprise-north',
    munityId: 'munity-north',
    showName: inLang({ zh: '华北区', en: 'North China' }),
  },
  {
    enterpriseId: 'enterprise-partners',
    munityId: 'munity-partners',
    showName: inLang({ zh: '伙伴学院', en: 'Partner Academy' }),
  },
]

/** The company on whose campus something stands, by the ids of its places */
export const companyWith = (...places: string[]) =>
  campuses.find(({ munityId }) => places.includes(munityId))?.enterpriseId

const companies: Company[] = [
  { companyId: 'company-shanghai', name: inLang({ zh: '澜屿上海', en: 'Lanyu Shanghai' }) },
  { companyId: 'company-hangzhou', name: inLang({ zh: '澜屿杭州', en: 'Lanyu Hangzhou' }) },
  { companyId: 'company-institute', name: inLang({ zh: '澜屿研究院', en: 'Lanyu Institute' }) },
]

/** `linkUrl` is a path here; it goes out under the address of the service. */
const banners: CampusBanner[] = [
  {
    embId: 'banner-open-day',
    name: inLang({ zh: '管理者开放日：把会开短', en: 'Open day: shorter meetings' }),
    timeText: inLang({ zh: '本周五 19:00', en: 'Friday, 19:00' }),
    imgUrl: cover('open-day'),
    linkUrl: '/lesson?code=lesson-one-on-one&versionId=1',
    tipsId: 'tip-open-day',
  },
  {
    embId: 'banner-cases',
    name: inLang({ zh: '征集：我带新人的第一个月', en: 'Wanted: your first month with a new colleague' }),
    timeText: inLang({ zh: '写下你的案例', en: 'Write your case' }),
    imgUrl: cover('call-for-cases'),
  },
]

export const campusData = { campuses, companies, banners }
