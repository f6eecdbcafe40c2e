// While sheets and questions stand over the screen, the browser's history holds a step for each: the
// phone's back gesture takes one away, which closes the topmost and leaves the screen where it is. Escape
// does the same on a keyboard.
import { nextTick } from 'vue'
import { withinTime } from '@/platform/host'
import { appRouter, interceptSteps } from './router'

interface Layer {
  /** Closes it, as its screen is left. */
  close: () => void
  /** What the back gesture does instead. If it stays open, it gets its step back. */
  goBack?: () => void
}

interface HistoryState {
  /** The router's number of the entry. The steps of layers have that of their screen. */
  position?: number
  /** How many layers were open. */
  layers?: number
}

/** A busy phone takes its time. If its step came later, it would close what has opened since. */
const REMOVAL_LIMIT_MS = 5000

/** The topmost stands last. */
const layers: Layer[] = []
let position: number | undefined
/** The router writes the entry of the next screen; what has come up meanwhile gets its steps after it. */
let isChanging = false
let removal: Promise<void> | undefined
let endRemoval: (isDone: true) => void = () => {}

const historyState = () => (history.state ?? {}) as HistoryState

/** Brings the history in line with the open layers. */
function align(): void {
  const state = historyState()
  const steps = state.layers ?? 0
  const wanted = isChanging ? 0 : layers.length
  if (removal || steps === wanted) return
  position = state.position
  for (let step = steps + 1; step <= wanted; step++) history.pushState({ ...state, layers: step }, '')
  if (steps < wanted) return

  const removed = new Promise<true>((resolve) => (endRemoval = resolve))
  removal = withinTime(removed, REMOVAL_LIMIT_MS).then((isDone) => {
    removal = undefined
    // Another one may have opened meanwhile.
    if (isDone) align()
  })
  history.go(wanted - steps)
}

function followHistory(): boolean {
  if (!removal && !layers.length) return false
  const state = historyState()
  // Another screen is the router's business, and closes them all.
  const isSameScreen = state.position === position
  if (removal) endRemoval(true)
  else if (isSameScreen) {
    for (const { close, goBack = close } of layers.slice(state.layers ?? 0)) goBack()
    void nextTick(align)
  }
  return isSameScreen
}

/** Takes the steps away before the screen changes; they would stay behind it. */
async function leaveScreen(): Promise<void> {
  for (const { close } of [...layers]) close()
  await nextTick()
  align()
  await removal
}

/** What has come up while the next screen was loading stays open over that one. */
async function beginChange(): Promise<void> {
  isChanging = true
  align()
  await removal
}
function endChange(): void {
  isChanging = false
  align()
}

function followKeys(event: KeyboardEvent): void {
  const top = layers[layers.length - 1]
  // In an input method Escape ends the composition.
  if (!top || event.key !== 'Escape' || event.isComposing || event.repeat || event.defaultPrevented) return
  event.preventDefault()
  const { close, goBack = close } = top
  goBack()
}

let isFollowing = false

function follow(): void {
  if (isFollowing) return
  isFollowing = true
  interceptSteps(followHistory)
  appRouter().beforeEach(leaveScreen)
  appRouter().beforeResolve(beginChange)
  appRouter().afterEach(endChange)
  document.addEventListener('keydown', followKeys)
}

/** Takes away the steps of sheets that were open when the page was loaded anew. */
export function dropLeftSteps(): void {
  if (!historyState().layers) return
  // The router has taken the number over, and would write it into the screen's own entry.
  delete appRouter().options.history.state.layers
  follow()
  align()
}

/** Adds the step of something that has opened; the returned function gives it up. */
export function addBackStep(layer: Layer): () => void {
  follow()
  layers.push(layer)
  void nextTick(align)
  return () => {
    const index = layers.indexOf(layer)
    if (index < 0) return
    layers.splice(index, 1)
    void nextTick(align)
  }
}
