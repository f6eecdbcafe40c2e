import { computed, onScopeDispose, ref, watch, type Ref } from 'vue'

const FIRST_ROWS = 4
const GROUP_SIZE = 10

const isSame = <Row>(group: Row[], other: Row[] = []) =>
  group.length === other.length && group.every((row, i) => row === other[i])

/**
 * The rows of a long list as their page should draw them: in groups, which the browser skips as a whole when
 * they are far off the screen, and one more row with every third frame, since a whole page of heavy rows at
 * once would hold up the scrolling.
 */
export function useRowGroups<Row>(rows: Ref<Row[]>) {
  const count = ref(0)
  let frame = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  // Between two frames, so that reading a page, drawing a row and showing it are steps of their own.
  function planGrowth(framesLeft = 3) {
    if (count.value >= rows.value.length) frame = 0
    else if (framesLeft) frame = requestAnimationFrame(() => planGrowth(framesLeft - 1))
    else timer = setTimeout(grow)
  }
  function grow() {
    count.value = Math.min(Math.max(count.value + 1, FIRST_ROWS), rows.value.length)
    planGrowth()
  }
  watch(
    () => rows.value.length,
    (length) => {
      count.value = Math.min(count.value, length)
      if (frame) return
      if (count.value) planGrowth()
      else grow()
    },
    { immediate: true },
  )
  onScopeDispose(() => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  })

  const groups = computed<Row[][]>((known = []) => {
    const shown = rows.value.slice(0, count.value)
    // Rows stay in their group: a new one at the top must not move others, which would draw them anew.
    const groupOf = new Map(known.flatMap((group, i) => group.map((row) => [row, i] as const)))
    const lastKnown = Math.max(-1, ...shown.map((row, i) => (groupOf.has(row) ? i : -1)))
    const result: Row[][] = [[]]
    shown.forEach((row, i) => {
      const isFull = result[result.length - 1]!.length >= GROUP_SIZE
      const group = groupOf.get(row) ?? (i > lastKnown && isFull ? result.length : result.length - 1)
      while (result.length <= group) result.push([])
      result[group]!.push(row)
    })
    // A group without changes is the same one as before, so that nobody draws it again.
    return result.map((group, i) => (known[i] && isSame(group, known[i]) ? known[i] : group))
  })

  return { groups, isWhole: computed(() => count.value >= rows.value.length) }
}
