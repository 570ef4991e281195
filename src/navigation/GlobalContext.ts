import { createContext } from 'react';

export interface UnreadCounts {
  /** Conversations whose latest message the user hasn't read. */
  unreadConversationCount: number;
  /** -1 until the server has said. */
  unreadNotificationCount: number;
}

/** The signed-in host publishes the counts; the tab bar and the home header's bell show them. */
export const GlobalContext = createContext<UnreadCounts>({
  unreadConversationCount: 0,
  unreadNotificationCount: -1,
});
