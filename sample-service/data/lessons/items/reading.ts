import type { SummaryItem } from '../../../../src/views/lesson/blocks/reading/types'
import { ToolbarCode } from '../../../../src/core/kinds'
import { inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

const summary: SampleItem<SummaryItem> = {
  lessonWorkshopId: 'summary-three-steps',
  toolbarCode: ToolbarCode.Summary,
  title: inLang({ zh: '带走这三句', en: 'Three sentences to take away' }),
  content: inLang({
    zh: '<ul><li>“星期一的会，你十点十分到。”</li><li>“客户等着，所以报价没谈到。”</li><li>“当时是什么情况？”</li></ul>',
    en: '<ul><li>“You came to Monday’s meeting at ten past ten.”</li><li>“The client was waiting, so we never got to the price.”</li><li>“What happened?”</li></ul>',
  }),
}

export const reading: ItemFamily = {
  name: inLang({ zh: '阅读', en: 'Reading' }),
  items: [summary],
}
