import { ScrollView, View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ExploreModuleListing } from '@/components/views/modules/explore/ExploreModuleListing';
import type { FullScreenWidgetProps } from '@/components/views/modules/lists/FullScreenWidgetProps';
import { GridPlaceholder } from '@/components/views/search/explore/GridPlaceholder';
import { texts } from '@/language/texts';
import { replaceCurrentScreenWithHomeView } from '@/models/module/ModuleNavigation';
import { useBack } from '@/platform/back/useBack';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { NoRecommendations } from './NoRecommendations';
import { RecommendationChoices } from './RecommendationChoices';
import { type RecommendationChoice, useRecommendations } from './useRecommendations';

declare module '@/models/links/linkedRoutes' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- it adds the choice's fields
  interface MaxedSingleWidgetParams extends RecommendationChoice {}
}

/** The recommendations on a whole screen. */
export function RecommendedModulesGrid(props: FullScreenWidgetProps) {
  const { navigation, isDeepLinking, selectedRecommendedTitleId, udfId } = props;
  const recommendations = useRecommendations({ selectedRecommendedTitleId, udfId });
  const { category, list, forCards } = recommendations;

  useBack(() => {
    if (!navigation.isFocused()) return false;
    replaceCurrentScreenWithHomeView(navigation);
    return true;
  }, !!isDeepLinking);

  if (recommendations.hasNoCategory) {
    const text = texts().recommendation.noRecommendationsAvailable;
    return <EmptyView isSVG icon={IllustrationNames.moduleEmptyVIEW} text={text} />;
  }

  return (
    <View style={styles.page}>
      <RecommendationChoices recommendations={recommendations} />
      {category ? (
        <DataFetchAndDisplayPattern
          loadingState={list.loadingState}
          failure={list.failure}
          onRetry={list.reload}
          showFetchingMessage={() => <GridPlaceholder />}
          showEmptyData={() => (
            <ScrollView keyboardShouldPersistTaps="handled">
              <NoRecommendations
                category={category}
                isSkillAssessmentTaken={list.data?.isSkillAssessmentTaken}
                navigation={navigation}
              />
            </ScrollView>
          )}
          showData={() => (
            <ExploreModuleListing
              {...forCards}
              modules={list.data?.cards ?? []}
              navigation={navigation}
              scrollTypeHorizontal={false}
            />
          )}
        />
      ) : (
        <GridPlaceholder />
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({ page: { flex: 1, paddingTop: 8 } });
