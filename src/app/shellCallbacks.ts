// What the native shell calls in the page: another role, another user, another language.
import { reloadApp } from '@/core/host'
import { httpPost } from '@/core/http'
import { appRouter } from '@/core/navigation'
import { patchUserInfo, saveLoginInfo, type UserRecord } from '@/core/session'
import { storage } from '@/core/storage'
import { parseJson } from '@/core/utils'
import { Today } from '@/core/paths'

const ROLE_CHANGED = 2

const callbacks = {
  async updateUserInfo(kind: number) {
    if (Number(kind) !== ROLE_CHANGED) return
    const record = await httpPost<UserRecord>('/v2/exchangeRole', { type: ROLE_CHANGED }).catch(
      () => undefined,
    )
    if (!record) return
    patchUserInfo(record)
  },

  /** The shell has signed somebody in. */
  sendUserInfo(text: string) {
    const record = parseJson<UserRecord>(text)
    if (!record) return
    saveLoginInfo(record)
    void appRouter().replace(Today)
    reloadApp('shell')
  },

  sendUserLang(lang: number | string) {
    storage.set('lang', Number(lang))
    reloadApp('shell')
  },
}

declare global {
  interface Window {
    web?: Partial<typeof callbacks>
  }
}

export const installShellCallbacks = () => Object.assign((window.web ??= {}), callbacks)
