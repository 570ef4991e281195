import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';

import type { ChatMessage } from '../service/ChatMessage';
import { isOwn } from '../service/messageRules';

/** The newest message in one line. In a team it begins with who wrote it. */
export function previewText(message: ChatMessage, isTeam: boolean, nameOf: (userId: number) => string) {
  const { chat, common } = texts();
  const { type = 'text', messageText = '', sentBy } = message;
  const attachment = { image: chat.photo, video: common.videoText, audio: common.audioText, text: undefined }[
    type
  ];
  const text = (!isTeam && attachment) || messageText.trim();
  if (isOwn(message)) return CurrentLanguage.stringTemplateParser(chat.ownMessage, { text });
  return isTeam ? `${nameOf(sentBy)}: ${text}` : text;
}
