import type { SessionId } from './LiveSessionConfig';

/** Anyone on a channel can send anything as an id, even half a character, which no address can hold. */
export const isSessionId = (id: unknown): id is SessionId =>
  typeof id === 'number' || (typeof id === 'string' && !/[\ud800-\udfff]/u.test(id));
