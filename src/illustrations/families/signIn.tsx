import { Path } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';
import { CurrentTheme } from '@/theme/CurrentTheme';

export const signIn = {
  /** The wave in which the sign-in screen's coloured block ends. */
  loginCurve: {
    canvas: [1000, 344.06],
    size: 'stretched',
    takesStyle: true,
    shapes: () => {
      const { PRIMARYCOLOR, PRIMARYCOLORDARK, ACCENTCOLOR } = CurrentTheme.Theme;
      return (
        <>
          {/* It begins below the top edge, where it would show as a dark seam against the block above. */}
          <Path
            d="M0 20H1000V343.06C962 338 930 324 900 297C866 266 840 235 800 208C740 167 676 147 600 139C430 122 200 144 0 134.82Z"
            fill={PRIMARYCOLORDARK ?? ACCENTCOLOR}
          />
          <Path
            d="M0 0H1000V327.53C962 320 930 302 900 273C867 241 840 211 800 184C742 145 676 120 600 107C440 79 200 72 0 57.18Z"
            fill={PRIMARYCOLOR}
          />
        </>
      );
    },
  },
} satisfies Family;
