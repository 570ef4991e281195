/*
 * Draws a figure at a desk before a monitor that shows a quiz. Desk, plant and monitor are painted
 * first and the figure over them, so her arm lies on the desk. Only her upper body is drawn, and
 * the person, the pose and the list of parts all have to agree on that.
 */
import { Ellipse, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';

const DARK = '#3B3248';
const GREEN = '#81B59E';

const WOMAN: Person = {
  build: 'curvy',
  skin: ['#EA997B', '#C9665D'],
  hair: { style: 'long', color: '#30323E' },
  ink: '#30323E',
  top: { style: 'sweater', color: ['#842263', '#6B0B4A'] },
};

/**
 * There is one arm and there are no legs, which matches the parts asked for below; `WOMAN`
 * likewise has no lower clothes or shoes.
 */
const WORKING: Pose = {
  head: 13,
  neck: [12, 24],
  hips: [8, 49],
  turn: 0.7,
  look: 0.95,
  tilt: -8,
  face: 'grin',
  arms: [{ elbow: [21, 36.5], wrist: [36, 35], hand: 'flat' }],
};

/** A woman takes a quiz at her desk. */
export function AloneAtComputer() {
  // The dark ellipse at 42, 35.2 must come before the figure, whose wrist is at 36, 35, for the
  // hand to lie over it. On the screen the four answers form two rows of two; the upper right one
  // is green and carries a tick where the others have a line of text. To mark another answer, move
  // the green box, the tick and that line together.
  return (
    <>
      <Path d="M6 23h52l11 15H14Z" fill="#D9D9D9" />
      <Path d="M14 38h55v2H14Z" fill="#BCBCBC" />
      <Path d="M47 31.5h11l3.5 4.5h-12Z" fill="#fff" />
      <Path d="M50 33h7M51 34.5h7" stroke="#D8A76C" strokeWidth={0.5} />
      <Path d="M62 30l3.5 4.5" stroke="#842263" strokeWidth={0.9} />
      <Path
        d="M24.5 21c-3-7-3-14 0-21c3 7 3 14 0 21ZM23.5 21c-3-4-5-9-4-15c3 4 4 9 4 15ZM25.5 21c0-6 1-11 4-14c1 5-1 10-4 14Z"
        fill={GREEN}
      />
      <Path d="M24.5 20V5M23.3 19l-2.8-9M25.8 19l2.7-8" stroke="#487569" strokeWidth={0.5} />
      <Path d="M21 19.6h7l-.6 7.3h-5.8ZM42 25h4l.5 3h3.5v1.6H38V28h3.5Z" fill={DARK} />
      <Path d="M24.5 25c-3.5-2.4-1.3-4 0-2.6c1.3-1.4 3.5.2 0 2.6Z" fill="#a23a7e" />
      <Path d="M57 2l2 1v22.5l-2 1Z" fill="#24223E" />
      <Path d="M29.5 3L57.5 2.4V26l-28-1.4Z" fill={DARK} stroke={DARK} />
      <Path d="M30.5 5.2l26-.4v19.7l-26-1.2Z" fill="#fff" />
      <Path d="M43.6 3.7h.1" stroke={GREEN} />
      <Path
        d="M32.5 6.5H34v1.4h-1.5ZM35 6.5h9v1.4h-9ZM32.5 9h22v4.5h-22ZM32.5 14.6H43V18H32.5ZM32.5 19H43v3.4H32.5ZM44 19h10.5v3.6H44Z"
        fill="#FDCF8D"
      />
      <Path d="M44 14.6h10.5V18H44Z" fill={GREEN} />
      <Path d="M47.8 16.3l1 1l1.8-1.9" stroke="#fff" strokeWidth={0.7} />
      <Path
        d="M34.5 10.5h18M34.5 12h11M34.5 16.3H41M34.5 20.7H41M46 20.8h6.5"
        stroke={DARK}
        strokeWidth={0.5}
      />
      <Ellipse cx={42} cy={35.2} rx={3.8} ry={2} fill={DARK} />
      <Figure person={WOMAN} pose={WORKING} parts={['backHair', 'torso', 'head', 'leftArm']} />
      <Path
        d="M27 34.4l1 .8l-1 .8l1 .8l-1 .7M29.5 34.2l1 .8l-1 .7l1 .7l-1 .7"
        stroke="#fff"
        strokeWidth={0.5}
        opacity={0.5}
      />
    </>
  );
}
