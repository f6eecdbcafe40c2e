// WeChat's silent authorization: the page leaves for WeChat and comes back with a code for its visitor.
import * as paths from '@/core/navigation/paths'
import { toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { settings } from '@/platform/settings'

const AUTHORIZATION_PAGE = 'https://open.weixin.qq.com/connect/oauth2/authorize'
const STATE_KEY = 'weChatState'

function takeKeptState(): string | null {
  try {
    const state = sessionStorage.getItem(STATE_KEY)
    sessionStorage.removeItem(STATE_KEY)
    return state
  } catch {
    return null
  }
}

const arrival = new URLSearchParams(location.search)

/** The visitor's code, if this very browser asked WeChat for it. */
export const weChatCode =
  arrival.get('state') && arrival.get('state') === takeKeptState() ? arrival.get('code') : null

export function askWeChat(): void {
  const state = crypto.getRandomValues(new Uint32Array(4)).join('')
  try {
    sessionStorage.setItem(STATE_KEY, state)
  } catch {
    // Without the state the answer would count for nothing and be asked for again, without end.
    toast(t('app.failed_4'))
    return
  }
  const returnAddress = encodeURIComponent(settings.H5_BASE_URL + paths.BindWeChatSN)
  location.replace(
    `${AUTHORIZATION_PAGE}?appid=${settings.WECHAT_SERVICE_APP_ID}&redirect_uri=${returnAddress}` +
      `&response_type=code&scope=snsapi_base&state=${state}#wechat_redirect`,
  )
}
