declare module 'virtual:icons/*.js' {
  const symbols: string
  export default symbols
}

declare module 'virtual:icons/*.css'
