import { useMemo } from 'react';

import { showFilterReset } from '@/components/filters/showFilterReset';
import { SortFilterBar } from '@/components/filters/SortFilterBar';
import type { SortOption } from '@/components/filters/SortOption';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { Navigator } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { MODULE_SORT_OPTION_KEYS as SortKeys, SORT_ORDER_TYPES } from '@/models/codes/sortKeys';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { navigateToModule, navigateToModuleDetailsView } from '@/models/module/ModuleNavigation';

import { AboutTheSkill } from './AboutTheSkill';
import { SkillModuleListRow } from './SkillModuleListRow';
import { rowKeyOf, rowTypeOf, skillModuleRows } from './skillModuleRows';
import { TabList } from './TabList';
import { useSkillModules } from './useSkillModules';

interface Props {
  skillId: number;
  skillDescription: string;
  navigation: Navigator;
  /** Given where there is something to explore: the empty view then invites to it. */
  onClickExplore?: () => void;
}

/** What a skill is about, and the learner's modules in it. */
export function SkillModulesTab({ skillId, skillDescription, navigation, onClickExplore }: Props) {
  const list = useSkillModules(skillId);
  const { status, modules, sort, filterCount } = list;
  const rows = useMemo(
    () => skillModuleRows(modules, ApplicationConfiguration.isGroupByModuleForSkillEnabled()),
    [modules],
  );
  // The bar stays while another order is on its way.
  const hasModules = status.data ? status.data.length > 0 : sort.sortBy !== '';

  const open = useLatestCallback((module: LearnerModule) => {
    if (module.isClassRoomModule())
      navigateToModuleDetailsView({ moduleData: module, navigationProps: navigation });
    else navigateToModule({ moduleDetails: module, navigationProps: navigation });
  });

  function reset() {
    list.applyFilter(undefined);
    showFilterReset();
  }

  return (
    <>
      <TabList
        testID="skill-modules"
        status={status}
        data={rows}
        keyOf={rowKeyOf}
        getItemType={rowTypeOf}
        renderItem={(row) => <SkillModuleListRow row={row} offlineIds={list.offlineIds} onPress={open} />}
        intro={<AboutTheSkill description={skillDescription} />}
        emptyText={emptyText(hasModules, !!onClickExplore)}
        onPressEmpty={onClickExplore}
      />
      {hasModules && (
        <SortFilterBar
          sort={{
            options: sortOptions(),
            sortBy: sort.sortBy,
            orderBy: sort.order,
            onSelect: (sortBy, order) => list.setSort({ sortBy, order }),
          }}
          filter={{
            categories: list.filterCategories,
            filterCount,
            onApply: list.applyFilter,
            onReset: reset,
          }}
        />
      )}
    </>
  );
}

function sortOptions(): SortOption<string>[] {
  const { dueDate, enrollmentDate, recentlyAccessed } = texts().filter;
  return [
    { key: SortKeys.DUE_DATE, display: dueDate, order: SORT_ORDER_TYPES.ASCENDING },
    { key: SortKeys.ENROLLMENT_DATE, display: enrollmentDate, order: SORT_ORDER_TYPES.ASCENDING },
    { key: SortKeys.RECENTLY_ACCESSED, display: recentlyAccessed },
  ];
}

function emptyText(isFiltered: boolean, canExplore: boolean) {
  const { module, explore } = texts();
  if (isFiltered) return explore.emptyView.noModulesFoundForFilter;
  const message = canExplore ? module.emptyView.tapAnyWhereToExplore : '';
  return stringTemplateParser(module.emptyView.noModulesAssignedToYou, { message }).trim();
}
