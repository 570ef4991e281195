import { PlaceholderViewKeys } from './PlaceholderViewKeys';
import { WidgetPlaceholder } from './WidgetPlaceholder';

/** A screen full of rows with a round picture: people, conversations, notifications. */
export const RowsPlaceholder = () => (
  <WidgetPlaceholder widgetKey={PlaceholderViewKeys.NOTIFICATION} horizontal={false} numberOfItems={12} />
);
