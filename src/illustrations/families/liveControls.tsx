/*
 * Builds a table of small icons: a game controller and a captions badge in two colourings. The
 * controller is one gradient-filled outline whose buttons are cut out by a mask, so the ground
 * shows through them. Both badges come from one factory, called with its two colours swapped.
 */
import { G, LinearGradient, Mask, Path, Rect, Stop } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { anglesAround, arc, disc, type Point, pointAt, ray } from '@/illustrations/outlines';

const PLUM = '#A53F74';

const CONTROLLER =
  'M11 3.4h5.6V2.2A1.2 1.2 0 0 1 17.8 1h5.7a1.2 1.2 0 0 1 1.2 1.2v1.2h5.6c4.7 0 7.8 2.9 8.9 7.6c1 4.2 2 9.8 2 13.7c0 3.3-1.8 5.4-4.5 5.4c-2.3 0-3.9-1.4-5.5-3.7c-1.1-1.6-2.2-2.5-4.4-2.5H14.5c-2.2 0-3.3.9-4.4 2.5c-1.6 2.3-3.2 3.7-5.5 3.7C1.9 30.1.1 28 .1 24.7c0-3.9 1-9.5 2-13.7C3.2 6.3 6.3 3.4 11 3.4Z';
const HUB: Point = [11.4, 13.6];
const PAD: Point = [29.9, 13.6];

/**
 * The arrowhead points away from the pad's centre: its tip is 0.8 ahead of the button's middle,
 * and its ends are about 0.45 behind it (1.2 × cos 112°) and 1.11 to either side. A Point is an
 * array, so the template writes it as "x,y".
 */
const chevron = (angle: number) => {
  const center = pointAt(PAD, 4.1, angle);
  return `M${pointAt(center, 1.2, angle - 112)}L${pointAt(center, 0.8, angle)}L${pointAt(center, 1.2, angle + 112)}`;
};

/** The badge is laid out on a grid of 24: show it 28 wide and 24 high, or its frame is cut. */
const captions = (box: string, letters: string): Drawing => ({
  canvas: [22, 22],
  size: 'fitted',
  takesStyle: true,
  // Half of the border lies outside the rectangle, so the frame covers 0 to 24 across and 3 to 21
  // down. It stays plum in both colourings, which gives the white badge its edge. The arcs leave a
  // gap of 96 degrees, and that makes each a C.
  shapes: () => (
    <>
      <Rect
        x={0.75}
        y={3.75}
        width={22.5}
        height={16.5}
        rx={2.25}
        fill={box}
        stroke={PLUM}
        strokeWidth={1.5}
      />
      <Path
        d={arc([8.1, 12], 2.9, 48, 312) + arc([16.7, 12], 2.9, 48, 312)}
        stroke={letters}
        strokeWidth={1.9}
      />
    </>
  ),
});

export const liveControls = {
  PondrelIcon: {
    canvas: [50, 50],
    size: 'fitted',
    takesStyle: true,
    // White in the mask keeps paint and black removes it, so the order matters: a white sheet, the
    // black controls, then white arrowheads that survive inside the black buttons. Neighbouring
    // pad buttons are about 5.8 apart (4.1 × √2) and 4.7 wide, so they don't merge.
    shapes: ({ id, url }) => (
      <>
        <LinearGradient
          id={id('paint')}
          gradientUnits="userSpaceOnUse"
          x1={-0.14}
          y1={2.596}
          x2={44.494}
          y2={19.66}
        >
          <Stop offset={0} stopColor="#BD2E7A" />
          <Stop offset={1} stopColor="#6A1CA6" />
        </LinearGradient>
        <Mask id={id('controls')} maskUnits="userSpaceOnUse" x={0} y={0} width={50} height={50}>
          <Rect width={50} height={50} fill="#fff" />
          <G fill="#000">
            <Path d={disc(HUB, 2.2)} />
            <Path
              d={anglesAround(8)
                .map((angle) => disc(pointAt(HUB, 5.3, angle), 1.05))
                .join('')}
            />
            <Path
              d={anglesAround(8)
                .map((angle) => ray(HUB, 2, 5, angle))
                .join('')}
              stroke="#000"
              strokeWidth={0.7}
            />
            <Path
              d={anglesAround(4)
                .map((angle) => disc(pointAt(PAD, 4.1, angle), 2.35))
                .join('')}
            />
          </G>
          <Path d={anglesAround(4).map(chevron).join('')} fill="none" stroke="#fff" strokeWidth={0.7} />
        </Mask>
        <Path d={CONTROLLER} fill={url('paint')} mask={url('controls')} />
      </>
    ),
  },

  enabledCc: captions(PLUM, '#fff'),

  disabledCc: captions('#fff', PLUM),
} satisfies Family;
