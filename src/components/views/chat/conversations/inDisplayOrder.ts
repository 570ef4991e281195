import type { LastMessages, ListedConversation } from './fetchConversations';

/** Highlighted ones first, then the pinned, each group by its newest message. */
export function inDisplayOrder(
  entries: readonly ListedConversation[],
  lastMessages: LastMessages,
  highlightedIds: readonly string[],
  pinnedIds: readonly string[],
): ListedConversation[] {
  const marked = entries.map((entry) => ({
    ...entry,
    isHighlighted: highlightedIds.includes(entry.conversationId),
    isPinned: pinnedIds.includes(entry.conversationId),
    lastMessage: lastMessages[entry.conversationId] ?? ({ sentOn: -1 } as const),
  }));
  return marked
    .sort(
      (a, b) =>
        Number(a.isHighlighted) - Number(b.isHighlighted) ||
        Number(a.isPinned) - Number(b.isPinned) ||
        a.lastMessage.sentOn - b.lastMessage.sentOn,
    )
    .reverse();
}
