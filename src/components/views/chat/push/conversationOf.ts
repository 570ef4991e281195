import { objectsIn, readObject } from '@/core/base/json';

import type { ChatConversation } from '../service/ChatConversation';
import { getConversationId } from '../service/getConversationId';
import type { RoutingData } from './RoutingData';

/** The conversation that a chat notification is about, if it can be read. */
export function conversationOf({ chatItemData }: RoutingData): ChatConversation | undefined {
  const sent = readObject<Partial<ChatConversation>>(chatItemData);
  if (!sent || !(Number(sent.itemId) > 0)) return undefined;
  const { itemId = 0, name = '', members } = sent;
  const isTeam = sent.isTeam === true;
  return {
    ...sent,
    itemId,
    isTeam,
    name,
    members: objectsIn(members).map((member) => ({ ...member, memberId: Number(member.memberId) })),
    // By the ids, whatever the sender's side has written there.
    conversationId: getConversationId(itemId, isTeam),
  };
}
