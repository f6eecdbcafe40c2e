// Who each user's mentor is: one of the app's own, or a picture that the user has uploaded.
import { settings } from '../../src/platform/settings'
import { defineArea, fail, ResultCode } from '../area'

const posters = new Map(
  Object.entries(settings.MENTOR_AVATAR_IDS).map(([file, id]) => [
    id,
    `/static/images/ai-mentor-avatar/${file}.png`,
  ]),
)
const [firstId] = posters.keys()

export default defineArea((service) => {
  const avatars = new Map<string, { aId: string; imageUrl: string }>()

  service.get(
    '/v2/ai-mentor/avatar',
    (call) => avatars.get(call.user.userId) ?? { aId: firstId, imageUrl: posters.get(firstId!) },
  )

  service.post('/v2/ai-mentor/saveMentorAvatar', (call) => {
    const aId = call.text('avatarId')
    const imageUrl = posters.get(aId) ?? call.text('url')
    if (!imageUrl) throw fail(ResultCode.INPUT_MISSING, 'No such mentor')
    avatars.set(call.user.userId, { aId, imageUrl })
  })
})
