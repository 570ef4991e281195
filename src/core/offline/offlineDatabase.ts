import { openDatabase } from '@/platform/storage/database';
import type { Database, SqlValue } from '@/platform/storage/sqlite';

import { SCHEMA } from './schema';

const FILE_NAME = 'tovrin.sqlite';
const MAX_BATCH_SIZE = 250;

/** A statement that runs when it is called with its values. */
export type Statement<Result> = (...values: SqlValue[]) => Promise<Result>;

let isOfflineEnabled = false;
let database: Database | undefined;
let lastTurn: Promise<unknown> = Promise.resolve();

/** While this is off, the database only gives back the work that was kept in it. */
export function setOfflineEnabled(isEnabled: boolean) {
  isOfflineEnabled = isEnabled;
}

/** Rejects when offline use is not allowed or the database fails. */
export async function read<Result>(statement: Statement<Result>, ...values: SqlValue[]): Promise<Result> {
  if (!isOfflineEnabled) throw new Error('Offline use is not allowed.');
  return statement(...values);
}

/** Never rejects, so nobody has to wait for it. Whoever does learns whether it was written. */
export const write = (statement: Statement<unknown>, ...values: SqlValue[]): Promise<boolean> =>
  read(statement, ...values).then(
    () => true,
    () => false,
  );

export const statement =
  <Row>(sql: string): Statement<Row[]> =>
  (...values) =>
    inTurn(() => query<Row>(sql, values));

/**
 * For statements that come in bursts: calls that wait side by side share one trip to the database and
 * one transaction. The SQL finds the values of each call as a row of `json_each(?)`, and gives either
 * no rows or one for each call. A call with invalid values fails alone.
 */
export function batchedStatement<Row>(sql: string): Statement<Row | undefined> {
  let waiting: { calls: SqlValue[][]; outcomes: Promise<Outcome<Row>[]>; turn: Promise<unknown> } | undefined;

  function startBatch() {
    const calls: SqlValue[][] = [];
    const outcomes = inTurn(() => {
      if (waiting?.calls === calls) waiting = undefined;
      return runBatch<Row>(sql, calls);
    });
    return { calls, outcomes, turn: lastTurn };
  }

  return async (...values) => {
    // Only the last in line can be joined, or this call would overtake another statement.
    if (waiting?.turn !== lastTurn || waiting.calls.length >= MAX_BATCH_SIZE) waiting = startBatch();
    const { calls, outcomes } = waiting;
    const index = calls.push(values) - 1;
    const outcome = (await outcomes)[index];
    if (outcome && 'error' in outcome) throw outcome.error;
    return outcome?.row;
  };
}

type Outcome<Row> = { row: Row | undefined } | { error: unknown };

async function runBatch<Row>(sql: string, calls: SqlValue[][]): Promise<Outcome<Row>[]> {
  try {
    const rows = await query<Row>(sql, [JSON.stringify(calls)]);
    return calls.map((_, index) => ({ row: rows[index] }));
  } catch (error) {
    if (calls.length === 1) return [{ error }];
    // A statement that fails has written nothing, so each call can have a try of its own.
    const outcomes: Outcome<Row>[] = [];
    for (const call of calls) {
      const alone = await runBatch<Row>(sql, [call]);
      outcomes.push(...alone);
    }
    return outcomes;
  }
}

/** Statements run strictly in the order of their calls: a read sees every write before it, awaited or not. */
function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const result = lastTurn.then(work);
  lastTurn = result.catch(() => {});
  return result;
}

async function query<Row>(sql: string, values: SqlValue[]) {
  if (!database) {
    const opened = await openDatabase(FILE_NAME);
    await opened.exec(SCHEMA);
    database = opened;
  }
  return database.query<Row>(sql, values);
}
