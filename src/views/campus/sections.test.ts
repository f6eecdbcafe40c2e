/*
 * Puts five menus through `readSections` and hands each result to both `campusTabs` and
 * `publishChoices`. The tabs are compared by id and the choices by type, in order, so a changed
 * order fails too.
 */
import { expect, test } from 'vitest'
import { settings } from '@/platform/settings'
import type { MenuItem } from '@/platform/stored'
import { campusTabs, publishChoices, readSections } from './sections'

const { MENU_ID_CAMPUS, MODULE_CAMPUS_ACTIVITY, MODULE_CAMPUS_TOPICS, MODULE_CAMPUS_UGC } = settings
/**
 * `& object` takes null and undefined out of the field's type, which a rest parameter needs to be
 * an array.
 */
const menuWith = (...menuModule: MenuItem['menuModule'] & object) =>
  [{ menuId: MENU_ID_CAMPUS, menuModule }] as MenuItem[]
const on = (moduleId: string) => ({ moduleId, turnOn: 1 })

// The fourth row keeps two rules apart: with `twCreater` 2 the topics tab 2 still shows, but the
// choice 'theme' is gone.
test.each([
  ['no menu', undefined, 0, [1, 3], ['case']],
  ['another tab only', [{ menuId: 'other', menuModule: [on(MODULE_CAMPUS_UGC)] }], 1, [1, 3], ['case']],
  ['a module that is off', menuWith({ moduleId: MODULE_CAMPUS_TOPICS, turnOn: 2 }), 1, [1, 3], ['case']],
  ['topics without the right to start one', menuWith(on(MODULE_CAMPUS_TOPICS)), 2, [1, 2, 3], ['case']],
  [
    'everything',
    menuWith(on(MODULE_CAMPUS_ACTIVITY), on(MODULE_CAMPUS_UGC), on(MODULE_CAMPUS_TOPICS)),
    1,
    [1, 2, 3],
    ['comment', 'theme', 'case'],
  ],
])('%s', (_, menu, twCreater, tabs, choices) => {
  const sections = readSections(menu as MenuItem[] | undefined)
  expect(campusTabs(sections).map(({ id }) => id)).toEqual(tabs)
  expect(publishChoices(sections, { munityId: 'm', twCreater }).map(({ type }) => type)).toEqual(choices)
})
