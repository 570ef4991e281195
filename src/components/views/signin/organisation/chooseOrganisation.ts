import { dropAccessToken } from '@/components/views/signin/engine/getAuthUrl';
import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import type { ClientLogoConfig } from '@/core/config/AppSwitchConfig';
import { getLogoConfigRequest } from '@/core/http/getLogoConfigRequest';
import { LocalStorage } from '@/core/storage/LocalStorage';

export const SCHEME = 'https://';

/** Remembers a typed address and makes its organisation the chosen one. Rejects when the maker knows none. */
export async function chooseOrganisation(typed: string, signal?: AbortSignal) {
  // A pasted address brings a scheme of its own, and often a blank.
  const text = typed.trim().replace(/^https?:\/\//i, '');
  const organizationUrl = SCHEME + text;
  void LocalStorage.setItem(LocalStorage.keys.keyOrganizationUrl, text);

  dropAccessToken();
  const answer = await getLogoConfigRequest({ url: organizationUrl }, signal);
  const logoOverride = parseObject<ClientLogoConfig>(answer);
  if (!logoOverride) throw new Error('The logo configuration is unreadable.');

  const { clientIdentifier } = logoOverride;
  // Also when it has none: the password must not go to the organisation chosen before.
  AppConfig.setOrganizationDbPointer(clientIdentifier || '');
  return { logoOverride, organizationUrl, clientIdentifier };
}
