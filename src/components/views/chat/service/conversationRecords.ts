import { chatData } from '@/platform/chatData/chatData';

import type { ChatConversation } from './ChatConversation';
import { chatPaths } from './chatPaths';

/**
 * Adds the id to a list in the database, where it isn't there yet. A list that can't be read gets it all the same:
 * it may hold an id twice, but what is written in a conversation that no list names reaches nobody.
 */
async function addOnce(path: string, conversationId: string) {
  const known = await chatData.read<Record<string, string>>(path).catch(() => undefined);
  if (!Object.values(known ?? {}).includes(conversationId)) await chatData.add(path, conversationId).isTaken;
}

/** Both people of a private conversation find it in their lists. A team's is known by the team. */
export async function createConversation(conversationId: string, otherUserId: number | string) {
  await Promise.all([
    addOnce(chatPaths.conversations(), conversationId),
    addOnce(chatPaths.conversations(otherUserId), conversationId),
  ]);
}

export const addPinnedConversationForUser = (conversationId: string) =>
  chatData.add(chatPaths.pinned(), conversationId).isTaken;

/** It may stand there more than once. */
export async function removePinnedConversationForUser(conversationId: string) {
  const pinned = await chatData.read<Record<string, string>>(chatPaths.pinned());
  const keys = Object.keys(pinned ?? {}).filter((key) => pinned?.[key] === conversationId);
  const removed = await Promise.all(keys.map((key) => chatData.write(`${chatPaths.pinned()}/${key}`)));
  return removed.every(Boolean);
}

/** The apps of a team's members find new teams by this list. */
export async function updateTeamConverstation({ itemId, members = [] }: ChatConversation) {
  if (members.length === 0) return;
  const ids = members.map(({ memberId }) => memberId).sort((a, b) => a - b);
  const node = { members: ids.join(','), teamId: Number(itemId) };
  const known = await chatData.read<{ members?: string }>(chatPaths.team(itemId));
  if (!known || (known.members && known.members !== node.members))
    await chatData.write(chatPaths.team(itemId), node);
}
