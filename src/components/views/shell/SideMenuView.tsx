import { useDrawerStatus, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { useCodePushUpdate } from '@/components/updates/useCodePushUpdate';
import { useLogOut } from '@/components/views/signin/engine/useLogOut';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { useLanguage } from '@/language/useLanguage';
import { Piece } from '@/navigation/Piece';
import { onForeground } from '@/platform/app/onForeground';
import { useBack } from '@/platform/back/useBack';
import { inert } from '@/platform/focus/inert';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { getDrawerRoutes } from './menu/getDrawerRoutes';
import { MenuRow } from './menu/MenuRow';
import { ProfileHeader } from './menu/ProfileHeader';
import { VersionRow } from './menu/VersionRow';

/** The side menu. Open or closed, it also logs out when told to, and looks for an update at each return to the app. */
export function SideMenuView({ navigation }: Pick<DrawerContentComponentProps, 'navigation'>) {
  const isOpen = useDrawerStatus() === 'open';
  const languagePicker = useRef<ModalHandle>(null);
  const openLanguagePicker = useLatestCallback(() => languagePicker.current?.open());
  const { isLoggingOut, proceedLogout } = useLogOut();
  const { checkForCodePushUpdate, updateModal } = useCodePushUpdate();
  useLanguage();
  useEffect(() => onForeground(() => void checkForCodePushUpdate()), [checkForCodePushUpdate]);
  // Before the screens behind it, which would go back themselves.
  useBack(() => {
    navigation.closeDrawer();
    return true;
  }, isOpen);

  const user = AppConfig.getAppUser();
  if (!user) return null;

  const offersLanguages = AppConfig.canSupportVariableLanguages;
  const groups = getDrawerRoutes({ user, navigation, ...(offersLanguages && { openLanguagePicker }) });
  const { drawer } = texts();

  const afterClosing = (action: () => void) => () => {
    navigation.closeDrawer();
    action();
  };

  return (
    <>
      <View style={styles.menu} testID="side-menu" {...inert(!isOpen)}>
        <ProfileHeader user={user} onPress={() => navigateTo(navigation, RouteNames.MY_PROFILE_VIEW)} />
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          {groups.map((entries) => (
            <View key={entries[0]?.key} style={[styles.group, styles.ruled]}>
              {entries.map(({ key, onPress, ...entry }) => (
                <MenuRow key={key} {...entry} onPress={afterClosing(onPress)} />
              ))}
            </View>
          ))}
          {ApplicationConfiguration.isAllowLogout && (
            <View style={styles.group}>
              <MenuRow
                label={isLoggingOut ? drawer.logoutMessage : drawer.logoutText}
                glyph="end_session"
                uniqueId="1705513588386"
                isBusy={isLoggingOut}
                onPress={proceedLogout}
              />
            </View>
          )}
        </ScrollView>
        <VersionRow onPress={() => checkForCodePushUpdate(true)} />
      </View>
      {offersLanguages && (
        <Piece
          of="PreferredLanguagePicker"
          ref={languagePicker}
          navigation={navigation}
          isInitialLanguagePicker={false}
          onClose={() => languagePicker.current?.close()}
        />
      )}
      {updateModal}
    </>
  );
}

const styles = AppStyleSheet.create({
  menu: { flex: 1, backgroundColor: CurrentTheme.Theme.WHITE },
  group: { paddingVertical: 8 },
  ruled: { borderBottomWidth: 1, borderColor: CurrentTheme.Theme.PALEGREY },
});
