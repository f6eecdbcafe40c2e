/*
 * Holds the messaging client together with its session's data. Signing out goes through the client
 * first and then the reset, which drops the store's reference to it.
 */
import { defineStore } from 'pinia'

interface MessagingClient {
  logout?(): void
}

/** The instant-messaging session. Nothing starts one yet; every sign-out ends it. */
export const useChatStore = defineStore('chat', {
  state: () => ({
    nim: null as MessagingClient | null,
    roamingmsgs: {},
    offlinemsgs: {},
    nimmessage: {},
    sessions: {},
    updatesession: {},
    db: false,
    customsysmsg: {},
  }),
  actions: {
    SET_NIM(client: MessagingClient | null) {
      this.nim = client
    },
    SET_lOGOUT() {
      this.nim = null
      this.roamingmsgs = {}
      this.offlinemsgs = {}
      this.nimmessage = {}
      this.sessions = {}
      this.updatesession = {}
    },
    logout() {
      // Without a client, or with one that has no logout, only the reset runs.
      this.nim?.logout?.()
      this.SET_lOGOUT()
    },
  },
})
