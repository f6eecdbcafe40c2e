/** Every text by its key, in both languages. */
declare module 'virtual:catalogs' {
  const texts: Record<string, [zh: string, en: string]>
  export default texts
}
