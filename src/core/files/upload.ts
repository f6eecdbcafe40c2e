// Files go from the page straight to the object storage. The service signs a policy for each upload and
// answers the storage host, whose reply therefore reads like one of the service's own.
import { addBackStep } from '@/core/navigation/backSteps'
import { showLoading, toast } from '@/core/page/feedback'
import { httpGet } from '@/core/service/http'
import { abortFor, request } from '@/core/service/request'
import { type ApiEnvelope, keepQuiet, needsNoWord } from '@/core/service/results'
import { makeRandomId } from '@/core/texts/ids'
import { t } from '@/i18n'
import { isMissingFile } from '@/platform/ownFiles'
import { settings } from '@/platform/settings'

interface UploadPolicy {
  /** Prefix of the object's key. */
  dir: string
  policy: string
  accessid: string
  callback: string
  signature: string
  /** Where the form goes. */
  host: string
}

export interface StoredFile {
  /** Key in the bucket: what the service's other calls take. */
  fileName: string
  /** Address for showing or opening the file. */
  uploadUrl: string
  /** The user's own name for it; a converted picture ends in ".jpg". */
  localName: string
}

/** Returns why a file is refused, if it is. */
type Check = (file: File) => string | undefined

interface UploadRules {
  /** The service call that signs the policy. */
  policy: string
  policyParams?: object
  /** What the object is called: at random unless it keeps the file's name, with the time behind it. */
  keepsName?: boolean
  checks?: Check[]
  /** Turns the pictures of iPhones into JPEG; `heicFailed` says when that didn't work. */
  heicFailed?: () => string
  /** Encodes pictures of at least this many bytes anew. */
  compressFrom?: number
  /** This storage callback tells success by the address alone, not by the code. */
  anyCode?: boolean
  /** Sends the file's name in the form's `name` and shows no loading toast. */
  isAnnouncement?: boolean
}

const MB = 1024 * 1024

/** Systems disagree about the type of these files, and some know none. */
const isHeic = ({ type, name }: File) => /^image\/hei[cf]$/.test(type) || (!type && /\.heic$/i.test(name))

const isImage: Check = (file) =>
  file.type.includes('image') || isHeic(file) ? undefined : t('app.imagefilesonly')
const isVideo: Check = (file) => (file.type.includes('video') ? undefined : t('app.videofilesonly'))
const under =
  (limitMb: number, refusal: () => string): Check =>
  (file) =>
    file.size < limitMb * MB ? undefined : refusal()
const named =
  (pattern: RegExp, refusal: () => string): Check =>
  (file) =>
    pattern.test(file.name) ? undefined : refusal()
const typed =
  (pattern: RegExp, refusal: () => string): Check =>
  (file) =>
    pattern.test(file.type) ? undefined : refusal()

const postFile = { policy: '/v2/user/helpFeedback/postFile' }
const announcementFile = { policy: '/v2/operation/communityAnnounce/postFile' }
const inlineFile = { ...announcementFile, policyParams: { type: 1 }, anyCode: true }
const userFile = { policy: '/v2/operation/enterpriseUser/postFile', compressFrom: 0 }
const seminarFile = { policy: '/v2/operation/seminar/postFile' }
const taskFile = { policy: '/v2/user/learning/diyTaskPostFile', keepsName: true }

const picture20 = [isImage, under(20, () => t('app.image_less_than_10'))]
const video20 = [isVideo, under(20, () => t('app.video_less_than'))]
const attachment = (limitMb: number) => [under(limitMb, () => `上传附件不能大于${limitMb}M`)]
const heicFailed = () => t('app.hEICconversionfailed')

const PROFILES = {
  // Posts
  postPicture: { ...postFile, checks: picture20, heicFailed, compressFrom: 0 },
  postVideo: { ...postFile, checks: video20 },
  inlinePicture: { ...inlineFile, heicFailed, compressFrom: 0 },
  inlineVideo: inlineFile,
  editorPicture: { ...inlineFile, heicFailed: () => 'HEIC格式转换失败', compressFrom: 0 },
  editorVideo: inlineFile,
  /** Answers to themes and the posts of a team. */
  themePicture: { ...postFile, checks: picture20, compressFrom: 0 },
  themeVideo: { ...postFile, checks: video20 },

  // Homework, tools and seminars
  toolTaskFile: { ...taskFile, checks: attachment(300) },
  textTaskFile: { ...taskFile, checks: attachment(10) },
  videoTaskFile: { ...taskFile, checks: attachment(300) },
  documentTaskFile: { ...taskFile, checks: attachment(2) },
  teamCaseFile: { ...taskFile, checks: attachment(10) },
  subDiscussionMinutes: { ...seminarFile, checks: picture20, heicFailed, compressFrom: 10 * MB },
  caseGroupMinutes: { ...seminarFile, keepsName: true, checks: [under(10, () => '上传文件不能大于10M')] },
  lessonMaterial: {
    policy: '/v2/user/learning/userFileCollectPost',
    checks: [under(10, () => t('app.maxfilesizeMB'))],
  },

  // Covers and avatars
  planCover: {
    policy: '/v2/c/topic/discussToolPostFile',
    checks: [under(5, () => t('app.image_less_than_5'))],
    compressFrom: 0,
  },
  caseCover: { ...userFile, heicFailed, checks: [under(20, () => t('app.maximagesizeMB'))] },
  groupAvatar: {
    policy: '/v2/operation/community/postFile',
    checks: [under(20, () => t('app.image_less_than_10'))],
    compressFrom: 0,
  },
  signUpAvatar: { ...userFile, checks: [under(5, () => t('app.image_less_than_5'))] },
  campAvatar: { ...userFile, checks: [under(10, () => t('app.maxfilesizeMB'))] },
  profileAvatar: {
    ...userFile,
    checks: [
      typed(
        /\/(jpe?g|png|heif|raw|proraw|tiff)$/i,
        () => '请上传JPG、JPEG、PNG、HEIF、RAW、ProRAW、TIFF格式的图片',
      ),
      under(5, () => t('app.image_less_than_5')),
    ],
  },
  mentorAvatar: {
    policy: userFile.policy,
    checks: [
      named(/\.(jpe?g|png|webp)$/i, () => t('app.mentorAvatarImageFormats')),
      (file) => (file.size <= 5 * MB ? undefined : t('app.image_less_than_5')),
    ],
  },

  announcementPicture: {
    ...announcementFile,
    checks: [under(2, () => t('app.image_less_than_2'))],
    heicFailed,
    isAnnouncement: true,
  },
} satisfies Record<string, UploadRules>

/** What is uploaded, and where: decides policy, limits, preparation and name. */
export type UploadProfile = keyof typeof PROFILES

/** A failure with a text of its own. */
class UploadError extends Error {}

async function prepare(file: File, rules: UploadRules): Promise<File> {
  let picture = file
  if (rules.heicFailed && isHeic(file)) {
    const { convertHeic } = await import('./images')
    picture = await convertHeic(file).catch((error) => {
      throw isMissingFile(error) ? error : new UploadError(rules.heicFailed!())
    })
  }
  if (rules.compressFrom === undefined || file.size < rules.compressFrom) return picture
  const { compressImageFile } = await import('./images')
  return compressImageFile(picture)
}

/** The storage host takes the fields in this order only, the file last. */
function buildForm(file: File, policy: UploadPolicy, rules: UploadRules): FormData {
  const dot = file.name.indexOf('.')
  const extension = dot < 0 ? '' : file.name.slice(dot)
  const objectName = rules.keepsName
    ? `${file.name.split('.')[0]}${Date.now()}${extension}`
    : makeRandomId(32) + extension
  const form = new FormData()
  form.append('name', rules.isAnnouncement ? file.name : rules.keepsName ? objectName : makeRandomId(32))
  form.append('key', policy.dir + objectName)
  form.append('policy', policy.policy)
  form.append('OSSAccessKeyId', policy.accessid)
  form.append('callback', policy.callback)
  form.append('success_action_status', '200')
  form.append('signature', policy.signature)
  form.append('file', file)
  return form
}

const STALL_MS = 60_000

/** Posts the form; gives up when nothing has moved for a minute, however long the whole may take. */
async function postForm(
  host: string,
  form: FormData,
  controller: AbortController,
  onPart: (part: number) => void,
) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const keepAlive = () => {
    clearTimeout(timer)
    timer = setTimeout(() => abortFor(new Error('The storage host does not answer'), controller), STALL_MS)
  }
  keepAlive()
  try {
    return await request<ApiEnvelope<Omit<StoredFile, 'localName'>> | undefined>({
      method: 'post',
      url: host,
      data: form,
      signal: controller.signal,
      onUpload: (part) => {
        keepAlive()
        onPart(part)
      },
    })
  } finally {
    clearTimeout(timer)
  }
}

const LONG_UPLOAD_MS = 1000

/** The loading toast; on a long upload it counts. */
function showUploading() {
  const text = t('app.loading_2')
  const startedAt = Date.now()
  let close = showLoading(text)
  return {
    close: () => close(),
    count(part: number) {
      if (Date.now() - startedAt > LONG_UPLOAD_MS) close = showLoading(`${text} ${Math.round(part * 100)}%`)
    },
  }
}

async function send(
  file: File,
  rules: UploadRules,
  controller: AbortController,
  onPart: (part: number) => void,
): Promise<StoredFile> {
  const prepared = await prepare(file, rules)
  // Asking now would cut off the policy request of a later upload.
  if (controller.signal.aborted) throw controller.signal.reason
  const policy = await httpGet<UploadPolicy>(rules.policy, rules.policyParams)
  if (!policy) throw new Error('Nobody says where to put the file')
  const reply = await postForm(policy.host, buildForm(prepared, policy, rules), controller, onPart)
  const isAccepted = rules.anyCode || Number(reply?.code) === 10001
  if (!isAccepted || !reply?.data?.uploadUrl) throw reply
  const { fileName, uploadUrl } = reply.data
  return { fileName, uploadUrl, localName: prepared.name }
}

/**
 * Uploads one file. Tells the user when the file is refused or the upload fails, and then resolves with
 * nothing. Taps are blocked while it runs; the back gesture ends it. `onPart` hears which part has gone out,
 * from 0 to 1.
 */
export async function uploadFile(
  file: File,
  profile: UploadProfile,
  onPart?: (part: number) => void,
): Promise<StoredFile | undefined> {
  const rules: UploadRules = PROFILES[profile]
  for (const check of rules.checks ?? []) {
    const refusal = check(file)
    if (refusal) {
      toast(refusal)
      return undefined
    }
  }

  const loading = rules.isAnnouncement ? undefined : showUploading()
  const controller = new AbortController()
  const { signal } = controller
  const aborted = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason))
  })
  function cancel() {
    abortFor('cancel', controller)
    giveUpStep?.()
  }
  const giveUpStep = loading && addBackStep({ close: cancel })
  const count = (part: number) => {
    loading?.count(part)
    onPart?.(part)
  }
  let failure = ''
  try {
    return await Promise.race([aborted, send(file, rules, controller, count)])
  } catch (error) {
    keepQuiet(error)
    if (!needsNoWord(error)) failure = error instanceof UploadError ? error.message : t('app.failed')
    return undefined
  } finally {
    loading?.close()
    giveUpStep?.()
    toast(failure)
  }
}

/** The picture that the storage host takes from a video at its tenth second. */
export function videoPoster(fileName: string): string {
  return `${settings.STORAGE_PUBLIC_BASE_URL}${fileName}?x-oss-process=video/snapshot,t_10000,m_fast,w_800,f_png`
}
