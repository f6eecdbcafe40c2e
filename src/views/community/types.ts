export interface CalledClassmate {
  enterpriseUserId: string
  displayName?: string
  userAvatarUrl?: string
}
