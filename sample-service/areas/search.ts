// The catalogue's search, and the tips of the past days.
import dayjs from 'dayjs'
import type { DailyTip } from '../../src/components/tips/tips'
import { ToolbarCode } from '../../src/core/service/kinds'
import type { CatalogueRow } from '../../src/components/cards/catalogue'
import type { HotEntry, Suggestions } from '../../src/views/home/search/api'
import { type Call, defineArea } from '../area'
import { catalogueRows } from '../catalogue'

const SQUARES = '/v2/c/squares'
const MOST_SUGGESTIONS = 3

export default defineArea((service) => {
  const { pastTips } = service.data
  // The rows are built once, when the area is set up, and serve every search.
  const rows = catalogueRows(service)

  // A kind of 0 means all kinds. The rows found are copied to add the caller's language, because
  // the originals are shared between calls.
  function find(call: Call, kind = call.number('toolbarCode')): CatalogueRow[] {
    return rows
      .filter(({ toolbarCode }) => !kind || toolbarCode === kind)
      .filter(({ name = '' }) => call.finds(call.text('key'), name))
      .map((row) => ({ ...row, lang: call.lang }))
  }

  /** What a learning plan can hold */
  const isPlanContent = ({ toolbarCode }: CatalogueRow) =>
    toolbarCode === ToolbarCode.Lesson || toolbarCode === ToolbarCode.Article
  // Any type other than 0 narrows the results to what a plan can hold, before they are cut into
  // pages.
  service.get(`${SQUARES}/search`, (call) =>
    call.page(find(call).filter((row) => !call.number('type') || isPlanContent(row))),
  )
  service.get(`${SQUARES}/searchPre`, (call): Suggestions => {
    // The kind given here takes the place of the call's own toolbarCode, so each list gets up to
    // three matches of its kind.
    const some = (kind: number) => find(call, kind).slice(0, MOST_SUGGESTIONS)
    return {
      topicList: some(ToolbarCode.Topic),
      lessonList: some(ToolbarCode.Lesson),
      articleList: some(ToolbarCode.Article),
      videoList: some(ToolbarCode.Video),
      toolList: some(ToolbarCode.Tool),
    }
  })
  // The numbers follow from the position: 500, 410, 320, 230 and 140, less 45 for a topic. A topic
  // in second place gets 365, still above the third, so the list always falls.
  service.get(`${SQUARES}/hotResourceList`, (call): HotEntry[] =>
    find(call)
      .slice(0, 5)
      .map(({ name, resourcesCode, resourcesExtId, versionId, topicType, toolbarCode }, index) => ({
        resourceInfo: { name },
        code: resourcesCode,
        versionId,
        lessonExtId: resourcesExtId,
        topicExtId: resourcesExtId,
        type: topicType,
        totalTimes: 500 - 90 * index - Number(toolbarCode === ToolbarCode.Topic) * 45,
      })),
  )

  service.get(`${SQUARES}/getEverydayTipList`, (call) =>
    call.page(pastTips, (tip): DailyTip => {
      // The date comes from the place in the whole list, not on the page: the first tip is
      // yesterday's, the third is from three days ago, whichever page shows it.
      const date = dayjs().subtract(pastTips.indexOf(tip) + 1, 'day')
      return {
        ...tip,
        originUrl: call.origin + tip.originUrl,
        time: { day: date.format('DD'), month: date.format('MM/DD/YYYY'), year: date.year() },
      }
    }),
  )
})
