import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { LanguageKey } from '@/language/LanguageKey';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  language: { key: string; label: string };
  isSelected: boolean;
  /** Without it the row only tells what is selected. */
  onPress?: () => void;
}

export function LanguageRow({ language: { key, label }, isSelected, onPress }: Props) {
  const content = (
    <>
      <AppText type={isSelected ? TextType.BOLD : TextType.NORMAL} style={styles.label}>
        {key === LanguageKey.ENGLISH ? `${label} (default language)` : label}
      </AppText>
      {isSelected && <Glyph name={AppImages.tickSVG} size={20} color={CurrentTheme.Theme.SUCCESS} />}
    </>
  );

  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <AppTouchable role="radio" aria-checked={isSelected} style={styles.row} onPress={onPress}>
      {content}
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  label: { flexShrink: 1 },
});
