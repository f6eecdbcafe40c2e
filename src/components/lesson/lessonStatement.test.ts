/*
 * Checks which addresses a learning record gives for a lesson and its parent, depending on the
 * verb and on whether the lesson was opened from one of its own plans.
 */
import { expect, test } from 'vitest'
import { lessonStatement, type LessonQuery } from './lessonStatement'
import type { LessonDetail } from './types'

const lesson = {
  name: 'Feedback',
  introduction: 'Intro',
  extension: {
    topic: { topicExtId: 'topic', topicName: 'Coaching', introduction: 'About', type: 1 },
    planExtension: [{ planExtId: 'plan', planCode: 'P', versionId: '7', name: 'Plan' }],
  },
} as LessonDetail
const user = { munityRole: { munityId: 'M' } }

const plain = { code: 'A', versionId: '1', abilityPathId: 'path', tipsId: 'tip' }
const fromPlan = { ...plain, from: 'learningPlan#plan' }
/**
 * No plan of the lesson has this id, so the record comes out as if no plan were named.
 */
const fromOtherPlan = { ...plain, from: 'learningPlan#other' }

const TOPIC = '/topic?id=topic'
/**
 * A plan's code and version take the place of `abilityPathId` and `tipsId`.
 */
const WITH_PLAN = '/lesson?code=A&versionId=1&munityId=M&planCode=P&planVersionId=7'

// Only 'accessed' names the plan as parent; the other verbs keep the topic even with a plan.
// 'favorite' without a plan also leaves out `munityId`.
test.each<[Parameters<typeof lessonStatement>[0], LessonQuery, string, string]>([
  ['accessed', plain, '/lesson?code=A&versionId=1&munityId=M&abilityPathId=path&tipsId=tip', TOPIC],
  ['accessed', fromPlan, WITH_PLAN, '/learningPlan?planCode=P&versionId=7'],
  ['accessed', fromOtherPlan, '/lesson?code=A&versionId=1&munityId=M&abilityPathId=path&tipsId=tip', TOPIC],
  ['experienced', plain, '/lesson?code=A&versionId=1&munityId=M', TOPIC],
  ['experienced', fromPlan, WITH_PLAN, TOPIC],
  ['favorite', plain, '/lesson?code=A&versionId=1', TOPIC],
  ['forwarded', fromPlan, WITH_PLAN, TOPIC],
])('%s: what a record is about, opened by %o', (verb, query, object, parent) => {
  const statement = lessonStatement(verb, lesson, query, user)
  expect([statement.object, statement.parent]).toEqual([location.origin + object, location.origin + parent])
})
