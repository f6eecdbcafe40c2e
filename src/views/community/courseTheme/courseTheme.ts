// What the page of a course theme shows, and when.
import type { ThemeRazuVidaInfo } from '@/components/community/types'
import type { CourseTheme } from '@/components/debate/types'
import { CourseThemeType } from '@/components/post/postKinds'
import { settings } from '@/core/settings'
import { t } from '@/i18n'

const { Question, Reflection, Debate, Video, Tool, ReflectionVariant } = CourseThemeType

const REFLECTIONS: number[] = [Reflection, Video, Tool, ReflectionVariant]
/** They belong to a video or a tool, not to somebody. */
const WITHOUT_AUTHOR: number[] = [Video, Tool]

export const isDebate = ({ type }: Pick<CourseTheme, 'type'>) => type === Debate
export const isQuestion = ({ type }: Pick<CourseTheme, 'type'>) => type === Question

export const pageTitle = ({ type }: Pick<CourseTheme, 'type'>) =>
  type === Reflection ? t('app.reflect2') : t('app.debate')

/** Where the page was opened from: the lesson's code and version. */
export interface LessonPlace {
  code?: string
  versionId?: string
}

export const hasAuthor = ({ type }: Pick<CourseTheme, 'type'>, { code, versionId }: LessonPlace) =>
  !WITHOUT_AUTHOR.includes(type) && !(code && versionId !== '')

export interface KindTag {
  text: string
  /** A glyph, or the address of a picture. */
  icon?: string
  picture?: string
}

export function kindTag(theme: CourseTheme, { code }: LessonPlace): KindTag | undefined {
  const { type, name, teaching } = theme
  if (code || WITHOUT_AUTHOR.includes(type)) {
    if (isDebate(theme)) return { icon: 'iconguandianbianlun', text: t('app.debate') }
    if (REFLECTIONS.includes(type)) return { icon: 'iconsikao', text: name || t('app.reflect2') }
    return undefined
  }
  if (!isDebate(theme) || !teaching?.icon) return undefined
  return { picture: teaching.icon, text: teaching.cname ?? '' }
}

export function sharePicture(theme: CourseTheme): string {
  if (isDebate(theme)) return settings.DEBATE_SHARE_IMAGE_URL
  return REFLECTIONS.includes(theme.type) ? settings.REFLECTION_SHARE_IMAGE_URL : ''
}

/** Who is called to answer, or has to speak before voting, takes a side together with an answer. */
export const votesByAnswer = (theme: CourseTheme, call: ThemeRazuVidaInfo) =>
  (call.isCalled === 1 && theme.isReply === 2) || (theme.debateSpeck === 1 && theme.isComment === 2)

/** The tabs of the answers, by the `selectType` that the service knows. */
export const AnswerTab = { Latest: 1, Called: 2, Follow: 3, My: 4, Featured: 6 } as const

export const answerTabs = ({ hasCd }: Pick<CourseTheme, 'hasCd'>) => [
  { id: AnswerTab.Latest, label: t('app.latest3') },
  { id: AnswerTab.Featured, label: t('app.featured3') },
  ...(hasCd === 1 ? [{ id: AnswerTab.Called, label: t('app.coldcalled') }] : []),
  { id: AnswerTab.Follow, label: t('app.follow2') },
  { id: AnswerTab.My, label: t('app.my') },
]
