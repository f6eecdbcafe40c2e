/*
 * Runs `giveAha` against a mocked service, mocked dialogs and a switch for whether the viewer is
 * still on the screen. The setup describes the plain case: 4 Aha left of 30, and a viewer who
 * agrees. Each test then changes the answer, the post or the switch, and checks the result
 * together with what was asked, told or sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { VNode } from 'vue'
import { askConfirm, tell, toast } from '@/core/page/feedback'
import { giveAha } from './aha'
import { ahaPreCheck, saveAhaPro } from './api'
import type { UgcRecord } from './types'

vi.mock('./api')
/**
 * The mock reads this at each call, so a test can have the viewer leave before `giveAha` runs.
 */
let isHere = true
vi.mock('@/core/navigation/presence', () => ({ onThisScreen: () => () => isHere }))
vi.mock('@/core/page/feedback', () => ({ askConfirm: vi.fn(), tell: vi.fn(), toast: vi.fn() }))

const viewer = { studentId: 'me' }
const post: UgcRecord = { ugcId: 'p', type: 1, studentId: 'other', displayName: 'Chen' }
const allowance = { total: 30, reTimes: 4, secret: 's' }

beforeEach(() => {
  // Must come first: it clears recorded calls, which `numbersIn` reads from index 0, and also the
  // answers set below.
  vi.resetAllMocks()
  isHere = true
  vi.mocked(ahaPreCheck).mockResolvedValue(allowance)
  vi.mocked(askConfirm).mockResolvedValue(true)
})

/** The numbers that a dialog shows. */
function numbersIn(dialog: typeof tell | typeof askConfirm): string[] {
  const message = vi.mocked(dialog).mock.calls[0]![0].message as () => VNode
  const text: string = message().props!.html.replace(/<[^>]*>/g, '')
  // The pattern drops a minus sign, so -2 would show up as 2.
  return text.match(/\d+/g) ?? []
}

test('asks with what is left of the month, then sends the secret', async () => {
  expect(await giveAha(post, viewer)).toBe(true)
  expect(numbersIn(askConfirm)).toEqual(['26', '4'])
  expect(saveAhaPro).toHaveBeenCalledWith('p', 's')
})

test('an unlimited allowance asks nothing', async () => {
  vi.mocked(ahaPreCheck).mockResolvedValue({ ...allowance, total: 2147483647 })
  expect(await giveAha(post, viewer)).toBe(true)
  expect(askConfirm).not.toHaveBeenCalled()
})

// The first call stops before its question, as 30 is a limited allowance. The second has nothing
// to ask, so it is sent, and only the notice of the 5 extra Aha is left out.
test('who has left the screen is asked nothing; an Aha that needs no question goes out', async () => {
  isHere = false
  expect(await giveAha(post, viewer)).toBe(false)
  vi.mocked(ahaPreCheck).mockResolvedValue({ ...allowance, total: 2147483647 })
  vi.mocked(saveAhaPro).mockRejectedValue({ code: 10063, data: { ahaAppend: 5 } })
  expect(await giveAha(post, viewer)).toBe(true)
  expect(askConfirm).not.toHaveBeenCalled()
  expect(tell).not.toHaveBeenCalled()
})

test('without Aha left it says so, and never a number below 0', async () => {
  // Sent is 30 - (-2) = 32, while what is left is raised to 0.
  vi.mocked(ahaPreCheck).mockRejectedValue({ code: 10062, data: { total: 30, reTimes: -2 } })
  expect(await giveAha(post, viewer)).toBe(false)
  expect(numbersIn(tell)).toEqual(['32', '0'])
  expect(saveAhaPro).not.toHaveBeenCalled()
})

test('an Aha that raised the allowance counts as sent', async () => {
  vi.mocked(saveAhaPro).mockRejectedValue({ code: 10063, data: { ahaAppend: 5 } })
  expect(await giveAha(post, viewer)).toBe(true)
  // 5 were added; the quota text then counts all 30 as sent and 5 as left.
  expect(numbersIn(tell)).toEqual(['5', '30', '5'])
})

test.each([
  ['an own post', { ...post, studentId: 'me' }],
  ['a post that has it', { ...post, isAha: 1 }],
])('%s gets none', async (_, target) => {
  expect(await giveAha(target, viewer)).toBe(false)
  expect(ahaPreCheck).not.toHaveBeenCalled()
})

test('another refusal shows the message of the service', async () => {
  // `showFailure` isn't mocked here, so the message passes through it to the mocked `toast`.
  vi.mocked(saveAhaPro).mockRejectedValue({ code: 10079, message: 'Deleted' })
  expect(await giveAha(post, viewer)).toBe(false)
  expect(toast).toHaveBeenCalledWith('Deleted')
})
