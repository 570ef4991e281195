import { type JsonObject, parseObject } from '@/core/base/json';
import type { MethodType } from '@/core/http/sendRequest';
import { currentDbPointer } from '@/core/state/session';

import { heldWrites } from './heldWrites';
import { batchedStatement, read, statement, write } from './offlineDatabase';

export interface QueuedRequest {
  userName: string;
  serviceUrl: string;
  callType: MethodType;
  dataToSave?: string;
}

export interface QueuedAnalytics {
  userName: string;
  serviceUrl: string;
  activityType: number;
  activityId: number;
  analyticsId?: number;
  dataToSave: string;
}

export interface Owner {
  dbPointer: string;
  userName: string;
}

export interface Queue<Write> {
  /** Oldest first. */
  list(owner: Owner): Promise<(Write & { id: string })[]>;
  remove(id: string): Promise<unknown>;
}

function queueOf<Write>(table: string): Queue<Write> {
  const find = statement<Write & { id: string }>(
    `SELECT * FROM ${table} WHERE dbPointer = ? AND userName = ? ORDER BY rowid`,
  );
  // Not through `write`: what has been sent must go, even if whoever signed in since may not work offline.
  const removeRow = statement(`DELETE FROM ${table} WHERE id = ?`);
  return {
    async list(owner) {
      const rows = await read(find, owner.dbPointer, owner.userName).catch(() => []);
      return [...rows, ...(await heldWrites.list<Write>(table, owner))];
    },
    remove: (id) => (heldWrites.isHeld(id) ? heldWrites.remove(id) : removeRow(id)),
  };
}

export const requestQueue = queueOf<QueuedRequest>('PresistSyncData');
export const analyticsQueue = queueOf<QueuedAnalytics>('AnalyticsSyncData');

const addRequest = batchedStatement(`
  INSERT INTO PresistSyncData (dbPointer, userName, serviceUrl, callType, dataToSave, updatedOn)
  SELECT value->>0, value->>1, value->>2, value->>3, value->>4, value->>5 FROM json_each(?) ORDER BY key`);

const addAnalytics = statement(`
  INSERT INTO AnalyticsSyncData
    (dbPointer, userName, serviceUrl, activityType, activityId, analyticsId, dataToSave, updatedOn)
  VALUES (?, ?, ?, ?, ?, ?, ?, ?)`);

const findRequests = statement<Queued>(`
  SELECT dataToSave FROM PresistSyncData
  WHERE dbPointer = ? AND userName = ? AND serviceUrl LIKE '%/' || ? ORDER BY rowid`);

const findAnalytics = statement<Queued>(`
  SELECT dataToSave FROM AnalyticsSyncData
  WHERE dbPointer = ? AND userName = ? AND activityId = ? ORDER BY rowid`);

const deleteSubmission = statement(`
  DELETE FROM PresistSyncData
  WHERE dbPointer = ? AND userName = ? AND serviceUrl LIKE '%/' || ? AND dataToSave->>'quizId' = ?`);

type Queued = Pick<QueuedAnalytics, 'dataToSave'>;

const bodiesOf = (rows: Promise<Queued[]>): Promise<JsonObject[]> =>
  rows.then(
    (found) => found.flatMap(({ dataToSave }) => parseObject(dataToSave) ?? []),
    () => [],
  );

/**
 * The bodies that wait to be sent to a path of the API, oldest first; none when the database can't be used.
 * By the path alone: a run that began offline doesn't know which ones have moved to "modular/".
 */
export const retrieveSyncData = (userName: string, path: string) =>
  bodiesOf(read(findRequests, currentDbPointer(), userName, path));

/** The same for an activity's usage. */
export const retrieveAnalyticsData = (userName: string, activityId: number) =>
  bodiesOf(read(findAnalytics, currentDbPointer(), userName, activityId));

/** Drops the quiz submissions that wait to be sent to this path. */
export const removeQueuedSubmission = (userName: string, path: string, quizId: number) =>
  write(deleteSubmission, currentDbPointer(), userName, path, quizId);

/** Queues a request for the next replay. */
export const persistSyncData = ({ userName, serviceUrl, callType, dataToSave = '' }: QueuedRequest) =>
  write(addRequest, currentDbPointer(), userName, serviceUrl, callType, dataToSave, `${Date.now()}`);

/** Queues an activity's usage for the next replay. */
export const persistAnalyticsData = (save: QueuedAnalytics) =>
  write(
    addAnalytics,
    currentDbPointer(),
    save.userName,
    save.serviceUrl,
    save.activityType,
    save.activityId,
    save.analyticsId ?? 0,
    save.dataToSave,
    `${Date.now()}`,
  );

/**
 * Queues a request that its session didn't live to send. It waits for its owner's next sign-in, also where they may not
 * work offline, or where somebody else has signed in already.
 */
export const holdSyncData = async (request: QueuedRequest & Owner) =>
  (isOfCurrentTenant(request) && (await persistSyncData(request))) ||
  heldWrites.add('PresistSyncData', request);

/** The same for an activity's usage. */
export const holdAnalyticsData = async (save: QueuedAnalytics & Owner) =>
  (isOfCurrentTenant(save) && (await persistAnalyticsData(save))) ||
  heldWrites.add('AnalyticsSyncData', save);

const isOfCurrentTenant = ({ dbPointer }: Owner) => dbPointer === currentDbPointer();
