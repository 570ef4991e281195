import { useState } from 'react';
import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface SelectionProps {
  defaultSelection?: boolean;
  /** The caller owns the selection: a press only tells it. */
  canEdit?: boolean;
  onPressSelectTag?: () => void;
}

/** Over the upper corner of a card in a picker. */
export function SelectionTag({ moduleId, ...selection }: SelectionProps & { moduleId: number }) {
  // By module, because a list uses one card for many.
  const [chosen, setChosen] = useState<Record<number, boolean>>({});
  const isSelected = chosen[moduleId] ?? !!selection.defaultSelection;

  function toggle() {
    selection.onPressSelectTag?.();
    if (!selection.canEdit) setChosen({ ...chosen, [moduleId]: !isSelected });
  }

  return (
    <View style={styles.corner}>
      <TagView
        text={isSelected ? 'Unselect' : 'Select'}
        disabled={false}
        ctrStyle={isSelected ? styles.selected : styles.unselected}
        onPress={toggle}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  // The padding holds the tag's touch area: Android takes no touch outside a parent.
  corner: { position: 'absolute', top: 0, end: 0, padding: 10, pointerEvents: 'box-none' },
  selected: { backgroundColor: '#DA3832' },
  unselected: { backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR },
});
