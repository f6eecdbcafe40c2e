/** The viewer's positions in a community: some replies list their ids, others records that hold them. */
export type Positions = (string | { positionId: string } | null)[]

export const positionIds = (positions: Positions | null | undefined): string[] =>
  (positions ?? []).flatMap((position) =>
    typeof position === 'string' ? position : (position?.positionId ?? []),
  )
