import { useImperativeHandle, useState } from 'react';
import { View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppTwoLevelFilters } from '@/components/filters/AppTwoLevelFilters';
import { NO_FILTER_CATEGORIES } from '@/components/filters/FilterCategory';
import { BetaTag } from '@/components/labels/BetaTag';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { ScreenHeader } from '@/navigation/ScreenHeader';

import { leaveOrHomeFromLink } from './backRules';
import type { Header, HeaderInput } from './Header';
import { HeaderBackButton } from './HeaderButton';
import type { SearchableParams } from './HeaderParams';
import { HeaderSearchField } from './HeaderSearchField';
import { searchableActions } from './searchableActions';
import { platformAlign } from './standard';

export const searchable: Header<SearchableParams> = (screen) => <SearchableScreenHeader {...screen} />;

/** A title that gives way to a search field, a row of actions, and the filter sheet. */
function SearchableScreenHeader(screen: HeaderInput<SearchableParams>) {
  const { params } = screen;
  const { title, canShowTitle = true, showBetaTag, headerRef } = params;
  const [{ isSearching, fades }, setForm] = useState({ isSearching: false, fades: false });
  const [sheet, setSheet] = useState<ModalHandle | null>(null);
  const clearSearch = useLatestCallback(() => params.clearSearch?.());

  useImperativeHandle(
    headerRef,
    () => ({ toggleSearch: (open) => setForm({ isSearching: !!open, fades: false }) }),
    [],
  );

  function closeSearch() {
    setForm({ isSearching: false, fades: true });
    // The screen may have a long list to draw anew: the bar answers first.
    requestAnimationFrame(clearSearch);
  }

  const closeSheet = () => sheet?.close();
  const actions = searchableActions(params, {
    openSearch: isSearching ? undefined : () => setForm({ isSearching: true, fades: true }),
    openFilters: () => sheet?.open(),
  });
  const bar = { start: <HeaderBackButton onPress={() => leaveOrHomeFromLink(screen)} />, end: actions };

  return (
    // The new form fades in over the old one's colour.
    <View style={[CommonStyles.shadowView, isSearching ? CommonStyles.headerStyle : CommonStyles.bgColor]}>
      <AppView key={String(isSearching)} animate animation={fades ? 'fadeIn' : undefined} duration={350}>
        {isSearching ? (
          <ScreenHeader {...bar} tone="light" align="start">
            <HeaderSearchField params={params} onClose={closeSearch} />
          </ScreenHeader>
        ) : (
          <ScreenHeader
            {...bar}
            title={canShowTitle ? title : undefined}
            titleSize="normal"
            align={actions.length > 2 || showBetaTag ? 'start' : platformAlign()}
          >
            {canShowTitle && !!showBetaTag && <BetaTag containerStyle={styles.betaTag} />}
          </ScreenHeader>
        )}
      </AppView>
      <AppTwoLevelFilters
        ref={setSheet}
        categories={params.filterCategories ?? NO_FILTER_CATEGORIES}
        unsortedOptions={params.filterUnsortedOptions}
        onCancel={closeSheet}
        onReset={() => {
          params.onFilterReset?.();
          closeSheet();
        }}
        onApply={(categories) => {
          params.onFilterApply?.(categories);
          closeSheet();
        }}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  betaTag: { marginStart: 4, marginBottom: 8 },
});
