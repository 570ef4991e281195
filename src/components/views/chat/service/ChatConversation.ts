import type { ChatMessage } from './ChatMessage';

export interface ConversationMember {
  /** The user's id. */
  memberId: number;
  name?: string | null;
  profilePic?: string | null;
  userName?: string | null;
}

/** What "ChatWindow" is opened with. */
export interface ChatConversation {
  /** The other user's id, or the team's. */
  itemId: number | string;
  isTeam: boolean;
  name: string;
  profilePic?: string | null;
  userName?: string | null;
  /** From `getConversationId`. An open window is found again by it, so every opener gives it. */
  conversationId: string;
  /** A team's members, as far as they are known to be enrolled. All of them: `fetchEnrolledMembers`. */
  members?: ConversationMember[];

  // In the list of conversations
  isHighlighted?: boolean;
  isPinned?: boolean;
  lastMessage?: ChatMessage | { sentOn: -1 };
}
