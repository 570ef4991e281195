import { defaultDatabaseDirectory } from 'expo-sqlite';

import { keepOutOfBackups } from '@/platform/files/keepOutOfBackups';

import { type Database, openSqlite } from './sqlite';

/** Opens an SQLite file in the app's own folder, creating it when it is missing. */
export async function openDatabase(fileName: string): Promise<Database> {
  const database = await openSqlite(fileName, 'PRAGMA journal_mode = WAL');
  await keepOutOfBackups(defaultDatabaseDirectory);
  return database;
}
