/*
 * Draws three states of a selection box: ticked, empty, and with a minus sign.
 */
import { Path, Rect } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';

const MAGENTA = '#BC2E7A';

export const selectionBoxes = {
  newSearchChecked: {
    canvas: [72, 72],
    size: 'fitted',
    // This box has no stroke and is 54 wide. The other two are 50 wide with a stroke of 4, half of
    // which falls outside, so they also paint 54 units, though on canvases of other sizes.
    shapes: () => (
      <>
        <Rect x={6} y={6} width={54} height={54} rx={10} fill={MAGENTA} />
        <Path d="M20 34l9 9l17-19" stroke="#fff" strokeWidth={6} />
      </>
    ),
  },

  newSearchUnChecked: {
    canvas: [68, 68],
    size: 'fitted',
    shapes: () => (
      <Rect x={6} y={6} width={50} height={50} rx={8} fill="#fff" stroke="#7D7D7D" strokeWidth={4} />
    ),
  },

  newSearchRemoveIcon: {
    canvas: [72, 74],
    size: 'fitted',
    shapes: () => (
      <>
        <Rect x={8} y={9} width={50} height={50} rx={8} fill="#fff" stroke={MAGENTA} strokeWidth={4} />
        <Path d="M21 34H45" stroke={MAGENTA} strokeWidth={6} />
      </>
    ),
  },
} satisfies Family;
