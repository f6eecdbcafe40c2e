import { onScopeDispose, readonly, ref } from 'vue'
import type { LessonItem } from '@/components/lesson/types'
import { useLatest } from '@/composables/useLatest'
import { withinTime } from '@/platform/host'
import { blocks } from './blocks/table'

/** Enough for the first screen */
export const FIRST_ITEMS = 8
const GROWTH = 6
const SETTLED_MS = 500

/** Asks for the code of the items' blocks; editors and players ask for theirs when the reader comes near. */
export function loadCode(items: LessonItem[]): Promise<unknown> {
  const kinds = new Set(items.map(({ toolbarCode }) => blocks[toolbarCode]))
  return Promise.all([...kinds].map((block) => (block?.height ? undefined : block?.load())))
}

function isCodeMissing({ toolbarCode }: LessonItem): boolean {
  const block = blocks[toolbarCode]
  return !!block && !block.component && !block.height && !block.hasFailed
}

const nextPicture = () => new Promise((resolve) => requestAnimationFrame(resolve))
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

/**
 * Draws the first screen of a frame at once and more with each picture after that, so that a long lesson can
 * be read before it is whole. Items after one whose code is still on its way wait for it: nothing on show
 * moves when it comes.
 */
export function useGradualDrawing() {
  const drawnItems = ref(0)
  const isWhole = ref(false)
  const isWaitingForCode = ref(false)
  const begin = useLatest()
  onScopeDispose(begin)
  let code: Promise<unknown> | undefined

  async function start(items: LessonItem[]): Promise<void> {
    const isNewest = begin()
    isWhole.value = false
    const first = items.slice(0, FIRST_ITEMS)
    const gap = first.findIndex(isCodeMissing)
    drawnItems.value = gap < 0 ? FIRST_ITEMS : gap
    isWaitingForCode.value = items.some(isCodeMissing)
    const firstCode = withinTime(loadCode(first))
    // The code of what stands further down comes once there is something to read.
    code = firstCode.then(nextPicture).then(() => withinTime(loadCode(items)))
    if (gap >= 0) {
      await firstCode
      if (!isNewest()) return
      drawnItems.value = FIRST_ITEMS
    }
    if (isWaitingForCode.value) await code
    if (!isNewest()) return
    isWaitingForCode.value = false
    await nextPicture()
    while (isNewest() && drawnItems.value < items.length) {
      drawnItems.value *= GROWTH
      await nextPicture()
    }
    if (!isNewest()) return
    isWhole.value = true
    await pause(SETTLED_MS)
    if (isNewest()) drawnItems.value = Infinity
  }

  async function drawAll(): Promise<void> {
    await code
    drawnItems.value = Infinity
  }

  return {
    start,
    state: {
      drawnItems: readonly(drawnItems),
      isWhole: readonly(isWhole),
      isWaitingForCode: readonly(isWaitingForCode),
      drawAll,
    },
  }
}
