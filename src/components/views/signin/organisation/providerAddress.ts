import { UrlUtils } from '@/core/base/UrlUtils';
import { isOnHost } from '@/core/config/linkHosts';
import { buildSettings } from '@/core/state/buildSettings';

/** The page of a provider, told where to come back to and, on the maker's bridge, that an app is asking. */
export function providerAddress(url: string, organizationUrl: string) {
  const address = UrlUtils.checkInCompleteUrl(url) ? url + organizationUrl : url;
  return isOnHost(address, buildSettings.SSO_BRIDGE_URL) ? `${address}&q=mobile` : address;
}
