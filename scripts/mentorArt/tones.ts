// The colours of skin and hair.

export interface SkinTones {
  /**
   * In each set the red channel falls from `light` through `base` and `shade` to `line`: fd, f6,
   * e3, a5 in `porcelain`. A set out of this order would have a shade brighter than its skin.
   */
  base: string
  light: string
  shade: string
  /** Creases and the line between the lips. */
  line: string
  blush: string
  /**
   * Lighter than `line` in each set, so that the line between the lips stays visible: in `deep`
   * 9c4a45 against 3f2216.
   */
  lip: string
}

/**
 * Plain strings: the compiler accepts any text here, so a mistyped colour shows only in the
 * drawing.
 */
export interface HairTones {
  base: string
  dark: string
  light: string
}

export const porcelain: SkinTones = {
  base: '#f6d5c2',
  light: '#fde9dc',
  shade: '#e3ae97',
  line: '#a5604f',
  blush: '#ec8f80',
  lip: '#cb6a66',
}
export const fair: SkinTones = {
  base: '#f4cfb6',
  light: '#fce3d0',
  shade: '#e0a88b',
  line: '#a05a48',
  blush: '#ea8b78',
  lip: '#cc6c62',
}
export const warm: SkinTones = {
  base: '#eec2a2',
  light: '#f9d8bd',
  shade: '#d39a78',
  line: '#8d5140',
  blush: '#de8a70',
  lip: '#bd7767',
}
export const rosy: SkinTones = {
  base: '#f3c6ae',
  light: '#fcdfcd',
  shade: '#dc9c82',
  line: '#9b5747',
  blush: '#ea7f6c',
  lip: '#c47468',
}
export const olive: SkinTones = {
  base: '#c98e66',
  light: '#dfab84',
  shade: '#a56c49',
  line: '#633a28',
  blush: '#c2694c',
  lip: '#a5604f',
}
export const deep: SkinTones = {
  base: '#98623f',
  light: '#b98059',
  shade: '#724528',
  line: '#3f2216',
  blush: '#a94f38',
  lip: '#9c4a45',
}

export const silver: HairTones = { base: '#bfc3c7', dark: '#878e95', light: '#f3f5f6' }
/**
 * `light` is at the top of the range, so only a darker `base` can make it stand out.
 */
export const white: HairTones = { base: '#dfe0df', dark: '#aeb1b1', light: '#ffffff' }
export const grey: HairTones = { base: '#8e8a86', dark: '#5f5b58', light: '#c9c4bd' }
export const brown: HairTones = { base: '#4a342d', dark: '#2c1d19', light: '#8a6350' }
export const chestnut: HairTones = { base: '#5b3a2c', dark: '#351f17', light: '#a06c4f' }
export const black: HairTones = { base: '#2f2c2e', dark: '#191719', light: '#6d676b' }
export const raven: HairTones = { base: '#2b2322', dark: '#140f0f', light: '#6e5348' }
