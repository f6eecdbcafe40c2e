// Guides of camps.
import { type Call, defineArea, found } from '../area'
import { hasDone } from '../done'

/**
 * Serves a guide with the state of its button filled in for the caller, and the bare list of its
 * sections.
 */
const LEARNING = '/v2/user/learning'

export default defineArea((service) => {
  const { done, guides } = service.data
  const find = (call: Call) => found(guides.find(({ code }) => code === call.text('guideCode')))

  service.get(`${LEARNING}/getGuideDetail`, (call) => {
    // isButtonFinish is about the caller alone, while buttonFinishCount counts the entries of
    // everybody.
    const guide = find(call)
    // The button at its end finishes it.
    const state = {
      isButtonFinish: hasDone(service, call.user.userId, guide.code) ? 1 : 2,
      buttonFinishCount: done.filter(({ id }) => id === guide.code).length,
    }
    // Sections and items are copied because the state differs by caller and must not end up in the
    // stored guide. Only items with a buttonId get it.
    return {
      ...guide,
      sections: guide.sections?.map((section) => ({
        ...section,
        content: section.content?.map((item) => (item.buttonId ? { ...item, ...state } : item)),
      })),
    }
  })
  service.get(`${LEARNING}/guideSectionList`, (call) =>
    find(call).sections?.map(({ name, isHide }) => ({ name, isHide })),
  )
})
