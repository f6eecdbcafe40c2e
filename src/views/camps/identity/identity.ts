export interface IdentityForm {
  /** Name in the storage of a picture uploaded just now; else empty */
  avatar: string
  /** The picture on show */
  avatarUrl: string
  realname: string
  company: string
  /** The tenant's name: comes with the profile and goes back with it. */
  enterpriseName: string
  department: string
  position: string
  companyId: string
}

/** Nothing is missing that others need to know the learner. */
export function isComplete(form: IdentityForm, isPersonal: boolean): boolean {
  const { avatarUrl, realname, company, enterpriseName, companyId } = form
  const isPlaced = isPersonal ? !!company && !!enterpriseName : !!companyId
  return !!avatarUrl && !!realname && isPlaced
}
