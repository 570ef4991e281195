import { AppConfig } from '@/core/AppConfig';
import { activityPath } from '@/core/base/activityPaths';
import { readObject } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { ActivityTypes } from '@/core/tables/activityTypes';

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
  moduleId?: number,
  signal?: AbortSignal,
): Promise<YoutubeDetails | null> {
  const path = activityPath(ActivityTypes.YOUTUBE_VIDEO, activityId, { isHostedModule, moduleId });
  const address = AppConfig.getApiUrl(path);
  const answer = await requestJson<Answer | null | undefined>(address, { signal });
  if (answer === undefined) throw new RequestError('unreadable', { status: 200 }, address);

  const videoId = readObject(answer?.metaInformation)?.videoId;
  return answer && typeof videoId === 'string' && videoId
    ? { videoId, analyticsId: answer.analyticsId }
    : null;
}
