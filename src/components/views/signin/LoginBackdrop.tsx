import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { SvgImage } from '@/components/images/SvgImage';
import { LanguageSwitcher } from '@/components/language/LanguageSwitcher';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { VersionLabel } from '@/components/labels/VersionLabel';
import { isRTL } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { LogoCircle } from './LogoCircle';

/** What stands around every sign-in form: the brand's band with the logo, the language, the version. */
export function LoginBackdrop({ children }: PropsWithChildren) {
  const insets = useSafeAreaInsets();
  const curveHeight = Math.min(useWindowDimensions().width / 2.9, 140);

  return (
    <KeyboardAvoidingView behavior="padding" style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <AppStatusBar translucent />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled" bounces={false}>
        <View style={[styles.band, { paddingTop: insets.top + 48 }]}>
          <LogoCircle />
          <View style={[styles.corner, { top: insets.top + 8 }]}>
            <LanguageSwitcher />
          </View>
        </View>
        <SvgImage
          source={IllustrationNames.loginCurve}
          width="100%"
          height={curveHeight}
          containerStyle={styles.curve}
        />
        <View style={styles.content}>{children}</View>
        <VersionLabel style={[styles.version, { marginBottom: insets.bottom + 16 }]} />
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = AppStyleSheet.create({
  page: { flexGrow: 1 },
  band: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR,
    zIndex: 1,
  },
  corner: { position: 'absolute', end: 8 },
  // Overlaps the band, or a line of the page shows between the two at some pixel ratios.
  curve: { marginTop: -1, transform: [{ scaleX: isRTL() ? -1 : 1 }] },
  // As high as the form, so that the band stands still when the loader or a failure shows.
  content: {
    flexGrow: 2,
    minHeight: 300,
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    paddingHorizontal: 24,
  },
  version: { marginTop: 16, textAlign: 'center' },
});
