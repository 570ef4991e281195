/*
 * Draws a rider on a scooter in layers: the scooter first, then the figure, and on top the mouth
 * and helmet. A person and a pose describe the rider, and both the figure and the skeleton are
 * worked out from that same pair. The skeleton's skull then places the helmet paths, so they
 * follow the head when the pose changes. The scooter has fixed coordinates and doesn't follow.
 */
import { Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import { mapPath, oval } from '@/illustrations/figure/geometry';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { skeletonOf } from '@/illustrations/figure/skeleton';
import { disc } from '@/illustrations/outlines';

const TEAL = '#20a4ae';
const LIGHT_TEAL = '#60cfd2';
const SLATE = '#40525a';
const TYRE = '#10110e';

/**
 * Returns complete subpaths, which is why more path data can be appended straight after a call, as
 * the slate frame does.
 */
const wheels = (radius: number) => disc([21, 134.3], radius) + disc([117, 134.3], radius);

const COMMUTER: Person = {
  build: 'medium',
  skin: ['#fee0c9', '#f5c5b3'],
  hair: { style: 'short', color: '#4a3028' },
  sunglasses: TYRE,
  top: { style: 'jacket', color: '#1d3655', under: '#fff' },
  bottom: { style: 'trousers', color: ['#2b4065', '#1a2b4a'] },
  shoes: { style: 'flat', color: TYRE },
};

/**
 * The left arm is undefined, and the parts drawn below name only right limbs. The wrist at [56,
 * 60] lies on the handlebar grip, which runs from x 50 to 58 at y 59, and the ankle stands over
 * the footboard, so a change to either has to be matched in the scooter's paths.
 */
const RIDING: Pose = {
  head: 25,
  neck: [90, 35],
  hips: [99, 79],
  turn: -0.9,
  tilt: 10,
  arms: [undefined, { elbow: [77, 62], wrist: [56, 60], hand: 'fist' }],
  legs: [
    { knee: [66, 86], ankle: [68, 116], toes: -1 },
    { knee: [66, 86], ankle: [68, 116], toes: -1 },
  ],
};

/** A man in a suit on a scooter, heading left. */
export function ScooterRider() {
  const { skull } = skeletonOf(COMMUTER, RIDING);
  // Takes paths written in the skull's own coordinates. The points are mapped rather than the
  // element transformed, so stroke widths such as 1.1 stay in canvas units.
  const onHead = (d: string) => mapPath(d, skull);
  return (
    <>
      <Path d={wheels(17.5)} fill={TYRE} />
      <Path d={wheels(9)} fill="#e5f2fd" stroke="#fff" strokeWidth={2} />
      <Path d={`${wheels(4)}M46 126h72v8H54Z`} fill={SLATE} />
      <Path d="M46 57l4-15" stroke="#172644" strokeWidth={1.9} />
      <Path d="M50 59h8M44 124.5h40" stroke="#252525" strokeWidth={4.5} />

      <Path d="M86 94h36q20 5 25 28q1 7-6 7H76q12-8 10-35Z" fill={TEAL} />
      <Path d="M81 124h60q5 0 5-6q4 11-5 11H76Z" fill="#248c9a" />
      <Path d="M104 103q17-4 28 7M103 114l6-3l4 5l6-3l5 4" stroke={LIGHT_TEAL} strokeWidth={2.6} />
      <Path d="M86 91h42" stroke="#ffcc9f" strokeWidth={9} />
      <Path d="M112 137l34-3" stroke={SLATE} strokeWidth={7} />
      <Path d="M120 136.3l17-1.5" stroke="#fff" strokeWidth={2.6} strokeDasharray="3 4" />

      <Path
        d="M38 64h9q-7 28-1 47q3 11 12 12v6H46q-8 0-12-12l-13-6q2-27 17-47ZM1 125q3-15 20-15q18 0 22 19q-19-11-42-4ZM33 52h10q7 1 7 7t-7 7H33Z"
        fill={TEAL}
      />
      <Path d="M38 72q-9 16-11 32M9 118q5-4 12-4" stroke={LIGHT_TEAL} strokeWidth={3} />
      <Path d="M45 108q2 16 13 19M140.5 107l2.5 5" stroke="#db3d51" strokeWidth={3.6} />
      <Path d="M34 53.5c-6 1-6 10 0 11Z" fill="#fdfaeb" stroke={TEAL} strokeWidth={2.4} />
      <Path d={disc([40, 59], 2.4) + disc([36, 96], 3) + disc([136, 102], 2.8)} fill="#ff9d17" />
      <Path d={oval(50.5, 39, 3, 5)} fill={SLATE} />

      <Figure
        person={COMMUTER}
        pose={RIDING}
        parts={['rightLeg', 'seat', 'torso', 'head', 'rightArm']}
        isPlain
      />
      <Path d={onHead('M-26 28Q-16 37 -4 27')} stroke="#b5524f" strokeWidth={1.1} />
      <Path
        d={onHead(
          'M-48 -18C-46 -52 -20 -66 6 -66C42 -66 58 -40 56 -6C55 16 48 30 30 32C16 30 18 0 10 -14C-6 -22 -28 -22 -48 -18Z',
        )}
        fill={TEAL}
      />
      <Path d={onHead('M-28 -40Q-8 -58 22 -50')} stroke={LIGHT_TEAL} strokeWidth={2.4} />
      <Path d={onHead(oval(34, 6, 12))} fill="#1d3655" />
    </>
  );
}
