// What a shared link can lead to. `core/links/share` makes the links, the landing page reads them.
import * as paths from '@/core/navigation/paths'
import { ToolbarCode } from '@/core/service/kinds'
import { decodeSafely } from '@/core/texts/query'

interface ShareKind {
  name: 'lesson' | 'video' | 'tool' | 'seminar' | 'groupSeminar' | 'voxenTopic' | 'topic'
  /** The shared screen. */
  path: string
  /** What of the link's query that screen gets. */
  keys: string[]
  toolbarCode: ToolbarCode
  /** The key that names the item in the record of visits; lessons go by code and version. */
  idKey?: string
  /** The service's preview for guests. */
  preview: string
}

const SEMINAR_KEYS = ['seminarId', 'activityId', 'topicExtId', 'planExtId']

// The first one whose path is in the link counts; one path is the beginning of another.
const shareKinds: ShareKind[] = [
  {
    name: 'lesson',
    path: paths.Lesson,
    keys: ['code', 'versionId'],
    toolbarCode: ToolbarCode.Lesson,
    preview: 'lessonFoothold',
  },
  {
    name: 'video',
    path: paths.VideoDetail,
    keys: ['videoExtId', 'videoGroupExtId', 'videoBaseId', 'code', 'versionId', 'topicExtId'],
    toolbarCode: ToolbarCode.Video,
    idKey: 'videoExtId',
    preview: 'videoFoothold',
  },
  {
    name: 'tool',
    path: paths.ToolDetail,
    keys: ['toolExtId', 'lessonExtId'],
    toolbarCode: ToolbarCode.Tool,
    idKey: 'toolExtId',
    preview: 'toolFoothold',
  },
  {
    name: 'seminar',
    path: paths.TeamActionDiscussDetail,
    keys: SEMINAR_KEYS,
    toolbarCode: ToolbarCode.Seminar,
    idKey: 'seminarId',
    preview: 'seminarFoothold',
  },
  {
    name: 'groupSeminar',
    path: paths.GroupTeamActionDiscussDetail,
    keys: SEMINAR_KEYS,
    toolbarCode: ToolbarCode.GroupSeminar,
    idKey: 'seminarId',
    preview: 'seminarGroupFoothold',
  },
  {
    name: 'voxenTopic',
    path: paths.TopicVx,
    keys: ['id'],
    toolbarCode: ToolbarCode.Topic,
    idKey: 'id',
    preview: 'voxenFoothold',
  },
  {
    name: 'topic',
    path: paths.Topic,
    keys: ['id'],
    toolbarCode: ToolbarCode.Topic,
    idKey: 'id',
    preview: 'topicFoothold',
  },
]

export interface SharedLink extends ShareKind {
  /** Of the link's query what the shared screen gets; `origin` "share" means that nothing lies behind it. */
  query: Record<string, string | undefined>
}

/** Reads the `redirect` of a shared link, as the router hands it over; nothing when it leads nowhere. */
export function parseShareLink(redirect = ''): SharedLink | undefined {
  const target = decodeSafely(redirect) ?? redirect
  const kind = shareKinds.find(({ path }) => target.includes(path))
  if (!kind) return undefined
  const values = new URLSearchParams(target.split('?')[1])
  const query = Object.fromEntries([...kind.keys, 'origin'].map((key) => [key, values.get(key) || undefined]))
  return { ...kind, query }
}
