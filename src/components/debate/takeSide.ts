import { tellChange } from '@/composables/useChange'
import { debateVote } from './api'

/** Takes a side in a debate by a tap. Whatever else shows the debate hears of it. */
export async function takeSide(vote: Parameters<typeof debateVote>[0]) {
  const stand = await debateVote(vote)
  tellChange('vote', vote)
  return stand
}
