import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { ContentCollectionDetailView } from './collections/ContentCollectionDetailView';
import { ContentCollectionListView } from './collections/ContentCollectionListView';
import { ContentCollectionWidget } from './collections/ContentCollectionWidget';
import { ArtifactRateAndCommentView } from './rating/ArtifactRateAndCommentView';
import { ArtifactView } from './viewer/ArtifactView';

export const artifacts: Feature = {
  routes: {
    ArtifactView: () => ArtifactView,
    ArtifactRateAndCommentView: () => ArtifactRateAndCommentView,
    ContentCollectionDetailView: () => ContentCollectionDetailView,
  },
  widgets: {
    contentCollection: () => ContentCollectionWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.CONTENT_COLLECTION]: () => ContentCollectionListView,
  },
};
