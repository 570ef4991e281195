import { useRef } from 'react';
import { ScrollView } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import type { ProgramCategoryChip } from '@/components/views/skills/SkillFilterHelper';
import { texts } from '@/language/texts';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  chips: readonly ProgramCategoryChip[];
  onSelect: (programCategoryName: string) => void;
}

const CHIP_HEIGHT = 34;

/** The programme categories, of which one is always selected. */
export function CategoryChips({ chips, onSelect }: Props) {
  const row = useRef<ScrollView>(null);
  if (chips.length === 0) return null;

  return (
    <ScrollView
      ref={row}
      horizontal
      role="radiogroup"
      aria-label={texts().mySkills.programCategory}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.row}
      onContentSizeChange={() => {
        if (chips.at(-1)?.isSelect) row.current?.scrollToEnd({ animated: false });
      }}
    >
      {chips.map(({ programCategoryName: name, isSelect }) => (
        <AppTouchable
          key={name}
          role="radio"
          aria-checked={isSelect}
          hitSlop={hitSlopFor(TOUCH_TARGET, CHIP_HEIGHT)}
          style={[styles.chip, isSelect && styles.selected]}
          onPress={() => onSelect(name)}
        >
          <AppText type={TextType.SSEMIBOLD} style={isSelect ? styles.selectedText : styles.text}>
            {name}
          </AppText>
        </AppTouchable>
      ))}
    </ScrollView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { minHeight: 50, alignItems: 'center', gap: 8, paddingHorizontal: 15 },
  chip: {
    minHeight: CHIP_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: CHIP_HEIGHT / 2,
    backgroundColor: Theme.NOT_STARTED_TAG,
  },
  selected: { backgroundColor: Theme.PRIMARYCOLOR },
  text: { color: Theme.MYSKILLGREY },
  selectedText: { color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
});
