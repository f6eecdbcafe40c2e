// The service's entries of the bottom menu.
import { httpGet } from '@/core/http'
import { storage } from '@/core/storage'
import type { MenuItem } from '@/store/menu'

/** Has the menu of this load of the page come? */
export const hasMenu = () => !!storage.get('menu') && storage.get('isGetMenuList') !== true

let reply: Promise<MenuItem[]> | undefined

/** Whoever asks while the reply is on its way shares it. */
export function fetchMenu(): Promise<MenuItem[]> {
  reply ??= httpGet<MenuItem[]>('/v2/c/system/getMenuList').finally(() => (reply = undefined))
  return reply
}
