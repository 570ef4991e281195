import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonStyles } from '@/components/styles/CommonStyles';

import { useKeyboardCover } from './useKeyboardCover';

interface Props {
  /** Fills what is left above the footer. */
  children: ReactNode;
  /** Stands on the keyboard, or on the screen's safe bottom edge. */
  footer: ReactNode;
  /** Behind the footer, down to the edge. It makes a raised bar of it. */
  footerColor?: string;
}

/** A list over a line to write in. */
export function AboveKeyboard({ children, footer, footerColor }: Props) {
  const frame = useRef<View>(null);
  const { covered, measure } = useKeyboardCover(frame);
  const { bottom } = useSafeAreaInsets();

  return (
    <View ref={frame} style={[CommonStyles.flex, { paddingBottom: covered }]} onLayout={measure}>
      <View style={CommonStyles.flex}>{children}</View>
      {footer ? (
        <View
          style={[
            { paddingBottom: covered > 0 ? 0 : bottom, backgroundColor: footerColor },
            !!footerColor && CommonStyles.shadowView,
          ]}
        >
          {footer}
        </View>
      ) : null}
    </View>
  );
}
