import { httpGet, httpPost } from '@/core/service/http'

/** The user's own profile; what was never filled in is missing or null. */
export interface ProfileRecord {
  username?: string | null
  realname?: string | null
  birthday?: string | null
  /** A level of `degreeList`. */
  education?: number | string | null
  industry?: string | null
  enterpriseCompany?: { companyId?: string | null; name?: string | null } | null
  /** The company as people of no company's tenant write it. */
  company?: string | null
  /** The tenant's name */
  enterpriseName?: string | null
  department?: string | null
  position?: string | null
  signature?: string | null
  introduce?: string | null
  /** Address of the picture. */
  avatar?: string | null
  /** 1: male; 2: female. */
  sex?: number | string | null
}

/** Where parcels for the user go. */
export interface AddressRecord {
  name?: string | null
  phone?: string | null
  provinceCode?: string | null
  cityCode?: string | null
  areaCode?: string | null
  /** The names of province, city and district. */
  cityDetail?: string | null
  addressDetail?: string | null
}

/** Both calls that save take the whole form. */
export interface ProfileForm {
  /** Name in the storage of a picture uploaded just now; what is empty isn't sent, and the old one stays. */
  avatar: string
  username: string
  realname: string
  birthday: string
  /** A level of `degreeList`. */
  education: number | ''
  industry: string
  company: string
  companyId: string
  department: string
  position: string
  signature: string
  introduce: string
  userAddressId: string
  name: string
  phone: string
  provinceCode: string
  cityCode: string
  areaCode: string
  cityDetail: string
  addressDetail: string
}

export const getMyInfo = () => httpGet<ProfileRecord>('/v2/c/myInfo/getMyInfo')
export const updateMyInfo = (form: ProfileForm & { sex: string }) =>
  httpPost('/v2/c/myInfo/updateMyInfo', form)

export const getUserAddress = () => httpGet<AddressRecord[]>('/v2/c/homepage/getUserAddress')
export const saveUserAddress = (form: ProfileForm) => httpPost('/v2/c/homepage/saveUserAddress', form)
