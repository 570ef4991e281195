import { memo } from 'react';
import { View } from 'react-native';

import { WidgetHeader } from '@/components/labels/WidgetHeader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { defaultWidgetTitle } from './defaultWidgetTitle';
import { outlines } from './outlines';
import { PlaceholderViewKeys } from './PlaceholderViewKeys';
import { skeletonOf } from './skeletonOf';
import { WaitingView } from './WaitingView';

interface Props {
  /** Of `DashboardWidgetKeys` or `PlaceholderViewKeys`. A key without a skeleton of its own gives module cards. */
  widgetKey?: string;
  horizontal?: boolean;
  /** Stands in for a list on `outlines.page`. */
  isPage?: boolean;
  /** With 1, the default, rows stand in one column and cards in two. */
  numberOfColumns?: number;
  numberOfItems?: number;
  showHeaderTitle?: boolean;
  /** When empty, the key's own title; a blank keeps the header blank. */
  title?: string;
  backgroundColor?: string;
}

/** The shape of what a widget or a list is about to show. */
export const WidgetPlaceholder = memo(function WidgetPlaceholder({
  widgetKey,
  horizontal = true,
  isPage = false,
  numberOfColumns = 1,
  numberOfItems = 4,
  showHeaderTitle = false,
  title,
  backgroundColor = CurrentTheme.Theme.BACKGROUNDCOLOR,
}: Props) {
  const { Item, columns: usualColumns } = skeletonOf(widgetKey, horizontal);
  const columns = numberOfColumns > 1 ? numberOfColumns : usualColumns;
  const isEdgeToEdge = widgetKey === PlaceholderViewKeys.NOTIFICATION;
  const cell = { width: `${100 / columns}%` } as const;

  return (
    <View style={[styles.placeholder, { backgroundColor }]}>
      {showHeaderTitle && (
        <WidgetHeader
          title={title || defaultWidgetTitle(widgetKey)}
          showRightSideButton={false}
          disableTitlePress
        />
      )}
      <WaitingView
        style={[
          CommonStyles.flexRow,
          !isEdgeToEdge && (isPage ? outlines.page : outlines.list),
          !horizontal && [styles.grid, columns === 1 && CommonStyles.readingColumn],
        ]}
      >
        {Array.from({ length: numberOfItems }, (_, index) =>
          horizontal ? (
            <Item key={index} horizontal />
          ) : (
            <View key={index} style={[cell, isEdgeToEdge && index > 0 && styles.separated]}>
              <Item />
            </View>
          ),
        )}
      </WaitingView>
    </View>
  );
});

const styles = AppStyleSheet.create({
  placeholder: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  grid: { flexWrap: 'wrap' },
  separated: { borderTopWidth: 1, borderTopColor: CurrentTheme.Theme.NOTIFICATIONBORDER },
});
