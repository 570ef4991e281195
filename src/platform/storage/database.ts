import { type Database, openSqlite } from './sqlite';

/** Opens an SQLite file in the app's own folder, creating it when it is missing. */
export const openDatabase = (fileName: string): Promise<Database> =>
  openSqlite(fileName, 'PRAGMA journal_mode = WAL');
