import { ScrollView } from 'react-native';

import { ChoiceChip } from '@/components/buttons/ChoiceChip';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { useFocusedTabInView } from '@/components/tabs/useFocusedTabInView';

interface Props {
  categories: { id: number; name: string }[];
  activeId: number;
  onSelect: (id: number) => void;
}

/** The programme categories. The active one stays in view. */
export function SkillCategoryChips({ categories, activeId, onSelect }: Props) {
  const ids = categories.map(({ id }) => id);
  const { stripProps, measureTab } = useFocusedTabInView(ids, ids.indexOf(activeId));
  return (
    <ScrollView
      {...stripProps}
      role="radiogroup"
      style={CommonStyles.noFlex}
      contentContainerStyle={styles.row}
    >
      {categories.map(({ id, name }) => (
        <ChoiceChip
          key={id}
          text={name}
          isChosen={id === activeId}
          onPress={() => onSelect(id)}
          onLayout={measureTab(id)}
        />
      ))}
    </ScrollView>
  );
}

const styles = AppStyleSheet.create({
  row: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
});
