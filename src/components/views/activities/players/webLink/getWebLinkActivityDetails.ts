import { AppConfig } from '@/core/AppConfig';
import { activityPath } from '@/core/base/activityPaths';
import { readObject } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { ActivityTypes } from '@/core/tables/activityTypes';

export interface WebLinkDetails {
  name: string;
  /** As the author entered it, with its placeholders. */
  url: string;
  isCompleted: boolean;
  analyticsId: number;
}

interface Answer {
  name?: string;
  metaInformation?: string;
  isCompleted?: boolean;
  analyticsId: number;
}

export async function getWebLinkActivityDetails(
  activityId: number,
  isHostedModule: boolean,
  moduleId?: number,
  signal?: AbortSignal,
): Promise<WebLinkDetails> {
  const path = activityPath(ActivityTypes.WEBLINK, activityId, { isHostedModule, moduleId });
  const address = AppConfig.getApiUrl(path);
  const answer = await requestJson<Answer | undefined>(address, { signal });
  if (!answer) throw new RequestError('unreadable', { status: 200 }, address);

  const url = readObject(answer.metaInformation)?.url;
  return {
    name: answer.name ?? '',
    url: typeof url === 'string' ? url.trim() : '',
    isCompleted: answer.isCompleted === true,
    analyticsId: answer.analyticsId,
  };
}
