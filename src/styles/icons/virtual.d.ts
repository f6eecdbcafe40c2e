declare module 'virtual:icons/*.css' {}

/** All icons as SVG symbols. */
declare module 'virtual:icons/symbols' {
  const symbols: string
  export default symbols
}
