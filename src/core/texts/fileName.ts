// Signs that turn the direction of a text let an app pass for a picture.
const TURNS = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g

/** A file's name as it may be shown: nobody takes its end for another one. */
export const plainFileName = (name: string | null | undefined) => (name ?? '').replace(TURNS, '')
