import { Database } from 'node-sqlite3-wasm';

import { SCHEMA } from './schema';

test('where the tables exist, nothing is written', () => {
  const database = new Database();
  database.exec(SCHEMA);
  database.exec('PRAGMA query_only = ON');
  expect(() => database.exec(SCHEMA)).not.toThrow();
});
