// The steps to another password, phone or e-mail address. Each replaces the one before it.
import { defineComponent, h, type Component } from 'vue'
import { CodeType } from '@/composables/useSendCode'
import * as paths from '@/core/navigation/paths'
import CodeStep from './CodeStep.vue'
import type { ContactKind } from './contacts'
import CurrentContact from './CurrentContact.vue'
import NewContact from './NewContact.vue'

export { default as modificationPassword } from './ModificationPassword.vue'
export { default as setPassword } from './SetPassword.vue'

const step = (name: string, content: Component, props: object) =>
  defineComponent({ name, setup: () => () => h(content, props) })
const currentContact = (name: string, kind: ContactKind) => step(name, CurrentContact, { kind })
const newContact = (name: string, kind: ContactKind) => step(name, NewContact, { kind })
const codeStep = (name: string, type: CodeType, next: string, kind?: ContactKind) =>
  step(name, CodeStep, { type, next, kind })

const { NewPassword, CurrentContact: Current, NewContact: New } = CodeType

export const modificationPasswordCode = codeStep('modificationPasswordCode', NewPassword, paths.SetPassword)

export const modificationPhone = currentContact('modificationPhone', 'phone')
export const modificationPhoneCode = codeStep('modificationPhoneCode', Current, paths.SetPhone, 'phone')
export const setPhone = newContact('setPhone', 'phone')
export const setPhoneCode = codeStep('setPhoneCode', New, paths.Setting, 'phone')

export const modificationEmail = currentContact('modificationEmail', 'email')
export const modificationEmailCode = codeStep('modificationEmailCode', Current, paths.SetEmail, 'email')
export const setEmail = newContact('setEmail', 'email')
export const setEmailCode = codeStep('setEmailCode', New, paths.Setting, 'email')
