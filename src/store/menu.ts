/*
 * Keeps the menu's entries and one menu id in memory; each action replaces its value whole.
 */
import { defineStore } from 'pinia'
import type { MenuItem } from '@/platform/stored'

export const useMenuStore = defineStore('menu', {
  state: () => ({ menuId: '', menuList: [] as MenuItem[] }),
  actions: {
    SET_MENU_ID(menuId: string) {
      this.menuId = menuId
    },
    SET_MENU_LIST(menuList: MenuItem[]) {
      this.menuList = menuList
    },
  },
})
