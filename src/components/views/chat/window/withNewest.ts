import type { ChatMessageItem } from './ChatMessageItem';

interface Conversation {
  messages: ChatMessageItem[];
  hasOlder: boolean;
}

/** The older pages stay in place, unless so many messages have come at once that some between are missing. */
export function withNewest(
  { messages, hasOlder }: Conversation,
  newest: ChatMessageItem[],
  pageSize: number,
): Conversation {
  const lastKey = messages.at(-1)?.messageKey ?? '';
  const [first] = newest;
  if (!first || first.messageKey > lastKey) return { messages: newest, hasOlder: newest.length >= pageSize };
  return {
    messages: [...messages.filter(({ messageKey }) => messageKey < first.messageKey), ...newest],
    hasOlder,
  };
}
