import { AppConfig } from '@/core/AppConfig';
import { type JsonRequestOptions, requestJson } from '@/core/http/requestJson';

/** The user's way into the events site, if they have one. It is kept for the side menu. */
export async function getLiveEventsUrl(options?: JsonRequestOptions) {
  const answer = await requestJson<{ url?: string } | undefined>(
    AppConfig.getApiUrl('api/module/getLiveEventsUrl'),
    options,
  );
  if (answer?.url) AppConfig.setLiveEventsUrl(answer.url);
  return answer?.url;
}
