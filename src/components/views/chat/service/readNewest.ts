import { chatData } from '@/platform/chatData/chatData';

import type { ChatMessage } from './ChatMessage';
import { chatPaths } from './chatPaths';
import { isVisible } from './messageRules';

/** The very newest may be an attachment that is still on its way. */
export async function readNewest(conversationId: string) {
  const newest = await chatData.read<Record<string, ChatMessage>>(chatPaths.messages(conversationId), {
    last: 3,
  });
  return Object.values(newest ?? {}).findLast(isVisible);
}
