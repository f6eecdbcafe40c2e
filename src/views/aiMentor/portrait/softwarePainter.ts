import { clamp } from './curves'
import type { Painter, PreparedRig } from './painter'
import type { MentorAvatarPose } from './pose'
import { buildRaster, paintRaster, type Pixels, type Raster } from './raster'
import { FRAME_HEIGHT, FRAME_WIDTH } from './rig'

const LEAST_WIDTH = 144
const USUAL_WIDTH = 112

/** The width to paint at, for a portrait so wide on the page: a multiple of 8, as sharp as the screen shows it. */
export function rasterWidth(pageWidth: number, pixelRatio: number, widthLimit: number): number {
  const wanted = ((pageWidth || USUAL_WIDTH) * clamp(pixelRatio || 1, 1.2, 2)) / 8
  return Math.min(widthLimit, Math.max(LEAST_WIDTH, 8 * Math.floor(wanted + 0.5)))
}

function readPixels(picture: HTMLImageElement, width: number, height: number): Pixels {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  context.drawImage(picture, 0, 0, width, height)
  return { width, height, words: new Int32Array(context.getImageData(0, 0, width, height).data.buffer) }
}

const rasters = new WeakMap<PreparedRig, Map<number, Raster>>()

/** Portraits of one mentor share what was worked out for their width. */
function rasterOf(rig: PreparedRig, width: number): Raster {
  const ofRig = rasters.get(rig) ?? new Map<number, Raster>()
  rasters.set(rig, ofRig)
  const known = ofRig.get(width)
  if (known) return known
  const skin = readPixels(rig.skin, width, (width * FRAME_HEIGHT) / FRAME_WIDTH)
  const raster = buildRaster(rig, skin, readPixels(rig.lids, rig.lids.naturalWidth, rig.lids.naturalHeight))
  ofRig.set(width, raster)
  return raster
}

/** Paints without a graphics card. `widthLimit` keeps several moving portraits affordable. */
export class SoftwarePainter implements Painter {
  readonly renderMode = 'rigid-depth-software'
  #rig?: PreparedRig

  constructor(
    readonly canvas: HTMLCanvasElement,
    readonly widthLimit: () => number,
  ) {}

  setRig(rig: PreparedRig): void {
    this.#rig = rig
  }

  paint(pose: MentorAvatarPose): void {
    const { canvas } = this
    if (!this.#rig) return
    const width = rasterWidth(canvas.clientWidth, devicePixelRatio, this.widthLimit())
    const raster = rasterOf(this.#rig, width)
    if (canvas.width !== width) Object.assign(canvas, { width, height: raster.height })
    paintRaster(raster, this.#rig, pose)
    const pixels = new Uint8ClampedArray(raster.out.buffer as ArrayBuffer)
    canvas.getContext('2d')!.putImageData(new ImageData(pixels, width, raster.height), 0, 0)
  }

  problem(): undefined {}

  dispose(): void {
    this.#rig = undefined
  }
}
