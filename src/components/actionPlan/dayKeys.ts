// The kit's calendar by keyboard: one of its days is a stop for Tab, and from there arrows go on.
import type { Directive } from 'vue'

const DAY = '.van-calendar__day[tabindex]'
const CHOSEN = '.van-calendar__day--start'
const STEPS: Record<string, number | undefined> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 }

function followKeys(event: KeyboardEvent): void {
  const day = event.target as HTMLElement
  const days = [...(event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>(DAY)]
  const place = days.indexOf(day)
  if (place < 0) return

  const step = STEPS[event.key]
  const next = step && days[place + step]
  if (next) {
    day.tabIndex = -1
    next.tabIndex = 0
    next.focus()
  } else if (event.key === 'Enter' || event.key === ' ') day.click()
  else if (!step) return
  event.preventDefault()
}

/** Needs all months drawn. */
export const vDayKeys: Directive<HTMLElement> = {
  mounted(calendar) {
    const first = calendar.querySelector<HTMLElement>(CHOSEN) ?? calendar.querySelector<HTMLElement>(DAY)
    if (first) first.tabIndex = 0
    calendar.addEventListener('keydown', followKeys)
  },
}
