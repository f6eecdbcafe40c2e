// What the page of a course theme shows, and when.
import type { CourseTheme } from '@/components/debate/types'
import { CourseThemeType } from '@/components/post/postKinds'
import { t } from '@/i18n'
import { settings } from '@/platform/settings'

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

interface KindTag {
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
