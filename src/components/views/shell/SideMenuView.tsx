import { useDrawerStatus, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { VersionLabel } from '@/components/labels/VersionLabel';
import { logOutFromApp } from '@/components/views/signin/logOutFromApp';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { useAppSelector } from '@/core/state/storeHooks';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { useLanguage } from '@/language/useLanguage';
import { useLeaveSession } from '@/navigation/useLeaveSession';
import { useBack } from '@/platform/back/useBack';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function SideMenuView({ navigation }: Pick<DrawerContentComponentProps, 'navigation'>) {
  const insets = useSafeAreaInsets();
  const user = useAppSelector((state) => state.userDetails.authenticatedUser);
  useLanguage();
  // Before the screens behind it, which would go back themselves.
  useBack(() => {
    navigation.closeDrawer();
    return true;
  }, useDrawerStatus() === 'open');
  const name = `${user?.firstName ?? ''} ${user?.lastName ?? ''}`;

  return (
    <View style={CommonStyles.flex}>
      <View style={[styles.person, { paddingTop: insets.top + 30 }]}>
        <ProfileAvatar name={name} profileImage={user?.userImage} size={50} invert />
        <View>
          <AppText type={TextType.MBOLD} numberOfLines={2} style={styles.onBrand}>
            {name}
          </AppText>
          <AppText type={TextType.SNORMAL} numberOfLines={1} style={styles.onBrand}>
            {user?.email}
          </AppText>
        </View>
      </View>
      <ScrollView contentContainerStyle={styles.entries}>
        {ApplicationConfiguration.isAllowLogout && <LogOutEntry />}
      </ScrollView>
      <VersionLabel style={[styles.version, { marginBottom: insets.bottom + 16 }]} />
    </View>
  );
}

function LogOutEntry() {
  const [isLeaving, setIsLeaving] = useState(false);
  const leaveSession = useLeaveSession();

  async function logOut() {
    setIsLeaving(true);
    try {
      await logOutFromApp();
      await CurrentLanguage.setLangSwitchedInLogin(false);
      leaveSession();
    } catch {
      setIsLeaving(false);
      showNotice({ text: texts().drawer.cannotLogoutText, color: 'ALERT' });
    }
  }

  return (
    <AppTouchable disabled={isLeaving} onPress={logOut} style={styles.entry}>
      <AppText type={TextType.SEMIBOLD}>
        {isLeaving ? texts().drawer.logoutMessage : texts().drawer.logoutText}
      </AppText>
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  person: {
    gap: 12,
    paddingBottom: 15,
    paddingHorizontal: 25,
    backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR,
  },
  onBrand: { color: CurrentTheme.Theme.WHITE },
  entries: { paddingVertical: 8 },
  entry: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 35 },
  version: { marginHorizontal: 35 },
});
