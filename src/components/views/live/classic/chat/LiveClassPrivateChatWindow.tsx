import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Picture } from '@/components/images/Picture';
import { BottomUpList } from '@/components/lists/BottomUpList';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { HeaderBackButton } from '@/navigation/headers/HeaderButton';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { HEADER_COLORS } from '../ClassHeader';
import type { LiveClassChatItem, LiveClassPrivateChatWindowProps } from '../LiveClassParts';
import { ChatComposer } from './ChatComposer';

/** The conversation with one person, the newest message at the foot. */
export function LiveClassPrivateChatWindow({
  roomId,
  title,
  chatMessages,
  sendMessage,
  close,
}: LiveClassPrivateChatWindowProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={CommonStyles.flex}>
      <AppStatusBar translucent barStyle={BarStyle.LIGHT} />
      <LinearGradient colors={HEADER_COLORS} style={{ paddingTop: top }}>
        <View style={styles.header}>
          <HeaderBackButton onPress={close} />
          <AppText role="heading" type={TextType.SEMIBOLD} numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          <Picture source={AppImages.profileImageThumbnail} style={styles.picture} />
        </View>
      </LinearGradient>
      <BottomUpList
        data={chatMessages}
        renderItem={renderMessage}
        keyOf={idOf}
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.messages}
      />
      <ChatComposer roomId={roomId} onSend={sendMessage} />
    </View>
  );
}

const Bubble = memo(function Bubble({ item: { message, otherUserMessage } }: { item: LiveClassChatItem }) {
  // Side and colour tell whose it is only to those who see them.
  const label = otherUserMessage
    ? undefined
    : stringTemplateParser(texts().chat.ownMessage, { text: message });
  return (
    <View style={[styles.bubble, otherUserMessage ? styles.theirs : styles.own]}>
      <AppText selectable aria-label={label}>
        {message}
      </AppText>
    </View>
  );
});

const renderMessage = (item: LiveClassChatItem) => <Bubble item={item} />;
const idOf = ({ messageId }: LiveClassChatItem) => messageId;

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: 56, paddingEnd: 16 },
  title: { flex: 1, marginHorizontal: 8, color: Theme.WHITE },
  picture: { width: 36, height: 36, borderRadius: 18 },
  messages: { padding: 16 },
  bubble: {
    maxWidth: '80%',
    marginBottom: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  theirs: { alignSelf: 'flex-start', borderColor: Theme.BORDER2, backgroundColor: Theme.WHITE },
  own: { alignSelf: 'flex-end', borderColor: Theme.PALEGREYTHREE, backgroundColor: Theme.PALEGREYTHREE },
});
