/** The catalogs' keys, and for each language a JSON list of its texts in the same order. */
declare module 'virtual:catalogs' {
  export const keys: string[]
  export const zh: string
  export const en: string
}
