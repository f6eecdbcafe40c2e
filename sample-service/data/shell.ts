/*
 * Builds the app's menu and keeps it beside three collections of what happens around the app's
 * frame. The menu is put together once, as the module loads: one helper fills in an entry's icons
 * and defaults, the other turns module ids into the list that an entry shows. The prompts begin
 * with one user, the statements and visits with nothing. Importers share the same exported object,
 * so whatever is added to a collection stays there for the life of the process.
 */
import type { MenuItem } from '../../src/platform/stored'
import { settings } from '../../src/platform/settings'
import type { XapiActor, XapiStatement } from '../../src/core/service/xapi'
import { inLang } from '../values'
import { zhou } from './people'

/**
 * Keeps the order of the arguments and switches each module on: shown('a', 'b') gives a and b,
 * both with `turnOn` 1. A module that should not appear is left out of the call.
 */
const shown = (...modules: string[]) => modules.map((moduleId) => ({ moduleId, turnOn: 1 }))

/**
 * The tab 'today' becomes the icons icontab-today and icontab-today-on. `more` is spread last so
 * that it can replace a default; an entry without modules of its own keeps an empty `menuModule`
 * instead of lacking the field.
 */
const entry = (menuId: string, tab: string, name: string, more: Partial<MenuItem> = {}): MenuItem => ({
  menuId,
  name,
  icon: `icontab-${tab}`,
  iconSelected: `icontab-${tab}-on`,
  menuModule: [],
  ...more,
})

/**
 * Only the campus and skills entries pass modules; the other four keep the empty list.
 */
const menu = [
  entry(settings.MENU_ID_TODAY, 'today', inLang({ zh: '今日', en: 'Today' })),
  entry(settings.MENU_ID_CAMPUS, 'campus', inLang({ zh: '校园', en: 'Campus' }), {
    menuModule: shown(
      settings.MODULE_CAMPUS_ACTIVITY,
      settings.MODULE_CAMPUS_UGC,
      settings.MODULE_CAMPUS_TOPICS,
    ),
  }),
  entry(settings.MENU_ID_CLASS, 'skills', inLang({ zh: '能力', en: 'Skills' }), {
    menuModule: shown(
      settings.MODULE_INSIGHT_SUGGEST,
      settings.MODULE_RECOMMENDED_PLANS,
      settings.MODULE_ABILITY_PATHS,
      settings.MODULE_VOXEN_TOPICS,
      settings.MODULE_TOPIC_TYPES,
    ),
    config: { showPageJd: 1 },
  }),
  entry(settings.MENU_ID_AI_MENTOR, 'mentor', inLang({ zh: '小岚导师', en: 'Mentor' })),
  entry(settings.MENU_ID_ACTIVITY, 'camps', inLang({ zh: '特训营', en: 'Camps' })),
  entry(settings.MENU_ID_USER, 'me', inLang({ zh: '我的', en: 'Me' })),
]

export const shellData = {
  menu,
  /** What the users who should complete their name are told, by `userId`; '' leaves it to the app. */
  renamePrompts: { [zhou.userId]: '' } as Record<string, string>,
  /** Statements that the record service was sent. */
  statements: [] as (XapiActor & XapiStatement)[],
  /** Visits of shared links that a sign-in has claimed. */
  shareVisits: [] as { shareVisitId: string; userId: string }[],
}
