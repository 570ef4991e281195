import { type Database, openSqlite } from './sqlite';

/** After a reload the page before may hold the lock a moment longer. */
const LOCK_PATIENCE_MS = 3000;
/** SQLite runs in a worker, and nothing reports a worker whose script could not be loaded. */
const OPEN_LIMIT_MS = 20_000;
/** Each write to a browser's file is costly: large pages and a write-ahead log (which needs the lock) make fewer. */
const SETTINGS = 'PRAGMA page_size = 16384; PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL';

let lock: Promise<void> | undefined;
const openings = new Map<string, Promise<Database>>();

/** The browser gives its files to one tab only. In any other tab this rejects, until that tab is reloaded. */
export function openDatabase(fileName: string): Promise<Database> {
  const opening = openings.get(fileName) ?? (lock ??= takeLock()).then(() => openInTime(fileName));
  openings.set(fileName, opening);
  return opening;
}

/** Without a time limit first: on a busy machine even a free lock takes longer than any patience. */
async function takeLock() {
  if (await requestLock({ ifAvailable: true })) return;
  if (await requestLock({ signal: AbortSignal.timeout(LOCK_PATIENCE_MS) })) return;
  throw new Error('Another tab is using the database.');
}

/** A lock that is granted is held until the tab closes. */
const requestLock = (options: LockOptions) =>
  new Promise<boolean>((resolve) => {
    navigator.locks
      .request('database', options, (granted) => granted && new Promise(() => resolve(true)))
      .then(
        () => resolve(false),
        () => resolve(false),
      );
  });

const openInTime = (fileName: string) =>
  new Promise<Database>((resolve, reject) => {
    setTimeout(() => reject(new Error('The database did not open.')), OPEN_LIMIT_MS);
    openSqlite(fileName, SETTINGS).then(resolve, reject);
  });
