import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { visibleOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Who is signed in, on the brand colour, which runs up under the status bar. */
export function ProfileHeader({ user, onPress }: { user: AuthenticatedUser; onPress: () => void }) {
  const { top } = useSafeAreaInsets();
  const name = user.getFullName();

  return (
    <View style={[styles.block, { paddingTop: top }]}>
      <AppTouchable
        disabled={!ApplicationConfiguration.enableMyProfile}
        onPress={onPress}
        style={styles.person}
      >
        <ProfileAvatar
          name={name}
          profileImage={user.getThumbnailUrl()}
          size={50}
          invert
          altContainerStyle={styles.initials}
        />
        <View style={CommonStyles.flex}>
          <AppText type={TextType.MBOLD} numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          {user.email ? (
            <AppText type={TextType.SMEDIUM} numberOfLines={1} style={styles.email}>
              {user.email}
            </AppText>
          ) : null}
        </View>
      </AppTouchable>
    </View>
  );
}

const { PRIMARYCOLOR, BACKGROUNDCOLOR, WHITETWO } = CurrentTheme.Theme;

const styles = AppStyleSheet.create({
  block: { backgroundColor: PRIMARYCOLOR },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 30,
    paddingBottom: 15,
    paddingStart: 25,
    paddingEnd: 16,
  },
  initials: { backgroundColor: BACKGROUNDCOLOR },
  name: { color: whiteIfVisibleOn(PRIMARYCOLOR) },
  email: { color: visibleOn(PRIMARYCOLOR, WHITETWO) },
});
