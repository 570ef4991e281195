import type { ChatMessage } from '../service/ChatMessage';

/** A message with the key under which the database keeps it. */
export interface ChatMessageItem extends ChatMessage {
  messageKey: string;
}

/** What the database sent, in the order of the keys. A message that was deleted while it changed has no sender. */
export const toItems = (messages: Record<string, ChatMessage> | undefined): ChatMessageItem[] =>
  Object.entries(messages ?? {})
    .filter(([, { sentBy }]) => !!sentBy)
    .map(([messageKey, message]) => ({ ...message, messageKey }));
