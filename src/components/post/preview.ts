/** Shows pictures over the whole screen, starting with one of them. */
export async function previewPictures(images: string[], startPosition = 0): Promise<void> {
  const [{ showImagePreview }] = await Promise.all([
    import('vant/es/image-preview'),
    import('vant/es/image-preview/style/index'),
  ])
  showImagePreview({ images, startPosition, closeable: true })
}
