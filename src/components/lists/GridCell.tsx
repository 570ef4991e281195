import type { Ref } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

interface Props extends ViewProps {
  ref?: Ref<View>;
  style: ViewStyle;
  index: number;
}

/** The list places its cells by `left`, which the browser doesn't turn for right-to-left languages. */
export function GridCell({ style: { left, ...place }, index: _index, ...props }: Props) {
  return <View {...props} style={{ ...place, start: left }} />;
}
