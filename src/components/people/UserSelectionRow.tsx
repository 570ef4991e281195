import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { FileUtils } from '@/core/FileUtils';
import type { FoundUser } from '@/models/people/UserSearchApi';
import { AppImages } from '@/theme/AppImages';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { CustomUsersList } from './UserSelectionParams';

interface Props extends Pick<CustomUsersList, 'hideSecondaryInfo' | 'extraInfoRenderer'> {
  user: FoundUser;
  /** With a value, the row has a check box. */
  isChosen?: boolean;
  /** Without it the row is only for reading. */
  onPress?: (user: FoundUser) => void;
}

export const UserSelectionRow = memo(function UserSelectionRow(props: Props) {
  const { user, isChosen, onPress, hideSecondaryInfo, extraInfoRenderer } = props;
  const name = [user.userFirstName, user.userLastName].filter(Boolean).join(' ');
  const hasCheckBox = isChosen !== undefined;

  const content = (
    <>
      {hasCheckBox && (
        <Glyph
          name={isChosen ? AppImages.checkedSVG : AppImages.unCheckedSVG}
          size={24}
          color={visibleAnywhere(Theme.ACCENTCOLOR)}
        />
      )}
      <ProfileAvatar
        size={50}
        name={name || user.userName}
        profileImage={user.profilePic && FileUtils.getThumbnailUrl(user.profilePic)}
      />
      <View style={styles.words}>
        <AppText type={TextType.BOLD} numberOfLines={1}>
          {name || user.userName}
        </AppText>
        {!hideSecondaryInfo && !!name && (
          <AppText type={TextType.SNORMAL} numberOfLines={1} style={styles.userName}>
            {user.userName}
          </AppText>
        )}
        {extraInfoRenderer?.(user)}
      </View>
    </>
  );

  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <AppTouchable
      highlight
      role={hasCheckBox ? 'checkbox' : 'button'}
      aria-checked={isChosen}
      style={styles.row}
      onPress={() => onPress(user)}
    >
      {content}
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: AppStyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER2,
  },
  words: { flex: 1, gap: 2 },
  userName: { color: visibleAnywhere(Theme.NEUTRALCOLOR) },
});
