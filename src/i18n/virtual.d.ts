/** The catalogs' keys, and for each language a JSON list of its texts in the same order. */
declare module 'virtual:catalogs' {
  export const keys: string[]
  export const catalogs: { zh: string; en: string }
}
