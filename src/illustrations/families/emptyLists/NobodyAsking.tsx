/*
 * Paints a fixed picture from back to front, without props or state. A later child covers an
 * earlier one: the red counter hides the bubble's upper left corner, and the white zero lies on
 * the counter. The fly's flight line and the bust inside the bubble come last.
 */
import { Circle, Ellipse, G, Path } from 'react-native-svg';

import { disc } from '@/illustrations/outlines';

const DARK = '#2A2E37';
/**
 * Runs from x 78 to 254 and from y 92 to 210, with corners of 26. The tail leaves the lower edge
 * at x 130 and comes to its point at 96, 239.
 */
const BUBBLE = 'M104 92h124q26 0 26 26v66q0 26-26 26H130l-34 29l4-29.5q-22-3-22-25.5v-66q0-26 26-26Z';

/** A speech bubble counts no people, and a fly passes by; 263 × 245. */
export function NobodyAsking() {
  // The fly is drawn upright around its own origin, then turned by 78 degrees, so its head points
  // almost straight right. The grey line ends at 211, 30, roughly 10 units behind its body, so the
  // two must be moved together.
  return (
    <>
      <Path
        d="M14 112C8 70 36 30 82 22c36-6 52 12 82 16c34 5 54 30 48 66c-8 50-50 92-110 92c-48 0-82-38-88-84Z"
        fill="#EAEAEB"
      />
      <Path d={BUBBLE} fill="#FFE1B2" stroke="#FEB33E" strokeWidth={3.5} strokeDasharray="8 9" />
      <Circle cx={88} cy={102} r={36.359} fill="#FC5343" />
      <Ellipse cx={88} cy={102} rx={11} ry={17} stroke="#fff" strokeWidth={7} />
      <G transform="translate(232 24) rotate(78)">
        <Path d="M-4-4l-6-4M4-4l6-4M-4 9l-3 6M4 9l3 6" stroke={DARK} strokeWidth={1.6} />
        <Circle cy={-9.5} r={5} fill="#C6C6C6" />
        <Ellipse cy={2} rx={5.5} ry={9.5} fill={DARK} />
        <Path
          d="M-2-3C-14-4-23 6-19 11S-4 8-2-3ZM2-3C14-4 23 6 19 11S4 8 2-3Z"
          fill="#fff"
          stroke={DARK}
          strokeWidth={2}
        />
      </G>
      <Path
        d="M70 218C26 222-2 190 4 152c4-28 34-34 38-16s-26 22-34-14C-2 72 50 42 100 48c34 4 62-8 58-28c-3-15-26-13-23 3c4 22 46 16 76 7"
        stroke="#AAABAF"
        strokeWidth={2.2}
      />
      <Path
        d={`${disc([190, 134], 19)}M154 186c0-18 15-28 36-28s36 10 36 28q0 4-4 4h-64q-4 0-4-4Z`}
        fill="#FEBB51"
      />
    </>
  );
}
