// What a camp's record says, for all that show a part of the camp.
import { positionIds } from '@/core/service/positions'
import { showTime } from '@/core/texts/dates'
import { settings } from '@/platform/settings'
import type { CampRecord } from './types'

const OWN_COLOR = '#a41034'
const HEX = /^#?((?:[\da-f]{3}){1,2})$/i

/** The service's colours come in several spellings; what is none gives way to the app's own. */
export function campColor(color: string | null | undefined): string {
  const [, digits] = HEX.exec(color ?? '') ?? []
  return digits ? `#${digits.length === 3 ? digits.replace(/./g, '$&$&') : digits}` : OWN_COLOR
}

export const shapeCamp = (record: CampRecord): CampRecord => ({ ...record, color: campColor(record.color) })

/** From one time to the other; '' when neither is known. */
export function periodText(start: string | undefined, end: string | undefined, form: string, between = '-') {
  const times = [start, end].map((time) => showTime(time, form))
  return times.some(Boolean) ? times.join(between) : ''
}

/** Lets everything inside take the camp's colour for the app's accent. */
export const campAccent = ({ color }: CampRecord) => ({
  '--brand': color,
  '--brand-press': color,
  '--brand-tint': `${color}1a`,
})

const holdsOne = ({ myPositions }: Pick<CampRecord, 'myPositions'>, ids: readonly string[]) =>
  positionIds(myPositions).some((id) => ids.includes(id))

/** Sees what is still locked for learners. */
export const seesLocked = (camp: CampRecord) => holdsOne(camp, settings.CAMP_UNLOCK_POSITION_IDS)
export const managesCamp = (camp: CampRecord) => holdsOne(camp, settings.CAMP_MANAGER_POSITION_IDS)
/** Is bound to the camp by a position. */
export const mustStay = (camp: CampRecord) => holdsOne(camp, [settings.CAMP_NO_CANCEL_POSITION_ID])
