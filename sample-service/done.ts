// What somebody has done. finish.ts notes it.
import type { SampleService } from './service'

export const hasDone = ({ data }: SampleService, userId: string | undefined, id: string) =>
  data.done.some((one) => one.userId === userId && one.id === id)

/** The latest first. */
export const doneBy = ({ data }: SampleService, person: string) =>
  data.done.filter(({ userId }) => userId === person)
