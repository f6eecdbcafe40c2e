// Answers that the user keeps: bookmarks and Aha.
import { addAha, addFavorite, cancelAha, cancelFavorite } from '../api'
import type { MentorState } from './state'
import { useTurnMark } from './useTurnMark'

/**
 * Gives both marks the same workings through useTurnMark; they differ in their calls and in the
 * message fields that hold them.
 */
export function useMarks(state: MentorState) {
  const favorite = useTurnMark(state, {
    idField: 'favoriteId',
    add: addFavorite,
    cancel: cancelFavorite,
    isMarked: ({ favoriteId }) => !!favoriteId,
    fieldsOf: (favoriteId) => ({ favoriteId }),
  })
  const aha = useTurnMark(state, {
    idField: 'ahaId',
    add: addAha,
    cancel: cancelAha,
    isMarked: ({ isAha }) => isAha === 1,
    // An Aha has a flag beside its id: an id gives 1, none gives 2, in step with isMarked.
    fieldsOf: (ahaId) => ({ ahaId, isAha: ahaId ? 1 : 2 }),
  })
  return { favorite, aha }
}
