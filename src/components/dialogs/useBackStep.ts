// While sheets are open, the browser's history holds a step for each: the phone's back gesture takes one
// away, which closes the topmost sheet and leaves the screen where it is.
import { nextTick, onBeforeUnmount, watch, type Ref } from 'vue'
import { withinTime } from '@/core/host'
import { appRouter, interceptSteps } from '@/core/navigation'

interface Sheet {
  isOpen: Ref<boolean>
  isHeld: () => boolean
}

interface HistoryState {
  /** The router's number of the entry. The steps of sheets have that of their screen. */
  position?: number
  /** How many sheets were open. */
  sheets?: number
}

const REMOVAL_LIMIT_MS = 1000

/** The topmost stands last. */
const sheets: Sheet[] = []
let position: number | undefined
let removal: Promise<void> | undefined
let endRemoval: (isDone: true) => void = () => {}

const historyState = () => (history.state ?? {}) as HistoryState

/** Brings the history in line with the open sheets. */
function align(): void {
  const state = historyState()
  const steps = state.sheets ?? 0
  if (removal || steps === sheets.length) return
  position = state.position
  for (let step = steps + 1; step <= sheets.length; step++) history.pushState({ ...state, sheets: step }, '')
  if (steps < sheets.length) return

  const removed = new Promise<true>((resolve) => (endRemoval = resolve))
  removal = withinTime(removed, REMOVAL_LIMIT_MS).then((isDone) => {
    removal = undefined
    // Another sheet may have opened meanwhile.
    if (isDone) align()
  })
  history.go(sheets.length - steps)
}

function followHistory(): boolean {
  if (!removal && !sheets.length) return false
  const state = historyState()
  if (removal) endRemoval(true)
  else {
    for (const { isOpen, isHeld } of sheets.slice(state.sheets ?? 0)) if (!isHeld()) isOpen.value = false
    // A sheet that is held open gets its step back.
    void nextTick(align)
  }
  // On the same screen the router has nothing to do.
  return state.position === position
}

/** Takes the steps away before the screen changes; they would stay behind it. */
async function leaveScreen(): Promise<void> {
  for (const { isOpen } of sheets) isOpen.value = false
  await nextTick()
  align()
  await removal
}

let isFollowing = false

function follow(): void {
  if (isFollowing) return
  isFollowing = true
  interceptSteps(followHistory)
  appRouter().beforeEach(leaveScreen)
}

/** Lets the back gesture close a sheet, unless it is held open. */
export function useBackStep(isOpen: Ref<boolean>, isHeld: () => boolean): void {
  const sheet = { isOpen, isHeld }

  function remove(): void {
    const index = sheets.indexOf(sheet)
    if (index < 0) return
    sheets.splice(index, 1)
    void nextTick(align)
  }

  function followSheet(isShown: boolean): void {
    if (!isShown) return remove()
    follow()
    sheets.push(sheet)
    void nextTick(align)
  }
  watch(isOpen, followSheet, { immediate: true })
  onBeforeUnmount(remove)
}
