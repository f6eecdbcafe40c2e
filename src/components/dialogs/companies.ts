import { httpGet } from '@/core/service/http'

/** One of the companies that a tenant is made of. */
export interface Company {
  companyId: string
  name: string
}

export const getEnterpriseCompanyList = (enterpriseUserId: string | undefined) =>
  httpGet<Company[]>('/v2/c/homepage/getEnterpriseCompanyList', { enterpriseUserId })
