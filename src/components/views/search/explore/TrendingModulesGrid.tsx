import { View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { useFetch } from '@/components/lists/useFetch';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ExploreModuleListing } from '@/components/views/modules/explore/ExploreModuleListing';
import type { FullScreenWidgetProps } from '@/components/views/modules/lists/FullScreenWidgetProps';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { GridPlaceholder } from './GridPlaceholder';
import { RecommendationApi } from './RecommendationApi';

/** All trending modules on a whole screen. */
export function TrendingModulesGrid({ navigation }: FullScreenWidgetProps) {
  const { data = [], loadingState, failure, reload } = useFetch(RecommendationApi.retrieveTrendingModules);
  return (
    <View style={styles.page}>
      <DataFetchAndDisplayPattern
        loadingState={loadingState}
        failure={failure}
        onRetry={reload}
        showFetchingMessage={() => <GridPlaceholder />}
        showEmptyData={() => (
          <EmptyView
            isSVG
            icon={IllustrationNames.moduleEmptyVIEW}
            text={texts().module.emptyView.moduleExplorationEmptyText}
          />
        )}
        showData={() => (
          <ExploreModuleListing modules={data} navigation={navigation} scrollTypeHorizontal={false} />
        )}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({ page: { flex: 1, paddingTop: 10 } });
