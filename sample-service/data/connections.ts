import { lin, peopleData } from './people'

const { classmates } = peopleData

export const connectionsData = {
  /** Who has blocked whom, by `userId`. */
  blocks: [classmates[5]!, classmates[12]!].map(({ userId }) => ({ from: lin.userId, to: userId })),
}
