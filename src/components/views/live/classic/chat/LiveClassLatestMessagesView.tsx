import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { LiveClassLatestMessagesProps } from '../LiveClassParts';

const SHOWN_MESSAGES = 2;
/** The strip's height is fixed, and must hold three lines. */
const LARGEST_FONT = 1.5;

/** The newest lines of the public chat. Whoever puts it on the screen opens the chat with it. */
export function LiveClassLatestMessagesView({ latestMessage, messageCount }: LiveClassLatestMessagesProps) {
  const { message, messages } = texts().chat;
  return (
    <View style={styles.strip}>
      <View style={styles.title}>
        <View style={styles.arrow}>
          <Glyph name={AppImages.upArrowSVG} size={10} color={Theme.NEUTRALCOLOR} />
        </View>
        <AppText type={TextType.SSEMIBOLD} maxFontSizeMultiplier={LARGEST_FONT}>
          {messageCount === 1 ? message : messages}
        </AppText>
        {messageCount > 0 && <TagView text={messageCount} ctrStyle={styles.count} />}
      </View>
      {latestMessage.slice(0, SHOWN_MESSAGES).map((item) => (
        <AppText
          key={item.messageId}
          type={TextType.SNORMAL}
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_FONT}
        >
          <AppText type={TextType.SSEMIBOLD}>{item.displayName}</AppText>
          {`: ${item.message.replace(/\s+/g, ' ')}`}
        </AppText>
      ))}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  strip: {
    flex: 1,
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: Theme.BORDER2,
    backgroundColor: Theme.WHITE,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  arrow: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: Theme.NEUTRALCOLOR,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { paddingVertical: 1, paddingHorizontal: 8, alignSelf: 'center' },
});
