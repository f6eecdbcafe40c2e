// Markup written by users and by the service. Whatever is drawn as markup passes `cleanHtml` first.
import createDOMPurify from 'dompurify'

const purifier = createDOMPurify(window)

// Mentions, annexes and citations carry their ids in these attributes.
const ID_ATTRIBUTES = ['euid', 'themeid', 'attr-annexextid', 'target']

// Set once: reading it anew with each text takes longer than cleaning most of them.
purifier.setConfig({
  USE_PROFILES: { html: true },
  ADD_ATTR: ID_ATTRIBUTES,
  FORBID_TAGS: ['style', 'form', 'input', 'button', 'textarea', 'select', 'dialog'],
  ALLOWED_URI_REGEXP: /^(?:https?:|mailto:|tel:|data:image\/|blob:|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
})
purifier.addHook('afterSanitizeAttributes', (element) => {
  if (element.getAttribute('target')) element.setAttribute('rel', 'noopener noreferrer')
  // A text stays in its place and can't cover what the application itself says.
  if (element.hasAttribute('style')) (element as HTMLElement).style.removeProperty('position')
})

// Tags without attributes that only format. A text with no others is clean as it stands.
const MORE_THAN_FORMAT =
  /<(?!\/?(?:p|br|b|strong|i|em|u|s|span|h[1-6]|ul|ol|li|blockquote|table|thead|tbody|tr|th|td)>)/i

/** Keeps formatting, pictures, web links and mention marks; drops whatever could run or steer the page. */
export function cleanHtml(html: string | null | undefined): string {
  if (!html) return ''
  if (!MORE_THAN_FORMAT.test(html)) return html
  return purifier.sanitize(html)
}

const HAS_LINES = /<(?:br|p|div|h[1-6]|ul|ol|table|blockquote|pre)\b/i

/** Texts that people typed into a plain field bring their lines without markup. */
export const keepLines = (html: string) => (HAS_LINES.test(html) ? html : html.replace(/\r?\n/g, '<br>'))

/** The markup after `change` has worked on its elements. Nothing in it loads or runs meanwhile. */
export function changeMarkup(html: string, change: (body: HTMLElement) => void): string {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  change(body)
  return body.innerHTML
}

/** The text of a piece of markup, without its tags. */
export function plainText(html: string | null | undefined): string {
  if (!html) return ''
  return new DOMParser().parseFromString(html, 'text/html').body.textContent ?? ''
}
