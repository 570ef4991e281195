import type { Ref } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';

import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppAlert } from '@/components/dialogs/AppAlert';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CategoryColumn } from './CategoryColumn';
import type { FilterCategory } from './FilterCategory';
import { allowsSeveral, hasUnfinishedRange } from './filterSelection';
import { FilterSheetFooter, FilterSheetHeader } from './FilterSheetBars';
import { OptionColumn } from './OptionColumn';
import { type FilterDraftSource, useFilterDraft } from './useFilterDraft';

export interface AppTwoLevelFiltersProps<
  Category extends FilterCategory,
> extends FilterDraftSource<Category> {
  /** The sheet never closes itself: close it in the three handlers below. */
  ref: Ref<ModalHandle>;
  onApply?: (categories: Category[]) => void;
  /** "Clear All", with every option unselected that a tap could select again. */
  onReset?: (categories: Category[]) => void;
  onCancel?: () => void;
  onScrollOfCategoryValuesList?: (
    event: NativeSyntheticEvent<NativeScrollEvent>,
    categories: Category[],
  ) => void;
  isClearAllEnabled?: boolean;
  /** The options are being fetched anew, and take no taps meanwhile. */
  canShowLoadingMask?: boolean;
  useMultilineForCheckbox?: boolean;
  customRangeMinYear?: number;
}

/** The full-screen filter sheet. It edits a copy of the categories; what the selection means is up to the caller. */
export function AppTwoLevelFilters<Category extends FilterCategory>({
  ref,
  onApply,
  onReset,
  onCancel,
  onScrollOfCategoryValuesList,
  isClearAllEnabled = true,
  canShowLoadingMask = false,
  useMultilineForCheckbox,
  customRangeMinYear,
  ...source
}: AppTwoLevelFiltersProps<Category>) {
  const { multiSelectOptionEnabled = true, preSelectedCategory = 0, scrollToIndex = 0 } = source;
  const draft = useFilterDraft(source);
  const { categories, shownIndex } = draft;
  const shown = categories[shownIndex];
  if (!shown) return null;

  function apply() {
    if (hasUnfinishedRange(categories)) return AppAlert.show({ message: texts().filter.selectTimePeriod });
    draft.showCategory(0);
    onApply?.(categories);
  }

  function clearAll() {
    const cleared = draft.clear();
    onReset?.(cleared);
  }

  function cancel() {
    draft.discard();
    onCancel?.();
  }

  return (
    <ModalBox
      ref={ref}
      position="fullScreen"
      accessibilityLabel={texts().filter.filters}
      backButtonClose={false}
      backdropPressToClose={false}
      backdropColor={Theme.WHITE}
      backdropOpacity={0.2}
    >
      <AppStatusBar barStyle={BarStyle.DARK} androidBgColor={Theme.WHITE} />
      <FilterSheetHeader count={draft.count} canClear={isClearAllEnabled} onClear={clearAll} />
      <View style={[styles.body, canShowLoadingMask && styles.untouchable]}>
        <CategoryColumn categories={categories} shownIndex={shownIndex} onShow={draft.showCategory} />
        <OptionColumn
          key={shownIndex}
          category={shown}
          allowsSeveral={allowsSeveral(shown, multiSelectOptionEnabled)}
          labelLines={useMultilineForCheckbox ? 2 : 1}
          scrollToIndex={shownIndex === preSelectedCategory ? scrollToIndex : 0}
          customRangeMinYear={customRangeMinYear}
          onTick={draft.tick}
          onRangeChange={draft.setValue}
          onScroll={(event) => onScrollOfCategoryValuesList?.(event, categories)}
        />
        {canShowLoadingMask && <View aria-busy style={styles.mask} />}
      </View>
      <FilterSheetFooter isBusy={canShowLoadingMask} onCancel={cancel} onApply={apply} />
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row' },
  untouchable: { pointerEvents: 'none' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: Theme.WHITE, opacity: 0.5 },
});
