import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { SKILL_GRADIENT } from './skillGradient';

interface Props {
  title: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

const HEIGHT = 37;

/** Leads on from an adaptive journey's path. */
export const GradientButton = ({ title, style, onPress }: Props) => (
  <AppTouchable hitSlop={hitSlopFor(TOUCH_TARGET, HEIGHT)} style={[styles.button, style]} onPress={onPress}>
    <LinearGradient {...SKILL_GRADIENT} style={StyleSheet.absoluteFill} />
    <AppText type={TextType.SSEMIBOLD} numberOfLines={1} style={styles.title}>
      {title}
    </AppText>
    <Glyph name={AppImages.rightArrowSVG} size={14} color={Theme.WHITE} directionSense />
  </AppTouchable>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    overflow: 'hidden',
    borderRadius: 4,
  },
  title: { flexShrink: 1, color: Theme.WHITE },
});
