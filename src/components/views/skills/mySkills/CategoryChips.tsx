import { useRef } from 'react';
import { ScrollView } from 'react-native';

import { ChoiceChip } from '@/components/buttons/ChoiceChip';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { ProgramCategoryChip } from '@/components/views/skills/SkillFilterHelper';
import { texts } from '@/language/texts';

interface Props {
  chips: readonly ProgramCategoryChip[];
  onSelect: (programCategoryName: string) => void;
}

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
      {chips.map(({ programCategoryName: name, isSelect, currentSkillCount: count }) => (
        <ChoiceChip
          key={name}
          text={count ? `${name} (${count})` : name}
          isChosen={isSelect}
          onPress={() => onSelect(name)}
        />
      ))}
    </ScrollView>
  );
}

const styles = AppStyleSheet.create({
  row: { minHeight: 50, alignItems: 'center', gap: 8, paddingHorizontal: 15 },
});
