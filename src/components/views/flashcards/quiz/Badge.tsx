import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface BadgeProps {
  text: string;
  color: string;
  size: number;
  /** What a screen reader says in place of the text. */
  label?: string;
}

/** An option's letter or number on a disc. */
export function Badge({ text, color, size, label }: BadgeProps) {
  return (
    <View style={[styles.disc, { minWidth: size, height: size, backgroundColor: color }]}>
      <AppText
        type={size < 20 ? TextType.XSBOLD : TextType.SBOLD}
        aria-label={label}
        allowFontScaling={false}
        lineHeight={size}
        style={{ color: readableOn(color) }}
      >
        {text}
      </AppText>
    </View>
  );
}

export function Mark({ isRight }: { isRight: boolean }) {
  const { correct, wrong } = texts().activity.quiz;
  const { SUCCESS, ALERT } = CurrentTheme.Theme;
  return isRight ? (
    <Glyph name={AppImages.correctSVG} size={20} color={SUCCESS} accessibilityLabel={correct} />
  ) : (
    <Glyph name={AppImages.wrongSVG} size={20} color={ALERT} accessibilityLabel={wrong} />
  );
}

const styles = AppStyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
});
