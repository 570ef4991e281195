import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { moment } from '@/core/base/dates';

import type { HeaderParams } from './HeaderParams';

export const conversationTitle = ({ conversation, status }: HeaderParams['ChatWindow']) => (
  <View style={styles.row}>
    <ProfileAvatar invert size={30} name={conversation?.name} profileImage={conversation?.profilePic} />
    <TwoLines type={TextType.BOLD} first={conversation?.name} second={conversation?.isTeam ? '' : status} />
  </View>
);

export const attachmentTitle = ({ userDetails, messageItem }: HeaderParams['ChatAttachmentView']) => (
  <TwoLines
    type={TextType.SNORMAL}
    first={userDetails?.name}
    second={messageItem?.sentOn ? moment(messageItem.sentOn).format('hh:mm a') : ''}
  />
);

function TwoLines({ type, first, second }: { type: TextType; first?: string | null; second?: string }) {
  // Two lines fill the bar: they can't follow a larger font.
  const line = { numberOfLines: 1, allowFontScaling: false, style: styles.line };
  return (
    <View style={styles.lines}>
      {!!first && (
        <AppText role="heading" type={type} {...line}>
          {first}
        </AppText>
      )}
      {!!second && (
        <AppText type={TextType.SMEDIUM} {...line}>
          {second}
        </AppText>
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  lines: { flex: 1 },
  line: { color: commonHeaderTintColor },
});
