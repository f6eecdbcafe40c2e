// What the messengers and partner platforms tell about their user. Every question settles: a host
// without its SDK, or one that stays silent, counts as a refusal.
import { loadScript, withinTime } from '@/core/host'
import { settings } from '@/core/settings'
import { parseJson } from '@/core/utils'

const ANSWER_LIMIT_MS = 10_000

function ask<T>(
  question: (resolve: (answer: T) => void, reject: (reason: unknown) => void) => void,
): Promise<T> {
  return new Promise((resolve, reject) => {
    setTimeout(reject, ANSWER_LIMIT_MS, new Error('The host does not answer'))
    question(resolve, reject)
  })
}

interface Authorization {
  code: string
}

/** A one-time code that stands for the user of the Feishu client. */
export async function requestFeishuCode(): Promise<string> {
  await withinTime(loadScript(settings.FEISHU_H5_SDK_URL))
  const { code } = await ask<Authorization>((success, fail) =>
    window.tt!.requestAuthCode({ appId: settings.FEISHU_APP_ID, success, fail }),
  )
  return code
}

export interface FeishuSignature {
  appId: string
  timestamp: string
  noncestr: string
  signature: string
}

/** Registers the page with the Feishu client. */
export function registerFeishuPage({
  appId,
  timestamp,
  noncestr,
  signature,
}: FeishuSignature): Promise<unknown> {
  return ask((onSuccess, onFail) =>
    window.h5sdk!.config({
      appId,
      timestamp,
      nonceStr: noncestr,
      signature,
      jsApiList: [],
      onSuccess,
      onFail,
    }),
  )
}

/** A one-time code that stands for the user of the DingTalk client. */
export async function requestDingTalkCode(corpId: string): Promise<string> {
  if (!window.dd) await withinTime(loadScript(settings.DINGTALK_SDK_URL))
  const { code } = await ask<Authorization>((onSuccess, onFail) =>
    window.dd!.ready!(() => {
      try {
        window.dd!.runtime!.permission!.requestAuthCode({ corpId, onSuccess, onFail })
      } catch (error) {
        onFail(error)
      }
    }),
  )
  return code
}

export interface PartnerUser {
  empId?: string
  enterpriseId?: string
  name?: string
  photo?: string
}

declare global {
  interface Window {
    VNBridge?: { oldApi: { vnGetLoginInfo(): Promise<PartnerUser | string> } }
  }
}

/** Who the user of the partner platform's browser is. */
export async function readPartnerUser(): Promise<PartnerUser> {
  if (!window.VNBridge) await withinTime(loadScript(settings.VENNOR_BRIDGE_URL))
  const answer = await ask<PartnerUser | string>((resolve, reject) => {
    window.VNBridge!.oldApi.vnGetLoginInfo().then(resolve, reject)
  })
  const user = typeof answer === 'string' ? parseJson<PartnerUser>(answer) : answer
  if (!user) throw new Error('The partner platform gave no readable user')
  return user
}
