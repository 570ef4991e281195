import { endpoints } from '@/core/config/endpoints';

import { RequestError, requestText } from './requestJson';

/** The `ClientLogoConfig` of an organisation as JSON text, from the maker's service. An empty answer rejects. */
export async function getLogoConfigRequest(
  body: { url: string } | { dbPointer: string },
  signal?: AbortSignal,
) {
  const url = endpoints.getExternalApiUrl();
  const text = await requestText(url, { method: 'POST', body, signal });
  if (!text) throw new RequestError('unreadable', undefined, url);
  return text;
}
