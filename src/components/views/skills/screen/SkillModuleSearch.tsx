import { useMemo, useRef, useState } from 'react';
import { View } from 'react-native';

import { AppSearchBar } from '@/components/search/AppSearchBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { canSearchArtifacts } from '@/components/views/search/canSearchArtifacts';
import { SearchContext } from '@/components/views/search/SearchContext';
import { SearchResultTabs } from '@/components/views/search/SearchResultTabs';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { SearchFacetFields, SearchViewUtils } from '@/models/search/searchFacets';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A search box over what the search service finds within one skill. It fills its parent. */
export function SkillModuleSearch({ skillId }: { skillId: number }) {
  const [searchText, setSearchText] = useState('');
  // The last text that was long enough to search for.
  const typed = useRef('');

  const search = useMemo(() => {
    const filters = SearchViewUtils.createFilterParameter(SearchFacetFields.SKILL_ID, `cs-${skillId}`);
    const newSearchParam = { filters, searchParam: searchText };
    const shown = { showAllModules: true, canShowActivityName: true, canShowSkillName: true };
    return { ...shown, searchText, skillId, newSearchParam };
  }, [searchText, skillId]);

  function clear() {
    typed.current = '';
    setSearchText('');
  }

  return (
    <View style={[CommonStyles.flex, CommonStyles.readingColumn]}>
      <View style={styles.barPlace}>
        <AppSearchBar
          value=""
          focusOnMount={false}
          placeholderText={texts().common.inputPlaceholderSearch}
          containerStyle={styles.bar}
          onChangeText={(text) => (typed.current = text)}
          onSubmit={() => setSearchText(typed.current)}
          onClear={clear}
        />
      </View>
      <SearchContext value={search}>
        <SearchResultTabs
          key={searchText}
          isNewSearchEnabled
          canShowArtifacts={
            canSearchArtifacts(searchText.toLowerCase()) &&
            ApplicationConfiguration.isArtifactModuleConfigEnable
          }
        />
      </SearchContext>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  barPlace: { paddingHorizontal: 16, paddingVertical: 8 },
  bar: {
    minHeight: 40,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Theme.LIGHTGREY2,
    backgroundColor: Theme.WHITE,
  },
});
