// What the messengers and partner platforms tell about their user. Every question settles: a host
// without its SDK, or one that stays silent, counts as a refusal.
import { parseJson } from '@/core/texts/query'
import { loadScript, withinTime } from '@/platform/host'
import { settings } from '@/platform/settings'

const ANSWER_LIMIT_MS = 10_000

const loadSdk = (address: string) => withinTime(loadScript(address), ANSWER_LIMIT_MS)

/** Rejects with what the host says, if it says anything. */
async function ask<T>(
  question: (resolve: (answer: T) => void, reject: (reason?: unknown) => void) => void,
): Promise<T> {
  try {
    return await new Promise((resolve, reject) => {
      setTimeout(reject, ANSWER_LIMIT_MS)
      question(resolve, reject)
    })
  } catch (reason) {
    console.warn('The host refused', reason)
    throw reason
  }
}

interface Authorization {
  code: string
}

/** A one-time code that stands for the user of the Feishu client. */
export async function requestFeishuCode(): Promise<string> {
  await loadSdk(settings.FEISHU_H5_SDK_URL)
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
  if (!window.dd) await loadSdk(settings.DINGTALK_SDK_URL)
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

interface PartnerUser {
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

/** Who the user of the partner platform's browser is; empty when it gives nothing readable. */
export async function readPartnerUser(): Promise<PartnerUser> {
  if (!window.VNBridge) await loadSdk(settings.VENNOR_BRIDGE_URL)
  const answer = await ask<PartnerUser | string>((resolve, reject) => {
    if (window.VNBridge) window.VNBridge.oldApi.vnGetLoginInfo().then(resolve, reject)
    else reject()
  })
  return (typeof answer === 'string' ? parseJson<PartnerUser>(answer) : answer) ?? {}
}
