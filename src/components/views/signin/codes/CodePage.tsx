import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SvgImage } from '@/components/images/SvgImage';
import { FormScrollView } from '@/components/keyboard/FormScrollView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { GLYPH_CIRCLE_SIZE, GlyphCircle } from '@/components/views/signin/form/GlyphCircle';
import { isRTL } from '@/platform/direction/direction';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  title: string;
  message: string;
}

/** What stands under the header of a step with a one-time code: the sign-in page's wave and circle, in small. */
export function CodePage({ title, message, children }: PropsWithChildren<Props>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FormScrollView contentContainerStyle={{ paddingBottom: bottom + 16 }}>
      <View style={styles.band} />
      <SvgImage
        source={IllustrationNames.loginCurve}
        width="100%"
        height={GLYPH_CIRCLE_SIZE}
        containerStyle={styles.curve}
      />
      <GlyphCircle glyph="otp_verification" style={styles.circle} />
      <View style={styles.column}>
        <AppText role="heading" type={TextType.XLBOLD} style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.message}>{message}</AppText>
        {children}
      </View>
    </FormScrollView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  band: { height: 40, backgroundColor: Theme.PRIMARYCOLOR },
  // Overlaps the band, or a line of the page shows between the two at some pixel ratios.
  curve: { marginTop: -1, transform: [{ scaleX: isRTL() ? -1 : 1 }] },
  circle: { marginTop: -GLYPH_CIRCLE_SIZE - 16 },
  column: { width: '100%', maxWidth: 440, alignSelf: 'center', paddingHorizontal: 24, gap: 8 },
  title: { marginTop: 24, textAlign: 'center' },
  message: {
    marginBottom: 16,
    textAlign: 'center',
    color: quietOn(Theme.BACKGROUNDCOLOR),
  },
});
