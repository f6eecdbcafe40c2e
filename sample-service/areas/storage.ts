// Object storage. The service signs a policy for each upload; the storage host takes the form, as strict as
// the real one, and gives the file back. It also draws the pictures of the sample data.
import { createHmac, randomBytes } from 'node:crypto'
import sharp from 'sharp'
import { type Call, defineArea } from '../area'
import { drawAvatar, drawBadge, drawCard, drawCover, drawIcon, drawMedalCard, drawWings } from '../drawings'
import { sendFile, storedAt } from '../files'

const POLICY_PATHS = [
  '/v2/user/helpFeedback/postFile',
  '/v2/operation/enterpriseUser/postFile',
  '/v2/operation/communityAnnounce/postFile',
  '/v2/operation/community/postFile',
  '/v2/operation/communityFuture/postFile',
  '/v2/operation/seminar/postFile',
  '/v2/user/learning/diyTaskPostFile',
  '/v2/c/topic/discussToolPostFile',
  '/v2/user/learning/userFileCollectPost',
]
/**
 * The names are compared as one joined string, so a missing, additional or reordered field is
 * refused. `file` has to come last.
 */
const FORM_FIELDS = 'name,key,policy,OSSAccessKeyId,callback,success_action_status,signature,file'
/**
 * 300 MiB, that is 314,572,800 bytes. The limit is written into the policy, and the upload reads
 * it from there.
 */
const MOST_BYTES = 300 * 1024 * 1024
const POLICY_LIFETIME_MS = 30 * 60_000

const base64 = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64')
const addressOf = (call: Call) => `${call.origin}/storage`

function refuse(status: number, code: string): Response {
  const body = `<?xml version="1.0" encoding="UTF-8"?><Error><Code>${code}</Code></Error>`
  return new Response(body, { status, headers: { 'Content-Type': 'application/xml' } })
}

const sendPicture = (type: string, content: BodyInit) =>
  new Response(content, { headers: { 'Content-Type': type, 'Cache-Control': 'max-age=86400' } })

const sendDrawing = (markup: string) => sendPicture('image/svg+xml', markup)

// What people upload are photographs, which a phone shows with less work than drawings.
const photos = new Map<string, Promise<Buffer>>()

/**
 * Keeps the promise rather than the finished buffer, so requests that arrive during a conversion
 * wait for the same one instead of starting another. The key is the whole markup: equal drawings
 * share a photo.
 */
async function sendPhoto(markup: string): Promise<Response> {
  const photo = photos.get(markup) ?? sharp(Buffer.from(markup)).jpeg().toBuffer()
  photos.set(markup, photo)
  return sendPicture('image/jpeg', new Uint8Array(await photo))
}

export default defineArea((service) => {
  // The secret and the uploaded files live in memory and are made anew with the area. After a
  // restart, earlier policies no longer match their signatures and earlier uploads are gone.
  const secret = randomBytes(32)
  const files = new Map<string, File>()
  const sign = (policy: string) => createHmac('sha1', secret).update(policy).digest('base64')

  for (const path of POLICY_PATHS) {
    service.get(path, (call) => {
      // What is handed in lies in a folder of its own.
      const dir = path.endsWith('/diyTaskPostFile') ? 'diytaskAnswer/' : `user/${call.user.userId}/`
      // The upload route takes these conditions apart by position: the size limit is the third
      // item of the first one, the folder the third of the second. Change the order here only
      // together with that code.
      const policy = base64({
        expiration: new Date(Date.now() + POLICY_LIFETIME_MS).toISOString(),
        conditions: [
          ['content-length-range', 0, MOST_BYTES],
          ['starts-with', '$key', dir],
        ],
      })
      // The single quotes are intended: `${object}` has to reach the client as literal text and
      // isn't filled in here.
      const callback = base64({ callbackUrl: path, callbackBody: 'object=${object}' })
      return {
        dir,
        policy,
        accessid: 'sample',
        callback,
        signature: sign(policy),
        host: `${addressOf(call)}/upload`,
      }
    })
  }

  service.storage.post('/upload', (call) => {
    const { file } = call.params
    if (Object.keys(call.params).join() !== FORM_FIELDS || !(file instanceof File))
      return refuse(400, 'InvalidArgument')
    const policy = call.text('policy')
    // Must come before the parsing: past this line the policy is known to be text that was signed
    // above, so its JSON and the shape of its conditions can be relied on.
    if (sign(policy) !== call.text('signature')) return refuse(403, 'SignatureDoesNotMatch')
    const { expiration, conditions } = JSON.parse(Buffer.from(policy, 'base64').toString())
    const [[, , mostBytes], [, , dir]] = conditions
    const key = call.text('key')
    // For the folder `user/7/`, the key `user/7/a.jpg` passes and `user/8/a.jpg` is denied, as is
    // anything after the 30 minutes are over.
    if (new Date(expiration).getTime() < Date.now() || !key.startsWith(dir))
      return refuse(403, 'AccessDenied')
    if (file.size > mostBytes) return refuse(400, 'EntityTooLarge')

    // A second upload under the same key replaces the first.
    files.set(key, file)
    return {
      fileName: key,
      uploadUrl: call.origin + storedAt(key),
    }
  })

  service.storage.get('/drawn/*', (call) => {
    // '/drawn/badge/x' splits into '', 'drawn', 'badge' and 'x'; dropping two leaves the kind and
    // the name. Without a name, the drawing gets an empty one.
    const [kind, name = ''] = call.path.split('/').slice(2)
    const draw = { badge: drawBadge, icon: drawIcon }[kind!]
    // Badges and icons go out as SVG. The other kinds are sent as JPEG, and an unknown kind gets a
    // cover.
    if (draw) return sendDrawing(draw(name))
    return sendPhoto(({ avatar: drawAvatar, card: drawCard, medal: drawMedalCard }[kind!] ?? drawCover)(name))
  })

  service.storage.get('/fixed/*', (call) => sendDrawing(drawBadge(call.path)))

  // Behind every badge and certificate
  service.storage.get('/userPublic/user_wing_h5.png', () => sendDrawing(drawWings()))

  service.storage.get('/*', (call) => {
    // Keys are stored without the leading slash that the path has.
    const file = files.get(call.path.slice(1))
    if (!file) return refuse(404, 'NoSuchKey')
    // A still of a video.
    if (call.text('x-oss-process')) return sendPhoto(drawCover(call.path))
    return sendFile(file, call.headers.get('range'))
  })
})
