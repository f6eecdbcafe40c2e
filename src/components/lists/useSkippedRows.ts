import { onBeforeRouteLeave } from 'vue-router'

function contentHeight(row: Element): number {
  const { height, paddingTop, paddingBottom, borderTopWidth, borderBottomWidth } = getComputedStyle(row)
  const edges = [paddingTop, paddingBottom, borderTopWidth, borderBottomWidth]
  return edges.reduce((rest, edge) => rest - parseFloat(edge), parseFloat(height))
}

/**
 * Lets the view cache bring a long list back without a halt: once the screen has been left, the browser skips the
 * rows that are far off. It forgets the heights of what is off the page, so their styles say them: the list stands
 * where it was.
 */
export function useSkippedRows(getRows: () => Iterable<HTMLElement> | undefined): void {
  onBeforeRouteLeave(() => {
    // Those on another tab have no height now.
    const rows = [...(getRows() ?? [])].filter((row) => row.getClientRects().length)
    const heights = rows.map(contentHeight)
    rows.forEach(({ style }, i) => {
      style.containIntrinsicHeight = `auto ${heights[i]}px`
      style.contentVisibility = 'var(--far-off)'
    })
  })
}
