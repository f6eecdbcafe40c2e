// The campuses with their banners, companies and cases.
import type { PersonalCase } from '../../src/components/cases/types'
import type { CampusBanner, CampusName, Company } from '../../src/views/campus/types'
import { cover, inLang } from '../values'
import { chen, wang, zhou, type Person } from './people'
import { HOME_COMMUNITY } from './posts'

/** The campus of somebody who has just joined: nobody has written there yet. */
export const NEW_COMMUNITY = 'munity-new'

const campuses: CampusName[] = [
  { munityId: HOME_COMMUNITY, showName: inLang({ zh: '华东校园', en: 'East campus' }) },
  { munityId: 'munity-south', showName: inLang({ zh: '华南校园', en: 'South campus' }) },
]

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

const byAuthor = (author: Person) => ({
  authorId: author.userId,
  authorAvatar: author.avatar,
  authorRealname: author.displayName,
})

const cases: PersonalCase[] = [
  {
    ...byAuthor(zhou),
    lcaseId: 'case-handover',
    casename: inLang({
      zh: '骨干提离职，我先做错了什么',
      en: 'My best engineer resigned. What I got wrong first',
    }),
    intro: inLang({
      zh: '项目上线前三周，组里最稳的人说想走。',
      en: 'Three weeks before the launch, the steadiest person in my team wanted to leave.',
    }),
    processContent: inLang({
      zh: '我第一反应是谈涨薪，谈了两次都没谈到点上。第三次我只问：这半年哪件事让你最泄气？',
      en: 'I offered money, twice, and missed the point. The third time I only asked what had worn him out.',
    }),
    reflectionContent: inLang({
      zh: '先弄清原因，再给方案。',
      en: 'Find the reason before you offer a solution.',
    }),
    coverUrl: cover('case-handover'),
    topicList: [
      {
        lctId: 'question-handover',
        sort: 1,
        content: inLang({ zh: '如果是你，第一句会问什么？', en: 'What would you ask first?' }),
      },
    ],
    UGCNum: 2,
  },
  {
    ...byAuthor(chen),
    lcaseId: 'case-meeting',
    casename: inLang({
      zh: '把周会从九十分钟改成二十五分钟',
      en: 'A weekly meeting, cut from 90 minutes to 25',
    }),
    intro: inLang({
      zh: '十二个人，每周一次，没有人想来。',
      en: 'Twelve people, once a week, and nobody wanted to come.',
    }),
    coverUrl: cover('case-meeting'),
    UGCNum: 1,
  },
  {
    ...byAuthor(wang),
    lcaseId: 'case-peer',
    casename: inLang({ zh: '昨天的同事，今天的下属', en: 'Yesterday a colleague, today my report' }),
    intro: inLang({ zh: '升职后的第一次一对一。', en: 'The first one-on-one after a promotion.' }),
    coverUrl: cover('case-peer'),
  },
]

export const campusData = { campuses, companies, banners, cases }
