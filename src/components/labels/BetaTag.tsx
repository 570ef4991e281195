import { type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Marks a feature as new. It is as wide as its parent: stand it in a box of its own, or position it. */
export function BetaTag({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.tag, containerStyle]}>
      <AppText type={TextType.XSNORMAL} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.text}>
        {texts().common.beta}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  tag: {
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CurrentTheme.Theme.BETA_TAG,
  },
  text: { color: CurrentTheme.Theme.WHITE },
});
