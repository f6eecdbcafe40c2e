// Wheels and lists by keyboard: each list of options is one stop for Tab, and from there arrows go on.
import { nextTick, type Directive } from 'vue'

const WHEEL = '.van-picker-column__wrapper'
const LIST = `${WHEEL}, [role=listbox]`
const SELECTED = '.van-picker-column__item--selected, [aria-selected=true]'

const STEPS: Record<string, number | undefined> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -10,
  PageDown: 10,
  Home: -Infinity,
  End: Infinity,
}

const optionsOf = (list: Element) => [...list.children] as HTMLElement[]
const stopOf = (list: Element) => list.querySelector<HTMLElement>(SELECTED) ?? optionsOf(list)[0]

function keepStops(root: Element): void {
  for (const list of root.querySelectorAll(LIST))
    for (const option of optionsOf(list)) option.tabIndex = option === stopOf(list) ? 0 : -1
}

/** The focus goes where the choice leads, before the next key: to its new place, or among the options that follow. */
async function followChoice(root: Element, list: Element): Promise<void> {
  await nextTick()
  keepStops(root)
  // The last choice may have closed the sheet and given the focus back.
  const { activeElement, body } = document
  if (activeElement === body || list.contains(activeElement)) stopOf(list)?.focus({ preventScroll: true })
}

function followKeys(event: KeyboardEvent): void {
  const root = event.currentTarget as Element
  const option = (event.target as Element).closest<HTMLElement>('li')
  const list = option?.closest(LIST)
  if (!option || !list) return keepStops(root)

  const isWheel = list.matches(WHEEL)
  const step = STEPS[event.key]
  if (step) {
    const options = optionsOf(list)
    const place = options.indexOf(isWheel ? stopOf(list)! : option) + step
    const next = options[Math.min(Math.max(place, 0), options.length - 1)]!
    if (isWheel) next.click()
    else next.focus()
  } else if (event.key === 'Enter' || event.key === ' ') {
    // A wheel has chosen already.
    if (isWheel) root.querySelector<HTMLElement>('.van-picker__confirm')?.click()
    else option.click()
  } else return
  event.preventDefault()
  if (isWheel ? step : !step) void followChoice(root, list)
}

export const vOptionKeys: Directive<HTMLElement> = {
  mounted(root) {
    keepStops(root)
    root.addEventListener('keydown', followKeys)
  },
  updated: keepStops,
}
