import { AppConfig } from '@/core/AppConfig';
import { readObject } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';

export interface YoutubeDetails {
  videoId: string;
  analyticsId: number;
}

interface Answer {
  metaInformation?: string;
  analyticsId: number;
}

/** Null where the server says so, or names no video. An answer without any text is a failure. */
export async function getYoutubeActivityDetails(
  activityId: number,
  isHostedModule: boolean,
  moduleId = 0,
  signal?: AbortSignal,
): Promise<YoutubeDetails | null> {
  const inModule = `isHostedModule=${isHostedModule}&moduleId=${encodeURIComponent(moduleId)}`;
  const address = AppConfig.getApiUrl(
    `api/activity/getActivityById/${encodeURIComponent(activityId)}/false?${inModule}`,
  );
  const answer = await requestJson<Answer | null | undefined>(address, { signal });
  if (answer === undefined) throw new RequestError('unreadable', { status: 200 }, address);

  const videoId = readObject(answer?.metaInformation)?.videoId;
  return answer && typeof videoId === 'string' && videoId
    ? { videoId, analyticsId: answer.analyticsId }
    : null;
}
