import type { ChatMessageItem } from './ChatMessageItem';

interface Conversation {
  messages: ChatMessageItem[];
  hasOlder: boolean;
}

/** A new message leaves only the newest ones. A mere change, as of a tick, leaves the older pages in place. */
export function withNewest(
  { messages, hasOlder }: Conversation,
  newest: ChatMessageItem[],
  pageSize: number,
): Conversation {
  const lastKey = messages.at(-1)?.messageKey ?? '';
  const [first] = newest;
  if (!first || newest.some(({ messageKey }) => messageKey > lastKey))
    return { messages: newest, hasOlder: newest.length >= pageSize };
  return {
    messages: [...messages.filter(({ messageKey }) => messageKey < first.messageKey), ...newest],
    hasOlder,
  };
}
