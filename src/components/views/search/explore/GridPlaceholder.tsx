import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { exploreColumns } from '@/components/views/modules/cards/exploreCardSize';

/** The skeleton of a widget that has the whole screen. */
export function GridPlaceholder() {
  const columns = exploreColumns();
  return (
    <WidgetPlaceholder
      widgetKey={PlaceholderViewKeys.EXPLORE_SEARCH_VIEW}
      horizontal={false}
      numberOfColumns={columns}
      numberOfItems={columns === 3 ? 16 : 8}
    />
  );
}
