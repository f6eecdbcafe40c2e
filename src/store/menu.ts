import { defineStore } from 'pinia'

/** An entry of the bottom menu, as the service sends it. */
export interface MenuItem {
  menuId: string
  name: string
  /** Glyph classes of the normal and the active entry. */
  icon: string
  iconSelected: string
  /** The sections of the tab's screen; `turnOn` 1 means shown. */
  menuModule?: { moduleId: string; turnOn: number }[]
  /** The section that the screen shows first. */
  config?: { showPageJd?: number }
  /** Position in the menu, from 1. */
  key?: number
}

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
