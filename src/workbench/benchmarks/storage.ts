import { AppConfig } from '@/core/AppConfig';
import { sendRequest } from '@/core/http/sendRequest';
import { statement } from '@/core/offline/offlineDatabase';
import { OfflineStore } from '@/core/OfflineStore';
import { session } from '@/core/state/session';
import { LocalStorage } from '@/core/storage/LocalStorage';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { openDatabase } from '@/platform/storage/database';
import { keyValueStore } from '@/platform/storage/keyValueStore';

import type { BenchmarkRow } from '../makeHandles';

const NAME = 'benchmark';

export async function run(): Promise<BenchmarkRow[]> {
  if (!session.user?.allowOffline()) throw new Error('This needs a signed-in user who may work offline.');
  await OfflineStore.syncAnalytics(session.user); // Opens the database, which is not what is measured.
  return [...(await storedAnswers()), await replay(session.user), ...(await largeValue())];
}

/** Beside a plain table that is handed all rows in one statement: the least that SQLite can take. */
async function storedAnswers() {
  const answers = listOf(
    10_000,
    (i) => [AppConfig.getApiUrl(`api/${NAME}/${i}`), JSON.stringify(record(i))] as const,
  );
  const plain = await openDatabase(`${NAME}.sqlite`);
  await plain.exec('CREATE TABLE IF NOT EXISTS answers (url TEXT PRIMARY KEY, text TEXT)');

  const written = await compare(
    '10,000 answers stored',
    () => Promise.all(answers.map(([url, text]) => OfflineStore.persistDataForUser(NAME, url, text))),
    () =>
      plain.query('REPLACE INTO answers SELECT value->>0, value->>1 FROM json_each(?)', [
        JSON.stringify(answers),
      ]),
  );
  const read = await compare(
    '10,000 answers read back',
    async () => {
      const texts = await Promise.all(
        answers.map(([url]) => OfflineStore.retrievePersistedDataForUser(NAME, url)),
      );
      if (answers.some(([, text], i) => texts[i] !== text)) throw new Error('An answer came back changed.');
    },
    () => plain.query('SELECT text FROM answers', []),
  );

  await plain.exec('DROP TABLE answers');
  await statement('DELETE FROM ServiceResponses WHERE userName = ?')(NAME);
  return [written, read];
}

/** Beside the same requests sent one after the other, without a queue. */
async function replay(user: AuthenticatedUser) {
  const { dbPointer, userName } = user;
  const url = AppConfig.getApiUrl('api/system/updateUserSession');
  const bodies = listOf(1000, () => JSON.stringify({ isLoggedOut: false, lastLoggedinMode: 2 }));
  await Promise.all(
    bodies.map((dataToSave) =>
      OfflineStore.persistSyncData({ dbPointer, userName, serviceUrl: url, callType: 'POST', dataToSave }),
    ),
  );

  const row = await compare(
    '1,000 queued writes replayed',
    () => OfflineStore.syncAnalytics(user),
    async () => {
      for (const body of bodies) await sendRequest({ url, method: 'POST', body });
    },
  );
  const left = await statement('SELECT id FROM PresistSyncData')();
  if (left.length) throw new Error(`The replay stopped with ${left.length} writes left.`);
  return row;
}

/** Beside the same JSON unencrypted. */
async function largeValue() {
  const value = listOf(2000, record);
  const written = await compare(
    '500 kB encrypted and stored',
    () => LocalStorage.setItemPromise(NAME, value),
    () => keyValueStore.set(NAME, JSON.stringify(value)),
  );
  const read = await compare(
    '500 kB read and decrypted',
    () => LocalStorage.getItemPromise(NAME),
    async () => JSON.parse((await keyValueStore.get(NAME)) ?? ''),
  );

  await Promise.all([LocalStorage.deleteItem(NAME), keyValueStore.remove([NAME])]);
  return [written, read];
}

type Work = () => Promise<unknown>;

async function compare(name: string, ours: Work, plain: Work): Promise<BenchmarkRow> {
  return { name, baseline: await time(plain), value: await time(ours), unit: 'ms' };
}

async function time(work: Work) {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

const listOf = <T>(length: number, make: (index: number) => T) => Array.from({ length }, (_, i) => make(i));

/** About 250 bytes as JSON. */
const record = (moduleId: number) => ({ moduleId, description: 'Safe lifting at work. '.repeat(10) });
