// Draws the pictures of the mentors: `npx tsx scripts/mentorArt`. Run it by hand after a change to the
// drawings or to a mentor's geometry, look at what came out, and check the pictures in.
import { mkdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { chromium } from '@playwright/test'
import sharp from 'sharp'
import { renderSVG } from 'uqr'
import {
  FRAME_HEIGHT,
  FRAME_WIDTH,
  LID_COLUMNS,
  LID_FRAMES,
  LID_ROWS,
} from '../../src/views/aiMentor/portrait/rig'
import { chromiumPath } from '../chromium'
import { lids } from './features'
import { definitions } from './head'
import type { Mentor } from './mentor'
import m00 from './people/00'
import m01 from './people/01'
import m02 from './people/02'
import m03 from './people/03'
import m04 from './people/04'
import m05 from './people/05'
import m06 from './people/06'
import m07 from './people/07'

const FOLDER = fileURLToPath(new URL('../../public/static/images/ai-mentor-avatar/', import.meta.url))
/** Where the learning assistant can be added as a contact. */
const ASSISTANT_CONTACT = 'https://web.example.com/assistant'
const SHARPNESS = 4
const COMPACT = { quality: 84, alphaQuality: 80, smartSubsample: true, effort: 6 }

const browser = await chromium.launch({ executablePath: chromiumPath() })
const page = await browser.newPage({ deviceScaleFactor: SHARPNESS })

/** Draws four times as large as asked for, so that scaling down smooths the edges. */
async function rasterise(width: number, height: number, content: string): Promise<Buffer> {
  await page.setViewportSize({ width, height })
  await page.setContent(
    `<body style="margin:0"><svg width="${width}" height="${height}" style="display:block">${content}</svg>`,
  )
  return page.screenshot({ omitBackground: true })
}

async function drawPortrait({ head, portrait, glasses = '' }: Mentor) {
  const drawing = `<defs>${definitions(head)}</defs>${portrait}${glasses}`
  const picture = sharp(await rasterise(FRAME_WIDTH, FRAME_HEIGHT, drawing))
  const { id } = head.rig
  await picture
    .clone()
    .resize(FRAME_WIDTH * 2)
    .webp(COMPACT)
    .toFile(`${FOLDER}${id}-skin.webp`)
  await picture.clone().resize(FRAME_WIDTH).png({ palette: true, effort: 10 }).toFile(`${FOLDER}${id}.png`)
}

/** Every stage of the closing lids; glasses cover them as they cover the eyes. */
async function drawLids({ head, glasses = '' }: Mentor) {
  const [left, top, width, height] = head.rig.eyeRect
  const frames = (content: (closure: number) => string) =>
    Array.from({ length: LID_FRAMES }, (_, i) => {
      const place = `x="${(i % LID_COLUMNS) * width}" y="${Math.floor(i / LID_COLUMNS) * height}"`
      return `<svg ${place} width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}">${content(i / (LID_FRAMES - 1))}</svg>`
    }).join('')
  const draw = (content: (closure: number) => string) =>
    rasterise(LID_COLUMNS * width, LID_ROWS * height, `<defs>${definitions(head)}</defs>${frames(content)}`)

  const covered = await sharp(await draw((closure) => lids(head, closure)))
    .composite([{ input: await draw(() => glasses), blend: 'atop' }])
    .png()
    .toBuffer()
  await sharp(covered)
    .resize(LID_COLUMNS * width)
    .webp(COMPACT)
    .toFile(`${FOLDER}${head.rig.id}-lids.webp`)
}

/** The shoulders end in the disc behind the mentor; the head may rise above it. */
async function drawMask() {
  const mask = await rasterise(FRAME_WIDTH, FRAME_HEIGHT, '<path d="M20 0H300V214A140 140 0 0 1 20 214Z"/>')
  await sharp(mask)
    .resize(FRAME_WIDTH * 2)
    .png({ palette: true, colours: 32 })
    .toFile(`${FOLDER}portrait-mask.png`)
}

async function drawContact() {
  const code = Buffer.from(renderSVG(ASSISTANT_CONTACT, { ecc: 'M', border: 3, pixelSize: 12 }))
  await sharp(code).png({ palette: true, colours: 2 }).toFile(`${FOLDER}assistant-qrcode.png`)
}

mkdirSync(FOLDER, { recursive: true })
for (const mentor of [m00, m01, m02, m03, m04, m05, m06, m07]) {
  await drawPortrait(mentor)
  await drawLids(mentor)
}
await drawMask()
await drawContact()
await browser.close()
