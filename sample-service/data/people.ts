// The tenant and its people. Records of other areas name them by reference: `author: lin`.
import type { LoginUserInfo } from '../../src/platform/userRecord'
import { settings } from '../../src/platform/settings'
import { avatar, inLang, newId } from '../values'

/** Somebody in the tenant: the record that a sign-in returns, without a session, and the company line. */
export interface Person extends Omit<LoginUserInfo, 'token'> {
  displayName: string
  avatar: string
  enterpriseName: string
  department: string
  position: string
}

/** In which company somebody is signed in; on the person: where each sign-in begins. */
export type Company = Pick<Person, 'enterpriseId' | 'enterpriseName'>

export const tenant = {
  enterpriseId: '5d0c8a4e7b1f4c2e9a6d3f8b0e7c1a25',
  enterpriseName: inLang({ zh: '华东区', en: 'East China' }),
  enterpriseClassName: inLang({ zh: '新任经理一班', en: 'New managers, class 1' }),
}
/** Of people without a company. */
export const personalTenant = {
  enterpriseId: settings.PERSONAL_TENANT_ID,
  enterpriseName: inLang({ zh: '个人', en: 'Personal' }),
}

let students = 0
function person(key: string, name: string, details: Partial<Person> = {}): Person {
  return {
    ...tenant,
    userId: `user-${key}`,
    studentId: `LY2026${String(++students).padStart(4, '0')}`,
    enterpriseUserId: `eu-${key}`,
    lrsEnterpriseId: `records-${key}`,
    realname: name,
    userName: key,
    displayName: name,
    email: `${key}@example.com`,
    avatar: avatar(key),
    department: inLang({ zh: '产品部', en: 'Product' }),
    position: inLang({ zh: '经理', en: 'Manager' }),
    sso: 2,
    passWord: 1,
    munityRole: { munityId: 'munity-east', roleType: 1 },
    ...details,
  }
}

/** Somebody who has just registered with a contact: no tenant, no password yet. */
export function registered(contact: string): Person {
  const name = inLang({ zh: '新同学', en: 'New learner' })
  const own = { ...personalTenant, enterpriseClassName: '', department: '', position: '', passWord: 2 }
  const [phone, email] = contact.includes('@') ? ['', contact] : [contact, '']
  return person(newId(), name, { ...own, phone, email })
}

/** The one who signs in by default: the sample data shows this learner's days. */
export const lin = person('linyi', inLang({ zh: '林一', en: 'Lin Yi' }), { phone: '13800000001' })
export const chen = person('chenye', inLang({ zh: '陈也', en: 'Chen Ye' }), { phone: '13800000002' })
export const zhou = person('zhouxiao', inLang({ zh: '周晓', en: 'Zhou Xiao' }), {
  phone: '13800000003',
  department: inLang({ zh: '客户成功部', en: 'Customer Success' }),
  position: inLang({ zh: '主管', en: 'Team Lead' }),
})
/** Writes lessons, and manages the home community. */
export const wang = person('wangjin', inLang({ zh: '王瑾', en: 'Wang Jin' }), {
  phone: '13800000004',
  department: inLang({ zh: '人才发展部', en: 'Talent Development' }),
  position: inLang({ zh: '讲师', en: 'Lecturer' }),
  munityRole: { munityId: 'munity-east', roleType: 2 },
})
/** Has done nothing yet and no phone: all lists are empty for this one. */
export const newcomer = person('xujia', inLang({ zh: '许嘉', en: 'Xu Jia' }))

/** Whose name isn't told. */
export const NAMELESS = inLang({ zh: '某同学', en: 'Anonym' })

/** Somebody whom others know without an account here. */
export type Colleague = Pick<
  Person,
  'userId' | 'enterpriseUserId' | 'displayName' | 'avatar' | 'enterpriseName' | 'department' | 'position'
>
const NAMES = `沈一鸣 Yiming Shen,顾佳宁 Jianing Gu,陆子昂 Ziang Lu,何雨桐 Yutong He,方清扬 Qingyang Fang,许思远 Siyuan Xu,
  宋知夏 Zhixia Song,唐亦辰 Yichen Tang,苏婉 Wan Su,叶青 Qing Ye,程浩 Hao Cheng,罗敏 Min Luo,梁辰 Chen Liang,谢安然 Anran Xie,
  董磊 Lei Dong,袁晨曦 Chenxi Yuan,邓凯 Kai Deng,余欢 Huan Yu,潘石 Shi Pan,杜若 Ruo Du,戴维宁 Weining Dai,夏至 Zhi Xia,
  钟灵 Ling Zhong,田野 Ye Tian,任远 Yuan Ren,姜楠 Nan Jiang,范一诺 Yinuo Fan,方圆 Yuan Fang,石磊 Lei Shi,姚静 Jing Yao,
  谭松 Song Tan,廖明 Ming Liao,邹瑶 Yao Zou,熊飞 Fei Xiong,金晶 Jing Jin,陆遥 Yao Lu`
const DEPARTMENTS = [
  lin.department,
  zhou.department,
  inLang({ zh: '研发部', en: 'Engineering' }),
  inLang({ zh: '销售部', en: 'Sales' }),
]
const POSITIONS = [lin.position, zhou.position, inLang({ zh: '项目负责人', en: 'Project Lead' })]
/** Those who learn with them: more people than a page holds. */
const classmates = NAMES.split(/,\s*/).map((names, i): Colleague => {
  const [zh = '', ...words] = names.split(' ')
  const key = words.toReversed().join('').toLowerCase()
  return {
    userId: `user-${key}`,
    enterpriseUserId: `eu-${key}`,
    displayName: inLang({ zh, en: words.join(' ') }),
    avatar: avatar(key),
    enterpriseName: tenant.enterpriseName,
    department: DEPARTMENTS[i % DEPARTMENTS.length]!,
    position: POSITIONS[i % POSITIONS.length]!,
  }
})

export const PASSWORD = 'lanyu2026'

const everyone = [lin, chen, zhou, wang, newcomer]

export const peopleData = {
  people: everyone,
  classmates,
  /** Who has closed the account; records still name them. */
  formerPeople: [] as Person[],
  /** What people sign in with, by `userId`: nicknames change. */
  accountNames: Object.fromEntries(everyone.map(({ userId, userName }) => [userId, userName])),
  /** By `userId`. */
  passwords: Object.fromEntries(everyone.map(({ userId }) => [userId, PASSWORD])) as Record<string, string>,
}
