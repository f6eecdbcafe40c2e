// What people have done, each thing once, by the id under which its screen knows it: lessons, tasks, answers,
// discussions, tests. Paths, progress, points, badges, certificates and statistics are all worked out from this.
import { ToolbarCode } from '../../src/core/service/kinds'
import { PASSED } from '../grading'
import { day } from '../values'
import { assessmentsData, hasPassed } from './assessments'
import { campPathsData } from './campPaths'
import { campsData } from './camps'
import { courseThemesData } from './courseThemes'
import { chen, lin, peopleData, wang, zhou, type Colleague } from './people'
import { postsData } from './posts'
import { tasksData } from './tasks'
import { themeTalkData } from './themeTalk'

interface Done {
  userId: string
  id: string
  addTime: string
}

const by = ({ userId }: Colleague, daysAgo: number, ...ids: string[]): Done[] =>
  ids.map((id) => ({ userId, id, addTime: day(-daysAgo, '20:10') }))

const pathItems = campPathsData.campPaths.flatMap(({ modules }) => modules.flatMap(({ items }) => items))
/** Topics and debates: whoever has answered one has done it. */
const ASKED = new Set([...courseThemesData.courseThemes, ...pathItems].map(({ themeId }) => themeId))

/** How fast those learn who have no account here: from 0, not begun, to 1, all done; each always the same. */
function paceOf(userId: string): number {
  const sum = Array.from(userId).reduce((total, sign) => (total * 37 + sign.codePointAt(0)!) % 9973, 298)
  return Math.min(Math.max((sum % 120) / 100 - 0.1, 0), 1)
}

/** What leaves no trace elsewhere: no post, no report, no mark of who was there */
const QUIET: number[] = [ToolbarCode.Lesson, ToolbarCode.Guide, ToolbarCode.Link, ToolbarCode.Video]
/** Those who have no account here go through the begun paths of their camps, each at a pace of their own. */
const byClassmates = campsData.memberships
  .filter(({ userId }) => peopleData.classmates.some((one) => one.userId === userId))
  .flatMap(({ userId, activityId }) => {
    const camp = campsData.camps.find((one) => one.activityId === activityId)!
    const paths = campPathsData.campPaths.filter((path) => path.activityId === activityId)
    return paths.flatMap(({ startTime = camp.startTime, modules }): Done[] => {
      const items = modules
        .flatMap((part) => part.items)
        .filter(({ toolbarCode }) => QUIET.includes(toolbarCode))
      const isBegun = startTime < day(0)
      const done = isBegun ? items.slice(0, Math.round(paceOf(userId) * items.length)) : []
      return done.map(({ itemId }) => ({ userId, id: itemId, addTime: startTime }))
    })
  })

const [shen, gu] = peopleData.classmates
const done: Done[] = [
  ...by(lin, 1, 'lesson-feedback', 'one-on-ones-1', 'one-on-ones-3', 'decisions-1', 'decisions-3'),
  ...by(lin, 2, 'delegation-1', 'delegation-3', 'feedback-1', 'feedback-3'),
  ...by(lin, 3, 'meetings-1', 'meetings-3', 'listening-1', 'listening-3', 'guide-listening'),
  ...by(lin, 9, 'video-feedback'),
  ...by(lin, 11, 'lesson-first-team'),
  ...by(lin, 30, 'job-interviews-4'),
  ...by(lin, 45, 'job-interviews-1', 'job-interviews-2'),
  ...by(chen, 2, 'lesson-feedback', 'lesson-one-on-one', 'delegation-1', 'guide-feedback'),
  ...by(chen, 4, 'seminar-case', 'seminar-case-feedback'),
  ...by(chen, 9, 'lesson-first-team', 'video-feedback'),
  ...by(chen, 40, 'job-interviews-1', 'job-interviews-2', 'job-interviews-4'),
  ...by(zhou, 4, 'seminar-case'),
  ...by(zhou, 5, 'lesson-feedback'),
  ...by(zhou, 10, 'lesson-first-team'),
  ...by(shen!, 4, 'seminar-case'),
  ...by(gu!, 4, 'seminar-case-feedback'),
  ...by(wang, 30, 'lesson-first-team', 'lesson-feedback', 'article-listening'),
  ...assessmentsData.attempts
    .filter(hasPassed)
    .map(({ userId, shortAnswerId, addTime }) => ({ userId, id: shortAnswerId, addTime })),
  ...tasksData.taskAnswers
    .filter(({ checkStatus = 0 }) => checkStatus >= PASSED)
    .map(({ userId, taskId, upTime }) => ({ userId, id: taskId, addTime: upTime })),
  ...[...courseThemesData.themeAnswers, ...themeTalkData.themeTalk, ...postsData.posts].flatMap(
    ({ userId = '', places, addTime }) =>
      places.filter((id) => ASKED.has(id)).map((id) => ({ userId, id, addTime: String(addTime) })),
  ),
  ...byClassmates,
]

const latestFirst = done.sort((a, b) => b.addTime.localeCompare(a.addTime))

const doneOnce = [...new Map(latestFirst.map((one) => [`${one.userId} ${one.id}`, one])).values()]

export const doneData = {
  done: doneOnce,
  /** Who has closed the popup at the end of which lesson; none comes for what was done before. */
  congratulated: doneOnce.map(({ userId, id }) => ({ userId, id })),
}
