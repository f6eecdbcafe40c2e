// How soon a long lesson can be read, counted from its last reply, beside a bare page with the same text; and
// how smoothly it scrolls.
import type { Browser } from '@playwright/test'
import { ToolbarCode } from '../../src/core/service/kinds'
import type { SampleService } from '../../sample-service/service'
import { measureFrames, middleOf, newPhone } from './measure'

const BLOCKS = 200
const LESSON = 'lesson-long'

/**
 * The number makes each passage a different text, while the length stays nearly the same.
 */
const passage = (i: number) =>
  `<p>第 ${i} 段。反馈的第一步，是说出你看到了什么，而不是你怎么评价它。把时间、地点和<b>行为</b>讲清楚，对方才听得进去。</p><ul><li>这件事是我亲眼看到的，还是听来的？</li><li>换一个人在场，他会描述成同样的样子吗？</li></ul>`

const texts = Array.from({ length: BLOCKS }, (_, i) => passage(i + 1))

/** An item of another kind after so many texts. */
const TEXTS_BETWEEN = 4

/**
 * Puts the long lesson into the service's data, so it has to run before a page asks for it. The
 * blocks between the texts are borrowed from the lesson `lesson-blocks`, leaving out its texts.
 */
function addLesson(service: SampleService): void {
  const others = service.data.lessons
    .find(({ lessonCode }) => lessonCode === 'lesson-blocks')!
    .frames[2].flatMap(({ sections }) => sections.flatMap(({ content }) => content))
    .filter(({ toolbarCode }) => toolbarCode !== ToolbarCode.Text)
  const content = texts.flatMap((text, i) => {
    const passage = { lessonWorkshopId: `long-${i}`, toolbarCode: ToolbarCode.Text, content: text }
    // Only a whole number finds an item here. For i = 0 the index is 0.25 and gives undefined, so
    // the text stands alone; for i = 3 it is 1 and `others[1]` follows the text. The remainder
    // starts the list again when it runs out, so 200 texts get 50 items between them.
    const other = others[((i + 1) / TEXTS_BETWEEN) % others.length]
    return other ? [passage, { ...other, lessonWorkshopId: `other-${i}` }] : [passage]
  })
  const section = { lessonSectionId: 'long', name: '', isFold: 2, isHide: 2, content }
  const frames = [{ lessonFrameId: 'long', name: '', sections: [section] }]
  const [lesson] = service.data.lessons
  // Both keys of `frames` hold the same array, so a change to one would show in the other. The
  // remaining fields come from the first sample lesson.
  service.data.lessons.push({ ...lesson!, lessonCode: LESSON, frames: { 1: frames, 2: frames } })
}

/** Milliseconds from the last reply until the first screen can be read, and until all blocks are there. */
async function timeLesson(browser: Browser, address: string, session: Record<string, unknown>) {
  const page = await newPhone(browser, session)
  // Returning at the commit lets the watching below start while the page is still loading. Waiting
  // for the load event could miss the moment when the first text appears.
  await page.goto(`${address}/#/lesson?code=${LESSON}&versionId=1`, { waitUntil: 'commit' })
  const times = await page.evaluate(async (count) => {
    // Looks once per frame until at least `least` texts are in the document, then resolves with
    // the time since the navigation began.
    const drawn = (least: number) =>
      new Promise<number>((resolve) => {
        const look = () => {
          const isDrawn = document.querySelectorAll('.lesson_text_wrapper').length >= least
          // After the frame: what it shows can be read.
          if (isDrawn) setTimeout(() => resolve(performance.now()))
          else requestAnimationFrame(look)
        }
        requestAnimationFrame(look)
      })
    // The second wait starts after the first has ended, so `whole` can't be smaller than `first`.
    const [first, whole] = [await drawn(1), await drawn(count)]
    // `responseEnd` and `performance.now()` count from the same origin, so they can be subtracted:
    // texts there at 1900 ms after a reply that ended at 1500 ms give 400.
    const { responseEnd } = performance
      .getEntriesByType('resource')
      .find(({ name }) => name.includes('getLessonMain')) as PerformanceResourceTiming
    return { first: first - responseEnd, whole: whole - responseEnd }
  }, BLOCKS)
  await page.context().close()
  return times
}

/** The same for a page that only puts the text into itself. */
async function timeBarePage(browser: Browser) {
  const page = await newPhone(browser)
  const milliseconds = await page.evaluate((passages) => {
    document.body.style.font = '15px/1.8 sans-serif'
    const start = performance.now()
    document.body.innerHTML = passages.join('')
    // The timeout inside the frame callback runs after that frame's layout and paint, so their
    // cost is included, as it is for the lesson.
    return new Promise<number>((resolve) =>
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start))),
    )
  }, texts)
  await page.context().close()
  return milliseconds
}

export async function printLesson(
  browser: Browser,
  service: SampleService,
  session: Record<string, unknown>,
): Promise<void> {
  addLesson(service)
  const bare = await middleOf(
    () => timeBarePage(browser),
    (milliseconds) => milliseconds,
  )
  // The middle run is chosen by `whole`; `first` comes from that same run and needn't be the
  // middle of its own values.
  const { first, whole } = await middleOf(
    () => timeLesson(browser, service.address, session),
    (times) => times.whole,
  )

  const page = await newPhone(browser, session)
  await page.goto(`${service.address}/#/lesson?code=${LESSON}&versionId=1`)
  // Lets the lesson finish loading, so that the frames below show scrolling alone: 30 turns of 600
  // px, 50 ms apart.
  await page.waitForTimeout(3000)
  const frames = await measureFrames(page, async () => {
    for (let i = 0; i < 30; i++) {
      await page.mouse.wheel(0, 600)
      await page.waitForTimeout(50)
    }
  })
  await page.context().close()

  const print = (name: string, milliseconds: number) =>
    console.log(
      `${name.padEnd(20)}${milliseconds.toFixed(0).padStart(5)} ms${(milliseconds / bare).toFixed(1).padStart(7)} x`,
    )
  console.log(`\nA lesson of ${BLOCKS} texts with every kind of block between them, from its last reply`)
  print('Bare page', bare)
  print('First screen', first)
  print('All blocks', whole)
  console.log(`Scrolling it: longest frame ${frames.longest.toFixed(0)} ms, ${frames.slow} over 50 ms`)
}
