/**
 * Types the core build's default export as that of the full library.
 */
declare module 'video.js/core.es.js' {
  export { default } from 'video.js'
}
