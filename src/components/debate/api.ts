import { httpPost } from '@/core/http'
import type { DebateSide } from './barShape'

/** Takes a side in a debate. */
export const debateVote = (vote: { debateId?: string; sideType: DebateSide }) =>
  httpPost('/v2/operation/community/debateVote', vote)
