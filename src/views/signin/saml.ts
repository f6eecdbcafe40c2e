import { escapeHtml } from '@/core/texts/escape'
import { makeRandomId } from '@/core/texts/ids'
import { settings } from '@/platform/settings'

/**
 * The question to a firm's identity provider who the user is. `returnAddress` stands in it as the page
 * received it: the open API decodes it.
 */
export function samlRequest(destination: string, returnAddress: string): string {
  const consumer = `${settings.OPENAPI_BASE_URL}/user_sso_saml?refresh_url=${returnAddress}`
  const attributes = {
    'xmlns:saml2p': 'urn:oasis:names:tc:SAML:2.0:protocol',
    AssertionConsumerServiceURL: consumer,
    Destination: destination,
    ID: `saml-${makeRandomId(26)}`,
    IssueInstant: new Date().toISOString().replace(/\.\d+/, ''),
    ProtocolBinding: 'urn:oasis:names:tc:SAML:2.0:bindings:HTTP-Redirect',
    Version: '2.0',
  }
  const text = Object.entries(attributes)
    .map(([name, value]) => ` ${name}="${escapeHtml(value)}"`)
    .join('')
  return (
    '<?xml version="1.0" encoding="UTF-8"?>' +
    `<saml2p:AuthnRequest${text}>` +
    '<saml2:Issuer xmlns:saml2="urn:oasis:names:tc:SAML:2.0:assertion">QVX</saml2:Issuer>' +
    '</saml2p:AuthnRequest>'
  )
}
