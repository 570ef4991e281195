import type { ChatMessage } from './ChatMessage';
import { chatPaths } from './chatPaths';
import { isVisible } from './messageRules';
import { readChatData } from './readChatData';

/** The very newest may be an attachment that is still on its way. */
export async function readNewest(conversationId: string) {
  const newest = await readChatData<Record<string, ChatMessage>>(chatPaths.messages(conversationId), {
    last: 3,
  });
  return Object.values(newest ?? {}).findLast(isVisible);
}
