import { Database, type SQLiteValue } from 'node-sqlite3-wasm';

import type { NativeLibrary } from '../NativeLibrary';

/** A real SQLite, in memory. Values are bound by their position, as the app does it. */
export const expoSqlite: NativeLibrary = ({ databases }) => {
  class NativeDatabase {
    readonly sqlite: Database;

    constructor(path: string) {
      this.sqlite = databases.get(path) ?? new Database();
      databases.set(path, this.sqlite);
    }

    async initAsync() {}
    async closeAsync() {}
    async execAsync(script: string) {
      this.sqlite.exec(script);
    }
    async prepareAsync(statement: NativeStatement, sql: string) {
      statement.sql = sql;
    }
  }

  class NativeStatement {
    sql = '';
    private rows: object[] = [];

    async runAsync({ sqlite }: NativeDatabase, values: Record<number, SQLiteValue>) {
      this.rows = sqlite.all(this.sql, Object.values(values));
      const counts = sqlite.get('SELECT changes() AS changes, last_insert_rowid() AS lastInsertRowId');
      return { ...counts, firstRowValues: Object.values(this.rows[0] ?? {}) };
    }
    async getAllAsync() {
      return this.rows.slice(1).map((row) => Object.values(row));
    }
    async getColumnNamesAsync() {
      return Object.keys(this.rows[0] ?? {});
    }
    async finalizeAsync() {}
  }

  return {
    expoModules: { ExpoSQLite: { defaultDatabaseDirectory: '/databases', NativeDatabase, NativeStatement } },
  };
};
