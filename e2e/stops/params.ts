import type { CallbackMark, RecordMark } from '@/workbench/reviveParams';

import { sandboxAddress } from '../../sandbox/edition';
import type { Records } from '../../sandbox/records/makeRecords';
import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import type { Stop } from './Stop';

/** Becomes `new LearnerModule(json)` in the app: any class of `src/models`, in a file of its name. */
export const recordOf = (className: string, ...args: unknown[]): RecordMark => ({ $record: className, args });

/** Becomes a function that does nothing. */
export const CALLBACK: CallbackMark = { $callback: true };

/** A stop's parameters as they travel into the app. */
export function paramsJson({ params = {} }: Stop, records: Records) {
  const json = JSON.stringify(typeof params === 'function' ? params(records) : params);
  return json === '{}' ? undefined : json.replaceAll(OWN_ADDRESS, sandboxAddress.origin);
}
