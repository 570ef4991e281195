import { AppConfig } from '@/core/AppConfig';
import { isObject } from '@/core/base/json';
import { RequestError, requestJson, type JsonRequestOptions } from '@/core/http/requestJson';

import type { DocumentActivityDetailsJson } from './DocumentActivityDetails';

/** Stored answers are found by their exact address: the download and the players all build it here. */
export const documentDetailsPath = (
  activityId: number,
  isHostedModule = false,
  moduleId: number | string = 0,
) =>
  `api/activity/getDocumentActivityDetails/${activityId}/false/true` +
  `?isHostedModule=${isHostedModule}&moduleId=${encodeURIComponent(moduleId)}`;

/** The details of a document or of interactive content; offline, the stored ones. An empty answer is a failure. */
export async function getDocumentActivityDetails<Answer extends object = DocumentActivityDetailsJson>(
  activityId: number,
  isHostedModule?: boolean,
  moduleId?: number | string,
  options?: Pick<JsonRequestOptions, 'signal'>,
): Promise<Answer> {
  const url = AppConfig.getApiUrl(documentDetailsPath(activityId, isHostedModule, moduleId));
  const answer = await requestJson(url, { ...options, isOfflineEnabled: true, failSilentlyOffline: true });
  if (!isObject(answer)) throw new RequestError('unreadable', { status: 200 }, url);
  return answer as Answer;
}
