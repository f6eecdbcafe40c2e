import type { Painter, PreparedRig } from './painter'
import { surfaceDepth, type MentorAvatarPose } from './pose'
import { FRAME_HEIGHT, FRAME_WIDTH, LID_FRAMES } from './rig'
import { FRAGMENT_SHADER, VERTEX_SHADER } from './shaders'

interface Grid {
  left: number
  top: number
  width: number
  height: number
  columns: number
  rows: number
}

interface Mesh {
  vertices: WebGLBuffer
  indices: WebGLBuffer
  count: number
}

const FRAME = { left: 0, top: 0, width: FRAME_WIDTH, height: FRAME_HEIGHT }
/** Each vertex is x, y, depth, u and v. */
const VERTEX_FLOATS = 5
const POSITION = 0
const UV = 1

// The layers, in the order in which they are drawn.
const BODY = 0
const HEAD = 1
const LIDS = 2
const LEAST_CLOSURE = 0.00001

function gridData(
  { left, top, width, height, columns, rows }: Grid,
  depthAt: (x: number, y: number) => number,
) {
  const vertices: number[] = []
  const indices: number[] = []
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      const u = column / columns
      const v = row / rows
      const x = left + width * u
      const y = top + height * v
      const i = vertices.length / VERTEX_FLOATS
      vertices.push(x, y, depthAt(x, y), u, v)
      if (row === rows || column === columns) continue
      const below = i + columns + 1
      indices.push(i, below, i + 1, i + 1, below, below + 1)
    }
  }
  return { vertices: new Float32Array(vertices), indices: new Uint16Array(indices) }
}

class WebglPainter implements Painter {
  readonly renderMode = 'rigid-depth-webgl'
  readonly #program: WebGLProgram
  readonly #places = new Map<string, WebGLUniformLocation | null>()
  #meshes: Mesh[] = []
  #textures: WebGLTexture[] = []

  constructor(readonly gl: WebGLRenderingContext) {
    this.#program = this.#link()
    gl.useProgram(this.#program)
    gl.enableVertexAttribArray(POSITION)
    gl.enableVertexAttribArray(UV)
    gl.disable(gl.DEPTH_TEST)
    gl.disable(gl.CULL_FACE)
    gl.enable(gl.BLEND)
    gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA)
    gl.clearColor(0, 0, 0, 0)
    gl.viewport(0, 0, FRAME_WIDTH, FRAME_HEIGHT)
    gl.uniform1i(this.#place('skin'), 0)
    gl.uniform1i(this.#place('lids'), 1)
  }

  setRig(rig: PreparedRig): void {
    const { gl } = this
    this.#free()
    const [left, top, width, height] = rig.eyeRect
    const depthAt = (x: number, y: number) => surfaceDepth(rig, x, y)
    this.#meshes = [
      this.#mesh({ ...FRAME, columns: 20, rows: 28 }, () => 0),
      this.#mesh({ ...FRAME, columns: 48, rows: 60 }, depthAt),
      this.#mesh({ left, top, width, height, columns: 24, rows: 12 }, depthAt),
    ]
    this.#textures = [rig.skin, rig.lids].map((picture, unit) => this.#texture(picture, unit))

    gl.uniform1f(this.#place('split'), rig.split)
    gl.uniform2f(this.#place('pivot'), ...rig.neck)
    gl.uniform3f(this.#place('mouth'), ...rig.mouth)
    gl.uniform4f(this.#place('eyes'), ...rig.eyes)
  }

  paint(pose: MentorAvatarPose): void {
    const { gl } = this
    gl.clear(gl.COLOR_BUFFER_BIT)
    for (const measure of ['pitch', 'body', 'neck', 'smile', 'brow'] as const) {
      gl.uniform1f(this.#place(measure), pose[measure])
    }
    gl.uniform2f(this.#place('gaze'), pose.gazeX, pose.gazeY)
    this.#draw(BODY)
    this.#draw(HEAD)
    if (pose.closure <= LEAST_CLOSURE) return
    gl.uniform1f(this.#place('eyeFrame'), (LID_FRAMES - 1) * pose.closure)
    gl.uniform1f(this.#place('eyeClosure'), pose.closure)
    this.#draw(LIDS)
  }

  problem(): string | undefined {
    const { gl } = this
    if (gl.isContextLost()) return 'Avatar WebGL context lost'
    const pixels = new Uint8Array(FRAME_WIDTH * FRAME_HEIGHT * 4)
    gl.readPixels(0, 0, FRAME_WIDTH, FRAME_HEIGHT, gl.RGBA, gl.UNSIGNED_BYTE, pixels)
    return pixels.some((value, i) => i % 4 === 3 && value > 0) ? undefined : 'Avatar canvas is empty'
  }

  dispose(): void {
    this.#free()
    // Browsers allow few contexts at a time, and would take one from a portrait that is still on show.
    if (!this.gl.isContextLost()) this.gl.getExtension('WEBGL_lose_context')?.loseContext()
  }

  #link(): WebGLProgram {
    const { gl } = this
    const program = gl.createProgram()
    const shaders = [
      [gl.VERTEX_SHADER, VERTEX_SHADER],
      [gl.FRAGMENT_SHADER, FRAGMENT_SHADER],
    ] as const
    for (const [type, source] of shaders) {
      const shader = gl.createShader(type)!
      gl.shaderSource(shader, source)
      gl.compileShader(shader)
      if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS))
        throw new Error(gl.getShaderInfoLog(shader) ?? '')
      gl.attachShader(program, shader)
    }
    gl.bindAttribLocation(program, POSITION, 'a_position')
    gl.bindAttribLocation(program, UV, 'a_uv')
    gl.linkProgram(program)
    if (!gl.getProgramParameter(program, gl.LINK_STATUS)) throw new Error(gl.getProgramInfoLog(program) ?? '')
    return program
  }

  #place(name: string): WebGLUniformLocation | null {
    const known = this.#places.get(name)
    if (known !== undefined) return known
    const place = this.gl.getUniformLocation(this.#program, `u_${name}`)
    this.#places.set(name, place)
    return place
  }

  #mesh(grid: Grid, depthAt: (x: number, y: number) => number): Mesh {
    const { gl } = this
    const data = gridData(grid, depthAt)
    const vertices = gl.createBuffer()
    gl.bindBuffer(gl.ARRAY_BUFFER, vertices)
    gl.bufferData(gl.ARRAY_BUFFER, data.vertices, gl.STATIC_DRAW)
    const indices = gl.createBuffer()
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, indices)
    gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, data.indices, gl.STATIC_DRAW)
    return { vertices, indices, count: data.indices.length }
  }

  #texture(picture: HTMLImageElement, unit: number): WebGLTexture {
    const { gl } = this
    const texture = gl.createTexture()
    gl.activeTexture(gl.TEXTURE0 + unit)
    gl.bindTexture(gl.TEXTURE_2D, texture)
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.LINEAR)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE)
    return texture
  }

  #draw(layer: number): void {
    const { gl } = this
    const { vertices, indices, count } = this.#meshes[layer]!
    gl.uniform1f(this.#place('layer'), layer)
    gl.bindBuffer(gl.ARRAY_BUFFER, vertices)
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, indices)
    const stride = VERTEX_FLOATS * Float32Array.BYTES_PER_ELEMENT
    gl.vertexAttribPointer(POSITION, 3, gl.FLOAT, false, stride, 0)
    gl.vertexAttribPointer(UV, 2, gl.FLOAT, false, stride, 3 * Float32Array.BYTES_PER_ELEMENT)
    gl.drawElements(gl.TRIANGLES, count, gl.UNSIGNED_SHORT, 0)
  }

  #free(): void {
    const { gl } = this
    this.#meshes.forEach(({ vertices, indices }) => {
      gl.deleteBuffer(vertices)
      gl.deleteBuffer(indices)
    })
    this.#textures.forEach((texture) => gl.deleteTexture(texture))
    this.#meshes = []
    this.#textures = []
  }
}

/** A painter on the graphics card, where the web view grants a context. */
export function createWebglPainter(canvas: HTMLCanvasElement): Painter | undefined {
  const gl = canvas.getContext('webgl', {
    alpha: true,
    antialias: true,
    premultipliedAlpha: true,
    depth: false,
    stencil: false,
  })
  return gl ? new WebglPainter(gl) : undefined
}
