// Who the mentor is.
import { computed, watch } from 'vue'
import { useSection } from '@/composables/useSection'
import { showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import { getMentorAvatar } from '../api'
import { findMentorAvatarPreset } from '../portrait/presets'

export function useMentorAvatar() {
  const avatar = useSection(
    getMentorAvatar,
    // Either may be null.
    (reply) => ({ avatarId: reply?.aId || '', imageUrl: reply?.imageUrl || '' }),
    { avatarId: '', imageUrl: '' },
  )
  watch(
    () => avatar.error,
    (error) => {
      // Who is on show stays, such as one that has just been chosen.
      if (error && !aiMentorMessageAvatar.value) showFailure(error, t('app.avatarfailedtoloadRetry'))
    },
  )

  /** Empty for a picture of the user's own. */
  const aiMentorAvatarId = computed(() => avatar.content.avatarId)
  const preset = computed(() => findMentorAvatarPreset(aiMentorAvatarId.value))
  const isPresetAiMentorAvatar = computed(() => preset.value !== undefined)
  const aiMentorMessageAvatar = computed(() => preset.value?.avatar ?? avatar.content.imageUrl)

  /** Shows a choice that has just been saved, until the service tells it. */
  function handleOnMentorChange(choice: { avatarId: string; imageUrl: string }): void {
    avatar.content = choice
    void avatar.reload()
  }

  return { aiMentorAvatarId, isPresetAiMentorAvatar, aiMentorMessageAvatar, handleOnMentorChange }
}
