// What a topic's page shows.
import type { MunityThemeDetail, MunityThemeRecord } from '@/components/community/types'
import { dropNulls } from '@/core/service/nulls'
import { ResultCode } from '@/core/service/results'
import { t } from '@/i18n'

const PUBLISHED = 1

/** A topic that may be shown, if there is one. */
export function publishedTheme(reply: Partial<MunityThemeDetail>): MunityThemeDetail | undefined {
  const { theme, user = {}, ...figures } = dropNulls(reply)
  return theme?.status === PUBLISHED ? { theme, user, ...figures } : undefined
}

/** The page that stands in for a topic: it was deleted, or isn't for the viewer. */
export const refusalPage = (code: number | undefined) => (code === ResultCode.TOPIC_DELETED ? 5 : 1)

/** The wall's tabs, by the `selectType` that the service knows. */
export const WallTab = { Latest: 1, My: 2, Follow: 3, Featured: 5, Called: 6 } as const

export function wallTabs({ hasCd, isAnonymous }: Partial<MunityThemeRecord>) {
  const isNamed = isAnonymous !== 1
  return [
    { id: WallTab.Latest, label: t('app.latest3'), isShown: true },
    { id: WallTab.Featured, label: t('app.featured3'), isShown: true },
    { id: WallTab.Called, label: t('app.coldcalled'), isShown: isNamed && hasCd === 1 },
    { id: WallTab.Follow, label: t('app.follow2'), isShown: isNamed },
    { id: WallTab.My, label: t('app.my'), isShown: true },
  ].filter(({ isShown }) => isShown)
}
