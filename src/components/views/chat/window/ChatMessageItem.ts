import type { ChatMessage } from '../service/ChatMessage';

/** A message with the key under which the database keeps it. */
export interface ChatMessageItem extends ChatMessage {
  messageKey: string;
}

/**
 * What the database sent, in the order of the keys. What is left of a message that was deleted while it changed
 * stays among them, unseen: a page that is short by one would count as the last.
 */
export const toItems = (messages: Record<string, ChatMessage> | undefined): ChatMessageItem[] =>
  Object.entries(messages ?? {}).map(([messageKey, message]) => ({ ...message, messageKey }));
