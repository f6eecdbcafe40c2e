import { expect, test } from 'vitest'
import { samlRequest } from './saml'

test('asks the identity provider in well-formed XML, the return address as it came', () => {
  const returnAddress = 'https%3A%2F%2Fapp.example.com%2F%3Fa%3D1%26enterpriseId%3D7&x="<'
  const read = () => {
    const xml = new DOMParser().parseFromString(
      samlRequest('https://idp.example.com/sso?a&b', returnAddress),
      'text/xml',
    )
    return xml.documentElement
  }
  const request = read()
  const value = (name: string) => request.getAttribute(name)

  expect([request.nodeName, request.namespaceURI]).toEqual([
    'saml2p:AuthnRequest',
    'urn:oasis:names:tc:SAML:2.0:protocol',
  ])
  expect(value('AssertionConsumerServiceURL')).toBe(`/openapi/user_sso_saml?refresh_url=${returnAddress}`)
  expect(value('Destination')).toBe('https://idp.example.com/sso?a&b')
  expect(value('ID')).toMatch(/^saml-a\w{25}$/)
  expect(value('ID')).not.toBe(read().getAttribute('ID'))
  expect(value('IssueInstant')).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\dZ$/)
  expect(request.firstElementChild!.textContent).toBe('QVX')
})
