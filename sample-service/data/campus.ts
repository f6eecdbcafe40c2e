// The campuses with their banners, companies and cases.
import type { PersonalCase } from '../../src/components/cases/types'
import type { Company } from '../../src/components/dialogs/companies'
import type { CampusBanner, CampusName } from '../../src/views/campus/types'
import { cover, inLang } from '../values'
import { chen, lin, wang, zhou, type Person } from './people'
import { handoverCase, HOME_COMMUNITY, meetingCase, SOUTH_COMMUNITY } from './posts'

/** The campus of somebody who has just joined: nobody has written there yet. */
export const NEW_COMMUNITY = 'munity-new'

const campuses: CampusName[] = [
  { munityId: HOME_COMMUNITY, showName: inLang({ zh: '华东校园', en: 'East campus' }) },
  { munityId: SOUTH_COMMUNITY, showName: inLang({ zh: '华南校园', en: 'South campus' }) },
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
    ...handoverCase,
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
    topicList: [
      {
        lctId: 'question-handover',
        sort: 1,
        content: inLang({ zh: '如果是你，第一句会问什么？', en: 'What would you ask first?' }),
      },
    ],
  },
  {
    ...byAuthor(chen),
    ...meetingCase,
    intro: inLang({
      zh: '十二个人，每周一次，没有人想来。',
      en: 'Twelve people, once a week, and nobody wanted to come.',
    }),
  },
  {
    ...byAuthor(wang),
    lcaseId: 'case-peer',
    casename: inLang({ zh: '昨天的同事，今天的下属', en: 'Yesterday a colleague, today my report' }),
    intro: inLang({ zh: '升职后的第一次一对一。', en: 'The first one-on-one after a promotion.' }),
    coverUrl: cover('case-peer'),
  },
  {
    ...byAuthor(lin),
    lcaseId: 'case-remote',
    casename: inLang({ zh: '两个城市，一个团队', en: 'One team in two cities' }),
    intro: inLang({
      zh: '杭州的同事总是最后一个知道。',
      en: 'Our colleagues in Hangzhou always heard last.',
    }),
    coverUrl: cover('case-remote'),
  },
  {
    ...byAuthor(zhou),
    lcaseId: 'case-client',
    casename: inLang({ zh: '客户当着全组的面发火', en: 'A client lost his temper before the whole team' }),
    intro: inLang({ zh: '交付晚了两天，我正好不在场。', en: 'We were two days late, and I was away.' }),
    coverUrl: cover('case-client'),
  },
]

export const campusData = { campuses, companies, banners, cases }
