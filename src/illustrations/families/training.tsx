/*
 * Draws a clipboard with a portrait and ticked rows over a pale shape, with loose decorations
 * around it. Both entries render the same component on the same canvas and differ only in their
 * `size`. The board and what is on it share one tilted group, so their coordinates are those of an
 * upright sheet.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';
import { anglesAround, disc, type Point, ray } from '@/illustrations/outlines';

const INK = '#010101';
const PALE_BLUE = '#CDDCF1';
const LIGHT_BLUE = '#9FB6DF';
const BLUE = '#5B73B7';

/**
 * Heights of the rows' middles, 27 apart. They are also the React keys, so a value may not occur
 * twice.
 */
const ROWS = [104, 131, 158, 185, 212];

const burst = (center: Point) =>
  anglesAround(4, 20)
    .map((angle) => ray(center, 4, 8.5, angle))
    .join('');

export const training = {
  ojtCompleted: { canvas: [300, 300], size: 'fixed', takesStyle: true, shapes: () => <FinishedChecklist /> },
  ojtCompletedSmall: {
    canvas: [300, 300],
    size: [160, 160],
    takesStyle: true,
    shapes: () => <FinishedChecklist />,
  },
} satisfies Family;

/**
 * Shapes paint from back to front, so the clip has to follow the sheet. A row's line starts at x
 * 155 and is 37 or 28 long by turns, so it ends at 192 at most, clear of the ring that starts at
 * 214 - 9 = 205. In the row at 131 the tick runs from 209.5 130.5 through 213.7 135 to 224 123.
 */
function FinishedChecklist() {
  return (
    <G>
      <Path
        d="M2 178C0 136 22 112 40 82C60 48 96 26 142 28c50 2 66 30 100 48c36 19 58 54 56 100c-3 70-66 122-146 122C72 298 5 250 2 178Z"
        fill={PALE_BLUE}
      />
      <G transform="rotate(-5 150 155)">
        <Rect x={62} y={58} width={182} height={198} rx={11} fill={INK} />
        <Rect x={57} y={53} width={181} height={197} rx={10} fill="#fff" stroke={INK} strokeWidth={2} />
        <Path
          d="M118 45h15a14.5 14.5 0 0 1 29 0h15a6 6 0 0 1 6 6v13a4 4 0 0 1-4 4h-63a4 4 0 0 1-4-4V51a6 6 0 0 1 6-6Z"
          fill={LIGHT_BLUE}
          stroke={INK}
          strokeWidth={2}
        />
        <Circle cx={147.5} cy={44} r={4.5} fill="#fff" stroke={INK} strokeWidth={2} />
        <Portrait />
        <Path d="M79 182h50M88 199h32" stroke={LIGHT_BLUE} strokeWidth={8} />
        {ROWS.map((y, index) => (
          <G key={y}>
            <Path d={`M155 ${y}h${index % 2 ? 28 : 37}`} stroke={LIGHT_BLUE} strokeWidth={8} />
            <Circle cx={214} cy={y} r={9} fill="#fff" stroke={INK} strokeWidth={1.8} />
            {index > 0 && <Path d={`M209.5 ${y - 0.5}l4.2 4.5l10.3-12`} stroke={BLUE} strokeWidth={3.6} />}
          </G>
        ))}
      </G>
      <Path
        d="M40 236c-20-10-30-32-18-42c9-7 20 3 12 11c-12 11-34-14-20-46M240 34c22-2 42 12 37 27c-4 11-19 6-15-4c6-14 32 4 28 34"
        stroke={LIGHT_BLUE}
        strokeWidth={2.4}
        strokeDasharray={[4, 6]}
      />
      <Path
        d={
          disc([62, 32], 4) +
          disc([272, 196], 4) +
          disc([112, 279], 3.5) +
          burst([26, 82]) +
          burst([212, 20]) +
          burst([270, 274])
        }
        stroke={INK}
        strokeWidth={1.8}
      />
    </G>
  );
}

/**
 * The clothes' lower edge is an arc with the circle's own radius, 33, and its ends at 82.5 155 and
 * 125.5 155 lie on that circle, so the two have to change together. The circle is repeated at the
 * end to put its line over that edge.
 */
function Portrait() {
  return (
    <G>
      <Circle cx={104} cy={130} r={33} fill="#fff" />
      <Path
        d="M104 105c-11 0-16 8-16 18c0 8-4 11-3 17c1 5 8 7 19 7s18-2 19-7c1-6-3-9-3-17c0-10-5-18-16-18Z"
        fill={INK}
      />
      <Path d="M82.5 155c2-8 9-11 21.5-12c12.5 1 19.5 4 21.5 12a33 33 0 0 1-43 0Z" fill={BLUE} />
      <G fill="#fff" stroke={INK} strokeWidth={1.4}>
        <Path d="M99.5 134v9.5q4.5 7 9 0V134Z" />
        <Path d="M93 123c6-1 11-4 14-9c2 4 5 7 8 9v3c0 8-5 13-11 13s-11-5-11-13Z" />
      </G>
      <Path d={disc([99.5, 126], 1.3) + disc([108.5, 126], 1.3)} fill={INK} />
      <Path d="M100.5 131.5q3.5 3.4 7 0" stroke={INK} strokeWidth={1.4} />
      <Circle cx={104} cy={130} r={33} stroke={INK} strokeWidth={2} />
    </G>
  );
}
