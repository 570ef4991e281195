import { AppButton } from '@/components/buttons/AppButton';
import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { NextPageFooter } from '@/components/lists/NextPageFooter';
import type { PagedItems } from '@/components/lists/usePagedList';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { exploreColumns } from '@/components/views/modules/cards/exploreCardSize';
import { kindOfRow, useExploreCard } from '@/components/views/modules/explore/useExploreCard';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { TabList } from './TabList';
import { type OfferedModule, useExploreModules } from './useExploreModules';

/** The modules of a skill that the learner isn't enrolled in, where the search service is off. */
export function SkillModuleExploreTab({ skillId, navigation }: { skillId: number; navigation: Navigator }) {
  const { list, categories, filterCount, applyFilter } = useExploreModules(skillId);
  const renderCard = useExploreCard({ navigation, scrollTypeHorizontal: false });
  const { explore, module } = texts();

  return (
    <>
      <TabList
        testID="skill-explore"
        status={list}
        data={list.items}
        keyOf={list.keyOf}
        numColumns={exploreColumns()}
        getItemType={({ record }) => kindOfRow(record)}
        renderItem={({ record }) => renderCard(record)}
        showsVerticalScrollIndicator
        ListFooterComponent={<LoadMore list={list} />}
        emptyText={
          filterCount > 0
            ? explore.emptyView.noModulesFoundForFilter
            : module.emptyView.moduleExplorationEmptyText
        }
      />
      {categories.length > 0 && (
        <SortFilterBar filter={{ categories, filterCount, onApply: applyFilter, onReset: applyFilter }} />
      )}
    </>
  );
}

function LoadMore({ list: { nextPage, hasMore, loadMore } }: { list: PagedItems<OfferedModule> }) {
  if (nextPage) return <NextPageFooter nextPage={nextPage} onRetry={loadMore} />;
  if (!hasMore) return null;
  return (
    <AppButton
      buttonNeutral
      title={texts().common.loadMoreText}
      containerStyle={styles.button}
      textStyle={styles.buttonText}
      onPress={loadMore}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  button: {
    minWidth: 140,
    minHeight: 35,
    alignSelf: 'center',
    marginTop: 16,
    backgroundColor: Theme.SUCCESS,
  },
  buttonText: { color: Theme.WHITE },
});
