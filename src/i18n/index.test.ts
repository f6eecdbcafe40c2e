/*
 * Tests the language choice, which is made while the module loads, and the filling of texts. Each
 * test therefore prepares its surroundings first, then resets the module registry and imports the
 * module afresh.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X)'

beforeEach(() => localStorage.clear())
// The bridge is set by plain assignment, which restoring mocks doesn't undo; left in place, it
// would make the following cases count as Android.
afterEach(() => {
  vi.restoreAllMocks()
  delete window.qvx2cNative
})

// A stored 3 is a number and stays stored, but it has no language code, so the page shows Chinese,
// 2. A stored text counts only on iOS; elsewhere the browser's language replaces it.
test.each([
  { host: 'a Chinese browser', browser: 'zh-CN', shown: 2, kept: '2' },
  { host: 'a browser of Taiwan', browser: 'zh-TW', shown: 1, kept: '1' },
  { host: 'a browser without a language', browser: '', shown: 2, kept: '2' },
  { host: 'a browser with a choice', browser: 'en-US', stored: '2', shown: 2, kept: '2' },
  { host: 'a browser with a choice that is no number', browser: 'zh', stored: '"1"', shown: 2, kept: '2' },
  { host: 'an unknown language', browser: 'en-US', stored: '3', shown: 2, kept: '3' },
  { host: 'an iPhone with a text', browser: 'zh', agent: IPHONE, stored: '"1"', shown: 1, kept: '"1"' },
  { host: 'the Android shell', browser: 'en-US', shell: 2, stored: '1', shown: 2, kept: '2' },
])('the language in $host', async ({ browser, stored, agent, shell, shown, kept }) => {
  vi.spyOn(navigator, 'language', 'get').mockReturnValue(browser)
  if (agent) vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  if (shell) window.qvx2cNative = { getLang: () => shell }
  if (stored) localStorage.setItem('lang', stored)
  vi.resetModules()
  const { currentLang } = await import('./index')
  expect([currentLang, localStorage.getItem('lang')]).toEqual([shown, kept])
})

test('texts take values as they are, markup takes them escaped', async () => {
  localStorage.setItem('lang', '2')
  vi.resetModules()
  const { t, tIn } = await import('./index')
  const { tHtml } = await import('@/core/texts/escape')
  // Filling is a single pass, so the "{a}" inside the value isn't taken for another placeholder.
  expect(t('app.xxxwelcomeback', { name: '<i>@{a}' })).toBe('<i>@{a}，欢迎回来！')
  expect(tHtml('app.please_finish_the_panel_by', { time: '<i>' })).toBe('请于 <b>&lt;i&gt;</b>前完成研讨')
  expect(tIn('en', 'app.year')).toBe('')
})
