/** The beginning of a text. Half an emoji at its end would be no sign any more. */
export const cutText = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')
