import { AppConfig } from '@/core/AppConfig';
import { activityPath } from '@/core/base/activityPaths';
import { isObject } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { decryptVisits } from '@/core/offline/visitsElsewhere';
import { OfflineStore } from '@/core/OfflineStore';
import { ActivityTypes } from '@/core/tables/activityTypes';

import type { VideoDetailsJson } from './model/InteractiveVideoModel';

/** With the earlier usage decrypted; offline, the stored details. An empty answer is a failure. */
export async function getVideoActivityDetails(
  activityId: number,
  isHostedModule?: boolean,
  moduleId?: number,
  signal?: AbortSignal,
): Promise<VideoDetailsJson> {
  const path = activityPath(ActivityTypes.VIDEO, activityId, { isHostedModule, moduleId });
  const url = AppConfig.getApiUrl(path);
  const answer = await requestJson<VideoDetailsJson>(url, {
    signal,
    isOfflineEnabled: true,
    failSilentlyOffline: true,
  });
  if (!isObject(answer)) throw new RequestError('unreadable', { status: 200 }, url);
  const usage = decryptVisits(answer.learnerUsageAnalytics);
  return { ...answer, usageAnalytics: usage, learnerUsageAnalytics: usage };
}

export interface InteractiveVideoResponseBody {
  interactiveVideoId: number;
  /** The JSON text of every answer to the question, the right one last. */
  userResponseMetadata: string;
  userId: number;
  questionId: number;
  correctOption: number;
}

export type RightAnswer = Omit<InteractiveVideoResponseBody, 'userId'>;

/** Takes a right answer to the server, now or later. */
export async function updateVideoInteractiveUserResponse(answer: RightAnswer) {
  const user = AppConfig.getAppUser();
  if (!user) return;
  const { dbPointer, userName, userId } = user;
  await OfflineStore.deliverWork({
    dbPointer,
    userName,
    serviceUrl: AppConfig.getApiUrl('api/activity/submitInteractiveVideoResponse'),
    callType: 'POST',
    dataToSave: JSON.stringify({ ...answer, userId } satisfies InteractiveVideoResponseBody),
  });
}
