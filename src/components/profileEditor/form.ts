// The profile as the editor holds it, and the rules for its texts.
import { cutText } from '@/core/texts/cut'
import { displayWidth } from '@/core/texts/width'
import { t } from '@/i18n'
import { isFeishu } from '@/platform/host'
import { settings } from '@/platform/settings'
import type { UserRecord } from '@/platform/userRecord'
import type { AddressRecord, ProfileForm, ProfileRecord } from './api'

/**
 * Null and undefined become an empty string, while 0 stays "0".
 */
const text = (value: unknown) => String(value ?? '')

/**
 * Without arguments this gives the blank form. `avatar` stays empty although the record has one:
 * the record holds an address, the form the storage name of a new upload. Names are cut on loading
 * already, so a save sends the cut ones. An education of "3" becomes 3; null, 0 or text that is no
 * number becomes ''.
 */
export function fillForm(info: ProfileRecord = {}, address: AddressRecord = {}): ProfileForm {
  return {
    avatar: '',
    username: lengthVerification(text(info.username)),
    realname: lengthVerification(text(info.realname)),
    birthday: text(info.birthday),
    education: Number(info.education) || '',
    industry: text(info.industry),
    company: text(info.enterpriseCompany?.name),
    companyId: text(info.enterpriseCompany?.companyId),
    department: text(info.department),
    position: text(info.position),
    signature: text(info.signature),
    introduce: text(info.introduce),
    userAddressId: '',
    name: text(address.name),
    phone: text(address.phone),
    provinceCode: text(address.provinceCode),
    cityCode: text(address.cityCode),
    areaCode: text(address.areaCode),
    cityDetail: text(address.cityDetail),
    addressDetail: text(address.addressDetail),
  }
}

export const degreeList = () => [
  { value: 1, text: t('app.others') },
  { value: 2, text: t('app.junior_college') },
  { value: 3, text: t('app.bachelor') },
  { value: 4, text: t('app.master') },
  { value: 5, text: t('app.phd') },
]

/** Some tenants and Feishu keep the profile short. */
export function visibleParts({ enterpriseId = '' }: UserRecord) {
  const { DEMORA_ENTERPRISE_ID, DEMORA_POLVANE_ENTERPRISE_ID, PERSONAL_TENANT_ID } = settings
  const profileExtraVisible =
    !isFeishu() && ![DEMORA_ENTERPRISE_ID, DEMORA_POLVANE_ENTERPRISE_ID].includes(enterpriseId)
  // `hasCompany` is never true without the extra parts. `save` in `useProfile` also reads
  // `profileExtraVisible`, to leave out an address that is hidden.
  return { profileExtraVisible, hasCompany: profileExtraVisible && enterpriseId !== PERSONAL_TENANT_ID }
}

/**
 * Typing stops once a name is wider than 19, so it ends at 20, or at 21 if the last character is
 * wide. Saving takes 20 and refuses 21.
 */
const TYPED_WIDTH = 19
const SAVED_WIDTH = 20

/** Cuts a name behind the character with which it becomes too wide. */
export function lengthVerification(name: string): string {
  let width = 0
  for (let i = 0; i < name.length; i++) {
    // Works on UTF-16 units: one above 127 counts 2, as does "^", so an emoji of two units counts
    // 4.
    width += name.charCodeAt(i) > 127 || name[i] === '^' ? 2 : 1
    if (width > TYPED_WIDTH) return cutText(name, i + 1)
  }
  return name
}

/** Why the names can't be saved, if they can't. */
export function nameRefusal({ username, realname }: ProfileForm): string | undefined {
  // Only the nickname is required; an empty real name passes.
  if (!username.trim()) return t('app.please_fill_in_your_nickname')
  if (displayWidth(username) > SAVED_WIDTH) return '昵称超长'
  if (displayWidth(realname) > SAVED_WIDTH) return '真实姓名超长'
  return undefined
}

/** An address has all of these or none. */
const ADDRESS_FIELDS = ['name', 'phone', 'cityDetail', 'addressDetail'] as const

export function addressState(form: ProfileForm): 'empty' | 'partial' | 'complete' {
  // Counts the blank fields: 0 is complete, 4 is empty, and a missing phone alone gives 1, so
  // partial. The area codes don't count.
  const count = ADDRESS_FIELDS.filter((field) => !form[field].trim()).length
  return count === 0 ? 'complete' : count === ADDRESS_FIELDS.length ? 'empty' : 'partial'
}
