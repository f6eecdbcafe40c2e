// What holds for the answers and votes of a theme, wherever it is discussed.
import type { ThemeRazuVidaInfo } from '@/components/community/types'
import { t } from '@/i18n'
import type { CourseTheme } from './types'

/** Who is called to answer, or has to speak before voting, takes a side together with an answer. */
export const votesByAnswer = (theme: CourseTheme, call: ThemeRazuVidaInfo) =>
  (call.isCalled === 1 && theme.isReply === 2) || (theme.debateSpeck === 1 && theme.isComment === 2)

/** Where votes may change, the viewer's own can be taken back so many `times`. */
export const canRevote = ({ debateRevote, times = 0, isVote, sideType }: Partial<CourseTheme>) =>
  debateRevote === 1 && times > 0 && isVote === 1 && Number(sideType) > 0

/** The tabs of the answers, by the `selectType` that the service knows. */
export const AnswerTab = { Latest: 1, Called: 2, Follow: 3, My: 4, Featured: 6 } as const

export function answerTabs({ hasCd, isAnonymous }: { hasCd?: number; isAnonymous?: number }) {
  const isNamed = isAnonymous !== 1
  return [
    { id: AnswerTab.Latest, label: t('app.latest3'), isShown: true },
    { id: AnswerTab.Featured, label: t('app.featured3'), isShown: true },
    { id: AnswerTab.Called, label: t('app.coldcalled'), isShown: isNamed && hasCd === 1 },
    { id: AnswerTab.Follow, label: t('app.follow2'), isShown: isNamed },
    { id: AnswerTab.My, label: t('app.my'), isShown: true },
  ].filter(({ isShown }) => isShown)
}
