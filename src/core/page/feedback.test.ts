/*
 * Steps a fake clock through a spinner and the messages that cross it, reading the kit's own
 * elements and body class.
 */
import { expect, test, vi } from 'vitest'
import { showLoading, toast } from './feedback'

vi.useFakeTimers()
const isBlocked = () => document.body.classList.contains('van-toast--unclickable')
const shown = () => document.querySelector('.van-toast__text')?.textContent

test('a message over a spinner is read to its end, and the page stays blocked until the work is done', async () => {
  toast('请先填写')
  let close = showLoading('提交中')
  await vi.advanceTimersByTimeAsync(100)
  expect([shown(), isBlocked()]).toEqual(['提交中', true])

  toast('网络异常')
  await vi.advanceTimersByTimeAsync(1000)
  // An upload counts.
  close = showLoading('提交中 60%')
  // 1500 ms have passed of the kit's default 2000, so the new text waits; 1000 later `onClose` has
  // brought the spinner back with it.
  await vi.advanceTimersByTimeAsync(500)
  expect([shown(), isBlocked()]).toEqual(['网络异常', true])
  await vi.advanceTimersByTimeAsync(1000)
  expect([shown(), isBlocked()]).toEqual(['提交中 60%', true])

  toast('已保存')
  await vi.advanceTimersByTimeAsync(100)
  // The message stays, since `close` reopens it with `forbidClick: false` instead of closing the
  // toast.
  close()
  await vi.advanceTimersByTimeAsync(100)
  expect([shown(), isBlocked()]).toEqual(['已保存', false])
  await vi.advanceTimersByTimeAsync(5000)
  // The kit hides a closed toast but keeps its element, so the style tells.
  expect(document.querySelector<HTMLElement>('.van-toast')!.style.display).toBe('none')
  expect(isBlocked()).toBe(false)
})
