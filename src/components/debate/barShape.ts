// The two bars of a debate read as one that a slanted gap cuts in two. Lengths are CSS pixels.

const SLANT = Math.tan((12 * Math.PI) / 180)

/** Side 1 stands at the left, side 2 at the right. */
export type DebateSide = 1 | 2

interface BarBox {
  /** The height of the canvas, and the edges of the bar in it: the canvas reaches over the gap as well. */
  height: number
  left: number
  right: number
  lineWidth: number
  /** Radii of the corners at the ends of the pair, and of those at the gap. */
  outerRadius: number
  innerRadius: number
}

interface Corner {
  x: number
  y: number
  radius: number
}

/** The corners of a bar from the top left on, clockwise. */
export function barCorners(side: DebateSide, box: BarBox): Corner[] {
  const half = box.lineWidth / 2
  const top = half
  const bottom = box.height - half
  const left = box.left + half
  const right = box.right - half
  const slant = (box.height / 2 - half) * SLANT
  const outer = Math.max(0, box.outerRadius - half)
  const inner = Math.max(0, box.innerRadius - half)
  return side === 1
    ? [
        { x: left, y: top, radius: outer },
        { x: right + slant, y: top, radius: inner },
        { x: right - slant, y: bottom, radius: inner },
        { x: left, y: bottom, radius: outer },
      ]
    : [
        { x: left + slant, y: top, radius: inner },
        { x: right, y: top, radius: outer },
        { x: right, y: bottom, radius: outer },
        { x: left - slant, y: bottom, radius: inner },
      ]
}

function trace(context: CanvasRenderingContext2D, corners: Corner[]): void {
  const [first] = corners as [Corner]
  context.beginPath()
  context.moveTo(first.x + first.radius, first.y)
  corners.forEach((_, i) => {
    const corner = corners[(i + 1) % 4]!
    const next = corners[(i + 2) % 4]!
    context.arcTo(corner.x, corner.y, next.x, next.y, corner.radius)
  })
  context.closePath()
}

/** Draws the bar of a button on the canvas inside it, with the corners and colours of the button's style. */
export function drawBar(button: Element, side: DebateSide, isActive: boolean): void {
  const canvas = button.querySelector('canvas')!
  const area = canvas.getBoundingClientRect()
  const context = canvas.getContext('2d')
  if (!area.width || !area.height || !context) return

  const box = button.getBoundingClientRect()
  const style = getComputedStyle(button)
  const radii = [style.borderTopLeftRadius, style.borderTopRightRadius].map(parseFloat)
  // One pixel of the layout that the styles are written for.
  const lineWidth = parseFloat(getComputedStyle(document.documentElement).fontSize) / 37.5
  const corners = barCorners(side, {
    height: area.height,
    left: box.left - area.left,
    right: box.right - area.left,
    lineWidth,
    outerRadius: radii[side - 1]!,
    innerRadius: radii[2 - side]!,
  })

  // Setting the size clears the canvas.
  canvas.width = Math.ceil(area.width * devicePixelRatio)
  canvas.height = Math.ceil(area.height * devicePixelRatio)
  context.scale(canvas.width / area.width, canvas.height / area.height)
  trace(context, corners)
  context.fillStyle = style.getPropertyValue('--debate_fill_color').trim() || style.color
  context.fill()
  context.lineWidth = lineWidth
  context.strokeStyle = isActive ? style.color : context.fillStyle
  context.stroke()
}
