import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';

/** Where a partner's course is found, for this learner. */
export async function getMoocUrl(moduleId: number | string, signal?: AbortSignal) {
  const url = AppConfig.getApiUrl(`api/mooc/url/${encodeURIComponent(moduleId)}`);
  const answer = await requestJson<{ redirectUrl?: string | null } | null | undefined>(url, { signal });
  if (!answer?.redirectUrl) throw new RequestError('empty', undefined, url);
  return answer.redirectUrl;
}
