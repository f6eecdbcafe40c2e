// Who the mentor is.
import { computed, ref } from 'vue'
import { showFailure } from '@/core/results'
import { t } from '@/i18n'
import { getMentorAvatar } from '../api'
import { findMentorAvatarPreset } from '../portrait/presets'

export function useMentorAvatar() {
  /** Empty for a picture of the user's own. */
  const aiMentorAvatarId = ref('')
  /** The picture as the service knows it. */
  const aiMentorAvatar = ref('')

  const preset = computed(() => findMentorAvatarPreset(aiMentorAvatarId.value))
  const isPresetAiMentorAvatar = computed(() => preset.value !== undefined)
  const aiMentorMessageAvatar = computed(() => preset.value?.avatar ?? aiMentorAvatar.value)

  async function getAiMentorAvatar(): Promise<void> {
    try {
      // Either may be null.
      const avatar = await getMentorAvatar()
      aiMentorAvatarId.value = avatar?.aId || ''
      aiMentorAvatar.value = avatar?.imageUrl || ''
    } catch (error) {
      showFailure(error, t('app.avatarfailedtoloadRetry'))
    }
  }

  /** Shows a choice that has just been saved, until the service tells it. */
  function handleOnMentorChange(choice: { avatarId: string; imageUrl: string }): void {
    aiMentorAvatarId.value = choice.avatarId
    aiMentorAvatar.value = choice.imageUrl
    void getAiMentorAvatar()
  }

  return {
    aiMentorAvatarId,
    isPresetAiMentorAvatar,
    aiMentorMessageAvatar,
    getAiMentorAvatar,
    handleOnMentorChange,
  }
}
