import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

export const search: Feature = {
  routes: {
    SearchView: () =>
      (require('./ExploreSearchView') as typeof import('./ExploreSearchView')).ExploreSearchView,
    LearningContentListView: () =>
      (require('./content/LearningContentListScreen') as typeof import('./content/LearningContentListScreen'))
        .LearningContentListScreen,
  },
  widgets: {
    recommended: () =>
      (
        require('./explore/recommended/RecommendedModulesWidget') as typeof import('./explore/recommended/RecommendedModulesWidget')
      ).RecommendedModulesWidget,
    trending: () =>
      (require('./explore/TrendingModulesWidget') as typeof import('./explore/TrendingModulesWidget'))
        .TrendingModulesWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.RECOMMENDED_MODULES]: () =>
      (
        require('./explore/recommended/RecommendedModulesGrid') as typeof import('./explore/recommended/RecommendedModulesGrid')
      ).RecommendedModulesGrid,
    [MaxedSingleWidgetViewKeys.TRENDING_MODULES]: () =>
      (require('./explore/TrendingModulesGrid') as typeof import('./explore/TrendingModulesGrid'))
        .TrendingModulesGrid,
  },
  pieces: {
    ExploreRecommendationsView: () =>
      (
        require('./explore/ExploreRecommendationsView') as typeof import('./explore/ExploreRecommendationsView')
      ).ExploreRecommendationsView,
  },
};
