/** The user as every sign-in returns it. The service may send more; it is kept and passed on whole. */
export interface LoginUserInfo {
  token: string
  /** Credential for the learning-record service. */
  lrsEnterpriseId: string
  userId: string
  /** The current tenant. */
  enterpriseId: string
  /** The user's identity inside the tenant: profile pages, share links, mentions. */
  enterpriseUserId: string
  enterpriseClassName?: string
  /** Whose posts, replies and plans are the user's own. */
  studentId: string
  realname?: string
  userName?: string
  displayName?: string
  display?: string
  phone?: string
  email?: string
  avatar?: string
  /** 2: an account of the system's own; others came through single sign-on. */
  sso?: number
  /** 1: a password is set; 2: none yet. */
  passWord?: number
  /** `roleType` 2 manages the home community. */
  munityRole?: { munityId?: string; roleType?: number }
  init?: unknown

  // What users write about themselves
  signature?: string
  introduce?: string
  birthday?: string
  education?: number | ''
  industry?: string
  company?: string
  companyId?: string
  department?: string
  position?: string
  /** "1": male; "2": female. */
  sex?: string
}

export type UserRecord = Partial<LoginUserInfo>
