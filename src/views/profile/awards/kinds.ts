// The two kinds of award and how their screens differ. Certificates speak Chinese only.
import * as paths from '@/core/navigation/paths'
import type { PageResult } from '@/core/service/http'
import { showTime } from '@/core/texts/dates'
import { currentLang, ENGLISH, t } from '@/i18n'
import { getMedalDetail, getMedalList, getZsDetail, getZsList, type AwardRecord } from './api'

/** What the screens show of an award. */
interface Award {
  picture?: string
  name: string
  /** The second line of the name, or what sort of certificate it is. */
  secondName: string
}

export interface AwardKind {
  /** The query key by which the screen of one award knows it. */
  idKey: 'ubadgeId' | 'uafId'
  detailScreen: string
  getList: (enterpriseUserId: string) => Promise<PageResult<AwardRecord> | null>
  getDetail: (id: string) => Promise<AwardRecord | null>
  shape: (record: AwardRecord) => Award
  /** Above the owner's own award. */
  title: (award: Award) => string
  isEnglish: boolean
  texts: { own: string; others: string; share: string; from: string }
}

const GRADUATION = 2

export const medals: AwardKind = {
  idKey: 'ubadgeId',
  detailScreen: paths.MedalDetail,
  getList: getMedalList,
  getDetail: getMedalDetail,
  shape: ({ badgeImgT, badgeName = '', badgeName2 = '' }) => ({
    picture: badgeImgT,
    name: badgeName,
    secondName: badgeName2,
  }),
  title: ({ name, secondName }) => [name, secondName].join(currentLang === ENGLISH ? ' ' : ''),
  isEnglish: currentLang === ENGLISH,
  texts: {
    own: t('app.badges3'),
    others: t('app.badges4'),
    share: t('app.share2'),
    from: t('app.from5'),
  },
}

export const certificates: AwardKind = {
  idKey: 'uafId',
  detailScreen: paths.CertificateDetail,
  getList: getZsList,
  getDetail: getZsDetail,
  shape: ({ imageZsUrl, activityName = '', zsStatus }) => ({
    picture: imageZsUrl,
    name: activityName,
    secondName: zsStatus === GRADUATION ? '结业证书' : '优秀结业证书',
  }),
  title: ({ name }) => name,
  isEnglish: false,
  texts: { own: '我的证书', others: 'TA的证书', share: '分享一下', from: '来自：' },
}

/** Who got it when; the owner isn't told the own name. */
export function obtainedLine(
  { addTime, displayName = '' }: AwardRecord,
  isOwn: boolean,
  isEnglish: boolean,
): string {
  const date = showTime(addTime, isEnglish ? 'MMM DD, YYYY' : 'YYYY年MM月DD日')
  if (!date) return ''
  if (isEnglish) return `${isOwn ? '' : `${displayName} `}Obtained on ${date}`
  return `${isOwn ? '' : `${displayName} 于`}${date} 获得`
}

/** Two missing ids are nobody's. */
export const isSameId = (one: unknown, other: unknown) => !!one && one === other
