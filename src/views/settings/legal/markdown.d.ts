/** Markdown, as the markup that it means. */
declare module '*.md' {
  const html: string
  export default html
}
