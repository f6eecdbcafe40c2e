import { defineStore } from 'pinia'

/** When a screen last asked to check whether the user should complete name and picture. */
export const useRecommendUpdateStore = defineStore('recommendUpdateUserInfo', {
  state: () => ({ recommendUpdateStatus: Date.now() }),
  actions: {
    CHECK_RECOMMEND_STATUS(timeMs: number) {
      this.recommendUpdateStatus = timeMs
    },
  },
})
