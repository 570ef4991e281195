import { useWindowDimensions } from 'react-native';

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

/** For a child of a view that fills the screen and centres it. Some phones' windows leave their bars out. */
export const pictureStyle = ({ height, margin }: PictureBox) =>
  ({ width: '100%', height: margin === 0 ? '100%' : height, maxHeight: '100%' }) as const;
