import { digestOf } from '@/core/base/digestOf';
import { currentDbPointer, session } from '@/core/state/session';

import { batchedStatement, read, write } from './offlineDatabase';

export const UPDATE_ANALYTICS_PATH = 'api/activity/updateAnalytics';

const saveAnswer = batchedStatement(`
  INSERT OR REPLACE INTO ServiceResponses (dbPointer, userName, serviceUrl, responseText)
  SELECT value->>0, value->>1, value->>2, value->>3 FROM json_each(?) ORDER BY key`);

const findAnswer = batchedStatement<{ responseText: string | null }>(`
  SELECT responseText FROM json_each(?)
  LEFT JOIN ServiceResponses ON dbPointer = value->>0 AND userName = value->>1 AND serviceUrl = value->>2
  ORDER BY key`);

/** Keeps an answer for use offline. `body` is that of the request, if it had one. */
export async function persistDataForUser(
  userName: string,
  serviceUrl: string,
  responseText: string,
  body?: string,
): Promise<boolean> {
  // An empty answer may be a broken connection, and must not replace a good one.
  if (!responseText?.trim()) return false;
  // Every analytics save has another body and nobody reads its answer: they would only pile up.
  if (serviceUrl.split('?')[0]?.endsWith(UPDATE_ANALYTICS_PATH)) return false;
  return write(saveAnswer, currentDbPointer(), userName, storedAddress(serviceUrl, body), responseText);
}

/** The stored answer, or the empty text. Rejects when offline use is not allowed. */
export async function retrievePersistedDataForUser(userName: string, serviceUrl: string, body?: string) {
  const row = await read(findAnswer, currentDbPointer(), userName, storedAddress(serviceUrl, body));
  return row?.responseText ?? '';
}

/** A run that began offline doesn't know which paths have moved to "modular/", so both forms are one here. */
function storedAddress(url: string, body?: string) {
  const modular = `${session.serverUrl}modular/`;
  const address = url.startsWith(modular) ? session.serverUrl + url.slice(modular.length) : url;
  return body ? `${address}#${digestOf(body)}` : address;
}
