// Marks in texts. A citation becomes an icon, whose tap shows it in a bubble; an annex mark leads to a short
// article of its own, the name of a person or a theme to their screen.
import { showBubble } from '@/components/page/bubble'
import { MENTION } from '@/components/post/mentions'
import { changeMarkup } from '@/core/texts/html'
import { t } from '@/i18n'
import './textMarks.css'

function drawCitation(mark: Element): void {
  const icon = document.createElement('i')
  icon.className = 'iconfont iconxinxijieshi_tishi1 annotation'
  const button = document.createElement('button')
  button.type = 'button'
  button.className = 'citationBox'
  button.setAttribute('aria-label', t('app.details3'))
  button.dataset.citation = mark.textContent ?? ''
  button.append(icon)

  // It keeps to the sign before it, so that it starts no line.
  const text = mark.previousSibling
  const last = text instanceof Text && /\S$/u.exec(text.data)
  if (!last) return mark.replaceWith(button)
  const end = document.createElement('span')
  end.className = 'citationEnd'
  end.append(text.splitText(last.index), button)
  mark.replaceWith(end)
}

const ROLES = { '.annexCode': 'button', [MENTION]: 'link' }

/** Makes buttons and links of the marks in a cleaned text. */
export function drawMarks(html: string): string {
  if (!/class="[^"]*\b(citation2?|annexCode|qvx_mention_\w+)\b/.test(html)) return html
  return changeMarkup(html, (body) => {
    body.querySelectorAll('.citation, .citation2').forEach(drawCitation)
    for (const [marks, role] of Object.entries(ROLES)) {
      for (const mark of body.querySelectorAll(marks)) {
        mark.setAttribute('role', role)
        mark.setAttribute('tabindex', '0')
      }
    }
  })
}

/** Shows the text of a citation until the reader does something else. */
export const showCitation = (icon: HTMLElement) => showBubble(icon, icon.dataset.citation ?? '')
