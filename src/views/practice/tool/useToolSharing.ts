import {
  buildShareLink,
  copyLink,
  copyText,
  linkForTenant,
  recordShare,
  shareCardToFeishu,
  shareThroughHost,
  type SharePayload,
} from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { getXapiActor, pageObject, sendStatement, TYPES, VERBS } from '@/core/service/xapi'
import { timestampId } from '@/core/texts/ids'
import { buildQueryString } from '@/core/texts/query'
import { isFeishu } from '@/platform/host'
import type { ToolQuery, ToolRecord } from './types'

const forwarded = (object: string, { name = '', description = '' }: Partial<ToolRecord> = {}) => ({
  verb: VERBS.forwarded,
  object,
  objectType: TYPES.tools,
  objectNameCN: name,
  objectDescriptionsCN: description,
})

/** Shares a tool the way of the host, and copies its link. */
export function useToolSharing({ toolExtId = '', lessonExtId, activityId, planExtId }: ToolQuery) {
  /** Names every share of this visit. */
  const uuId = timestampId()
  const place = { lessonExtId, toolExtId, activityId, planExtId }
  const linkWith = (origin?: 'share') =>
    buildShareLink(paths.ToolDetail + buildQueryString({ ...place, origin }), uuId)
  const record = () => recordShare(ToolbarCode.Tool, toolExtId, uuId)

  function shareBtn() {
    void shareCardToFeishu({ type: FeishuCardType.Tool, activityId, planExtId, toolExtId, lessonExtId })
    record()
  }

  function handleOnTopicShare(tool: ToolRecord) {
    if (isFeishu()) return shareBtn()
    const link = linkWith()
    const payload: SharePayload = {
      title: tool.name ?? '',
      desc: tool.description ?? '',
      link,
      imgUrl: tool.avatar ?? '',
      miniImageUrl: tool.miniImageUrl,
      xapi: { ...getXapiActor(), ...forwarded(link, tool) },
    }
    sendStatement(forwarded(pageObject(paths.ToolDetail, { id: toolExtId, lessonExtId, activityId })))
    record()
    const copied = linkWith('share')
    if (shareThroughHost({ payload })) void copyText(linkForTenant(copied))
    else void copyLink(copied)
  }

  return { shareBtn, handleOnTopicShare }
}
