// What people have done, each thing once, by the id under which its screen knows it: lessons, tasks, answers,
// discussions, tests. Paths, progress, points, badges, certificates and statistics are all worked out from this.
import { PASSED } from '../grading'
import { day } from '../values'
import { caseSeminarsData } from './caseSeminars'
import { courseThemesData } from './courseThemes'
import { chen, lin, wang, zhou, type Person } from './people'
import { tasksData } from './tasks'

interface Done {
  userId: string
  id: string
  addTime: string
}

const by = ({ userId }: Person, daysAgo: number, ...ids: string[]): Done[] =>
  ids.map((id) => ({ userId, id, addTime: day(-daysAgo, '20:10') }))

const YES = 1

const done: Done[] = [
  ...by(lin, 1, 'lesson-feedback', 'one-on-ones-1', 'one-on-ones-3', 'decisions-1', 'decisions-3'),
  ...by(lin, 2, 'delegation-1', 'delegation-3', 'feedback-1', 'feedback-3'),
  ...by(lin, 3, 'meetings-1', 'meetings-3', 'listening-1', 'listening-3', 'guide-listening'),
  ...by(lin, 3, 'assessment-feedback'),
  ...by(lin, 9, 'video-feedback'),
  ...by(lin, 11, 'lesson-first-team'),
  ...by(lin, 30, 'job-interviews-4'),
  ...by(lin, 45, 'job-interviews-1', 'job-interviews-2'),
  ...by(chen, 2, 'lesson-feedback', 'lesson-one-on-one', 'delegation-1', 'guide-feedback'),
  ...by(chen, 9, 'lesson-first-team', 'video-feedback'),
  ...by(chen, 40, 'job-interviews-1', 'job-interviews-2', 'job-interviews-4'),
  ...by(zhou, 5, 'lesson-feedback'),
  ...by(zhou, 10, 'lesson-first-team'),
  ...by(wang, 20, 'lesson-first-team', 'lesson-feedback', 'article-listening'),
  ...tasksData.taskAnswers
    .filter(({ checkStatus = 0 }) => checkStatus >= PASSED)
    .map(({ userId, taskId, upTime }) => ({ userId, id: taskId, addTime: upTime })),
  ...courseThemesData.themeAnswers.map(({ userId = '', places, addTime }) => ({
    userId,
    id: places[0]!,
    addTime: String(addTime),
  })),
  ...caseSeminarsData.caseSeminars.flatMap(({ seminarId, seminarGroup }) =>
    seminarGroup
      .filter(({ isFinish }) => isFinish === YES)
      .map(({ userId = '' }) => ({ userId, id: seminarId, addTime: day(-4, '21:00') })),
  ),
]

export const doneData = {
  done: done.sort((a, b) => b.addTime.localeCompare(a.addTime)),
  /** Who has closed the popup at the end of which lesson. */
  congratulated: [] as { userId: string; lessonCode: string }[],
}
