// Scripts that some hosts and deployments bring along. Nothing waits for them, and nothing fails without.
import * as paths from '@/core/navigation/paths'
import { readUserInfo } from '@/core/session/session'
import { isDingTalk, isFeishu, loadScript, setPageTitle } from '@/platform/host'
import { settings } from '@/platform/settings'

declare global {
  interface Window {
    /** The page SDK of an insurer's platform. */
    QMRT_WS_APP?: {
      setConfig(config: { appId: string }, callback: (result?: { code?: number }) => void): void
      hideShareButton(): void
    }
  }
}

const INSURER_SDK_START_MS = 800

/** The insurer's platform shows a share button of its own over the page. */
function hideInsurerShareButton(): void {
  const appId = settings.QMRT_APP_IDS[settings.BUILD_ENV]
  void loadScript(settings.QMRT_SDK_URL)
  setTimeout(() => {
    const sdk = window.QMRT_WS_APP
    sdk?.setConfig({ appId }, (result) => {
      if (result?.code === 200) sdk.hideShareButton()
    })
  }, INSURER_SDK_START_MS)
}

export function loadHostScripts(): void {
  const { FEISHU_H5_SDK_URL, DINGTALK_SDK_URL } = settings
  const { ANALYTICS_SCRIPT_URL, ANALYTICS_SITE_ID, PAGE_MONITORING_ID } = settings
  // The Feishu entry loads the SDK itself.
  if (isFeishu() && location.pathname !== paths.FeishuApp) void loadScript(FEISHU_H5_SDK_URL)
  // Its own bar shows the title as soon as the SDK is there.
  if (isDingTalk()) void loadScript(DINGTALK_SDK_URL).then(() => setPageTitle(document.title))
  if (ANALYTICS_SCRIPT_URL) void loadScript(`${ANALYTICS_SCRIPT_URL}?${ANALYTICS_SITE_ID}`)
  if (PAGE_MONITORING_ID) {
    const entry = { name: 'wpk-bid', content: PAGE_MONITORING_ID }
    document.head.append(Object.assign(document.createElement('meta'), entry))
  }
  if (readUserInfo().enterpriseId === settings.LUMAR_TENANT_IDS[settings.BUILD_ENV]) hideInsurerShareButton()
}
