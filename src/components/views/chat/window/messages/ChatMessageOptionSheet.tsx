import type { ModalRef } from '@/components/dialogs/ModalBox';
import { OptionsSheet, type SheetOption } from '@/components/dialogs/OptionsSheet';
import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';
import { copyText } from '@/platform/share/clipboard';
import { AppImages } from '@/theme/AppImages';

import { isOwn } from '../../service/messageRules';
import type { ChatMessageItem } from '../ChatMessageItem';

interface Props {
  ref: ModalRef;
  /** The message that was held. */
  chatItem: ChatMessageItem | undefined;
  onForward: (message: ChatMessageItem) => void;
  onDelete: (message: ChatMessageItem) => void;
}

export function ChatMessageOptionSheet({ ref, chatItem, onForward, onDelete }: Props) {
  const { common, chat } = texts();
  const { type = 'text', messageText = '', imageUrl } = chatItem ?? {};
  const isText = type === 'text';

  async function copy() {
    if (await copyText(messageText))
      showNotice({ text: texts().common.messageCopiedText, duration: 'short' });
  }

  const options: (SheetOption | false)[] = chatItem
    ? [
        isText && { label: chat.copyText, glyph: AppImages.copy, onChoose: () => void copy() },
        // An attachment that hasn't arrived would reach nobody.
        (isText || !!imageUrl) && {
          label: chat.forwardMessage,
          glyph: AppImages.forward,
          onChoose: () => onForward(chatItem),
        },
        isOwn(chatItem) && {
          label: common.deleteText,
          glyph: AppImages.trash,
          onChoose: () => onDelete(chatItem),
        },
      ]
    : [];
  return (
    <OptionsSheet
      ref={ref}
      title={common.moreOptionsText}
      options={options.filter((option) => option !== false)}
    />
  );
}
