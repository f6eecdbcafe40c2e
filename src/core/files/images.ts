// Preparing pictures for their upload. Loaded with the first picture that needs it.
import { withinTime } from '@/platform/host'

const QUALITY = 0.2
const CONVERSION_TIMEOUT_MS = 60_000

const baseName = (name: string) => name.split('.')[0]!

/** Makes a JPEG of an iPhone's picture, which few browsers can show. */
export async function convertHeic(file: File): Promise<File> {
  const { heicTo } = await import('heic-to/csp')
  const picture = await withinTime(heicTo({ blob: file, type: 'image/jpeg' }), CONVERSION_TIMEOUT_MS)
  if (!picture) throw new Error('The conversion did not end')
  return new File([picture], `${baseName(file.name)}.jpg`, { type: 'image/jpeg' })
}

/** Encodes a picture anew: natural size, same name, low quality. Rejects what is no readable picture. */
export async function compressImageFile(file: File): Promise<File> {
  const image = new Image()
  image.src = URL.createObjectURL(file)
  try {
    await image.decode()
    // A canvas would keep only the first frame of an animation.
    if (file.type === 'image/gif') return file
    const canvas = document.createElement('canvas')
    canvas.width = image.naturalWidth
    canvas.height = image.naturalHeight
    canvas.getContext('2d')!.drawImage(image, 0, 0)
    const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, file.type, QUALITY))
    // Too large for this browser's canvas, as some phones' own photos are: it goes as it is.
    if (!picture) return file
    return new File([picture], file.name, { type: picture.type })
  } finally {
    URL.revokeObjectURL(image.src)
  }
}
