import { type Ref, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';

/** A widget's own row of cards, which stand where those of its skeleton stood. Each card brings `outlines.place`. */
export function CardRow<Item>(props: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) {
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      initialNumToRender={3}
      maxToRenderPerBatch={5}
      windowSize={11}
      contentContainerStyle={outlines.list}
      {...props}
    />
  );
}

/** `row` is the `ref` of a `CardRow`; a press on the widget's title scrolls it to its start. */
export function useCardRow<Item>() {
  const row = useRef<FlatList<Item>>(null);
  return { row, scrollToStart: () => row.current?.scrollToOffset({ offset: 0 }) };
}
