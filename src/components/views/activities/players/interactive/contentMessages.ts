import { type JsonObject, parseObject } from '@/core/base/json';

export type InteractiveContentPageMessage = JsonObject;

/** "scrom" is how the content spells it. */
export const MessageTypes = {
  INIT: 'tovrin_scromInit',
  UPDATE: 'tovrin_scromupdate',
  CLOSE: 'tovrin_scromClose',
  STUDENT_DATA: 'tovrin_studentData',
  FINISH: 'tovrin_finish',
} as const;

/** Some content URI-encodes its JSON twice. Plain JSON is tried first: decoding would change a "%20" in its data. */
export function readContentMessage(text: unknown): InteractiveContentPageMessage | undefined {
  if (typeof text !== 'string') return undefined;
  try {
    return parseObject(text) ?? parseObject(decodeURIComponent(decodeURIComponent(text)));
  } catch {
    return undefined;
  }
}
