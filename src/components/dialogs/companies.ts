import { getShown } from '@/core/service/shown'

/** One of the companies that a tenant is made of. */
export interface Company {
  companyId: string
  name: string
}

/** Those that have a name. */
export async function getEnterpriseCompanyList(enterpriseUserId: string | undefined): Promise<Company[]> {
  const path = '/v2/c/homepage/getEnterpriseCompanyList'
  const companies = await getShown<(Omit<Company, 'name'> & Partial<Company>)[]>(path, { enterpriseUserId })
  return (companies ?? []).filter((company): company is Company => !!company.name)
}
