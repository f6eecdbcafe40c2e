// The rankings of people: how the service sends them, and what a row shows.
import type { PageResult } from '@/core/service/http'

/** By the Aha that members got, by their posts, or by the score of a camp's learners. */
export const RankingKind = { Aha: 1, Posts: 2, Score: 3 } as const

interface RankedMember {
  /** The place, from 1. */
  sort?: number
  ahaNum?: number
  speckNum?: number
  avatar?: string
  name?: string
  enterpriseUserId?: string
}
interface RankedLearner {
  /** The place, from 1. */
  rank?: number
  numValue?: number
  avatar?: string
  displayName?: string
  enterpriseUserId?: string
}
export type Ranked = RankedMember &
  RankedLearner & {
    /** Who leads a group that holds the place. */
    leaderEnterpriseUserId?: string
  }

export interface RankingReply extends PageResult<RankedMember> {
  nowUser?: RankedMember | null
  /** When the ranking was last made. */
  upTime?: string
}
export interface ScoreRankingReply {
  rank?: RankedLearner[] | null
  mineRank?: RankedLearner | null
}

/** What counts in this ranking. */
function countOf(row: Ranked, kind: number): number {
  if (kind === RankingKind.Score) return row.numValue ?? 0
  return (kind === RankingKind.Posts ? row.speckNum : row.ahaNum) ?? 0
}

/** A row as it is drawn. Who has nothing yet has no place. */
export function toRankRow(row: Ranked, kind: number) {
  const count = countOf(row, kind)
  const place = count ? (row.sort ?? row.rank ?? 0) : 0
  return {
    place,
    placeText: place ? String(place).padStart(2, '0') : '-',
    picture: row.avatar,
    name: row.name ?? row.displayName,
    count,
    enterpriseUserId: row.enterpriseUserId,
  }
}
