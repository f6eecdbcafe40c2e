import { plainFileName } from '@/core/texts/fileName'
import { decodeSafely } from '@/core/texts/query'
import { UgcPostType } from './postKinds'
import type { AttachedFile, UgcRecord } from './types'

export interface PostFile {
  name: string
  fileUrl: string
  /** What the window is called that shows the file. */
  windowName?: string
}

/** Files of homework come as plain addresses that hold the file's name. */
function fromAddress(fileUrl: string): PostFile {
  const name = /diytaskAnswer\/([^/?#]*)/.exec(fileUrl)?.[1] ?? ''
  return { name: plainFileName(decodeSafely(name) ?? name), fileUrl }
}

const isAddress = (entry: AttachedFile | string): entry is string => typeof entry === 'string'

/** The files of a post, each with the name that its row shows. */
export function postFiles(post: UgcRecord): PostFile[] {
  const { type, finalShareFiles, finalSharePictures, finalResourcesInfo } = post
  const attached = (finalShareFiles ?? []).map(({ fileName, name, fileUrl }) => ({
    name: plainFileName(fileName || name),
    fileUrl,
    windowName: name || fileName,
  }))
  const { imagesUrl, videosUrl, filesUrl } = finalResourcesInfo?.diytask ?? {}
  const addresses = {
    [UgcPostType.LessonQuestion]: (finalSharePictures ?? []).filter(isAddress),
    [UgcPostType.Homework]: [imagesUrl, videosUrl, filesUrl].flatMap((urls) => urls ?? []),
    [UgcPostType.ToolTaskAnswer]: finalResourcesInfo?.userData?.fileUrls,
    [UgcPostType.TeamCase]: (finalSharePictures ?? []).map((entry) =>
      isAddress(entry) ? entry : entry.fileUrl,
    ),
  }[type]
  return [...attached, ...(addresses ?? []).map(fromAddress)].filter(({ fileUrl }) => fileUrl)
}

/** The pictures of a post's grid; those of a team case are files. */
export function postPictures({ type, finalSharePictures }: UgcRecord): string[] {
  if (type === UgcPostType.TeamCase) return []
  return (finalSharePictures ?? []).flatMap((entry) =>
    isAddress(entry) || !entry.fileUrl ? [] : [entry.fileUrl],
  )
}
