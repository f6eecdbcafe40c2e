// What is to be done on the path of a camp, as a learner finds it.
import { ToolbarCode } from '../../src/core/service/kinds'
import type { PathItem } from '../../src/views/camps/types'
import type { Call } from '../call'
import { dueOf, isItemNext, isRequired } from './paths'
import type { StoredPath } from '../data/campPaths'
import type { StoredItem } from '../data/pathItems'
import { hasDone } from '../done'
import { caseGroupOf } from '../groups'
import { lessonRate } from '../learning'
import { membersOf } from './members'
import type { SampleService } from '../service'
import { inLang, now } from '../values'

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

/** `lock` says why the whole module is closed, if it is. */
export function showPathItem(
  service: SampleService,
  call: Call,
  path: StoredPath,
  item: StoredItem,
  lock?: string,
): PathItem {
  const talk = service.data.caseSeminars.find(({ seminarId }) => seminarId === item.itemId)
  const ultraRate = rateOf(service, call, item)
  return {
    ...item,
    teaching: item.teaching && {
      ...item.teaching,
      showTime: isRequired(item) ? dueOf(service, path) : undefined,
    },
    themeStatus: item.startTime && item.startTime > now() ? item.themeStatus : undefined,
    isPass: !lock && isItemNext(service, call, item) ? YES : undefined,
    customNote: lock ?? inLang({ zh: '完成上一项后开放', en: 'Opens after the item above' }),
    ultraRate,
    ultraFinish: ultraRate === 100 ? YES : NO,
    ultraFinishCount: membersOf(service, path.activityId).filter(({ userId }) =>
      hasDone(service, userId, item.itemId),
    ).length,
    seminarGroup: talk && caseGroupOf(service, talk),
  }
}
