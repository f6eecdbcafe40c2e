// Reads a stream of server-sent events from the pieces of a response body.

export interface SseEvent {
  /** From the event's own lines; empty when it has none. */
  name: string
  id: string
  data: string
}

interface SseDialect {
  /** The data lines of an event are one text. Otherwise each of them is an event of its own. */
  joinData: boolean
  /** A carriage return alone ends a line, too. */
  loneCr?: boolean
  /** What stands behind the last empty line when the stream ends is an event as well. */
  keepTail?: boolean
  /** Most characters of one event; beyond them `push` throws. */
  max?: number
}

/**
 * `push` takes the next piece of the body, or nothing when the body has ended, and returns the events
 * that it completes. Characters, lines and events may be cut anywhere between two pieces.
 */
export function sseReader({ joinData, loneCr = false, keepTail = false, max = Infinity }: SseDialect) {
  const decoder = new TextDecoder()
  const lineEnd = loneCr ? /\r\n|\r|\n/ : /\r?\n/
  let pending = ''
  let data: string[] = []
  let name = ''
  let id = ''

  function endEvent(): SseEvent[] {
    const texts = joinData && data.length ? [data.join('\n')] : data
    const events = texts.map((text) => ({ name, id, data: text }))
    data = []
    name = id = ''
    return events
  }

  function readField(line: string): void {
    const [, field, value = ''] = /^([^:]*)(?:: ?(.*))?$/s.exec(line)!
    if (field === 'data') data.push(value)
    else if (field === 'event') name = value
    else if (field === 'id' && !value.includes('\0')) id = value
  }

  function push(piece?: Uint8Array): SseEvent[] {
    const isEnd = !piece
    // Older browsers refuse to decode nothing.
    pending += decoder.decode(piece ?? new Uint8Array(), { stream: !isEnd })
    if (pending.length + data.join('\n').length > max) throw new Error('An event is too long')

    // A line feed may follow in the next piece.
    const held = loneCr && !isEnd && pending.endsWith('\r') ? '\r' : ''
    const lines = pending.slice(0, pending.length - held.length).split(lineEnd)
    pending = isEnd && keepTail ? '' : lines.pop()! + held

    const events: SseEvent[] = []
    for (const line of lines) {
      if (line) readField(line)
      else events.push(...endEvent())
    }
    if (isEnd && keepTail) events.push(...endEvent())
    return events
  }

  return { push }
}
