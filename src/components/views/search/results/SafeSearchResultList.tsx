import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { useBusEvent } from '@/core/state/useBusEvent';

import { CountLine, ResultsBody } from './ResultsBody';
import type { ResultsHost } from './ResultsHost';
import { useSafeSearch } from './useSafeSearch';

interface Props {
  navigation: ResultsHost;
  searchText: string;
  canShowActivityName: boolean;
  canShowSkillName: boolean;
  isInColumn?: boolean;
}

export function SafeSearchResultList({
  navigation,
  searchText,
  canShowActivityName,
  canShowSkillName,
  isInColumn,
}: Props) {
  const { results, shown, hasModules, isNarrowed, filter, ...search } = useSafeSearch(searchText, navigation);
  useBusEvent('refreshSearchResults', results.renew);
  useBusEvent('showAllSearchResults', search.showAll);

  return (
    <>
      <ResultsBody
        // Another filter starts at the top.
        key={JSON.stringify(search.applied)}
        status={results}
        countLine={<CountLine total={shown.length} searchText={isNarrowed ? undefined : searchText} />}
        isFiltered={isNarrowed}
        modules={shown}
        navigation={navigation}
        isInResultsMode={canShowActivityName}
        canShowSkillName={canShowSkillName}
        isInColumn={isInColumn}
        isFromSearch
      />
      <SortFilterBar isShown={hasModules} filter={filter} />
    </>
  );
}
