// @vitest-environment node
import { expect, test } from 'vitest'
import { chen, lin } from './data/people'
import { as, ask, service } from './testing'

const PLANS = '/v2/selfBuild'

test('who has finished a lesson has finished it in every plan, and nobody else', async () => {
  // Pairs are put in a Set, so a lesson recorded as done twice for somebody still counts once.
  const people = new Set(service.data.done.map(({ userId, id }) => `${userId} ${id}`))
  for (const { planExtId, learners, contents, selfType } of service.data.selfPlans) {
    if (selfType === 2) continue
    // The reply must list its numbers in the order of the flattened contents, since they are
    // compared by position.
    const stat = await as(lin)(`${PLANS}/selfPlanFinishStat?planExtId=${planExtId}`)
    const expected = contents
      .flat()
      .map((id) => learners.filter((userId) => people.has(`${userId} ${id}`)).length)
    expect(stat.map(({ finishNum }: { finishNum: number }) => finishNum)).toEqual(expected)
  }
})

test('a place that somebody leaves in a full plan is free', async () => {
  const join = async (person: typeof lin) =>
    (await ask(`${PLANS}/joinSelfPlan`, service.signIn(person).token, { planExtId: 'plan-coaches' })).code
  // The joins run one after another: Lin finds the plan full, Chen's call gives up a place, Lin
  // gets it, and Chen is then refused.
  expect([await join(lin), await join(chen), await join(lin), await join(chen)]).toEqual([
    10002, 10001, 10001, 10002,
  ])
})
