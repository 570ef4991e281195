import { useSyncExternalStore } from 'react';

import { AppConfig } from '@/core/AppConfig';
import { makeListeners } from '@/core/base/makeListeners';
import { makeQueue } from '@/core/base/makeQueue';
import { LocalStorage } from '@/core/storage/LocalStorage';
import type { FileToUpload } from '@/core/upload/describeUpload';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';

import type { ChatConversation } from './ChatConversation';
import type { ChatMessage } from './ChatMessage';

export interface OutgoingMessage extends Pick<ChatConversation, 'itemId' | 'isTeam'> {
  /** Under which the database keeps it. Sent again under the same one, it can't stand there twice. */
  key: string;
  message: ChatMessage;
  /** Of an attachment that is still to be uploaded. */
  file?: FileToUpload;
}

const currentUser = () => AppConfig.getAppUser() ?? undefined;

/** What has been sent since the user came in, by message id. */
const sends = new Map<string, 'waiting' | 'answered'>();
const { subscribe, tell } = makeListeners();

export const wasSentInThisRun = (messageId: string) => sends.has(messageId);

export function setSend(messageId: string, state?: 'waiting' | 'answered') {
  if (state) sends.set(messageId, state);
  else sends.delete(messageId);
  tell();
}

/** The log-out has dropped what the database's client still held. */
export const forgetSends = () => sends.clear();

/** Whether a message of one's own is still on its way to the database. */
export const useIsWaiting = (messageId: string) =>
  useSyncExternalStore(subscribe, () => sends.get(messageId) === 'waiting');

/** Keeps a message on the device, for its sender alone, until the database has taken or refused it. */
export async function keepUntilAnswered(outgoing: OutgoingMessage, isTaken: Promise<boolean>) {
  const { messageId } = outgoing.message;
  const sender = currentUser();
  setSend(messageId, 'waiting');
  void changeKept(sender, (kept) => [...kept.filter(isOther(messageId)), outgoing]);
  await isTaken;
  setSend(messageId, 'answered');
  await dropKept(messageId, sender);
}

/** By message id: what its sender has deleted, perhaps before it went out. Nobody is notified of it any more. */
const deleted = new Set<string>();

export const wasDeleted = (messageId: string) => deleted.has(messageId);

export function forgetDeleted(messageId: string) {
  deleted.add(messageId);
  return dropKept(messageId);
}

const dropKept = (messageId: string, sender = currentUser()) =>
  changeKept(sender, (kept) => kept.filter(isOther(messageId)));

const isOther =
  (messageId: string) =>
  ({ message }: OutgoingMessage) =>
    message.messageId !== messageId;

const placeOf = (sender: AuthenticatedUser | undefined) =>
  `${LocalStorage.keys.keyUnsentMessages}-${sender?.userId}-${sender?.dbPointer}`;

/** The oldest first. */
export const keptMessages = async (sender = currentUser()) =>
  (await LocalStorage.getItem<OutgoingMessage[]>(placeOf(sender))) ?? [];

const inTurn = makeQueue();

/** One after the other, or two messages written at once would leave only one. */
const changeKept = (
  sender: AuthenticatedUser | undefined,
  change: (kept: OutgoingMessage[]) => OutgoingMessage[],
) =>
  inTurn(async () => {
    const before = await keptMessages(sender);
    const after = change(before);
    if (after.length > 0) await LocalStorage.setItem(placeOf(sender), after);
    else if (before.length > 0) await LocalStorage.deleteItem(placeOf(sender));
  });
