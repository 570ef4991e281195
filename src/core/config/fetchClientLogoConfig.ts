import { fetchWithin } from '@/core/base/fetchWithin';
import { isObject } from '@/core/base/json';

import { AppSwitchConfig, type ClientLogoConfig } from './AppSwitchConfig';

const TIME_LIMIT_MS = 10_000;

/** Any answer in JSON counts, whatever its status. Rejects when there is none. */
export async function fetchClientLogoConfig(webAddress: string): Promise<ClientLogoConfig> {
  const url = webAddress.replace(webAddress.includes('#!/') ? '#!/' : '#!', '');
  const response = await fetchWithin(TIME_LIMIT_MS, AppSwitchConfig.getExternalApiUrl(), {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-type': 'application/json;charset=UTF-8' },
    body: JSON.stringify({ url }),
  });
  const answer: unknown = await response.json();
  return isObject(answer) ? answer : {};
}
