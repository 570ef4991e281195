import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';

export const showPointsSkeleton = () => (
  <WidgetPlaceholder
    widgetKey={PlaceholderViewKeys.LEADER_BOARD_LOGS}
    horizontal={false}
    isPage
    numberOfItems={12}
  />
);
