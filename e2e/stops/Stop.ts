import type { RouteName } from '@/core/tables/routeNames';

import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Records } from '../../sandbox/records/makeRecords';
import type { Settings } from '../driver/AppDriver';
import type { StoredValues } from './storedValues';

/**
 * One place in the app, and the way to it. A feature lists its stops in `e2e/<feature>/<name>.stops.ts`, as
 * the export `stops`. The walk visits them on the simulated phones, and `npm run look` takes their pictures.
 */
export interface Stop {
  /** The picture's caption; unique in its file. */
  name: string;
  /** The only phones on which the way is like this. */
  platform?: 'android' | 'ios';
  /** Who signs in: Asha unless another is named, nobody for `null`. */
  user?: string | null;
  /** Build settings in place of the sandbox edition's. */
  settings?: Settings;
  /** What `LocalStorage` holds before the app starts. */
  stored?: StoredValues;
  /** The link that starts the app. A user has signed in during an earlier run. */
  link?: string;
  /** The same for a notification: what it was shown with. */
  notification?: Params & { body: string };
  /** What the device's pickers hand over: so many zero bytes. A microphone is always there. */
  picks?: { name: string; mimeType: string; size: number };
  /** The browser's videos crawl, so that no step races their end. The simulated phones' stand still anyway. */
  slowsVideos?: boolean;
  /** Orders to the sandbox, given before the app starts. */
  arrange?(sandbox: Sandbox): void;
  /** Without one, the stop is where the start or the sign-in leads. */
  route?: RouteName | 'Gallery';
  /** Handed into the running app as JSON; `recordOf` and `CALLBACK` stand for records and functions. */
  params?: Params | ((records: Records) => Params);
  steps?: Step[];
  /** Texts or test ids that prove, with good answers, that the stop was reached. */
  shows?: string[];
  /** Faults of the walk that are meant here, each by a part of its text. Say why in a comment. */
  accepts?: string[];
}

type Params = Record<string, unknown>;

/** A control is named by its English text, its spoken label or its test id; of several, the last is meant. */
export type Step =
  | { press: string }
  /** A long press. */
  | { hold: string }
  | { type: string; into: string }
  /** Android's button for it, or the browser's. */
  | { back: true }
  /** Another screen comes over whatever is open, as by a notification. */
  | { open: RouteName; params?: Params }
  | { wait: number }
  /** Moves a player's carousel to that card, counted from 1. */
  | { toCard: number }
  /** The device reports that its network is gone, or back. The sandbox can still be reached. */
  | { isConnected: boolean }
  /**
   * What the embedded page posts. Only for the simulated phones, where a page's own scripts don't run.
   * In the browser, the page's button `afterPress` makes it say so, where it doesn't by itself.
   */
  | { pageSays: unknown; afterPress?: string }
  /** An order to the sandbox while the app is running. */
  | { order(sandbox: Sandbox): void };
