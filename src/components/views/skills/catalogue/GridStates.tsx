import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { AppRefreshControl } from '@/components/lists/AppRefreshControl';
import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { LoadingState } from '@/components/lists/LoadingState';
import type { FetchStatus } from '@/components/lists/useLoader';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { gridColumns } from '@/components/views/skills/gridColumns';
import { DeviceUtils } from '@/platform/device/DeviceUtils';
import type { IllustrationKey } from '@/theme/IllustrationNames';

interface Props {
  status: FetchStatus;
  widgetKey: string;
  /** A search or a filter has left nothing of the answer. */
  hasNoMatch: boolean;
  emptyText: string;
  emptyDrawing: IllustrationKey;
  children: ReactNode;
}

/** A grid of tiles, or what stands in its place. */
export function GridStates({ status, widgetKey, hasNoMatch, emptyText, emptyDrawing, children }: Props) {
  const isAvailable = status.loadingState === LoadingState.FETCHED_AND_AVAILABLE;
  return (
    <View style={styles.page}>
      <DataFetchAndDisplayPattern
        loadingState={isAvailable && hasNoMatch ? LoadingState.FETCHED_BUT_EMPTY : status.loadingState}
        failure={status.failure}
        onRetry={status.reload}
        showData={() => children}
        showFetchingMessage={() => (
          <View style={styles.waiting}>
            <WidgetPlaceholder
              widgetKey={widgetKey}
              horizontal={false}
              numberOfColumns={gridColumns()}
              numberOfItems={DeviceUtils.isTablet() ? 16 : 8}
            />
          </View>
        )}
        showEmptyData={() => (
          <ScrollView
            contentContainerStyle={styles.fill}
            refreshControl={<AppRefreshControl onRefresh={status.reload} />}
          >
            <EmptyView
              isSVG
              icon={emptyDrawing}
              width={40}
              height={40}
              text={emptyText}
              textType={TextType.NORMAL}
            />
          </ScrollView>
        )}
      />
    </View>
  );
}

export const GRID_TOP = 10;

const styles = AppStyleSheet.create({
  page: { flex: 1 },
  waiting: { flex: 1, paddingTop: GRID_TOP },
  fill: { flexGrow: 1 },
});
