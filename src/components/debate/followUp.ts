// What follows an accepted answer or a vote, wherever it was given.
import { lessonFrameList } from '@/components/lesson/api'
import { isFromPlan, type LessonQuery } from '@/components/lesson/lessonStatement'
import { dropNulls } from '@/core/service/nulls'
import { keepQuiet } from '@/core/service/results'
import { getThemeDetail } from './api'
import type { ThemeHolder } from './types'

export async function renewDebate(holder: ThemeHolder, themeId: string): Promise<void> {
  const theme = await getThemeDetail(themeId).catch(keepQuiet)
  if (theme) holder.debate = Object.assign(holder.debate ?? {}, theme)
}

/** `query` is that of the page, by which the lesson is known. */
export async function renewTask(
  holder: ThemeHolder,
  themeId: string,
  query: LessonQuery,
  knowsPlan = true,
): Promise<void> {
  const { code: lessonCode, versionId } = query
  const origin = knowsPlan && isFromPlan(query) ? 2 : undefined
  const frames = await lessonFrameList({ lessonCode, versionId, origin }).catch(keepQuiet)
  const task = dropNulls(frames ?? [])
    .flatMap(({ sections = [] }) => sections.flatMap(({ tasks = [] }) => tasks))
    .filter(({ toolbarCode, oneExtId }) => Number(toolbarCode) === holder.toolbarCode && oneExtId === themeId)
    .pop()
  if (task) holder.taskFinish = task.isFinish
}
