// What the two contacts of an account differ in on the way to a new one.
import * as paths from '@/core/navigation/paths'
import { t } from '@/i18n'

/** The query `type` of the steps to a new password: which contact proves who asks for it. */
export const ProofBy = { Phone: 1, Email: 2 } as const

export const CONTACTS = {
  phone: {
    sentTo: t('app.sent_to_mobile'),
    /** The step that says where a code is about to go. */
    current: {
      title: t('app.modify_mobile'),
      headline: t('app.for_security_we_need_to'),
      hint: t('app.tap_send_your_mobile_will'),
      next: paths.ModificationPhoneCode,
    },
    /** The form for the new one. */
    fresh: {
      title: t('app.mobile_2'),
      headline: t('app.connect_to_new_mobile'),
      hint: t('app.you_can_login_and_find_your'),
      placeholder: t('app.please_input_mobile_number'),
      emptyText: t('app.invalid_mobile_number'),
      sameText: '新手机号不可与原手机号相同',
      takenText: t('app.the_phone_number_has_been_used'),
      failedText: t('app.can_it_find_your_account'),
      changedText: t('app.succeeded_13'),
      /** Keeps it for the step that checks its code, also over a reload. */
      key: '_phone' as const,
      next: paths.SetPhoneCode,
    },
  },
  email: {
    sentTo: t('app.code_sent_to'),
    current: {
      title: t('app.modify_mail'),
      headline: t('app.email_verification'),
      hint: t('app.click_the_send_button_and'),
      next: paths.ModificationEmailCode,
    },
    fresh: {
      title: '绑定邮箱',
      headline: t('app.bind_a_new_email'),
      hint: t('app.email_can_help_you_log'),
      placeholder: t('app.please_enter_your_email'),
      emptyText: t('app.please_fill_in_your_email_address'),
      sameText: t('app.the_previous_email_cannot_be_used'),
      takenText: t('app.the_email_address_is_already_in_use'),
      failedText: t('app.we_can_it_find_this_email_address'),
      changedText: t('app.successfully_modified'),
      key: '_email' as const,
      next: paths.SetEmailCode,
    },
  },
}

export type ContactKind = keyof typeof CONTACTS

/** "138****0001"; a number that doesn't begin with eight digits stays as it is. */
export const maskPhone = (phone: string) => phone.replace(/^(\d{3})\d{4}(?=\d)/, '$1****')
