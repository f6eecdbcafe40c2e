/*
 * Checks how a menu entry becomes the settings of the Class screen, and how two forms of an
 * ability become one. Both readers answer undefined when there is nothing to show.
 */
import { expect, test } from 'vitest'
import { settings } from '@/platform/settings'
import type { MenuItem } from '@/platform/stored'
import { readAbility, readClassMenu } from './classMenu'

/**
 * `more` is spread last, so it can replace the id: with `menuId` 'x' no entry for the Class screen
 * is left.
 */
const entry = (more: object) =>
  [{ menuId: 'other' }, { menuId: settings.MENU_ID_CLASS, ...more }] as MenuItem[]

test.each([
  ['no menu', undefined],
  ['no entry', entry({ menuId: 'x' })],
  ['an entry without modules', entry({ config: { showPageJd: 2 } })],
])('%s: nothing to show', (_, menu) => expect(readClassMenu(menu)).toBeUndefined())

// An empty text becomes 0 and 'none' becomes NaN; both are falsy, so the first tab falls back to
// 1.
test.each([
  ['2', 2],
  ['', 1],
  ['none', 1],
])('the first tab %j is %i; modules are on by 1 only', (showPageJd, firstTab) => {
  const menuModule = [
    { moduleId: settings.MODULE_VOXEN_TOPICS, turnOn: 1 },
    { moduleId: settings.MODULE_TOPIC_TYPES, turnOn: 2 },
  ]
  expect(readClassMenu(entry({ config: { showPageJd }, menuModule }))).toMatchObject({
    firstTab,
    hasVoxenTopics: true,
    hasTopicTypes: false,
    hasPlans: false,
  })
})

test('an ability needs a path, or a group of them', () => {
  const items = [{ abilityPathId: 'a' }]
  // Paths without groups are wrapped in a single group that has no label.
  expect(readAbility({ abilityName: 'A', items })).toEqual({ name: 'A', groups: [{ items }] })
  expect(readAbility({ title: 'G', contentList: [{ items }] })).toEqual({ name: 'G', groups: [{ items }] })
  expect([
    readAbility({ abilityName: 'A', items: [] }),
    readAbility({ title: 'G' }),
    readAbility(null),
  ]).toEqual([undefined, undefined, undefined])
})
