import { StyleSheet, View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { useOrientationHelper } from '@/components/screen/OrientationHelper';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** Lies over a picture that hasn't come yet. */
export function PhotoLoadingCover() {
  const { isLandscape } = useOrientationHelper();
  return (
    <View aria-busy style={[styles.cover, isLandscape && styles.sideBySide]}>
      <AppText type={TextType.SEMIBOLD} style={styles.text}>
        {texts().activity.loadingYourPage}
      </AppText>
      <SvgImage source={IllustrationNames.documentLoadVIEW} width={210} height={115} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 16,
    backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR,
  },
  sideBySide: { flexDirection: 'row', gap: 30 },
  text: { flexShrink: 1, textAlign: 'center' },
});
