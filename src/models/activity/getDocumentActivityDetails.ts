import { AppConfig } from '@/core/AppConfig';
import { activityPath } from '@/core/base/activityPaths';
import { isObject } from '@/core/base/json';
import { RequestError, requestJson, type JsonRequestOptions } from '@/core/http/requestJson';
import { ActivityTypes } from '@/core/tables/activityTypes';

import type { DocumentActivityDetailsJson } from './DocumentActivityDetails';

/** The details of a document or of interactive content; offline, the stored ones. An empty answer is a failure. */
export async function getDocumentActivityDetails<Answer extends object = DocumentActivityDetailsJson>(
  activityId: number,
  isHostedModule?: boolean,
  moduleId?: number | string,
  options?: Pick<JsonRequestOptions, 'signal'>,
): Promise<Answer> {
  const path = activityPath(ActivityTypes.DIGITAL_WHITEBOARD, activityId, { isHostedModule, moduleId });
  const url = AppConfig.getApiUrl(path);
  const answer = await requestJson(url, { ...options, isOfflineEnabled: true, failSilentlyOffline: true });
  if (!isObject(answer)) throw new RequestError('unreadable', { status: 200 }, url);
  return answer as Answer;
}
