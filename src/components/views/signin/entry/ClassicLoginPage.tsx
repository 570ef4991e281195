import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Picture } from '@/components/images/Picture';
import { FormScrollView } from '@/components/keyboard/FormScrollView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { bringsLoginBackground } from '@/theme/pictures';

import type { LoginPageProps } from './LoginBackdrop';

const PLAIN_EDITIONS = ['isHerova', 'isZujutom', 'isGizonan', 'isNivinelJinadak', 'isDohefeProd'] as const;

/** The edition's picture. The form stands on a light card, so that it can be read whatever the picture shows. */
export function ClassicLoginPage({ corner, foot, children }: LoginPageProps) {
  const insets = useSafeAreaInsets();
  const isPlain = PLAIN_EDITIONS.some((name) => AppConfig[name]());
  // The picture that stands in for a missing one is dark.
  const isLight = isPlain || (AppConfig.isLightBackground() && bringsLoginBackground);
  const color = isLight ? Theme.TEXTCOLORFIVE : Theme.WHITE;
  // An edition's own picture may have any colour behind the words.
  const ground =
    !isPlain && bringsLoginBackground ? addAlphaToColor(isLight ? Theme.WHITE : Theme.BLACK, 0.6) : undefined;

  return (
    <View style={styles.page}>
      {!isPlain && <Picture source={AppImages.LoginBackground} style={StyleSheet.absoluteFill} />}
      <FormScrollView>
        <View style={[styles.middle, { paddingTop: insets.top + 80 }]}>
          <View style={[styles.column, isPlain ? styles.plain : [styles.card, CommonStyles.shadowView]]}>
            {children}
          </View>
        </View>
        {foot(color, ground)}
        {corner(color, ground)}
      </FormScrollView>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  column: { width: '100%', maxWidth: 440 },
  plain: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 8 },
  card: { padding: 20, borderRadius: 12, backgroundColor: Theme.WHITE },
});
