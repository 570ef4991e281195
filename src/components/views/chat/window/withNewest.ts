import type { ChatMessageItem } from './ChatMessageItem';

export interface LoadedMessages {
  messages: ChatMessageItem[];
  hasOlder: boolean;
  /** The key of the first message in the newest page. Only from there on does the database tell of changes. */
  watchedFrom?: string;
}

/** The older pages stay in place, unless so many messages have come at once that some between are missing. */
export function withNewest(
  { messages, hasOlder, watchedFrom = '' }: LoadedMessages,
  newest: ChatMessageItem[],
  pageSize: number,
): LoadedMessages {
  const lastKey = messages.at(-1)?.messageKey ?? '';
  const firstKey = newest[0]?.messageKey ?? watchedFrom;
  const isFull = newest.length >= pageSize;
  if (isFull && firstKey > lastKey) return { messages: newest, hasOlder: true, watchedFrom: firstKey };
  // A new message pushes the first one out of a full page. What is missing from any other was deleted.
  const olderThan = isFull || firstKey < watchedFrom ? firstKey : watchedFrom;
  return {
    messages: [...messages.filter(({ messageKey }) => messageKey < olderThan), ...newest],
    hasOlder,
    watchedFrom: firstKey,
  };
}
