// The service's entries of the bottom menu.
import { httpGet } from '@/core/service/http'
import { storage } from '@/platform/storage'
import type { MenuItem } from '@/platform/stored'

/** Has the menu of this load of the page come? */
export const hasMenu = () => !!storage.get('menu') && storage.get('isGetMenuList') !== true

let reply: Promise<MenuItem[] | null> | undefined

/** Asks early; the reply waits for the menu. */
export function fetchMenu(): Promise<MenuItem[] | null> {
  if (!reply) {
    reply = httpGet<MenuItem[]>('/v2/c/system/getMenuList')
    reply.catch(() => (reply = undefined))
  }
  return reply
}

export const takeMenu = () => fetchMenu().finally(() => (reply = undefined))
