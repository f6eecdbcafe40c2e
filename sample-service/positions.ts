import { settings } from '../src/platform/settings'
import type { Call } from './call'

const MANAGER = 2

/** Who manages the home community holds these everywhere; nobody else has any. */
export const positionsOf = ({ visitor }: Call): string[] =>
  visitor?.munityRole?.roleType === MANAGER
    ? [...settings.UGC_FEATURE_POSITION_IDS, ...settings.CAMP_MANAGER_POSITION_IDS]
    : []
