import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

export const artifacts: Feature = {
  routes: {
    ArtifactView: () =>
      (require('./viewer/ArtifactView') as typeof import('./viewer/ArtifactView')).ArtifactView,
    ArtifactRateAndCommentView: () =>
      (require('./rating/ArtifactRateAndCommentView') as typeof import('./rating/ArtifactRateAndCommentView'))
        .ArtifactRateAndCommentView,
    ContentCollectionDetailView: () =>
      (
        require('./collections/ContentCollectionDetailView') as typeof import('./collections/ContentCollectionDetailView')
      ).ContentCollectionDetailView,
  },
  widgets: {
    contentCollection: () =>
      (
        require('./collections/ContentCollectionWidget') as typeof import('./collections/ContentCollectionWidget')
      ).ContentCollectionWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.CONTENT_COLLECTION]: () =>
      (
        require('./collections/ContentCollectionListView') as typeof import('./collections/ContentCollectionListView')
      ).ContentCollectionListView,
  },
};
