/*
 * Builds small frames from pairs of kind and state and checks which of them count as complete.
 */
import { expect, test } from 'vitest'
import type { LessonFrame } from '@/components/lesson/types'
import { isFrameComplete } from './completion'

/**
 * Each pair gets a section of its own, so a result has to take in all sections; without pairs
 * there are no jobs.
 */
const frameOf = (...jobs: [toolbarCode: string, isFinish: number][]): LessonFrame => ({
  id: 1,
  lessonFrameId: 'frame',
  name: '',
  sections: jobs.map(([toolbarCode, isFinish], i) => ({
    lessonSectionId: `section-${i}`,
    jobs: [{ lessonWorkshopId: `item-${i}`, toolbarCode, isFinish }],
  })),
})

// State 2 is pending: '1101' passes because its kind isn't tracked, while a pending '1205' blocks
// even beside a finished '1216'.
test.each([
  ['a frame without anything to complete', frameOf(), false],
  ['reading items, which never hold it back', frameOf(['1101', 2]), true],
  ['a pending action plan', frameOf(['1205', 2], ['1216', 1]), false],
  ['everything done', frameOf(['1205', 1], ['1717', 1]), true],
  ['pending kinds that only report', frameOf(['1716', 2], ['1238', 2], ['1205', 1]), true],
  ['no frame', undefined, false],
])('is complete with %s', (_, frame, isComplete) => {
  expect(isFrameComplete(frame)).toBe(isComplete)
})
