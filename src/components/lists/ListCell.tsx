import { createContext, type Ref, use } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

interface Props extends ViewProps {
  ref?: Ref<View>;
  style: ViewStyle;
  index: number;
}

/** How many rows the list has by now. */
export const RowCountContext = createContext({ current: Infinity });

/** Around a row. One that the list has just dropped may still be measured, and FlashList throws over its size. */
export function ListCell({ index, onLayout, ...props }: Props) {
  const rowCount = use(RowCountContext);
  return (
    <View
      {...props}
      onLayout={(event) => {
        if (index < rowCount.current) onLayout?.(event);
      }}
    />
  );
}

/** The list places its cells by `left`, which the browser doesn't turn for right-to-left languages. */
export const GridCell = ({ style: { left, ...place }, ...props }: Props) => (
  <ListCell {...props} style={{ ...place, start: left }} />
);
