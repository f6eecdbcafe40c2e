// What people have written about themselves, and where their parcels go.
import type { AddressRecord, ProfileRecord } from '../../src/components/profileEditor/api'
import { inLang } from '../values'
import { chen, lin } from './people'

/**
 * Both maps take their keys from the people, so a changed userId carries over by itself. The casts
 * add undefined to the value type because not everybody has an entry: `lin` and `chen` have a
 * profile, only `lin` has an address, and callers must handle the gap. Optional fields can be
 * missing too, as enterpriseCompany is for `chen`. In an address the three codes go from the
 * widest area to the narrowest, 310000, 310100, 310115, and cityDetail names the same three in
 * that order, separated by commas. It doesn't go through inLang and so stays Chinese in either
 * language.
 */
export const profileEditorData = {
  /** By `userId`; name, picture, department and position stand on the person. */
  profiles: {
    [lin.userId]: {
      birthday: '1992-05-18',
      education: 3,
      industry: inLang({ zh: '企业服务', en: 'Business services' }),
      enterpriseCompany: {
        companyId: 'company-shanghai',
        name: inLang({ zh: '澜屿上海', en: 'Lanyu Shanghai' }),
      },
      signature: inLang({ zh: '先听，再说。', en: 'Listen first, then speak.' }),
      introduce: inLang({
        zh: '带产品团队的第一年，正在学习怎样给反馈。',
        en: 'In my first year of leading a product team, learning to give feedback.',
      }),
      sex: 2,
    },
    [chen.userId]: {
      birthday: '1988-11-02',
      education: 5,
      industry: inLang({ zh: '企业管理咨询与组织发展', en: 'Consulting and organisational development' }),
      signature: inLang({
        zh: '把复杂的事情讲简单，把简单的事情做扎实，和团队一起慢慢变好。',
        en: 'Make hard things simple, do simple things well, and get better together.',
      }),
      introduce: inLang({
        zh: '做过研发、产品和运营，现在带三个小组。喜欢把会开短，把话说清楚，把责任放到合适的人手里。刚开始带人时什么都自己扛，后来学会先问一句“你打算怎么做”。周末常去江边骑车，欢迎一起。',
        en: 'Has worked in engineering, product and operations, and now leads three teams. Likes short meetings, clear words and work in the right hands. Used to carry everything alone, until “How would you do it?” became the first question. Cycles along the river at weekends; join in.',
      }),
      sex: 1,
    },
  } as Record<string, ProfileRecord | undefined>,
  /** By `userId`. */
  addresses: {
    [lin.userId]: {
      name: inLang({ zh: '林一', en: 'Lin Yi' }),
      phone: '13800000001',
      provinceCode: '310000',
      cityCode: '310100',
      areaCode: '310115',
      cityDetail: '上海市,上海市,浦东新区',
      addressDetail: inLang({ zh: '滨江路 1 号 3 楼', en: '3/F, 1 Riverside Road' }),
    },
  } as Record<string, AddressRecord | undefined>,
}
