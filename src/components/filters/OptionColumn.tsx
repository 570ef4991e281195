import { memo, useEffect, useRef } from 'react';
import { FlatList, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { Utils } from '@/core/Utils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppCheckBox } from './AppCheckBox';
import type { FilterCategory, FilterOption, MonthRange } from './FilterCategory';
import { chosenRange } from './filterSelection';
import { FILTER_ITEM_HEIGHT } from './filterSizes';
import { MonthYearPicker } from './MonthYearPicker';

interface RowSettings {
  allowsSeveral: boolean;
  labelLines: number;
  customRangeMinYear?: number;
  onTick: (index: number, isSelected: boolean) => void;
  onRangeChange: (index: number, range: MonthRange) => void;
}

interface Props extends RowSettings {
  category: FilterCategory;
  /** Above 0: the option that is brought into view. */
  scrollToIndex: number;
  onScroll: ScrollViewProps['onScroll'];
}

/** Long enough for the sheet to have come to rest. */
const SCROLL_DELAY_MS = 500;
const ROWS_ON_A_SCREEN = 16;

export function OptionColumn({ category, scrollToIndex, onScroll, ...settings }: Props) {
  const list = useRef<FlatList<FilterOption>>(null);
  const onTick = useLatestCallback(settings.onTick);
  const onRangeChange = useLatestCallback(settings.onRangeChange);

  useEffect(() => {
    if (scrollToIndex <= 0) return;
    const scroll = () => list.current?.scrollToOffset({ offset: scrollToIndex * FILTER_ITEM_HEIGHT });
    const timer = setTimeout(scroll, SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [scrollToIndex]);

  return (
    <View style={styles.column}>
      {category.canShowGroupTitle && <GroupTitle category={category} />}
      <FlatList
        ref={list}
        data={category.options}
        // By place: values may be missing, be records, or come twice.
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <OptionRow
            {...settings}
            option={item}
            index={index}
            categoryName={category.fieldName}
            isLocked={category.isNotAlowedToDeselect}
            onTick={onTick}
            onRangeChange={onRangeChange}
          />
        )}
        ListEmptyComponent={<AppText style={styles.empty}>{texts().filter.noDataToFilter}</AppText>}
        initialNumToRender={scrollToIndex + ROWS_ON_A_SCREEN}
        maxToRenderPerBatch={8}
        windowSize={8}
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
      />
    </View>
  );
}

function GroupTitle({ category: { filterGroupTitle, filterGroupTitleInfo } }: { category: FilterCategory }) {
  return (
    <AppText
      role="heading"
      type={TextType.SBOLD}
      numberOfLines={linesInLargeFont(3)}
      style={styles.groupTitle}
    >
      {filterGroupTitle}
      {filterGroupTitleInfo ? (
        <AppText type={TextType.STHIN} trimSpaces={false} style={styles.groupInfo}>
          {` - ${filterGroupTitleInfo}`}
        </AppText>
      ) : null}
    </AppText>
  );
}

interface RowProps extends RowSettings {
  option: FilterOption;
  index: number;
  categoryName: string;
  isLocked?: boolean;
}

const OptionRow = memo(function OptionRow({ option, index, categoryName, isLocked, ...settings }: RowProps) {
  const { isSelected = false, isDisabled, showInfoIfDisabled } = option;
  const range = chosenRange(option);
  const whyDisabled = () => stringTemplateParser(texts().common.valueNotModified, { type: categoryName });

  return (
    <View>
      <AppCheckBox
        rightText={Utils.capitalizeFirstLetter(option.label ?? '')}
        isChecked={isSelected}
        disabled={isLocked || isDisabled}
        infoMessage={isDisabled && showInfoIfDisabled ? whyDisabled() : undefined}
        multiSelectOptionEnabled={settings.allowsSeveral}
        numberOfLines={linesInLargeFont(settings.labelLines)}
        showAnimation={false}
        textType={isSelected ? TextType.SEMIBOLD : TextType.MEDIUM}
        textStyle={!isSelected && styles.unselectedText}
        style={styles.row}
        onPress={() => settings.onTick(index, !isSelected)}
      />
      {range && (
        <MonthYearPicker
          range={range}
          customRangeMinYear={settings.customRangeMinYear}
          onChange={(changed) => settings.onRangeChange(index, changed)}
        />
      )}
    </View>
  );
});

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  column: { flex: 1, backgroundColor: Theme.WHITE },
  groupTitle: { marginHorizontal: 16, marginTop: 16, marginBottom: 4 },
  groupInfo: { color: Theme.TEXTCOLORNINE },
  row: { minHeight: FILTER_ITEM_HEIGHT, paddingHorizontal: 16 },
  unselectedText: { color: Theme.TEXTCOLORNINE },
  empty: { padding: 16, textAlign: 'center', color: Theme.TEXTCOLORNINE },
});
