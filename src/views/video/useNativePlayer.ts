import { onBeforeUnmount, ref, shallowRef } from 'vue'
import { getPlayUrl } from '@/components/player/api'
import { buildOption } from '@/components/player/option'
import type { VideoDetailRecord, VideoKind, VideoPlayerOption, VideoTrack } from '@/components/player/types'
import { useLatest } from '@/composables/useLatest'
import { showFailure } from '@/core/service/results'
import { callShell, type Shell } from '@/platform/host'

const SHELLS: Shell[] = ['android', 'ios']
/** The shells need so long to close their player, and to open the next one. */
const CLOSING_MS = 300
const OPENING_MS = 500

const pause = (durationMs: number) => new Promise((resolve) => setTimeout(resolve, durationMs))

export const closeNativePlayer = () => callShell('destroyNativeVideo', true, SHELLS)

/** The player of the Android and iOS shells, which lies over the page; it closes when the page goes. */
export function useNativePlayer(kind: VideoKind) {
  const option = shallowRef<VideoPlayerOption>()
  /** The `videoBaseId` of the sound track that plays or is about to. */
  const active = ref<string>()
  const hasFailed = ref(false)
  const begin = useLatest()

  async function build(detail: VideoDetailRecord) {
    const address = await getPlayUrl(detail.videoBaseId ?? '')
    return address && buildOption(detail, address, { kind, isNative: true })
  }
  const open = () => option.value && callShell('initNativeVideo', option.value, SHELLS)

  async function start(detail: VideoDetailRecord) {
    const isNewest = begin()
    hasFailed.value = false
    active.value = detail.videoBaseId
    try {
      const built = await build(detail)
      if (!isNewest()) return
      option.value = built
      hasFailed.value = !built
      open()
    } catch (error) {
      if (!isNewest()) return
      hasFailed.value = true
      showFailure(error)
    }
  }

  /** When the other track can't be had, the former one plays on. */
  async function change(detail: VideoDetailRecord, { videoBaseId, coverImg, vType }: VideoTrack) {
    const isNewest = begin()
    closeNativePlayer()
    await pause(CLOSING_MS)
    if (!isNewest()) return
    active.value = videoBaseId
    const building = build({ ...detail, videoBaseId, coverImg }).catch(showFailure)
    const [built] = await Promise.all([building, pause(OPENING_MS)])
    if (!isNewest()) return
    if (built) option.value = { ...built, vType }
    else active.value = option.value?.videoBaseId
    open()
  }

  onBeforeUnmount(() => {
    begin()
    closeNativePlayer()
  })

  return { active, hasFailed, start, change }
}
