/*
 * Returns a function that shares the tool record it is given, using the ids of the query with
 * which the composable was called. Outside Feishu it first sends a forwarding statement; in every
 * case it then hands `share` one description of the page, card and count.
 */
import { share } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { forwarded, pageObject, sendStatement, TYPES } from '@/core/service/xapi'
import { timestampId } from '@/core/texts/ids'
import { sharesInFeishu } from '@/platform/host'
import type { ToolQuery, ToolRecord } from './types'

/** Shares a tool the way of the host; the shells get its link copied as well. */
export function useToolSharing({ toolExtId = '', lessonExtId, activityId, planExtId }: ToolQuery) {
  /** Names every share of this visit. */
  const clickId = timestampId()

  // Calls of this function reuse one `clickId`, as it is made once per `useToolSharing` call.
  return ({ name, description, avatar, miniImageUrl }: ToolRecord) => {
    if (!sharesInFeishu()) {
      const page = pageObject(paths.ToolDetail, { id: toolExtId, lessonExtId, activityId })
      sendStatement(forwarded(page, TYPES.tools))
    }
    const query = { lessonExtId, toolExtId, activityId, planExtId }
    // Not awaited: the function returns before sharing has finished.
    void share({
      path: paths.ToolDetail,
      query,
      copiedQuery: { ...query, origin: 'share' },
      counted: { toolbarCode: ToolbarCode.Tool, id: toolExtId, clickId },
      card: { title: name, desc: description, imgUrl: avatar, miniImageUrl },
      objectType: TYPES.tools,
      feishuCard: { type: FeishuCardType.Tool, ...query },
      alsoCopiedIn: 'shell',
    })
  }
}
