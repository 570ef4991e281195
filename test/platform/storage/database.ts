import type { Database as Sqlite } from 'node-sqlite3-wasm';

import type { Database, SqlValue } from '../../../src/platform/storage/sqlite';

const device = globalThis as { databaseFiles?: Map<string, Sqlite> };

/** Real SQLite, in memory. The files outlive `jest.resetModules()`, as they outlive a restart. */
export const databaseFiles = (device.databaseFiles ??= new Map<string, Sqlite>());

/** Empties every table. */
export function clearDatabases() {
  for (const file of databaseFiles.values()) {
    const tables = file.all("SELECT name FROM sqlite_master WHERE type = 'table'");
    tables.forEach(({ name }) => file.exec(`DELETE FROM ${name}`));
  }
}

export async function openDatabase(fileName: string): Promise<Database> {
  const sqlite = require('node-sqlite3-wasm') as typeof import('node-sqlite3-wasm');
  const file = databaseFiles.get(fileName) ?? new sqlite.Database(':memory:');
  databaseFiles.set(fileName, file);
  return {
    exec: async (script) => file.exec(script),
    query: async <Row>(sql: string, values: SqlValue[]) => file.all(sql, values) as Row[],
  };
}
