// What is to be done on the path of a camp, as a learner finds it.
import { ToolbarCode } from '../src/core/service/kinds'
import type { PathItem } from '../src/views/camps/types'
import type { Call } from './call'
import { isItemNext, isModuleOpen } from './campPaths'
import type { StoredItem, StoredModule } from './data/pathItems'
import { hasDone } from './done'
import { lessonRate } from './learning'
import type { SampleService } from './service'
import { inLang } from './values'

const BEGUN = 50
const YES = 1
const NO = 2

/** How much of it the learner has done, in percent. A vote without a reason and a draft are a beginning. */
function rateOf(service: SampleService, call: Call, { itemId, lessonCode, toolbarCode }: StoredItem): number {
  const { debates, debateVotes, taskAnswers } = service.data
  if (hasDone(service, call.user.userId, itemId)) return 100
  if (lessonCode) return lessonRate(service, call, lessonCode)
  const debate = toolbarCode === ToolbarCode.CampusDebate && debates.find(({ themeId }) => themeId === itemId)
  const hasBegun = debate
    ? call.own(debateVotes).some(({ debateId }) => debateId === debate.debateId)
    : call.own(taskAnswers).some(({ taskId }) => taskId === itemId)
  return hasBegun ? BEGUN : 0
}

export function showPathItem(
  service: SampleService,
  call: Call,
  part: StoredModule,
  item: StoredItem,
): PathItem {
  const { caseSeminars, done } = service.data
  const ultraRate = rateOf(service, call, item)
  return {
    ...item,
    isPass: isItemNext(service, call, item) && isModuleOpen(service, call, part) ? YES : undefined,
    customNote: inLang({ zh: '完成上一项后开放', en: 'Opens after the item above' }),
    ultraRate,
    ultraFinish: ultraRate === 100 ? YES : NO,
    ultraFinishCount: item.ultraFinishCount! + done.filter(({ id }) => id === item.itemId).length,
    seminarGroup: caseSeminars.find(({ seminarId }) => seminarId === item.itemId)?.seminarGroup,
  }
}
