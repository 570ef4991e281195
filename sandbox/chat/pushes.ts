import { randomUUID } from 'node:crypto';

import type { PushMessage } from '@/platform/push/PushService';

import type { Records } from '../records/makeRecords';

/** An app notification, in the form in which the app parses it; or the flat data of any other message. */
export type PushPayload = Record<string, unknown>;

export interface SentPush {
  userId: number;
  payload: PushPayload;
}

/** By their device tokens, which the app also hands over when it signs in. */
export type PushDevices = Map<string, (message: PushMessage) => void>;

const textOf = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** The service carries nothing but texts. */
const dataOf = (payload: PushPayload) =>
  'my_custom_data' in payload
    ? { custom_notification: JSON.stringify(payload) }
    : Object.fromEntries(Object.entries(payload).map(([name, value]) => [name, textOf(value)]));

/** To the devices on which the user is signed in, and to the list that tests read. */
export function sendPush({ sessions, pushes, pushDevices }: Records, userId: number, payload: PushPayload) {
  pushes.push({ userId, payload });
  const tokens = sessions
    .filter(({ user, state }) => user.userId === userId && state === 'running')
    .map(({ deviceToken }) => deviceToken);
  for (const token of new Set(tokens))
    if (token) pushDevices.get(token)?.({ messageId: randomUUID(), data: dataOf(payload) });
}
