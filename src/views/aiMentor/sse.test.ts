/*
 * Feeds the reader whole texts cut into byte pieces and compares the events that come out, once
 * for each of two dialects. The same cases run with several piece sizes, because the result must
 * not depend on where the body is cut.
 */
import { describe, expect, it } from 'vitest'
import { sseReader } from './sse'

type Dialect = Parameters<typeof sseReader>[0]
const answers: Dialect = { joinData: false, keepTail: true }
const speech: Dialect = { joinData: true, loneCr: true, max: 60 }

/** The events of a text, whose bytes arrive cut into pieces of this size. */
function read(dialect: Dialect, text: string, size = Infinity) {
  const bytes = new TextEncoder().encode(text)
  const { push } = sseReader(dialect)
  const events = []
  // With size Infinity the first slice takes all bytes and the loop ends after one round.
  for (let start = 0; start < bytes.length; start += size)
    events.push(...push(bytes.slice(start, start + size)))
  // The call without a piece ends the body; only then can a kept tail come out as an event.
  return [...events, ...push()]
}
const dataOf = (...arrivals: Parameters<typeof read>) => read(...arrivals).map(({ data }) => data)

describe('sseReader', () => {
  // One byte at a time cuts inside every character, line end and event.
  describe.each([1, 2, 5, Infinity])('with pieces of %d bytes', (size) => {
    // A space before the field name makes it another field, so x is lost. Only one space behind
    // the colon is removed, and a lone CR stays in the text.
    it.each([
      ['each data line is an event', 'data: 一\ndata: 二\n\ndata:三\n\n', ['一', '二', '三']],
      ['line ends of either kind', 'data: 😀\r\n\r\ndata: b\n\r\n', ['😀', 'b']],
      ['the tail counts', 'data: a\n\ndata: b', ['a', 'b']],
      [
        'other lines, a lone CR and all spaces but one are left',
        ': hi\nid: 1\n data: x\ndata:  a\rb\n\n',
        [' a\rb'],
      ],
    ])('answers: %s', (_, text, expected) => {
      expect(dataOf(answers, text, size)).toEqual(expected)
    })

    // A bare "data" line is a field with an empty value and still makes an event, while a comment
    // or an event name alone makes none.
    it.each([
      ['data lines are one text', 'data: 一\ndata:二\n\n', ['一\n二']],
      ['three kinds of line ends', 'data: a\r\rdata: b\r\n\r\ndata: c\n\n', ['a', 'b', 'c']],
      ['the tail is dropped', 'data: a\n\ndata: b\n', ['a']],
      ['comments and events without data', ': still here\n\nevent: x\n\ndata\n\n', ['']],
    ])('speech: %s', (_, text, expected) => {
      expect(dataOf(speech, text, size)).toEqual(expected)
    })

    // An id that holds a NUL is ignored, and the 7 was cleared with its event, so the second id is
    // empty.
    it('gives names and ids, each for its own event only', () => {
      expect(read(speech, 'id: 7\nevent: result\ndata: {}\n\nid: 8\0\ndata: a:b\n\n', size)).toEqual([
        { name: 'result', id: '7', data: '{}' },
        { name: '', id: '', data: 'a:b' },
      ])
    })
  })

  it('refuses an event beyond the limit, in one line or in many', () => {
    expect(() => read(speech, `data: ${'a'.repeat(60)}`, 10)).toThrow()
    // No line is too long here, but the data collected so far counts too: in the eighth piece 41
    // kept characters and 26 pending ones make 67. The empty lines of the next case clear the data
    // each time.
    expect(() => read(speech, `data: ${'a'.repeat(20)}\n`.repeat(4), 10)).toThrow()
    expect(read(speech, `data: ${'a'.repeat(20)}\n\n`.repeat(4), 10)).toHaveLength(4)
  })
})
