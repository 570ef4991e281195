import { isVisible } from '../../service/messageRules';
import type { ChatMessageItem } from '../ChatMessageItem';

export interface MessageRow {
  message: ChatMessageItem;
  startsDay: boolean;
}

const dayOf = (time: number) => new Date(time).toDateString();

/** What is drawn of a conversation. The oldest loaded message needs no date if it is today's. */
export function messageRows(messages: readonly ChatMessageItem[]): MessageRow[] {
  const visible = messages.filter(isVisible);
  return visible.map((message, index) => ({
    message,
    startsDay: dayOf(message.sentOn) !== dayOf(visible[index - 1]?.sentOn ?? Date.now()),
  }));
}
