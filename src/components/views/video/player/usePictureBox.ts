import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HEADER_HEIGHT } from '@/components/views/activities/chrome/ActivityHeader';

export interface PictureBox {
  /** The box is as wide as the window, and stands in its middle. */
  height: number;
  /** Above it, and as much below. */
  margin: number;
}

export function usePictureBox(isLandscape: boolean, naturalSizeRatio: number): PictureBox {
  const window = useWindowDimensions();
  const height = isLandscape ? window.height : Math.min(window.width / naturalSizeRatio, window.height);
  return { height, margin: (window.height - height) / 2 };
}

/** Where the words over the picture begin, in the window. One that reaches under the header has them further in. */
export const useHintTop = ({ margin }: PictureBox) =>
  10 + Math.max(margin, useSafeAreaInsets().top + HEADER_HEIGHT);

/** For a child of a view that fills the screen and centres it. Some phones' windows leave their bars out. */
export const pictureStyle = ({ height, margin }: PictureBox) =>
  ({ width: '100%', height: margin === 0 ? '100%' : height, maxHeight: '100%' }) as const;
