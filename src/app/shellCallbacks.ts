// What the native shell calls in the page: another role, another user, another language.
import * as paths from '@/core/navigation/paths'
import { appRouter } from '@/core/navigation/router'
import { httpPost } from '@/core/service/http'
import { patchUserInfo, saveLoginInfo } from '@/core/session/session'
import { keepWritings } from '@/core/session/writing'
import { parseJson } from '@/core/texts/query'
import { reloadApp } from '@/platform/reload'
import { storage } from '@/platform/storage'
import type { UserRecord } from '@/platform/userRecord'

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
    // Who was only asked to sign in again finds there what they were writing.
    keepWritings()
    void appRouter().replace(paths.Today)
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
