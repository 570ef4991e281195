import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

import type { ChatMessage } from '../service/ChatMessage';
import { isOwn } from '../service/messageRules';

/** The newest message in one line. In a team it begins with who wrote it, once that is known. */
export function previewText(message: ChatMessage, isTeam: boolean, senderName: string | undefined) {
  const { chat, common } = texts();
  const { type = 'text', messageText = '' } = message;
  const attachment = { image: chat.photo, video: common.videoText, audio: common.audioText, text: undefined }[
    type
  ];
  const text = (!isTeam && attachment) || messageText.trim();
  if (isOwn(message)) return stringTemplateParser(chat.ownMessage, { text });
  return isTeam && senderName ? `${senderName}: ${text}` : text;
}
