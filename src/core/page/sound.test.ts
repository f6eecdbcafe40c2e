/*
 * Sends `play` events by hand and records by title what is paused, for a player outside the page
 * and two videos in it.
 */
import { expect, test, vi } from 'vitest'
import { createPlayer, hearPlayers } from './sound'

test('whatever starts to be heard ends what has played before', () => {
  const paused: string[] = []
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation(function (this: HTMLMediaElement) {
    paused.push(this.title)
  })
  hearPlayers()
  const start = (element: HTMLMediaElement) => element.dispatchEvent(new Event('play'))

  const radio = createPlayer()
  radio.title = 'radio'
  const [film, silentFilm] = ['film', 'silent film'].map((title) => {
    const video = document.body.appendChild(document.createElement('video'))
    return Object.assign(video, { title, muted: title.startsWith('silent') })
  })
  start(radio)
  start(silentFilm!)
  // The silent film is muted, so it neither pauses the radio nor takes its place as `playing`.
  expect(paused).toEqual([])
  start(film!)
  // A second start of what already plays doesn't pause it.
  start(film!)
  start(radio)
  expect(paused).toEqual(['radio', 'film'])
})
