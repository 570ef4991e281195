import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { FileUtils } from '@/core/FileUtils';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { quietOn, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import type { TeamMember } from '../Team';

interface Props {
  member: TeamMember;
  name: string;
  picture?: string | null;
  detail?: string | null;
  navigation: Navigator;
  /** Buttons at the row's end. */
  children?: ReactNode;
}

/** Somebody who belongs to a team, or would like to. A press opens the profile, where the organisation allows it. */
export function MemberRow({ member, name, picture, detail, navigation, children }: Props) {
  const { userId, userFullName, profilePic } = member;
  const person = (
    <>
      <ProfileAvatar
        size={50}
        name={userFullName}
        profileImage={picture && FileUtils.getThumbnailUrl(picture)}
      />
      <View style={styles.words}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={1}>
          {name}
        </AppText>
        {!!detail && (
          <AppText type={TextType.SNORMAL} numberOfLines={1} style={styles.detail}>
            {detail}
          </AppText>
        )}
      </View>
    </>
  );

  function openProfile() {
    navigateTo(navigation, RouteNames.LEADERBOARD_USERS_PROFILE_VIEW, {
      userId,
      userFullName: userFullName ?? '',
      userImage: profilePic ?? '',
    });
  }

  return (
    <View style={styles.row}>
      {ApplicationConfiguration.canShowUserDetails ? (
        <AppTouchable highlight style={styles.person} onPress={openProfile}>
          {person}
        </AppTouchable>
      ) : (
        <View style={styles.person}>{person}</View>
      )}
      {children}
    </View>
  );
}

interface RowButtonProps {
  glyph: GlyphName;
  color: string;
  label: string;
  onPress: () => void;
}

export const RowButton = ({ glyph, color, label, onPress }: RowButtonProps) => (
  <AppTouchable borderLessRipple aria-label={label} style={styles.button} onPress={onPress}>
    <Glyph name={glyph} size={24} color={visibleOn(Theme.BACKGROUNDCOLOR, color)} />
  </AppTouchable>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    paddingEnd: 8,
    borderBottomWidth: AppStyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER2,
  },
  person: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingStart: 16,
    paddingEnd: 8,
    paddingVertical: 8,
  },
  words: { flex: 1, gap: 2 },
  detail: { color: quietOn(Theme.BACKGROUNDCOLOR) },
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
