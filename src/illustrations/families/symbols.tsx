/*
 * Draws three small symbols, each as one Path on a canvas of its own. Outlines kept in pieces are
 * joined into a single `d`, which works because each piece written out here starts with an
 * absolute M. `shapes` is a function, so the theme's white is read when it is called and not on
 * import.
 */
import { Path } from 'react-native-svg';

import { commonHeaderTintColor } from '@/components/styles/CommonStyles';
import type { Family } from '@/illustrations/Drawing';
import { disc } from '@/illustrations/outlines';
import { CurrentTheme } from '@/theme/CurrentTheme';

const BOOKS = [
  'M25.6 2.7H7.1a2.35 2.35 0 0 0 0 4.7H25.6M24.4 2.7q-1.3 2.35 0 4.7',
  'M23.1 8.2H4.7a2.35 2.35 0 0 0 0 4.7H23.1M21.9 8.2q-1.3 2.35 0 4.7',
  'M4.7 13.7H23.3a2.35 2.35 0 0 1 0 4.7H4.7M5.9 13.7q1.3 2.35 0 4.7',
];

const BELL = [
  disc([10, 2.2], 1.3),
  'M10 3.6c-3.1 0-5.2 2.3-5.2 5.3c0 3.4-.7 4.7-2 6.1c-.4.5-.1 1.1.5 1.1h13.4c.6 0 .9-.6.5-1.1c-1.3-1.4-2-2.7-2-6.1c0-3-2.1-5.3-5.2-5.3Z',
  'M7.7 16.6a2.35 2.35 0 0 0 4.6 0',
];

const TICK =
  'M4.9 9.7a1 1 0 0 0 0 1.4l2.8 2.8a1 1 0 0 0 1.4 0l6-6a1 1 0 0 0-1.4-1.4L8.4 11.8L6.3 9.7a1 1 0 0 0-1.4 0Z';

export const symbols = {
  allModules: {
    canvas: [28, 21],
    size: 'fixed',
    shapes: () => <Path d={BOOKS.join('')} stroke={commonHeaderTintColor} strokeWidth={0.9} />,
  },

  notification: {
    canvas: [20, 20],
    size: 'fitted',
    takesStyle: true,
    shapes: () => <Path d={BELL.join('')} stroke={CurrentTheme.Theme.WHITE} strokeWidth={1.25} />,
  },

  checkBoxCircleFilled: {
    canvas: [20, 20],
    size: 'fixed',
    // The tick lies inside the disc, so under the even-odd rule it is a hole that shows what is
    // behind the symbol.
    shapes: () => <Path d={disc([10, 10], 10) + TICK} fill="#BC2E7A" fillRule="evenodd" />,
  },
} satisfies Family;
