import { computed, ref } from 'vue'
import { toast } from '@/core/page/feedback'
import { httpGet } from '@/core/service/http'
import { showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import type { CountdownKey } from '@/platform/stored'
import { useCountdown } from './useCountdown'

/** Who a one-time code goes to: one of the two. */
export interface Contact {
  phone?: string
  email?: string
}

/** What a code is for. Forms that bind or register a contact use codes without a type. */
export const CodeType = {
  NewPassword: 1,
  SignIn: 2,
  CurrentContact: 3,
  NewContact: 4,
  SharedResource: 6,
  DiscussionContact: 9,
  TenantContact: 10,
} as const

export type CodeType = (typeof CodeType)[keyof typeof CodeType]

export const sendCode = (contact: Contact, type?: CodeType) =>
  type
    ? httpGet('/v2/user/account/sendCode', { ...contact, type })
    : httpGet('/v2/user/accountFeature/sendCodePro', contact)

interface SendCodeOptions {
  type?: CodeType
  contact: () => Contact
  /** What to say while there is no contact yet. */
  askText?: string
  /** What happens when no code could be sent; by default a toast says so. */
  onFail?: (error: unknown) => void
  onSent?: () => void
  /** Keeps the countdown over a reload, and `resume` goes on with it. */
  key?: CountdownKey
  resume?: boolean
  /** Refuses another try for so long after a reply. */
  restMs?: number
}

/** Asks for the kind of contact that a form takes. */
const askFor = ({ email }: Contact) =>
  t(email === undefined ? 'app.please_input_mobile_number' : 'app.please_enter_your_email')

/** Sends one-time codes and counts down until the next may be asked for. */
export function useSendCode(options: SendCodeOptions) {
  const { count, isCounting, start } = useCountdown(options)
  const isSending = ref(false)
  const hasContact = computed(() => Object.values(options.contact()).some((text) => text?.trim()))

  async function send() {
    if (isSending.value || isCounting.value) return
    const contact = options.contact()
    if (!hasContact.value) return toast(options.askText ?? askFor(contact))

    isSending.value = true
    try {
      await sendCode(contact, options.type)
      start()
      options.onSent?.()
      toast(t('app.sent'), 'success')
    } catch (error) {
      if (options.onFail) options.onFail(error)
      else showFailure(error, t('app.failed_to_send'))
    }
    setTimeout(() => (isSending.value = false), options.restMs ?? 0)
  }

  return { count, isCounting, isSending, hasContact, send }
}

export type CodeSender = ReturnType<typeof useSendCode>

/** A typed contact: an address with an at sign, else a phone number. */
export function contactOf(text: string): Contact {
  const value = text.trim()
  return value.includes('@') ? { email: value } : { phone: value }
}
