import type { CreatedPost } from '@/components/post/api'
import { httpGet, httpPost } from '@/core/service/http'
import type { CourseTheme, ThemeAnswer, ThemeDraft } from './types'

const FUTURE = '/v2/operation/communityFuture'

interface DebateVote {
  debateId?: string
  sideType: number
  type?: number
  sourceType?: number | string
  planPathId?: string
}
/** How the debate stands after the vote. */
type DebateStand = Pick<
  CourseTheme,
  'times' | 'redSideNum' | 'blueSideNum' | 'redRate' | 'blueRate' | 'mySide'
>
/** Takes a side in a debate. */
export const debateVote = (vote: DebateVote) =>
  httpPost<DebateStand>('/v2/operation/community/debateVote', vote)

export const getThemeDetail = (themeId: string) =>
  httpGet<CourseTheme>(`${FUTURE}/getThemeDetail`, { themeId })

type Answer = ThemeAnswer & { themeId?: string; sourceType?: string | number }
export const themeCommentSave = (answer: Answer) =>
  httpPost<CreatedPost | undefined>(`${FUTURE}/themeCommentSave`, answer)
export const themeCommentDraftSave = (answer: Answer) => httpPost(`${FUTURE}/themeCommentDraftSave`, answer)
/** The answer that the learner has kept for later, if there is one. */
export const themeCommentDraftDetail = (themeId: string) =>
  httpGet<ThemeDraft | null>(`${FUTURE}/themeCommentDraftDetail`, { themeId })
