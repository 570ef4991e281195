import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** A view's size, unknown until its first layout, and the `onLayout` to give it. */
export function useComponentSize() {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const onLayout = useCallback(({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    setSize({ width, height });
  }, []);
  return [size, onLayout] as const;
}
