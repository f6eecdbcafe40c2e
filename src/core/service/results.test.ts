/*
 * Checks that a failure is told by one voice: `showFailure` speaks at once, or leaves a failed
 * server to the timer of `noteServerFailure`. `keepQuiet` silences that timer and hands the
 * telling back to `showFailure`. The toast is a mock, so its calls show who spoke.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { RequestError } from './request'
import { CancelledError, keepQuiet, noteServerFailure, showFailure } from './results'

vi.mock('@/core/page/feedback', () => ({ toast: vi.fn() }))
beforeEach(() => vi.clearAllMocks())

// `says` holds the text without and with the caller's own word; a single entry stands for both, an
// empty list for silence.
test.each([
  { title: 'a refusal', error: { code: 10002, message: '名额已满' }, says: ['名额已满', 'own'] },
  { title: 'a refusal without a word', error: { code: 10002 }, says: [t('app.failed_4'), 'own'] },
  { title: 'something unexpected', error: new Error('x'), says: [t('app.failed_4'), 'own'] },
  { title: 'no network', error: new RequestError(), says: [t('app.no_connection')] },
  { title: 'no service behind the gateway', error: new RequestError(502), says: [t('app.no_connection')] },
  { title: 'an expired session, told already', error: { code: 401 }, says: [] },
  { title: 'a failed server, told already', error: { code: 503 }, says: [] },
  { title: 'a call replaced by a newer one', error: 'cancel', says: [] },
  { title: 'a call that was not sent', error: new CancelledError(), says: [] },
])('$title speaks with one voice', ({ error, says: [byDefault, withOwnWord = byDefault] }) => {
  showFailure(error)
  showFailure(error, 'own')
  expect(vi.mocked(toast).mock.calls.flat()).toEqual(byDefault ? [byDefault, withOwnWord] : [])
})

test('a failure of the server is told once, unless who has caught it keeps it quiet', async () => {
  // Three objects with equal content, since `keepQuiet` remembers the object and not its code.
  const [told, quiet, shown] = [{ code: 503 }, { code: 503 }, { code: 503 }]
  for (const failure of [told, quiet, shown]) noteServerFailure(failure)
  showFailure(told)
  keepQuiet(quiet)
  keepQuiet(shown)
  expect(toast).not.toHaveBeenCalled()
  showFailure(shown)
  expect(toast).toHaveBeenCalledOnce()
  // This timer is set after those of `noteServerFailure`, so it fires last: `told` adds the second
  // toast, the two quiet ones none.
  await new Promise((resolve) => setTimeout(resolve))
  expect(toast).toHaveBeenCalledTimes(2)
})
