declare module 'virtual:icons/*' {
  const icons: { symbols: string; styles: string }
  export default icons
}
