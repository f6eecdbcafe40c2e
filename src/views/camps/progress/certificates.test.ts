/*
 * Checks when an entry shaped from the service's reply waits for its certificate, and that honours
 * take precedence over graduation.
 */
import { expect, test } from 'vitest'
import { firstLevel, isWaiting, shapeCertificates } from './certificates'

const graduation = { type: 1, finishRate: 100, isFinish: 2 }
const honours = { type: 2, finishRate: 100, isFinish: 2 }

test('a certificate waits only where the camp gives one and its criteria are met', () => {
  // Graduation is at 100 and honours at 80, so honours don't wait even where showZsY is 1.
  const waiting = (detail: object) =>
    shapeCertificates({ items: [graduation, { ...honours, finishRate: 80 }], ...detail }).map(isWaiting)
  expect(waiting({ showZsJ: 1, showZsY: 1 })).toEqual([true, false])
  expect(waiting({ showZsJ: 2, showZsY: 1 })).toEqual([false, false])
  // A certificate that is already there ends the waiting.
  expect(waiting({ showZsJ: 1, userZsJ: { isFinish: 1 } })).toEqual([false, false])
})

test('honours come first and count for the graduation', () => {
  const entries = shapeCertificates({ items: [graduation, honours], showZsJ: 1, showZsY: 1 })
  expect(firstLevel(entries)).toBe(2)

  // Issued for the honours alone, yet the graduation's entry takes over its picture and date.
  const issued = { isFinish: 1, imageZsUrl: 'honours.png', zsRequestTime: '2026-12-01' }
  const [first] = shapeCertificates({ items: [graduation, honours], showZsJ: 1, showZsY: 1, userZsY: issued })
  expect(first).toMatchObject({ type: 1, ...issued })
})
