// Videos stand in lessons, or have records of their own.
import type { VideoDetailRecord } from '../src/components/player/types'
import type { VideoThemeItem } from '../src/views/lesson/blocks/themes/types'
import type { VideoCombinationPlusItem } from '../src/views/lesson/blocks/videos/types'
import { found } from './call'
import type { SampleService } from './service'

/** Links from everywhere lead to some video. */
export function findVideo({ data }: SampleService, id: string): VideoThemeItem | VideoDetailRecord {
  const items = data.lessons
    .flatMap(({ frames }) => frames[1])
    .flatMap(({ sections }) => sections.flatMap(({ content }) => content as VideoThemeItem[]))
  const parts = items.flatMap((item) => (item as VideoCombinationPlusItem).videos ?? [])
  // The videos' own records come first, so they win over a lesson's item with the same id.
  const all: VideoDetailRecord[] = [...data.videos, ...items, ...parts]
  const row = data.catalogue.find(({ materialExtId }) => materialExtId === id)
  const find = (wanted: string) => all.find(({ videoExtId }) => videoExtId === wanted)
  // Each material of the catalogue plays the same sample video, but under its own id and name:
  // these stand after the spread to replace those of the recording.
  if (row) return { ...find('video-talk'), videoExtId: id, title: row.name }
  // An id that nothing matches gets the first of the videos' own records.
  return found(find(id) ?? data.videos[0])
}
