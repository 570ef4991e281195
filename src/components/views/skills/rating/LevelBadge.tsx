import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { SkillAssessmentUtils } from '@/models/skillAssessment/SkillAssessmentUtils';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A level on its colour of the palette; grey with a dash while nothing is rated. */
export function LevelBadge({ level, palette }: { level: number; palette: readonly string[] }) {
  const { levelText, levelBg } = SkillAssessmentUtils.getValidLevelInfo(level, 0, palette);
  const color = level > 0 ? CurrentTheme.Theme.BLACK : CurrentTheme.Theme.NEUTRALCOLOR;
  return (
    <View testID="level-badge" style={[styles.badge, { backgroundColor: levelBg }]}>
      <Glyph name={AppImages.level} size={14} color={color} />
      <AppText type={TextType.SSEMIBOLD} style={{ color }}>
        {`${texts().mySkills.levelText} ${levelText}`}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
});
