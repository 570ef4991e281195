import { showNotice } from '@/components/notice/showNotice';
import { AppConfig } from '@/core/AppConfig';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { isSignedIn } from '@/core/user/isSignedIn';
import { texts } from '@/language/texts';
import { chatData } from '@/platform/chatData/chatData';

import { uploadAttachment } from '../window/attachments/sendAttachment';
import { fetchConversationMembers } from './ChatApi';
import type { ChatMessage } from './ChatMessage';
import {
  keepUntilAnswered,
  keptMessages,
  type OutgoingMessage,
  setSend,
  wasSentInThisRun,
} from './chatOutbox';
import { chatPaths } from './chatPaths';
import { createConversation } from './conversationRecords';
import { lacksFile } from './messageRules';
import { type Recipients, sendPushNotification } from './sendChatMessage';

/** Sends what the user wrote before the app was closed or left, and the database hasn't confirmed. Never rejects. */
export async function sendKeptMessages() {
  const sender = AppConfig.getAppUser();
  for (const outgoing of await keptMessages()) {
    if (!sender || !isSignedIn(sender)) return;
    // The database's client repeats by itself what it was given in this run.
    if (!wasSentInThisRun(outgoing.message.messageId)) await sendAgain(outgoing, sender);
  }
}

async function sendAgain(outgoing: OutgoingMessage, sender: AuthenticatedUser) {
  const { key, message, file, itemId, isTeam } = outgoing;
  const { conversationId, messageId } = message;
  const path = chatPaths.message(conversationId, key);
  setSend(messageId, 'waiting');
  // It may have arrived, and only the answer was lost. Written anew, it would lose who has read it.
  const there = await chatData.read<ChatMessage>(path).catch(() => 'unknown' as const);
  if (there === 'unknown' || !isSignedIn(sender)) return setSend(messageId);

  if (!isTeam) void createConversation(conversationId, itemId);
  const isTaken = there ? Promise.resolve(true) : chatData.write(path, message);
  const to: Recipients = {
    ...{ itemId, isTeam, conversationId },
    // As they are when the message has been taken.
    get members() {
      return isTeam ? fetchConversationMembers(itemId).catch(() => []) : undefined;
    },
  };
  // The next message doesn't wait for a film.
  if (file && lacksFile(there ?? message)) return void uploadAttachment({ key, message, file }, to);
  await keepUntilAnswered(outgoing, isTaken);
  if (!(await isTaken)) return showNotice({ text: texts().share.forwardMessageFailure, color: 'ALERT' });
  await sendPushNotification(message, to);
}
