import { lin } from './people'

export const sharingData = {
  /** Points for inviting others to learn, by learner; the lessons that have had one. */
  sharePoints: { [lin.userId]: 2 } as Record<string, number>,
  paidLessons: [] as { userId: string; lessonCode: string }[],
  /** What was shared, as the app reports it. */
  shares: [] as { toolbarCode: number; oneExtId: string; shareClickId: string }[],
}
