import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { moduleCountText } from './moduleCountText';

/** Above a skill's modules of one kind or one partner, in a list that stands on `outlines.list`. */
export function ModuleSectionHeader({ title, count }: { title: string; count: number }) {
  return (
    <View style={styles.row}>
      <AppText role="heading" type={TextType.BOLD} numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      <Glyph name={AppImages.modulesSVG} size={12} color={brandOn(CurrentTheme.Theme.BACKGROUNDCOLOR)} />
      <AppText type={TextType.SNORMAL}>{moduleCountText(count)}</AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginTop: 8,
    paddingHorizontal: 6,
  },
  title: { flex: 1 },
});
