// Guides of camps.
import { type Call, defineArea, found } from '../area'

const LEARNING = '/v2/user/learning'

export default defineArea((service) => {
  const { guides, guideButtons } = service.data
  const find = (call: Call) => found(guides.find(({ code }) => code === call.text('guideCode')))

  service.get(`${LEARNING}/getGuideDetail`, (call) => {
    const guide = find(call)
    const isPressed = (id?: string) =>
      guideButtons.some(({ userId, buttonId }) => userId === call.user.userId && buttonId === id)
    return {
      ...guide,
      sections: guide.sections?.map((section) => ({
        ...section,
        content: section.content?.map((item) => ({
          ...item,
          isButtonFinish: isPressed(item.buttonId) ? 1 : 2,
        })),
      })),
    }
  })
  service.get(`${LEARNING}/guideSectionList`, (call) =>
    find(call).sections?.map(({ name, isHide }) => ({ name, isHide })),
  )
})
