import { type ReactElement, useEffect, useEffectEvent } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { gridColumns } from '@/components/views/skills/gridColumns';
import { CardRow, useCardRow } from '@/components/widgets/CardRow';
import type { DeclaredPieces } from '@/navigation/slots';

import { GRID_TOP } from './GridStates';

export interface TileListOptions {
  /** One row in place of the grid. */
  horizontal?: boolean;
  numberOfColumns?: number;
  /** Of the grid. */
  onRefresh?: () => unknown;
  /** Is handed the row, for its widget to scroll. */
  onReceivingListRef?: DeclaredPieces['ProgramListView']['onRendered'];
}

interface Props<Item> extends TileListOptions {
  items: readonly Item[];
  keyOf: (item: Item) => number;
  renderTile: (item: Item) => ReactElement;
}

/** Tiles of skills or programmes, in a grid or in a widget's row. */
export function TileList<Item>({ items, keyOf, renderTile, horizontal, onRefresh, ...props }: Props<Item>) {
  const { row } = useCardRow<Item>();
  const handOver = useEffectEvent(() => props.onReceivingListRef?.({ listRef: row.current }));
  useEffect(() => handOver(), []);

  if (horizontal) {
    return (
      <CardRow
        ref={row}
        data={items}
        keyExtractor={(item) => String(keyOf(item))}
        renderItem={({ item }) => renderTile(item)}
      />
    );
  }
  return (
    <PagedList
      data={items}
      keyOf={keyOf}
      renderItem={renderTile}
      numColumns={props.numberOfColumns ?? gridColumns()}
      onRefresh={onRefresh}
      showsVerticalScrollIndicator={false}
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.grid}
    />
  );
}

const styles = AppStyleSheet.create({ grid: { ...outlines.list, paddingVertical: GRID_TOP } });
