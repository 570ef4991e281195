import { AppConfig } from '@/core/AppConfig';
import { fetchWithin } from '@/core/base/fetchWithin';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { buildSettings } from '@/core/state/buildSettings';

export type Meeting =
  { state: 'REDIRECTING'; address: string } | { state: 'NO_ACCESS' | 'NOT_STARTED' | 'FAILED' };

const NOT_STARTED_CODE = 'JS_Common_301';
const TIME_LIMIT_MS = 20_000;

/** Where a classroom session meets, or why the learner can't go there. It never rejects. */
export async function findMeeting(sessionId: string): Promise<Meeting> {
  try {
    const link = await fetchConferenceLink(sessionId);
    if (!link) return { state: 'NO_ACCESS' };
    const address = await followLink(link);
    return address ? { state: 'REDIRECTING', address } : { state: 'FAILED' };
  } catch (error) {
    const isEarly = error instanceof RequestError && error.answer.errorCode === NOT_STARTED_CODE;
    return { state: isEarly ? 'NOT_STARTED' : 'FAILED' };
  }
}

function fetchConferenceLink(sessionId: string) {
  const path = `api/live/sessions/1/${encodeURIComponent(sessionId)}/link`;
  return requestJson<string | null | undefined>(
    AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.LIVE_SERVICE, path),
  );
}

/** The link is another firm's, and is asked without the app's headers. */
async function followLink(link: string) {
  const { ok, url } = await fetchWithin(TIME_LIMIT_MS, link);
  if (!ok) return undefined;
  // One service takes the app for an old browser, and names the meeting on the page that says so.
  const isRefusal = url.startsWith(`${buildSettings.MEET_URL}/unsupported`);
  return isRefusal ? url.split('&ref=')[1] : url;
}
