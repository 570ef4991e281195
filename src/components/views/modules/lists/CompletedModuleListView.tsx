import { useEffect } from 'react';
import { View } from 'react-native';

import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { LoadingState } from '@/components/lists/LoadingState';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { Navigator } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import { navigateModuleItemToModule } from '@/models/module/ModuleNavigation';

import { ModuleCardList } from './ModuleCardList';
import { COMPLETED_LIST } from './moduleLists';
import { useModuleList } from './useModuleList';
import { useSkillFilter } from './useSkillFilter';

declare module '@/models/links/linkedRoutes' {
  interface MaxedSingleWidgetParams {
    /** Set by the completed list. */
    count?: number;
  }
}

interface Props {
  /** Of a tab of home, which shows `count` in its title, or of the full screen. */
  navigation: Navigator & { setParams(params: { count: number }): void };
}

/** What the learner has completed, the latest first, with a filter by skill. */
export function CompletedModuleListView({ navigation }: Props) {
  const list = useModuleList(COMPLETED_LIST);
  const filter = useSkillFilter(list.items);
  useBusEvent('refreshCompletedModules', list.renew);

  const hasModules = list.loadingState === LoadingState.FETCHED_AND_AVAILABLE;
  const count =
    hasModules || list.loadingState === LoadingState.FETCHED_BUT_EMPTY ? list.items.length : undefined;
  useEffect(() => {
    if (count !== undefined) navigation.setParams({ count });
  }, [count, navigation]);

  /** The learner's own ends the filter. Nobody has asked for the others. */
  const reload = () => list.reload().then(filter.clear);
  const filterCount = filter.skillIds.length;
  const loadingState =
    hasModules && filter.rows.length === 0 ? LoadingState.FETCHED_BUT_EMPTY : list.loadingState;

  return (
    <View style={CommonStyles.flex}>
      <View style={CommonStyles.flex}>
        <ModuleCardList
          // Another selection begins at its top.
          key={JSON.stringify(filter.skillIds)}
          settings={COMPLETED_LIST}
          list={{ ...list, reload, loadingState, items: filter.rows }}
          onOpen={(module) => navigateModuleItemToModule(module, navigation)}
          whenEmpty={filterCount > 0 ? nothingMatches(filter.clear) : undefined}
        />
      </View>
      {hasModules && (
        <SortFilterBar filter={{ categories: filter.filterCategories, filterCount, onApply: filter.apply }} />
      )}
    </View>
  );
}

const nothingMatches = (clear: () => void) => ({
  text: texts().module.completedModulesEmptyFilter,
  showRetryButton: true,
  buttonTitle: texts().buzz.clearFilterText,
  onPressRetryButton: clear,
});
