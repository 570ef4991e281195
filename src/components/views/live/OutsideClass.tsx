import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The name of a class that opens outside the app, and the way out. */
export function ClassTopBar({ name, onClose }: { name?: string; onClose: () => void }) {
  const insets = useSafeAreaInsets();
  // The insets name physical sides, which phones swap in right-to-left languages: the larger serves for both.
  const sides = Math.max(insets.left, insets.right);
  return (
    <View style={[styles.bar, { marginTop: insets.top, paddingHorizontal: sides }]}>
      <Glyph name={AppImages.modulesSVG} size={20} color={brandOn(Theme.WHITE)} style={styles.glyph} />
      <AppText role="heading" type={TextType.BOLD} numberOfLines={1} style={CommonStyles.flex}>
        {name}
      </AppText>
      <CloseButton size={20} color={Theme.NEUTRALCOLOR} onPress={onClose} />
    </View>
  );
}

export const OpenInBrowserLink = ({ onPress }: { onPress: () => void }) => (
  <View style={CommonStyles.centered}>
    <AppTouchable role="link" style={styles.link} onPress={onPress}>
      <AppText type={TextType.SEMIBOLD} style={styles.linkText}>
        {texts().activity.clickHereToOpenBrowser}
      </AppText>
    </AppTouchable>
  </View>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_TARGET, backgroundColor: Theme.WHITE },
  glyph: { marginHorizontal: 12 },
  link: { minHeight: TOUCH_TARGET, justifyContent: 'center', padding: 16 },
  linkText: {
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: brandOn(Theme.BACKGROUNDCOLOR),
  },
});
