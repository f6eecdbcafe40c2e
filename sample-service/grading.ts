// Mentors grade what was handed in, a minute later.
export const GRADING_MS = 60_000
/** From this grade on, it counts. */
export const PASSED = 3
