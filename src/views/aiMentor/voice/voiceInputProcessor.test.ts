import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'

const script = readFileSync('public/static/js/voiceInputProcessor.js', 'utf8')

interface Message {
  type: string
  id?: number
  data?: ArrayBuffer
}
interface Processor {
  port: { onmessage: (event: { data: Message }) => void }
  process: (inputs: Float32Array[][]) => boolean
}

/** The processor as an audio thread of this sample rate runs it. */
function startProcessor(sampleRate: number, processorOptions?: { chunkSamples?: number }) {
  const messages: Message[] = []
  const port = { postMessage: (message: Message) => messages.push(message) }
  let Registered!: new (options: object) => Processor
  // The parameter names are the globals the script expects, so it picks up these arguments
  // instead. Registering hands the class over at once, which is why it can be constructed right
  // after.
  new Function('AudioWorkletProcessor', 'registerProcessor', 'sampleRate', script)(
    class {
      port = port
    },
    (_: string, processor: typeof Registered) => (Registered = processor),
    sampleRate,
  )
  const processor = new Registered({ processorOptions })
  return {
    send: (type: string, id?: number) => processor.port.onmessage({ data: { type, id } }),
    hear: (samples: ArrayLike<number>) => processor.process([[Float32Array.from(samples)]]),
    /** What has been posted since the last call; PCM as its samples. */
    posted: () =>
      messages.splice(0).map(({ type, id, data }) => (data ? [...new Int16Array(data)] : [type, id])),
  }
}

// Negative samples scale by 32768 and positive ones by 32767, cut towards zero: 0.5 gives 16383.
// What is heard before the start or after the flush leaves no chunk, yet a second flush is still
// answered.
it('writes samples as clamped 16-bit numbers, and hears only between start and flush', () => {
  const { send, hear, posted } = startProcessor(16000)
  hear([1, 1])
  send('start')
  hear([-1, 1, 1.7, 0.5, -0.5])
  send('flush')
  hear([1])
  send('flush')
  expect(posted()).toEqual([
    [-32768, 32767, 32767, 16383, -16384],
    ['flushed', undefined],
    ['flushed', undefined],
  ])
})

// Missing or 0 means 6400 samples, 400 ms at this rate; the upper limit is 16000 and the lower 1.
// Exactly one chunk's worth is heard, so a wrong size would show as another length or as no chunk.
it.each([
  [undefined, 6400],
  [0, 6400],
  [20000, 16000],
  [0.5, 1],
])('with the option chunkSamples %s it posts chunks of %d samples', (chunkSamples, samples) => {
  const { send, hear, posted } = startProcessor(16000, { chunkSamples })
  send('start')
  hear(new Float32Array(samples))
  expect(posted().map((chunk) => chunk.length)).toEqual([samples])
})

it('averages the input down to 16 kHz and loses nothing at a boundary', () => {
  const { send, hear, posted } = startProcessor(48000, { chunkSamples: 2 })
  send('start')
  // Three input samples make one output sample: the first three average 0.2, and 0.4 is left over.
  // It waits across both boundaries and then joins 0.5 and 0.6 to give 0.5. The last 1 stands
  // alone at the flush and is averaged by itself.
  hear([0.1, 0.2, 0.3, 0.4])
  send('boundary', 7)
  send('boundary', 8)
  hear([0.5, 0.6, 0.1, 0.1, 0.1, 1])
  send('flush')
  const level = (value: number) => Math.trunc(value * 32767)
  expect(posted()).toEqual([
    [level(0.2)],
    ['boundary', 7],
    ['boundary', 8],
    [level(0.5), level(0.1)],
    [32767],
    ['flushed', undefined],
  ])

  // Here 2.75625 input samples go into one output sample; a second of sound must still come to
  // exactly 16000, without drift from rounding.
  const uneven = startProcessor(44100)
  uneven.send('start')
  uneven.hear(new Float32Array(44100))
  uneven.send('flush')
  expect(uneven.posted().reduce((sum, chunk) => sum + (chunk[0] === 'flushed' ? 0 : chunk.length), 0)).toBe(
    16000,
  )
})
