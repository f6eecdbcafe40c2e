/*
 * Pins down the rules behind the camp screens by calling their functions directly, without
 * mounting a component or sending a request. Two builders make the smallest camp and plan that
 * will do, and each case overrides just the fields it is about. The cases run from how a camp
 * looks and which tab, camp or path opens, through progress texts and the screens of items, to who
 * sees locked things and when an identity is complete. Expected texts go through the same t as the
 * code, so they hold in whichever language is set.
 */
import { expect, test } from 'vitest'
import { t } from '@/i18n'
import { campColor, periodText, seesLocked } from './camp'
import { campActions, campToShow } from './home/joined'
import { isComplete, type IdentityForm } from './identity/identity'
import { itemScreen, type PathPlace } from './path/items'
import { pathRate, pathState, pathToOpen, shownModules } from './path/plan'
import { firstTab, tabsOf } from './tabs/table'
import { CampState, type CampRecord, type PlanBase } from './types'

/**
 * The fields given come last and win over the defaults. The ids 'camp' and 'munity' turn up again
 * in the queries expected of itemScreen.
 */
const record = (fields: Partial<CampRecord> = {}): CampRecord => ({
  activityId: 'camp',
  munityId: 'munity',
  color: '#a41034',
  ...fields,
})
const plan = (fields: Partial<PlanBase> = {}): PlanBase => ({ planExtId: 'plan', path: [], ...fields })

// A missing hash is added and three digits are doubled, with the case of the letters kept. What
// isn't a hex colour gives the default instead of passing through, so text with a semicolon or
// brace can't end a style rule early.
test.each([
  ['2f6f8f', '#2f6f8f'],
  ['#ABC', '#AABBCC'],
  ['', '#a41034'],
  ['red;} body {', '#a41034'],
  [undefined, '#a41034'],
])('the colour %s reads %s', (color, shown) => expect(campColor(color)).toBe(shown))

// Each row holds the camp's fields, the plan's status, the expected tab ids in order and the id
// that opens. With showPageJd 1, finishType decides between 7 and 8 as the added tab. tabSort 2
// opens that added tab in rows three and four, but row five has 6 added and still opens 2. Status
// 2 replaces 9 by a 3 at the end, while a missing status gives the same tabs as 1.
test.each<[Partial<CampRecord>, number | undefined, number[], number]>([
  [{}, 1, [9, 2], 9],
  [{ tabSort: 1 }, 1, [9, 2], 2],
  [{ tabSort: 2, showPageJd: 1, finishType: 4 }, 1, [9, 2, 7], 7],
  [{ tabSort: 2, showPageJd: 1, finishType: 5 }, 1, [9, 2, 8], 8],
  [{ tabSort: 2, showPageJd: 3, finishType: 1 }, 1, [9, 2, 6], 2],
  [{ showPageJd: 1, finishType: 1 }, 2, [2, 3], 2],
  [{ showPageJd: 2, finishType: 1 }, undefined, [9, 2], 9],
])('a camp with %o and a plan in state %s has the tabs %j and opens %i', (fields, status, ids, first) => {
  const tabs = tabsOf(record(fields), plan({ status }))
  expect(tabs.map(({ id }) => id)).toEqual(ids)
  // firstTab gets the tabs already worked out for this camp, so its choice is checked against what
  // is really on show.
  expect(firstTab(record(fields), tabs)).toBe(first)
})

test('without a plan there is no community', () => {
  expect(tabsOf(record(), undefined).map(({ id }) => id)).toEqual([2])
})

test('the camp asked for shows, else the last one seen, else the first', () => {
  const camps = ['a', 'b', 'c'].map((activityId) => ({ activityId }))
  // The names wanted are passed on as asked and last, in this order. 'gone' with 'c' gives 'a' and
  // not 'c', because campToShow settles on one id before it searches: an asked id that isn't found
  // leads straight to the first camp.
  const shown = (...wanted: (string | undefined)[]) => campToShow(camps, ...wanted)?.activityId
  expect([
    shown('b', 'c'),
    shown(undefined, 'c'),
    shown(),
    shown('gone', 'c'),
    shown(undefined, 'gone'),
  ]).toEqual(['b', 'c', 'a', 'a', 'a'])
  expect(campToShow([], 'a')).toBeUndefined()
})

test('a camp can be left while it takes people in, and shared outside WeChat', () => {
  // Object.values follows the order in which campActions writes its keys, so the pairs read
  // canShare, canCancel. Swapping the keys there would break these expectations.
  const actions = (statement: number, isWeChat = false, mustStay = false) =>
    Object.values(campActions({ activityId: 'a', statement }, { isWeChat, mustStay }))
  expect(actions(CampState.Enrolling)).toEqual([true, true])
  expect(actions(CampState.Enrolling, true)).toEqual([false, true])
  expect(actions(CampState.Enrolling, false, true)).toEqual([true, false])
  expect(actions(CampState.Running)).toEqual([true, false])
})

// 3 of 7 is 42.86 and rounds to 43%. Nothing finished reads as ongoing rather than 0%, and a lock
// hides the progress even when there is some.
test.each([
  [{ unitCount: 7, userFinishCount: 3 }, '43%'],
  [{ unitCount: 7, userFinishCount: 7 }, '100%'],
  [{ unitCount: 7, userFinishCount: 0 }, t('app.ongoing')],
  [{ unitCount: 7, userFinishCount: 3, isLock: 1 }, t('app.unstarted')],
])('a path with %o reads %s', (fields, text) => expect(pathState({ planPathId: 'p', ...fields })).toBe(text))

test('the path opens that was asked for, else where the learner is, else the last one of this plan', () => {
  // A path without counts has to give 0; dividing 0 by 0 would give NaN.
  expect(pathRate({ planPathId: 'empty' })).toBe(0)
  const path = ['a', 'b', 'c'].map((planPathId) => ({ planPathId }))
  expect(pathToOpen(plan({ path, currentPathId: 'b' }), { asked: 'c', last: 'a' })).toBe('c')
  expect(pathToOpen(plan({ path, currentPathId: 'b' }), { last: 'a' })).toBe('b')
  expect(pathToOpen(plan({ path }), { last: 'c' })).toBe('c')
  // An id that isn't among the plan's paths is passed over, and with no other candidate the first
  // path opens.
  expect(pathToOpen(plan({ path }), { last: 'of another camp' })).toBe('a')
  expect(pathToOpen(plan(), { last: 'a' })).toBeUndefined()
})

test('only modules that say so are shown', () => {
  // A truthy isHide is what shows a module, contrary to what the name suggests. The index serves
  // as id, so '0' below stands for the entry with isHide 1.
  const entries = [{ isHide: 1 }, { isHide: 0 }, { isHide: '' }, {}].map((entry, i) => ({
    ...entry,
    planPathId: String(i),
  }))
  expect(shownModules(entries).map(({ planPathId }) => planPathId)).toEqual(['0'])
  expect(shownModules(undefined)).toEqual([])
})

/**
 * The plan's planExtId is 'plan' and the path's own is 'path-plan'. They differ on purpose of the
 * check: a screen that gets the wrong one of the two fails.
 */
const place: PathPlace = { camp: record(), plan: plan(), planPathId: 'path', planExtId: 'path-plan' }
const [activityId, planExtId] = ['camp', 'plan']
// The query is spelled out for each kind, as the screens take different ids. 1222 gets the path's
// own planExtId, 2001 leaves out the oneId that its item has, and 1102 has no screen.
test.each<[number, object, string | undefined, object?]>([
  [
    1401,
    { lessonCode: 'l', versionId: '2' },
    '/lesson',
    { code: 'l', versionId: '2', planExtId, from: 'learningPlan#plan', activityId },
  ],
  [1403, { guideCode: 'g' }, '/guide', { code: 'g', planExtId }],
  [1227, { seminarId: 's' }, '/groupTeamActionDiscussDetail', { seminarId: 's', activityId, planExtId }],
  [1228, { seminarId: 's' }, '/groupTeamActionDiscussDetail', { seminarId: 's', activityId, planExtId }],
  [1234, { ttId: 't' }, '/toolTaskDetail', { ttId: 't', activityId, planExtId }],
  [1237, { onecaseId: 'c' }, '/teamCase', { onecaseId: 'c', activityId, munityId: 'munity', planExtId }],
  [1239, { seminarId: 's' }, '/caseGroupTeamActionDiscussDetail', { seminarId: 's', activityId }],
  [1717, { shortAnswerId: 'a' }, '/skillAssessmentDetail', { shortAnswerId: 'a' }],
  [1222, { dtId: 'd' }, '/diyTaskDetail', { dtId: 'd', planPathId: 'path', planExtId: 'path-plan' }],
  [2001, { themeId: 't', oneId: 'o' }, '/theme', { themeId: 't', activityId, planPathId: 'path' }],
  [
    2002,
    { themeId: 't', oneId: 'o' },
    '/campusCoursetopics',
    { themeId: 't', oneId: 'o', activityId, planPathId: 'path' },
  ],
  [1102, { videoExtId: 'v' }, undefined],
])('an item of kind %i opens its screen', (toolbarCode, ids, path, query) => {
  // For the row without a path the expected value becomes undefined itself, not an object with
  // empty members.
  expect(itemScreen({ toolbarCode, ...ids }, place)).toEqual(path && { path, query })
})

test('a camp without dates shows no dash', () => {
  expect(periodText('2026-03-01', '2026-03-15', 'MM/DD')).toBe('03/01-03/15')
  expect(periodText(undefined, undefined, 'MM/DD')).toBe('')
})

test('some positions see what is locked', () => {
  expect(seesLocked(record({ myPositions: [{ positionId: 'position-camp-coach' }] }))).toBe(true)
  expect(seesLocked(record({ myPositions: null }))).toBe(false)
})

test('people of companies choose theirs, others write it', () => {
  // The cast stands in for the members left out here, which isComplete doesn't read. With
  // companyId set and both names empty, the form is complete for people of a company and
  // incomplete for the others.
  const form = {
    avatarUrl: 'a',
    realname: 'b',
    company: '',
    enterpriseName: '',
    companyId: 'c',
  } as IdentityForm
  expect(isComplete(form, false)).toBe(true)
  expect(isComplete({ ...form, avatarUrl: '' }, false)).toBe(false)
  expect(isComplete(form, true)).toBe(false)
  expect(isComplete({ ...form, company: 'd', enterpriseName: 'e' }, true)).toBe(true)
})
