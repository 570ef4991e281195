import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { useFootBar } from '@/components/screen/useFootBar';
import { AppText, TextType } from '@/components/text/AppText';
import { lineHeightFor } from '@/components/text/textTypes';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { useLanguage } from '@/language/useLanguage';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { FontSizes } from '@/theme/fonts';

import { FilterMark } from './FilterMark';
import { FILTER_HEIGHT } from './filterSizes';

export interface FilterBarProps {
  /** The `display` text of the sort in force. */
  sortBy?: string;
  filterCount?: number;
  onPressSortButton?: () => void;
  onPressFilterButton?: () => void;
  showSort?: boolean;
  showFilter?: boolean;
  /** Off while there is nothing to sort: the half keeps its resting colour. */
  enableSort?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The strip beside a list that opens its sort box and its filter sheet, and says what is in force. */
export const FilterBar = memo(function FilterBar({
  sortBy = '',
  filterCount = 0,
  onPressSortButton,
  onPressFilterButton,
  showSort = true,
  showFilter = true,
  enableSort = true,
  containerStyle,
}: FilterBarProps) {
  useLanguage();
  const footBar = useFootBar();
  return (
    <View style={[styles.bar, footBar, containerStyle]}>
      {showSort && (
        <SortChip sortBy={sortBy} color={colorOf(enableSort && sortBy !== '')} onPress={onPressSortButton} />
      )}
      {showSort && showFilter && <View style={styles.divider} />}
      {showFilter && (
        <FilterChip
          filterCount={filterCount}
          color={colorOf(filterCount > 0)}
          onPress={onPressFilterButton}
        />
      )}
    </View>
  );
});

/** The bar's height is fixed, and two lines must fit into it. */
const oneLine = { numberOfLines: 1, maxFontSizeMultiplier: 1.4 };

interface ChipProps {
  color: string;
  onPress?: () => void;
}

function SortChip({ sortBy, color, onPress }: ChipProps & { sortBy: string }) {
  return (
    <AppTouchable touchableNeutral style={styles.chip} onPress={onPress}>
      {sortBy ? <View style={styles.aboveTitle} /> : null}
      <View style={styles.chipRow}>
        <Glyph name={AppImages.sortBox} size={18} color={color} />
        <ChipTitle color={color} text={texts().filter.sortTitle} />
      </View>
      {sortBy ? (
        <AppText type={TextType.XXSNORMAL} {...oneLine} style={[styles.sortBy, { color }]}>
          {stringTemplateParser(texts().filter.bySort, { sort: sortBy })}
        </AppText>
      ) : null}
    </AppTouchable>
  );
}

function FilterChip({ filterCount, color, onPress }: ChipProps & { filterCount: number }) {
  return (
    <AppTouchable touchableNeutral style={styles.chip} onPress={onPress}>
      <View style={styles.chipRow}>
        <FilterMark count={filterCount} color={color} />
        <ChipTitle color={color} text={texts().common.filterTitle} />
      </View>
    </AppTouchable>
  );
}

function ChipTitle({ text, color }: { text: string; color: string }) {
  return (
    <AppText type={TextType.SMEDIUM} {...oneLine} style={[styles.title, { color }]}>
      {text}
    </AppText>
  );
}

const { Theme } = CurrentTheme;

const colorOf = (isInForce: boolean) =>
  isInForce ? brandOn(Theme.WHITE) : (Theme.FILTER_TEXT_COLOR ?? Theme.TEXTCOLORFIVE);

/** The second line moves up to the first, or on a phone with larger letters it would stand on the bar's edge. */
const CLOSER = 3;

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: FILTER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    zIndex: 1,
    backgroundColor: Theme.WHITE,
  },
  divider: { height: 26, borderWidth: 0.7, borderColor: Theme.BORDER_COLOR, opacity: 0.26 },
  chip: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16 },
  chipRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { flexShrink: 1 },
  // Balances the second line, so that both titles stand level, and gives way to a large font.
  aboveTitle: { height: lineHeightFor(FontSizes.XXSMALL) - CLOSER, flexShrink: 1 },
  sortBy: { flexShrink: 0, marginTop: -CLOSER, textAlign: 'center' },
});
