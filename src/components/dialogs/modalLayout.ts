import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

import { READING_WIDTH } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

export type ModalPosition = 'center' | 'bottom' | 'fullScreen';

const MARGIN = 16;

/** The styles of a box and of the stage on which it stands, clear of notches and system bars. */
export function modalLayout(position: ModalPosition, insets: EdgeInsets, style: StyleProp<ViewStyle>) {
  const backgroundColor = CurrentTheme.Theme.WHITE;
  // The insets name physical sides, which phones swap in right-to-left languages: the larger serves for both.
  const sides = Math.max(insets.left, insets.right);
  const card: ViewStyle = { backgroundColor, maxWidth: READING_WIDTH, maxHeight: '100%' };
  const own = StyleSheet.flatten(style) ?? {};

  const layouts: Record<ModalPosition, { stage: ViewStyle; box: ViewStyle }> = {
    center: {
      stage: {
        justifyContent: 'center',
        paddingTop: insets.top + MARGIN,
        paddingBottom: insets.bottom + MARGIN,
        paddingHorizontal: sides,
      },
      box: { ...card, width: '90%', borderRadius: 8, ...own },
    },
    bottom: {
      stage: { justifyContent: 'flex-end', paddingTop: insets.top + MARGIN, paddingHorizontal: sides },
      box: {
        ...card,
        width: '100%',
        borderTopStartRadius: own.borderRadius ?? 20,
        borderTopEndRadius: own.borderRadius ?? 20,
        ...own,
        ...reachingUnder(insets.bottom, own),
      },
    },
    fullScreen: {
      stage: {},
      box: {
        backgroundColor,
        flex: 1,
        width: '100%',
        paddingTop: insets.top,
        paddingBottom: insets.bottom,
        paddingHorizontal: sides,
        ...own,
      },
    },
  };
  return layouts[position];
}

/** A sheet reaches under the system's bar, and its content keeps the room that the caller gave it. */
function reachingUnder(inset: number, box: ViewStyle): ViewStyle {
  const padding = box.paddingBottom ?? box.paddingVertical ?? box.padding ?? 0;
  return {
    paddingBottom: typeof padding === 'number' ? padding + inset : padding,
    height: typeof box.height === 'number' ? box.height + inset : box.height,
  };
}
