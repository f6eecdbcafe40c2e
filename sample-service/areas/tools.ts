// Management tools with their files, questions and discussions.
import { ToolbarCode } from '../../src/core/service/kinds'
import type { ToolDetailData } from '../../src/views/practice/tool/types'
import { type Call, defineArea, fail, showFeed, withFullAddresses } from '../area'
import { showVideoTheme } from '../themes'

/**
 * Serves the page of a management tool and the discussion below it. Setup adds the tools' theme,
 * posts and calls to the shared lists, where the common feed and theme helpers work. A tool is
 * looked up in the catalogue first and then among the tools' own records, and its discussion is
 * filtered by the chosen tab.
 */
const FUTURE = '/v2/operation/communityFuture'
const NOT_ALLOWED = 0
const MENTOR = 1

export default defineArea((service) => {
  const {
    catalogue,
    tools,
    toolTheme,
    toolCalls,
    toolPosts,
    courseThemes,
    calls,
    posts,
    follows,
    collected,
  } = service.data
  courseThemes.push(toolTheme)
  posts.push(...toolPosts)
  calls.push(...toolCalls)

  // Compares type and id, since other kinds of things are collected in the same list.
  const isSaved = (call: Call, toolExtId: string) =>
    call
      .own(collected)
      .some(({ type, sourceData }) => type === ToolbarCode.Tool && sourceData?.toolExtId === toolExtId)

  service.get('/v2/user/learning/getToolDetail', (call): ToolDetailData => {
    const toolExtId = call.text('toolExtId')
    const row = catalogue.find(({ materialExtId }) => materialExtId === toolExtId)
    // A tool listed in the catalogue borrows the content of the first tool and puts its own id,
    // name and category over it. An id outside the catalogue must match a full record, or the
    // request fails.
    const [first] = tools
    const tool = row
      ? {
          ...first!,
          toolExtModel: { ...first!.toolExtModel, toolExtId, name: row.name, category: row.category },
        }
      : tools.find(({ toolExtModel }) => toolExtModel.toolExtId === toolExtId)
    if (!tool) throw fail(NOT_ALLOWED, 'No access')
    // The themeId is taken out of the record and comes back as the whole unitTheme, or as {} when
    // the tool has none.
    const { themeId, ...record } = tool
    return {
      ...withFullAddresses(call, record),
      isCollected: isSaved(call, toolExtId) ? 1 : 2,
      unitTheme: themeId ? showVideoTheme(service, call, themeId) : {},
    }
  })

  // By the number of the tab; a task's discussion goes by the task.
  service.get(`${FUTURE}/unitUgcList`, (call) => {
    const { userId } = call.user
    const [oneId, tab] = [call.text('oneId'), call.number('selectType')]
    // A post must first belong to the discussion, by its oneId or its ttId. Tab 3 then keeps
    // people the caller follows, 4 the caller's own posts, 6 essence posts and 7 those with a
    // mentor's aha. Other numbers, such as 1, fall through to the last line and show the whole
    // discussion.
    return showFeed(service, call, (post) => {
      if (post.oneId !== oneId && post.finalResourcesInfo?.ttId !== oneId) return false
      if (tab === 3) return follows.some(({ from, to }) => from === userId && to === post.userId)
      if (tab === 4) return post.userId === userId
      if (tab === 6) return post.isEssence === 1
      return tab !== 7 || !!post.ahaUsers?.some(({ isMentor }) => isMentor === MENTOR)
    })
  })
})
