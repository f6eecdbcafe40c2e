// Captions in the form of WebVTT, and times as the page writes them.

export interface SubtitleCue {
  id: string
  /** Seconds */
  min: number
  max: number
  text: string
}

/** Reads "hh:mm:ss.ttt", "mm:ss.ttt" or bare seconds; settings may follow. */
function parseSubtitleTime(piece = ''): number {
  const [time = ''] = piece.trim().split(/\s/)
  const parts = time.replace(',', '.').split(':')
  return parts.length > 3 ? NaN : parts.reduce((sum, part) => sum * 60 + Number(part), 0)
}

export function parseVtt(text: string): SubtitleCue[] {
  const cues: SubtitleCue[] = []
  for (const block of text.replaceAll('\r', '').split('\n\n')) {
    const lines = block.split('\n').flatMap((line) => line.trim() || [])
    if (lines[0]?.startsWith('WEBVTT')) continue
    const timing = lines.findIndex((line) => line.includes('-->'))
    if (timing < 0) continue
    const [min, max] = lines[timing]!.split('-->').map(parseSubtitleTime) as [number, number]
    const words = lines.slice(timing + 1).join(' ')
    if (Number.isNaN(min + max) || !words) continue
    cues.push({ id: `${min}-${max}-${cues.length}`, min, max, text: words })
  }
  return cues
}

/** "01:05"; hours count as minutes. */
export function formatTime(seconds: number): string {
  const whole = Math.floor(seconds) || 0
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':')
}
