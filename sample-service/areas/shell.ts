// What frames every screen: the bottom menu, the day's unread notices, the request to complete one's name.
import { cover, defineArea } from '../area'
import { showMessage } from '../notify'

const UNREAD = 2
const READ = 1
/** Of an application that waits for a decision. */
const PENDING = 2

export default defineArea((service) => {
  const { applications, menu, messages, renamePrompts } = service.data
  const messagesOf = (userId?: string) => messages.filter((message) => message.userId === userId)
  const unread = (userId: string | undefined, tab: number) =>
    messagesOf(userId).filter((message) => message.tab === tab && message.status === UNREAD)

  service.get('/v2/c/system/getMenuList', () => menu)

  service.get('/v2/user/account/getSystemPrompts', (call) => ({
    noticeNum: unread(call.visitor?.userId, 1).length,
    munityNum: unread(call.visitor?.userId, 2).length,
    applyNum: applications.filter(
      ({ userId, status }) => userId === call.visitor?.userId && status === PENDING,
    ).length,
  }))

  service.get('/v2/operation/communityFuture/notifyMsg', (call) =>
    call.page(unread(call.user.userId, 1), (message) => showMessage(service, message)),
  )

  // `datas` names messages, `type` a whole tab.
  for (const name of ['allReadMsg', 'allReadMsgPro']) {
    service.post(`/v2/operation/communityFuture/${name}`, (call) => {
      const [ids, tab] = [call.list('datas'), call.number('type')]
      for (const message of messagesOf(call.user.userId))
        if (ids.includes(message.cmumId) || message.tab === tab) message.status = READ
    })
  }

  // What a tenant without access tells its people, as a picture.
  service.get('/v2/user/account/enterpriseNpcAvatar', () => ({ avatarNpcH5Url: cover('no-access') }))

  service.get('/v2/operation/campus/checkRecommendRename', (call) => {
    const renamePrompt = renamePrompts[call.user.userId]
    return { needRename: renamePrompt === undefined ? 2 : 1, renamePrompt }
  })
  service.get('/v2/operation/campus/ignoreRename', (call) => {
    delete renamePrompts[call.user.userId]
  })
})
