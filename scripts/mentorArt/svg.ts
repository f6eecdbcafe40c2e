// Markup of drawings: filled outlines, brush strokes, gradients, soft edges.
import { brush, type Point } from './shapes'

export const fill = (d: string, colour: string, opacity = 1) =>
  `<path d="${d}" fill="${colour}" opacity="${opacity.toFixed(2)}"/>`

/** `widths` are those at equal distances along the line: "0.2 1 0.2". */
export const stroke = (points: readonly Point[], widths: string, colour: string, opacity = 1) =>
  fill(brush(points, widths.split(' ').map(Number)), colour, opacity)

export const dot = (x: number, y: number, radius: number, colour: string, opacity = 1) =>
  oval(x, y, radius, radius, colour, opacity)

export const oval = (x: number, y: number, radiusX: number, radiusY: number, colour: string, opacity = 1) =>
  `<ellipse cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}" fill="${colour}" opacity="${opacity}"/>`

export const blurred = (amount: number, ...content: string[]) =>
  `<g style="filter:blur(${amount}px)">${content.join('')}</g>`

/** What an outline throws on the things under it. */
export const shadow = (d: string, down: number, softness: number, colour: string, opacity: number) =>
  blurred(softness, `<g transform="translate(0 ${down})">${fill(d, colour, opacity)}</g>`)

let clips = 0

/** Only what lies within the outline `d`. */
export function inside(d: string, ...content: string[]): string {
  const id = `clip${++clips}`
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${content.join('')}</g>`
}

/** A gradient through these colours: "0 #fff, 0.5 #eee, 1 #ddd", each if need be with its opacity behind. */
export function gradient(kind: 'linear' | 'radial', id: string, stops: string, direction = ''): string {
  const marks = stops.split(', ').map((stop) => {
    const [offset, colour, opacity = 1] = stop.split(' ')
    return `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`
  })
  return `<${kind}Gradient id="${id}" ${direction}>${marks.join('')}</${kind}Gradient>`
}
