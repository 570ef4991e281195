import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTextInput } from '@/components/text/AppTextInput';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { accentOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { useChatDraft } from './chatDrafts';

interface Props {
  roomId: string;
  /** In place of what can be written, why nothing can. */
  blockedText?: string;
  /** Before the input. */
  children?: ReactNode;
  /** Never gets a blank text. */
  onSend: (text: string) => void;
}

/** Where a message is written: a field that grows with its text, up to a few lines. */
export function ChatComposer({ roomId, blockedText, children, onSend }: Props) {
  const [text, setText] = useChatDraft(roomId);
  const { privateChatPlaceholder } = texts().chat;

  function send() {
    Keyboard.dismiss();
    if (!text.trim()) return;
    onSend(text);
    setText('');
  }

  if (blockedText)
    return (
      <View style={[styles.bar, styles.blocked]}>
        <AppText type={TextType.SSEMIBOLD} numberOfLines={linesInLargeFont(2)} style={styles.blockedText}>
          {blockedText}
        </AppText>
      </View>
    );

  return (
    <View style={styles.bar}>
      {children}
      <AppTextInput
        multiline
        autoCorrect
        value={text}
        placeholder={privateChatPlaceholder}
        aria-label={privateChatPlaceholder}
        onChangeText={setText}
        style={styles.input}
      />
      <AppTouchable borderLessRipple aria-label={texts().common.send} style={styles.send} onPress={send}>
        <Glyph directionSense name={AppImages.sendSVG} color={accentOn(Theme.WHITE)} />
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 8,
    minHeight: 64,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: Theme.BORDER2,
    backgroundColor: Theme.WHITE,
  },
  blocked: { alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.PALEGREYTHREE },
  blockedText: { textAlign: 'center', color: Theme.TEXTCOLORFIVE },
  input: {
    flex: 1,
    minHeight: TOUCH_TARGET,
    maxHeight: 120,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Theme.BORDER2,
    borderRadius: TOUCH_TARGET / 2,
  },
  send: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
