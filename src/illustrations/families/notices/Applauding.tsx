/*
 * Draws a man clapping between a filing cabinet, a chart and a plant. The room is painted first,
 * the figure over it, and the short green strokes above his hands last. Everything has fixed
 * coordinates, so the strokes don't follow the hands if the pose changes.
 */
import { Ellipse, G, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';

const INK = '#231F20';

const MAN: Person = {
  build: 'medium',
  skin: ['#E0A477', '#C8875B'],
  hair: { style: 'short', color: '#141612' },
  top: { style: 'shirt', color: ['#A5D9C8', '#86bfac'], sleeves: 'rolled' },
  bottom: { style: 'trousers', color: '#989998', belt: INK },
  shoes: { style: 'flat', color: INK },
};

/**
 * Fields written after the spread replace those from the standing pose, so the spread has to come
 * first. The feet are given at y 75.5, the middle of the floor shadow. The wrists are only about 5
 * units apart, which brings the palms together.
 */
const CLAPPING: Pose = {
  ...standing([52, 75.5], 11.6, 0.5),
  tilt: -8,
  face: 'laugh',
  arms: [
    { elbow: [52, 32], wrist: [62, 26.5], hand: 'flat', bend: -22 },
    { elbow: [62, 31], wrist: [66.5, 24], hand: 'flat', bend: -14 },
  ],
};

/** A man claps in his office. */
export function Applauding() {
  // The board and its legs take their outline from the group, and the bars sit outside it to stay
  // without one. All three bars end at y 42: they start at 35, 30 and 25 and are 7, 12 and 17
  // high.
  return (
    <>
      <Ellipse cx={69} cy={75.5} rx={68} ry={2.4} fill="#4C4C4D" opacity={0.07} />
      <Path
        d="M19 35V17M19 29l-6-9M19 26l5-7M15.5 24l-4-1M22 22l3.5.5M19 21l-2-3M8 71l-1 4M31 71l1 4"
        stroke={INK}
        strokeWidth={0.7}
      />
      <Path d="M17 33h4q0 3 2 6q1.5 4-1.5 6h-5q-3-2-1.5-6q2-3 2-6Z" fill="#C7C7DC" />
      <Rect x={4} y={45} width={31} height={26} rx={1.5} fill="#4C4C4D" />
      <Path d="M4.3 53.7h30.4M4.3 62.3h30.4" stroke={INK} strokeWidth={0.6} />
      <Path d="M17.5 49.5h4M17.5 58h4M17.5 66.6h4" stroke="#D7D7EC" />

      <G stroke={INK} strokeWidth={0.9}>
        <Path d="M85 46l-5 29M105 46l5 29M82.5 62h25" />
        <Rect x={77} y={14} width={36} height={32} rx={1.5} fill="#fff" />
      </G>
      <Path d="M83 35h6v7h-6Z" fill="#D7D7EC" />
      <Path d="M92 30h6v12h-6Z" fill="#C7C7DC" />
      <Path d="M101 25h6v17h-6Z" fill="#A0A0BB" />
      <Path d="M83 30l7-5l5 1l8-7M99.5 18.7l3.7.1l-.3 3.7" stroke="#4C967D" strokeWidth={1.2} />

      <Path d="M125 50c-4-8-3-16 1-22c3 7 3 15-1 22ZM124 50c-6-2-9-7-9-13c6 2 9 7 9 13Z" fill="#4C967D" />
      <Path d="M125.5 50c0-8 4-13 10-15c0 7-4 13-10 15Z" fill="#327860" />
      <Path d="M119.5 49h11l-1.5 10h-8Z" fill="#C7C7DC" />
      <Path d="M119 59.5h12M121 60l-2 15M129 60l2 15" stroke={INK} strokeWidth={0.9} />

      <Figure person={MAN} pose={CLAPPING} />
      <Path d="M65 14.5l-.8-2.5M69 14l.8-2.6M72 16.5l2.2-1.5" stroke="#4C967D" strokeWidth={0.8} />
    </>
  );
}
