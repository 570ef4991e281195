import type { ReactElement } from 'react';
import { View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { PagedList } from '@/components/lists/PagedList';
import type { FetchStatus } from '@/components/lists/useLoader';
import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { NobodyFound } from '@/components/views/analytics/LearnerList';

interface Props<Row> {
  fetched: FetchStatus;
  /** Those that the search has left. */
  rows: Row[];
  keyOf: (row: Row) => string | number;
  renderItem: (row: Row) => ReactElement;
  /** Stays in place whatever becomes of the rows. */
  header?: ReactElement;
}

/** The cards of a team. In their place stands their skeleton, or why there are none. */
export const AnalyticsList = <Row,>({ fetched, rows, keyOf, renderItem, header }: Props<Row>) => (
  <PagedList
    data={rows}
    keyOf={keyOf}
    renderItem={renderItem}
    keyboardDismissMode="interactive"
    ItemSeparatorComponent={Gap}
    ListHeaderComponent={header}
    contentContainerStyle={styles.list}
    ListEmptyComponent={
      <DataFetchAndDisplayPattern
        loadingState={fetched.loadingState}
        failure={fetched.failure}
        onRetry={fetched.restart}
        showFetchingMessage={() => (
          <View style={styles.placeholder}>
            <CardsPlaceholder count={8} />
          </View>
        )}
        showEmptyData={() => <NobodyFound />}
        // Nobody whom the search has left.
        showData={() => <NobodyFound />}
      />
    }
  />
);

export const CardsPlaceholder = ({ count }: { count: number }) => (
  <WidgetPlaceholder
    widgetKey={PlaceholderViewKeys.MY_PEOPLE_ANALYTICS}
    horizontal={false}
    numberOfItems={count}
  />
);

const Gap = () => <View style={styles.gap} />;

const styles = AppStyleSheet.create({
  list: { paddingVertical: 12, paddingHorizontal: 16 },
  gap: { height: 18 },
  // The skeletons bring their own distance from the page's sides.
  placeholder: { marginHorizontal: -16 },
});
