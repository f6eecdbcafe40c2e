/*
 * Shapes of the people whom community pages show: classmates who were called, and colleagues who
 * can be mentioned.
 */
import type { MentionedUser } from '@/components/post/types'

export interface CalledClassmate {
  enterpriseUserId: string
  displayName?: string
  userAvatarUrl?: string
}

/** Somebody whom a reply may mention. */
export interface Colleague extends MentionedUser {
  userAvatarUrl?: string
  department?: string
  position?: string
}
