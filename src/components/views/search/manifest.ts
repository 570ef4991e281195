import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { ExploreSearchView } from './ExploreSearchView';
import { LearningContentListScreen } from './content/LearningContentListScreen';
import { ExploreRecommendationsView } from './explore/ExploreRecommendationsView';
import { TrendingModulesGrid } from './explore/TrendingModulesGrid';
import { TrendingModulesWidget } from './explore/TrendingModulesWidget';
import { RecommendedModulesGrid } from './explore/recommended/RecommendedModulesGrid';
import { RecommendedModulesWidget } from './explore/recommended/RecommendedModulesWidget';

export const search: Feature = {
  routes: {
    SearchView: () => ExploreSearchView,
    LearningContentListView: () => LearningContentListScreen,
  },
  widgets: {
    recommended: () => RecommendedModulesWidget,
    trending: () => TrendingModulesWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.RECOMMENDED_MODULES]: () => RecommendedModulesGrid,
    [MaxedSingleWidgetViewKeys.TRENDING_MODULES]: () => TrendingModulesGrid,
  },
  pieces: {
    ExploreRecommendationsView: () => ExploreRecommendationsView,
  },
};
