import { texts } from '@/language/texts';

import type { ChatUser } from '../service/ChatUser';
import type { ListedConversation } from './fetchConversations';
import type { TeamMembers } from './useTeamMembers';

/** Who wrote a team's newest message. Until its members are known, perhaps nobody can tell. */
export function senderNameOf(
  { isTeam, itemId, lastMessage }: ListedConversation,
  members: TeamMembers,
  partners: readonly ChatUser[] = [],
): string | undefined {
  if (!isTeam || !lastMessage || !('sentBy' in lastMessage)) return undefined;
  const senderId = Number(lastMessage.sentBy);
  const own = members.get(Number(itemId));
  // Somebody who has left this team may still be in another.
  const sender =
    [own, ...members.values()].find((team) => team?.has(senderId))?.get(senderId) ??
    partners.find(({ userId }) => Number(userId) === senderId);
  return sender?.userFullName ?? (own && texts().chat.unknownUser);
}
