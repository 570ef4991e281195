import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useBundleVersion } from '@/components/labels/useBundleVersion';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { MENU_INDENT } from './MenuRow';

/** The foot of the menu. A tap on the version looks for an update. */
export function VersionRow({ onPress }: { onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  const version = useBundleVersion();
  return (
    <View style={[styles.foot, { paddingBottom: bottom }]}>
      <AppTouchable
        aria-label={`${texts().codePush.update} ${version ?? ''}`}
        onPress={onPress}
        style={styles.row}
        testID="menu-version"
      >
        <AppText type={TextType.SSEMIBOLD}>{version}</AppText>
      </AppTouchable>
    </View>
  );
}

const styles = AppStyleSheet.create({
  foot: { borderTopWidth: 1, borderColor: CurrentTheme.Theme.PALEGREY },
  row: { minHeight: 48, paddingVertical: 15, paddingHorizontal: MENU_INDENT },
});
