/*
 * Paints an open box from its inside out: the far panels, the two near sides, the shade on them,
 * and then the near flaps, which cover the top of that shade. The swirl and the face come last.
 * Reordering the paths would show edges that should be hidden.
 */
import { Ellipse, G, Path } from 'react-native-svg';

import { disc } from '@/illustrations/outlines';

// Black at three quarters on white. Opaque, so that lines don't darken where they meet.
const INK = '#404040';
/**
 * Set on a group, it is inherited by the panels inside; the near flaps and the swirl take it
 * directly.
 */
const LINE = { stroke: INK, strokeWidth: 1.7 };

/** An open box with nothing in it but a swirl of air; 149 × 189. */
export function SadBox() {
  // The shade on the front runs from x 26.9 to 91.1, while the side's lines lie at 26 and 92 and
  // reach 0.85 inwards. So it meets the lines without painting over them.
  return (
    <>
      <Ellipse cx={76} cy={178} rx={68} ry={10.5} fill="#E5E5E5" />
      <G {...LINE}>
        <Path d="M26 112l34-12l62 6l-30 14Z" fill="#E5E5E5" />
        <Path d="M60 100l11-17l62 5l-11 18Z" fill="#fff" />
        <Path d="M26 112l34-12v15Z" fill="#F7F7F7" />
        <Path d="M26 112L2 97l35-11l23 14Z" fill="#fff" />
        <Path d="M26 112l66 8v63l-66-9Z" fill="#fff" />
        <Path d="M92 120l30-14v61l-30 16Z" fill="#F2F2F2" />
      </G>
      <Path d="M26.9 128l64.2 8v7.5l-64.2-8.4Z" fill="#F2F2F2" />
      <Path d="M92.9 123l28.2-6v18l-17 9l-11.2-9Z" fill="#E5E5E5" />
      <Path d="M26 112l66 8l-13 17l-67-8.5ZM92 120l30-14l25 14l-31 15.5Z" fill="#fff" {...LINE} />
      <Path d="M104 163l12-6.2M104 167.5l12-6.2M109 169.4l7-3.6" stroke="#D1D1D1" strokeWidth={1.8} />

      <Path
        d="M74 112c8-8 14-22 11-33c-2-9-11-11-18-9c-8 2.5-6 8.5 3 8c14-1 25-11 24-22c-1-10-15-13-28-11c-15 2.5-13 11 2 10.5c19-.6 35-10 34-23c-1-14-23-17-42-13.5c-22 4-20 15.5 1 15c24-.6 50-9 52-24c.5-4-1-7-3-9"
        {...LINE}
      />
      <Path d={disc([46, 150], 2.6) + disc([71, 153.3], 2.6)} fill={INK} />
      <Path d="M50.5 164q8.5-7.5 15.5 2.2" stroke={INK} strokeWidth={2} />
    </>
  );
}
