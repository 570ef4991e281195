import { openDatabaseAsync } from 'expo-sqlite';

export type SqlValue = string | number;

export interface Database {
  /** Runs several statements that take no values. */
  exec(script: string): Promise<void>;
  /** Runs one statement; one that only writes gives no rows. */
  query<Row>(sql: string, values: SqlValue[]): Promise<Row[]>;
}

/** What phones and the browser share. Only the asynchronous calls work in both. */
export async function openSqlite(fileName: string, settings: string): Promise<Database> {
  const database = await openDatabaseAsync(fileName);
  await database.execAsync(settings);
  return {
    exec: (script) => database.execAsync(script),
    query: (sql, values) => database.getAllAsync(sql, values),
  };
}
