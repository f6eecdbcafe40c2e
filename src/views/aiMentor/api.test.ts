/*
 * Checks which conversations are listed and how a streamed answer becomes payloads or an error.
 * The HTTP client is mocked, and `fetch` returns a body cut into chosen pieces, so that the real
 * reader runs over them.
 */
import { expect, it, vi } from 'vitest'
import { httpGet } from '@/core/service/http'
import { getHistory, streamMentorAnswer } from './api'

vi.mock('@/core/service/http', () => ({ httpGet: vi.fn() }))

it('lists no conversation without a name', async () => {
  const topics = ['周会', '', ' ', null, 12]
  // Blank, null and numeric topics drop out, as does the null item; the count isn't passed on.
  vi.mocked(httpGet).mockResolvedValue({ items: [null, ...topics.map((topic) => ({ topic }))], count: 6 })
  expect(await getHistory()).toEqual({ items: [{ topic: '周会' }] })
})

/** What the app gets to see of an answer whose body arrives in these pieces. */
async function payloadsOf(pieces: string[], status = 200) {
  const payloads: string[] = []
  const body = new ReadableStream({
    start(stream) {
      pieces.forEach((piece) => stream.enqueue(new TextEncoder().encode(piece)))
      stream.close()
    },
  })
  vi.stubGlobal('fetch', async () => new Response(body, { status }))
  await streamMentorAnswer({ message: '你好', conversationId: 'c1' }, (payload) => payloads.push(payload))
  return payloads
}

// In the first row `da` and `ta:三` join into one line, which counts without a line break at its
// end. In the second, b and c share a piece with [DONE] and count; d comes a piece later and
// doesn't.
it.each<[string, string[], string[]]>([
  [
    'each data line is a payload',
    ['data: {"text":"一"}\ndata: 二\n\nda', 'ta:三'],
    ['{"text":"一"}', '二', '三'],
  ],
  [
    'what comes with the end counts',
    ['data: a\n\ndata: [DONE]\n\ndata: b\n\ndata: c', 'data: d\n\n'],
    ['a', 'b', 'c'],
  ],
  ['an answer may be empty', [': hello\n\n'], []],
  ['an accepted envelope is an empty answer', ['{"code":10001}'], []],
])('%s', async (_, pieces, expected) => {
  expect(await payloadsOf(pieces)).toEqual(expected)
})

it('fails for a refusal, whatever its status', async () => {
  await expect(payloadsOf(['{"code":401,', '"message":"登录已过期"}'])).rejects.toThrow('code 401')
  // Code 0 is a refusal too, so a mere test for a truthy code would miss it.
  await expect(payloadsOf(['{"code":0,"message":"服务繁忙"}'])).rejects.toThrow('code 0')
  await expect(payloadsOf(['data: a\n\n'], 503)).rejects.toThrow('503')
})
