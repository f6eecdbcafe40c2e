const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }

/**
 * The arrow keys only move the focus along the options of a question. By themselves browsers would choose, and so
 * save, every option on the way.
 */
export function moveAlong(event: KeyboardEvent): void {
  const input = event.target as HTMLInputElement
  const step = STEPS[event.key]
  if (!step || input.type !== 'radio') return
  event.preventDefault()
  const options = [...document.getElementsByName(input.name)]
  options[(options.indexOf(input) + step + options.length) % options.length]!.focus()
}
