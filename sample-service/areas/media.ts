// Videos. Whatever is asked for, the same short clip plays: a talk with captions in both languages, drawn by
// media/draw.ts. Its still, for covers, is /storage/media/talk.webp. media/breathe.ts makes the sound of the audio
// page.
import { readFile } from 'node:fs/promises'
import type { PlayAddress } from '../../src/components/player/types'
import { defineArea, fail, ResultCode } from '../area'
import { sendFile } from '../files'

const TYPES: Record<string, string> = {
  m4a: 'audio/mp4',
  m3u8: 'application/vnd.apple.mpegurl',
  m4s: 'video/iso.segment',
  mp4: 'video/mp4',
  vtt: 'text/vtt; charset=utf-8',
  webp: 'image/webp',
}

export default defineArea((service) => {
  service.get('/v2/user/learning/getPlayUrl', (call): PlayAddress => {
    if (!call.text('videoBaseId')) throw fail(ResultCode.INPUT_MISSING, 'No such video')
    return {
      playUrl: '/storage/media/talk.m3u8',
      playUrls: [],
      zhSubtitle: '/storage/media/talk.zh.vtt',
      enSubtitle: '/storage/media/talk.en.vtt',
    }
  })

  service.storage.get('/media/:name', async ({ path, headers }) => {
    const [, name, ending] = /^\/media\/([\w.-]+\.(\w+))$/.exec(path) ?? []
    const type = TYPES[ending ?? '']
    if (!name || !type) return new Response(null, { status: 404 })
    const file = await readFile(new URL(`../media/${name}`, import.meta.url)).catch(() => undefined)
    if (!file) return new Response(null, { status: 404 })
    return sendFile(new File([new Uint8Array(file)], name, { type }), headers.get('range'))
  })
})
