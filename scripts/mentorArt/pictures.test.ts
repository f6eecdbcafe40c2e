// @vitest-environment node
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import type { RigMotion } from '../../src/views/aiMentor/portrait/rig'

/**
 * Keyed by path, with each rig as the value, so a new rig file is tested without being listed
 * here.
 */
const rigs = import.meta.glob<RigMotion>('../../src/views/aiMentor/portrait/rigs/*.ts', {
  import: 'default',
  eager: true,
})
const sizeOf = async (file: string) => {
  const folder = new URL('../../public/static/images/ai-mentor-avatar/', import.meta.url)
  const { width, height, hasAlpha } = await sharp(fileURLToPath(new URL(file, folder))).metadata()
  return { width, height, hasAlpha }
}

// Reads the pictures on disk, so a changed eyeRect size fails until they are drawn again. The 7
// and 3 are the columns and rows of the lid sheet.
test.each(Object.values(rigs))('the pictures of $name fit the geometry', async ({ id, eyeRect }) => {
  const [, , width, height] = eyeRect
  expect(await sizeOf(`${id}-skin.webp`)).toEqual({ width: 640, height: 720, hasAlpha: true })
  expect(await sizeOf(`${id}-lids.webp`)).toEqual({ width: 7 * width, height: 3 * height, hasAlpha: true })
})
