import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { Utils } from '@/core/Utils';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { FilterCategory } from './FilterCategory';
import { selectedOptions } from './filterSelection';
import { FILTER_ITEM_HEIGHT } from './filterSizes';

interface Props {
  categories: readonly FilterCategory[];
  shownIndex: number;
  onShow: (index: number) => void;
}

const ROWS_AT_THE_TOP = 3;

export function CategoryColumn({ categories, shownIndex, onShow }: Props) {
  const column = useRef<ScrollView>(null);
  const columnHeight = useRef(0);
  const rows = categories.flatMap((category, index) => (category.isHidden ? [] : [{ category, index }]));

  function bringToMiddle(row: number) {
    const y = row < ROWS_AT_THE_TOP ? 0 : (row + 1) * FILTER_ITEM_HEIGHT - columnHeight.current / 2;
    column.current?.scrollTo({ y: Math.max(0, y) });
  }

  return (
    <View
      style={styles.column}
      onLayout={(event) => (columnHeight.current = event.nativeEvent.layout.height)}
    >
      <ScrollView ref={column} role="tablist" bounces={false} showsVerticalScrollIndicator={false}>
        {rows.map(({ category, index }, row) => (
          <CategoryRow
            key={index}
            category={category}
            isShown={index === shownIndex}
            onPress={() => {
              onShow(index);
              bringToMiddle(row);
            }}
          />
        ))}
      </ScrollView>
    </View>
  );
}

interface RowProps {
  category: FilterCategory;
  isShown: boolean;
  onPress: () => void;
}

function CategoryRow({ category, isShown, onPress }: RowProps) {
  const name = Utils.capitalizeFirstLetter(category.fieldName);
  const count = selectedOptions(category).length;
  return (
    <AppTouchable
      role="tab"
      aria-selected={isShown}
      aria-label={count > 0 ? `${name} (${count})` : name}
      style={[styles.row, isShown && styles.shownRow]}
      onPress={onPress}
    >
      {count > 0 && <View style={styles.dot} />}
      <AppText
        type={isShown ? TextType.SBOLD : TextType.SMEDIUM}
        numberOfLines={linesInLargeFont(2)}
        style={styles.name}
      >
        {name}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  column: { width: '35%', backgroundColor: Theme.GREY2 },
  row: {
    minHeight: FILTER_ITEM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 4,
    paddingStart: 16,
    paddingEnd: 8,
    borderBottomWidth: 1,
    borderColor: Theme.PALEGREY,
  },
  shownRow: { backgroundColor: Theme.WHITE },
  // In the margin, so that the name doesn't move when the dot comes.
  dot: {
    position: 'absolute',
    start: 6,
    width: 5,
    height: 5,
    borderRadius: 3,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  name: { flex: 1 },
});
