import { copyText } from '@/core/links/share'
import { toast } from '@/core/page/feedback'
import { keepLines, linkify } from '@/core/texts/html'

/** The text of an announcement as markup: its lines, and links of the web addresses in it. */
export const announcementHtml = (content = '') => linkify(keepLines(content))

/** Links in announcements are copied: many of them open only in a browser. For `<RichText @link>`. */
export async function copyLinkAddress(address: string, event: Event): Promise<void> {
  event.preventDefault()
  if (!(await copyText(address, '链接已复制到剪切板，请打开浏览器进入'))) toast('复制失败')
}
