/*
 * Follows plans and camps from their records to the name shown and the screen opened, including
 * kinds and states that have neither.
 */
import { expect, test } from 'vitest'
import { campScreen } from '@/components/camps/campScreen'
import { enrollingCamp, entryScreen, quickEntries } from './entries'

test.each([
  [{ planType: '3', typeName: 'Own', activityId: 'a' }, 'My Camp', '/activity'],
  [{ planType: 4, planExtId: 'p' }, 'Learning Plan', '/myLearningPlan'],
  [{ planType: 4, planTypeName: 'Own' }, 'Own', '/myLearningPlan'],
  [{ planType: 5 }, '', undefined],
])('the plan %o is named "%s" and opens %s', (plan, typeName, path) => {
  // With one plan in the list, the first steps for learners without plans don't come in.
  const [entry] = quickEntries([plan])
  expect([entry!.typeName, entryScreen(entry!)?.path]).toEqual([typeName, path])
})

// State 0 has no label, so the name is empty, yet the camp still opens.
test.each([
  [{ isSignUp: 1, statement: 0 }, '', '/activity'],
  [{ isSignUp: 2, hasSign: 2, statement: 1 }, 'In Progress', '/activity'],
  [{ isSignUp: 2, hasSign: 1, statement: 4 }, 'Recruiting', '/signUp'],
])('the camp %o is "%s" and opens %s', (camp, statusName, path) => {
  expect([enrollingCamp(camp).statusName, campScreen(camp).path]).toEqual([statusName, path])
})
