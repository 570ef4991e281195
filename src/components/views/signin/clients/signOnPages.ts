import { buildSettings } from '@/core/state/buildSettings';

// The hosts compare their queries as text: nothing in them is percent-encoded.

export const samlStartPage = (number: number) => `${buildSettings.SAML_BRIDGE_URL}/SSO/saml/init/${number}`;

export const ssoStartPage = (query: string) => `${buildSettings.SSO_BRIDGE_URL}/initsso.aspx?${query}`;

export const probationPage = (query: string) => `${buildSettings.OTP_PAGE_URL}/bimevimotp.html?${query}`;

/** A page on the SSO host of a client that has one of its own. */
export const clientPage = (path: string) =>
  `${buildSettings.CLIENT_SSO_URL}/${path}?where=${buildSettings.CLIENT_TENANT_URL}`;
