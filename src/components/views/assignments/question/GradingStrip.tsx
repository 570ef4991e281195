import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor, brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** What a question is worth, and the way to how it is graded. */
export function GradingStrip({ maxPoint, onPress }: { maxPoint: number | string; onPress: () => void }) {
  const { pointsWithNumber, viewGradingCriteria } = texts().activity.assignment;
  return (
    <View style={styles.strip}>
      <View style={[styles.chip, styles.points]}>
        <AppText type={TextType.SBOLD} style={styles.pointsText}>
          {stringTemplateParser(pointsWithNumber, { points: String(maxPoint) || '-' })}
        </AppText>
      </View>
      <AppTouchable hitSlop={hitSlopFor(100, HEIGHT)} style={[styles.chip, styles.link]} onPress={onPress}>
        <AppText type={TextType.SSEMIBOLD} style={styles.linkText}>
          {viewGradingCriteria}
        </AppText>
        <Glyph name={AppImages.rightArrowSVG} size={12} color={brand} directionSense />
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.WHITE);
const HEIGHT = 30;

const styles = AppStyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: HEIGHT,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: HEIGHT / 2,
  },
  points: { backgroundColor: Theme.PRIMARYCOLOR },
  pointsText: { flexShrink: 1, color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
  link: { backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.08) },
  linkText: { flexShrink: 1, color: brand },
});
