import { emptyFn } from '@/core/base/emptyFn';
import { guidGenerator } from '@/core/base/guidGenerator';
import type { MethodType } from '@/core/http/sendRequest';
import { isSignedIn } from '@/core/user/isSignedIn';

import { heldWrites } from './heldWrites';
import { batchedStatement, statement, write } from './offlineDatabase';

/** Whose work it is. User names repeat between organisations. */
export interface Owner {
  dbPointer: string;
  userName: string;
}

/** What goes out just as it is kept: a quiz's start and answers, a right answer in a video, a payment's question. */
export interface QueuedRequest extends Owner {
  serviceUrl: string;
  callType: MethodType;
  dataToSave?: string;
}

/** How an activity was used. Its request is made anew each time, under the id that the server gives then. */
export interface QueuedAnalytics extends Owner {
  serviceUrl: string;
  activityType: number;
  activityId: number;
  analyticsId?: number;
  dataToSave: string;
}

export type Work = QueuedRequest | QueuedAnalytics;
export type KeptWork = Work & { id: string };

export const isUsage = (work: Work): work is QueuedAnalytics => 'activityType' in work;

const [REQUESTS, USAGES] = ['PresistSyncData', 'AnalyticsSyncData'];

const ofOwner = (table: string) =>
  statement<KeptWork>(`SELECT * FROM ${table} WHERE dbPointer = ? AND userName = ? ORDER BY rowid`);
const findRequests = ofOwner(REQUESTS);
const findUsages = ofOwner(USAGES);

const addRequest = batchedStatement(`
  INSERT INTO PresistSyncData (id, dbPointer, userName, serviceUrl, callType, dataToSave, updatedOn)
  SELECT value->>0, value->>1, value->>2, value->>3, value->>4, value->>5, value->>6
  FROM json_each(?) ORDER BY key`);
/** In the place of another, if that still waits: in one statement, or an app that is ended between two would keep both. */
const addUsage = statement(`
  INSERT OR REPLACE INTO AnalyticsSyncData
    (rowid, id, dbPointer, userName, serviceUrl, activityType, activityId, analyticsId, dataToSave, updatedOn)
  VALUES ((SELECT rowid FROM AnalyticsSyncData WHERE id = ?), ?, ?, ?, ?, ?, ?, ?, ?, ?)`);

const removeRequest = statement(`DELETE FROM PresistSyncData WHERE id = ?`);
const removeUsage = statement(`DELETE FROM AnalyticsSyncData WHERE id = ?`);

/** By id. A full device can't remove a row, and each replay of this run would send it again. */
const removed = new Set<string>();

/** The work that waits on this device for the server, of everybody who uses it. */
export const keptWork = {
  /**
   * In the order in which it must arrive: an activity's answers come before the usage that completes it. Also for
   * somebody to whom the database has been closed since.
   */
  async list(owner: Owner): Promise<KeptWork[]> {
    const rowsOf = (find: typeof findRequests) =>
      find(owner.dbPointer, owner.userName).catch((): KeptWork[] => []);
    const lists = await Promise.all([
      rowsOf(findRequests),
      heldWrites.list<KeptWork>(REQUESTS, owner),
      rowsOf(findUsages),
      heldWrites.list<KeptWork>(USAGES, owner),
    ]);
    return lists.flat().filter(({ id }) => !removed.has(id));
  },

  /** Gives its id; nothing when the device can't keep it. `replaces` is the id of the usage that goes for it. */
  async add(work: Work, replaces = ''): Promise<string | undefined> {
    const id = guidGenerator();
    // The database is open for the signed-in user alone, and only where they may work offline.
    if (isSignedIn(work) && (await addRow(id, work, replaces))) return id;
    return heldWrites.add(isUsage(work) ? USAGES : REQUESTS, work, replaces);
  },

  /** Never rejects: what a full device can't remove goes out once more after the next start. */
  async remove(work: KeptWork) {
    removed.add(work.id);
    if (heldWrites.isHeld(work.id)) await heldWrites.remove(work.id);
    else await (isUsage(work) ? removeUsage : removeRequest)(work.id).catch(emptyFn);
  },
};

function addRow(id: string, work: Work, replaces: string) {
  const { dbPointer, userName, serviceUrl, dataToSave = '' } = work;
  const now = `${Date.now()}`;
  if (!isUsage(work))
    return write(addRequest, id, dbPointer, userName, serviceUrl, work.callType, dataToSave, now);
  const { activityType, activityId, analyticsId = 0 } = work;
  const about = [activityType, activityId, analyticsId];
  return write(addUsage, replaces, id, dbPointer, userName, serviceUrl, ...about, dataToSave, now);
}
