import { beforeEach, expect, test, vi } from 'vitest'
import { toast } from '@/core/page/feedback'
import { httpGet } from '@/core/service/http'
import { request } from '@/core/service/request'
import { convertHeic, compressImageFile } from './images'
import { uploadFile, type UploadProfile } from './upload'

vi.mock('@/core/page/feedback', () => ({ toast: vi.fn(), showLoading: vi.fn(() => closeLoading) }))
vi.mock('@/core/service/http', async (load) => ({ ...(await load<object>()), httpGet: vi.fn() }))
vi.mock('./images')
vi.mock('@/core/service/request', async (load) => ({ ...(await load<object>()), request: vi.fn() }))
vi.mock('@/core/navigation/backSteps', () => ({ addBackStep: vi.fn(() => () => {}) }))

const closeLoading = vi.fn()
const post = vi.mocked(request)
const MB = 1024 * 1024
const policy = {
  dir: 'dir/',
  policy: 'P',
  accessid: 'A',
  callback: 'C',
  signature: 'S',
  host: 'https://store',
}
const stored = { code: 10001, data: { fileName: 'key', uploadUrl: 'https://store/key' } }

function file(name: string, type: string, size = 1): File {
  const made = new File(['x'], name, { type })
  Object.defineProperty(made, 'size', { value: size })
  return made
}
const sentForm = () => [...(post.mock.lastCall![0].data as FormData)]

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(httpGet).mockResolvedValue(policy)
  vi.mocked(compressImageFile).mockImplementation(async (picture) => picture)
  post.mockResolvedValue(stored)
})

test.each(['image/heic', 'image/heif', ''])('"%s" is sent as JPEG, the form in order', async (type) => {
  vi.mocked(convertHeic).mockResolvedValue(file('IMG_1.jpg', 'image/jpeg'))
  const result = await uploadFile(file('IMG_1.HEIC', type), 'postPicture')
  expect(result).toEqual({ ...stored.data, localName: 'IMG_1.jpg' })
  expect(httpGet).toHaveBeenCalledWith('/v2/user/helpFeedback/postFile', undefined)
  expect(
    sentForm()
      .map(([name]) => name)
      .join(),
  ).toBe('name,key,policy,OSSAccessKeyId,callback,success_action_status,signature,file')
  expect(sentForm()[1]![1]).toMatch(/^dir\/\w{32}\.jpg$/)
  expect(closeLoading).toHaveBeenCalledOnce()
})

test.each<UploadProfile>(['subDiscussionMinutes', 'announcementPicture'])(
  '%s takes the photos of iPhones',
  async (profile) => {
    vi.mocked(convertHeic).mockResolvedValue(file('IMG_1.jpg', 'image/jpeg'))
    expect(await uploadFile(file('IMG_1.HEIC', 'image/heic'), profile)).toMatchObject({
      localName: 'IMG_1.jpg',
    })
  },
)

test.each<[string, UploadProfile, RegExp, RegExp]>([
  ['photo.final.jpg', 'planCover', /^\w{32}$/, /^dir\/\w{32}\.final\.jpg$/],
  ['notes', 'lessonMaterial', /^\w{32}$/, /^dir\/\w{32}$/],
  ['photo.final.jpg', 'textTaskFile', /^photo\d{13}\.final\.jpg$/, /^dir\/photo\d{13}\.final\.jpg$/],
  ['photo.jpg', 'announcementPicture', /^photo\.jpg$/, /^dir\/\w{32}\.jpg$/],
])('%s as %s', async (name, profile, formName, key) => {
  await uploadFile(file(name, 'image/jpeg'), profile)
  const form = Object.fromEntries(sentForm())
  expect(form.name).toMatch(formName)
  expect(form.key).toMatch(key)
})

test.each<[UploadProfile, string, string, number, boolean]>([
  ['postPicture', 'a.png', 'image/png', 20 * MB - 1, true],
  ['postPicture', 'a.png', 'image/png', 20 * MB, false],
  ['postPicture', 'a.mp4', 'video/mp4', 1, false],
  ['postVideo', 'a.png', 'image/png', 1, false],
  ['mentorAvatar', 'a.PNG', 'image/png', 5 * MB, true],
  ['mentorAvatar', 'a.gif', 'image/gif', 1, false],
  ['profileAvatar', 'a.webp', 'image/webp', 1, false],
  ['documentTaskFile', 'a.pdf', 'application/pdf', 2 * MB, false],
  ['lessonMaterial', 'a.zip', '', 10 * MB - 1, true],
  ['lessonMaterial', 'a.zip', '', 10 * MB, false],
])('%s of %s (%s, %i bytes) is taken: %s', async (profile, name, type, size, isTaken) => {
  expect(!!(await uploadFile(file(name, type, size), profile))).toBe(isTaken)
  expect(httpGet).toHaveBeenCalledTimes(isTaken ? 1 : 0)
})

test('minutes are compressed from 10 MB on', async () => {
  await uploadFile(file('a.png', 'image/png', 10 * MB - 1), 'subDiscussionMinutes')
  expect(compressImageFile).not.toHaveBeenCalled()
  await uploadFile(file('a.png', 'image/png', 10 * MB), 'subDiscussionMinutes')
  expect(compressImageFile).toHaveBeenCalledOnce()
})

test.each<[string, UploadProfile, () => void]>([
  [
    'a picture that nobody can read',
    'postPicture',
    () => vi.mocked(compressImageFile).mockRejectedValue(new Error()),
  ],
  ['no policy', 'postPicture', () => vi.mocked(httpGet).mockRejectedValue({ code: 500 })],
  ['a lost connection', 'postPicture', () => post.mockRejectedValue(new Error())],
  ['a refusal', 'postPicture', () => post.mockResolvedValue({ ...stored, code: 10002 })],
  ['an error without an address', 'inlinePicture', () => post.mockResolvedValue({ code: 203 })],
])('%s ends the upload and says so', async (_, profile, breakIt) => {
  breakIt()
  expect(await uploadFile(file('a.png', 'image/png'), profile)).toBeUndefined()
  expect(closeLoading).toHaveBeenCalledOnce()
  expect(toast).toHaveBeenCalledWith(expect.stringMatching(/.+/))
})

test('a document does not become a cover', async () => {
  vi.mocked(compressImageFile).mockRejectedValue(new Error())
  expect(await uploadFile(file('a.pdf', 'application/pdf'), 'planCover')).toBeUndefined()
  expect(httpGet).not.toHaveBeenCalled()
})

test('an upload that stands still for a minute fails', async () => {
  vi.useFakeTimers()
  post.mockImplementation(
    ({ signal }) =>
      new Promise((_, reject) => signal!.addEventListener('abort', () => reject(signal!.reason))),
  )
  const result = uploadFile(file('a.mp4', 'video/mp4'), 'postVideo')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await result).toBeUndefined()
  expect(toast).toHaveBeenCalledWith(expect.stringMatching(/.+/))
  vi.useRealTimers()
})
