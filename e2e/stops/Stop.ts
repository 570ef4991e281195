import type { RouteName } from '@/core/tables/routeNames';

import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Records } from '../../sandbox/records/makeRecords';
import type { Settings } from '../driver/AppDriver';

/**
 * One place in the app, and the way to it. A feature lists its stops in `e2e/<feature>/<name>.stops.ts`, as
 * the export `stops`. The walk visits them on the simulated phones, and `npm run look` takes their pictures.
 */
export interface Stop {
  /** The picture's caption; unique in its file. */
  name: string;
  /** Who signs in: Asha unless another is named, nobody for `null`. */
  user?: string | null;
  /** Build settings in place of the sandbox edition's. */
  settings?: Settings;
  /** Orders to the sandbox, given before the app starts. */
  arrange?(sandbox: Sandbox): void;
  /** Without one, the stop is where the start or the sign-in leads. */
  route?: RouteName | 'Gallery';
  /** Plain data: it is handed into the running app as JSON. */
  params?: Params | ((records: Records) => Params);
  steps?: Step[];
  /** Texts or test ids that prove, with good answers, that the stop was reached. */
  shows?: string[];
}

type Params = Record<string, unknown>;

/** A control is named by its English text, its spoken label or its test id; of several, the last is meant. */
export type Step =
  | { press: string }
  | { type: string; into: string }
  | { wait: number }
  /** An order to the sandbox while the app is running. */
  | { order(sandbox: Sandbox): void };
