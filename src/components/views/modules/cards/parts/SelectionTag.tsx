import { useEffect, useReducer } from 'react';
import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { Module } from '@/models/module/Module';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface SelectionProps {
  defaultSelection?: boolean;
  /** The caller owns the selection: a press only tells it. */
  canEdit?: boolean;
  onPressSelectTag?: () => void;
}

/**
 * The modules whose tag was pressed, each with the `defaultSelection` that the press turned round.
 * Outside the cards, because a list hands a module from one card to another as it scrolls.
 */
const turned = new WeakMap<Module, boolean>();

/** Over the upper corner of a card in a picker. */
export function SelectionTag({ module, ...selection }: SelectionProps & { module: Module }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const given = !!selection.defaultSelection;
  const isTurned = turned.get(module) === given;
  const isSelected = given !== isTurned;

  // Once the picker has changed its word, that word counts.
  useEffect(() => {
    if (turned.get(module) !== given) turned.delete(module);
  }, [module, given]);

  function toggle() {
    selection.onPressSelectTag?.();
    if (selection.canEdit) return;
    if (isTurned) turned.delete(module);
    else turned.set(module, given);
    redraw();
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
