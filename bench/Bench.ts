import type { BenchmarkRow } from '@/workbench/makeHandles';

import type { AppDriver } from '../e2e/driver/AppDriver';
import type { RunningSandbox } from '../sandbox/startSandbox';

export type Row = BenchmarkRow;

/** What a file in bench/measurements is given. It exports `measure`, and is found by itself. */
export interface Bench {
  sandbox: RunningSandbox;
  /** Lends a page with nothing stored or cached, not yet loaded, its processor slowed as many times as asked. */
  withApp<Result>(
    work: (app: AppDriver) => Promise<Result>,
    options?: { slowdown?: number },
  ): Promise<Result>;
}

export type Measure = (bench: Bench) => Promise<Row[]>;

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
